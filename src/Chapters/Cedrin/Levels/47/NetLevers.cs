/// <summary>Five levers keep a net shut. Cords show which other levers each one moves.</summary>
sealed class NetLevers(RoomPart part, int[] goal) : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0, 0], goal, steps: 2, links))
{
    const double PullSeconds = .45;

    static readonly int[][] links = [[1, 1, 0, 0, 1], [0, 1, 1, 1, 0], [1, 0, 1, 0, 0], [0, 1, 0, 1, 0], [0, 0, 1, 0, 1]];

    ClickButton[] btnArr; SceneObject[] ups, downs, pulls;      // pulls: the cords of a lever while they are tight
    Wait? pull;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the net fall
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int lever) => btnArr[lever];

    protected override void Sound(int lever) => PlayNewSound("sarn_47kaiguan");

    protected override void Draw(Numbers state)
    {
        pulls.Only(-1);
        for (int i = 0; i < ups.Length; i++) downs[i].Visible = !(ups[i].Visible = state[i] == 1);
    }

    protected override void Show(Numbers before, int lever, Numbers after, Action end)
    {
        Draw(after);
        pulls.Only(lever);
        pull?.Stop();
        pull = After(PullSeconds, () => pulls.Only(-1));
        end();
    }
}
