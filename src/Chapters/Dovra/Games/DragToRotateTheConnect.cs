using System.Numerics;

/// <summary>Four discs with a piece of one thread on each. The finger turns a disc round its middle, and all but the third take another one along. Let go, they settle on the nearest of sixteen places; upright, they join the thread.</summary>
/// <remarks>One that is only tapped sways, and so does the one that it takes along.</remarks>
/// <param name="start">The place of each disc at first, from 0.</param>
sealed class DragToRotateTheConnect(RoomPart part, int[] start) : PuzzleGame(part)
{
    const int Places = 16, Alone = -1, None = -1;
    const float Step = 360f / Places, Tapped = 3, Sway = 9;     // degrees
    const double SettleSeconds = .4;

    static readonly int[] linkage = [1, 2, Alone, 0];
    static readonly int[] order = [3, 0, 1, 2];     // each of them takes along only one that comes later

    ClickButton[] rotateObjs;

    int held = None;
    float sinceTick, turned;
    bool isSettling;

    protected override bool IsMoving => held != None || isSettling;
    protected override double SolveSeconds => order.Length * SettleSeconds;

    public override IEnumerable<Gesture> Way => order.Select(disc => new Gesture(rotateObjs[disc], Upright(rotateObjs[disc])));

    protected override void Init()
    {
        foreach (var (i, disc) in rotateObjs.Index())
        {
            disc.clickSnd = "none";
            disc.onDown += () => Grab(i);
            disc.onDrag += finger => Follow(i, finger);
        }
        ResetAll(true);
    }

    static int[] Moved(int disc) => linkage[disc] == Alone ? [disc] : [disc, linkage[disc]];

    void Grab(int disc)
    {
        if (!IsOpen) return;
        (held, turned) = (disc, 0);
        rotateObjs[disc].WhenLetGo(() => LetGo(disc));
    }

    void Follow(int disc, Finger finger)
    {
        if (held != disc) return;
        float by = Dials.TurnBy(rotateObjs[disc], finger);
        foreach (int moved in Moved(disc)) rotateObjs[moved].Rotation += by;
        turned += MathF.Abs(by);
        sinceTick += MathF.Abs(by);
        if (sinceTick < Step) return;
        sinceTick %= Step;
        AudioManager.Main.PlayNewSound("kdb_06_zhuanlun");
    }

    void LetGo(int disc)
    {
        if (held != disc) return;
        held = None;
        if (!IsOn) return;
        if (turned < Tapped) AudioManager.Main.PlayNewSound("kdb_06_zhuanlun");
        Settle(Moved(disc), PlaceOf, turned < Tapped ? Sway : 0);
        if (rotateObjs.All(each => PlaceOf(each) == 0)) Finish();
    }

    static int PlaceOf(SceneObject disc) => (int)MathF.Round(QVTool.Math.StandardValue(disc.Rotation, -Step / 2, 360 - Step / 2) / Step) % Places;

    /// <summary>Turns discs to their places, the shorter way round.</summary>
    void Settle(IEnumerable<int> discs, Func<SceneObject, int> place, float sway = 0)
    {
        isSettling = true;
        foreach (int i in discs)
        {
            var disc = rotateObjs[i];
            float to = place(disc) * Step, way = MathF.IEEERemainder(to - disc.Rotation, 360);
            Tween.Start(disc, SettleSeconds, () => t => disc.Rotation = to - way * (1 - t) + sway * MathF.Sin(t * MathF.Tau)).Then(() => isSettling = false);
        }
    }

    public override void ResetAll(bool isInstant)
    {
        if (!isInstant) Settle(order, disc => start[Array.IndexOf(rotateObjs, disc)]);
        else foreach (var (i, disc) in rotateObjs.Index()) disc.Rotation = start[i] * Step;
    }

    protected override async Task Solve(Routine routine)
    {
        foreach (int disc in order)
        {
            Settle([disc], _ => 0);
            await routine.Seconds(SettleSeconds);
        }
    }

    protected override void DrawSolved()
    {
        if (isSettling) return;     // they are just turning there
        foreach (var disc in rotateObjs) disc.Rotation = 0;
    }

    /// <summary>A hand that turns a disc until it stands upright.</summary>
    static IEnumerable<Vector2> Upright(SceneObject disc)
    {
        const int Longest = 40;
        for (int i = 0; i < Longest && MathF.Abs(Left()) > 1; i++) yield return Dials.Turned(disc, Left());

        float Left() => MathF.IEEERemainder(-disc.Rotation, 360);
    }
}
