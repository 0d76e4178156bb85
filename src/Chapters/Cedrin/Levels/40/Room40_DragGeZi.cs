/// <summary>Bars of chocolate for a square box that stands on its tip. Two of its corners are closed. The bars must fill all other cells.</summary>
sealed class Room40_DragGeZi(RoomPart part) : PackingGame(part, new Packing(columns: 9, hollows, cells))
{
    const int C = 1;        // a closed corner

    static readonly int[] hollows =
    [
        C, C, 0, 0, 0, 0, 0, 0, 0,
        C, C, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0, 0, C, C,
        0, 0, 0, 0, 0, 0, 0, C, C,
    ];

    // The cells of each bar, with its middle first.
    static readonly int[][] cells =
    [
        [43, 34, 35, 44, 52, 53, 61, 62],
        [40, 30, 31, 32, 33, 39, 41, 42, 48, 49, 50, 51],
        [37, 18, 19, 27, 28, 29, 36, 38, 45, 46, 47],
        [16, 5, 6, 7, 8, 15, 17, 24, 25, 26],
        [12, 2, 3, 4, 11, 13, 14, 20, 21, 22, 23],
        [68, 57, 58, 59, 60, 66, 67, 69, 76, 77, 78],
        [64, 54, 55, 56, 63, 65, 72, 73, 74, 75],
    ];

    ClickButton[] bars; ClickButton ground;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the box open
        Pack(bars, "wood.drop", ground);
    }

    protected override float SizeIn(int place) => place == Tray ? .72f : 1;
}
