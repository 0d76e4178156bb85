namespace Latchlight;

/// <summary>A piece in each slot. A move swaps two of them. An empty slot is a piece without a picture.</summary>
/// <param name="start">The slot of each piece at the start.</param>
/// <param name="goal">The slot of each piece on the solved board. Games with several solutions override <see cref="Solved"/>, and this is one of them.</param>
/// <param name="kinds">The kind of each piece, if some are identical.</param>
public class Slots(int[] start, int[] goal, int[]? kinds = null) : Rules<Numbers, (int One, int Other)>
{
    /// <summary>For pieces that are drawn where they belong, in a game with a random start.</summary>
    public Slots(int pieces, int[]? kinds = null) : this([.. Enumerable.Range(0, pieces)], [.. Enumerable.Range(0, pieces)], kinds) { }

    public override Numbers Start { get; } = new([.. start]);

    public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
        from one in Enumerable.Range(0, state.Count)
        from other in Enumerable.Range(one + 1, state.Count - one - 1)
        select (one, other);

    public override Numbers Apply(Numbers state, (int One, int Other) move) => state.With((move.One, state[move.Other]), (move.Other, state[move.One]));
    public override bool Solved(Numbers state) => state.AreAt(goal, kinds);

    /// <summary>Each move puts a piece in its place. If the rules forbid one of these moves, a search finds another way.</summary>
    public override List<(int One, int Other)>? SolutionFrom(Numbers from)
    {
        var way = new List<(int, int)>();
        var state = from;
        for (int i = 0; i < from.Count && !Solved(state); i++)
        {
            if (state[i] == goal[i]) continue;
            var move = (i, state.IndexOf(goal[i]));
            if (!Can(state, move)) return base.SolutionFrom(from);
            way.Add(move);
            state = Apply(state, move);
        }
        return way;
    }
}
