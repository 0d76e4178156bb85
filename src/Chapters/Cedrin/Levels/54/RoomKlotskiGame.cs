/// <summary>A shelf packed with linen. The box that is wanted must come out at the gap in its right side.</summary>
/// <param name="board">A view has two of them: a hat box, then a music box.</param>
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
        HasWinSound = false;        // the shelf moves on, then the music box plays
        Slide(piece[board], "wood.slide");
        Solution = board == 0 ? RoomKlotskiMap.WayPastEight
            : [(0, Side.Up), (5, Side.Up), (6, Side.Left), (7, Side.Down), (0, Side.Right), (7, Side.Down), (0, Side.Down), (8, Side.Down), (0, Side.Right), (0, Side.Right)];
    }

    /// <summary>Whoever comes back finds the shelf packed as at first.</summary>
    public void PackAnew()
    {
        if (IsOn) ResetAll(true);
    }
}
