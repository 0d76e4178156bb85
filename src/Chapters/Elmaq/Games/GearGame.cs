/// <summary>Gears with signs round their rims: each press turns one by a fifth. It is won when equal signs meet in all the rings.</summary>
sealed class GearGame : PuzzleGame<Numbers, int>
{
    const int Signs = 5;
    const float Step = 360f / Signs;
    const double TurnSeconds = .3, SpinSeconds = 1.5;

    readonly ClickButton[] gears;
    readonly SceneObject[] others;

    /// <param name="turns">So many presses each gear needs, as drawn.</param>
    /// <param name="others">Further gears that spin along when it is won.</param>
    public GearGame(RoomPart part, ClickButton[] gears, int[] turns, SceneObject[] others)
        : base(part, new Counters(new int[turns.Length], turns, Signs, onlyDifferences: true))
    {
        (this.gears, this.others, WinAfter) = (gears, others, SpinSeconds);
        for (int i = 0; i < gears.Length; i++)
        {
            int gear = i;
            gears[i].clickSnd = "none";
            gears[i].onDown += () => Act(gear);
        }
    }

    protected override Gesture GestureOf(int gear) => gears[gear];

    protected override void Sound(int gear) => AudioManager.Main.PlayNewSound("yek01_ClickGame", false, null);

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < gears.Length; i++) gears[i].Rotation = state[i] * Step;
    }

    protected override void Show(Numbers before, int gear, Numbers after, Action end) => gears[gear].TurnBy(Step, TurnSeconds).Then(end);

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var wheel in gears.Concat(others)) wheel.TurnBy(360, SpinSeconds);
    }
}
