
/// <summary>A map of six by six fields. The finger draws a road from each flag to its twin: none crosses another, and no field stays empty.</summary>
/// <param name="sheet">Which of the drawing's maps it is.</param>
/// <param name="map">The solved map: a capital for each flag, small letters for the road between two.</param>
sealed class LineXGame_14(RoomPart part, int sheet, string map) : PuzzleGame<string, (int From, int To)>(part, new Roads(map))
{
    const string Drawing = "crayon", Joined = "kdb_14_lineWin";

    ClickButton[] cells;
    Line[][] roads;         // for each map: one from each flag
    Anim[][] flags;         // each hangs, and flies when its road is there
    int pen = -1;

    Roads Map => (Roads)Rules;

    protected override void Init()
    {
        Pace = .1;
        Solution = [.. Map.Solution.SelectMany(road => road.Zip(road.Skip(1)))];
        foreach (var (flag, field) in flags[sheet].Zip(Map.Flags)) flag.Position = cells[field].Position;
        foreach (var cell in cells) cell.clickSnd = "none";
        cells.PullThrough(Begin, (_, field) => Follow(field));
    }

    /// <summary>A flag with a road gives it up; an end of a road goes on.</summary>
    bool Begin(int field)
    {
        if (!IsOpen) return false;
        if (Array.IndexOf(Map.Flags, field) is var flag and >= 0)
        {
            PlayNewSound("Click");
            flags[sheet][flag].Shake();
            flags[sheet][flag ^ 1].Shake();     // whom it looks for
            if (May(field, field)) Act((field, field));
        }
        pen = field;
        return true;
    }

    /// <summary>A quick finger jumps over fields: the road follows it as far as it can, but never round a corner.</summary>
    bool Follow(int field)
    {
        while (IsOpen && pen != field && Roads.Towards(pen, field) is { } next && May(pen, next))
        {
            int from = pen;
            pen = next;
            Act((from, next));
        }
        return true;
    }

    bool May(int from, int to) => Rules.Moves(Now).Contains((from, to));

    protected override Gesture GestureOf((int From, int To) step) => cells.Through(step.From, step.To);

    public override IEnumerable<Gesture> Way => [.. Now == Rules.Start ? (Gesture[])[] : [ResetButton!], .. Map.Solution.Select(road => cells.Through(road))];

    protected override void Sound((int From, int To) step) => PlayNewSound(Drawing);

    protected override void Show(string before, (int From, int To) step, string after, Action end)
    {
        Draw(after);
        foreach (var (i, flag) in flags[sheet].Index())
            if (Roads.IsJoined(after, i) && !Roads.IsJoined(before, i))
            {
                if (i % 2 == 0) PlayNewSound(Joined);
                flag.Play(from: 0);
            }
        end();
    }

    protected override void Draw(string state)
    {
        foreach (var (i, road) in Roads.Read(state).Index()) roads[sheet][i].Join(road.Select(field => cells[field]));
        foreach (var (i, flag) in flags[sheet].Index()) flag.Pose(Roads.IsJoined(state, i) ? 1 : 0);
    }

    /// <summary>A board is a word for each flag: the fields of its road, as letters. Two that have met are one, and the second flag has none.</summary>
    sealed class Roads : IRules<string, (int From, int To)>
    {
        const int Side = 6;
        const char First = '0';

        public Roads(string map)
        {
            string fields = string.Concat(map.Where(char.IsLetter));
            Flags = [.. fields.Index().Where(field => char.IsUpper(field.Item)).OrderBy(field => field.Item).Select(field => field.Index)];
            Solution = [.. Flags.Where((_, i) => i % 2 == 0).Select(flag => RoadFrom(flag, char.ToLower(fields[flag])))];
            Start = Write(Flags.Select(flag => new[] { flag }));

            int[] RoadFrom(int flag, char letter)
            {
                List<int> road = [flag];
                while (Around(road[^1]).Where(next => char.ToLower(fields[next]) == letter && !road.Contains(next)).ToList() is [var only, ..]) road.Add(only);
                return [.. road];
            }
        }

        /// <summary>Their fields, twins side by side.</summary>
        public int[] Flags { get; }

        public int[][] Solution { get; }
        public string Start { get; }

        public static int[][] Read(string state) => [.. state.Split(' ').Select(road => road.Select(letter => letter - First).ToArray())];
        static string Write(IEnumerable<int[]> roads) => string.Join(' ', roads.Select(road => string.Concat(road.Select(field => (char)(First + field)))));

        public static bool IsJoined(string state, int flag) => state.Split(' ')[flag | 1] == "";

        /// <summary>The next field on a straight way, if there is one.</summary>
        public static int? Towards(int from, int to) =>
            from / Side == to / Side ? from + Math.Sign(to - from) : from % Side == to % Side ? from + Side * Math.Sign(to - from) : null;

        static IEnumerable<int> Around(int field)
        {
            if (field % Side > 0) yield return field - 1;
            if (field % Side < Side - 1) yield return field + 1;
            if (field >= Side) yield return field - Side;
            if (field < Side * (Side - 1)) yield return field + Side;
        }

        public IEnumerable<(int From, int To)> Moves(string state)
        {
            var roads = Read(state);
            var taken = roads.SelectMany(road => road).ToHashSet();
            foreach (var (i, road) in roads.Index())
            {
                if (IsJoined(state, i) || road.Length > 1) yield return (Flags[i], Flags[i]);
                if (IsJoined(state, i)) continue;
                foreach (int next in Around(road[^1]))
                    if (!taken.Contains(next) || next == roads[i ^ 1][^1] || road.Length > 1 && next == road[^2]) yield return (road[^1], next);
            }
        }

        public string Apply(string state, (int From, int To) step)
        {
            var (from, to) = step;
            var roads = Read(state);
            int i = Array.FindIndex(roads, road => road.Contains(from)), twin = i ^ 1;
            if (from == to)     // the flag gives up its road
            {
                if (IsJoined(state, i)) (roads[i], roads[twin]) = ([Flags[i]], [Flags[twin]]);
                else roads[i] = [from];
            }
            else if (roads[i].Contains(to)) roads[i] = roads[i][..^1];
            else if (roads[twin].Contains(to)) (roads[i & ~1], roads[i | 1]) = ([.. roads[i], .. roads[twin].Reverse()], []);
            else roads[i] = [.. roads[i], to];
            return Write(roads);
        }

        public bool Solved(string state) => Flags.Index().All(flag => IsJoined(state, flag.Index)) && Read(state).Sum(road => road.Length) == Side * Side;
    }
}
