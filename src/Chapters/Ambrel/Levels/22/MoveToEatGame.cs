/// <summary>Ten folded frogs on a pond. A pointed frog hops over a round one, or a round one over a pointed one, until only one is left.</summary>
sealed class MoveToEatGame(RoomPart part) : JumpingGame(part, new Jumps(pond))
{
    const string pond = """
        #....##
        ..p...#
        ..rpr..
        .r.rp..
        ..rp...
        #...p..
        ##....#
        """;

    ClickButton[] frogs;

    /// <summary>The button that starts again swings only when no frog can hop any more. Until then, nothing tells that a hop was wrong.</summary>
    protected override bool IsLost(Numbers board) => IsStuck;

    protected override void Init()
    {
        HasWinSound = false;        // the opening box makes its own sound
        Jump(frogs, "paperfrog.hops");
        Undoes = null;              // frogs don't hop back
    }
}
