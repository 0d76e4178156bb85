/// <summary>Six clay geese on sixteen ponds, with ditches between them. Each goose belongs on the pond with her own mark.</summary>
sealed class OnClickObjMoveGame(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new Sites(ditches, start, goal))
{
    const int HalfGoose = 45;

    static readonly int[][] ditches = [[0, 1, 2, 3, 4, 5, 10, 15, 14, 13, 12, 11, 6, 7, 8, 9, 10], [3, 9]];

    ClickButton[] clickBtn; SceneObject[] movePos, gaoliang, tubiao; ClickButton board;

    protected override void Init()
    {
        Solution = [(1, 5), (2, 0), (3, 2), (0, 3), (1, 13), (5, 9), (4, 6), (0, 10), (3, 3)];
        var ways = Slide(clickBtn, movePos.Select(pond => pond.Position), [HalfGoose], "water.drop", board, tubiao);
        (ways.StaysChosen, ways.Faces) = (true, [1, 1, 1, 1, 1, 1]);
    }

    /// <summary>A goose on her own pond lights up.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (goose, glow) in gaoliang.Index()) glow.Visible = state[goose] == goal[goose];
    }
}
