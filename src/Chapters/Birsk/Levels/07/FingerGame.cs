/// <summary>Four pandas under a blanket that is too short. When one sits up or lies down, he pulls the blanket and his neighbours change too.
/// All must sit.</summary>
sealed class FingerGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([1, 1, 1, 0], goal: [1, 1, 1, 1], steps: 2, links: [[1, 1, 0, 0], [1, 1, 1, 0], [0, 1, 1, 1], [0, 0, 1, 1]]))
{
    const double PullSeconds = .5;

    ClickButton[] triangleClick; Anim[] triangle;       // the clip of each panda sitting up

    protected override void Init() => triangleClick.WhenPressed(Act);

    protected override Gesture GestureOf(int panda) => triangleClick[panda];

    protected override void Sound(int panda) => PlayNewSound(Now[panda] == 1 ? "panda.wakes" : "panda.yawns");

    // All pandas are asleep until the gong sounds.
    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < triangle.Length; i++) triangle[i].Pose(HasStarted ? state[i] : 0);
    }

    protected override void Show(Numbers before, int panda, Numbers after, Action end) =>
        Tween.Start(this, PullSeconds, () => t =>
        {
            for (int i = 0; i < triangle.Length; i++) triangle[i].Pose(before[i] + (after[i] - before[i]) * t);
        }).Then(end);
}
