using System.Numerics;

/// <summary>Two garden paths on painted belts, in windows one below the other. The player drags the belts sideways, and they go round and round.
/// Where a path leaves a window, it must go on in the next one.</summary>
/// <param name="ups">Where a path enters each piece of garden at the top: 1 left, 2 in the middle, 3 right, 13 left and right.</param>
/// <param name="downs">Where a path leaves each piece at the bottom.</param>
/// <param name="ends">Where each path comes from the frame, and where it goes back into it.</param>
/// <param name="start">The piece in each window at first.</param>
sealed class GotoMc18_47_PuzzleGame(RoomPart part, int[] ups, int[] downs, int[][] ends, int[] start)
    : NotchGame(part, new GotoMc18_47_PuzzleGame.Belts(ups, downs, ends, start))
{
    const float PieceWidth = 180;

    ClickButton[] btns; SceneObject[] cubeObj; SceneObject joined;

    protected override void Init() => Pull(btns, _ => new(-PieceWidth, 0), "sarn_chilun0", round: ups.Length);

    /// <summary>A tap near an arrow moves the belt where it points; the right arrow brings the previous piece.</summary>
    protected override int? WayOfTap(ClickButton belt) => belt.FromScreen(Finger.instance.Position).X < 0 ? 1 : -1;

    protected override void DrawAt(IReadOnlyList<float> at)
    {
        foreach (var (belt, pieces) in at.Index())
        {
            float along = QVTool.Math.StandardValue(pieces, 0, ups.Length) * PieceWidth;
            cubeObj[belt].Position = cubeObj[belt].Home - new Vector2(along, 0);
        }
    }

    /// <summary>All windows shine when both paths are joined. Before that, only the paths themselves show what fits.</summary>
    protected override void Look(Numbers state) => joined.Visible = Rules.Solved(state);

    /// <summary>The state is the piece in each window.</summary>
    sealed class Belts(int[] ups, int[] downs, int[][] ends, int[] start) : Rules<Numbers, (int Piece, int To)>
    {
        const int Longest = 3; // the most pieces that a single drag moves in a shown solution

        readonly int inColumn = start.Length / ends.Length;

        public override Numbers Start { get; } = new(start);

        public override IEnumerable<(int Piece, int To)> Moves(Numbers state) =>
            from belt in Enumerable.Range(0, state.Count) from piece in Enumerable.Range(0, ups.Length) where piece != state[belt] select (belt, piece);

        public override Numbers Apply(Numbers state, (int Piece, int To) move) => state.With(move);

        public override bool Solved(Numbers state) => state.Chunk(inColumn).Zip(ends).All(column => IsJoined(column.First, column.Second));

        /// <summary>Chooses the path for each column that needs the fewest drags.</summary>
        public override List<(int Piece, int To)> SolutionFrom(Numbers from) =>
            [.. ends.SelectMany((end, column) => Paths(end, []).Select(path => Pulls(from, path, column * inColumn)).MinBy(pulls => pulls.Count)!)];

        List<(int Piece, int To)> Pulls(Numbers from, int[] path, int first)
        {
            var pulls = new List<(int, int)>();
            foreach (var (i, piece) in path.Index())
            {
                int left = Round(piece - from[first + i]);
                if (left > ups.Length / 2) left -= ups.Length;
                while (left != 0)
                {
                    left -= Math.Clamp(left, -Longest, Longest);
                    pulls.Add((first + i, Round(piece - left)));
                }
            }
            return pulls;
        }

        IEnumerable<int[]> Paths(int[] end, int[] begun) => begun.Length == inColumn ? [begun]
            : Enumerable.Range(0, ups.Length).Select(piece => (int[])[.. begun, piece]).Where(path => IsJoined(path, end)).SelectMany(path => Paths(end, path));

        /// <summary>True if each piece continues the path of the one above it. The last piece in a column must also fit the frame.</summary>
        bool IsJoined(int[] path, int[] end)
        {
            int way = end[0];
            foreach (int piece in path)
            {
                if (ups[piece] != way) return false;
                way = downs[piece];
            }
            return path.Length < inColumn || way == end[1];
        }

        int Round(int piece) => (piece % ups.Length + ups.Length) % ups.Length;
    }
}
