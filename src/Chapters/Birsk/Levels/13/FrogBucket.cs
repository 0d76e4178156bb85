/// <summary>A bucket on the rope of a well. The player pulls it down to a frog and lets it rise again with him.
/// A mere tap makes it dip, to show which way it goes.</summary>
sealed class FrogBucket : Lock
{
    const float Deep = 235, Deepest = 270, Near = 90, Dip = 60;       // distances below the bucket's first position
    const double RiseSeconds = .3;

    readonly ClickButton bucket;
    readonly SceneObject frog;

    public FrogBucket(RoomPart part, ClickButton bucket, SceneObject frog) : base(part, start: [0], answer: [1], clue: null)
    {
        (this.bucket, this.frog) = (bucket, frog);
        frog.Visible = false;
        bucket.clickSnd = "rope.creaks";
        bucket.LetPull(() => new(bucket.Home.X, bucket.Home.Y, bucket.Home.X, bucket.Home.Y + Deepest), () => !IsSolved, over: Pull, drop: LetGo);
    }

    protected override bool HasFanfare => false;

    void Pull()
    {
        if (frog.Visible || bucket.Position.Y < bucket.Home.Y + Deep) return;
        frog.Visible = true;
        Play("frog.croaks");
    }

    void LetGo()
    {
        if (!frog.Visible && bucket.Position.Y < bucket.Home.Y + Dip)
            Turn(end => bucket.MoveTo(new(bucket.Home.X, bucket.Home.Y + Dip), RiseSeconds).Then(() => bucket.MoveTo(bucket.Home, RiseSeconds).Then(end)));
        if (!frog.Visible || bucket.Position.Y > bucket.Home.Y + Near) return;
        Now[0] = 1;
        Turn(end => bucket.MoveTo(bucket.Home, RiseSeconds).Then(end));
    }

    protected override void Draw()
    {
        if (Now[0] == 0) return;
        frog.Visible = true;
        bucket.Position = bucket.Home;
    }

    protected override void Retire() => bucket.CanClick = false;

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        if (!frog.Visible) yield return Gesture.To(bucket, new(bucket.Home.X, bucket.Home.Y + Deepest));
        yield return Gesture.To(bucket, bucket.Home);
    }
}
