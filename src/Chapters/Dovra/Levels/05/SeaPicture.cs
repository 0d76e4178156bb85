/// <summary>Eight tiles of a picture on three by three fields. One field stays empty.</summary>
/// <param name="firstSites">The field of each tile at the start, row by row from the upper left.</param>
/// <param name="homes">The field of each tile in the complete picture.</param>
sealed class SeaPicture(RoomPart part, int[] firstSites, int[] homes) : SlidingGame(part, new TileField(3, 3, firstSites, homes))
{
    ClickButton[] clickButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the picture shines instead
        Slide(clickButtons, columns: 3, rows: 3, "kdb_09_fangshangpintu", seconds: .3, lands: false);
    }
}
