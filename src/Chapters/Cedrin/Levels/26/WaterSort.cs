/// <summary>The rules of the colour tubes. The first tap chooses a tube, the second one pours its top colour into another tube.
/// Either all layers of that colour go over, or none.</summary>
/// <remarks>The state holds the chosen tube or -1, then the layers of each tube from the bottom. -1 means no layer.</remarks>
/// <param name="goal">The colour of each tube, or -1 if any colour will do.</param>
sealed class WaterSort(int[] goal) : Rules<Numbers, int>
{
    public const int None = -1, Height = 3;

    public override Numbers Start { get; } = new(
        None,
        0, 1, 2,
        3, 4, 2,
        1, 3, 0,
        3, 2, 4,
        0, 4, 1,
        None, None, None,
        None, None, None);

    public static int PlaceOf(int tube, int layer) => 1 + tube * Height + layer;
    public static int Chosen(Numbers state) => state[0];
    public static int Depth(Numbers state, int tube) => Enumerable.Range(0, Height).Count(layer => state[PlaceOf(tube, layer)] != None);

    /// <summary>The number of layers of one colour on top.</summary>
    public static int LayersOnTop(Numbers state, int tube)
    {
        int depth = Depth(state, tube), run = 0;
        while (run < depth && state[PlaceOf(tube, depth - 1 - run)] == state[PlaceOf(tube, depth - 1)]) run++;
        return run;
    }

    public static bool CanPour(Numbers state, int from, int to)
    {
        int layers = LayersOnTop(state, from);
        return from != to && layers > 0 && Depth(state, to) + layers <= Height;
    }

    /// <summary>Pours only the top layer.</summary>
    public static Numbers PourOne(Numbers state, int from, int to)
    {
        int top = PlaceOf(from, Depth(state, from) - 1);
        return state.With((PlaceOf(to, Depth(state, to)), state[top]), (top, None));
    }

    public bool IsRight(Numbers state, int tube) => goal[tube] != None && Enumerable.Range(0, Height).All(layer => state[PlaceOf(tube, layer)] == goal[tube]);

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, goal.Length).Where(tube =>
        Chosen(state) == None ? Depth(state, tube) > 0 : tube == Chosen(state) || CanPour(state, Chosen(state), tube));

    public override Numbers Apply(Numbers state, int tube)
    {
        int from = Chosen(state);
        if (from == None) return state.With((0, tube));
        var after = state.With((0, None));
        if (from != tube)
            for (int layer = LayersOnTop(state, from); layer > 0; layer--) after = PourOne(after, from, tube);
        return after;
    }

    public override bool Solved(Numbers state) => goal.Index().All(tube => tube.Item == None || IsRight(state, tube.Index));
}
