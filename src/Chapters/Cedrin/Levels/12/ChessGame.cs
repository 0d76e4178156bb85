/// <summary>Eight cats and eight mice on a board. Cats jump over mice, and mice over cats. The first mouse is missing until the player brings it.</summary>
sealed class ChessGame(RoomPart part) : JumpingGame(part, new Jumps(board))
{
    const string board = """
        ...m..
        .cmcm.
        c...cm
        m.mc.c
        .mcmc.
        ......
        """;

    const int Last = 11;            // the cat that remains
    const int LastField = 21;       // where that cat sits then

    ClickButton[] pieces;
    bool isWhole;

    protected override void Init() => Jump(pieces, "quanji", seconds: .8);

    protected override Numbers SolvedState => Rules.Solved(Now) ? Now : new([.. Now.Select((_, piece) => piece == Last ? LastField : Jumps.Gone)]);

    protected override void Begin()
    {
        isWhole = true;
        base.Begin();
    }

    protected override void DrawSolved()
    {
        isWhole = true;
        base.DrawSolved();
    }

    protected override void Look(Numbers state)
    {
        if (!isWhole) pieces[0].Visible = false;
    }
}
