using System.Numerics;

namespace Latchlight;

/// <summary>Three jars, two cups with lines to count, and something that wants so much out of each jar. A tap chooses a vessel, the next one pours it out; or the finger carries it there. Jars have no lines: what comes out of them must be measured first.</summary>
/// <param name="need">What is wanted of each kind.</param>
/// <param name="cups">How many lines each cup has.</param>
/// <param name="spillsAlone">Too much of one kind leaves the others where they are, a jar stays shut while there is enough of its kind, and what was poured from is put down.</param>
public abstract class PouringGame(RoomPart part, int[] need, int[] cups, bool spillsAlone = false) : PuzzleGame<Numbers, int>(part, new Pouring(need, cups, spillsAlone))
{
    const int Kinds = 3, LineHeight = 32;
    const double LiftSeconds = .2, FlySeconds = .35, PourSeconds = .6, SpillSeconds = 1.3;
    const float Lifted = 26, Tilt = 100, Above = 46;

    // How far from its middle and how high the lip of a jar is; a cup's is above its lines.
    static readonly Vector2 jarLip = new(40, -166);

    SceneObject[][] layers = null!;     // the lines of each cup, filled with each kind
    SceneObject[][] amounts = null!;    // the lines of what was filled in of each kind
    SceneObject[] onWinShow = null!;    // enough of this kind
    SceneObject[] goLostNums = null!;   // too much of this kind
    SceneObject[] pours = null!; Anim aniReset = null!;

    IReadOnlyList<ClickButton> vessels = [];
    string pour = "";
    string[] spill = [];

    Pouring Kitchen => (Pouring)Rules;

    /// <summary>To be called once by each game.</summary>
    /// <param name="vessels">What is to be filled, the three jars, the two cups.</param>
    /// <param name="pour">Heard as something is poured.</param>
    /// <param name="spill">Heard when it was too much.</param>
    protected void Pour(ClickButton[] vessels, string pour, params string[] spill)
    {
        (this.vessels, this.pour, this.spill) = (vessels, pour, spill);
        (Pace, WinAfter) = (.3, .6);
        vessels.WhenPressed(item =>
        {
            if (!IsOn && !IsSolved) vessels[item].Shake();
        });
        vessels.CarryOver(() => IsOn, CanCarry, Act, Let);

        // One that is away, pouring, is meant where it stands: who is quick taps there already.
        var stands = vessels.Select(vessel => vessel.Bounds).ToArray();
        Part.Panel.Pressed += finger =>
        {
            var place = Part.Panel.FromScreen(finger);
            if (IsMoving && Array.FindIndex(stands, stand => stand.Contains(place.X, place.Y)) is >= 0 and var item) Act(item);
        };
    }

    bool CanCarry(int item) => !IsMoving && Kitchen.CanTake(Now, item);

    /// <summary>Over another vessel it is poured out there, anywhere else it goes back.</summary>
    void Let(int item, int to)
    {
        if (to >= 0 && Kitchen.CanPour(Now, item, to))
        {
            Now = Now.With((Pouring.Selected, item));
            Act(to);
            if (Now[Pouring.Selected] == item) Act(item); // put down
            return;
        }
        vessels[item].MoveTo(PlaceOf(item, Now), FlySeconds).Then(() => vessels[item].Raise(false));
        if (to >= 0) Refuse(to);
    }

    /// <summary>Where this kind goes in, from the place of what is to be filled.</summary>
    protected abstract Vector2 MouthFor(int kind);

    /// <summary>There is just as much of this kind as is wanted.</summary>
    protected virtual void Enough(int kind) { }

    Vector2 LipOf(int item) => item < Pouring.FirstCup ? jarLip : new(50, -26 - LineHeight * cups[item - Pouring.FirstCup]);

    protected override Gesture GestureOf(int item) => vessels[item];

    protected override void Sound(int item) { } // heard as it is poured

