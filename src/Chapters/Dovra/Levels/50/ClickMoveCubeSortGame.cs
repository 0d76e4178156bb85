/// <summary>Fifteen cubes and one gap: a tapped cube slides into the gap beside it, until all together show a picture.</summary>
sealed class ClickMoveCubeSortGame(RoomPart part) : SlidingGame(part, new Sites(Sites.Grid(4, 4), initIndex, winIndex))
{
    // The site of each cube, counted from the upper left row by row.
    static readonly int[] initIndex = [0, 5, 1, 3, 4, 2, 7, 9, 12, 8, 6, 11, 13, 14, 15], winIndex = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14];
    static readonly int[] passIndex = [7, 9, 8, 12, 13, 14, 11, 7, 10, 5, 2, 1, 5, 6, 7, 11];

    ClickButton[] fangKuaiBtn; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Dovra_50_GameInfo1");
        Solution = [.. ((Sites)Rules).Slides(passIndex)];
        Slide(fangKuaiBtn, columns: 4, rows: 4, "kdb_09_fangshangpintu");
    }
}
