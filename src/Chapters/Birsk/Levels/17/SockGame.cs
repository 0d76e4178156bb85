using static Birsk_17;

/// <summary>Eight socks on four hangers. The player swaps any two, until each pair hangs together.</summary>
sealed class SockGame(RoomPart part) : SwappingGame(part, new Hangers())
{
    ClickButton[] socks;

    protected override void Init()
    {
        Asks = Asks.Once;
        Swap(socks, "cloth", seconds: .25);
    }

    /// <summary>The loop of each sock. Loops 0 and 1 are one hanger and socks 0 and 1 one pair, and so on.</summary>
    sealed class Hangers() : Slots(socksAtFirst, goal: [0, 1, 2, 3, 4, 5, 6, 7])
    {
        public override bool Solved(Numbers socks) => Enumerable.Range(0, socks.Count / 2).All(pair => socks[2 * pair] / 2 == socks[2 * pair + 1] / 2);
    }
}
