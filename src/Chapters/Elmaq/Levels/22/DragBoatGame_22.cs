/// <summary>A washtub. When the player tilts it, all boats and bottles drift by one field. Each boat must lie at the pier under its own flag.
/// The bottles are only in the way.</summary>
sealed class DragBoatGame_22(RoomPart part) : WalkingGame(part, new WalkingFigures(tub, pier))
{
    // Boats A to D, bottles E and F.
    const string tub = """
        #..D..#
        ...E.#.
        .#..B..
        ..A.F..
        .#.C...
        #.....#
        """;
    const string pier = """
        .......
        ......A
        ......C
        ......D
        ......B
        .......
        """;
    const double TurnSeconds = .2;

    ClickButton water; ClickButton[] arrows; SceneObject[] clickBtns, hulls;

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the draining tub follows
        SecondsPerCell = .5;        // boats drift slowly
        Solution =
        [
            Side.Right, Side.Up, Side.Up, Side.Down, Side.Down, Side.Left, Side.Left, Side.Left, Side.Right, Side.Down, Side.Right, Side.Right,
            Side.Up, Side.Right, Side.Up, Side.Left, Side.Down, Side.Left, Side.Up, Side.Up, Side.Right, Side.Right, Side.Right, Side.Up,
            Side.Down, Side.Down, Side.Right, Side.Left, Side.Up, Side.Down, Side.Down, Side.Right, Side.Right, Side.Up, Side.Right,
        ];
        Walk(clickBtns, "kdb_22_xiaochuanyidong", arrows);
        // The player can also tilt the tub by dragging a boat or the water. One drag tilts it once, however long it is.
        water.clickSnd = "none";
        water.Swipe(CellSize, () => IsOpen, side =>
        {
            Act(side);
            return false;
        }, once: true);
    }

    // The bows point to the pier, both at the start and when the game is solved.
    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var hull in hulls)
        {
            hull.StopTweens();
            hull.Rotation = 90;
        }
    }

    // Turns each boat in the direction in which it drifts.
    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        foreach (var (i, hull) in hulls.Index())
            if (before[i] != after[i]) hull.TurnTo((int)side * 90, TurnSeconds);
        base.Show(before, side, after, end);
    }
}
