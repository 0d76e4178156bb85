/// <summary>Fourteen buttons in fifteen hollows, connected by grooves. A button next to the free hollow slides into it.
/// Each button shines in its own hollow.</summary>
/// <param name="curIndex">The hollow of each button at the start.</param>
/// <param name="passGameSteps">The solution: the button that slides in each move.</param>
sealed class ColorHomingGame(RoomPart part, int[] curIndex, int[] passGameSteps) : SlidingGame(part, new Sites(allLinkageData, curIndex, tarIndex))
{
    const int HalfButton = 45;

    // The rows, the columns and the diagonals.
    static readonly int[][] allLinkageData = [.. Sites.Grid(5, 3), [5, 1, 7, 13, 9, 3, 7, 11, 5]];
    static readonly int[] tarIndex = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 14];      // hollow 12 stays free

    ClickButton[] baseBtns; SceneObject[] allPoints, showLight;

    protected override void Init()
    {
        Solution = [.. ((Sites)Rules).Slides(passGameSteps)];
        Slide(baseBtns, allPoints.Select(hollow => hollow.Position), [HalfButton], "wisk_jinshutiao1", lands: false);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (button, light) in showLight.Index()) light.Visible = state[button] == tarIndex[button];
    }
}
