using System.Numerics;

/// <summary>Stones with pieces of a gutter turn by quarters. A slide at the upper left holds the water back. Once no gutter has an open end, the water runs through all of them and out at the lower right.</summary>
/// <param name="kinds">The stones in rows of six: 0 straight, 1 a bend, 2 a fork.</param>
/// <param name="goal">How often each stone is turned in the solution. There is only one in which no end is open.</param>
sealed class Lev13LineGame(RoomPart part, int[] kinds, int[] goal) : PuzzleGame<Numbers, int>(part, new Lev13LineGame.Channels(kinds, goal))
{
    const float Aside = 70;     // how far the slide moves
    const double TurnSeconds = .25, FlowSeconds = 1.5;

    readonly int[] course = new Channels(kinds, goal).Course;

    ClickButton[] stones; SceneObject[] waters; SceneObject slide, outlet;

    protected override void Init()
    {
        HasWinSound = false;        // the water makes its own sound
        Deal();
        LetTurn(stones, Act);
        Pace = .1;
    }

    protected override Gesture GestureOf(int stone) => stones[stone];
    protected override void Sound(int stone) => PlayNewSound("stone.turns");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, stone) in stones.Index()) stone.Rotation = state[i] * 90;
        Flow(Rules.Solved(state) ? 1 : 0);
    }

    /// <summary>Shows how far the water has run, from 0 to 1.</summary>
    void Flow(float far)
    {
        slide.Position = slide.Home - new Vector2(0, Aside * Math.Min(1, far * 10));
        foreach (var (i, stone) in course.Index()) waters[stone].Active = far * course.Length > i;
        outlet.Active = far == 1;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (stone, way) = Counters.Read(move);
        stones[stone].Raise();      // or its corners would slip under its neighbours
        stones[stone].TurnBy(90 * way, TurnSeconds).Then(() =>
        {
            stones[stone].Raise(false);
            if (!Rules.Solved(after))
            {
                end();
                return;
            }
            PlayNewSound("water.pour");
            Tween.Start(this, FlowSeconds, () => Flow).Then(end);
        });
    }

    public sealed class Channels(int[] kinds, int[] goal) : Rules<Numbers, int>
    {
        const int Columns = 6;

        static readonly (int X, int Y)[] sides = [(0, -1), (1, 0), (0, 1), (-1, 0)];       // clockwise from the top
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

        /// <summary>The stones in the order in which the water reaches them.</summary>
        public int[] Course
        {
            get
            {
                List<int> wet = [0];
                for (int i = 0; i < wet.Count; i++)
                    wet.AddRange(openings[kinds[wet[i]]].Select(side => Beside(wet[i], (side + goal[wet[i]]) % 4)).OfType<int>().Except(wet).ToList());
                return [.. wet];
            }
        }

        int? Beside(int stone, int side)
        {
            var (column, row) = (stone % Columns + sides[side].X, stone / Columns + sides[side].Y);
            return column is >= 0 and < Columns && row >= 0 && row < kinds.Length / Columns ? row * Columns + column : null;
        }
    }
}
