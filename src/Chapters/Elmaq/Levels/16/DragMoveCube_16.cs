/// <summary>Four long animals in pieces: a cube that is pulled takes its whole row or column along. It is won when each animal fills its row; a row that is whole lights up.</summary>
sealed class DragMoveCube_16(RoomPart part, int[] cubes) : ShiftingGame(part, new Rows(Size, Size, PlacesOf(cubes), [.. Enumerable.Range(0, Size * Size)], KindsOf(cubes)))
{
    const int Size = 4;

    ClickButton[] cubeBtn; SceneObject[] rowLights; SceneObject hollow;     // where one of the first animal's is missing

    protected override void Init()
    {
        (Solution, WinAfter, HasWinSound) = ([12, 12, 15, 0, 11, 8, 1, 9], 1.6, false);     // the wall is heard to open
        Shift(cubeBtn, "kdb_16_mutou");
    }

    protected override void Look(Numbers places)
    {
        for (int row = 0; row < Size; row++)
            rowLights[row].Active = Enumerable.Range(row * Size, Size).All(cube => places[cube] / Size == row) && (row > 0 || !hollow.Active);
    }

    /// <summary>A wave runs through the long bodies, from head to tail.</summary>
    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var (cube, piece) in cubeBtn.Index()) piece.Hop(Now[cube] % Size * 2);
    }

    static int[] PlacesOf(int[] cubes) => [.. Enumerable.Range(0, cubes.Length).Select(cube => Array.IndexOf(cubes, cube))];
    static int[] KindsOf(int[] cubes) => [.. Enumerable.Range(0, cubes.Length).Select(cube => cube / Size)];
}
