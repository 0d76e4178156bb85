using static Birsk_31;

/// <summary>Nine gears, one in the middle and eight round it. The player swaps neighbours until each gear is next to its own sign.</summary>
sealed class SwitchGearwheelGame(RoomPart part) : SwappingGame(part, rules)
{
    const int Hub = 3, FewestSwaps = 7;     // no start is more than eight swaps from the goal

    static readonly int[] ring = [0, 1, 4, 6, 8, 7, 5, 2];      // the axles round the hub in order
    static readonly Gears rules = new();

    ClickButton[] cells; SceneObject[] joined;     // joined: the glow on each axle that the chosen gear can go to

    protected override void Init()
    {
        Deal(state => rules.SwapsFrom(state) >= FewestSwaps);
        Swap(cells, "gear.tooth", seconds: .2).Choice.Misfit = Misfit.EndsChoice;
    }

    protected override void Mark(int gear)
    {
        foreach (var (axle, glow) in joined.Index()) glow.Visible = gear >= 0 && AreJoined(Now[gear], axle);
    }

    static bool AreJoined(int one, int other) =>
        one != other && (one == Hub || other == Hub || Math.Abs(Array.IndexOf(ring, one) - Array.IndexOf(ring, other)) is 1 or 7);

    sealed class Gears : Slots
    {
        readonly Dictionary<int, int> swaps = [];      // from each board to the goal

        public Gears() : base(pieces: 9, gearSigns)
        {
            var next = new Queue<Numbers>([Start]);     // the gears are drawn where they belong
            swaps[Look(Start)] = 0;
            while (next.TryDequeue(out var state))
                foreach (var other in Moves(state).Select(move => Apply(state, move)))
                    if (swaps.TryAdd(Look(other), SwapsFrom(state) + 1)) next.Enqueue(other);
        }

        public int SwapsFrom(Numbers state) => swaps[Look(state)];

        /// <summary>A number that is the same for all boards with the same signs on the same axles.</summary>
        static int Look(Numbers state)
        {
            int look = 0;
            for (int gear = 0; gear < state.Count; gear++) look |= gearSigns[gear] << 2 * state[gear];
            return look;
        }

        public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
            base.Moves(state).Where(move => AreJoined(state[move.One], state[move.Other]));

        public override List<(int One, int Other)> SolutionFrom(Numbers from)
        {
            var way = new List<(int, int)>();
            for (int left = SwapsFrom(from); left > 0; left--)
            {
                var move = Moves(from).First(move => SwapsFrom(Apply(from, move)) < left);
                way.Add(move);
                from = Apply(from, move);
            }
            return way;
        }
    }
}
