namespace Latchlight;

/// <summary>The player draws roads from field to field, until each end is joined to its twin and the whole map is full.</summary>
public abstract class RoadGame(RoomPart part, Roads map) : PuzzleGame<string, (int End, int To)>(part, map)
{
    const int None = -1;

    IReadOnlyList<ClickButton> fields = [];
    IReadOnlyList<Line> roads = [];
    IReadOnlyList<Anim> ends = [];
    string drawing = "", joined = "";
    int drawn = None; // the end whose road the player is drawing

    private protected override string? MissingCall => fields.Count == 0 ? nameof(Join) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="fields">Row by row.</param>
    /// <param name="roads">One for each end.</param>
    /// <param name="ends">Twins next to each other. The clip of an end shows that its road is complete.</param>
    /// <param name="drawing">Plays at each field that a road reaches.</param>
    /// <param name="joined">Plays when two ends are joined.</param>
    protected void Join(ClickButton[] fields, Line[] roads, Anim[] ends, string drawing, string joined)
    {
        (this.fields, this.roads, this.ends, this.drawing, this.joined) = (fields, roads, ends, drawing, joined);
        Pace = .1;
        Solution = [.. map.Solution.SelectMany((road, pair) => road.Skip(1).Select(field => (pair * 2, field)))];
        foreach (var (end, field) in ends.Zip(map.Ends)) end.Position = fields[field].Position;
        foreach (var field in fields) field.clickSnd = "none";
        fields.PullThrough(Begin, (_, field) => Follow(field));
    }

    /// <summary>Pressing an end removes its road. Pressing the tip of an unfinished road continues it.</summary>
    bool Begin(int field)
    {
        if (!IsOpen) return false;
        drawn = Array.IndexOf(map.Ends, field);
        if (drawn == None)
        {
            drawn = Array.FindIndex(Roads.Read(Now), road => road.Length > 1 && road[^1] == field);
            return drawn != None && !Roads.IsJoined(Now, drawn);
        }
        PlayNewSound("Click");
        ends[drawn].Shake();
        ends[drawn ^ 1].Shake(); // the end that it must reach
        if (May(field)) Act((drawn, field));
        int twin = drawn ^ 1;
        if (map.HasOneRoad && map.Moves(Now).Contains((twin, map.Ends[twin]))) Act((twin, map.Ends[twin]));
        return true;
    }

    /// <summary>A quick finger skips fields. The road follows it as far as it can in a straight line, but never round a corner.</summary>
    bool Follow(int field)
    {
        while (IsOpen && !Roads.IsJoined(Now, drawn) && Tip(drawn) is var tip && tip != field && map.Towards(tip, field) is { } next)
        {
            if (!May(next) || IsLoop(next))
            {
                if (next == field) Refuse((drawn, next)); // once, not again for each field beyond it
                break;
            }
            Act((drawn, next));
        }
        return true;
    }

    /// <summary>Shakes the road that is in the way, together with its ends.</summary>
    protected override void Refuse((int End, int To) move)
    {
        PlayNewSound("ui.no");
        foreach (var (i, road) in Roads.Read(Now).Index())
        {
            if (!road.Contains(move.To)) continue;
            roads[i].Shake();
            foreach (var (end, field) in map.Ends.Index())
                if (road.Contains(field)) ends[end].Shake();
        }
    }

    /// <summary>True if the road has come round to its own end and must stop there.</summary>
    bool IsLoop(int next) => !map.CutsLoops && next == map.Ends[drawn] && Roads.Read(Now)[drawn].Length > 2;

    int Tip(int end) => Roads.Read(Now)[end][^1];

    bool May(int field) => map.Moves(Now).Contains((drawn, field));

    protected override Gesture GestureOf((int End, int To) move) => move.To == map.Ends[move.End] ? fields[move.To] : fields.Through(Tip(move.End), move.To);

    public override IEnumerable<Gesture> SolvingGestures =>
        [.. Now == map.Start ? (Gesture[])[] : [ResetButton!], .. map.Solution.Select(road => fields.Through(road))];

    protected override void Sound((int End, int To) move) => PlayNewSound(drawing);

    protected override void Show(string before, (int End, int To) move, string after, Action end)
    {
        Draw(after);
        foreach (var (i, sign) in ends.Index())
            if (Roads.IsJoined(after, i) && !Roads.IsJoined(before, i))
            {
                if (i % 2 == 0) PlayNewSound(joined);
                sign.Play(from: 0);
            }
        end();
    }

    protected override void Draw(string state)
    {
        foreach (var (i, road) in Roads.Read(state).Index()) roads[i].Join(road.Select(field => fields[field]));
        foreach (var (i, end) in ends.Index()) end.Pose(Roads.IsJoined(state, i) ? 1 : 0);
    }
}
