using System.Numerics;

/// <summary>Five small walkers for five places on a rainy street. A placed walker stays put. Once all are placed, they march.
/// If one of them is dressed for other weather than that above it, all get wet and return. Otherwise one of them reaches the tap.</summary>
/// <param name="weather">The kind of walker that each place needs.</param>
/// <param name="kinds">The kind of each walker.</param>
/// <param name="runner">The kind of the walker that reaches the tap. Only one walker is of this kind.</param>
sealed class OnAttackCityGame(RoomPart part, int[] weather, int[] kinds, int runner) : PlacingGame(part, new Street(weather, kinds))
{
    const float Reach = 95;
    const double StepSeconds = .45, WetSeconds = 1.5, RunSeconds = 2.2;

    ClickButton[] clickShiBing;     // the walkers
    ClickButton board;
    SceneObject[] geziBtn;          // the places
    SceneObject[] wet;              // the puddle at each place
    SceneObject goal;               // the position of the tap

    protected override void Init()
    {
        (Pace, WinAfter) = (.5, .4);
        Carry(clickShiBing, "piece.put", board);
    }

    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.Select(GestureOf);

    protected override bool MayTake(int piece) => Now[piece] == Tray;

    protected override Vector2 PositionOf(int place) => IsSolved && weather[place] == runner ? goal.Home : geziBtn[place].Home;

    protected override int PlaceUnder(int piece)
    {
        int nearest = Enumerable.Range(0, geziBtn.Length).MinBy(place => Vector2.Distance(geziBtn[place].Home, clickShiBing[piece].Position));
        return Vector2.Distance(geziBtn[nearest].Home, clickShiBing[piece].Position) < Reach ? nearest : Tray;
    }

    protected override void Look(Numbers state)
    {
        foreach (var puddle in wet) puddle.Visible = false;
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        var stand = before.With(move);
        if (stand.Contains(Tray))
        {
            base.Show(before, move, after, end);
            return;
        }
        clickShiBing[move.Piece].Land(PositionOf(move.Place), .3, "piece.put");
        var gate = Hold();
        Routine.Start(this, async routine =>
        {
            await March(routine, stand);
            gate.Dispose();
            end();
        });
    }

    async Task March(Routine routine, Numbers stand)
    {
        const float Step = 26;
        await routine.Seconds(.6);
        PlayNewSound("rain.march");
        for (int beat = 0; beat < 3; beat++)
        {
            var ahead = beat % 2 == 0 ? new Vector2(Step, -8) : Vector2.Zero;
            foreach (var (piece, walker) in clickShiBing.Index()) walker.MoveTo(geziBtn[stand[piece]].Home + ahead, StepSeconds);
            await routine.Seconds(StepSeconds);
        }
        if (Rules.Solved(stand))
        {
            int first = Array.IndexOf(kinds, runner);
            clickShiBing[first].Raise();
            clickShiBing[first].MoveTo(goal.Home, RunSeconds);
            await routine.Seconds(RunSeconds);
            clickShiBing[first].Raise(false);
            foreach (var (piece, walker) in clickShiBing.Index())
                if (piece != first) walker.MoveTo(geziBtn[stand[piece]].Home, StepSeconds);
            return;
        }
        PlayNewSound("water.drop");
        foreach (var puddle in wet) puddle.Visible = true;      // all get wet, so the player can't see who was dressed wrongly
        foreach (var walker in clickShiBing) walker.Shake();
        await routine.Seconds(WetSeconds);
        Look(stand);
        foreach (var walker in clickShiBing) walker.MoveTo(walker.Home, StepSeconds);
        PlayNewSound("piece.slide");
        await routine.Seconds(StepSeconds);
    }

    /// <summary>A state holds the place of each walker.</summary>
    sealed class Street(int[] weather, int[] kinds) : Rules<Numbers, (int Piece, int Place)>
    {
        public override Numbers Start { get; } = new([.. kinds.Select(_ => Tray)]);

        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state) =>
            from piece in Enumerable.Range(0, kinds.Length)
            where state[piece] == Tray
            from place in Enumerable.Range(0, weather.Length)
            where state.IndexOf(place) < 0
            select (piece, place);

        public override Numbers Apply(Numbers state, (int Piece, int Place) move)
        {
            state = state.With(move);
            return state.Contains(Tray) || Solved(state) ? state : Start;
        }

        public override bool Solved(Numbers state) => state.Index().All(walker => walker.Item != Tray && weather[walker.Item] == kinds[walker.Index]);
    }
}
