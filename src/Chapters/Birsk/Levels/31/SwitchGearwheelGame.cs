/// <summary>Nine gears, one in the middle and eight round it. The player swaps neighbours until each gear is next to its own sign.</summary>
sealed class SwitchGearwheelGame(RoomPart part) : SwappingGame(part, new Gears())
{
    const int Hub = 3;

    static readonly int[] ring = [0, 1, 4, 6, 8, 7, 5, 2], signs = [0, 1, 2, 1, 2, 0, 0, 2, 1];      // the axles round the hub in order; the sign at each axle, a drop, a flame or a bell

    ClickButton[] cells; SceneObject[] joined;     // joined: the glow on each axle that the chosen gear can go to

    protected override void Init()
    {
        Deal(state => state.Index().Count(gear => signs[gear.Index] == signs[gear.Item]) <= 1);     // otherwise three quick swaps might open the gate
        Swap(cells, "gear.tooth", misfit: Misfit.EndsChoice, seconds: .2);
    }

    protected override void Mark(int gear)
    {
        foreach (var (axle, glow) in joined.Index()) glow.Active = gear >= 0 && AreJoined(Now[gear], axle);
    }

    static bool AreJoined(int one, int other) =>
        one != other && (one == Hub || other == Hub || Math.Abs(Array.IndexOf(ring, one) - Array.IndexOf(ring, other)) is 1 or 7);

    sealed class Gears() : Slots(pieces: 9, signs)
    {
        public override IEnumerable<(int One, int Other)> Moves(Numbers state) => base.Moves(state).Where(move => AreJoined(state[move.One], state[move.Other]));

        /// <summary>The gear in the middle goes to its place from there. When the middle has its own gear, the next wrong one comes in.</summary>
        public override List<(int One, int Other)> Way(Numbers from)
        {
            var way = new List<(int, int)>();
            while (!Solved(from))
            {
                int inside = from.IndexOf(Hub);
                int other = inside != Hub ? from.IndexOf(inside) : Enumerable.Range(0, from.Count).First(gear => from[gear] != gear);
                var move = (Math.Min(inside, other), Math.Max(inside, other));
                way.Add(move);
                from = Apply(from, move);
            }
            return way;
        }
    }
}
