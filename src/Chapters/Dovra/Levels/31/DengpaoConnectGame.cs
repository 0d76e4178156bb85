/// <summary>Four lamps in a box. Painted wires lead from each switch to the lamps that it changes. All lamps must be lit.</summary>
sealed class DengpaoConnectGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0], goal: [1, 1, 1, 1], steps: 2, connectIndex))
{
    const double RunSeconds = .6;       // the time that the current takes from the switch to the lamps

    static readonly int[][] connectIndex = [[1, 1, 0, 1], [0, 1, 1, 1], [0, 0, 1, 1], [0, 0, 0, 1]];

    ClickButton[] clickBtns; SceneObject[] dengliang; Anim[] wires;

    protected override void Init()
    {
        Pace = .9;
        clickBtns.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int button) => clickBtns[button];

    protected override void Sound(int button)
    {
        PlayNewSound("kdb_31_kaiguan");
        wires[button].Play(from: 0);
    }

    protected override void Show(Numbers before, int button, Numbers after, Action end) => After(RunSeconds, () => base.Show(before, button, after, end));

    protected override void Draw(Numbers state)
    {
        foreach (var (lamp, light) in dengliang.Index()) light.Visible = state[lamp] == 1;
    }
}
