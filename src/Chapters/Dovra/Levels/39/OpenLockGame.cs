using System.Numerics;

/// <summary>Twenty-five buttons on a padded door. A tap makes a button spring out or in, and so do those directly above, below and beside it.
/// All must be out.</summary>
sealed class OpenLockGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(middleOut, allOut, steps: 2, allLinkageData))
{
    const int Side = 5, Count = Side * Side;
    const double SpringSeconds = .2;

    static readonly int[] middleOut = [.. Enumerable.Range(0, Count).Select(i => i == Count / 2 ? 1 : 0)];
    static readonly int[] allOut = [.. Enumerable.Repeat(1, Count)];
    static readonly int[][] allLinkageData = [.. Enumerable.Range(0, Count).Select(MovedBy)];

    /// <summary>Every other button except the middle one.</summary>
    static readonly int[] passStepsIndex = [0, 2, 4, 6, 8, 10, 14, 16, 18, 20, 22, 24];

    ClickButton[] baseButtons;
    SceneObject[] lockObj;      // each button when it is out
    SceneObject[] creases;      // the creases of each button when it is in

    static int[] MovedBy(int tapped) => [.. Enumerable.Range(0, Count).Select(other => AreNear(tapped, other) ? 1 : 0)];

    static bool AreNear(int one, int other) => Math.Abs(one / Side - other / Side) + Math.Abs(one % Side - other % Side) <= 1;

    protected override void Init()
    {
        Solution = passStepsIndex;
        baseButtons.WhenPressed(Act);
        foreach (var button in baseButtons) button.clickSnd = "none";
    }

    protected override Gesture GestureOf(int button) => baseButtons[button];

    protected override void Sound(int button) => PlayNewSound("wisk_39_kaisuo");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < Count; i++)
        {
            lockObj[i].Visible = state[i] == 1;
            creases[i].Visible = state[i] == 0;
        }
    }

    protected override void Show(Numbers before, int tapped, Numbers after, Action end)
    {
        Draw(after);
        foreach (var (i, button) in baseButtons.Index())
        {
            if (before[i] == after[i]) continue;
            float growth = after[i] == 1 ? .16f : -.16f;
            Tween.Start(this, SpringSeconds, () => t => button.Scale = new Vector2(1 + growth * MathF.Sin(t * MathF.PI)))
                .Then(() => button.Scale = Vector2.One);
        }
        After(SpringSeconds, end);
    }
}
