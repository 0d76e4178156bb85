/// <summary>The plan of a track in nine tiles. Two tiles at a time swap places until all rails connect.
/// Only the rail at the gate may lead over the edge.</summary>
/// <param name="start">The place of each tile at the start.</param>
sealed class OnChangeCubePosGame(RoomPart part, int[] start) : SwappingGame(part, new Rails(start))
{
    ClickButton[] clickBtns;    // the tiles
    ClickButton tipsBtn;        // the rule card
    SceneObject[] gaoLiang;     // the light of each tile
    Anim[] xuanzhong;           // the frame of each tile while it is chosen

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Dovra_14_GameInfo2");
        Swap(clickBtns, "kdb_05_hui", lift: xuanzhong, seconds: .6);
    }

    protected override void Look(Numbers state)
    {
        var rails = (Rails)Rules;
        foreach (var (tile, light) in gaoLiang.Index()) light.Visible = HasStarted && rails.Joins(state, tile) || rails.Solved(state);
    }

    sealed class Rails(int[] start) : Slots(start, goal: [0, 1, 2, 3, 4, 5, 6, 7, 8])
    {
        const int Size = 3, Gate = 1;
        static readonly (int X, int Y)[] sides = [(0, -1), (1, 0), (0, 1), (-1, 0)];

        // The sides that the rails of each tile lead to: 0 up, 1 right, 2 down, 3 left.
        static readonly int[][] reaches = [[2], [0, 1], [2, 3], [0, 2], [1, 2], [0, 2, 3], [0, 1], [0, 1, 3], [0, 3]];

        public override bool Solved(Numbers state) => Enumerable.Range(0, reaches.Length).All(tile => Joins(state, tile));

        /// <summary>True if every rail of this tile continues next to it, and every neighbouring rail continues on this tile.</summary>
        public bool Joins(Numbers state, int tile)
        {
            int place = state[tile];
            for (int side = 0; side < sides.Length; side++)
            {
                var (x, y) = (place % Size + sides[side].X, place / Size + sides[side].Y);
                bool isMet = x is < 0 or >= Size || y is < 0 or >= Size
                    ? place == Gate && side == 0
                    : reaches[state.IndexOf(y * Size + x)].Contains((side + 2) % sides.Length);
                if (reaches[tile].Contains(side) != isMet) return false;
            }
            return true;
        }
    }
}
