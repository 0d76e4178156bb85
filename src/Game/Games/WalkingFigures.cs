namespace Latchlight;

/// <summary>Figures on a board that all walk at once. A move sends each one a cell to one side, unless something is in its way.
/// Lower-case letters are things that they push.</summary>
/// <remarks>When a figure steps on a '!', all return to the start.</remarks>
/// <param name="start">See <see cref="Cells{TMove}"/>. Each figure covers one cell.</param>
/// <param name="isFar">The figures keep walking until something stops them.</param>
public class WalkingFigures(string start, string goal = "", bool isFar = false) : Cells<Side>(start, goal)
{
    public override IEnumerable<Side> Moves(Numbers state) => Enum.GetValues<Side>().Where(side => !Walk(state, side).Equals(state));

    public override Numbers Apply(Numbers state, Side side) => Walk(state, side) is var after && after.Any(IsTrap) ? Start : after;

    /// <summary>Where the figures get to, even if that is a trap.</summary>
    public virtual Numbers Walk(Numbers state, Side side)
    {
        for (; ; )
        {
            var after = Step(state, side);
            if (!isFar || after.Equals(state) || after.Any(IsTrap)) return after;
            state = after;
        }
    }

    // The figures in front go first, to make room.
    Numbers Step(Numbers state, Side side)
    {
        int ahead = side.Offset.X + side.Offset.Y * Columns;
        int[] now = [.. state];
        foreach (int figure in Enumerable.Range(0, now.Length).Where(i => char.IsUpper(Letters[i])).OrderByDescending(i => state[i] * ahead))
        {
            int to = Next(now[figure], side);
            if (to < 0) continue;
            int there = Array.IndexOf(now, to);
            if (there >= 0)
            {
                int beyond = Next(to, side);
                if (char.IsUpper(Letters[there]) || beyond < 0 || Array.IndexOf(now, beyond) >= 0) continue;
                now[there] = beyond;
            }
            now[figure] = to;
        }
        return new(now);
    }
}
