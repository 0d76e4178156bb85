/// <summary>Four shields in a square, four studs on each. A tap turns a shield by a quarter; a tap on the rivet between two changes the studs that meet there. Each shield wants only studs with as many dots as it has itself.</summary>
/// <param name="firstStuds">The dots of each stud, less one, by its place at first: shield by shield, on each from its top, clockwise.</param>
sealed class JianDunGame_47(RoomPart part, int[] firstStuds) : TurningGame(part, new Turntables([.. firstStuds.Select((_, stud) => stud)], HomesOf(firstStuds), tables, firstStuds))
{
    // The four shields, then the rivets between them.
    static readonly int[][] tables = [[0, 1, 2, 3], [4, 5, 6, 7], [8, 9, 10, 11], [12, 13, 14, 15], [1, 7], [2, 8], [6, 12], [9, 15]];
    static readonly int[] passClickIndex = [0, 0, 3, 4, 0, 1, 6, 3, 7, 2, 3, 5, 0, 7, 2, 2, 5, 0, 4, 1, 6, 1, 3, 3, 7, 2, 3, 5, 6, 7];
    const int StudsOnEach = 4;

    ClickButton[] clickButtons; SceneObject[] studs, goRings;

    protected override void Init()
    {
        HasWinSound = false;        // the curtain is heard
        Solution = passClickIndex;
        Turn(clickButtons, studs, studs.Select(stud => stud.Home), "yek47_ClickGame", seconds: .45, discs: clickButtons);
    }

    /// <summary>A shield shines as long as all its studs are its own.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (shield, ring) in goRings.Index())
            ring.Active = (IsOn || IsSolved) && state.Index().All(stud => stud.Item / StudsOnEach != shield || firstStuds[stud.Index] == shield);
        Shining(goRings.Count(ring => ring.Active), "ui.right");
    }

    /// <summary>The first stud with so many dots belongs at the top of its shield, the next one beside it.</summary>
    static int[] HomesOf(int[] firstStuds) => [.. firstStuds.Select((dots, stud) => dots * StudsOnEach + firstStuds.Take(stud).Count(other => other == dots))];
}
