/// <summary>A moon on a hoop. The player drags it round, and it slips in when let go near the gap.</summary>
sealed class DragRingGame(RoomPart part) : PuzzleGame(part)
{
    const float Gap = 90, Near = 15; // degrees
    const float Notch = 60; // how far a tap moves the moon, which then never stops near the gap
    const double SlipSeconds = .4;

    ClickButton qiu;
    Turner hand;
    bool isSlipping;

    protected override void Init() => hand = new(qiu, () => IsOpen, Notch, () => "wood.tap", _ => LetGo()) { IsFree = true };

    protected override bool IsMoving => isSlipping || hand.IsHeld;
    protected override double SolveSeconds => SlipSeconds;
    public override IEnumerable<Gesture> Way => [new(qiu, hand.HandTo(Gap))];

    void LetGo()
    {
        if (MathF.Abs(MathF.IEEERemainder(qiu.Rotation - Gap, 360)) >= Near) return;
        Slip();
        Finish();
    }

    void Slip()
    {
        isSlipping = true;
        PlayNewSound("morlo_moqiuxifu");
        qiu.TurnTo(Gap, SlipSeconds).Then(() => isSlipping = false);
    }

    public override void ResetAll(bool isInstant) => qiu.Rotation = 0;

    protected override async Task Solve(Routine routine)
    {
        Slip();
        await routine.Seconds(SlipSeconds);
    }

    protected override void DrawSolved()
    {
        if (!isSlipping) qiu.Rotation = Gap; // otherwise the moon is still slipping in
    }
}
