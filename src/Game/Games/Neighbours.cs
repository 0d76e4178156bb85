namespace Latchlight;

/// <summary>A picture cut into rows of pieces. Only neighbours can be swapped.</summary>
/// <param name="columns">The number of pieces in a row.</param>
/// <param name="start">The place of each piece at the start.</param>
public sealed class Neighbours(int columns, int[] start) : Slots(start, [.. Enumerable.Range(0, start.Length)])
{
    public override IEnumerable<(int One, int Other)> Moves(Numbers state) =>
        base.Moves(state).Where(move => Distance(state[move.One], state[move.Other]) == 1);

    int Distance(int one, int other) => Math.Abs(one % columns - other % columns) + Math.Abs(one / columns - other / columns);

    /// <summary>Moves one piece after another to its place, first along its row and then up.
    /// That way, it never passes a piece that is already in place.</summary>
    public override List<(int One, int Other)> SolutionFrom(Numbers from)
    {
        var way = new List<(int, int)>();
        for (int piece = 0; piece < from.Count; piece++)
        {
            while (from[piece] != piece)
            {
                int aside = Math.Sign(piece % columns - from[piece] % columns);
                int other = from.IndexOf(from[piece] + (aside != 0 ? aside : -columns));
                var move = (Math.Min(piece, other), Math.Max(piece, other));
                way.Add(move);
                from = Apply(from, move);
            }
        }
        return way;
    }
}
