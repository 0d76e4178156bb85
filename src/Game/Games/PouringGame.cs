using System.Numerics;

namespace Latchlight;

/// <summary>The player fills a vessel with the right amount out of each of three jars.
/// Jars have no lines, so everything must first be measured with one of two cups.
/// The player taps one vessel and then the one to pour it into, or carries it there.</summary>
/// <param name="need">How much of each kind the player must fill in.</param>
/// <param name="cups">The number of lines on each cup.</param>
/// <param name="spillsAlone">If there is too much of a kind, only that kind spills out. Once there is enough of a kind, its jar stays shut.
/// After pouring, the vessel is put down.</param>
public abstract class PouringGame(RoomPart part, int[] need, int[] cups, bool spillsAlone = false)
    : PuzzleGame<Numbers, int>(part, new Pouring(need, cups, spillsAlone))
{
    const int Kinds = 3, LineHeight = 32;
    const double LiftSeconds = .2, FlySeconds = .35, PourSeconds = .6, SpillSeconds = 1.3;
    const float Lifted = 26, Tilt = 100, Above = 46;

    // From the middle of a jar to its lip. The lip of a cup is above its lines.
    static readonly Vector2 jarLip = new(40, -166);

    [FromDrawing] SceneObject[][] layers = null!;     // the filled lines of each cup, once for each kind
    [FromDrawing] SceneObject[][] amounts = null!;    // for each kind, the lines that show how much was filled in
    [FromDrawing] SceneObject[] onWinShow = null!;    // shines when there is enough of this kind
    [FromDrawing] SceneObject[] goLostNums = null!;   // shines when there is too much of this kind
    [FromDrawing] SceneObject[] pours = null!; [FromDrawing] Anim aniReset = null!;

    IReadOnlyList<ClickButton> vessels = [];
    string pour = "";
    string[] spill = [];

    Pouring Kitchen => (Pouring)Rules;

    private protected override string? MissingCall => vessels.Count == 0 ? nameof(Pour) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="vessels">The vessel to fill, the three jars and the two cups.</param>
    /// <param name="pour">Plays when a vessel pours.</param>
    /// <param name="spill">Play when it was too much.</param>
    protected void Pour(ClickButton[] vessels, string pour, params string[] spill)
    {
        (this.vessels, this.pour, this.spill) = (vessels, pour, spill);
        (Pace, WinAfter) = (.3, .6);
        vessels.WhenPressed(item =>
        {
            if (!IsOn && !IsSolved) vessels[item].Shake();
        });
        vessels.CarryOver(() => IsOn, CanCarry, Act, Let, () => Now[Pouring.Selected] is > 0 and var item ? item : -1);
    }

    bool CanCarry(int item) => !IsMoving && Kitchen.CanTake(Now, item);

    /// <summary>Pours the vessel into the one below it. Anywhere else, it returns to its place.</summary>
    void Let(int item, int to)
    {
        if (to >= 0 && Kitchen.CanPour(Now, item, to))
        {
            Now = Now.With((Pouring.Selected, item));
            Act(to);
            if (Now[Pouring.Selected] == item) Act(item); // puts it down
            return;
        }
        vessels[item].MoveTo(PlaceOf(item, Now), FlySeconds).Then(() => vessels[item].Raise(false));
        if (to >= 0) Refuse(to);
    }

    /// <summary>Where this kind is poured in, seen from the place of the vessel to fill.</summary>
    protected abstract Vector2 MouthFor(int kind);

    /// <summary>Called when there is exactly as much of this kind as needed.</summary>
    protected virtual void Enough(int kind) { }

    Vector2 LipOf(int item) => item < Pouring.FirstCup ? jarLip : new(50, -26 - LineHeight * cups[item - Pouring.FirstCup]);

    public override bool IsForgetful => true;

    protected override Gesture GestureOf(int item) => vessels[item];

    protected override void Sound(int item) { } // the sound plays when the vessel pours

    /// <summary>If the player tries to fill in something straight from a jar, the cups hop to show that they come first.</summary>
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
        foreach (var pour in pours) pour.Visible = false;
        foreach (var mark in goLostNums) mark.Visible = false;
        Fill(state);
    }

    Vector2 PlaceOf(int item, Numbers state) => vessels[item].Home - new Vector2(0, item > Pouring.Goal && item == state[Pouring.Selected] ? Lifted : 0);

    void Fill(Numbers state)
    {
        for (int cup = 0; cup < cups.Length; cup++)
        {
            int held = Kitchen.KindIn(state, Pouring.FirstCup + cup), amount = Kitchen.AmountIn(state, Pouring.FirstCup + cup);
            for (int kind = 0; kind < Kinds; kind++)
                foreach (var (line, layer) in layers[cup * Kinds + kind].Index()) layer.Visible = kind == held && line < amount;
        }
        for (int kind = 0; kind < Kinds; kind++)
        {
            foreach (var (box, filled) in amounts[kind].Index()) filled.Visible = box < state[Pouring.Filled + kind];
            onWinShow[kind].Visible = state[Pouring.Filled + kind] == need[kind];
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
        (pours[kind].Visible, pours[kind].Position) = (true, mouth + new Vector2(0, Above));
        await routine.Seconds(PourSeconds / 2);
        Fill(after);
        await routine.Seconds(PourSeconds / 2);
        pours[kind].Visible = false;
        vessel.MoveTo(PlaceOf(from, after), FlySeconds);
        vessel.TurnTo(0, FlySeconds);
        await routine.Seconds(FlySeconds);
    }

    async Task Spill(int kind, Routine routine)
    {
        goLostNums[kind].Visible = true;
        foreach (string sound in spill) PlayNewSound(sound);
        aniReset.Play(from: 0);
        vessels[Pouring.Goal].Hop(0);
        await routine.Seconds(SpillSeconds);
    }
}
