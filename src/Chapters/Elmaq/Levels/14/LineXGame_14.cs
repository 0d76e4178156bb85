/// <summary>A map of six by six fields. The player draws a road from each flag to its twin.</summary>
/// <param name="sheet">The number of the map in the drawing.</param>
/// <param name="map">The solved map: a capital letter for each flag, and small letters for the road between two flags.</param>
sealed class LineXGame_14(RoomPart part, int sheet, string map) : RoadGame(part, new Roads(Side, RoadsOn(map)))
{
    const int Side = 6;

    ClickButton[] cells;
    Line[][] roads;         // for each map, one road for each pair of flags
    Anim[][] flags;         // each flag hangs until its road is complete, then it flies

    protected override void Init()
    {
        HasWinSound = false;        // the next map or the train makes its own sound
        Join(cells, roads[sheet], flags[sheet], "crayon", "kdb_14_lineWin");
    }

    static int[][] RoadsOn(string map)
    {
        string fields = string.Concat(map.Where(char.IsLetter));
        return [.. fields.Where(char.IsUpper).Distinct().Order().Select(RoadOf)];

        int[] RoadOf(char flag)
        {
            List<int> road = [fields.IndexOf(flag)];
            while (Enumerable.Range(0, fields.Length).FirstOrDefault(IsNext, -1) is >= 0 and var next) road.Add(next);
            return [.. road];

            bool IsNext(int field) => char.ToUpper(fields[field]) == flag && !road.Contains(field) && IsBeside(road[^1], field);
        }
    }

    static bool IsBeside(int one, int other) => Math.Abs(one / Side - other / Side) + Math.Abs(one % Side - other % Side) == 1;
}
