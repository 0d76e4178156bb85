using System.Numerics;

/// <summary>Stones with pieces of a gutter turn by quarters. A slide at the upper left holds the water back.
/// Once no gutter has an open end, the water runs through all of them and out at the lower right.
/// If it could reach the pond earlier, or if the player presses the slide, it begins to run, and the open ends glow.</summary>
/// <param name="kinds">The stones in rows of six: 0 straight, 1 a bend, 2 a fork.</param>
/// <param name="goal">How often each stone is turned in the solution. There is only one in which no end is open.</param>
sealed class Lev13LineGame(RoomPart part, int[] kinds, int[] goal) : PuzzleGame<Numbers, int>(part, new Lev13LineGame.Channels(kinds, goal))
{
    const float Aside = 70;     // how far the slide moves
    const double TurnSeconds = .25, FlowSeconds = 1.5, TrySeconds = 1.8;

    readonly Channels channels = new(kinds, goal);

    ClickButton[] stones; SceneObject[] waters; SceneObject[][] leaks; ClickButton slide; SceneObject outlet;

    Tween? trial;       // the water that the player has let in. The next turn of a stone ends it

    protected override void Init()
    {
        HasWinSound = false;        // the water makes its own sound
        Deal();
        LetTurn(stones, Act);
        Pace = .1;
        slide.onDown += () =>
        {
            if (IsOpen) trial ??= Try(Now);
        };
    }

    protected override Gesture GestureOf(int stone) => stones[stone];
    protected override void Sound(int stone) => PlayNewSound("stone.turns");

    protected override void Draw(Numbers state)
    {
        trial?.Stop();
        trial = null;
        foreach (var (i, stone) in stones.Index()) stone.Rotation = state[i] * 90;
        foreach (var leak in leaks.SelectMany(ends => ends)) leak.Visible = false;
        Flow(state, Rules.Solved(state) ? 1 : 0);
    }

    /// <summary>Shows how far the water has run, from 0 to 1.</summary>
    void Flow(Numbers state, float far)
    {
        var course = channels.Wet(state);
        slide.Position = slide.Home - new Vector2(0, Aside * Math.Min(1, far * 10));
        foreach (var water in waters) water.Visible = false;
        foreach (int stone in course.Take((int)MathF.Ceiling(far * course.Count))) waters[stone].Visible = true;
        outlet.Visible = far == 1 && Rules.Solved(state);
    }

    /// <summary>Lets the water run for a moment, and shows where a gutter is still open.</summary>
    Tween Try(Numbers state)
    {
        SceneObject[] open = [.. channels.OpenEnds(state).Select(end => leaks[end.Stone][end.End])];
        PlayNewSound("water.leaks");
        var run = Tween.Start(this, TrySeconds, () => far =>
        {
            Flow(state, Math.Min(1, far * 3));
            foreach (var leak in open) leak.Visible = far is > .3f and < .55f or > .65f; // twice
        });
        run.Then(() => Draw(state));
        return run;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (trial != null) Draw(before);
        var (stone, way) = Counters.Read(move);
        stones[stone].Raise();      // or its corners would slip under its neighbours
        stones[stone].TurnBy(90 * way, TurnSeconds).Then(() =>
        {
            stones[stone].Raise(false);
            if (Rules.Solved(after))
            {
                PlayNewSound("water.pour");
                Tween.Start(this, FlowSeconds, () => far => Flow(after, far)).Then(end);
            }
            else if (IsOn && channels.ReachPond(after) && !channels.ReachPond(before)) Try(after).Then(end);
            else end();
        });
    }

    public sealed class Channels(int[] kinds, int[] goal) : Rules<Numbers, int>
    {
        const int Columns = 6, Right = 1, Left = 3;

        static readonly (int X, int Y)[] sides = [(0, -1), (1, 0), (0, 1), (-1, 0)];       // clockwise from the top
        static readonly int[][] openings = [[0, 2], [0, 1], [0, 1, 2]];

        public override Numbers Start { get; } = new([.. goal]);

        int Last => kinds.Length - 1;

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

        public override List<int> SolutionFrom(Numbers from) =>
            [.. Moves(from).SelectMany(stone => Enumerable.Repeat(stone, (goal[stone] - from[stone] + Turns(kinds[stone])) % Turns(kinds[stone])))];

        /// <summary>The stones that the water can reach, in that order.</summary>
        public List<int> Wet(Numbers state)
        {
            List<int> wet = Ends(state, 0).Contains(Left) ? [0] : [];
            for (int i = 0; i < wet.Count; i++)
            {
                int stone = wet[i];
                var next = Ends(state, stone).Where(side => GoesOn(state, stone, side)).Select(side => Beside(stone, side)).OfType<int>();
                wet.AddRange(next.Except(wet).ToList());
            }
            return wet;
        }

        public bool ReachPond(Numbers state) => Wet(state).Contains(Last) && Ends(state, Last).Contains(Right);

        /// <summary>The ends of gutters that lead nowhere, each with its number on its stone.</summary>
        public IEnumerable<(int Stone, int End)> OpenEnds(Numbers state) =>
            from stone in Enumerable.Range(0, kinds.Length)
            from end in Ends(state, stone).Index()
            where !GoesOn(state, stone, end.Item)
            select (stone, end.Index);

        /// <summary>The sides to which a stone's gutter opens.</summary>
        IEnumerable<int> Ends(Numbers state, int stone) => openings[kinds[stone]].Select(side => (side + state[stone]) % sides.Length);

        /// <summary>True if a gutter that opens to this side meets another one, the slide or the way to the pond.</summary>
        bool GoesOn(Numbers state, int stone, int side)
        {
            if ((stone, side) == (0, Left) || (stone, side) == (Last, Right)) return true;
            return Beside(stone, side) is { } next && Ends(state, next).Contains((side + 2) % sides.Length);
        }

        int? Beside(int stone, int side)
        {
            var (column, row) = (stone % Columns + sides[side].X, stone / Columns + sides[side].Y);
            return column is >= 0 and < Columns && row >= 0 && row < kinds.Length / Columns ? row * Columns + column : null;
        }
    }
}
