using System.Numerics;

/// <summary>Rubber loops with three rings each. A ring can go as far as its loop stretches.
/// All rings must reach the beds of their own loop, but only a few beds show its sign.</summary>
/// <param name="beds">The holes for the rings of each loop, three by three.</param>
sealed class ScrewLinkPuzzleGame : PlacingGame
{
    const int Columns = 8, Rows = 3, PerLoop = 3;
    const float Stretch = 330, Reach = 88;

    readonly int[] beds;
    Loops loops;

    ClickButton[] rings;
    SceneObject[] lights;
    SceneObject dropMark;
    Line[] bands;
    GameBoard holes;

    public ScrewLinkPuzzleGame(RoomPart part, int[] beds) : base(part)
    {
        this.beds = beds;
        Solution =
        [
            (0, 16), (1, 17), (2, 10), (0, 11), (1, 4), (2, 13), (3, 18), (5, 17), (4, 1), (3, 8),
            (6, 21), (7, 22), (8, 6), (6, 15), (11, 21), (10, 14), (9, 20), (10, 19), (11, 10),
        ];
    }

    static IEnumerable<int> OthersOf(int ring) => Enumerable.Range(ring / PerLoop * PerLoop, PerLoop).Where(other => other != ring);

    /// <param name="tray">Where the rings lie at first.</param>
    sealed class Loops(int[] beds, GameBoard holes, Vector2[] tray) : Rules<Numbers, (int Piece, int Place)>
    {
        public override Numbers Start { get; } = new([.. beds.Select(_ => Tray)]);

        /// <summary>A ring may also be put back where it was.</summary>
        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state) =>
            from ring in Enumerable.Range(0, state.Count)
            from hole in Enumerable.Range(0, Columns * Rows).Where(hole => state.IndexOf(hole) < 0 && Reaches(state, ring, hole)).Append(state[ring])
            select (ring, hole);

        /// <summary>True if the loop stretches far enough for this ring to go to this hole.</summary>
        bool Reaches(Numbers state, int ring, int hole) => OthersOf(ring).All(other => Vector2.Distance(holes[hole], Where(state, other)) <= Stretch);

        public Vector2 Where(Numbers state, int ring) => state[ring] == Tray ? tray[ring] : holes[state[ring]];

        public override Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With(move);

        public override bool Solved(Numbers state) => beds.Index().All(bed => IsFilled(state, bed.Index));

        /// <summary>True if a ring of the right loop is in this bed.</summary>
        public bool IsFilled(Numbers state, int bed) => state.IndexOf(beds[bed]) is var ring and >= 0 && ring / PerLoop == bed / PerLoop;
    }

    protected override void Init()
    {
        holes = new(rings[0], Columns, Rows);
        Rules = loops = new(beds, holes, [.. rings.Select(ring => ring.Home)]);
        Carry(rings, "piece.put");
    }

    protected override void Begin()
    {
        base.Begin();
        KeepMoving(_ => DrawBands(), isBusy: () => rings.Index().Any(ring => ring.Item.Position != loops.Where(Now, ring.Index)));
    }

    /// <summary>The solution only works from the start, so a game that has begun is reset first.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Now.Equals(Rules.Start) ? Moves.Select(GestureOf) : Moves.Select(GestureOf).Prepend(ResetButton!);

    protected override Vector2 PositionOf(int place) => holes[place];

    /// <summary>Stops a ring where its loop can't stretch any further, and marks the hole where the ring would drop.</summary>
    protected override void Over(int piece)
    {
        var anchor = OthersOf(piece).Select(other => rings[other].Position).MaxBy(other => Vector2.Distance(other, rings[piece].Position));
        var way = rings[piece].Position - anchor;
        if (way.Length() > Stretch) rings[piece].Position = anchor + Vector2.Normalize(way) * Stretch;
        int hole = PlaceUnder(piece);
        dropMark.Visible = hole != Now[piece];
        if (dropMark.Visible) dropMark.Position = holes[hole];
    }

    protected override int PlaceUnder(int piece)
    {
        var near = Rules.Moves(Now).Where(move => move.Piece == piece && move.Place != Tray && FromRing(move.Place) < Reach).ToArray();
        return near.Length == 0 ? Now[piece] : near.MinBy(move => FromRing(move.Place)).Place;

        float FromRing(int hole) => Vector2.Distance(holes[hole], rings[piece].Position);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (bed, light) in lights.Index()) light.Visible = loops.IsFilled(state, bed);
        dropMark.Visible = false;
        DrawBands();
    }

    void DrawBands()
    {
        foreach (var (loop, band) in bands.Index())
        {
            var corners = rings.Skip(loop * PerLoop).Take(PerLoop).Select(ring => ring.Position).ToArray();
            band.Points = [.. corners, corners[0]];
        }
    }
}
