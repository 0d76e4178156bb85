using System.Numerics;

/// <summary>Four tin mice race. A mouse who finds cheese on his way eats it, and is slower from there on. All four must reach the ribbon together.</summary>
/// <remarks>Which of them are fast is random.</remarks>
sealed class MotorGame : PlacingGame
{
    const float AtRibbon = 886;     // where a mouse stops at the ribbon
    const float Reach = 62;         // from the middle of an eating mouse to its plate
    const float Near = 80;          // how close to a plate the player must drop a bit
    const double BeatSeconds = .3;                            // all leads and delays are whole beats, so that the player can see them
    const double SlowestSeconds = 4, BiteSeconds = .3, RingSeconds = .5, LookSeconds = 1.6, BackSeconds = .8;
    const float TapePerBeat = 22;       // how far a tape runs out for each beat a mouse waits
    const float TapeLength = 220;       // how far a tape runs out at most
    const float BitFoot = 24;           // from the middle of a bit to the plate
    const float Fatter = .06f;          // how much a mouse grows with a small bit

    readonly Race race;
    readonly bool[] isNibbling = new bool[Race.Lanes], hasArrived = new bool[Race.Lanes];

    ClickButton startBtn, board; ClickButton[] duoArr; SceneObject ring; SceneObject[] pointArr, motor;
    SceneObject[] tape;                                       // behind the ribbon, they show how long each mouse waited for the last one

    public MotorGame(RoomPart part) : this(part, new Race()) { }

    MotorGame(RoomPart part, Race race) : base(part, race) => (this.race, Solution) = (race, race.SolutionFrom(race.Start));

    /// <summary>The mouse whose lane is empty at first.</summary>
    public SceneObject Late => motor[0];

    IEnumerable<int> Running => Enumerable.Range(0, Race.Lanes).Where(lane => motor[lane].Visible);

    protected override void Init()
    {
        Carry(duoArr, "cheese.put", board);
        startBtn.onDown += () => Act(CanBeWon ? Race.Bell : Race.Trial);
    }

    public override IEnumerable<Gesture> SolvingGestures => race.SolutionFrom(Now)!.Select(GestureOf);

    protected override bool IsRun((int Piece, int Place) move) => move.Piece == Race.Bits;

    protected override Gesture GestureOf((int Piece, int Place) move) => move.Piece == Race.Bits ? startBtn : base.GestureOf(move);

    /// <summary>A tap takes cheese back from its plate.</summary>
    protected override (int Piece, int Place)? Tap(int piece) => Now[piece] == Tray ? null : (piece, Tray);

    protected override bool MayTake(int piece) => !IsMoving;

    protected override Vector2 PositionOf(int place) => pointArr[place].Position;

