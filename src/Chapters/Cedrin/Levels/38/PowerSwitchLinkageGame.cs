/// <summary>Nine flames in a ring. A press lights a flame or puts it out, together with the flames that its bellows blow at.</summary>
sealed class PowerSwitchLinkageGame(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 1, 1, 0, 0, 1, 1, 1], goal: [1, 1, 1, 1, 1, 1, 1, 1, 1], steps: 2, links))
{
    const int Flames = 9;

    static readonly int[][] links = [.. Enumerable.Range(0, Flames).Select(LinksOf)];

    ClickButton[] pswer; Anim[] flames;

    static int[] LinksOf(int flame) => [.. Enumerable.Range(0, Flames).Select(other => Blows(flame, other) ? 1 : 0)];

    static bool Blows(int one, int other) => one == other || Cedrin_38_6.bellows[one] == 1 && (one - other + Flames) % Flames is 1 or Flames - 1;

    protected override void Init() => pswer.WhenPressed(Act);

    protected override Gesture GestureOf(int flame) => pswer[flame];

    protected override void Sound(int flame) => PlayNewSound("match");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, flame) in flames.Index()) flame.Pose(state[i]);
    }

    protected override void Show(Numbers before, int pressed, Numbers after, Action end)
    {
        foreach (var (i, flame) in flames.Index())
            if (before[i] != after[i]) flame.Play(speed: after[i] - before[i]);
        After(flames[0].Seconds, end);
    }
}
