/// <summary>Five suns and five moons in grooves that form two rings. The suns belong in one ring, the moons in the other.
/// The four hollows between the rings stay free.</summary>
/// <param name="start">The hollow of each badge, suns first.</param>
sealed class Dovra_16_ChangeIconGame(RoomPart part, int[] start) : SlidingGame(part, new Sites(grooves, start, goal, kinds: kinds))
{
    const int Radius = 52;

    static readonly int[][] grooves = [[5, 2, 1, 0, 3, 7, 8], [5, 6, 10, 13, 12, 11, 8], [5, 4, 8], [5, 9, 8]];
    static readonly int[] goal = [0, 1, 2, 3, 7, 6, 10, 11, 12, 13];
    static readonly int[] kinds = [0, 0, 0, 0, 0, 1, 1, 1, 1, 1];

    ClickButton[] btns;             // the badges
    SceneObject[] movePosBtns;      // the lights of the hollows
    ClickButton board;

    protected override void Init()
    {
        Solution = [(1, 4), (9, 7), (0, 9), (8, 10), (7, 6), (1, 1), (2, 2), (3, 5), (4, 4), (9, 13), (5, 12), (6, 11), (4, 0), (3, 3), (0, 7)];
        var hollows = movePosBtns.Select(hollow => hollow.Position);
        Slide(btns, hollows, [Radius], "pvr_qiziyidong", board, movePosBtns, seconds: .4, lands: false).StaysChosen = true;
    }
}
