/// <summary>The rules of the powder table. A move is a tap on a vessel: 0 is the ball, then come the jars, which never run out, and the cups.</summary>
/// <remarks>A board: the chosen vessel or 0, for each cup its powder and how much there is, then what the ball has of each powder.</remarks>
sealed class Pouring(int[] need) : IRules<Numbers, int>
{
    public const int Selected = 0, InBall = 5;
    const int Ball = 0, FirstCup = 4, None = -1;

    /// <summary>So much goes into each cup.</summary>
    public static readonly int[] Cups = [3, 5];

    public Numbers Start { get; } = new(0, None, 0, None, 0, 0, 0, 0);

    /// <summary>The taps that fill the ball.</summary>
    public int[] Taps { get; } = [3, 4, 4, 0, 3, 4, 4, 5, 3, 4, 4, 5, 0, 5, 3, 1, 5, 5, 0, 2, 5, 5, 4, 0];

    public int KindIn(Numbers state, int vessel) => vessel < FirstCup ? vessel - 1 : state[PlaceOf(vessel)];
    public int AmountIn(Numbers state, int vessel) => vessel < FirstCup ? int.MaxValue : state[PlaceOf(vessel) + 1];

    static int PlaceOf(int cup) => 1 + 2 * (cup - FirstCup);

    /// <summary>Jars have no lines, so they do not pour into the ball; no vessel holds two powders.</summary>
    public bool CanPour(Numbers state, int from, int to) =>
        to == Ball ? from >= FirstCup
        : (KindIn(state, to) == None || KindIn(state, to) == KindIn(state, from)) && (to < FirstCup || AmountIn(state, to) < Cups[to - FirstCup]);

    /// <summary>What is in this cup is more than the ball still wants.</summary>
    public bool IsTooMuch(Numbers state, int from) => state[InBall + KindIn(state, from)] + AmountIn(state, from) > need[KindIn(state, from)];

    public IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, FirstCup + Cups.Length).Where(item =>
        state[Selected] > 0 && (item == state[Selected] || CanPour(state, state[Selected], item)) || item != Ball && AmountIn(state, item) > 0);

    public Numbers Apply(Numbers state, int item)
    {
        int from = state[Selected];
        if (from == item) return state.With((Selected, 0));
        if (from == 0 || !CanPour(state, from, item)) return state.With((Selected, item));
        return item == Ball ? IntoBall(state, from) : item < FirstCup ? Empty(state, from) : IntoCup(state, from, item);
    }

    /// <summary>Too much, and all comes out again that was not yet just right.</summary>
    Numbers IntoBall(Numbers state, int from)
    {
        int kind = KindIn(state, from);
        var after = Empty(state, from);
        if (!IsTooMuch(state, from)) return after.With((InBall + kind, state[InBall + kind] + AmountIn(state, from)));
        for (int other = 0; other < need.Length; other++)
            if (state[InBall + other] != need[other]) after = after.With((InBall + other, 0));
        return after;
    }

    Numbers IntoCup(Numbers state, int from, int cup)
    {
        int poured = Math.Min(AmountIn(state, from), Cups[cup - FirstCup] - AmountIn(state, cup));
        var after = state.With((PlaceOf(cup), KindIn(state, from)), (PlaceOf(cup) + 1, AmountIn(state, cup) + poured));
        if (from < FirstCup) return after;
        return poured == AmountIn(state, from) ? Empty(after, from) : after.With((PlaceOf(from) + 1, AmountIn(state, from) - poured));
    }

    static Numbers Empty(Numbers state, int cup) => state.With((Selected, 0), (PlaceOf(cup), None), (PlaceOf(cup) + 1, 0));

    public bool Solved(Numbers state) => need.Index().All(kind => state[InBall + kind.Index] == kind.Item);
}
