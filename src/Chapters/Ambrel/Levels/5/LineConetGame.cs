using System.Numerics;

/// <summary>Tiles with pipes. A press turns a tile by a quarter. Once the pipes lead from the tap to the drain, the water runs.</summary>
sealed class LineConetGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Pipes())
{
    const double Seconds = .6;
    const float Quarter = 90;

    ClickButton[] itemArr;
    SceneObject[] wets;     // the water in each tile

    protected override void Init()
    {
        Deal();
        LetTurn(itemArr, Act);
    }

    protected override Gesture GestureOf(int tile) => itemArr[tile];

    protected override void Sound(int tile) => PlayNewSound("lock.wheel");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, tile) in itemArr.Index()) tile.Rotation = -Quarter * state[i];
        foreach (var water in wets) water.Visible = Rules.Solved(state);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (tile, way) = Counters.Read(move);
        itemArr[tile].Raise();
        float from = -Quarter * before[tile];
        Tween.Start(itemArr[tile], Seconds, () => t => itemArr[tile].Rotation = from + way * Quarter * t * t * (3 - 2 * t)).Then(() =>
        {
            itemArr[tile].Raise(false);
            Draw(after);
            end();
        });
    }

    /// <summary>How many quarter turns each tile is off, counterclockwise.</summary>
    sealed class Pipes : Rules<Numbers, int>
    {
        const int Columns = 4, Rows = 3, Crossing = 11;

        // The cell of each tile, and the two sides where its pipe ends when the tile is turned right: 0 is the top, then clockwise.
        static readonly int[] cells = [0, 1, 2, 3, 4, 6, 7, 8, 9, 10, 11, 5];
        static readonly (int One, int Other)[] ends = [(3, 1), (3, 2), (1, 2), (2, 3), (1, 2), (0, 3), (0, 2), (0, 2), (0, 1), (3, 1), (3, 0), (0, 0)];
        static readonly Vector2[] sides = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];

        public override Numbers Start { get; } = new(new int[cells.Length]);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, cells.Length);
        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            var (tile, way) = Counters.Read(move);
            return state.With((tile, (state[tile] - way + 4) % 4));
        }

        public override bool Solved(Numbers state) => End(state) == new Vector2(0, Rows - .5f);

        /// <summary>The tiles don't depend on each other. A straight pipe fits in two positions, the crossing in all four.</summary>
        public override List<int>? SolutionFrom(Numbers from)
        {
            return [.. Enumerable.Range(0, cells.Length).SelectMany(tile => Enumerable.Repeat(tile, TurnsOf(tile)))];

            int TurnsOf(int tile) => tile == Crossing ? 0 : IsStraight(tile) ? from[tile] % 2 : from[tile];
        }

        static bool IsStraight(int tile) => (ends[tile].One + ends[tile].Other) % 2 == 0;

        /// <summary>The point to which the pipes lead from the tap, in cells from the middle of the first one.</summary>
        static Vector2 End(Numbers state)
        {
            var (cell, side) = (Vector2.Zero, 1);
            while (cell is { X: >= 0 and < Columns, Y: >= 0 and < Rows })
            {
                int tile = Array.IndexOf(cells, (int)(cell.Y * Columns + cell.X)), entry = (side + 2) % 4;
                if (tile != Crossing)
                {
                    int one = (ends[tile].One + 4 - state[tile]) % 4, other = (ends[tile].Other + 4 - state[tile]) % 4;
                    if (entry != one && entry != other) break;
                    side = entry == one ? other : one;
                }
                cell += sides[side];
            }
            return cell - sides[side] / 2;
        }
    }
}
