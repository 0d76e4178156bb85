/// <summary>A box of six by six cells, packed with blocks. The first block must leave through the gap on the right.</summary>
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

    /// <summary>Eight blocks. The solution follows below.</summary>
    public const string Eight = """
        ...D.G#
        .CCD.G#
        AAB..G.
        ..B.FF#
        .E....#
        .E.HHH#
        """;

    public static readonly (int Block, Side Side)[] WayPastEight =
    [
        (1, Side.Down), (0, Side.Right), (0, Side.Right), (0, Side.Right), (5, Side.Left), (6, Side.Down),
        (6, Side.Down), (7, Side.Left), (6, Side.Down), (0, Side.Right), (0, Side.Right),
    ];
}
