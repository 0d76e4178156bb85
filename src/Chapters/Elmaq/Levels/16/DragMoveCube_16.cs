/// <summary>Four long animals in pieces. A dragged cube takes its whole row or column along. A complete animal lights up its row, and the game is won when all four are complete.</summary>
sealed class DragMoveCube_16(RoomPart part, int[] cubes) : ShiftingGame(part, new Rows(Size, Size, PlacesOf(cubes), [.. Enumerable.Range(0, Size * Size)], KindsOf(cubes)))
{
    const int Size = 4;

    ClickButton[] cubeBtn; SceneObject[] rowLights; SceneObject hollow;     // the place of the first animal's missing cube

    protected override void Init()
    {
        (Solution, WinAfter, HasWinSound) = ([12, 12, 15, 0, 11, 8, 1, 9], 1.6, false);     // the wall makes its own sound when it opens
        Shift(cubeBtn, "kdb_16_mutou");
    }

    protected override void Look(Numbers places)
    {
        for (int row = 0; row < Size; row++)
            rowLights[row].Active = Enumerable.Range(row * Size, Size).All(cube => places[cube] / Size == row) && (row > 0 || !hollow.Active);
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
