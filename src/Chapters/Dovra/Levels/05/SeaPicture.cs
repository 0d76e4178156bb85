/// <summary>Eight tiles of a picture on three by three fields, one of which stays empty.</summary>
/// <param name="firstSites">The field of each tile at first, counted from the upper left row by row.</param>
/// <param name="homes">The field of each tile when the picture is whole.</param>
sealed class SeaPicture(RoomPart part, int[] firstSites, int[] homes) : SlidingGame(part, new TileField(3, 3, firstSites, homes))
{
    ClickButton[] clickButtons;

    protected override void Init()
    {
        HasWinSound = false;        // the picture shines
        Slide(clickButtons, columns: 3, rows: 3, "kdb_09_fangshangpintu", seconds: .3, lands: false);
    }
}
