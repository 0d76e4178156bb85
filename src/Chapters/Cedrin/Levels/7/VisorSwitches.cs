/// <summary>Four visors and four buttons. Lines show which visors a button flips. All must be open.</summary>
sealed class VisorSwitches(RoomPart part)
    : PuzzleGame<Numbers, int>(part, new Counters([0, 0, 0, 0], goal: [1, 1, 1, 1], steps: 2, links: [[1, 1, 0, 1], [0, 1, 1, 1], [1, 1, 1, 0], [0, 1, 0, 1]]))
{
    const double FlipSeconds = .8;

    ClickButton[] btns;         // the visors
    SceneObject[] upObj;        // the picture of each shut visor
    SceneObject[] downObj;      // the picture of each open visor

    protected override void Init() => btns.WhenPressed(Act);

    protected override Gesture GestureOf(int button) => btns[button];

    protected override void Sound(int button) => PlayNewSound("switch");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < upObj.Length; i++)
        {
            downObj[i].StopTweens();
            downObj[i].Alpha = 1;
            upObj[i].Visible = !(downObj[i].Visible = state[i] == 1);
        }
    }

    /// <summary>Fades only the open visors, because they are drawn over the shut ones.</summary>
    protected override void Show(Numbers before, int button, Numbers after, Action end)
    {
        foreach (var (i, open) in downObj.Index())
        {
            if (before[i] == after[i]) continue;
            upObj[i].Visible = open.Visible = true;
            open.Alpha = before[i];
            open.FadeTo(after[i], FlipSeconds);
        }
        After(FlipSeconds, () =>
        {
            Draw(after);
            end();
        });
    }
}
