/// <summary>Four steam flaps in a row. Pressing one turns it and its neighbours. All must be shut.</summary>
sealed class NetWorkGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([1, 1, 1, 1], goal: [0, 0, 0, 0], steps: 2, links: [[1, 1, 0, 0], [1, 1, 1, 0], [0, 1, 1, 1], [0, 0, 1, 1]]))
{
    const double TurnSeconds = .4;

    ClickButton[] triangleClick; Anim[] triangle;      // each clip shows a flap falling shut

    protected override void Init() => triangleClick.WhenPressed(Act);

    protected override Gesture GestureOf(int flap) => triangleClick[flap];

    protected override void Sound(int flap) => PlayNewSound("steamflap.turns");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < triangle.Length; i++) triangle[i].Pose(1 - state[i]);
    }

    protected override void Show(Numbers before, int pressed, Numbers after, Action end) =>
        Tween.Start(this, TurnSeconds, () => t =>
        {
            for (int i = 0; i < triangle.Length; i++) triangle[i].Pose(1 - before[i] - (after[i] - before[i]) * t);
        }).Then(end);
}
