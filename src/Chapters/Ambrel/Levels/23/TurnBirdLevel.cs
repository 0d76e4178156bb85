using System.Numerics;

/// <summary>Eight birds on a wheel, and four perches beside it. A bird goes where nobody sits; each wants to be at its favourite food.</summary>
sealed class TurnBirdLevel : SlidingGame
{
    const int Perches = 8;
    const float Radius = 215, Aside = 165;

    ClickButton[] itemArr; ClickButton board; SceneObject[] dotArr;

    // The perches beside the wheel lie at its places 1, 2, 5 and 6.
    public TurnBirdLevel(RoomPart part) : base(part, new Sites([[0, 1, 2, 3, 4, 5, 6, 7, 0], [1, 8], [2, 9], [5, 10], [6, 11]], start: [3, 1, 4, 2, 6, 5, 7, 0], goal: [0, 1, 2, 3, 4, 5, 6, 7])) =>
        Solution = [(1, 8), (3, 9), (5, 10), (4, 5), (6, 6), (7, 7), (0, 0), (2, 1), (3, 3), (2, 2), (1, 1), (4, 4), (5, 5)];

    protected override void Init() => Slide(itemArr, [.. Enumerable.Range(0, Perches).Select(OnWheel), .. new[] { 1, 2, 5, 6 }.Select(Beside)], sizes: [48], "bird23.hops", board, dotArr);

    static Vector2 OnWheel(int perch) => new Vector2(0, -Radius).Turned((perch + .5f) * 360 / Perches);

    static Vector2 Beside(int perch) => OnWheel(perch) + new Vector2(perch < Perches / 2 ? Aside : -Aside, 0);
}
