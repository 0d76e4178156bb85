/// <summary>Nine glass plates with heads on them. The player swaps them until each row and each column has as many heads as its sign says.</summary>
sealed class Lev48ShuduGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 9))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        HasWinSound = false;        // the cabinet makes its own sound when it opens
        Deal();
        Swap(itemArr, "glass.tap", seconds: .7);
    }
}
