/// <summary>Ten oars of a galley. Each rope joins two oars. Pulling a rope turns both, and so does pressing its oar. All oars must stand upright.</summary>
sealed class ClickSliderLinkageGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters(new int[10], goal: [1, 1, 1, 1, 1, 1, 1, 1, 1, 1], steps: 2, links))
{
    const double TurnSeconds = .4;

    static readonly int[][] ropes = [[0, 1], [1, 7], [2, 9], [3, 4], [4, 8], [5, 4], [6, 4], [7, 2], [8, 0], [9, 3]];
    static readonly int[][] links = [.. ropes.Select(rope => Enumerable.Range(0, 10).Select(oar => rope.Contains(oar) ? 1 : 0).ToArray())];

    ClickButton[] btns, oars;

    protected override void Init()
    {
        btns.WhenPressed(Act);
        oars.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int rope) => btns[rope];

    protected override void Sound(int rope) => PlayNewSound("rope");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < oars.Length; i++) oars[i].Rotation = 180 * state[i];
    }

    protected override void Show(Numbers before, int rope, Numbers after, Action end) =>
        Tween.Start(this, TurnSeconds, () => t =>
        {
            foreach (int oar in ropes[rope]) oars[oar].Rotation = 180 * (before[oar] + (after[oar] - before[oar]) * t);
        }).Then(end);
}
