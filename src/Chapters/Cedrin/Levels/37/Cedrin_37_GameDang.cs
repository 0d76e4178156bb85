using System.Numerics;

/// <summary>A salt cellar slides across a table. King and queen each hold a tray in its way. After ten passes without a fall, they laugh.
/// A press anywhere on one half of the table moves the tray there to the finger's height.</summary>
sealed class Cedrin_37_GameDang(RoomPart part) : PuzzleGame(part)
{
    const int Passes = 10;
    const float Unit = 96;                              // the unit of all other lengths
    const float Face = 2.8f;            // from the middle of the table to a tray
    const float Edge = 3.05f;           // from the middle of the table to its ends
    const float Wall = 2.6f;            // from the middle of the table to its sides
    const float Reach = .9f;            // half the length of a tray
    const float Furthest = 2.14f;       // how far a tray can move from the middle
    const float Speed = 5;              // per second
    const float Fastest = 1.5f;         // the most that a moving tray can speed up the salt
    const float Push = 3;               // how strongly a moving tray speeds up the salt
    const float PushStep = .02f;                        // seconds. The distance that a tray moves in this time deflects the salt
    const float Lag = .9f;                              // after one PushStep, this part of the way to the finger is still ahead of a tray
    const double RestSeconds = 1, FallSeconds = .35, SkipSeconds = .8, SkipPace = .9;

    static readonly int[] smileAfter = [7, 4];          // the passes after which each of them smiles; the king takes longer

    ClickButton[] trays; SceneObject[] sulks, smiles, flames; SceneObject salt;

    Vector2 way;
    int passes;
    bool isSliding, hasFallen;                          // after a fall, no tray moves until the salt slides again
    readonly float[] before = new float[2];             // the positions of the trays a moment ago
    readonly float[] aims = new float[2];               // the positions that they move to

    protected override bool IsMoving => false;
    protected override double SolveSeconds => Passes * SkipSeconds + RestSeconds;

    /// <summary>The tray that the salt slides towards: 0 the king's, 1 the queen's.</summary>
    int Next => way.X > 0 ? 1 : 0;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (passes < Passes - 1 || !IsAwaited)
            {
                int next = isSliding && IsAwaited ? 1 - Next : Next;
                yield return new Gesture(trays[next], Pulled(next)) { When = () => IsOn && isSliding && Next == next };
            }

            // The last pass needs no pull, only a moment.
            yield return new Gesture(trays[Next]) { When = () => Math.Abs(salt.Position.X / Unit + way.X * 2 * Clock.Frame) >= Face };

            IEnumerable<Vector2> Pulled(int tray)
            {
                yield return trays[tray].MiddleAt(new(trays[tray].Position.X, Math.Clamp(Arrival(), -Furthest, Furthest) * Unit));
            }
        }
    }

    protected override void Init()
    {
        HasWinSound = false;        // the king and the queen laugh instead
        foreach (var (i, tray) in trays.Index())
        {
            tray.clickSnd = "none";
            _ = new Touch(tray, () => IsOn, take: Call, pull: Call);

            void Call() => aims[i] = Math.Clamp(tray.FingerPlace.Y, -Furthest * Unit, Furthest * Unit);
        }
        ResetAll(true);
    }

    public override void ResetAll(bool isInstant)
    {
        foreach (var (i, tray) in trays.Index()) aims[i] = (tray.Position = tray.Home).Y;
        Relaunch();
    }

    void Relaunch()
    {
        (salt.Position, salt.Rotation, way, hasFallen) = (Vector2.Zero, 0, Vector2.Normalize(new(1, -1)) * Speed, false);
        Count(0);
    }

    void Count(int now)
    {
        passes = now;
        for (int i = 0; i < flames.Length; i++) flames[i].Visible = i < passes;
        for (int i = 0; i < smiles.Length; i++) (smiles[i].Visible, sulks[i].Visible) = (passes >= smileAfter[i], passes < smileAfter[i]);
    }

    protected override void Begin()
    {
        After(RestSeconds, () => isSliding = true);
        KeepMoving(Advance);
    }

    void Advance(float passed)
    {
        if (!IsOn) return;
        if (!hasFallen) Follow(passed);
        if (isSliding) Slide(passed);
        for (int i = 0; i < trays.Length; i++) before[i] = trays[i].Position.Y;
    }

    void Follow(float passed)
    {
        foreach (var (i, tray) in trays.Index())
            tray.Position = tray.Position with { Y = float.Lerp(aims[i], tray.Position.Y, MathF.Pow(Lag, passed / PushStep)) };
    }

    void Slide(float passed)
    {
        var place = salt.Position / Unit + way * passed;
        if (Math.Abs(place.X) >= Face && place.X * way.X > 0)
        {
            if (IsInReach(Next, place.Y))
            {
                float push = (trays[Next].Position.Y - before[Next]) / Unit / passed * PushStep;
                place.X = Face * Math.Sign(place.X);
                float speed = Math.Clamp(Push * Speed * Math.Abs(push), Speed, Fastest * Speed);
                way = Vector2.Normalize(Vector2.Normalize(new(-way.X, way.Y)) + new Vector2(0, push)) * speed;
                Pass();
            }
            else if (Math.Abs(place.X) >= Edge) Fall();
        }
        if (Math.Abs(place.Y) >= Wall)
        {
            place.Y = Wall * Math.Sign(place.Y);
            way = Vector2.Normalize(new(Math.Sign(way.X), -Math.Sign(place.Y))) * way.Length();
            Sound("glass.tap");
        }
        salt.Position = place * Unit;
    }

    bool IsInReach(int tray, float height) => Math.Abs(trays[tray].Position.Y / Unit - height) <= Reach;

    /// <summary>True if the next tray is in the right place, or on its way there.</summary>
    bool IsAwaited => Math.Abs(aims[Next] / Unit - Arrival()) <= Reach;

    /// <summary>The height at which the salt will meet the next tray. It bounces off the sides of the table at 45 degrees.</summary>
    float Arrival()
    {
        var (place, to) = (salt.Position / Unit, way);
        while (true)
        {
            float left = (Face * Math.Sign(to.X) - place.X) / to.X, height = place.Y + to.Y * left;
            if (Math.Abs(height) <= Wall) return height;
            float turn = (Wall * Math.Sign(to.Y) - place.Y) / to.Y;
            (place, to) = (place + to * turn, new(Math.Sign(to.X), -Math.Sign(to.Y)));
        }
    }

    void Pass()
    {
        Sound("salt.turns");
        Count(passes + 1);
        if (passes < Passes) return;
        isSliding = false;
        Finish();
    }

    void Fall()
    {
        (isSliding, hasFallen) = (false, true);
        Sound("salt.falls");
        salt.TurnTo(way.X > 0 ? 90 : -90, FallSeconds);
        After(RestSeconds, () =>
        {
            if (!IsOn) return;
            Relaunch();
            isSliding = true;
        });
    }

    protected override async Task Solve(Routine routine)
    {
        isSliding = false;
        salt.StopTweens();
        salt.Rotation = 0;
        foreach (var tray in trays) tray.MoveTo(tray.Home, SkipSeconds);
        double seconds = SkipSeconds;
        for (int side = Next == 1 ? 1 : -1; passes < Passes; side = -side, seconds *= SkipPace)
        {
            await routine.End(salt.MoveTo(new(Face * Unit * side, 0), seconds).Ease(Ease.Linear));
            Sound("salt.turns");
            Count(passes + 1);
        }
    }

    protected override void DrawSolved()
    {
        isSliding = false;
        Count(Passes);
    }

    static void Sound(string name) => PlayNewSound(name);
}
