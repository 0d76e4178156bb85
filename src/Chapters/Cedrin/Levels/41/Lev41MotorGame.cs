/// <summary>Five stampers on springs, with seven heights. A press moves a stamper and those tied to it by one step, each in its own direction.
/// They turn back at the top and at the bottom. All must be down.</summary>
/// <remarks>The state of a stamper is a number in a cycle: 0 is down, 6 is up, and 7 to 11 are on the way down again.</remarks>
sealed class Lev41MotorGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(start, goal: new int[start.Length], Round, links))
{
    const int Top = 6, Round = 2 * Top;
    const int HeightAsDrawn = 3;        // the height of the stamper that is missing at first
    const float StepHeight = 48;
    const float MoveSeconds = .3f;
    const float RodWidth = 26;
    const double KnockSeconds = .7;

    static readonly int[] start = [9, 9, 3, 9, 3];      // all at half height, two of them on their way up
    static readonly int[][] links = [[1, 0, 1, 1, 0], [1, 1, 0, 0, 1], [0, 1, 1, 0, 0], [0, 0, 1, 1, 0], [0, 0, 0, 1, 1]];

    ClickButton[] bars; SceneObject[] ups, downs; SceneObject bolt; ClickButton holder, tipBtn;

    float bottom;

    static int HeightOf(int place) => place <= Top ? place : Round - place;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the machine open
        (TipsButton, GameInfoName) = (tipBtn, "gameInfo2");
        Solution = [0, 1, 2, 1, 3, 4, 3, 4, 3, 4, 3, 4, 3, 4, 3, 4, 3, 4];
        bottom = bars[0].Position.Y + HeightAsDrawn * StepHeight;
        foreach (var bar in bars) bar.clickSnd = "none";
        bars.WhenPressed(Act);
        holder.clickSnd = "none";
        holder.onDown += Knock;
    }

    /// <summary>The bolt slides as far as the first stamper that isn't down, and back.</summary>
    void Knock()
    {
        if (!IsOpen) return;
        var first = bars.Index().First(bar => HeightOf(Now[bar.Index]) > 0).Item;
        PlayNewSound("iron.knock");
        bolt.MoveAlong([bolt.Home with { X = first.Position.X - RodWidth / 2 }, bolt.Home], KnockSeconds);
    }

    protected override Gesture GestureOf(int bar) => bars[bar];

    protected override void Sound(int bar) => PlayNewSound("sarn_41tanghuang");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < bars.Length; i++)
        {
            bars[i].Position = bars[i].Position with { Y = PlaceOf(state[i]) };
            Point(i, state[i]);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        Tween.Start(this, MoveSeconds, () => t =>
        {
            for (int i = 0; i < bars.Length; i++)
                bars[i].Position = bars[i].Position with { Y = float.Lerp(PlaceOf(before[i]), PlaceOf(after[i]), (float)t) };
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    float PlaceOf(int place) => bottom - HeightOf(place) * StepHeight;

    /// <summary>Shows where a stamper goes next.</summary>
    void Point(int bar, int place) => downs[bar].Visible = !(ups[bar].Visible = place < Top);
}
