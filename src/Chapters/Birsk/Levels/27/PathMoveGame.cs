using System.Numerics;

/// <summary>A lantern fish in a paved yard. He follows the finger along the grooves, or comes closer to a press, and only his light shows the grooves.
/// Round stones turn at a tap, but not while he is on them.</summary>
sealed class PathMoveGame(RoomPart part, int[] grooves, int[] turning) : PuzzleGame<Numbers, int>(part, new Yard(grooves, turning))
{
    const int Sides = Yard.Sides;
    const float Pulled = .55f;                          // how far from him the finger must be to lead him on, in cells
    const double StepSeconds = .26, TurnSeconds = .3, StartSeconds = .45;
    const double DriftSeconds = 1, MoodSeconds = 4.5, DriftsFrom = 1, DriftsTo = 2.5;     // he drifts for a part of each mood
    const float Reach = .3f;                            // how far he swims out towards a side, in cells

    ClickButton player, floor; ClickButton[] stones; SceneObject swimmer;
    GameBoard paving;
    Touch hand;
    bool wasLed;

    protected override void Init()
    {
        paving = new(player, Yard.Columns, Yard.Rows);
        hand = new(player, take: () => wasLed = false, pull: Follow, tap: () =>
        {
            if (IsOn && Ways is [var only]) Act(only);
            else StartUp();
        });
        floor.clickSnd = "none";
        floor.onDown += () =>
        {
            if (IsOn && Ahead(Wanted) is { } side) Act(side);
            else StartUp();
        };
        foreach (var (i, stone) in stones.Index())
        {
            stone.onDown += () => Act(Sides + i);
            stone.onWheel += way => Act(way < 0 ? ~(Sides + i) : Sides + i);
        }
    }

    /// <summary>The sides on which the finger is, seen from the fish, the farthest first.</summary>
    int[] Wanted
    {
        get
        {
            var way = (player.FingerPlace - PlaceOf(Now)) / paving.CellSize;
            float Along(int side) => Vector2.Dot(way, WayTo(side));
            return [.. Enumerable.Range(0, Sides).Where(side => Along(side) > Pulled).OrderByDescending(Along)];
        }
    }

    /// <summary>The sides that a groove leads to.</summary>
    int[] Ways => [.. Rules.Moves(Now).Where(move => move < Sides)];

    /// <summary>The first of these sides that a groove leads to.</summary>
    int? Ahead(int[] sides) => sides.Intersect(Ways).Cast<int?>().FirstOrDefault();

    static Vector2 WayTo(int side) => new(((Side)side).Offset.X, ((Side)side).Offset.Y);

    /// <summary>Moves the fish one stone closer to the finger, if a groove leads there.</summary>
    void Follow()
    {
        if (!hand.IsHeld || !IsOpen || Wanted is not [var first, ..] wanted) return;
        if (Ahead(wanted) is { } side) Act(side);
        else if (!wasLed) Refuse(first);
        wasLed = true;
    }

    /// <summary>The fish starts towards each side that is open to him, and comes back.</summary>
    void StartUp()
    {
        if (IsMoving || Clock.instance.IsMoving(swimmer)) return;
        Vector2[] ways = [.. Ways.Select(WayTo)];
        if (ways.Length == 0)
        {
            Refuse((int)Side.Up);
            return;
        }
        PlayNewSound("fish.swims");
        Tween.Start(swimmer, StartSeconds * ways.Length, () => t =>
        {
            float way = t * ways.Length;
            swimmer.Position = t < 1 ? ways[(int)way] * Reach * paving.CellSize * MathF.Sin(way % 1 * MathF.PI) : default;
        }).Ease(Ease.Linear);
    }

    Vector2 PlaceOf(Numbers state) => paving.At(state[0], state[1]);

    /// <summary>The fish does as he likes. A finger that leads him must wait now and then, while he turns a somersault.</summary>
    bool IsAdrift => hand.IsHeld && Clock.instance.Now % MoodSeconds is > DriftsFrom and < DriftsTo;

    protected override void Draw(Numbers state)
    {
        player.Position = PlaceOf(state);
        foreach (var (i, stone) in stones.Index()) stone.Rotation = 90 * state[Yard.Turns + i];
    }

    protected override void Sound(int move) => PlayNewSound(Counters.Read(move).Part < Sides ? "fish.swims" : "stoneMoveFast");

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (part, way) = Counters.Read(move);
        if (move is (int)Side.Left or (int)Side.Right) swimmer.Scale = new(move == (int)Side.Left ? -1 : 1, 1);
        bool drifts = part < Sides && IsAdrift;
        if (drifts) Tween.Start(swimmer, DriftSeconds, () => t => swimmer.Rotation = 360 * t % 360);
        var motion = part < Sides ? player.MoveTo(PlaceOf(after), drifts ? DriftSeconds : StepSeconds) : Turn(part - Sides);
        motion.Then(() =>
        {
            Draw(after);
            end();
            Follow();
        });

        Tween Turn(int stone) => stones[stone].TurnTo(90 * (before[Yard.Turns + stone] + way), TurnSeconds);
    }

    protected override Gesture GestureOf(int move) =>
        move is >= 0 and < Sides ? player.Pull((Side)move, paving.CellSize) : stones[Counters.Read(move).Part - Sides];

    /// <summary>The state holds the column and row of the fish, then the quarter turns of each round stone. A move is a side, or a higher number for a stone.
    /// <c>~move</c> turns the stone back.</summary>
    sealed class Yard(int[] grooves, int[] turning) : Rules<Numbers, int>
    {
        public const int Sides = 4, Turns = 2, Columns = 7, Rows = 3;

        public override Numbers Start { get; } = new([-1, Rows - 1, .. turning.Select(_ => 0)]);

        static int StoneAt(Numbers state) => state[0] is >= 0 and < Columns ? state[0] + Columns * state[1] : -1;

        public override IEnumerable<int> Moves(Numbers state)
        {
            for (int side = 0; side < Sides; side++)
                if (IsOpen(state, side) && IsOpen(Apply(state, side), (side + 2) % Sides)) yield return side;
            for (int i = 0; i < turning.Length; i++)
                if (turning[i] != StoneAt(state) && IsNearFish(turning[i])) yield return Sides + i;

            bool IsNearFish(int stone) => Math.Abs(stone % Columns - state[0]) <= 1 && Math.Abs(stone / Columns - state[1]) <= 1;
        }

        /// <summary>A groove leads from the fish to that side.</summary>
        bool IsOpen(Numbers state, int side)
        {
            if (state[1] is < 0 or >= Rows) return false;
            if (state[0] is < 0 or >= Columns) return state[1] == Rows - 1 && side == (int)(state[0] < 0 ? Side.Right : Side.Left);
            int stone = StoneAt(state), turns = Array.IndexOf(turning, stone) is var i and >= 0 ? state[Turns + i] : 0;
            return (grooves[stone] >> (side - turns + Sides) % Sides & 1) == 1;
        }

        public override bool Can(Numbers state, int move) => base.Can(state, Counters.Read(move).Part);

        public override Numbers Apply(Numbers state, int move)
        {
            var (part, turn) = Counters.Read(move);
            if (part >= Sides) return state.With((Turns + part - Sides, (state[Turns + part - Sides] + turn + Sides) % Sides));
            var (x, y) = ((Side)move).Offset;
            return state.With((0, state[0] + x), (1, state[1] + y));
        }

        public override bool Solved(Numbers state) => state[0] == Columns;
    }
}
