/// <summary>A wooden pirate. A press turns a joint by an eighth, in the direction of its arrow, together with everything attached to it.
/// An arm that hits the mast swings back, and its arrow turns round.</summary>
sealed class ArthropodGame_skeleton(RoomPart part) : PuzzleGame<Numbers, int>(part, new Skeleton())
{
    public const int Neck = 0;
    const double TurnSeconds = .7;
    const float LeastWay = .15f;        // an arm that already touches the mast still knocks against it

    ClickButton[] joints; SceneObject[][] senses; Anim aniBump;

    protected override void Init()
    {
        Deal(Skeleton.Limp);
        LetTurn(joints, Act, joint => Skeleton.Eighth * Skeleton.SenseOf(Now, joint));
    }

    protected override Gesture GestureOf(int joint) => joints[joint];

    protected override void Sound(int joint) => PlayNewSound("morlo_kulougazhi");

    protected override void Draw(Numbers state)
    {
        for (int joint = 0; joint < joints.Length; joint++)
        {
            joints[joint].Rotation = Skeleton.Eighth * state[joint];
            for (int way = 0; way < 2; way++) senses[joint][way].Visible = IsOn && Skeleton.SenseOf(state, joint) == (way == 0 ? 1 : -1);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (joint, by) = Skeleton.Turn(before, move);
        var limb = joints[joint];
        float from = Skeleton.Eighth * before[joint], way = Skeleton.Eighth * by;
        float free = Skeleton.FreeWay(before, move);
        bool isBlocked = free < 1;
        if (isBlocked)
        {
            free = MathF.Max(free, LeastWay);
            After(TurnSeconds / 2, () =>
            {
                PlayNewSound("mast.bump");
                aniBump.Flash();
            });
        }
        Tween.Start(limb, TurnSeconds, () => t => limb.Rotation = from + way * (isBlocked ? free * MathF.Sin(t * MathF.PI) : t * t * (3 - 2 * t))).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>How far each joint is turned, in eighths. Then the direction of each joint: 1 is clockwise, -1 counterclockwise.</summary>
    sealed class Skeleton : Rules<Numbers, int>
    {
        public const float Eighth = 45;

        // Head; shoulder and elbow of the arm that salutes; shoulder, elbow and hook of the arm beside the mast.
        static readonly int[] limp = [3, 0, 0, 0, 0, 0];
        static readonly int[][] limbs = [[0], [1, 2], [3, 4, 5]];
        static readonly int[] besideMast = limbs[^1];
        static readonly float[] lengths = [105, 95, 55];
        const float MastAway = 146; // distance from that arm's shoulder, less half an arm's width

        public override Numbers Start { get; } = Limp();

        public static Numbers Limp() => new([.. limp, .. limp.Select(_ => QVTool.Random.Range(0, 2) * 2 - 1)]);
        public static int SenseOf(Numbers state, int joint) => state[limp.Length + joint];
        static bool IsRight(Numbers state, int joint) => state[joint] == Ambrel_13.pose[joint];

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, limp.Length);

        public override bool Can(Numbers state, int move) => true;

        /// <summary>The joint that a move turns, and by how many eighths: along its arrow, or against it if the player turns it back.</summary>
        public static (int Joint, int By) Turn(Numbers state, int move)
        {
            var (joint, way) = Counters.Read(move);
            return (joint, way * SenseOf(state, joint));
        }

        public override Numbers Apply(Numbers state, int move)
        {
            var (joint, by) = Turn(state, move);
            return FreeWay(state, move) < 1 ? state.With((limp.Length + joint, -by)) : state.With((joint, (state[joint] + by + 8) % 8));
        }

        public override bool Solved(Numbers state) => limp.Index().All(joint => IsRight(state, joint.Index));

        /// <summary>How much of the turn is done when the arm hits the mast, or 1 if it never does.</summary>
        public static float FreeWay(Numbers state, int move)
        {
            const int Steps = 12;
            var (joint, by) = Turn(state, move);
            if (!besideMast.Contains(joint)) return 1;
            for (int step = 1; step <= Steps; step++)
            {
                float done = (float)step / Steps, angle = 0, x = 0;
                foreach (var (i, each) in besideMast.Index())
                {
                    angle += Eighth * (state[each] + (each == joint ? done * by : 0));
                    x -= lengths[i] * MathF.Sin(angle * MathF.PI / 180);
                    if (x > MastAway) return (step - 1f) / Steps;
                }
            }
            return 1;
        }

        /// <summary>The limbs don't get in each other's way, so each one is solved separately.</summary>
        public override List<int>? SolutionFrom(Numbers from)
        {
            List<int> way = [];
            foreach (int[] limb in limbs)
            {
                if (Search.SolutionFrom(new Limb(this, limb), from) is not { } part) return null;
                way.AddRange(part);
                from = part.Aggregate(from, Apply);
            }
            return way;
        }

        sealed class Limb(Skeleton whole, int[] joints) : Rules<Numbers, int>
        {
            public override Numbers Start => whole.Start;
            public override IEnumerable<int> Moves(Numbers state) => joints;
            public override Numbers Apply(Numbers state, int joint) => whole.Apply(state, joint);
            public override bool Solved(Numbers state) => joints.All(joint => IsRight(state, joint));
        }
    }
}
