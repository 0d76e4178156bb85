/// <summary>Five panes of glass change places until their colours make a star. Its outline is scratched into the wheel.</summary>
sealed class MatchQishiColGame(RoomPart part) : SwappingGame(part, new Slots(Mixed(), goal: [0, 1, 2, 3, 4]))
{
    ClickButton[] itemArr;

    protected override void Init() => Swap(itemArr, "glass.put", places: [.. itemArr.Select(pane => pane.Home)]);

    /// <summary>All move on in a ring, so none of them is at home.</summary>
    static int[] Mixed()
    {
        int[] ring = [.. Enumerable.Range(0, 5).OrderBy(_ => QVTool.Random.Range(0, int.MaxValue))], places = new int[ring.Length];
        foreach (var (i, pane) in ring.Index()) places[pane] = ring[(i + 1) % ring.Length];
        return places;
    }
}
