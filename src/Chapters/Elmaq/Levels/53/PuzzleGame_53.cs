/// <summary>A drawing cut into discs. The player swaps two of the same shape at a time, until all lines meet.</summary>
/// <param name="shapes">The shape of each disc, which is also the shape of its place.</param>
/// <param name="start">The place of each disc at first.</param>
sealed class PuzzleGame_53(RoomPart part, int[] shapes, int[] start) : SwappingGame(part, new Discs(shapes, start))
{
    ClickButton[] baseButtons; Anim[] showLights;

    protected override void Init()
    {
        HasWinSound = false;        // the chalk ring has its own sound
        Swap(baseButtons, "wisk_53_yuanpan", showLights, lands: false);
    }

    sealed class Discs(int[] shapes, int[] start) : Slots(start, [.. Enumerable.Range(0, start.Length)])
    {
        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(move => shapes[move.One] == shapes[move.Other]);
    }
}
