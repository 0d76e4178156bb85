/// <summary>Four snowflakes slide over a frozen pane until ice or another flake stops them. All must stop in the clear step in the middle.</summary>
sealed class MoveSnowflakeToGroove(RoomPart part) : ArrowBlockGame(part, new SlidingBlocks(pane, groove, isFar: true))
{
    const string pane = """
        #########
        #.A.....#
        #.......#
        #..#..B.#
        #.C..#..#
        #.......#
        #.....D.#
        #########
        """;
    const string groove = """
        .........
        .........
        .........
        ....**...
        ...**....
        .........
        .........
        .........
        """;

    static readonly int[] clear = [.. groove.Replace("\n", "").Index().Where(cell => cell.Item == '*').Select(cell => cell.Index)];

    ClickButton[] btns, arrows, lands; SceneObject[] shines;

    protected override void Init()
    {
        Solution =
        [
            (0, Side.Right), (1, Side.Left), (3, Side.Left), (1, Side.Down), (3, Side.Right), (1, Side.Up),
            (0, Side.Left), (0, Side.Down), (2, Side.Right), (1, Side.Down), (3, Side.Up),
        ];
        Slide(btns, arrows, "pvr_xuehuayidong");
        lands.WhenPressed(side => Act((Chosen, (Side)side)));
    }

    protected override void Look(Numbers flakes)
    {
        base.Look(flakes);
        Shine(flakes);
        foreach (var (i, land) in lands.Index())
        {
            land.Visible = arrows[i].Visible;
            if (land.Visible) land.Position = PlaceOf(Rules.Apply(flakes, (Chosen, (Side)i))[Chosen]);
        }
    }

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        Shine(before.Intersect(after));
        foreach (var mark in lands) mark.Visible = false;
        base.Show(before, move, after, end);
        Unchoose();         // the player chooses a flake for each slide
    }

    /// <summary>A clear cell shines while a flake is on it.</summary>
    void Shine(IEnumerable<int> covered)
    {
        foreach (var (cell, shine) in clear.Zip(shines)) shine.Visible = covered.Contains(cell);
    }
}
