using static Birsk_32;

/// <summary>Seven keys on seven nails. The player swaps any two, until each hangs in front of its own shape. Two of the keys are alike.</summary>
sealed class KeyClickGame(RoomPart part) : SwappingGame(part, new Slots(keysAtFirst, keys, kinds: [.. keys.Select(nail => chime[nail])]))
{
    ClickButton[] bullet;

    protected override void Init()
    {
        IsToy = true;
        HasWinSound = false;        // the keys ring a tune of their own
        Swap(bullet, "key.take", seconds: .2);
    }
}
