/// <summary>A map of six by six fields. The finger draws a road from each flag to its twin.</summary>
/// <param name="sheet">Which of the drawing's maps it is.</param>
/// <param name="map">The solved map: a capital for each flag, small letters for the road between two.</param>
sealed class LineXGame_14(RoomPart part, int sheet, string map) : RoadGame(part, new Roads(Side, RoadsOn(map)))
{
    const int Side = 6;

    ClickButton[] cells;
    Line[][] roads;         // for each map: one from each flag
    Anim[][] flags;         // each hangs, and flies when its road is there

    protected override void Init()
    {
        HasWinSound = false;        // the next map or the train is heard
        Join(cells, roads[sheet], flags[sheet], "crayon", "kdb_14_lineWin");
    }

    static int[][] RoadsOn(string map)
    {
        string fields = string.Concat(map.Where(char.IsLetter));
        return [.. fields.Where(char.IsUpper).Distinct().Order().Select(RoadOf)];

        int[] RoadOf(char flag)
        {
            List<int> road = [fields.IndexOf(flag)];
            while (Enumerable.Range(0, fields.Length).Where(next => char.ToUpper(fields[next]) == flag && !road.Contains(next) && IsBeside(road[^1], next)).ToList() is [var only, ..]) road.Add(only);
            return [.. road];
        }
    }

    static bool IsBeside(int one, int other) => Math.Abs(one / Side - other / Side) + Math.Abs(one % Side - other % Side) == 1;
}
