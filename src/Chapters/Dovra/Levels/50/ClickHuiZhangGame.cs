/// <summary>Two teams of three medals swap sides, hollow by hollow. A medal can't stop in a hollow that is connected to one of the other team.</summary>
sealed class ClickHuiZhangGame(RoomPart part) : SlidingGame(part, new TwoTeams())
{
    ClickButton[] huizhangObj; SceneObject[] transPosGaoliang; ClickButton board;

    protected override void Init()
    {
        Solution =
        [
            (2, 0), (0, 3), (3, 5), (5, 11), (1, 9), (4, 7), (0, 1), (3, 3), (5, 8), (1, 11), (4, 9), (0, 4), (0, 2), (3, 1),
            (2, 3), (3, 4), (2, 1), (5, 5), (1, 8), (4, 11), (3, 7), (2, 4), (5, 3), (1, 5), (4, 8), (3, 9), (2, 7), (0, 4),
        ];
        var hollows = transPosGaoliang.Select(hollow => hollow.Position);
        Slide(huizhangObj, hollows, sizes: [46], "kdb_50_huadong", board, transPosGaoliang, seconds: .6, lands: false).StaysChosen = true;
    }

    /// <summary>Rows of three and two hollows alternate. Each hollow is connected to its neighbours in the next row.</summary>
    sealed class TwoTeams() : Sites(connectIndex, start: [5, 7, 3, 8, 4, 9], goal: [7, 5, 4, 9, 3, 8], kinds: typeInt)
    {
        static readonly int[] typeInt = [1, 2, 1, 1, 2, 2];
        static readonly int[][] connectIndex = [[0, 3, 6, 9, 12], [1, 3, 5, 8, 11], [1, 4, 7, 9, 11], [2, 4, 6, 8, 10]];

        protected override bool CanPass(Numbers state, int piece, int from, int to) =>
            from == state[piece] && NeighboursOf(to).All(site => state.IndexOf(site) is var other && (other < 0 || typeInt[other] == typeInt[piece]));
    }
}
