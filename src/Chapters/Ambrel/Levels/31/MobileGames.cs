/// <summary>The player swaps brushes until the worm on their handles is whole.</summary>
sealed class MobileGames(RoomPart part) : SwappingGame(part, new Slots(places, goal: [0, 1, 2, 3, 4, 5]))
{
    static readonly int[] places = [.. Enumerable.Range(0, Ambrel_31.brushes.Length).Select(brush => Array.IndexOf(Ambrel_31.brushes, brush))];

    ClickButton[] games;

    protected override void Init() => Swap(games, "tnf_brush", seconds: .2).Reach = 96;     // the distance between two brushes
}
