using System.Numerics;
using Engine;

/// <summary>Three jars of powder, two cups with lines to count, and a firework ball that wants so much of each powder. A tap chooses a vessel, the next one pours it out. Jars have no lines: what comes out of them must be measured first.</summary>
/// <param name="NeedNum">What the ball wants of each powder.</param>
sealed class PeiZhaYanGame_47(RoomPart part, int[] NeedNum) : PuzzleGame<Numbers, int>(part, new Pouring(NeedNum))
{
    const int Charge = 0, FirstCup = 4, Kinds = 3;
    const double LiftSeconds = .2, FlySeconds = .35, PourSeconds = .6, SneezeSeconds = 1.3;
    const float Lifted = 26, Tilt = 100, Above = 46;

    // So high and so far from its middle is the lip of each vessel; of the ball the funnel's rim.
    static readonly Vector2[] lips = [new(0, -182), .. Enumerable.Repeat(new Vector2(40, -166), Kinds), new(50, -122), new(50, -186)];

    ClickButton[] zhaYaoItem_47s;       // the ball, the jars, the cups
    SceneObject[][] layers;             // the lines of each cup, filled with each powder
    SceneObject[][] amounts;            // the same on the card, for what is in the ball
    SceneObject[] onWinShow;            // on the ball: enough of this powder
    SceneObject[] goLostNums;           // on the card: that was too much
    SceneObject[] pours; Anim aniReset;

    Pouring Powders => (Pouring)Rules;

    protected override void Init()
    {
        (Pace, WinAfter) = (.3, .6);
        Solution = Powders.Taps;
        zhaYaoItem_47s.WhenPressed(item =>
        {
            if (IsOn) Act(item);
            else if (!IsSolved) zhaYaoItem_47s[item].Shake();
        });
    }

    protected override Gesture GestureOf(int item) => zhaYaoItem_47s[item];

    protected override void Sound(int item) { } // heard as it is poured

    /// <summary>A jar over the ball: the cups say that it is their turn.</summary>
    protected override void Refuse(int item)
    {
        base.Refuse(item);
        if (item != Charge) return;
        foreach (var (order, cup) in zhaYaoItem_47s[FirstCup..].Index()) cup.Hop(order);
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (item, vessel) in zhaYaoItem_47s.Index())
        {
            Run.Current.Clock.StopTweens(vessel);
            (vessel.Position, vessel.Rotation) = (vessel.Home - new Vector2(0, item > Charge && item == state[Pouring.Selected] ? Lifted : 0), 0);
            vessel.Raise(false);
        }
        foreach (var pour in pours) pour.Active = false;
        foreach (var mark in goLostNums) mark.Active = false;
        Fill(state);
    }

    void Fill(Numbers state)
    {
        for (int cup = 0; cup < Pouring.Cups.Length; cup++)
            for (int kind = 0; kind < Kinds; kind++)
                foreach (var (line, layer) in layers[cup * Kinds + kind].Index()) layer.Active = Powders.KindIn(state, FirstCup + cup) == kind && line < Powders.AmountIn(state, FirstCup + cup);
        for (int kind = 0; kind < Kinds; kind++)
        {
            foreach (var (box, filled) in amounts[kind].Index()) filled.Active = box < state[Pouring.InBall + kind];
            onWinShow[kind].Active = state[Pouring.InBall + kind] == NeedNum[kind];
        }
    }

    protected override void Show(Numbers before, int item, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        int from = before[Pouring.Selected];
        if (from == 0 || !Powders.CanPour(before, from, item))
        {
            AudioManager.Main.PlayNewSound("glass.tap");
            if (from > 0) zhaYaoItem_47s[from].MoveTo(zhaYaoItem_47s[from].Home, LiftSeconds);
            if (after[Pouring.Selected] == item) zhaYaoItem_47s[item].MoveTo(zhaYaoItem_47s[item].Home - new Vector2(0, Lifted), LiftSeconds);
            await routine.Seconds(LiftSeconds);
        }
        else
        {
            int kind = Powders.KindIn(before, from);
            await Pour(from, item, kind, after, routine);
            if (item == Charge && Powders.IsTooMuch(before, from)) await Sneeze(kind, routine);
        }
        Draw(after);
        end();
    });

    async Task Pour(int from, int to, int kind, Numbers after, Routine routine)
    {
        var vessel = zhaYaoItem_47s[from];
        var mouth = zhaYaoItem_47s[to].Home + lips[to] with { X = 0 };
        bool isLeft = vessel.Home.X < mouth.X;
        float tilt = isLeft ? Tilt : -Tilt;
        var lip = Vector2.Transform(lips[from] * new Vector2(isLeft ? 1 : -1, 1), Matrix3x2.CreateRotation(tilt * MathF.PI / 180));
        vessel.Raise();
        vessel.MoveTo(mouth - new Vector2(0, Above) - lip, FlySeconds);
        vessel.TurnTo(tilt, FlySeconds);
        await routine.Seconds(FlySeconds);
        AudioManager.Main.PlayNewSound("sand");
        (pours[kind].Active, pours[kind].Position) = (true, mouth + new Vector2(0, Above));
        await routine.Seconds(PourSeconds);
        pours[kind].Active = false;
        Fill(after);
        vessel.MoveTo(vessel.Home - new Vector2(0, after[Pouring.Selected] == from ? Lifted : 0), FlySeconds);
        vessel.TurnTo(0, FlySeconds);
        await routine.Seconds(FlySeconds);
    }

    async Task Sneeze(int kind, Routine routine)
    {
        goLostNums[kind].Active = true;
        AudioManager.Main.PlayNewSound("yek47_Cha");
        AudioManager.Main.PlayNewSound("sneeze");
        aniReset.Play(from: 0);
        zhaYaoItem_47s[Charge].Hop(0);
        await routine.Seconds(SneezeSeconds);
    }
}
