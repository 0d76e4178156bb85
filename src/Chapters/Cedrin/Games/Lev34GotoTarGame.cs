using System.Numerics;

/// <summary>Two buttons slide over a lid until a patch, the edge or each other stops them. The big one must come to rest in the buttonhole.</summary>
/// <remarks>A press chooses one and shows where it can go; who pulls it needs no arrow.</remarks>
sealed class Lev34GotoTarGame(RoomPart part) : BlockGame(part, new SlidingBlocks(lid, buttonhole, isFar: true))
{
    const string lid = """
        #..A#B..#
        ......#..
        .#.......
        .....#...
        #.#.....#
        #.......#
        """;
    const string buttonhole = """
        .........
        .........
        .........
        .........
        .....A...
        .........
        """;
    const float Cell = 90;

    ClickButton[] itemArr, arrows;      // arrows: up, right, down, left
    int chosen = -1;

    protected override void Init()
    {
        Slide(itemArr, first: new(200, 141), Cell, "wood.slide");
        foreach (var (i, button) in itemArr.Index())
            button.onDown += () =>
            {
                if (!IsOpen) return;
                chosen = i;
                Look(Now);
            };
        foreach (var (side, arrow) in arrows.Index()) arrow.onDown += () => Act((chosen, (Side)side));
    }

    public override void ResetAll(bool isInstant)
    {
        chosen = -1;
        base.ResetAll(isInstant);
    }

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        chosen = move.Piece;
        foreach (var arrow in arrows) arrow.Active = false;
        base.Show(before, move, after, end);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, arrow) in arrows.Index())
        {
            var side = (Side)i;
            arrow.Active = IsOn && !Rules.Solved(state) && chosen >= 0 && Rules.Moves(state).Contains((chosen, side));
            if (arrow.Active) arrow.Position = PositionOf(chosen, state[chosen]) + Cell * new Vector2(side.Way.X, side.Way.Y);
        }
    }
}
