using Sailing = (int Stage, int X, int Y);

/// <summary>A sea chart of ten by eight squares, counted from the lower left. The ferry must reach one pier after the other.
/// Each course takes her three squares: first one or two sideways, then the rest up or down.</summary>
/// <remarks>Rocks line three edges. A state holds the number of piers reached, then the ferry's position.</remarks>
/// <param name="setWin">The starting point of the way to each pier, as x, y, x, y and so on.</param>
/// <param name="mapWin">The piers, in the same form.</param>
/// <param name="mapSlot">The whirlpools, in the same form.</param>
sealed class FerryChart(int[] setWin, int[] mapWin, int[] mapSlot) : Rules<Sailing, int>
{
    readonly (int X, int Y)[] starts = Squares(setWin), piers = Squares(mapWin), whirlpools = Squares(mapSlot);

    public const int Columns = 10, Rows = 8;

    static readonly (int X, int Y)[] courses = [(-1, -2), (2, -1), (-2, -1), (2, 1), (-1, 2), (1, 2), (1, -2), (-2, 1)];

    /// <summary>The outcome of a course.</summary>
    /// <param name="Way">The squares that the ferry crosses, up to the one where she sinks.</param>
    public readonly record struct Voyage((int X, int Y)[] Way, bool CanBe, bool IsLost);

    public override Sailing Start => At(0);

    public override IEnumerable<int> Moves(Sailing from) => Solved(from) ? [] : Enumerable.Range(0, courses.Length).Where(course => Sail(from, course).CanBe);

    public override Sailing Apply(Sailing from, int course)
    {
        var voyage = Sail(from, course);
        if (voyage.IsLost) return At(from.Stage);
        var (x, y) = voyage.Way[^1];
        return (x, y) != piers[from.Stage] ? (from.Stage, x, y) : from.Stage + 1 < piers.Length ? At(from.Stage + 1) : (piers.Length, x, y);
    }

    public override bool Solved(Sailing state) => state.Stage == piers.Length;

    /// <summary>The ferry's starting point on the way to a pier.</summary>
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

    // The ferry can't pass a pier that she has already reached.
    bool IsRock(int stage, int x, int y) =>
        Array.IndexOf(piers, (x, y)) is >= 0 and var pier ? pier < stage : x < 0 || y <= 0 || x >= Columns - 1 || y >= Rows - 1;
}
