using System.Numerics;

/// <summary>Dragonflies that look for their places on a wheel painted as a pond. The player chooses one and taps a ray.
/// A light runs along the ray, out and in, and at the next tap the dragonfly lands where the light is.</summary>
/// <param name="rays">The ray with the place of each dragonfly.</param>
/// <param name="innerRings">The innermost ring where each dragonfly may land.</param>
/// <param name="outerRings">The outermost ring where each dragonfly may land.</param>
sealed class DartsMiniGame(RoomPart part, int[] rays, int[] innerRings, int[] outerRings) : PuzzleGame(part)
{
    const float RayAngle = 36;      // degrees
    const float Turning = 120;      // degrees per second
    const float Innermost = 52, Outermost = 276;        // how near to the middle of the wheel and how far out the light runs
    const float Raised = 1.22f;                         // the size of the chosen dragonfly
    const double RunSeconds = 2, FlySeconds = .5, StaySeconds = .35, RestSeconds = .9, AskSeconds = .7;

    static readonly float[] rims = [102, 163, 224, 285];

    ClickButton[] btns, btn_Aim; ClickButton btn2_Pelt;
    SceneObject rotationDartBoard, targetAim, moveFrontSight;
    SceneObject[] targetNumber;     // the small wheels
    SceneObject[] shine;            // the bright place on each small wheel
    SceneObject[] landed;           // the dragonflies on the large wheel
    SceneObject[] held;             // the light around the chosen dragonfly

    Choice inHand;
    int aimedAt = -1;
    bool isFlying;
    double running;

    protected override bool IsMoving => isFlying;
    protected override double SolveSeconds => btns.Length * (FlySeconds + StaySeconds + .1) + RestSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            for (int i = 0; i < btns.Length; i++)
            {
                int fly = i;
                if (landed[fly].Visible) continue;
                if (inHand.Piece != fly) yield return new Gesture(btns[fly]) { When = () => IsOpen };
                yield return new Gesture(btn_Aim[rays[fly]]) { When = () => IsOpen };
                yield return new Gesture(btn2_Pelt) { When = () => IsOpen && IsHome(fly) };
            }
        }
    }

    /// <summary>The distance of the light from the middle. It runs out and in again.</summary>
    float Reach => (float)(Innermost + (Outermost - Innermost) * (1 - Math.Abs(running / RunSeconds % 2 - 1)));

    int Ring => Array.FindIndex(rims, rim => Reach < rim);

    bool IsHome(int fly) => aimedAt == rays[fly] && Ring >= innerRings[fly] && Ring <= outerRings[fly];

    protected override void Init()
    {
        inHand = new(Part.Panel, Light);
        btns.WhenPressed(TakeUp);
        btn_Aim.WhenPressed(Aim);
        btn2_Pelt.clickSnd = "none";
        btn2_Pelt.onDown += () =>
        {
            if (IsOpen && aimedAt >= 0) Routine.Start(this, Throw);
        };
        inHand.Clear();
    }

    protected override void Begin() => KeepMoving(Advance);

    void Advance(float passed)
    {
        if (isFlying || IsSolved) return;
        if (aimedAt >= 0) running += passed;
        rotationDartBoard.Rotation = (rotationDartBoard.Rotation + Turning * (aimedAt >= 0 ? .5f : 1) * passed) % 360;
        Draw();
    }

    void Draw()
    {
        foreach (var small in targetNumber) small.Rotation = rotationDartBoard.Rotation;
        targetAim.Visible = btn2_Pelt.Visible = aimedAt >= 0;
        targetAim.Rotation = aimedAt * RayAngle;
        moveFrontSight.Position = new(0, -Reach);
    }

    void TakeUp(int fly)
    {
        if (!IsOpen) return;
        Sound("pvr_feibiaonachu");
        inHand.Set(fly);
    }

    /// <summary>Shows which dragonfly is chosen. It still needs a ray.</summary>
    void Light(int chosen)
    {
        aimedAt = -1;
        foreach (var (fly, button) in btns.Index()) button.Scale = new(fly == chosen ? Raised : 1);
        held.Only(chosen);
        Draw();
    }

    void Aim(int ray)
    {
        if (!IsOpen) return;
        if (inHand.Piece < 0)
        {
            Routine.Start(this, AskWhich);
            return;
        }
        Sound("sparkle");
        (aimedAt, running) = (ray, 0);
        Draw();
    }

    /// <summary>If no dragonfly is chosen, all that still wait flutter and light up.</summary>
    async Task AskWhich(Routine routine)
    {
        Sound("flap");
        foreach (var fly in btns.Where(fly => fly.Visible)) fly.Shake();
        foreach (var light in held) light.Visible = true;
        await routine.Seconds(AskSeconds);
        held.Only(inHand.Piece);
    }

    async Task Throw(Routine routine)
    {
        int fly = inHand.Piece;
        bool isHome = IsHome(fly);
        isFlying = true;
        held.Only(-1);
        Sound("wings");
        await routine.End(btns[fly].MoveTo(btns[fly].PositionAt(moveFrontSight.OnScreen), FlySeconds));
        Sound(isHome ? "pvr_feibiaozhengque" : "pvr_feibiaocuowu");
        if (isHome) Land(fly);
        else
        {
            await routine.Seconds(StaySeconds);
            await routine.End(btns[fly].MoveTo(btns[fly].Home, FlySeconds));
        }
        inHand.Clear();
        bool isDone = landed.All(place => place.Visible);
        if (isDone) await ComeToRest(routine);
        isFlying = false;
        if (isDone && IsOn) Finish();
    }

    void Land(int fly)
    {
        btns[fly].Visible = shine[fly].Visible = false;
        landed[fly].Visible = true;
    }

    protected override async Task Solve(Routine routine)
    {
        inHand.Clear();
        isFlying = true;
        for (int fly = 0; fly < btns.Length; fly++)
        {
            if (landed[fly].Visible) continue;
            Sound("wings");
            await routine.End(btns[fly].MoveTo(btns[fly].PositionAt(landed[fly].OnScreen), FlySeconds));
            Sound("pvr_feibiaozhengque");
            Land(fly);
            await routine.Seconds(StaySeconds);
        }
        await ComeToRest(routine);
    }

    /// <summary>The wheel slows down and stops in its first position.</summary>
    Routine.Pause ComeToRest(Routine routine)
    {
        foreach (var small in targetNumber) small.TurnTo(0, RestSeconds);
        return routine.End(rotationDartBoard.TurnTo(0, RestSeconds));
    }

    /// <summary>A dragonfly that has landed stays where it is.</summary>
    public override void ResetAll(bool isInstant) => inHand.Clear();

    protected override void DrawSolved()
    {
        rotationDartBoard.Rotation = 0;
        inHand.Clear();
        for (int fly = 0; fly < btns.Length; fly++) Land(fly);
    }

    static void Sound(string name) => PlayNewSound(name);
}
