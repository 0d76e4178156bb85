using System.Numerics;

/// <summary>Jumping jacks. Each pull on a string moves its jack on by one pose, up to the last and back again.
/// The right button moves it the other way.</summary>
sealed class JumpingJacks : Lock
{
    const int Poses = 5, Arms = 2;
    const float ArmUp = 150, LegUp = 42;
    const double PullSeconds = .22;

    static readonly Vector2 pulled = new(0, 26);

    readonly ClickButton[] strings;
    readonly SceneObject[][] limbs;
    readonly int[] raisedFrom, ways;

    /// <param name="strings">One string for each jack.</param>
    /// <param name="limbs">The limbs of each jack: left arm, right arm, left leg, right leg.</param>
    /// <param name="raisedFrom">The first pose in which each limb is up.</param>
    public JumpingJacks(RoomPart part, ClickButton[] strings, SceneObject[][] limbs, int[] raisedFrom, int[] dance, string clue)
        : base(part, new int[dance.Length], dance, clue)
    {
        (this.strings, this.limbs, this.raisedFrom, ways) = (strings, limbs, raisedFrom, [.. dance.Select(_ => 1)]);
        foreach (var (jack, cord) in strings.Index())
        {
            cord.clickSnd = "none";
            cord.onDown += () => Pull(jack, 1);
            cord.onWheel += way => Pull(jack, way);
        }
        Draw();
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer)
    {
        foreach (var (jack, cord) in strings.Index())
            for (var (pose, way) = (Now[jack], ways[jack]); pose != answer[jack]; (pose, way) = Next(pose, way)) yield return cord;
    }

    static (int Pose, int Way) Next(int pose, int way)
    {
        if (pose + way is < 0 or >= Poses) way = -way;
        return (pose + way, way);
    }

    void Pull(int jack, int forth)
    {
        Play("jacks.dance");
        var (pose, way) = Next(Now[jack], forth * ways[jack]);
        if (!IsOver) (Now[jack], ways[jack]) = (pose, forth * way); // after the game they dance for fun, and return to their last pose
        Turn(end =>
        {
            Swing(jack, pose);
            strings[jack].MoveTo(strings[jack].Home + pulled, PullSeconds).Then(() =>
            {
                Swing(jack, Now[jack]);
                strings[jack].MoveTo(strings[jack].Home, PullSeconds).Then(end);
            });
        }, isQuick: true);
    }

    void Swing(int jack, int pose)
    {
        foreach (var (limb, part) in limbs[jack].Index()) part.TurnTo(AngleOf(jack, limb, pose), PullSeconds);
    }

    float AngleOf(int jack, int limb, int pose)
    {
        bool isUp = pose >= raisedFrom[jack * limbs[jack].Length + limb];
        return !isUp ? 0 : (limb < Arms ? ArmUp : LegUp) * (limb % 2 == 0 ? 1 : -1);
    }

    protected override void Draw()
    {
        foreach (var (jack, cord) in strings.Index())
        {
            cord.StopTweens();
            cord.Position = cord.Home;
            for (int limb = 0; limb < limbs[jack].Length; limb++)
            {
                Clock.instance.StopTweens(limbs[jack][limb]);
                limbs[jack][limb].Rotation = AngleOf(jack, limb, Now[jack]);
            }
        }
    }
}
