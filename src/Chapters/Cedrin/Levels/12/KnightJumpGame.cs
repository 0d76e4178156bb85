using System.Numerics;

/// <summary>A tin knight gallops over the roofs. A press makes him jump; a longer press makes him jump higher. He can jump once more in the air.
/// If he bumps into a chimney, he shakes himself and rolls back to the start. The ride ends behind the last chimney.</summary>
sealed class KnightJumpGame(RoomPart part, KnightCourse course) : PuzzleGame(part)
{
    const float Unit = 80;              // one unit of the ride, in units of the view
    const float Before = 13.5f;         // how far ahead a chimney appears
    const float Lap = 12.24f * Unit;    // the length after which the roofs repeat
    const float FloatHeight = 2.4f, FastestSkip = 10;
    const float Late = .2f;             // how late a planned jump may start, in seconds
    const double FadeSeconds = .4, ShakeSeconds = .9, BackSeconds = 1.2, ArriveSeconds = .8;

    static readonly Vector2 away = new(Before * Unit, 0);
    static readonly float[] farness = [1, .5f, .2f];    // speed of the near, middle and far roofs

    ClickButton touch; SceneObject knight, runs, leaps, crash, press, charge, post; SceneObject[] grounds, chimneys, passed;
    KnightRide ride = new(0);
    float way;                          // how far the roofs have moved. A new ride continues from there
    bool isDown, isArriving;

    /// <summary>Everything that moves by itself during the ride.</summary>
    public SceneObject[] Passing => [.. grounds, .. chimneys, .. passed, runs, leaps];

    protected override bool IsMoving => isDown || isArriving;
    protected override double SolveSeconds => 12;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            // If it's too late for the next jump, the knight bumps into the chimney and the ride starts again.
            foreach (var (time, steps) in course.Way(ride) ?? course.Way(new(0)) ?? [])
            {
                var held = Enumerable.Repeat(0, steps - 1).Select(_ => touch.Middle);
                yield return new Gesture(touch, held) { When = () => IsOpen && ride.CanJump && ride.Time >= time && ride.Time < time + Late };
            }
            yield return new Gesture(touch) { When = () => isArriving }; // the knight arrives without another jump
        }
    }

    protected override void Init()
    {
        post.Position = post.Home + away;
        touch.clickSnd = "none";
        touch.onDown += () =>
        {
            if (!IsOpen || !ride.CanJump) return;
            Sound("morlo_tiaoyue");
            ride = ride.Press();
            press.Position = press.PositionAt(Finger.instance.Position);
        };
        Draw();
    }

    protected override void Begin() => KeepMoving(seconds =>
    {
        if (IsOpen) Go(seconds);
    });

    void Go(float seconds)
    {
        bool wasInTheAir = ride.IsInTheAir;
        ride = ride.After(seconds, Finger.instance.Held == touch);
        way += seconds * KnightRide.Speed * Unit;
        if (wasInTheAir && !ride.IsInTheAir) Sound("morlo_luodi1");
        Draw();
        if (course.Hit(ride) is >= 0 and var chimney) Routine.Start(this, routine => Bump(routine, chimney));
        else if (ride.Time >= course.End) Routine.Start(this, async routine =>
        {
            await Arrive(routine);
            Finish();
        });
    }

    async Task Bump(Routine routine, int chimney)
    {
        isDown = true;
        Sound("morlo_luodi2");
        press.Visible = false;
        float tail = knight.Position.X, nose = tail + KnightRide.Length * Unit;
        crash.Position = new(Math.Clamp(chimneys[chimney].Position.X, tail, nose), knight.Position.Y - Unit / 2);
        (crash.Visible, crash.Alpha) = (true, 0);
        crash.FadeTo(1, FadeSeconds / 2);
        knight.Shake();
        await routine.Seconds(ShakeSeconds);
        for (float speed = ride.Time / (float)BackSeconds; ride.Time > 0;)
        {
            await routine.Frame();
            float seconds = Math.Min((float)Clock.Frame * speed, ride.Time);
            way -= seconds * KnightRide.Speed * Unit;
            ride = new(ride.Time - seconds);
            Draw();
        }
        isDown = false;
        Draw();
    }

    /// <summary>The post with the knob appears, and the knight stops in front of it.</summary>
    async Task Arrive(Routine routine)
    {
        isArriving = true;
        ride = new(course.End);
        Draw();
        await routine.End(post.MoveTo(post.Home, ArriveSeconds));
        isArriving = false;
    }

    void Draw()
    {
        knight.Position = knight.Home - new Vector2(0, ride.Height * Unit);
        runs.Visible = !ride.IsInTheAir && !isDown && !IsSolved;
        leaps.Visible = !runs.Visible;
        crash.Visible = false;
        press.Visible = ride.IsPressing;
        charge.Visible = ride.Pressed > .1f;
        charge.Scale = new(Math.Clamp(ride.Pressed / KnightRide.Longest, .1f, 1));
        foreach (var (i, ground) in grounds.Index()) ground.Position = ground.Home - new Vector2(way * farness[i] % Lap, 0);
        foreach (var (i, chimney) in chimneys.Index())
        {
            float place = course.PlaceOf(i, ride.Time);
            chimney.Visible = place is > -Before and < KnightRide.Behind;
            chimney.Position = chimney.Home - new Vector2(place * Unit, 0);
            passed[i].Visible = place > 0;
        }
    }

    public override void ResetAll(bool isInstant)
    {
        ride = new(0);
        Draw();
    }

    /// <summary>The knight floats over everything, faster and faster.</summary>
    protected override async Task Solve(Routine routine)
    {
        Sound("morlo_tiaoyue");
        for (float speed = 1; ride.Time < course.End; speed = Math.Min(speed + .2f, FastestSkip))
        {
            await routine.Frame();
            float seconds = (float)Clock.Frame * speed;
            way += seconds * KnightRide.Speed * Unit;
            ride = new(ride.Time + seconds, Math.Min(ride.Height + .12f, FloatHeight));
            Draw();
        }
        Sound("morlo_luodi1");
        await Arrive(routine);
    }

    protected override void DrawSolved()
    {
        ride = new(course.End);
        Draw();
        (touch.Visible, post.Position) = (false, post.Home);
    }

    static void Sound(string name) => PlayNewSound(name);
}
