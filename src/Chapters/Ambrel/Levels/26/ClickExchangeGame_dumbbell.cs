/// <summary>Fifteen dumbbells on the three boards of a rack. A lamp shines beside each board that matches the photo.</summary>
sealed class ClickExchangeGame_dumbbell(RoomPart part) : SwappingGame(part, new Slots([.. Enumerable.Range(0, Ambrel_26_4.belongs.Length)], goal: Ambrel_26_4.belongs))
{
    const int OnBoard = 5;

    ClickButton[] allDumbbellBtns; SceneObject[] lamps;

    protected override void Init()
    {
        AsksNever = true;
        Swap(allDumbbellBtns, "iron.knock", seconds: .8);
    }

    protected override void Look(Numbers state)
    {
        for (int board = 0; board < lamps.Length; board++)
            lamps[board].Active = state.Index().All(dumbbell => dumbbell.Item / OnBoard != board || dumbbell.Item == Ambrel_26_4.belongs[dumbbell.Index]);
    }
}
