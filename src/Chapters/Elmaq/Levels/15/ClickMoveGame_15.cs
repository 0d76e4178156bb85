/// <summary>Five blue and five red goats swap sides in the mountains. A goat walks as far as the way is free, and can't pass another.</summary>
/// <param name="start">The meadow of each goat, the blue ones first.</param>
sealed class ClickMoveGame_15(RoomPart part, int[] start) : SlidingGame(part, new Mountains(start))
{
    // Above the pass lie meadows 0 to 6, below it 8 to 14.
    const int Pass = 7, Blue = 5;
    static readonly int[][] ways = [[0, 1, 2, 3, 4], [8, 9], [10, 11, 12, 13, 14], [2, 5, Pass, 9, 12], [0, 6], [8, 11]];

    ClickButton[] tranLan, tranHong; ClickButton board;     // the blue goats, the red ones, and the board under them
    SceneObject[] butClickMoves, lights;                    // the meadows, and the lights where a goat can go

    protected override void Init()
    {
        HasWinSound = false;        // the goats on the bridge make their own sounds
        Solution = [(5, 6), (6, 0), (7, 8), (2, 1), (7, 7), (3, 8), (7, 13), (8, 12), (2, 5), (6, 3), (2, 0), (3, 1), (1, 8), (8, 11), (6, 12), (3, 5), (9, 1), (3, 4), (1, 3), (8, 9), (0, 8), (6, 10), (8, 11), (9, 12), (2, 7), (1, 5), (5, 3), (1, 6), (2, 0), (0, 1), (9, 5), (7, 7), (4, 8), (7, 14), (9, 13), (5, 12), (4, 5)];
        Slide([.. tranLan, .. tranHong], butClickMoves.Select(meadow => meadow.Position), sizes: [50], "yek15_GameMove", board, lights, staysChosen: true, missEndsChoice: true, lands: false);
    }

    sealed class Mountains(int[] start) : Sites(ways, start)
    {
        /// <summary>True if all blue goats are above the pass and all red ones below it.</summary>
        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(goat => goat < Blue ? state[goat] < Pass : state[goat] > Pass);
    }
}
