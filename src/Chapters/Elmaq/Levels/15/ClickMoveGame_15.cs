/// <summary>Five blue and five red goats swap sides in the mountains.
/// A goat walks straight on as far as the way is free, or round one corner to the nearest meadow behind it.</summary>
/// <param name="start">The meadow of each goat, the blue ones first.</param>
sealed class ClickMoveGame_15(RoomPart part, int[] start) : SlidingGame(part, new Mountains(start))
{
    // Above the pass lie meadows 0 to 6, below it 8 to 14.
    const int Pass = 7, Blue = 5;
    static readonly int[][] ways = [[0, 1, 2, 3, 4], [5, 6], [8, 9], [10, 11, 12, 13, 14], [2, 5, Pass, 9, 12], [3, 6], [8, 11]];

    static readonly Sites paths = new(ways, [Pass]);        // without the rule about corners

    ClickButton[] tranLan;      // the blue goats
    ClickButton[] tranHong;     // the red goats
    ClickButton board;
    SceneObject[] butClickMoves;                            // the meadows
    Anim aniNoWay;                                          // a cross on a path

    protected override void Init()
    {
        HasWinSound = false;        // the goats on the bridge make their own sounds
        Solution =
        [
            (7, 7), (8, 2), (7, 8), (2, 5), (2, 3), (1, 12), (1, 7), (1, 6), (8, 9), (6, 2), (5, 1), (6, 7), (5, 5),
            (2, 0), (9, 1), (5, 2), (1, 4), (0, 12), (7, 10), (8, 11), (6, 8), (0, 5), (0, 3), (3, 12), (3, 7), (3, 6),
            (6, 7), (4, 12), (4, 8), (6, 12), (5, 9), (9, 2), (6, 14), (5, 13), (9, 12), (4, 9), (4, 5),
        ];
        var rails = Slide([.. tranLan, .. tranHong], butClickMoves.Select(meadow => meadow.Position), sizes: [50], "yek15_GameMove", board, lands: false);
        (rails.StaysChosen, rails.Choice.Misfit) = (true, Misfit.EndsChoice);
        rails.Faces = [.. tranLan.Select(_ => 1), .. tranHong.Select(_ => -1)];
    }

    /// <summary>Shows how far the goat would come: a cross marks the path that it can't take, and a goat in the way trembles, too.</summary>
    protected override void Refuse((int Piece, int Site) move)
    {
        base.Refuse(move);
        // The way leads past the other goats if possible, or else through them.
        int[] way = paths.Approach(Now, move.Piece, move.Site) ?? paths.Approach(new([Now[move.Piece]]), 0, move.Site)!;
        int end = Array.FindIndex(way, 1, meadow => !Rules.Can(Now, (move.Piece, meadow)));
        aniNoWay.Position = (butClickMoves[way[end - 1]].Position + butClickMoves[way[end]].Position) / 2;
        aniNoWay.Flash();
        if (Now.IndexOf(way[end]) is var other and >= 0) (other < Blue ? tranLan[other] : tranHong[other - Blue]).Shake();
    }

    sealed class Mountains(int[] start) : Sites(ways, start)
    {
        /// <summary>A goat only turns on the meadow next to its own.</summary>
        protected override bool CanPass(Numbers state, int goat, int from, int to) =>
            NeighboursOf(state[goat]).Contains(from) || ways.Any(way => way.Contains(state[goat]) && way.Contains(from) && way.Contains(to));

        /// <summary>True if all blue goats are above the pass and all red ones below it.</summary>
        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(goat => goat < Blue ? state[goat] < Pass : state[goat] > Pass);
    }
}
