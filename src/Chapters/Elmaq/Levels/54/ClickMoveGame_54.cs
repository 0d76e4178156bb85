using System.Numerics;

/// <summary>Ten teeth in a ring around a gap. A tooth slides into a free place next to it, or into the gap.
/// Each belongs in the socket with its number of dots.</summary>
/// <param name="start">The socket of each tooth at first. The last socket is the gap in the middle.</param>
/// <param name="mouthX">The position of each socket in the drawing.</param>
sealed class ClickMoveGame_54(RoomPart part, int[] start, int[] mouthX, int[] mouthY)
    : SlidingGame(part, new Sites(Lines(start.Length), start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    const int HalfTooth = 50;

    ClickButton[] moveObj;              // the teeth
    SceneObject homes;                  // the dots of all sockets, lit once every tooth is in its own

    protected override void Init()
    {
        HasWinSound = false;        // the crocodile has his own sound
        Solution =
        [
            (6, 10), (9, 8), (8, 7), (7, 6), (6, 5), (5, 10), (2, 0), (9, 9), (8, 8), (7, 7),
            (6, 6), (5, 5), (0, 10), (2, 1), (0, 0), (1, 10), (4, 4), (3, 3), (2, 2), (1, 1)
        ];
        Slide(moveObj, mouthX.Zip(mouthY, (x, y) => new Vector2(x, y)), sizes: [HalfTooth], "kdb_54_yidong", seconds: .4, lands: false);
    }

    protected override void Look(Numbers state) => homes.Visible = Rules.Solved(state);

    /// <summary>The ring, and a line from each of its sockets to the middle.</summary>
    static int[][] Lines(int ring) => [[.. Enumerable.Range(0, ring), 0], .. Enumerable.Range(0, ring).Select(socket => new[] { socket, ring })];
}
