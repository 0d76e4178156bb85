/// <summary>A box of six by six cells, packed with blocks. The first of them must come out at the gap in its right side.</summary>
sealed class RoomKlotskiMap(string packed) : SlidingBlocks(packed, gap)
{
    const string gap = """
        .......
        .......
        .....AA
        .......
        .......
        .......
        """;

    /// <summary>Eight blocks, and the way out for the first.</summary>
    public const string Eight = """
        ...D.G#
        .CCD.G#
        AAB..G.
        ..B.FF#
        .E....#
        .E.HHH#
        """;

    public static readonly (int Block, Side Side)[] WayPastEight =
        [(1, Side.Down), (0, Side.Right), (0, Side.Right), (0, Side.Right), (5, Side.Left), (6, Side.Down), (6, Side.Down), (7, Side.Left), (6, Side.Down), (0, Side.Right), (0, Side.Right)];
}
