/// <summary>Hats on a rail. A tap puts a hat on, and the previous one goes back. The right hat opens the lock.</summary>
sealed class TryOn : Lock
{
    readonly ClickButton[] hats;
    readonly Anim[] clips;
    readonly SceneObject[] worn;
    readonly Func<bool> when;

    /// <param name="clips">The clip of each hat takes it from the rail to the head.</param>
    /// <param name="worn">An object for each hat, shown while the hat is worn. Other views follow it.</param>
    /// <param name="when">The right hat only counts while this is true. Call <see cref="Lock.Judge"/> when it changes.</param>
    public TryOn(RoomPart part, ClickButton[] hats, Anim[] clips, SceneObject[] worn, int[] answer, string clue, Func<bool> when)
        : base(part, [-1], answer, clue)
    {
        (this.hats, this.clips, this.worn, this.when) = (hats, clips, worn, when);
        foreach (var (i, hat) in hats.Index()) hat.onDown += () => Try(i);
    }

    protected override bool IsRight => when() && base.IsRight;

    void Try(int hat)
    {
        if (IsSolved) return;
        Now[0] = hat;
        Turn(end =>
        {
            Draw();
            Play("cloth");
            clips[hat].Play(from: 0);
            Clock.instance.When(Life, () => !clips[hat].IsPlaying, end);
        });
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        if (Now[0] != answer[0]) yield return hats[answer[0]];
    }

    protected override void Draw()
    {
        foreach (var (i, clip) in clips.Index()) clip.Pose(i == Now[0] ? 1 : 0);
        worn.Only(Now[0]);
    }
}
