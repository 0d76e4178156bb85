using System.Numerics;

/// <summary>The strips of a book lie in a heap. Each has its own place in the row, where a long picture runs across all of them.</summary>
/// <remarks>A strip from the heap goes to a free place. A strip in the row can also go to a taken one, and the two swap.</remarks>
sealed class BookStrips(int strips) : Rules<Numbers, (int Strip, int Place)>
{
    const int Heap = PlacingGame.Tray;

    public override Numbers Start { get; } = new([.. Enumerable.Repeat(Heap, strips)]);

    public override IEnumerable<(int Strip, int Place)> Moves(Numbers row) =>
        from strip in Enumerable.Range(0, strips)
        from place in Enumerable.Range(0, strips)
        where row[strip] != place && (row[strip] != Heap || row.IndexOf(place) < 0)
        select (strip, place);

    public override Numbers Apply(Numbers row, (int Strip, int Place) move)
    {
        int other = row.IndexOf(move.Place);
        var after = row.With(move);
        return other < 0 ? after : after.With((other, row[move.Strip]));
    }

    public override bool Solved(Numbers row) => row.Index().All(strip => strip.Item == strip.Index);

    /// <summary>First come the strips in the row, because they may be in the places of strips from the heap.</summary>
    public override List<(int Strip, int Place)> SolutionFrom(Numbers row)
    {
        var way = new List<(int Strip, int Place)>();
        while (!Solved(row))
        {
            int next = Enumerable.Range(0, strips).Where(strip => row[strip] != strip).MaxBy(strip => row[strip] != Heap);
            way.Add((next, next));
            row = Apply(row, way[^1]);
        }
        return way;
    }
}

sealed class ZhuJianGame(RoomPart part) : PlacingGame(part)
{
    const double SlideSeconds = .5;

    ClickButton[] items; SceneObject[] places;

    protected override void Init()
    {
        Rules = new BookStrips(items.Length);
        Carry(items, "wood.tap", seconds: SlideSeconds);
    }

    protected override Vector2 PositionOf(int place) => places[place].Home;

    protected override int PlaceUnder(int piece)
    {
        var open = Enumerable.Range(0, places.Length).Where(place => Now[piece] != Tray || Now.IndexOf(place) < 0);
        return open.MinBy(place => Math.Abs(places[place].Home.X - items[piece].Position.X));
    }

    /// <summary>A strip stands upright while the player drags it.</summary>
    protected override void Over(int piece) => items[piece].Rotation = 0;

    protected override void Look(Numbers row)
    {
        foreach (var (i, strip) in items.Index()) strip.Rotation = row[i] == Tray ? i * 29 % 50 - 25 : 0;
    }

    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.Select(GestureOf);

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        int other = before.IndexOf(move.Place);
        if (other >= 0) items[other].MoveTo(PositionOf(after[other]), SlideSeconds);
        base.Show(before, move, after, end);
    }
}
