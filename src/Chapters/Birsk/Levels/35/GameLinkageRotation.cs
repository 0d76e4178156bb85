/// <summary>Five blocks of ice with a smile across them. A tap turns a block by a quarter. Each of the three in the middle also turns its neighbours.</summary>
sealed class GameLinkageRotation(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([2, 0, 0, 1, 3], goal: [0, 0, 0, 0, 0], steps: 4, turnTogether))
{
    const double TurnSeconds = .4;

    static readonly int[][] turnTogether = [[1, 0, 0, 0, 0], [1, 1, 1, 0, 0], [0, 1, 1, 1, 0], [0, 0, 1, 1, 1], [0, 0, 0, 0, 1]];

    ClickButton[] teeth;

    protected override void Init() => LetTurn(teeth, Act);

    protected override Gesture GestureOf(int tooth) => teeth[tooth];

    protected override void Sound(int tooth) => PlayNewSound("tnf_shitouyidong");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < teeth.Length; i++) teeth[i].Rotation = state[i] * 90;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int way = Counters.Read(move).Way;
        Tween.Start(this, TurnSeconds, () => t =>
        {
            for (int i = 0; i < teeth.Length; i++) teeth[i].Rotation = (before[i] + way * ((after[i] - before[i]) * way + 4) % 4 * t) * 90;
        }).Then(end);
    }
}
