/// <summary>Gears with signs on their rims. Each press turns a gear by a fifth. The game is won when equal signs meet in each ring.
/// Then the rings shine.</summary>
/// <param name="turns">How many presses each gear needs from its drawn position.</param>
sealed class GearGame(RoomPart part, int[] turns) : PuzzleGame<Numbers, int>(part, new Counters(new int[turns.Length], turns, Signs, onlyDifferences: true))
{
    const int Signs = 5;
    const float Step = 360f / Signs;
    const double TurnSeconds = .3, SpinSeconds = 1.5;

    ClickButton[] chiLunItem_01s;
    SceneObject[] rings;                // the light of each ring, where the first gear meets one of the others
    SceneObject[] tranRotateAnds;       // more gears, which only spin along after the win

    protected override void Init()
    {
        (HasWinSound, WinAfter) = (false, SpinSeconds);
        LetTurn(chiLunItem_01s, Act, _ => Step);
    }

    protected override Gesture GestureOf(int gear) => chiLunItem_01s[gear];

    protected override void Sound(int gear) => PlayNewSound("yek01_ClickGame");

    protected override void Draw(Numbers state)
    {
        foreach (var (i, gear) in chiLunItem_01s.Index()) gear.Rotation = state[i] * Step;
        foreach (var ring in rings) ring.Alpha = Rules.Solved(state) ? 1 : 0;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (gear, way) = Counters.Read(move);
        chiLunItem_01s[gear].TurnBy(Step * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    protected override void DrawSolved()
    {
        base.DrawSolved();
        foreach (var wheel in chiLunItem_01s.Concat(tranRotateAnds)) wheel.TurnBy(360, SpinSeconds);
    }
}
