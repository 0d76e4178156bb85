/// <summary>Iron pills lie about on a tray. The player moves a magnet from field to field, and every pill it touches sticks to it.
/// In the end all must lie on the painted leaf.</summary>
sealed class MagneticSplicingGame(RoomPart part) : WalkingGame(part, new MagneticSplicingGame.Clinging(tray, leaf))
{
    // The magnet, then two pills of each sign.
    const string tray = """
        ...............
        .D...B...F.....
        ...A....C......
        K....I.G.......
        ...............
        .....H.........
        J........E.....
        """;
    const string leaf = """
        ...............
        ...............
        ............BC.
        ...........DAFG
        ...........EHI.
        ..........JK...
        ...............
        """;

    static readonly Clinging done = new(leaf, leaf);

    SceneObject[] gamePiece;    // the pieces, with the magnet first
    SceneObject[] game0;        // the light of each piece that is on its own sign
    ClickButton[] directionButton;
    int held;       // how many pieces cling together, the magnet included

    protected override void Init()
    {
        (SecondsPerCell, WalksOn) = (.45, true);
        Walk(gamePiece, "chess.stone", directionButton);
        Solution = [.. "RRLDDURRRLUURRRRDDDDUUUULLLLLLLLLRDDDURRRRRRRRRR".Select(way => (Side)"URDL".IndexOf(way))];
    }

    protected override void Look(Numbers state)
    {
        foreach (var (piece, light) in game0.Index()) light.Visible = IsOnSign(piece, state[piece]);
        foreach (var (side, arrow) in directionButton.Index()) arrow.Visible = IsOn && Rules.Moves(state).Contains((Side)side);
        int before = held;
        held = done.Held(state).Count();
        if (IsOn && held > before) PlayNewSound("iron.knock");
    }

    /// <summary>There are two pills with the same sign, and either may be on either field.</summary>
    static bool IsOnSign(int piece, int cell) => cell == done.Start[piece] || piece > 0 && cell == done.Start[(piece - 1 ^ 1) + 1];

    /// <summary>The magnet moves together with everything that sticks to it.</summary>
    sealed class Clinging(string start, string goal) : WalkingFigures(start, goal)
    {
        public override bool Solved(Numbers state) => state.Index().All(piece => IsOnSign(piece.Index, piece.Item));

        /// <summary>The magnet and the pieces that it holds.</summary>
        public IEnumerable<int> Held(Numbers state)
        {
            int[] board = Board(state);
            return Cluster(state, board).Select(cell => board[cell]).Distinct();
        }

        public override Numbers Walk(Numbers state, Side side)
        {
            if (Cluster(state, Board(state)).Exists(cell => Next(cell, side) < 0)) return state;
            return state.With([.. Held(state).Select(piece => (piece, Next(state[piece], side)))]);
        }

        List<int> Cluster(Numbers state, int[] board)
        {
            List<int> cells = [state[0]];
            for (int i = 0; i < cells.Count; i++)
                cells.AddRange(Enum.GetValues<Side>().Select(way => Next(cells[i], way)).Where(Sticks).ToList());
            return cells;

            bool Sticks(int cell) => cell >= 0 && board[cell] >= 0 && !cells.Contains(cell);
        }
    }
}
