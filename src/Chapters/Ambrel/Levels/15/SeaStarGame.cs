/// <summary>Five fingers of a glove. Whoever stretches or bends one pulls some others along, and each of them does the opposite of what it did. All must be stretched.</summary>
sealed class SeaStarGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0, 0], goal: [1, 1, 1, 1, 1], steps: 2,
        links: [[1, 0, 1, 1, 0], [0, 1, 0, 0, 0], [0, 0, 1, 0, 1], [0, 1, 0, 1, 0], [0, 0, 0, 1, 1]]))
{
    const double StretchSeconds = .6;

    ClickButton[] btnArr; Anim[] itemArr;       // each finger as it stretches: middle, ring, thumb, index, little

    protected override void Init() => btnArr.WhenPressed(Act);

    protected override Gesture GestureOf(int finger) => btnArr[finger];

    protected override void Sound(int finger) => PlayNewSound("sarn_haixing");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < itemArr.Length; i++) itemArr[i].Pose(state[i]);
    }

    protected override void Show(Numbers before, int finger, Numbers after, Action end) =>
        Tween.Start(this, StretchSeconds, () => t =>
        {
            for (int i = 0; i < itemArr.Length; i++) itemArr[i].Pose(before[i] + (after[i] - before[i]) * t);
        }).Then(end);
}
