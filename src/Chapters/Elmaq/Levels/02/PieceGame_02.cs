using System.Numerics;

/// <summary>Pawns on a plan of 25 seats. A tap on a pawn pushes its neighbours one seat away from it. The game is won when all pawns sit on velvet.</summary>
/// <param name="firstSeats">The first seat of each pawn, from 0 at the upper left to 24 at the lower right.</param>
/// <param name="velvet">The velvet seats.</param>
/// <param name="taps">The pawns to tap for the solution.</param>
sealed class PieceGame_02(RoomPart part, int[] firstSeats, int[] velvet, int[] taps) : PuzzleGame<Numbers, int>(part, new Pushing(firstSeats, velvet))
{
    const int Newcomer = 4;
    const float HopHeight = 12;
    const double PushSeconds = .25, ArrowSeconds = .15, SwaySeconds = .4, LookSeconds = .8;

    ClickButton[] baseButtons; SceneObject[] showLights; SceneObject[][] allArrow;
    GameBoard plan;

    protected override void Init()
    {
        (Solution, Pace, WinAfter, Demonstration) = (taps, .45, .7, PushOnce);
        plan = new(baseButtons[0], Pushing.Side, Pushing.Side);
        baseButtons.WhenPressed(Tap);
    }

    protected override Gesture GestureOf(int pawn) => baseButtons[pawn];

    void Tap(int pawn)
    {
        if (IsOpen && Rules.Moves(Now).Contains(pawn)) Hop(pawn);
        Act(pawn);
    }

    /// <summary>Shows what a tap does, in case the player doesn't know yet: the pawn that was missing pushes its neighbours, then all go back.</summary>
    async Task PushOnce(Routine routine)
    {
        var shown = Rules.Apply(Now, Newcomer);
        await routine.Seconds(LookSeconds);
        Hop(Newcomer);
        Push(Now, Newcomer, shown);
        await routine.Seconds(PushSeconds + Clock.Frame);
        Draw(shown); // with the lights of the pawns that now sit on velvet
        await routine.Seconds(LookSeconds);
        foreach (var (i, pawn) in baseButtons.Index()) pawn.MoveTo(PlaceOf(i, Now), PushSeconds);
        await routine.Seconds(PushSeconds + Clock.Frame);
        Draw(Now);
    }

    protected override void Sound(int pawn) { } // the sound plays when the pawns have arrived

    protected override void Draw(Numbers seats)
    {
        foreach (var (i, pawn) in baseButtons.Index())
        {
            pawn.StopTweens();
            pawn.Position = PlaceOf(i, seats);
            showLights[i].Visible = velvet.Contains(seats[i]);
            foreach (var arrow in allArrow[i]) arrow.Visible = false;
        }
    }

    protected override void Show(Numbers before, int pawn, Numbers after, Action end)
    {
        Push(before, pawn, after);
        After(PushSeconds, () =>
        {
            PlayNewSound("wisk_02_qizi");
            Draw(after);
            end();
        });
    }

    void Push(Numbers before, int pawn, Numbers after)
    {
        foreach (var (i, other) in baseButtons.Index())
        {
            if (before[i] == after[i]) continue;
            other.MoveTo(PlaceOf(i, after), PushSeconds);
            Point(allArrow[pawn][Pushing.DirectionOf(before[i] - before[pawn])]);
        }
    }

    static void Point(SceneObject arrow)
    {
        (arrow.Visible, arrow.Alpha) = (true, 1);
        arrow.FadeTo(0, ArrowSeconds).Delay(PushSeconds - ArrowSeconds);
    }

    void Hop(int pawn) => Tween.Start(baseButtons[pawn], ArrowSeconds, () => t =>
    {
        float height = HopHeight * 4 * t * (1 - t);
        baseButtons[pawn].Position = PlaceOf(pawn, Now) - new Vector2(0, height);
    });

    /// <summary>No neighbour can move: the pawn strains to both sides, and its neighbours tremble.</summary>
    protected override void Refuse(int pawn)
    {
        PlayNewSound("ui.no");
        Sway(pawn, 9);
        foreach (int other in Pushing.Neighbours(Now, pawn)) Sway(other, 4);
    }

    void Sway(int pawn, float width) => Tween.Start(baseButtons[pawn], SwaySeconds, () => t =>
        baseButtons[pawn].Position = PlaceOf(pawn, Now) + new Vector2(width * (1 - t) * MathF.Sin(t * 6 * MathF.PI), 0));

    Vector2 PlaceOf(int pawn, Numbers seats) => plan[seats[pawn]];

    /// <summary>The state is the seat of each pawn.</summary>
    sealed class Pushing(int[] firstSeats, int[] velvet) : Rules<Numbers, int>
    {
        public const int Side = 5;
        static readonly int[] ways = [-Side, Side, -1, 1];

        public override Numbers Start { get; } = new(firstSeats);

        public static int DirectionOf(int way) => Array.IndexOf(ways, way);

        public override IEnumerable<int> Moves(Numbers seats) => Enumerable.Range(0, seats.Count).Where(pawn => !Apply(seats, pawn).Equals(seats));

        public override Numbers Apply(Numbers seats, int pawn) => seats.With([.. Pushed(seats, pawn)]);

        static IEnumerable<(int Pawn, int Seat)> Pushed(Numbers seats, int pawn) =>
            from way in ways
            let next = Beside(seats[pawn], way)
            where next >= 0 && seats.IndexOf(next) >= 0 && Beside(next, way) is >= 0 and var free && seats.IndexOf(free) < 0
            select (seats.IndexOf(next), next + way);

        public static IEnumerable<int> Neighbours(Numbers seats, int pawn) =>
            ways.Select(way => Beside(seats[pawn], way)).Where(seat => seat >= 0).Select(seat => seats.IndexOf(seat)).Where(other => other >= 0);

        /// <summary>The next seat in this direction, or -1 at the edge.</summary>
        static int Beside(int seat, int way) =>
            seat + way is >= 0 and < Side * Side and var next && (next / Side == seat / Side || next % Side == seat % Side) ? next : -1;

        public override bool Solved(Numbers seats) => seats.All(velvet.Contains);
    }
}
