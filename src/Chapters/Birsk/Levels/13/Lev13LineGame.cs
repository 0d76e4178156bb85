using System.Numerics;

/// <summary>Stones with pieces of a gutter turn by quarters. Water comes in at the upper left, runs as far as the pieces connect, and drips where one ends. In the end it runs through all of them and out at the lower right.</summary>
/// <param name="kinds">The stones in rows of six: 0 straight, 1 a bend, 2 a fork.</param>
/// <param name="goal">How often each stone is turned in the solution. There is only one in which no end is open.</param>
sealed class Lev13LineGame(RoomPart part, int[] kinds, int[] goal) : PuzzleGame<Numbers, int>(part, new Lev13LineGame.Channels(kinds, goal))
{
    const float Edge = 60;
    const double TurnSeconds = .5;

    static readonly Vector2[] sides = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];       // clockwise from the top

    ClickButton[] stones; SceneObject[] waters, drips;

    protected override void Init()
    {
        HasWinSound = false;        // the water makes its own sound
        Deal();
        stones.WhenTurned(Act);
        WinAfter = 1.5;
        Pace = .1;
    }

    protected override Gesture GestureOf(int stone) => stones[stone];
    protected override void Sound(int stone) => PlayNewSound("stone.turns");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, stone) in stones.Index()) stone.Rotation = state[i] * 90;
        var (wet, ends) = ((Channels)Rules).Flow(state);
        foreach (var (i, water) in waters.Index()) water.Active = wet.Contains(i);
        foreach (var (i, drip) in drips.Index())
        {
            drip.Active = i < ends.Count;
            if (drip.Active) drip.Position = stones[ends[i].Stone].Position + sides[ends[i].Side] * Edge;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (stone, way) = Counters.Read(move);
        stones[stone].TurnBy(90 * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    public sealed class Channels(int[] kinds, int[] goal) : Rules<Numbers, int>
    {
        const int Columns = 6;

        static readonly int[][] openings = [[0, 2], [0, 1], [0, 1, 2]];

        public override Numbers Start { get; } = new([.. goal]);

        static int Turns(int kind) => kind == 0 ? 2 : 4;

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, kinds.Length);
        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            var (stone, way) = Counters.Read(move);
            int turns = Turns(kinds[stone]);
            return state.With((stone, (state[stone] + way + turns) % turns));
        }
        public override bool Solved(Numbers state) => state.AreAt(goal);

        public override List<int> Way(Numbers from) =>
            [.. Moves(from).SelectMany(stone => Enumerable.Repeat(stone, (goal[stone] - from[stone] + Turns(kinds[stone])) % Turns(kinds[stone])))];

        /// <summary>The stones with water, and the ends where it drips.</summary>
        public (HashSet<int> Wet, List<(int Stone, int Side)> Ends) Flow(Numbers state)
        {
            var (spring, mouth) = ((0, 3), (kinds.Length - 1, 1));
            HashSet<int> wet = [];
            List<(int, int)> ends = [];
            if (IsOpen(0, 3)) Fill(0);
            else ends.Add(spring);
            return (wet, ends);

            bool IsOpen(int stone, int side) => openings[kinds[stone]].Contains((side - state[stone] + 4) % 4);

            void Fill(int stone)
            {
                if (!wet.Add(stone)) return;
                for (int side = 0; side < 4; side++)
                {
                    if (!IsOpen(stone, side) || (stone, side) == spring || (stone, side) == mouth) continue;
                    if (Beside(stone, side) is { } next && IsOpen(next, (side + 2) % 4)) Fill(next);
                    else ends.Add((stone, side));
                }
            }
        }

        int? Beside(int stone, int side)
        {
            var (column, row) = (stone % Columns + (int)sides[side].X, stone / Columns + (int)sides[side].Y);
            return column is >= 0 and < Columns && row >= 0 && row < kinds.Length / Columns ? row * Columns + column : null;
        }
    }
}
