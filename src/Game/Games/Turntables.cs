namespace Latchlight;

/// <summary>Pieces in places, and turntables that share some of these: a move turns one by one place, with all that lies on it.</summary>
/// <param name="start">The place of each piece.</param>
/// <param name="goal">The place of each piece when it is solved. Games that are won in another way override <see cref="Solved"/>.</param>
/// <param name="tables">The places on each turntable, in the order in which it turns. A row that can be pushed both ways is two of them.</param>
/// <param name="kinds">The kind of each piece, if some are alike: these may change places in the goal.</param>
public class Turntables(int[] start, int[] goal, int[][] tables, int[]? kinds = null) : IRules<Numbers, int>
{
    public Numbers Start { get; } = new([.. start]);

    public virtual IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, tables.Length);

    public Numbers Apply(Numbers state, int move) => new([.. state.Select(place => Next(tables[move], place))]);

    public Numbers Alike(Numbers state) => state.Alike(kinds);

    public virtual bool Solved(Numbers state) => state.AreAt(goal, kinds);

    static int Next(int[] table, int place) => Array.IndexOf(table, place) is var at && at < 0 ? place : table[(at + 1) % table.Length];
}
