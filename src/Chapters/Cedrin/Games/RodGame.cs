using System.Numerics;

/// <summary>Things stacked on rods. The player taps a rod to lift its top thing and another rod to put it down, or drags from rod to rod.</summary>
/// <param name="level">The height from one thing to the next.</param>
/// <param name="ground">The height of the lowest thing.</param>
/// <param name="above">The height at which a thing moves across the rods.</param>
abstract class RodGame(RoomPart part, Rods rods, float level, float ground, float above) : PuzzleGame<Numbers, (int From, int To)>(part, rods)
{
    const double LegSeconds = .17;                              // up, across, down
    static readonly Vector2 up = new(0, -34);                   // how far a thing is lifted at a tap

    Choice held;                                                // the rod whose top thing is lifted

    protected ClickButton TipsBtn;
    protected ClickButton[] selectedLinesBtns;      // the rods
    protected SceneObject[] btns;                   // the things on them

    protected override void Init()
    {
        held = new(Part.Panel, Lift);
        foreach (var (rod, button) in selectedLinesBtns.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Touch(rod);
            button.onUp += () => LetGo(rod);
        }
    }

    void Touch(int rod)
    {
        if (!IsOpen) return;
        if (held.Piece >= 0)
        {
            Choose(rod);
            return;
        }
        if (rods.TopOf(Now, rod) < 0)
        {
            PlayNewSound("ui.no");
            return;
        }
        held.Set(rod);
        PlayNewSound("piece.take");
    }

    /// <summary>The player may have dragged the top thing to another rod.</summary>
    void LetGo(int rod)
    {
        int over = Enumerable.Range(0, selectedLinesBtns.Length).MinBy(other => MathF.Abs(selectedLinesBtns[other].Middle.X - Finger.instance.Position.X));
        if (held.Piece == rod && over != rod) Choose(over);
    }

    void Choose(int rod)
    {
        int from = held.Piece;
        held.Clear();
        if (from == rod) PlayNewSound("piece.put");
        else Act((from, rod));
    }

    /// <summary>Lifts the top thing of a rod, and puts down the one that was lifted. -1 only puts it down.</summary>
    void Lift(int rod)
    {
        Lifted(rod);
        int top = rod < 0 ? -1 : rods.TopOf(Now, rod);
        foreach (var (i, thing) in btns.Index())
        {
            var place = PositionOf(Now[i]) + (i == top ? up : Vector2.Zero);
            if (thing.Position != place) thing.MoveTo(place, LegSeconds / 2);
        }
    }

    protected override Gesture GestureOf((int From, int To) move)
    {
        var (from, to) = (selectedLinesBtns[move.From], selectedLinesBtns[move.To]);
        return new(from, [from.Middle + to.OnScreen - from.OnScreen]);
    }

    protected override void Refuse((int From, int To) move)
    {
        PlayNewSound("ui.no");
        Draw(Now);
        btns[rods.TopOf(Now, move.To)].Shake();          // the rod is full, or its top thing is too small
    }

    protected override void Sound((int From, int To) move) => PlayNewSound("piece.take");

    protected override void Draw(Numbers state)
    {
        held.Clear();
        foreach (var (i, thing) in btns.Index())
        {
            thing.StopTweens();
            thing.Position = PositionOf(state[i]);
        }
        Look(state);
    }

    protected override void Show(Numbers before, (int From, int To) move, Numbers after, Action end)
    {
        int thing = rods.TopOf(before, move.From);
        var (old, next) = (PositionOf(before[thing]), PositionOf(after[thing]));
        Leave(thing);
        btns[thing].StopTweens();
        Go(old with { Y = above }, () => Go(next with { Y = above }, () => Go(next, Arrive)));

        void Go(Vector2 to, Action then) => btns[thing].MoveTo(to, LegSeconds).Then(then);

        void Arrive()
        {
            PlayNewSound("piece.put");
            Look(after);
            end();
        }
    }

    /// <summary>Called when the top thing of a rod is lifted. -1 means that none is.</summary>
    protected virtual void Lifted(int rod) { }

    /// <summary>Called when a thing leaves for another rod.</summary>
    protected virtual void Leave(int thing) { }

    Vector2 PositionOf(int place) => new(selectedLinesBtns[place / rods.Room].Position.X, ground - level * (place % rods.Room));
}
