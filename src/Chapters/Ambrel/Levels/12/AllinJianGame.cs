/// <summary>Six candles in a row. A tap presses a candle down or lets it up, and some others move with it.
/// A candle that is down burns, and all must burn.</summary>
sealed class AllinJianGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 1, 1, 0, 0], goal: [1, 1, 1, 1, 1, 1], steps: 2, links:
        [[1, 0, 0, 1, 0, 0], [0, 1, 0, 1, 0, 1], [0, 1, 1, 0, 1, 0], [0, 0, 0, 1, 0, 0], [0, 0, 0, 0, 1, 1], [0, 0, 0, 0, 0, 1]]))
{
    const float Rise = 110;
    const double MoveSeconds = .5;

    ClickButton[] jianArr; SceneObject[] lightMc;

    protected override void Init()
    {
        HasWinSound = false;        // the last match and the turning cake make their own sounds
        jianArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int candle) => jianArr[candle];

    protected override void Sound(int candle) => PlayNewSound("wood.turn");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < jianArr.Length; i++)
        {
            jianArr[i].Position = Place(i, state);
            lightMc[i].Visible = state[i] == 1;
        }
    }

    protected override void Show(Numbers before, int pressed, Numbers after, Action end)
    {
        for (int i = 0; i < jianArr.Length; i++)
        {
            if (after[i] == 0) lightMc[i].Visible = false;
            if (after[i] != before[i]) jianArr[i].MoveTo(Place(i, after), MoveSeconds);
        }
        After(MoveSeconds, () =>
        {
            if (after.Index().Any(candle => candle.Item > before[candle.Index] && jianArr[candle.Index].Visible)) PlayNewSound("match");
            Draw(after);
            end();
        });
    }

    System.Numerics.Vector2 Place(int candle, Numbers state) => jianArr[candle].Home - new System.Numerics.Vector2(0, state[candle] == 1 ? 0 : Rise);
}
