using static Birsk_32;

/// <summary>Seven keys on seven nails. Any two change places, until each hangs before its own shape; two of them are alike.</summary>
sealed class KeyClickGame : SwappingGame
{
    ClickButton[] bullet;

    public KeyClickGame(RoomPart part) : base(part, new Slots(keysAtFirst, keys, kinds: [.. keys.Select(nail => chime[nail])])) => IsToy = true;

    protected override void Init() => Swap(bullet, "key.take", seconds: .2);
}
