using Sailing = (int Stage, int X, int Y);

/// <summary>A sea chart of ten by eight squares, the first at the lower left. The ferry sails to one pier after the other, and always three squares: the two or one to the side first, then up or down.</summary>
/// <remarks>Rocks lie along three edges. A state has the number of piers that were reached, then where she is.</remarks>
/// <param name="setWin">Where the way to each pier begins: x and y, one after the other.</param>
/// <param name="mapWin">The piers, in the same way.</param>
/// <param name="mapSlot">The whirlpools.</param>
sealed class FerryChart(int[] setWin, int[] mapWin, int[] mapSlot) : IRules<Sailing, int>
{
    readonly (int X, int Y)[] starts = Squares(setWin), piers = Squares(mapWin), whirlpools = Squares(mapSlot);

    public const int Columns = 10, Rows = 8;

    static readonly (int X, int Y)[] courses = [(-1, -2), (2, -1), (-2, -1), (2, 1), (-1, 2), (1, 2), (1, -2), (-2, 1)];

    /// <summary>What comes of a course.</summary>
    /// <param name="Way">The squares that she sails, up to the one where she is lost.</param>
    public readonly record struct Voyage((int X, int Y)[] Way, bool CanBe, bool IsLost);

    public Sailing Start => At(0);

    public IEnumerable<int> Moves(Sailing from) => Solved(from) ? [] : Enumerable.Range(0, courses.Length).Where(course => Sail(from, course).CanBe);

    public Sailing Apply(Sailing from, int course)
    {
        var voyage = Sail(from, course);
        if (voyage.IsLost) return At(from.Stage);
        var (x, y) = voyage.Way[^1];
        return (x, y) != piers[from.Stage] ? (from.Stage, x, y) : from.Stage + 1 < piers.Length ? At(from.Stage + 1) : (piers.Length, x, y);
    }

    public bool Solved(Sailing state) => state.Stage == piers.Length;

    /// <summary>Where she begins the way to a pier.</summary>
    public Sailing At(int stage) => (stage, starts[stage].X, starts[stage].Y);

    public (int X, int Y) PierOf(int stage) => piers[stage];

    static (int X, int Y)[] Squares(int[] numbers) => [.. numbers.Chunk(2).Select(pair => (pair[0], pair[1]))];

    public Voyage Sail(Sailing from, int course)
    {
        var (right, up) = courses[course];
        List<(int X, int Y)> way = [];
        bool isLost = false;
        var (x, y) = (from.X, from.Y);
        for (int i = 0; i < 3; i++)
        {
            if (i < Math.Abs(right)) x += Math.Sign(right);
            else y += Math.Sign(up);
            if (IsRock(from.Stage, x, y)) return new([], CanBe: false, IsLost: false);
            if (!isLost) way.Add((x, y));
            isLost |= whirlpools.Contains((x, y)) || Array.IndexOf(piers, (x, y)) > from.Stage;
        }
        return new([.. way], CanBe: true, isLost);
    }

    // A pier that was reached is in the way like a rock.
    bool IsRock(int stage, int x, int y) =>
        Array.IndexOf(piers, (x, y)) is >= 0 and var pier ? pier < stage : x < 0 || y <= 0 || x >= Columns - 1 || y >= Rows - 1;
}
