/// <summary>Seven records overlap, with a peg wherever rims meet. A tap turns a record by one peg, with all that stands on it. All stars belong on the golden rings.</summary>
/// <param name="stars">The pegs of the stars at first; notes stand on all others.</param>
/// <param name="golden">The pegs with a golden ring.</param>
sealed class TurntableGame(RoomPart part, int[] stars, int[] golden) : TurningGame(part, new Turntables(StarsFirst(stars), StarsFirst(golden), records, StarsFirst(stars, peg => 0, peg => 1)))
{
    // The pegs of each record, clockwise: first the outer ones, then the one in the middle.
    static readonly int[][] records =
        [[0, 1, 2, 3, 4, 5], [6, 7, 8, 9, 2, 1], [8, 10, 11, 12, 13, 9], [13, 12, 14, 15, 16, 17], [18, 17, 16, 19, 20, 21], [4, 3, 18, 21, 22, 23], [2, 9, 13, 17, 18, 3]];
    const int Pegs = 24;

    ClickButton[] baseButtons; SceneObject[] btnObjItem, allTurntableItem, pegs, shines;

    protected override void Init()
    {
        Solution = [2, 2, 1, 1, 2, 2, 1, 1, 6, 5, 5, 5, 4, 4, 3, 3, 4, 4];
        Turn(baseButtons, allTurntableItem, pegs.Select(peg => peg.Position), "wisk_game32", seconds: .4, discs: btnObjItem);
    }

    /// <summary>A ring shines while a star stands on it.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (ring, light) in shines.Index()) light.Active = state.Take(stars.Length).Contains(golden[ring]);
        Shining(shines.Count(light => light.Active), "ui.right");
    }

    static int[] StarsFirst(int[] stars) => StarsFirst(stars, peg => peg, peg => peg);

    static int[] StarsFirst(int[] stars, Func<int, int> star, Func<int, int> note) => [.. stars.Select(star), .. Enumerable.Range(0, Pegs).Except(stars).Select(note)];
}
