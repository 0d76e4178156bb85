/// <summary>Eleven buttons on a board with holes. A button that another one jumps over is taken off and goes into a dish, until one is left.</summary>
sealed class GrasshopperGame(RoomPart part) : JumpingGame(part, new Jumps(board))
{
    const string board = """
        ..b#b..
        .#bbb#.
        .#bbb#.
        ..bbb..
        """;

    ClickButton[] game; ClickButton tipBtn; SceneObject[] taken;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipBtn, "Lev20GameInfo");
        Jump(game, "button.jumps", seconds: .8);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, button) in taken.Index()) button.Visible = state[i] == Jumps.Gone;

        // The dish has one place too few. The last button in it takes the place of one that is still on the board.
        taken[^1].Position = taken[Enumerable.Range(0, taken.Length).Last(i => state[i] != Jumps.Gone)].Home;
    }
}
