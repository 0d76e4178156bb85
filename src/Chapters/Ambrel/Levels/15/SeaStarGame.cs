/// <summary>Five fingers of a glove. Stretching or bending one moves some others too: bent ones stretch, and stretched ones bend.
/// All must end up stretched.</summary>
sealed class SeaStarGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0, 0], goal: [1, 1, 1, 1, 1], steps: 2,
        links: [[1, 0, 1, 1, 0], [0, 1, 0, 0, 0], [0, 0, 1, 0, 1], [0, 1, 0, 1, 0], [0, 0, 0, 1, 1]]))
{
    const double StretchSeconds = .6;

    ClickButton[] btnArr; Anim[] itemArr;       // the stretching of each finger: middle, ring, thumb, index, little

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
