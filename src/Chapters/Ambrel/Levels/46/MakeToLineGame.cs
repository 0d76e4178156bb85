/// <summary>A sheet of ice in 23 pieces, each with a bit of a ribbon. Tap two and they change places; from the stone on the light runs as far as the ribbon does.</summary>
sealed class MakeToLineGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 23, kinds))
{
    const int Astray = 14;              // so many lie in a wrong place at first

    static readonly int[] goal = [.. Enumerable.Range(0, 23)];                                // along the ribbon
    static readonly int[] kinds = [.. goal.Select(piece => piece == 13 ? 7 : piece)];     // two are drawn alike

    ClickButton[] itemArr; SceneObject[] lights;

    protected override void Init()
    {
        Deal(Mixed);
        Swap(itemArr, "ice.slide");
    }

    /// <summary>Some pieces move on in a ring, so none of them is at home.</summary>
    static Numbers Mixed()
    {
        int[] places = [.. goal], astray = [.. goal.OrderBy(_ => QVTool.Random.Range(0, int.MaxValue)).Take(Astray)];
        foreach (var (i, piece) in astray.Index()) places[piece] = astray[(i + 1) % Astray];
        return new(places);
    }

    protected override void Look(Numbers state)
    {
        int lit = IsOn || IsSolved ? goal.TakeWhile(place => kinds[state.IndexOf(place)] == kinds[place]).Count() : 0;
        foreach (var (piece, light) in lights.Index()) light.Active = state[piece] < lit;
    }
}
