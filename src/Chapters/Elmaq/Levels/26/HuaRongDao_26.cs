/// <summary>Tiles with pipes slide on three by three fields. Gas comes in on the right, in the middle row.
/// Each of the three taps on the left is a win of its own.</summary>
/// <param name="lines">Four numbers for each tile: 1 where its pipe is open to the left, up, right, down.</param>
/// <param name="start">The field of each tile, counted from the lower left.</param>
/// <param name="solved">The same when gas flows to all taps.</param>
/// <param name="wants">Tells whether a tap still needs gas. A tap needs it only once.</param>
sealed class HuaRongDao_26(RoomPart part, int[] lines, int[] start, int[] solved, Func<int, bool> wants) : SlidingGame(part, new Pipes(lines, start, wants))
{
    const int Side = 3, Taps = 3;
    const string Click = "yek26_GameClick";

    ClickButton[] butMoves; ClickButton board;
    SceneObject[] gas, goLight;         // the gas in each tile, and at each tap from the top down

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (0, false);
        foreach (var tile in butMoves) tile.clickSnd = Click;
        var wall = new GameBoard(butMoves[0], Side, Side);
        var places = Enumerable.Range(0, Side * Side).Select(field => wall.At(field % Side, Side - 1 - field / Side));
        Slide(butMoves, places, [(int)wall.CellSize / 2], Click, board);
    }

    Pipes Pipe => (Pipes)Rules;

    protected override bool HasMore => Enumerable.Range(0, Taps).Any(tap => wants(tap) && !HasGas(tap));

    public bool HasGas(int tap) => Pipe.Gas(Now).Contains(Pipes.FieldAt(tap));

    public override IEnumerable<Gesture> SolvingGestures => WayTo(Next, Now).Select(GestureOf);

    public override void PassGame()
    {
        Solution = WayTo(Next, Rules.Start);
        base.PassGame();
    }

    /// <summary>The first tap that still needs gas.</summary>
    Func<int, bool> Next
    {
        get
        {
            int next = Enumerable.Range(0, Taps).FirstOrDefault(wants);
            return tap => tap == next;
        }
    }

    protected override void Look(Numbers state) => ShowGas(Pipe.Gas(state));

    /// <summary>While a tile slides, gas only flows where the tile neither opens nor closes its way.</summary>
    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        ShowGas([.. Pipe.Gas(before).Intersect(Pipe.Gas(after))]);
        base.Show(before, move, after, end);
    }

    /// <summary>The board stays as the player left it. When the player returns to the level, gas flows to all taps.</summary>
    protected override Numbers SolvedState => Enumerable.Range(0, Taps).Any(HasGas) ? Now : new([.. solved]);

    List<(int Tile, int Field)> WayTo(Func<int, bool> tap, Numbers from) => Search.SolutionFrom(new Pipes(Pipe.Lines, [.. Rules.Start], tap), from)!;

    /// <summary>Gas only flows once it can leave through a tap. Until then, nothing shows how far it would get.</summary>
    void ShowGas(HashSet<int> fields)
    {
        bool flows = Enumerable.Range(0, Taps).Any(tap => fields.Contains(Pipes.FieldAt(tap)));
        for (int i = 0; i < gas.Length; i++) gas[i].Visible = flows && fields.Contains(Now[i]);
        // The lamp of a tap stays on once the tap has had gas.
        for (int tap = 0; tap < Taps; tap++) goLight[tap].Visible = !wants(tap) || fields.Contains(Pipes.FieldAt(tap));
    }

    sealed class Pipes(int[] lines, int[] start, Func<int, bool> wants) : Sites(Grid(Side, Side), start)
    {
        const int Inlet = 5, Right = 2;
        static readonly int[] ways = [-1, Side, 1, -Side]; // to the field on the left, above, on the right, below

        public int[] Lines => lines;

        /// <summary>The field next to a tap.</summary>
        public static int FieldAt(int tap) => (Taps - 1 - tap) * Side;

        public override bool Solved(Numbers state) => Gas(state) is var gas && Enumerable.Range(0, Taps).Any(tap => wants(tap) && gas.Contains(FieldAt(tap)));

        /// <summary>The fields that gas flows through.</summary>
        public HashSet<int> Gas(Numbers state)
        {
            var reached = new HashSet<int>();
            if (Leaves(Inlet, Right)) Flow(Inlet);
            return reached;

            void Flow(int field)
            {
                if (!reached.Add(field)) return;
                for (int way = 0; way < ways.Length; way++)
                {
                    int next = field + ways[way];
                    bool isBeside = next is >= 0 and < Side * Side && (way % 2 == 1 || next / Side == field / Side);
                    if (isBeside && Leaves(field, way) && Leaves(next, (way + 2) % ways.Length)) Flow(next);
                }
            }

            bool Leaves(int field, int way) => state.IndexOf(field) is >= 0 and var tile && lines[tile * ways.Length + way] == 1;
        }
    }
}
