/// <summary>A supper box full of crispbread, cheese and cabbage between pegs. All pieces slide in both directions.
/// The carrot must reach the dashed hollow at the upper right.</summary>
sealed class HuaManager(RoomPart part) : BlockGame(part, new SupperBox())
{
    // The pulls of the solution: piece, direction and number of cells.
    const string Pulls = """
        OU3 CL5 KR1 LD1 AD2 HR2 PR2 MD2 BD3 HD1 FR4 GL1 QU2 EL1
        QR2 NR2 QU4 PL3 CD3 QR3 BU1 QU1 CU1 QR5 HL1 QU4 BD1 QR2
        BR1 QU2 CL1 FL5 BR2 FD1 QD2 CL2 QR3 OD2 QU3 CR4 QL1
        """;

    readonly List<Numbers> right = []; // the boards along the solution
    readonly Stack<(int Piece, Side Side)> astray = new(); // the player's moves since leaving the solution

    SceneObject[] clickButAllS; ClickButton board;

    protected override void Init()
    {
        Solution = [.. from pull in Pulls.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            from _ in Enumerable.Range(0, pull[2] - '0')
            select (pull[0] - 'A', (Side)"URDL".IndexOf(pull[1]))];
        right.Add(Start);
        foreach (var move in Solution) right.Add(Rules.Apply(right[^1], move));
        Pace = .02;
        Slide(clickButAllS, board, "wood.tap");
    }

    /// <summary>Goes back to where the player left the solution, and continues from there.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            var back = astray.Select(Opposite).ToList();
            return back.Concat(Moves.Skip(right.LastIndexOf(back.Aggregate(Now, Rules.Apply)))).Select(GestureOf);
        }
    }

    protected override async Task Solve(Routine routine)
    {
        while (astray.TryPop(out var move))
        {
            var before = Now;
            Now = Rules.Apply(Now, Opposite(move));
            bool isThere = false;
            Glide(before, Now, () => isThere = true);
            await routine.Until(() => isThere);
        }
        await base.Solve(routine);
    }

    protected override void Draw(Numbers state)
    {
        if (state == Start) astray.Clear();
        base.Draw(state);
    }

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        if (right.Contains(after)) astray.Clear();
        else if (astray.TryPeek(out var last) && last == Opposite(move)) astray.Pop();
        else astray.Push(move);
        base.Show(before, move, after, end);
    }

    static (int Piece, Side Side) Opposite((int Piece, Side Side) move) => (move.Piece, (Side)(((int)move.Side + 2) % 4));

    sealed class SupperBox() : SlidingBlocks(box, hollow)
    {
        const string box = """
            ###########.E#..##
            ##########..EE...#
            #########.G#......
            #########.GGG.#...
            #########...F....#
            #######JJD.FFFHH..
            #####..J.D...#I...
            #####..#.#...II#.#
            ####.....CC..I..##
            ##....O.LL..#.####
            #....OO#LL#..#####
            ..PPP....KK..#####
            .#BB#N..#...######
            .....NN...########
            ..AMM.#..#########
            QQAMMM.#.#########
            QQ......##########
            ##.....###########
            """;
        const string hollow = """
            .
            ..............QQ
            ..............QQ
            """;
        const int Carrot = 16;
        const int Corner = 1 * 18 + 16; // only the carrot may go there

        public override IEnumerable<(int Piece, Side Side)> Moves(Numbers state) =>
            base.Moves(state).Where(move => move.Piece == Carrot || Board(Apply(state, move))[Corner] != move.Piece);
    }
}
