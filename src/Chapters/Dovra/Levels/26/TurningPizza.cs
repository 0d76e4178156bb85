/// <summary>Six slices in a dish that turns by two or three slices at a time. The slice that stops at the top flips over.
/// At one time all slices must show the first side, at another time all must show the second.</summary>
/// <remarks>A state holds the position of the dish in slices, then the side of each slice (1 or -1), then the lamps that are lit:
/// 1 for the first side, 2 for the second.</remarks>
sealed class TurningPizza(int[] startColorIndex) : Rules<Numbers, int>
{
    public const int Slices = 6, Lamps = Slices + 1, BothLamps = 3;

    static readonly int[] turns = [2, 3];

    public override Numbers Start { get; } = new([0, .. startColorIndex, 0]);

    public override IEnumerable<int> Moves(Numbers state) => turns;

    /// <summary>The slice at the top.</summary>
    public static int Top(Numbers state) => (Slices - state[0]) % Slices;

    public static int SideOf(Numbers state, int slice) => state[1 + slice];

    public override Numbers Apply(Numbers state, int turn)
    {
        state = state.With((0, (state[0] + turn) % Slices));
        int top = Top(state), side = -SideOf(state, top);
        state = state.With((1 + top, side));
        return Enumerable.Range(0, Slices).All(slice => SideOf(state, slice) == side) ? state.With((Lamps, state[Lamps] | (side > 0 ? 1 : 2))) : state;
    }

    public override bool Solved(Numbers state) => state[Lamps] == BothLamps;
}
