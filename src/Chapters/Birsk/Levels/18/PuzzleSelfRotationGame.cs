/// <summary>A picture on thirteen six-sided tiles. A press turns a tile by a sixth.</summary>
/// <param name="start">How far each tile is turned at first, in sixths.</param>
sealed class PuzzleSelfRotationGame(RoomPart part, int[] start) : PuzzleGame<Numbers, int>(part, new Counters(start, goal: new int[start.Length], steps: Sides))
{
    const int Sides = 6;
    const double TurnSeconds = .5;

    ClickButton[] btns;

    protected override void Init()
    {
        LetTurn(btns, Act, _ => 60);
        Solution = [.. start.SelectMany((turns, tile) => Enumerable.Repeat(tile, (Sides - turns) % Sides))];
    }

    protected override Gesture GestureOf(int tile) => btns[tile];

    protected override void Sound(int tile) => PlayNewSound("stone.tap");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, tile) in btns.Index()) tile.Rotation = 60 * (state[i] - start[i]); // the drawing has the tiles as they are at first
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (tile, way) = Counters.Read(move);
        btns[tile].TurnBy(60 * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
