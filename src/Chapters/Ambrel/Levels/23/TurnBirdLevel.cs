using System.Numerics;

/// <summary>Eight birds on a wheel, and four perches beside it. A bird can hop to a free perch, and each wants to sit by its favourite food.</summary>
sealed class TurnBirdLevel : SlidingGame
{
    const int Perches = 8;
    const float Radius = 215, Aside = 165;

    ClickButton[] itemArr; ClickButton board; SceneObject[] dotArr;

    // Two digits for each move: the bird, and the perch it goes to (A is 10, B is 11).
    // These are all ways to boards that are thirteen moves from the goal and have the birds 2 and 6 where the drawing shows their gaps.
    static readonly string[] waysAstray =
    [
        "1821395A452433120170674655", "18213923120170675645241332", "1821395A452413013270674655", "5A6B4635241308720140673655",
        "6B564A35241308720150673645", "18213922017067564524330211", "1821395A452433021170674655", "18213922017067564524031132",
        "1821395A452403113270674655", "185A6B46352403721140673655", "186B564A352403721150673645", "185A6B46352403127140673655",
        "186B564A352403127150673645",
    ];

    // The perches beside the wheel are next to its places 1, 2, 5 and 6.
    public TurnBirdLevel(RoomPart part)
        : base(part, new Sites(
            [[0, 1, 2, 3, 4, 5, 6, 7, 0], [1, 8], [2, 9], [5, 10], [6, 11]],
            start: [3, 1, 4, 2, 6, 5, 7, 0], goal: [0, 1, 2, 3, 4, 5, 6, 7])) { }

    protected override void Init()
    {
        Deal(Astray);
        Slide(itemArr, [.. Enumerable.Range(0, Perches).Select(OnWheel), .. new[] { 1, 2, 5, 6 }.Select(Beside)], sizes: [48], "bird23.hops", board, dotArr);
    }

    /// <summary>Leads the birds astray from the finished wheel. The same moves backwards are the solution, because a search would take too long.</summary>
    Numbers Astray()
    {
        Numbers now = new([.. Enumerable.Range(0, Perches)]);
        List<(int Bird, int Perch)> home = [];
        foreach (byte move in Convert.FromHexString(waysAstray[QVTool.Random.Range(0, waysAstray.Length)]))
        {
            var (bird, perch) = (move >> 4, move & 15);
            home.Insert(0, (bird, now[bird]));
            now = Rules.Apply(now, (bird, perch));
        }
        Solution = home;
        return now;
    }

    static Vector2 OnWheel(int perch) => new Vector2(0, -Radius).Turned((perch + .5f) * 360 / Perches);

    static Vector2 Beside(int perch) => OnWheel(perch) + new Vector2(perch < Perches / 2 ? Aside : -Aside, 0);
}
