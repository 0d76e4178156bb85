namespace Latchlight;

/// <summary>Three jars that never run out, two measuring cups, and a vessel to fill.
/// A move is a tap on one of them: 0 is the vessel to fill, then come the jars and the cups.</summary>
/// <remarks>The state holds the chosen vessel or 0, the kind and amount in each cup, and then how much of each kind has been filled in.</remarks>
/// <param name="need">How much of each kind the player must fill in.</param>
/// <param name="cups">How much each cup holds.</param>
/// <param name="spillsAlone">If there is too much of a kind, only that kind spills out. Once there is enough of a kind, its jar stays shut.
/// After pouring, the vessel is put down.</param>
public sealed class Pouring(int[] need, int[] cups, bool spillsAlone = false) : Rules<Numbers, int>
{
    public const int Selected = 0, Filled = 5, Goal = 0, FirstCup = 4;
    const int None = -1;

    public override Numbers Start { get; } = new(0, None, 0, None, 0, 0, 0, 0);

    public int KindIn(Numbers state, int vessel) => vessel < FirstCup ? vessel - 1 : state[PlaceOf(vessel)];
    public int AmountIn(Numbers state, int vessel) => vessel < FirstCup ? int.MaxValue : state[PlaceOf(vessel) + 1];

    static int PlaceOf(int cup) => 1 + 2 * (cup - FirstCup);

    /// <summary>Jars have no lines to measure with, so they can't pour into the goal. No vessel holds two kinds.</summary>
    public bool CanPour(Numbers state, int from, int to) =>
        to == Goal ? from >= FirstCup
        : (KindIn(state, to) == None || KindIn(state, to) == KindIn(state, from)) && (to < FirstCup || AmountIn(state, to) < cups[to - FirstCup]);

    /// <summary>True if something can be poured from this vessel: a cup must not be empty, and a jar not be shut.</summary>
    public bool CanTake(Numbers state, int vessel)
    {
        if (vessel >= FirstCup) return AmountIn(state, vessel) > 0;
        int kind = KindIn(state, vessel);
        return vessel != Goal && !(spillsAlone && state[Filled + kind] == need[kind]);
    }

    /// <summary>True if this cup holds more than is still needed.</summary>
    public bool IsTooMuch(Numbers state, int from) => state[Filled + KindIn(state, from)] + AmountIn(state, from) > need[KindIn(state, from)];

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, FirstCup + cups.Length).Where(item =>
        state[Selected] > 0 && (item == state[Selected] || CanPour(state, state[Selected], item)) || CanTake(state, item));

    public override Numbers Apply(Numbers state, int item)
    {
        int from = state[Selected];
        if (from == item) return state.With((Selected, 0));
        if (from == 0 || !CanPour(state, from, item)) return state.With((Selected, item));
        return item == Goal ? IntoGoal(state, from) : item < FirstCup ? Empty(state, from) : IntoCup(state, from, item);
    }

    /// <summary>If that is too much, everything spills out again except the kinds that are complete.
    /// With <c>spillsAlone</c>, only the kind just poured spills.</summary>
    Numbers IntoGoal(Numbers state, int from)
    {
        int kind = KindIn(state, from);
        var after = Empty(state, from);
        if (!IsTooMuch(state, from)) return after.With((Filled + kind, state[Filled + kind] + AmountIn(state, from)));
        if (spillsAlone) return after.With((Filled + kind, 0));
        for (int other = 0; other < need.Length; other++)
            if (state[Filled + other] != need[other]) after = after.With((Filled + other, 0));
        return after;
    }

    Numbers IntoCup(Numbers state, int from, int cup)
    {
        int poured = Math.Min(AmountIn(state, from), cups[cup - FirstCup] - AmountIn(state, cup));
        var after = state.With((Selected, spillsAlone ? 0 : from), (PlaceOf(cup), KindIn(state, from)), (PlaceOf(cup) + 1, AmountIn(state, cup) + poured));
        if (from < FirstCup) return after;
        return poured == AmountIn(state, from) ? Empty(after, from) : after.With((PlaceOf(from) + 1, AmountIn(state, from) - poured));
    }

    static Numbers Empty(Numbers state, int cup) => state.With((Selected, 0), (PlaceOf(cup), None), (PlaceOf(cup) + 1, 0));

    public override bool Solved(Numbers state) => need.Index().All(kind => state[Filled + kind.Index] == kind.Item);
}
