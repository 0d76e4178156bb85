using System.Numerics;
using static Ambrel_7_4_3;

/// <summary>Six beads slide between eight hollows, along curved wires. Each belongs in the hollow of its own shape.</summary>
sealed class MoveQisiSiteGame(RoomPart part)
    : SlidingGame(part, new Sites(Wires(), [0, 1, 2, 3, 4, 5], goal: [0, 1, 2, 3, 4, 5], stops: [.. Enumerable.Range(0, Hollows)]))
{
    const int Hollows = 8, Bead = 40;
    const int Bits = 6;                     // straight bits that make up a wire

    ClickButton[] itemArr; ClickButton board; SceneObject[] btnArr;

    protected override void Init()
    {
        Deal(places => places.Max() < places.Count);        // the last two hollows start empty
        Slide(itemArr, Places(), sizes: [Bead], "bead", board, btnArr, seconds: .6 / Bits);
    }

    /// <summary>The places along the wires are numbered after the hollows.</summary>
    static int[][] Wires() => [.. wireFrom.Select((from, wire) => (int[])[from, .. Enumerable.Range(Hollows + wire * (Bits - 1), Bits - 1), wireTo[wire]])];

    static IEnumerable<Vector2> Places()
    {
        Vector2[] hollows = [.. hollowX.Zip(hollowY, (x, y) => new Vector2(x, y))];
        return hollows.Concat(wireFrom.SelectMany((first, wire) =>
        {
            Vector2 from = hollows[first], to = hollows[wireTo[wire]], pull = 2 * new Vector2(bendX[wire], bendY[wire]) - (from + to) / 2;
            return Enumerable.Range(1, Bits - 1).Select(bit => OnCurve((float)bit / Bits));

            Vector2 OnCurve(float part) => Vector2.Lerp(Vector2.Lerp(from, pull, part), Vector2.Lerp(pull, to, part), part);
        }));
    }
}
