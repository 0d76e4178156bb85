/// <summary>A shelf packed with linen. The player must get one box out through the gap on the right.</summary>
/// <param name="board">The shelf: 0 has a hat box, 1 has a music box.</param>
sealed class RoomKlotskiGame(RoomPart part, int board) : BlockGame(part, new RoomKlotskiMap(board == 0 ? RoomKlotskiMap.Eight : music))
{
    const string music = """
        CC...D#
        .B..HD#
        .BAAHI.
        EEF.HI#
        ..F..I#
        ..FGG.#
        """;

    ClickButton[][] piece;

    public override bool IsForgetful => true;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the shelf move on, and then the music box
        Slide(piece[board], "wood.slide");
        Solution = board == 0 ? RoomKlotskiMap.WayPastEight
            : [(0, Side.Up), (5, Side.Up), (6, Side.Left), (7, Side.Down), (0, Side.Right),
                (7, Side.Down), (0, Side.Down), (8, Side.Down), (0, Side.Right), (0, Side.Right)];
    }
}
