using System.Numerics;

/// <summary>The crank of a press. Each turn to the right raises the juice in the bottle by one mark.
/// Turning back doesn't lower the juice, but the player must make up for those turns.</summary>
sealed class JuiceCrank(RoomPart part) : PuzzleGame(part)
{
    const int Turns = 5;
    const float Whole = Turns * 360, Notch = 90;      // degrees
    const double SecondsPerTurn = .35;

    ClickButton crank; Anim level, dianliu;      // level: the juice in the bottle; dianliu: sparks while the crank turns the right way

    Turner hand;
    float turned, risen;        // risen: the furthest that the crank was turned

    protected override bool IsMoving => hand.IsHeld;
    protected override double SolveSeconds => Turns * SecondsPerTurn;

    public override IEnumerable<Gesture> SolvingGestures => [new(crank, Hand())];

    protected override void Init()
    {
        hand = new(crank, () => IsOpen, Notch, () => "press.turns", _ => dianliu.Visible = false, Follow) { IsFree = true };
        crank.CanClick = false;
        dianliu.Visible = false;
    }

    protected override void Begin() => crank.CanClick = true;

    void Follow(float by)
    {
        dianliu.Visible = by > 0;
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
        dianliu.Visible = crank.CanClick = false;
    }

    IEnumerable<Vector2> Hand()
    {
        const int Longest = 60; // a locked crank doesn't follow the hand, so the gesture must end
        for (int i = 0; i < Longest && !IsSolved; i++) yield return Dials.Turned(crank, Whole);
    }
}
