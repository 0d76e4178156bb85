/// <summary>Iron pills lie about on a tray. A magnet goes from field to field, and what it touches clings to it, until all lie on the painted leaf.</summary>
sealed class MagneticSplicingGame(RoomPart part) : WalkingGame(part, new MagneticSplicingGame.Clinging(tray, leaf))
{
    const string tray = """
        ...............
        .BB............
        ...A....DD.....
        ...............
        ......C........
        .FF...C........
        .......EE......
        """;
    const string leaf = """
        ...............
        ...............
        ............BB.
        ...........CADD
        ...........CEE.
        ..........FF...
        ...............
        """;

    static readonly Numbers whole = new Clinging(leaf, leaf).Start;

    SceneObject[] gamePiece, game0;     // the magnet first; what shines when a piece lies on its own sign
    ClickButton[] directionButton;

    protected override void Init() => Walk(gamePiece, first: new(30, 30), cellSize: 60, "chess.stone", directionButton);

    protected override void Look(Numbers state)
    {
        foreach (var (piece, light) in game0.Index()) light.Active = state[piece] == whole[piece];
    }

    /// <summary>The magnet, and all that hangs together with it, walks as one.</summary>
    sealed class Clinging(string start, string goal) : WalkingFigures(start, goal)
    {
        public override Numbers Walk(Numbers state, Side side)
        {
            int[] board = Board(state);
            List<int> held = [state[0]];
            for (int i = 0; i < held.Count; i++)
                held.AddRange(Enum.GetValues<Side>().Select(way => Next(held[i], way)).Where(cell => cell >= 0 && board[cell] >= 0 && !held.Contains(cell)).ToList());
            return held.Exists(cell => Next(cell, side) < 0) ? state
                : state.With([.. held.Select(cell => board[cell]).Distinct().Select(piece => (piece, Next(state[piece], side)))]);
        }
    }
}
