using System.Numerics;

/// <summary>Nine blocks in grooves, three across and three down. Each block shines in the hollow with its picture.
/// The player wins when all of them shine.</summary>
/// <param name="start">The cell of each block, counted from the upper left in rows of seven.</param>
/// <param name="way">The solution: block and target cell of each move.</param>
/// <param name="slide">The sound while the player drags a block.</param>
sealed class BlockSortGame_1(RoomPart part, int[] start, int[] way, Loop slide) : SlidingGame(part, new Sites(grooves, start, hollows))
{
    const int Cells = 7; // in each row and column

    static readonly int[][] grooves = [.. Sites.Grid(Cells, Cells).Where((_, line) => line % Cells % 3 == 0)];
    static readonly int[] hollows = [0, 3, 6, 21, 24, 27, 42, 45, 48];

    ClickButton[] clickBtns; SceneObject[] gaoliang; ClickButton board;
    Vector2[] stood = [];

    protected override void Init()
    {
        Solution = [.. way.Chunk(2).Select(move => (move[0], move[1]))];
        foreach (var block in clickBtns) block.clickSnd = "kdb_31_yidongpingtu";
        Slide(clickBtns, columns: Cells, rows: Cells, "kdb_24_fangqizi", board);
        KeepMoving(_ => Listen(), isBusy: () => slide.IsOn);
    }

    void Listen()
    {
        const double Soon = .3;
        Vector2[] stand = [.. clickBtns.Select(block => block.Position)];
        slide.Volume += ((Finger.instance.IsDown && stood.Length > 0 && !stand.SequenceEqual(stood) ? 1 : 0) - slide.Volume) * Soon;
        if (slide.Volume < .02) slide.IsOn = false;
        stood = stand;
    }

    protected override void Land((int Piece, int Site) move)
    {
        if (move.Site == hollows[move.Piece]) PlayNewSound("kdb_51_fangzhi");
        else base.Land(move);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (block, light) in gaoliang.Index()) light.Visible = state[block] == hollows[block];
    }
}
