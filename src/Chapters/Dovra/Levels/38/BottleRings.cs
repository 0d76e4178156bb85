/// <summary>Bottles in three rings around a middle one. Each ring can be turned by one place.
/// The middle row can be pushed left and right, as long as there is room at its end.</summary>
/// <remarks>
/// A state holds the place of each bottle: 0 is the middle, then come the rings, clockwise from their left end, then the free places beside the row.
/// Moves 0 to 2 turn a ring, starting with the inner one. <c>~ring</c> turns it back, which only players do.
/// The last two moves push the row to the left and to the right.
/// </remarks>
sealed class BottleRings(int[] places) : Rules<Numbers, int>
{
    public const int Left = 3, Right = 4, Marked = 4;       // the last four bottles are the ones that matter
    const int LeftEnd = 25, RightEnd = 26;

    static readonly int[] firstOfRing = [1, 5, 13, 25], row = [LeftEnd, 13, 5, 1, 0, 3, 9, 19, RightEnd], goal = [0, 1, 3, 4];

    public override Numbers Start { get; } = new([.. places]);

    /// <summary>The ring of a place, or -1 for the middle and both ends of the row.</summary>
    public static int RingOf(int place) => place is 0 or >= LeftEnd ? -1 : Array.FindLastIndex(firstOfRing, first => first <= place);

    public static int FirstOf(int ring) => firstOfRing[ring];

    static int CountOf(int ring) => firstOfRing[ring + 1] - firstOfRing[ring];

    /// <summary>How far a bottle at this place goes round when its ring turns by one place.</summary>
    public static float DegreesAt(int place) => RingOf(place) is >= 0 and var ring ? 360f / CountOf(ring) : 360;

    public override IEnumerable<int> Moves(Numbers state) =>
        Enumerable.Range(0, 5).Where(move => move < Left || state.IndexOf(move == Left ? LeftEnd : RightEnd) < 0);

    public override bool Can(Numbers state, int move) => move < 0 || Moves(state).Contains(move);

    public override Numbers Apply(Numbers state, int move) => new([.. state.Select(place => Next(place, move))]);

    public override bool Solved(Numbers state) => state.TakeLast(Marked).All(place => goal.Contains(place));

    public override Numbers Alike(Numbers state) => new([.. state.SkipLast(Marked).Order(), .. state.TakeLast(Marked).Order()]);

    static int Next(int place, int move)
    {
        if (move >= Left) return Array.IndexOf(row, place) is var at && at < 0 ? place : row[at + (move == Left ? -1 : 1)];
        var (ring, way) = Counters.Read(move);
        int first = firstOfRing[ring], count = CountOf(ring);
        return RingOf(place) != ring ? place : first + (place - first + way + count) % count;
    }
}
