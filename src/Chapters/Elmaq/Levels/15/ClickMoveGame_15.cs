/// <summary>Five blue and five red goats change sides in the mountains. They walk as far as the way is free, and none passes another.</summary>
/// <param name="start">The meadow of each goat, the blue ones first.</param>
sealed class ClickMoveGame_15(RoomPart part, int[] start) : SlidingGame(part, new Mountains(start))
{
    // Above the pass lie meadows 0 to 6, below it 8 to 14.
    const int Pass = 7, Blue = 5;
    static readonly int[][] ways = [[0, 1, 2, 3, 4], [5, 6], [8, 9], [10, 11, 12, 13, 14], [2, 5, Pass, 9, 12], [3, 6], [8, 11]];

    ClickButton[] tranLan, tranHong; ClickButton board;     // the blue goats, the red ones
    SceneObject[] butClickMoves, lights;                    // the meadows, and what shines where a goat can go

    protected override void Init()
    {
        HasWinSound = false;        // the goats are heard to pass
        Solution = [(8, 8), (2, 3), (1, 6), (0, 12), (8, 10), (7, 11), (6, 8), (5, 5), (2, 0), (9, 1), (5, 2), (1, 4), (0, 3), (3, 6), (6, 5), (4, 8), (6, 14), (5, 13), (9, 12), (4, 1)];
        Slide([.. tranLan, .. tranHong], butClickMoves.Select(meadow => meadow.Position), sizes: [50], "yek15_GameMove", board, lights, staysChosen: true, missEndsChoice: true);
    }

    sealed class Mountains(int[] start) : Sites(ways, start)
    {
        /// <summary>All blue goats are above the pass, all red ones below it.</summary>
        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(goat => goat < Blue ? state[goat] < Pass : state[goat] > Pass);
    }
}
