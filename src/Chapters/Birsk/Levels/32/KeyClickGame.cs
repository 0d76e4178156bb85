using static Birsk_32;

/// <summary>Seven keys on seven nails. Any two change places, until each hangs before its own shape; two of them are alike.</summary>
sealed class KeyClickGame(RoomPart part) : SwappingGame(part, new Slots(keysAtFirst, keys, kinds: [.. keys.Select(nail => chime[nail])]))
{
    ClickButton[] bullet;

    protected override void Init()
    {
        IsToy = true;
        HasWinSound = false;        // they ring a tune of their own
        Swap(bullet, "key.take", seconds: .2);
    }
}
