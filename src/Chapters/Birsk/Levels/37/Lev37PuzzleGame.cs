/// <summary>Eleven scraps of a letter, which the player swaps.</summary>
sealed class Lev37PuzzleGame(RoomPart part) : SwappingGame(part, new Slots(Places))
{
    const int Places = 11, Missing = 8;     // the player finds this scrap and the next one later

    ClickButton[] itemArr; ClickButton openBtn0;

    protected override void Init()
    {
        HasWinSound = false;        // the letter makes its own sound when it mends
        Deal();
        Swap(itemArr, "paper.put", seconds: .8);
    }

    protected override void Look(Numbers state) => openBtn0.Position = itemArr[Missing].Position;      // the gaps are in random places
}