    protected override int PlaceUnder(int piece)
    {
        int nearest = Enumerable.Range(0, pointArr.Length).MinBy(Distance);
        return Distance(nearest) < Near ? nearest : Tray;

        float Distance(int place) => Vector2.Distance(PositionOf(place), duoArr[piece].Position);
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var mouse in motor) (mouse.Position, mouse.Scale) = (race.Solved(state) ? mouse.Home with { X = AtRibbon } : mouse.Home, Vector2.One);
        foreach (var strip in tape) strip.Position = strip.Home;
    }

    /// <summary>The winners eat all the cheese that is left.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var cheese in duoArr) cheese.Visible = !race.Solved(state);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        if (move.Piece == Race.Bits) Routine.Start(this, routine => HoldRace(routine, before, after, end));
        else base.Show(before, move, after, end);
    }

    async Task HoldRace(Routine routine, Numbers before, Numbers after, Action end)
    {
        PlayNewSound("race.bell");
        await routine.End(Tween.Start(this, RingSeconds, () => t => ring.Rotation = 14 * (1 - t) * MathF.Sin(t * 4 * MathF.PI)));
        PlayNewSound("sarn_youxipao");
        double seconds = Running.Max(lane => ArrivalOf(before, lane));
        await routine.End(Tween.Start(this, seconds, () => t => Show(before, t * seconds)).Ease(Ease.Linear));
        Array.Clear(hasArrived);
        if (race.Solved(after))
        {
            Draw(after);
            foreach (var (order, mouse) in motor.Index()) mouse.Hop(order);
        }
        else
        {
            PlayNewSound("mice.sneeze");
            foreach (int lane in Running) motor[lane].Shake();
            await routine.Seconds(LookSeconds);
            PlayNewSound("mice.roll");
            foreach (var thing in (SceneObject[])[.. motor, .. duoArr]) thing.ScaleTo(Vector2.One, BackSeconds);
            foreach (var mouse in motor) mouse.MoveTo(mouse.Home, BackSeconds);
            foreach (var (bit, cheese) in duoArr.Index())
                if (before[bit] != Tray) cheese.MoveTo(PositionOf(before[bit]), BackSeconds);
            await routine.Seconds(BackSeconds);
        }
        end();
    }

    double ArrivalOf(Numbers state, int lane) => SlowestSeconds + race.DelayOf(state, lane) * BeatSeconds;

    /// <summary>Shows the race at this many seconds after its start.</summary>
    void Show(Numbers state, double time)
    {
        foreach (int lane in Running)
        {
            float x = At(state, lane, time, out int eaten, out double bite);
            bool nibbles = bite > 0;
            motor[lane].Position = motor[lane].Home with { X = x };
            motor[lane].Rotation = nibbles ? 9 * MathF.Sin((float)bite * 3 * MathF.PI) : 0;
            motor[lane].Scale = new(1, 1 + Fatter * eaten);
            if (nibbles && !isNibbling[lane]) PlayNewSound("cheese.bite");
            isNibbling[lane] = nibbles;

            double wait = time - ArrivalOf(state, lane);
            tape[lane].Position = tape[lane].Home + new Vector2((float)Math.Clamp(wait / BeatSeconds * TapePerBeat, 0, TapeLength), 0);
            if (wait >= 0 && !hasArrived[lane]) PlayNewSound("glass.clink");
            hasArrived[lane] = wait >= 0;
        }
    }

    /// <summary>How far a mouse has come at this time. He stops at each bit until it is eaten.</summary>
    /// <param name="eaten">How much he has eaten: 1 for a small bit, 2 for a large one.</param>
    /// <param name="bite">How much of the bit before him is gone, from 0 to 1. 0 if he isn't eating.</param>
    float At(Numbers state, int lane, double time, out int eaten, out double bite)
    {
        float x = motor[lane].Home.X;
        double pace = (SlowestSeconds - race.LeadOf(lane) * BeatSeconds) / (AtRibbon - x);     // seconds for each pixel
        (eaten, bite) = (0, 0);
        foreach (int place in Race.PlacesOn(lane).Where(place => Race.DelayAt(state, place) > 0))
        {
            float plate = pointArr[place].Position.X - Reach;
            double way = (plate - x) * pace;
            if (time < way) break;
            (x, time) = (plate, time - way);
            int bit = state.IndexOf(place);
            float left = 1 - (float)Math.Min(time / BiteSeconds, 1);
            (duoArr[bit].Scale, duoArr[bit].Position) = (new(left), PositionOf(place) + new Vector2(0, BitFoot * (1 - left)));
            if (left > 0)
            {
                bite = 1 - left;
                return x;
            }
            time -= BiteSeconds;
            eaten += Race.SizeOf(bit);
            pace += (Race.DelayAt(state, place) * BeatSeconds - BiteSeconds) / (AtRibbon - plate);
        }
        return Math.Min(AtRibbon, x + (float)(time / pace));
    }

    /// <summary>The state holds the place of each bit of cheese.
    /// The bell counts as one more piece, and moves to the ribbon once all mice have arrived together.</summary>
    internal sealed class Race : Rules<Numbers, (int Piece, int Place)>
    {
        public const int Lanes = 4, Bits = 7;
        const int PlacesPerLane = 2, Large = 4;

        /// <summary>A press on the bell. While a mouse is missing, the others only run a trial.</summary>
        public static readonly (int Piece, int Place) Bell = (Bits, Lanes * PlacesPerLane), Trial = Bell with { Place = Bell.Place + 1 };

        // How many beats a small bit delays a mouse, on the first plate and on the second. The first delays him more, because the rest of the way is longer.
        // A large bit counts twice.
        static readonly int[] delays = [3, 2];

        // How many beats a mouse is faster than the slowest, and what lies on his plates in the solution. The first four bits are large.
        // No bit makes up for a single beat. So the slowest has to eat as well, and no bit is left over.
        static readonly (int Lead, int[] Meal)[] mice = [(0, [Tray, 0]), (1, [4, 5]), (3, [6, 1]), (6, [2, 3])];

        readonly (int Lead, int[] Meal)[] lanes = QVTool.Random.sort([.. mice]);

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Bits + 1)]);

        public static IEnumerable<int> PlacesOn(int lane) => Enumerable.Range(lane * PlacesPerLane, PlacesPerLane);

        /// <summary>1 for a small bit, 2 for a large one, and 0 for none.</summary>
        public static int SizeOf(int bit) => bit switch { < 0 => 0, < Large => 2, _ => 1 };

        public static int DelayAt(Numbers state, int place) => delays[place % PlacesPerLane] * SizeOf(state.IndexOf(place));

        public int LeadOf(int lane) => lanes[lane].Lead;

        /// <summary>How many beats later the mouse in this lane arrives than the slowest mouse would without cheese.</summary>
        public int DelayOf(Numbers state, int lane) => PlacesOn(lane).Sum(place => DelayAt(state, place)) - LeadOf(lane);

        /// <summary>Cheese may also be put back where it was.</summary>
        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state)
        {
            var cheese =
                from bit in Enumerable.Range(0, Bits)
                from place in Enumerable.Range(Tray, Lanes * PlacesPerLane + 1)
                where place == Tray || place == state[bit] || state.IndexOf(place) < 0
                select (bit, place);
            return cheese.Append(Bell).Append(Trial);
        }

        public override Numbers Apply(Numbers state, (int Piece, int Place) move)
        {
            bool isWon = move == Bell && Enumerable.Range(0, Lanes).Select(lane => DelayOf(state, lane)).Distinct().Count() == 1;
            return move.Piece < Bits || isWon ? state.With(move) : state;
        }

        public override bool Solved(Numbers state) => state[Bits] != Tray;

        /// <summary>Takes back all bits in the wrong place, then puts each bit where it belongs.</summary>
        public override List<(int Piece, int Place)>? SolutionFrom(Numbers from)
        {
            int[] goal = [.. Enumerable.Repeat(Tray, Bits)];
            foreach (var (lane, mouse) in lanes.Index())
                foreach (var (i, bit) in mouse.Meal.Index().Where(plate => plate.Item != Tray)) goal[bit] = lane * PlacesPerLane + i;
            var wrong = Enumerable.Range(0, Bits).Where(bit => from[bit] != goal[bit]).ToList();
            var takenBack = wrong.Where(bit => from[bit] != Tray).Select(bit => (bit, Tray));
            var served = wrong.Where(bit => goal[bit] != Tray).Select(bit => (bit, goal[bit]));
            return [.. takenBack, .. served, Bell];
        }
    }
}
