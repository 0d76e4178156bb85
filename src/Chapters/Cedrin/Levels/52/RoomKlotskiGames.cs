/// <summary>Painted blocks, which are all patients. The fawn must get past the others to the doctor.</summary>
sealed class RoomKlotskiGames(RoomPart part) : BlockGame(part, new RoomKlotskiMap(RoomKlotskiMap.Eight))
{
    ClickButton[] piece;

    protected override void Init()
    {
        IsToy = true;
        Slide(piece, "wood.slide");
        Solution = RoomKlotskiMap.WayPastEight;
    }
}
