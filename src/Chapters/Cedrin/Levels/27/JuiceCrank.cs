using System.Numerics;

/// <summary>The crank of a press. Each turn to the right lifts the juice in the bottle by one mark; what is pressed stays pressed, but who turns back must make up for it.</summary>
sealed class JuiceCrank(RoomPart part) : PuzzleGame(part)
{
    const int Turns = 5;
    const float Whole = Turns * 360, Notch = 90;      // degrees
    const double SecondsPerTurn = .35;

    ClickButton crank; Anim level, dianliu;      // level: the juice rises; dianliu: sparks while it is turned the right way

    Turner hand;
    float turned, risen;        // risen: the most that it was turned

    protected override bool IsMoving => hand.IsHeld;
    protected override double SolveSeconds => Turns * SecondsPerTurn;

    public override IEnumerable<Gesture> Way => [new(crank, Hand())];

    protected override void Init()
    {
        hand = new(crank, () => IsOpen, Notch, () => "press.turns", _ => dianliu.Active = false, Follow) { IsFree = true };
        crank.CanClick = false;
        dianliu.Active = false;
    }

    protected override void Begin() => crank.CanClick = true;

    void Follow(float by)
    {
        dianliu.Active = by > 0;
        Turn(by);
        if (turned < Whole) return;
        hand.Drop();
        Finish();
    }

    void Turn(float by)
    {
        crank.Rotation += by;
        int before = (int)(risen / 360);
        turned = Math.Min(turned + by, Whole);
        risen = Math.Max(risen, turned);
        level.Pose(risen / Whole);
        if ((int)(risen / 360) > before) PlayNewSound("press.mark");
    }

    public override void ResetAll(bool isInstant)
    {
        turned = risen = crank.Rotation = 0;
        level.Pose(0);
    }

    protected override async Task Solve(Routine routine)
    {
        float from = turned;
        Tween.Start(crank, SolveSeconds, () =>
        {
            float last = 0;
            return t =>
            {
                float by = (t - last) * (Whole - from);
                hand.Tick(by);
                Turn(by);
                last = t;
            };
        });
        await routine.Seconds(SolveSeconds);
    }

    protected override void DrawSolved()
    {
        turned = risen = Whole;
        level.Pose(1);
        dianliu.Active = crank.CanClick = false;
    }

    IEnumerable<Vector2> Hand()
    {
        const int Longest = 60; // a crank that is not free does not follow
        for (int i = 0; i < Longest && !IsSolved; i++) yield return Dials.Turned(crank, Whole);
    }
}
