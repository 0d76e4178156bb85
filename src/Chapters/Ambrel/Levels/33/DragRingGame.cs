/// <summary>The hoop holds a heavy disc with four homes. The player turns it until each lies towards the animal that comes from there.</summary>
sealed class DragRingGame(RoomPart part) : PuzzleGame(part)
{
    const float Goal = -90, Near = 15, Notch = 45; // degrees
    const double SlipSeconds = .4;

    ClickButton qiu;
    Anim aniFits;
    Turner hand;
    bool isSlipping;

    protected override void Init() => hand = new(qiu, () => IsOpen, Notch, () => "wood.tap", _ => LetGo()) { IsFree = true, IsHeavy = true };

    protected override bool IsMoving => isSlipping || hand.IsHeld;
    protected override double SolveSeconds => SlipSeconds;
    public override IEnumerable<Gesture> SolvingGestures => [new(qiu, hand.HandTo(Goal))];

    void LetGo()
    {
        if (MathF.Abs(MathF.IEEERemainder(qiu.Rotation - Goal, 360)) >= Near) return;
        Slip();
        Finish();
    }

    void Slip()
    {
        isSlipping = true;
        PlayNewSound("morlo_moqiuxifu");
        aniFits.Flash();
        qiu.TurnTo(Goal, SlipSeconds).Then(() => isSlipping = false);
    }

    public override void ResetAll(bool isInstant) => qiu.Rotation = 0;

    protected override async Task Solve(Routine routine)
    {
        Slip();
        await routine.Seconds(SlipSeconds);
    }

    protected override void DrawSolved()
    {
        if (!isSlipping) qiu.Rotation = Goal; // otherwise the disc is still slipping into place
    }
}
