/// <summary>Eight fruits in nine hollows, connected by grooves. A fruit next to the empty hollow slides into it.
/// The player wins when each fruit lies beside its picture. Then frost covers them all.</summary>
/// <param name="initIndex">The hollow of each fruit.</param>
/// <param name="winDataIndex">The hollow where each fruit belongs.</param>
/// <param name="passIndex">The solution: the fruit that slides in each move.</param>
sealed class ClickFruitSortGame(RoomPart part, int[] initIndex, int[] winDataIndex, int[] passIndex)
    : SlidingGame(part, new Sites(allConnectIndex, initIndex, winDataIndex))
{
    const int HalfFruit = 50;

    static readonly int[][] allConnectIndex = [[0, 1], [0, 2], [0, 8], [1, 3], [2, 4], [3, 8], [4, 8], [3, 5], [4, 5], [3, 6], [5, 6], [4, 7], [5, 7], [6, 7]];

    ClickButton[] btns; SceneObject[] allposVec, frost;

    protected override void Init()
    {
        Solution = [.. ((Sites)Rules).Slides(passIndex)];
        Slide(btns, allposVec.Select(hollow => hollow.Position), [HalfFruit], "kdb_04_yidong", seconds: .3, lands: false);
    }

    protected override void Land((int Piece, int Site) move)
    {
        base.Land(move);
        if (Rules.Solved(Now)) PlayNewSound("ice.frost");
    }

    protected override void Look(Numbers state)
    {
        foreach (var cover in frost) cover.Visible = Rules.Solved(state);
    }
}
