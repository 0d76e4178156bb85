/// <summary>Four tin cocks on a perch, seen from above. A tap turns a cock by an eighth, together with the cocks that its rods lead to.</summary>
sealed class TinCocks(RoomPart part, int[] goal) : PuzzleGame<Numbers, int>(part, new Counters(new int[goal.Length], goal, Positions, links))
{
    const int Positions = 8;
    const double TurnSeconds = .5;

    static readonly int[][] links = [[1, 0, 1, 0], [0, 1, 0, 0], [0, 1, 1, 1], [0, 0, 1, 1]];

    ClickButton[] cups; // the cocks

    protected override void Init() => LetTurn(cups, Act, _ => 360f / Positions);

    protected override Gesture GestureOf(int cock) => cups[cock];

    protected override void Sound(int move) => PlayNewSound(links[Counters.Read(move).Part].Sum() == 1 ? "pvr_xuanzhuandange" : "pvr_xuanzhuanduoge");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < cups.Length; i++) cups[i].Rotation = state[i] * 360 / Positions;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (cock, way) = Counters.Read(move);
        Tween.Start(this, TurnSeconds, () => t =>
        {
            for (int i = 0; i < cups.Length; i++) cups[i].Rotation = (before[i] + links[cock][i] * way * t) * 360 / Positions;
        }).Then(end);
    }
}
