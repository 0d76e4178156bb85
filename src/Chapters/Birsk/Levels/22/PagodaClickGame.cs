/// <summary>Six moons on a round lid: a ring of hollows and one in the middle, which all others touch. They slide until the moon waxes and wanes round the ring.</summary>
sealed class PagodaClickGame(RoomPart part, int[] start) : SlidingGame(part, new Sites(touching, start, goal: [0, 1, 2, 3, 4, 5]))
{
    static readonly int[][] touching = [[0, 1, 2, 3, 4, 5, 0], [0, 6, 3], [1, 6, 4], [2, 6, 5]];

    ClickButton[] discs; SceneObject[] places;

    protected override void Init() => Slide(discs, places.Select(place => place.Position), sizes: [60], "piece.slide");
}
