/// <summary>The state of a try to store the nuts.</summary>
/// <param name="Cells">The cells of the dormouse, its shadow, and each nut.</param>
/// <param name="Steps">The steps of this try.</param>
/// <param name="Past">The steps of the previous try, which the shadow repeats. Empty in the first try.</param>
/// <param name="IsStopped">True if the shadow got stuck. It then stands still until the next try.</param>
sealed record NutBoard(Numbers Cells, Numbers Steps, Numbers Past, bool IsStopped)
{
    public const int Dormouse = 0, Shadow = 1, Nuts = 2;

    public bool HasShadow => Past.Count > 0;
}

/// <summary>A dormouse pushes nuts into holes, but has only a few steps. Then the try starts again, and its shadow repeats what it did before.
/// Together they can store all nuts.</summary>
/// <param name="board">'A' is the dormouse, small letters are nuts, '*' are holes, and '@' are two hollow trees.
/// Anything that goes into one tree comes out of the other.</param>
sealed class NutRules(string board, int steps) : Rules<NutBoard, Side>
{
    readonly int[] holes = Find(board, '*'), trees = Find(board, '@');

    /// <summary>The board without holes, trees and shadow.</summary>
    public WalkingFigures Wood { get; } = new(board);

    public override NutBoard Start => new(Begun, new(), new(), false);

    Numbers Begun => new([Wood.Start[0], .. Wood.Start]);

    /// <summary>None once the last lamp is out, until the next try begins.</summary>
    public override IEnumerable<Side> Moves(NutBoard state) => Enum.GetValues<Side>().Where(side => state.Steps.Count < steps && Walked(state, side) != null);

    public override NutBoard Apply(NutBoard state, Side side) =>
        Walked(state, side)! is var after && (after.Steps.Count < steps || Solved(after)) ? after : new(Begun, new(), after.Steps, false);

    public override bool Solved(NutBoard state) => holes.All(hole => state.Cells.Skip(NutBoard.Nuts).Contains(hole));

    public override string Text(NutBoard state) => Wood.Text(new([state.Cells[0], .. state.Cells.Skip(NutBoard.Nuts)]));

    /// <summary>The state after this step, even if it is the last one. Null if the step isn't possible.</summary>
    public NutBoard? Walked(NutBoard state, Side side)
    {
        int[] cells = [.. state.Cells];
        Side? follows = state.HasShadow && !state.IsStopped ? (Side)state.Past[state.Steps.Count] : null;
        int steppedOn = follows is { } way ? Wood.Next(cells[NutBoard.Shadow], way) : -1;

        // The dormouse can't push a nut from or to the cell that the shadow steps on, nor any nut before the shadow has set out.
        bool isFree = Walk(cells, NutBoard.Dormouse, side, pushes: (from, to) =>
            !state.HasShadow || state.Steps.Count > 0 && to != state.Cells[NutBoard.Shadow] && from != steppedOn && to != steppedOn);
        if (!isFree) return null;

        bool isStopped = state.IsStopped;
        int[] before = [.. cells];
        bool isStuck = follows is { } repeated && !Walk(cells, NutBoard.Shadow, repeated, pushes: (_, to) => to != before[NutBoard.Dormouse]);
        if (isStuck) (cells, isStopped) = (before, true);
        return new(new(cells), new([.. state.Steps, (int)side]), state.Past, isStopped);
    }

    bool Walk(int[] cells, int who, Side side, Func<int, int, bool> pushes)
    {
        int to = Wood.Next(cells[who], side);
        if (to < 0 || !Push(to)) return false;
        cells[who] = Through(to);
        return cells[who] == to || Push(cells[who]); // a nut may lie in the other tree, and must be pushed out

        // Pushes one nut, or a row of two.
        bool Push(int from, bool isSecond = false)
        {
            int nut = Array.IndexOf(cells, from, NutBoard.Nuts);
            if (nut < 0) return true;
            int beyond = Wood.Next(from, side);
            if (beyond < 0 || !pushes(from, beyond)) return false;
            if (Array.IndexOf(cells, beyond, NutBoard.Nuts) >= 0 && (isSecond || !Push(beyond, isSecond: true))) return false;
            cells[nut] = Through(beyond);
            // In the other tree there is only room for one nut.
            return cells[nut] == beyond || Array.IndexOf(cells, cells[nut], NutBoard.Nuts) == Array.LastIndexOf(cells, cells[nut]);
        }
    }

    /// <summary>True if the cells are side by side. Otherwise only a tree leads from one to the other.</summary>
    public bool AreNear(int one, int other) => Enum.GetValues<Side>().Any(side => Wood.Next(one, side) == other);

    public int OtherTree(int tree) => trees[1 - Array.IndexOf(trees, tree)];

    int Through(int cell) => Array.IndexOf(trees, cell) is >= 0 and var tree ? trees[1 - tree] : cell;

    static int[] Find(string board, char sign) => [.. board.ReplaceLineEndings("").Index().Where(cell => cell.Item == sign).Select(cell => cell.Index)];
}
