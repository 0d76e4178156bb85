/// <summary>Four rows of four little leaves. A tap turns a leaf, and some others in its row, by an eighth. Each must point to its notch.</summary>
/// <param name="goal">The direction of each notch, in eighths clockwise from the top.</param>
/// <param name="solution">The taps that solve the game.</param>
sealed class TrimSoundGame(RoomPart part, int[] goal, int[] solution)
    : PuzzleGame<Numbers, int>(part, new Counters(new int[goal.Length], goal, Eighths, Links(goal.Length)))
{
    const int Eighths = 8;
    const double TurnSeconds = .2;

    // The leaves that each tap turns. The first leaf of a row always turns the whole row.
    static readonly int[][] turned =
    [
        [0, 1, 2, 3], [1, 2, 3], [2, 3], [3],
        [4, 5, 6, 7], [5], [5, 6, 7], [5, 7],
        [8, 9, 10, 11], [9, 10], [10], [9, 10, 11],
        [12, 13, 14, 15], [13, 14, 15], [14], [14, 15],
    ];

    ClickButton[] baseButtons;

    static int[][] Links(int leaves) => [.. turned.Select(some => Enumerable.Range(0, leaves).Select(leaf => some.Contains(leaf) ? 1 : 0).ToArray())];

    protected override void Init()
    {
        (Solution, Pace) = (solution, .3);
        LetTurn(baseButtons, Act, _ => 360f / Eighths);
    }

    protected override Gesture GestureOf(int move) => baseButtons[move];
    protected override void Sound(int move) => PlayNewSound("wisk_30_xuanzhuan");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < baseButtons.Length; i++)
        {
            baseButtons[i].StopTweens();
            baseButtons[i].Rotation = state[i] * 360f / Eighths;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (pressed, way) = Counters.Read(move);
        foreach (int leaf in turned[pressed]) baseButtons[leaf].TurnBy(way * 360f / Eighths, TurnSeconds);
        After(TurnSeconds, () =>
        {
            Draw(after);
            end();
        });
    }
}
