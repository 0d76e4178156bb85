using System.Numerics;

/// <summary>Flat shapes of wood on a board of round and square pegs. Each has holes for those that it covers, and lies only where all of them fit; it is won when all ten do.</summary>
/// <param name="pegs">The kind of each peg, row by row.</param>
/// <param name="cells">For each shape the pegs that it covers in the solved board, its first one first. Their kinds are those of its holes.</param>
sealed class BuildingBlockGame(RoomPart part, int[] pegs, int[][] cells) : PlacingGame(part, new Board(pegs, cells))
{
    const float Cell = 78, Reach = 60;
    static readonly Vector2 first = new(367, 92);

    ClickButton[] blocks;

    protected override void Init()
    {
        (Solution, Pace) = ([.. cells.Select((covered, block) => (block, covered[0]))], .5);
        Carry(blocks, "wisk_49_jimu");
        foreach (var block in blocks)
            block.onDown += () =>
            {
                if (!IsOn) block.Shake();       // some are missing
            };
    }

    protected override Vector2 PositionOf(int place) => first + Cell * new Vector2(place % Board.Columns, place / Board.Columns);

    /// <summary>The nearest peg, if the whole shape fits there.</summary>
    protected override int PlaceUnder(int block)
    {
        int nearest = Enumerable.Range(0, pegs.Length).MinBy(place => Vector2.Distance(PositionOf(place), blocks[block].Position));
        return Vector2.Distance(PositionOf(nearest), blocks[block].Position) < Reach && ((Board)Rules).Fits(Now, block, nearest) ? nearest : Tray;
    }

    /// <summary>Its state is the peg under the first hole of each shape.</summary>
    sealed class Board(int[] pegs, int[][] cells) : IRules<Numbers, (int Block, int Place)>
    {
        public const int Columns = 8;

        public Numbers Start { get; } = new([.. cells.Select(_ => Tray)]);

        /// <summary>The pegs that a shape covers; -1 for one beyond the board's edge.</summary>
        IEnumerable<int> Covered(int block, int place) => cells[block].Select(cell =>
        {
            int x = place % Columns + cell % Columns - cells[block][0] % Columns, y = place / Columns + cell / Columns - cells[block][0] / Columns;
            return x is >= 0 and < Columns && y >= 0 && y < pegs.Length / Columns ? x + y * Columns : -1;
        });

        public bool Fits(Numbers state, int block, int place)
        {
            var taken = state.Index().Where(other => other.Index != block && other.Item != Tray).SelectMany(other => Covered(other.Index, other.Item)).ToHashSet();
            return Covered(block, place).Zip(cells[block]).All(hole => hole.First >= 0 && pegs[hole.First] == pegs[hole.Second] && !taken.Contains(hole.First));
        }

        public IEnumerable<(int Block, int Place)> Moves(Numbers state) =>
            from block in Enumerable.Range(0, cells.Length)
            from place in Enumerable.Range(Tray, pegs.Length + 1)
            where place == Tray || Fits(state, block, place)
            select (block, place);

        public Numbers Apply(Numbers state, (int Block, int Place) move) => state.With(move);

        public bool Solved(Numbers state) => state.IndexOf(Tray) < 0;
    }
}
