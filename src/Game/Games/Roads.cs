namespace Latchlight;

/// <summary>A square map where roads join each end to its twin. No road may use a field of another, and no field may stay empty.</summary>
/// <remarks>The state is one word for each end: the fields of its road, as letters.
/// When the roads of two twins meet, they become one, and the second end's word is empty.</remarks>
/// <param name="side">The number of fields in a row.</param>
/// <param name="solution">For each pair, the fields of its road.</param>
/// <param name="bridges">Fields that two roads may share.</param>
public sealed class Roads(int side, int[][] solution, params int[] bridges) : Rules<string, (int End, int To)>
{
    const char First = '0';

    /// <summary>The fields of all ends, twins next to each other.</summary>
    public int[] Ends { get; } = [.. solution.SelectMany(road => new[] { road[0], road[^1] })];

    public IReadOnlyList<int[]> Solution => solution;

    /// <summary>True if a road that runs into itself is cut back to that point. Otherwise a road can go back only one field at a time.</summary>
    public bool CutsLoops { get; init; }

    /// <summary>True if a pair has only one road at a time: pressing one end also removes the road of the other. Otherwise two halves can meet.</summary>
    public bool HasOneRoad { get; init; }

    public override string Start => Write(Ends.Select(end => new[] { end }));

    public static int[][] Read(string state) => [.. state.Split(' ').Select(road => road.Select(letter => letter - First).ToArray())];
    static string Write(IEnumerable<int[]> roads) => string.Join(' ', roads.Select(road => string.Concat(road.Select(field => (char)(First + field)))));

    public static bool IsJoined(string state, int end) => state.Split(' ')[end | 1] == "";

    /// <summary>The next field in a straight line towards another one, or null if the two aren't in line.</summary>
    public int? Towards(int from, int to) =>
        from / side == to / side ? from + Math.Sign(to - from) : from % side == to % side ? from + side * Math.Sign(to - from) : null;

    IEnumerable<int> Around(int field)
    {
        if (field % side > 0) yield return field - 1;
        if (field % side < side - 1) yield return field + 1;
        if (field >= side) yield return field - side;
        if (field < side * (side - 1)) yield return field + side;
    }

    /// <summary>A road goes on to a neighbouring field, or back. A press on its own end removes it.</summary>
    public override IEnumerable<(int End, int To)> Moves(string state)
    {
        var roads = Read(state);
        foreach (var (i, road) in roads.Index())
        {
            bool isJoined = IsJoined(state, i);
            if (isJoined || road.Length > 1) yield return (i, Ends[i]);
            if (isJoined) continue;
            var twin = roads[i ^ 1];
            foreach (int next in Around(road[^1]))
                if (next == twin[^1] || LeadsBack(road, next) || !road.Contains(next) && !twin.Contains(next) && HasRoom(next)) yield return (i, next);
        }

        bool LeadsBack(int[] road, int next) => road.Length > 2 && (CutsLoops ? road[1..] : road[^2..]).Contains(next);
        bool HasRoom(int field) => roads.Count(road => road.Contains(field)) < (bridges.Contains(field) ? 2 : 1);
    }

    public override string Apply(string state, (int End, int To) move)
    {
        var (i, to) = move;
        var roads = Read(state);
        int twin = i ^ 1;
        if (to == Ends[i])
        {
            if (IsJoined(state, i)) roads[twin] = [Ends[twin]];
            roads[i] = [to];
        }
        else if (roads[i].Contains(to)) roads[i] = roads[i][..(Array.IndexOf(roads[i], to) + 1)];
        else if (roads[twin].Contains(to)) (roads[i & ~1], roads[i | 1]) = ([.. roads[i], .. roads[twin].Reverse()], []);
        else roads[i] = [.. roads[i], to];
        return Write(roads);
    }

    public override bool Solved(string state) =>
        Ends.Index().All(end => IsJoined(state, end.Index)) && Read(state).SelectMany(road => road).Distinct().Count() == side * side;
}
