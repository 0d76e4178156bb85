using System.Numerics;

/// <summary>Sparks on a coral of wires. A short spark lights the buds right after its own, a long one the buds after those.
/// The game is won when the light reaches the pearl.</summary>
/// <param name="next">For each bud, up to three buds that follow it, padded with 0.</param>
/// <param name="shorts">How many of the sparks are short. The others are long.</param>
sealed class CircuitBoardGame(RoomPart part, int[] next, int shorts) : PlacingGame(part, new Coral(next, shorts))
{
    const float Reach = 70;

    ClickButton[] classBtns;            // the sparks
    ClickButton board;
    SceneObject[] allPointLights;       // buds that can take a spark
    SceneObject[] allRouteLights;       // branches that glow
    Anim[] anims;                       // buds that the light runs through

    Coral Board => (Coral)Rules;

    protected override void Init()
    {
        Solution = [(0, 0), (1, 4), (2, 9), (3, 14), (4, 15), (5, 17)];
        (Pace, HasWinSound) = (.5, false);     // the pearl has its own sound
        var choice = Carry(classBtns, "wisk_34_dianzi", board);
        (choice.Misfit, choice.IgnoresSecondTap) = (Misfit.ChangesNothing, true);
    }

    protected override Vector2 PositionOf(int place) => allPointLights[place].Home;

    protected override int PlaceUnder(int spark)
    {
        int nearest = Enumerable.Range(0, allPointLights.Length).MinBy(point => Vector2.Distance(PositionOf(point), classBtns[spark].Position));
        return Vector2.Distance(PositionOf(nearest), classBtns[spark].Position) < Reach ? nearest : Tray;
    }

    /// <summary>The player can only take back a spark that gives no light to others.</summary>
    protected override bool MayTake(int spark) => Board.IsFree(Now, spark);

    protected override (int Piece, int Place)? Tap(int spark) => Now[spark] == Tray ? null : (spark, Tray);

    /// <summary>Sparks can only be taken back from the end, so the solution starts with a restart.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Now.Equals(Rules.Start) ? Moves.Select(GestureOf) : Moves.Select(GestureOf).Prepend(ResetButton!);

    protected override void Look(Numbers state)
    {
        var open = Board.Open(state);
        var carrying = Board.Carrying(state);
        foreach (var spark in classBtns) spark.Visible = HasStarted;
        foreach (var (point, light) in allPointLights.Index()) light.Visible = IsOn && open.Contains(point);
        foreach (var (point, flow) in anims.Index()) flow.Visible = HasStarted && !IsSolved && carrying.Contains(point);
        foreach (var (point, branch) in allRouteLights.Index()) branch.Visible = state.Contains(point) || carrying.Contains(point);
    }

    /// <summary>A dark bud can't take a spark. Makes the buds hop that can.</summary>
    protected override void Refuse((int Piece, int Place) move)
    {
        base.Refuse(move);
        foreach (var (order, point) in Board.Open(Now).Order().Index()) allPointLights[point].Hop(order);
    }

    /// <summary>The state is the bud of each spark.</summary>
    sealed class Coral(int[] next, int shorts) : Rules<Numbers, (int Spark, int Point)>
    {
        const int Sparks = 6, Ways = 3, Root = 0, LastBranch = 17, Pearl = 21;

        static readonly int[] noSparks = [.. Enumerable.Repeat(Tray, Sparks)];
        readonly int[] kinds = [.. Enumerable.Range(0, Sparks).Select(spark => spark < shorts ? 0 : 1)];

        public override Numbers Start { get; } = new(noSparks);

        IEnumerable<int> After(int point) => next.Skip(point * Ways).Take(Ways).Where(follower => follower != Root);

        bool IsLong(int spark) => spark >= shorts;

        /// <summary>The buds that get light from a spark.</summary>
        IEnumerable<int> Lights(Numbers state, int spark) => IsLong(spark) ? After(state[spark]).SelectMany(After) : After(state[spark]);

        static IEnumerable<int> Laid(Numbers state) => Enumerable.Range(0, Sparks).Where(spark => state[spark] != Tray);

        /// <summary>The buds that light runs through. They can't take a spark.</summary>
        public HashSet<int> Carrying(Numbers state) => [.. Laid(state).Where(IsLong).SelectMany(spark => After(state[spark])).Except(state)];

        /// <summary>The buds that can take a spark.</summary>
        public HashSet<int> Open(Numbers state)
        {
            var lit = Laid(state).SelectMany(spark => Lights(state, spark)).Append(Root);
            return [.. lit.Except(state).Except(Carrying(state))];
        }

        /// <summary>True if no other spark gets its light from this one.</summary>
        public bool IsFree(Numbers state, int spark) => state[spark] == Tray || !Lights(state, spark).Intersect(state).Any();

        public override IEnumerable<(int Spark, int Point)> Moves(Numbers state) =>
            from spark in Enumerable.Range(0, Sparks)
            where IsFree(state, spark)
            from point in Open(state.With((spark, Tray))).Append(Tray)
            select (spark, point);

        public override Numbers Apply(Numbers state, (int Spark, int Point) move) => state.With(move);

        public override bool Solved(Numbers state) => state.Contains(Pearl) || Laid(state).Any(spark => IsLong(spark) && state[spark] == LastBranch);

        public override Numbers Alike(Numbers state) => state.Alike(kinds);
    }
}
