namespace Latchlight;

/// <summary>Pieces in places, and turntables that share some of these places. A move turns one table by one place, with everything on it.</summary>
/// <remarks>A move is the number of its table. <c>~table</c> turns it back. Only players use that one: a search gets there with forward turns alone.</remarks>
/// <param name="start">The place of each piece at the start.</param>
/// <param name="goal">The place of each piece on the solved board. Games with another goal override <see cref="Solved"/>.</param>
/// <param name="tables">For each turntable, its places in the order in which it turns. A row that can be pushed both ways counts as two tables.</param>
/// <param name="kinds">The kind of each piece, if some are identical. Identical pieces can stand in for each other in the goal.</param>
public class Turntables(int[] start, int[] goal, int[][] tables, int[]? kinds = null) : Rules<Numbers, int>
{
    public override Numbers Start { get; } = new([.. start]);

    public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, tables.Length);

    public override bool Can(Numbers state, int move) => true;

    public override Numbers Apply(Numbers state, int move) => new([.. state.Select(place => After(move, place))]);

    /// <summary>The place to which a move takes a piece from this place.</summary>
    public int After(int move, int place)
    {
        int[] table = tables[TableOf(move)];
        int at = Array.IndexOf(table, place);
        return at < 0 ? place : table[(at + (move < 0 ? table.Length - 1 : 1)) % table.Length];
    }

    public override Numbers Alike(Numbers state) => state.Alike(kinds);

    public override bool Solved(Numbers state) => state.AreAt(goal, kinds);
    public override IEnumerable<Numbers> Goals => goal.Length > 0 ? [new(goal)] : [];

    /// <summary>The table that a move turns, forwards or back.</summary>
    public static int TableOf(int move) => move < 0 ? ~move : move;

    /// <summary>How many degrees a move turns its table clockwise. Negative if the table turns the other way.</summary>
    public virtual float DegreesOf(int move) => (move < 0 ? -360f : 360f) / tables[TableOf(move)].Length;
}
