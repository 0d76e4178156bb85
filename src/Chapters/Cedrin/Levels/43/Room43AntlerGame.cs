using System.Numerics;

/// <summary>Two antlers with three branches each, one on the tip of the other. A tap swings a branch one step further.
/// It turns back at its end, and where it would touch the other antler.
/// A pull to the other side, the right button and the wheel take it back the way it came.</summary>
/// <param name="start">The place of each branch, from 0, far left, to 6, far right.</param>
sealed class Room43AntlerGame(RoomPart part, int[] start, int[] goal) : PuzzleGame<Numbers, int>(part, new Branches(start, goal))
{
    const float Step = 25;      // degrees
    const float Upright = 3;    // the place where a branch points up
    const double TurnSeconds = .4;

    static readonly float[] lengths = [118, 100, 84], grips = [.4f, .7f, .95f];
    static readonly Vector2 root = new(46, -108);   // the foot of the right antler, from the middle of the head

    ClickButton[] btns;         // the branches, each drawn upright around its foot
    SceneObject[] leaves;       // the leaves of each branch, which grow once all branches match the map

    int held;                                       // the branch that the finger has taken

    protected override void Init()
    {
        foreach (var button in btns) button.onDown += () => held = Nearest();
        LetTurn(btns, move => Act(move < 0 ? ~Meant() : Meant()), _ => Step * Branches.WayOf(Now, Meant()));
    }

    int Meant() => Finger.instance.Held == null ? Nearest() : held;

    /// <summary>Branches can be close together, so the press goes to the nearest one. Its outer half counts most.</summary>
    int Nearest()
    {
        var finger = btns[0].PositionAt(Finger.instance.Position);
        return Limbs(Places(Now)).Index().MinBy(limb => grips.Min(grip => Vector2.Distance(Vector2.Lerp(limb.Item.Foot, limb.Item.Tip, grip), finger))).Index;
    }

    protected override Gesture GestureOf(int branch)
    {
        var (foot, tip) = Limbs(Places(Now)).ElementAt(branch);
        return new(btns[branch]) { At = btns[branch].OnScreenAt(Vector2.Lerp(foot, tip, grips[1])) };
    }

    static float[] Places(Numbers state) => [.. state.Take(2 * lengths.Length).Select(place => (float)place)];

    protected override void Sound(int branch) => PlayNewSound("wood.creak");

    /// <summary>A restart puts each branch back, but keeps the direction in which it swings.</summary>
    protected override Numbers Again() => new([.. Start.Take(btns.Length), .. Now.Skip(btns.Length)]);

    protected override void Draw(Numbers state)
    {
        Lay(Places(state));
        foreach (var leaf in leaves) leaf.Visible = IsSolved;
    }

    protected override void Show(Numbers before, int branch, Numbers after, Action end)
    {
        Tween.Start(this, TurnSeconds, () => t => Lay([.. btns.Select((_, i) => before[i] + (after[i] - before[i]) * t)])).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    void Lay(float[] places)
    {
        foreach (var (i, (foot, _)) in Limbs(places).Index()) (btns[i].Position, btns[i].Rotation) = (foot, Step * (places[i] - Upright));
    }

    /// <summary>The foot and the tip of each branch.</summary>
    static IEnumerable<(Vector2 Foot, Vector2 Tip)> Limbs(IReadOnlyList<float> places)
    {
        Vector2 foot = default;
        for (int i = 0; i < 2 * lengths.Length; i++)
        {
            int above = i % lengths.Length;
            if (above == 0) foot = i == 0 ? root with { X = -root.X } : root;
            var tip = foot + new Vector2(0, -lengths[above]).Turned(Step * (places[i] - Upright));
            yield return (foot, tip);
            foot = tip;
        }
    }

    /// <summary>The state holds the place of each branch, then the direction in which each one swings: 1 or -1.</summary>
    sealed class Branches(int[] start, int[] goal) : Rules<Numbers, int>
    {
        const int Last = 6, Rounds = 6;
        const float Touching = 62;

        public override Numbers Start { get; } = new([.. start, .. start.Select(_ => 1)]);

        public static int WayOf(Numbers state, int branch) => state[state.Count / 2 + branch];

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, goal.Length);

        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move) => move < 0 ? Reversed(Next(Reversed(state, ~move), ~move), ~move) : Next(state, move);

        Numbers Reversed(Numbers state, int branch) => state.With((goal.Length + branch, -state[goal.Length + branch]));

        Numbers Next(Numbers state, int branch)
        {
            int way = state[goal.Length + branch];
            var next = Swung(state, branch, way);
            return Touch(next) && Swung(state, branch, -way) is var back && !Touch(back) ? back : next;
        }

        public override bool Solved(Numbers state) => state.Take(goal.Length).SequenceEqual(goal);

        /// <summary>Taps one branch after the other until it is right. If the other antler is in the way, the branch gets another turn later.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            List<int> way = [];
            for (int turn = 0; turn < Rounds * goal.Length && !Solved(from); turn++)
            {
                int branch = turn % goal.Length;
                for (int taps = 0; taps < 2 * Last && from[branch] != goal[branch]; taps++)
                {
                    from = Apply(from, branch);
                    way.Add(branch);
                }
            }
            return way;
        }

        Numbers Swung(Numbers state, int branch, int way)
        {
            if (state[branch] + way is < 0 or > Last) way = -way;
            return state.With((branch, state[branch] + way), (goal.Length + branch, way));
        }

        static bool Touch(Numbers state)
        {
            var points = Limbs(Places(state)).SelectMany(limb => new[] { (limb.Foot + limb.Tip) / 2, limb.Tip }).ToList();
            int half = points.Count / 2;
            return points.Take(half).Any(left => points.Skip(half).Any(right => Vector2.Distance(left, right) < Touching));
        }
    }
}
