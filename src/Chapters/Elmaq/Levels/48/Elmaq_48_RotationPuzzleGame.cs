/// <summary>One picture on four boards in a row. A press turns a board by a quarter.</summary>
/// <param name="targetValue">How many quarter turns bring each board upright.</param>
sealed class Elmaq_48_RotationPuzzleGame(RoomPart part, int[] targetValue)
    : PuzzleGame<Numbers, int>(part, new Counters(new int[targetValue.Length], targetValue, steps: 4))
{
    const double TurnSeconds = .4;

    ClickButton[] btns;

    protected override void Init() => LetTurn(btns, Act);

    protected override Gesture GestureOf(int board) => btns[board];

    protected override void Sound(int board) => PlayNewSound("pvr_18_48_xuanzhuanMuban");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, board) in btns.Index()) board.Rotation = 90 * (state[i] - targetValue[i]);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (board, way) = Counters.Read(move);
        btns[board].TurnBy(90 * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
