/// <summary>Four shields in a square, with four studs on each.
/// A tap turns a shield by a quarter, and a tap on the rivet between two shields swaps the studs that meet there.
/// The game is won when every stud has as many dots as its shield.</summary>
/// <param name="firstStuds">The dots of each stud, minus one, in the order of their first places: shield by shield, clockwise from the top of each.</param>
sealed class JianDunGame_47(RoomPart part, int[] firstStuds)
    : TurningGame(part, new Turntables([.. firstStuds.Select((_, stud) => stud)], HomesOf(firstStuds), tables, firstStuds))
{
    // The four shields, then the rivets between them.
    static readonly int[][] tables = [[0, 1, 2, 3], [4, 5, 6, 7], [8, 9, 10, 11], [12, 13, 14, 15], [1, 7], [2, 8], [6, 12], [9, 15]];
    static readonly int[] passClickIndex = [0, 0, 3, 4, 0, 1, 6, 3, 7, 2, 3, 5, 0, 7, 2, 2, 5, 0, 4, 1, 6, 1, 3, 3, 7, 2, 3, 5, 6, 7];
    const int StudsOnEach = 4;

    ClickButton[] clickButtons; SceneObject[] studs;

    protected override void Init()
    {
        HasWinSound = false;        // the curtain has its own sound
        WinAfter = .1;              // the shields shine at once, and the view stays open until they have
        Solution = passClickIndex;
        Turn(clickButtons, studs, studs.Select(stud => stud.Home), "yek47_ClickGame", seconds: .45, discs: clickButtons);
    }

    /// <summary>The first stud with a shield's number of dots belongs at the top of that shield, the next one beside it.</summary>
    static int[] HomesOf(int[] firstStuds) => [.. firstStuds.Select((dots, stud) => dots * StudsOnEach + firstStuds.Take(stud).Count(other => other == dots))];
}
