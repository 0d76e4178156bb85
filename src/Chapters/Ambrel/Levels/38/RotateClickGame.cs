/// <summary>A ring in eight bends. The player swaps two at a time.
/// Half a flower is painted on each end, and the flower is whole where two bends belong together.</summary>
sealed class RotateClickGame(RoomPart part) : SwappingGame(part, new Ring())
{
    public const int Found = 0, OtherFound = 5;         // these two are missing at first

    ClickButton[] bullet;

    protected override void Init()
    {
        // The missing bends go into the two gaps where the fly stops.
        // These lie opposite each other, but the bends don't belong like that, so the player has to move one again. No flower is whole yet.
        Deal(places => places[Found] == 3 && places[OtherFound] == 7 && !Enumerable.Range(0, places.Count).Any(bend => Ring.Meet(places, bend)));
        Swap(bullet, "piece.put", seconds: .2).TurnOf = bend => (Now[bend] - bend) * 360f / bullet.Length; // each lies along the ring
    }

    /// <summary>It doesn't matter how far the closed ring is turned.</summary>
    sealed class Ring() : Slots(pieces: 8)
    {
        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(bend => Meet(state, bend));

        /// <summary>True if a bend and the next one are side by side, so that their flower is whole.</summary>
        public static bool Meet(Numbers state, int bend) => state[(bend + 1) % state.Count] == (state[bend] + 1) % state.Count;
    }
}
