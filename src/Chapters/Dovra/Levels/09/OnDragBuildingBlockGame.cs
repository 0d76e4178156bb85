/// <summary>Nine building bricks that must all lie flat in the tray of a trunk. The hinges take up two of its fields.</summary>
sealed class OnDragBuildingBlockGame(RoomPart part) : PackingGame(part, new Packing(columns: 5, hinges, cells))
{
    static readonly int[] hinges =
    [
        0, 0, 0, 0, 0,
        0, 0, 0, 0, 0,
        0, 0, 0, 0, 0,
        1, 0, 0, 1, 0,
        0, 0, 0, 0, 0,
        0, 0, 0, 0, 0
    ];

    // One way to fill the tray.
    static readonly int[][] cells = [[24, 27, 28, 29], [22, 23], [4, 9, 14, 19], [20, 25, 26], [11, 16, 21], [12, 17], [5, 6, 10], [0, 1, 2], [3, 7, 8, 13]];

    ClickButton[] buildingBlockBtns; ClickButton ground;

    protected override void Init()
    {
        Pace = .3;
        Pack(buildingBlockBtns, "kdb_09_fangshangpintu", ground);
    }
}
