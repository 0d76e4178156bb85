/// <summary>Two painted balls, with three loose quarters in each. A tap turns a quarter, and then the quarters that a cog joins to it.</summary>
sealed class ClickLinkageRotationGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0, 0, 0], Birsk_41.quarters, steps: 4, links))
{
    const double TurnSeconds = .2;
    const float ThreeTeeth = 108;       // after three teeth, a cog looks the same again

    static readonly int[][] links = [[1, 1, 0, 0, 0, 0], [1, 1, 1, 0, 0, 0], [0, 1, 1, 0, 0, 0], [0, 0, 0, 1, 1, 0], [0, 0, 0, 1, 1, 1], [0, 0, 0, 0, 1, 1]];
    static readonly (int One, int Other)[] joined = [(0, 1), (1, 2), (3, 4), (4, 5)];

    ClickButton[] triangle; SceneObject[] cogs;

    protected override void Init() => LetTurn(triangle, Act);

    protected override Gesture GestureOf(int pressed) => triangle[pressed];

    protected override void Sound(int pressed) => PlayNewSound("tnf_jingzitafanzhuan");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < triangle.Length; i++) triangle[i].Rotation = state[i] * 90;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (pressed, way) = Counters.Read(move);
        Turn(i => i == pressed).Then(() =>
        {
            Sound(pressed);
            Turn(i => i != pressed && links[pressed][i] > 0, withCogs: true).Then(end);
        });

        Tween Turn(Func<int, bool> turns, bool withCogs = false)
        {
            int[] quarters = [.. Enumerable.Range(0, triangle.Length).Where(turns)];
            var turning = cogs.Where((_, cog) => withCogs && (joined[cog].One == pressed || joined[cog].Other == pressed)).ToArray();
            return Tween.Start(this, TurnSeconds, () => t =>
            {
                foreach (int i in quarters) triangle[i].Rotation = (before[i] + way * t) * 90;
                foreach (var cog in turning) cog.Rotation = t < 1 ? t * way * -ThreeTeeth : 0;
            });
        }
    }
}
