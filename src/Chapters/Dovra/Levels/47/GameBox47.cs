/// <summary>A tin beetle pushes balls through a flower tray. A ball that drops into a hole stays there and blocks the way from then on.</summary>
/// <param name="bed">The tray, cell by cell: 0 free, 1 plant, 2 hole, 3 ball, 4 beetle.</param>
sealed class GameBox47(RoomPart part, int[] bed) : WalkingGame(part, new GameBox47.Tray(bed))
{
    const int Columns = 10;
    const double StuckSeconds = .3;

    ClickButton[] butMoves; ClickButton tranPlayer; SceneObject[] tranBox, goMoveDic;

    protected override void Init()
    {
        SecondsPerCell = .3;
        // A search for the solution takes most of a second.
        Solution = [Side.Down, Side.Down, Side.Left, Side.Down, Side.Left, Side.Down, Side.Right, Side.Right, Side.Right, Side.Right, Side.Right,
            Side.Up, Side.Left, Side.Left, Side.Left, Side.Left, Side.Down, Side.Left, Side.Up, Side.Up, Side.Down, Side.Left, Side.Down, Side.Left, Side.Up];
        Walk([tranPlayer, .. tranBox], "yek47_MoveQiu", butMoves);
        tranPlayer.Lead(CellSize, () => IsOpen, Act);
        goMoveDic.Only((int)Side.Left);
    }

    /// <summary>Shows only arrows for possible moves. If there are none, the game starts over.</summary>
    protected override void Look(Numbers state)
    {
        var ways = Rules.Moves(state).ToHashSet();
        foreach (var (side, arrow) in butMoves.Index()) arrow.Visible = IsOn && ways.Contains((Side)side);
        foreach (var (i, ball) in tranBox.Index()) ball.Scale = new(Dropped(state[i + 1]) ? .8f : 1);
        if (IsOn && ways.Count == 0) After(StuckSeconds, () => ResetAll(false));
    }

    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        goMoveDic.Only((int)side);
        base.Show(before, side, after, () =>
        {
            if (after.Skip(1).Count(Dropped) > before.Skip(1).Count(Dropped)) PlayNewSound("yek47_JinQiu");
            end();
        });
    }

    bool Dropped(int cell) => bed[cell] == 2;

    sealed class Tray(int[] bed) : WalkingFigures(Board(bed))
    {
        public override IEnumerable<Side> Moves(Numbers state) => base.Moves(state).Where(side =>
        {
            var after = Walk(state, side);
            return !Enumerable.Range(1, state.Count - 1).Any(ball => bed[state[ball]] == 2 && after[ball] != state[ball]);
        });

        public override bool Solved(Numbers state) => state.Skip(1).All(cell => bed[cell] == 2);

        static string Board(int[] bed)
        {
            char ball = 'b';
            var cells = bed.Select(kind => kind switch { 1 => '#', 3 => ball++, 4 => 'A', _ => '.' });
            return string.Join('\n', cells.Chunk(GameBox47.Columns).Select(row => new string(row)));
        }
    }
}
