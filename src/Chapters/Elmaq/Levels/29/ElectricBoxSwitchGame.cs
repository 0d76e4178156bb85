/// <summary>The nine windows of a house. Each lever turns its own and the next two on its wire; all must shine.</summary>
/// <param name="switchStatus">Which shine at first. Whoever starts again begins in the dark.</param>
sealed class ElectricBoxSwitchGame(RoomPart part, int[] switchStatus) : PuzzleGame<Numbers, int>(part, new Counters(new int[9], [1, 1, 1, 1, 1, 1, 1, 1, 1], steps: 2, links))
{
    static readonly int[][] allLinkageData = [[0, 2, 4], [1, 3, 5], [2, 4, 6], [3, 5, 7], [4, 6, 8], [5, 7, 1], [6, 8, 0], [7, 1, 3], [8, 0, 2]];
    static readonly int[][] links = [.. allLinkageData.Select(row => Enumerable.Range(0, 9).Select(window => row.Contains(window) ? 1 : 0).ToArray())];

    ClickButton[] baseButtons; SceneObject[] lv, btnOpen, btnClose;
    Anim[] wires;       // the current runs from a lever to what it turns

    protected override void Init()
    {
        (HasWinSound, Pace, Now) = (false, .7, new(switchStatus));
        baseButtons.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int lever) => baseButtons[lever];

    protected override void Sound(int lever)
    {
        PlayNewSound("wisk_29_kaiguan");
        wires[lever].Play(from: 0);
    }

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < lv.Length; i++)
        {
            bool isOn = state[i] == 1;
            (lv[i].Active, btnOpen[i].Active, btnClose[i].Active) = (isOn, isOn, !isOn);
        }
    }
}
