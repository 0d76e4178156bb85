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

    protected override void Init()
    {
        HasWinSound = false;        // the opening box makes its own sound
        Jump(frogs, "paperfrog.hops");
    }
}
