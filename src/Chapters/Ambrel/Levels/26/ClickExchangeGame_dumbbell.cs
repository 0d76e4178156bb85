/// <summary>Fifteen dumbbells on the three boards of a rack. They must stand as on the photo.</summary>
sealed class ClickExchangeGame_dumbbell(RoomPart part)
    : SwappingGame(part, new Slots([.. Enumerable.Range(0, Ambrel_26_4.belongs.Length)], goal: Ambrel_26_4.belongs))
{
    ClickButton[] allDumbbellBtns;

    protected override void Init()
    {
        Asks = Asks.Never;
        Swap(allDumbbellBtns, "iron.knock");
    }
}
