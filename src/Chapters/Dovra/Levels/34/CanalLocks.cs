/// <summary>Round locks in a canal. A press turns a lock and all locks in front of it. The water comes from the far end, up to the first closed lock.</summary>
/// <param name="start">1 for each lock that is closed at the start.</param>
sealed class CanalLocks(RoomPart part, int[] start)
    : PuzzleGame<Numbers, int>(part, new Counters(start, new int[start.Length], steps: 2, LinksOf(start.Length)))
{
    const float Quarter = 90;
    const double TurnSeconds = .1;

    ClickButton[] baseButtons;
    SceneObject[] buttonClasses;    // the turning parts
    SceneObject[] water;            // the water in each lock and beyond the last

    static int[][] LinksOf(int locks)
    {
        return [.. Enumerable.Range(0, locks).Select(TurnedBy)];

        int[] TurnedBy(int pressed) => [.. Enumerable.Range(0, locks).Select(other => other <= pressed ? 1 : 0)];
    }

    protected override void Init()
    {
        (Pace, HasWinSound) = (.7, false);      // the sounds of the water and the ship are enough
        baseButtons.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int pressed) => baseButtons[pressed];

    protected override void Sound(int pressed) => PlayNewSound("wisk_34_button2");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, turning) in buttonClasses.Index())
        {
            turning.StopTweens();
            turning.Rotation = state[i] * Quarter;
        }
        Flood(state);
    }

    protected override void Show(Numbers before, int pressed, Numbers after, Action end)
    {
        for (int i = 0; i <= pressed; i++) water[i].Visible = false;
        for (int i = 0; i < pressed; i++) buttonClasses[i].TurnBy(Quarter, TurnSeconds);
        buttonClasses[pressed].TurnBy(Quarter, TurnSeconds).Then(() =>
        {
            Draw(after);
            if (water[pressed].Visible) PlayNewSound("water.drop");
            end();
        });
    }

    void Flood(Numbers state)
    {
        bool isOpen = HasStarted;     // the canal stays dry until there is a ferry
        for (int i = water.Length - 1; i >= 0; i--) water[i].Visible = isOpen &= state[i] == 0;
    }
}