    /// <summary>A jar over what is to be filled: the cups say that it is their turn.</summary>
    protected override void Refuse(int item)
    {
        base.Refuse(item);
        if (item != Pouring.Goal) return;
        foreach (var (order, cup) in vessels.Skip(Pouring.FirstCup).Index()) cup.Hop(order);
    }

    protected override void Draw(Numbers state)
    {
        foreach (var (item, vessel) in vessels.Index())
        {
            vessel.StopTweens();
            (vessel.Position, vessel.Rotation) = (PlaceOf(item, state), 0);
            vessel.Raise(false);
        }
        foreach (var pour in pours) pour.Active = false;
        foreach (var mark in goLostNums) mark.Active = false;
        Fill(state);
    }

    Vector2 PlaceOf(int item, Numbers state) => vessels[item].Home - new Vector2(0, item > Pouring.Goal && item == state[Pouring.Selected] ? Lifted : 0);

    void Fill(Numbers state)
    {
        for (int cup = 0; cup < cups.Length; cup++)
            for (int kind = 0; kind < Kinds; kind++)
                foreach (var (line, layer) in layers[cup * Kinds + kind].Index()) layer.Active = Kitchen.KindIn(state, Pouring.FirstCup + cup) == kind && line < Kitchen.AmountIn(state, Pouring.FirstCup + cup);
        for (int kind = 0; kind < Kinds; kind++)
        {
            foreach (var (box, filled) in amounts[kind].Index()) filled.Active = box < state[Pouring.Filled + kind];
            onWinShow[kind].Active = state[Pouring.Filled + kind] == need[kind];
        }
    }

    protected override void Show(Numbers before, int item, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        int from = before[Pouring.Selected];
        if (from == 0 || from == item || !Kitchen.CanPour(before, from, item))
        {
            PlayNewSound("glass.tap");
            if (from > 0) vessels[from].MoveTo(vessels[from].Home, LiftSeconds);
            if (after[Pouring.Selected] == item) vessels[item].MoveTo(PlaceOf(item, after), LiftSeconds);
            await routine.Seconds(LiftSeconds);
        }
        else
        {
            int kind = Kitchen.KindIn(before, from);
            await Pour(from, item, kind, after, routine);
            if (item == Pouring.Goal && Kitchen.IsTooMuch(before, from)) await Spill(kind, routine);
            else if (item == Pouring.Goal && after[Pouring.Filled + kind] == need[kind]) Enough(kind);
        }
        Draw(after);
        end();
    });

    async Task Pour(int from, int to, int kind, Numbers after, Routine routine)
    {
        var vessel = vessels[from];
        var mouth = vessels[to].Home + (to == Pouring.Goal ? MouthFor(kind) : LipOf(to) with { X = 0 });
        bool isLeft = vessel.Home.X < mouth.X;
        float tilt = isLeft ? Tilt : -Tilt;
        var lip = (LipOf(from) * new Vector2(isLeft ? 1 : -1, 1)).Turned(tilt);
        vessel.Raise();
        vessel.MoveTo(mouth - new Vector2(0, Above) - lip, FlySeconds);
        vessel.TurnTo(tilt, FlySeconds);
        await routine.Seconds(FlySeconds);
        PlayNewSound(pour);
        (pours[kind].Active, pours[kind].Position) = (true, mouth + new Vector2(0, Above));
        await routine.Seconds(PourSeconds);
        pours[kind].Active = false;
        Fill(after);
        vessel.MoveTo(PlaceOf(from, after), FlySeconds);
        vessel.TurnTo(0, FlySeconds);
        await routine.Seconds(FlySeconds);
    }

    async Task Spill(int kind, Routine routine)
    {
        goLostNums[kind].Active = true;
        foreach (string sound in spill) PlayNewSound(sound);
        aniReset.Play(from: 0);
        vessels[Pouring.Goal].Hop(0);
        await routine.Seconds(SpillSeconds);
    }
}
