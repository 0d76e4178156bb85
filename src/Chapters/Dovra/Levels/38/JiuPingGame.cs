using System.Numerics;

/// <summary>Bottles on round shelves. A tap on a bottle turns its ring, a pull turns it both ways, and two buttons push the middle row.</summary>
sealed class JiuPingGame : PuzzleGame<Numbers, int>
{
    const float Step = 88;
    const double MoveSeconds = .3;

    ClickButton[] cells;        // the places
    ClickButton[] openBtns;     // the buttons beside the row
    SceneObject[] bottles;

    public JiuPingGame(RoomPart part, BottleRings rules) : base(part, rules) =>
        Solution = [4, 1, 3, 3, 1, 4, 2, 2, 2, 4, 1, 3, 1, 3, 1, 0, 4, 1, 3, 0, 4, 1, 1, 4];

    protected override void Init()
    {
        LetTurn(cells, turn =>
        {
            var (cell, way) = Counters.Read(turn);
            if (BottleRings.RingOf(cell) is >= 0 and var ring) Act(way < 0 ? ~ring : ring);
            else if (IsOpen && Now.IndexOf(cell) is >= 0 and var bottle) bottles[bottle].Shake();
        }, BottleRings.DegreesAt, middle: _ => cells[0]);
        openBtns.WhenPressed(button => Act(BottleRings.Left + button));
    }

    protected override Gesture GestureOf(int move) => move < BottleRings.Left ? cells[BottleRings.FirstOf(move)] : openBtns[move - BottleRings.Left];

    protected override void Sound(int move) => PlayNewSound(move < BottleRings.Left ? "wisk_rotate" : "wisk_greenbutton");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, bottle) in bottles.Index()) bottle.Position = PlaceOf(state[i]);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        Tween? last = null;
        foreach (var (i, bottle) in bottles.Index())
            if (before[i] != after[i]) last = bottle.MoveTo(PlaceOf(after[i]), MoveSeconds);
        if (last == null) end();
        else last.Then(end);
    }

    Vector2 PlaceOf(int place) => place < cells.Length ? cells[place].Position : new((place == cells.Length ? -4 : 4) * Step, 0);
}
