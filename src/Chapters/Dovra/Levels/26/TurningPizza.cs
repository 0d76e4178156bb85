/// <summary>Six slices in a dish that turns on by so many of them. The one that comes to the top turns over. All must show one side, and at another time all the other side.</summary>
/// <remarks>A state has the slices by which the dish is turned, the side of each slice (1 or -1), and which lamps burn: 1 for the first side, 2 for the other.</remarks>
sealed class TurningPizza(int[] startColorIndex) : IRules<Numbers, int>
{
    public const int Slices = 6, Lamps = Slices + 1, BothLamps = 3;

    static readonly int[] turns = [2, 3];

    public Numbers Start { get; } = new([0, .. startColorIndex, 0]);

    public IEnumerable<int> Moves(Numbers state) => turns;

    /// <summary>The slice at the top.</summary>
    public static int Top(Numbers state) => (Slices - state[0]) % Slices;

    public static int SideOf(Numbers state, int slice) => state[1 + slice];

    public Numbers Apply(Numbers state, int turn)
    {
        state = state.With((0, (state[0] + turn) % Slices));
        int top = Top(state), side = -SideOf(state, top);
        state = state.With((1 + top, side));
        return Enumerable.Range(0, Slices).All(slice => SideOf(state, slice) == side) ? state.With((Lamps, state[Lamps] | (side > 0 ? 1 : 2))) : state;
    }

    public bool Solved(Numbers state) => state[Lamps] == BothLamps;
}
