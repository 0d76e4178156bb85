/// <summary>Fifteen cubes and one gap. A tapped cube slides into the gap beside it. The player wins when the cubes show the picture.</summary>
sealed class ClickMoveCubeSortGame(RoomPart part) : SlidingGame(part, new TileField(4, 4, initIndex, winIndex))
{
    // The place of each cube, row by row from the upper left.
    static readonly int[] initIndex = [4, 13, 11, 12, 15, 6, 5, 2, 14, 3, 7, 0, 8, 1, 9], winIndex = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14];
    // The solution: first row by row, then the last two rows column by column.
    static readonly int[] passIndex =
    [
        14, 6, 13, 11, 0, 13, 6, 1, 8, 14, 5, 6, 1, 5, 6, 7, 11, 1, 5, 8, 3, 12, 8, 3, 14, 6, 3, 5, 7, 3, 2, 10, 9, 11,
        3, 2, 10, 9, 11, 3, 2, 10, 6, 4, 9, 6, 4, 14, 5, 4, 10, 7, 4, 8, 13, 4, 8, 5, 14, 10, 7, 8, 5, 7, 8, 11, 6, 8,
        7, 14, 10, 9, 8, 7, 11, 6, 7, 11, 9, 8, 11, 9, 14, 13, 12, 10, 8, 14, 13, 8, 10, 12, 8, 13, 9, 11, 14, 10, 13, 9, 10, 14
    ];

    ClickButton[] fangKuaiBtn; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Dovra_50_GameInfo1");
        Solution = [.. ((Sites)Rules).Slides(passIndex)];
        Slide(fangKuaiBtn, columns: 4, rows: 4, "kdb_09_fangshangpintu", seconds: .3);
    }
}
