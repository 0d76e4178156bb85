using System.Numerics;

/// <summary>The player carries toy blocks from their shelves to the ground plan of a house. Each block comes down on whatever is there already.</summary>
/// <param name="goal">The place of each block in the solution, numbered as described at <see cref="BlockStacks"/>.</param>
sealed class BuildingBlockGame(RoomPart part, int[] goal) : PlacingGame(part, new BlockStacks(goal))
{
    const float Half = 46;          // half the width of a column
    const float Level = 73.6f;      // the height of a level
    const float Gap = 27.6f;        // the gaps in the ground plan
    const float Reach = 70;         // how far beside a place a block still lands there
    const float Cellar = 40;        // how far below the ground a block still lands

    ClickButton[] baseButtons; ClickButton board, window;

    protected override void Init()
    {
        (Pace, WinAfter) = (.35, 1);
        (TipsButton, GameInfoName) = (window, "Dovra_49_GameInfo9");
        Carry(baseButtons, "wisk_49_jimu", board);
    }

    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.Select(GestureOf);

    protected override bool MayTake(int block) => BlockStacks.IsFree(Now, block);

    /// <summary>A block that comes from the house and doesn't fit anywhere returns to its shelf.</summary>
    protected override void Refuse((int Piece, int Place) move)
    {
        if (Now[move.Piece] == Tray)
        {
            base.Refuse(move);
            return;
        }
        PlayNewSound("ui.no");
        Act((move.Piece, Tray));
    }

    protected override Vector2 PositionOf(int place) => board.Position + new Vector2(Across(BlockStacks.MiddleOf(place)), -Level * BlockStacks.LevelOf(place));

    static float Across(int middle) => Half * (middle - BlockStacks.Halves / 2f) + Gap * (middle < BlockStacks.House ? -1 : middle > BlockStacks.Tower ? 1 : 0);

    protected override int PlaceUnder(int block)
    {
        var at = baseButtons[block].Position - board.Position;
        int middle = BlockStacks.MiddlesFor(block).MinBy(middle => MathF.Abs(Across(middle) - at.X));
        return at.Y > Cellar || MathF.Abs(Across(middle) - at.X) > Reach ? Tray : BlockStacks.Landing(Now, block, middle).Place;
    }
}

/// <summary>Blocks on a ground plan of seven columns in three parts: two columns, four columns, one column.</summary>
/// <remarks>
/// The number of a place is its level, from 0, times 16, plus the middle of the block in half columns.
/// Blocks 0 to 3 are two columns wide and can bridge two others.
/// Small blocks need a single block below them, or stand in the middle of a wide one. The tower is two levels high. Nothing can stand on a roof.
/// </remarks>
sealed class BlockStacks(int[] goal) : Rules<Numbers, (int Block, int Place)>
{
    public const int Halves = 14;       // in half columns, the total width
    public const int House = 4;         // in half columns, where the second part starts
    public const int Tower = 12;        // in half columns, where the third part starts
    const int Row = 16, Levels = 5, Wide = 4, Tall = 12;

    static readonly int[] kinds = [0, 1, 2, 3, 4, 4, 6, 7, 8, 8, 10, 11, 12, 13];       // the two rooms are interchangeable, and so are the two gables
    static readonly int[] roofs = [8, 9, 10, 11, 13];
    static readonly int[] middles = [1, 2, 3, 5, 7, 8, 9, 11, 13], wideMiddles = [2, 6, 8, 10];

    public override Numbers Start { get; } = new([.. kinds.Select(_ => PlacingGame.Tray)]);

    public static int MiddleOf(int place) => place % Row;
    public static int LevelOf(int place) => place / Row;
    public static int[] MiddlesFor(int block) => block < Wide ? wideMiddles : middles;

    static int Reach(int block) => block < Wide ? 2 : 1;
    static int Top(Numbers state, int block) => LevelOf(state[block]) + (block == Tall ? 2 : 1);
    static IEnumerable<int> Standing(Numbers state) => Enumerable.Range(0, state.Count).Where(block => state[block] != PlacingGame.Tray);

    static bool StandsOn(Numbers state, int upper, int lower) => state[upper] != PlacingGame.Tray && LevelOf(state[upper]) == Top(state, lower)
        && Math.Abs(MiddleOf(state[upper]) - MiddleOf(state[lower])) < Reach(upper) + Reach(lower);

    /// <summary>True if no other block rests on this one.</summary>
    public static bool IsFree(Numbers state, int block) => state[block] == PlacingGame.Tray || !Standing(state).Any(other => StandsOn(state, other, block));

    /// <summary>The place where a block comes down, and whether it stays there.</summary>
    public static (int Place, bool Holds) Landing(Numbers state, int block, int middle)
    {
        int reach = Reach(block);
        // The block under each half column.
        var under = Enumerable.Range(middle - reach, reach * 2).Select(half => Standing(state)
            .Where(other => other != block && half >= MiddleOf(state[other]) - Reach(other) && half < MiddleOf(state[other]) + Reach(other))
            .Select(other => (Block: other, Top: Top(state, other))).DefaultIfEmpty((Block: -1, Top: 0)).MaxBy(other => other.Top)).ToList();
        int level = under.Max(other => other.Top);
        bool restsOnBothEnds = under[0].Top == level && under[^1].Top == level;
        bool isCarried = restsOnBothEnds && (block < Wide || under[0].Block == under[^1].Block);
        bool isOnRoof = under.Any(other => other.Top == level && roofs.Contains(other.Block));
        bool holds = level == 0 || isCarried && !isOnRoof;
        return (level * Row + middle, holds && level + (block == Tall ? 2 : 1) <= Levels);
    }

    public override IEnumerable<(int Block, int Place)> Moves(Numbers state) =>
        from block in Enumerable.Range(0, state.Count)
        where IsFree(state, block)
        from place in PlacesFor(state, block).Prepend(PlacingGame.Tray)
        select (block, place);

    static IEnumerable<int> PlacesFor(Numbers state, int block) =>
        from middle in MiddlesFor(block)
        let landing = Landing(state, block, middle)
        where landing.Holds
        select landing.Place;

    public override Numbers Apply(Numbers state, (int Block, int Place) move) => state.With(move);
    public override bool Solved(Numbers state) => state.AreAt(goal, kinds);
    public override Numbers Alike(Numbers state) => state.Alike(kinds);

    /// <summary>First takes down every wrong block and everything on top of it, then builds the house level by level.</summary>
    public override List<(int Block, int Place)> SolutionFrom(Numbers from)
    {
        HashSet<int> right = [];
        foreach (int block in Standing(from).OrderBy(block => LevelOf(from[block])))
            if (IsInPlace(block) && HasRightBase(block)) right.Add(block);

        List<(int, int)> way = [.. Standing(from).Except(right).OrderByDescending(block => LevelOf(from[block])).Select(block => (block, PlacingGame.Tray))];
        var loose = Enumerable.Range(0, from.Count).Except(right).ToList();
        foreach (var (kind, place) in goal.Index().Where(wanted => !right.Any(block => from[block] == wanted.Item)).OrderBy(wanted => LevelOf(wanted.Item)))
        {
            int block = loose.Find(block => kinds[block] == kinds[kind]);
            loose.Remove(block);
            way.Add((block, place));
        }
        return way;

        bool IsInPlace(int block) => goal.Index().Any(other => other.Item == from[block] && kinds[other.Index] == kinds[block]);
        bool HasRightBase(int block) => Standing(from).All(lower => !StandsOn(from, block, lower) || right.Contains(lower));
    }
}
