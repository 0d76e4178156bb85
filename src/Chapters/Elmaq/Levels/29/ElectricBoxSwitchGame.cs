/// <summary>The nine windows of a house. Each lever switches its own window and the next two on its wire. The game is won when all windows shine.</summary>
/// <param name="switchStatus">1 for each window that shines at first. After a restart, all windows are dark.</param>
sealed class ElectricBoxSwitchGame(RoomPart part, int[] switchStatus)
    : PuzzleGame<Numbers, int>(part, new Counters(new int[9], [1, 1, 1, 1, 1, 1, 1, 1, 1], steps: 2, links))
{
    static readonly int[][] allLinkageData = [[0, 2, 4], [1, 3, 5], [2, 4, 6], [3, 5, 7], [4, 6, 8], [5, 7, 1], [6, 8, 0], [7, 1, 3], [8, 0, 2]];
    static readonly int[][] links = [.. allLinkageData.Select(row => Enumerable.Range(0, 9).Select(window => row.Contains(window) ? 1 : 0).ToArray())];

    ClickButton[] baseButtons; SceneObject[] lv, btnOpen, btnClose;
    Anim[] wires;       // the current from each lever to its windows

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
            (lv[i].Visible, btnOpen[i].Visible, btnClose[i].Visible) = (isOn, isOn, !isOn);
        }
    }
}
