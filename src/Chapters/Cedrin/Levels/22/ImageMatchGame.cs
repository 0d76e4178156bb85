/// <summary>Ten stones in eleven hollows: five with a hare, five with a hedgehog. A stone slides into the free hollow next to it.
/// All must end up on footprints of their kind.</summary>
sealed class ImageMatchGame(RoomPart part) : SlidingGame(part, new Footprints())
{
    ClickButton[] btns; SceneObject[] hollows;

    protected override void Init()
    {
        Deal(Footprints.Scattered);
        Slide(btns, hollows.Select(hollow => hollow.Position), sizes: [48], "stone.press", seconds: .4);
    }

    /// <summary>Hollows 0 to 4 belong to the hares, 6 to 10 to the hedgehogs. The middle one stays free.</summary>
    sealed class Footprints() : Sites(grooves, start: home, home, kinds: [1, 1, 1, 1, 1, 2, 2, 2, 2, 2])
    {
        const int Hollows = 11, Keyhole = 5, MostAtHome = 4;

        static readonly int[] home = [0, 1, 2, 3, 4, 6, 7, 8, 9, 10];
        static readonly int[][] grooves =
        [
            [0, 1], [0, 2], [1, 2], [1, 5], [1, 6], [2, 3], [2, 4], [3, 4], [4, 5], [4, 9], [5, 6], [5, 9], [6, 7], [6, 8], [7, 8], [8, 9], [8, 10], [9, 10],
        ];

        protected override bool CanPass(Numbers state, int piece, int from, int to) => from == state[piece];

        static bool IsHome(int stone, int hollow) => hollow != Keyhole && hollow < Keyhole == stone < Keyhole;

        /// <summary>A random hollow for each stone. Only a few stones may already be right.</summary>
        public static Numbers Scattered()
        {
            int[] deal;
            do deal = [.. QVTool.Random.sort(Enumerable.Range(0, Hollows).ToArray()).Take(Hollows - 1)];
            while (deal.Index().Count(stone => IsHome(stone.Index, stone.Item)) > MostAtHome);
            return new(deal);
        }
    }
}
