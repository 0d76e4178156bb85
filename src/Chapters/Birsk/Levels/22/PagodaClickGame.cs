/// <summary>Six moons on the roof of a little pagoda. There is a ring of hollows, and one in the middle that touches all the others.
/// The moons slide until they wax and wane round the ring.</summary>
/// <param name="start">The hollow of each moon at first.</param>
/// <param name="goal">The hollow where each moon belongs.</param>
sealed class PagodaClickGame(RoomPart part, int[] start, int[] goal) : SlidingGame(part, new Sites(touching, start, goal))
{
    static readonly int[][] touching = [[0, 1, 2, 3, 4, 5, 0], [0, 6, 3], [1, 6, 4], [2, 6, 5]];

    ClickButton[] bullet; SceneObject[] places;

    protected override void Init() => Slide(bullet, places.Select(place => place.Position), sizes: [60], "piece.slide");
}
