/// <summary>Three dials with sixteen marks. Each button turns all three hands, each by its own number of marks and in its own direction.
/// All must point to the top.</summary>
sealed class LinkageRotation_Dashboard(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(Scrambled(), goal: [0, 0, 0], Marks, links))
{
    const int Marks = 16, Presses = 20;
    const float MarkDegrees = 360f / Marks;
    const double TurnSeconds = .5;

    static readonly int[][] links = [.. Ambrel_30_6_0.links.Chunk(3)];

    ClickButton[] clickBtns; SceneObject[] dashboardObj, whiteHightLight;

    // Starts at the goal and takes back random presses.
    static int[] Scrambled()
    {
        int[] hands = [0, 0, 0];
        for (int i = 0; i < Presses; i++)
        {
            int[] turns = links[QVTool.Random.Range(0, links.Length)];
            for (int hand = 0; hand < hands.Length; hand++) hands[hand] = (hands[hand] - turns[hand] + Marks) % Marks;
        }
        return hands;
    }

    protected override void Init() => clickBtns.WhenPressed(Act);

    protected override Gesture GestureOf(int button) => clickBtns[button];

    protected override void Sound(int button) => PlayNewSound("Click");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < dashboardObj.Length; i++) (dashboardObj[i].Rotation, whiteHightLight[i].Visible) = (state[i] * MarkDegrees, state[i] == 0);
    }

    protected override void Show(Numbers before, int button, Numbers after, Action end)
    {
        foreach (var light in whiteHightLight) light.Visible = false;
        Tween.Start(this, TurnSeconds, () => t =>
        {
            for (int i = 0; i < dashboardObj.Length; i++) dashboardObj[i].Rotation = (before[i] + links[button][i] * t) * MarkDegrees;
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
