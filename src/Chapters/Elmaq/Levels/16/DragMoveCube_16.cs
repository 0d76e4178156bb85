/// <summary>Four long animals in pieces. A dragged cube takes its whole row or column along.
/// The game is won when each animal fills its own row, its cubes in any order.</summary>
sealed class DragMoveCube_16(RoomPart part, int[] cubes)
    : ShiftingGame(part, new Rows(Size, Size, PlacesOf(cubes), [.. Enumerable.Range(0, Size * Size)], KindsOf(cubes)))
{
    const int Size = 4;

    ClickButton[] cubeBtn;

    protected override void Init()
    {
        (Solution, WinAfter, HasWinSound) = ([12, 12, 15, 0, 11, 8, 1, 9], 1.6, false);     // the wall makes its own sound when it opens
        Shift(cubeBtn, "kdb_16_mutou");
    }

    /// <summary>Sends a wave through the long bodies, from head to tail.</summary>
    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (cube, piece) in cubeBtn.Index()) piece.Hop(Now[cube] % Size * 2);
    }

    static int[] PlacesOf(int[] cubes) => [.. Enumerable.Range(0, cubes.Length).Select(cube => Array.IndexOf(cubes, cube))];
    static int[] KindsOf(int[] cubes) => [.. Enumerable.Range(0, cubes.Length).Select(cube => cube / Size)];
}
