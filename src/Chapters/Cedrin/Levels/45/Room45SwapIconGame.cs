/// <summary>A picture in nine tiles. Each of four knobs turns the four tiles around it. Lamps show which rows and columns have the right three tiles.</summary>
sealed class Room45SwapIconGame(RoomPart part)
    : TurningGame(part, new Turntables([6, 7, 8, 5, 2, 1, 0, 3, 4], goal: [0, 1, 2, 3, 4, 5, 6, 7, 8], linkSwapIndex))
{
    // The places around each knob, clockwise.
    static readonly int[][] linkSwapIndex = [[0, 1, 4, 3], [1, 2, 5, 4], [3, 4, 7, 6], [4, 5, 8, 7]];

    static readonly int[][] lines = [[0, 1, 2], [0, 3, 6], [1, 4, 7], [3, 4, 5], [6, 7, 8], [2, 5, 8]];

    ClickButton[] btns; ClickButton TipsBtn; SceneObject[] moveObjs, glowingObjs;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_45_GameInfo2");
        Solution = [3, 2, 2, 3, 1, 0, 0, 2, 2, 1];
        Turn(btns, moveObjs, moveObjs.Select(tile => tile.Position), "wood.tap", seconds: .4);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (line, glow) in glowingObjs.Index()) glow.Visible = lines[line].All(tile => lines[line].Contains(state[tile]));
        Shining(glowingObjs.Count(glow => glow.Visible), "ui.right");
    }
}
