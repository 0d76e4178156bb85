using System.Numerics;

/// <summary>Milk runs from one spout after another, in random order. A bottle under the right spout fills up to its line.</summary>
sealed class Cedrin_50_PickUpMilkGame(RoomPart part) : PuzzleGame(part)
{
    const double Round = 2, PourSeconds = 1.8, FallSeconds = .25;
    const float PerSecond = .15f;       // how much flows in each second, in parts of the bottle
    const float Full = .8f;             // where the bottle's line is, in parts of the bottle
    const float Wide = 46;                                  // half the width of the bottle's funnel
    const float Length = 400;       // the length of a stream in the drawing
    const float Mouth = 272;        // the height of the funnel above the bottle's foot
    const float Lift = 110;                                 // this lifts the funnel to just below the spouts
    const double CarrySeconds = .4, DownSeconds = .2;

    public ClickButton btn; Anim anim_EmptyBottleMilk, anim_MilkSplash;
    SceneObject[] streams;                                  // each is drawn from the mouth of its spout

    int pouring = -1;
    double time;
    float milk;

    protected override bool IsMoving => false;
    protected override double SolveSeconds => CarrySeconds + 1.6;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            // For the last drops, the finger stays on the bottle.
            while (!IsSolved) yield return new Gesture(btn, ToStream()) { When = () => pouring >= 0 && (!Catches || milk > Full - .02f) };
        }
    }

    IEnumerable<Vector2> ToStream()
    {
        if (pouring >= 0) yield return btn.MiddleAt(new(streams[pouring].Position.X, btn.Position.Y));
    }

    bool Catches => pouring >= 0 && Math.Abs(btn.Position.X - streams[pouring].Position.X) < Wide;

    protected override void Init()
    {
        btn.Visible = anim_MilkSplash.Visible = false;
        streams.Only(-1);
        btn.LetPull(() => new(streams[0].Position.X - Wide, btn.Home.Y - Lift, streams[^1].Position.X + Wide, btn.Home.Y), () => IsOpen,
            drop: () => btn.MoveTo(btn.Position with { Y = btn.Home.Y }, DownSeconds));
    }

    protected override void Begin()
    {
        btn.Visible = true;
        KeepMoving(passed =>
        {
            if (IsOn) Advance(passed);
        });
    }

    void Advance(float passed)
    {
        time += passed;
        if (time >= Round)
        {
            time -= Round;
            pouring = QVTool.Random.Range(0, streams.Length);     // may be the same spout again
            PlayNewSound("pvr_jiniunai");
        }
        else if (time > PourSeconds) pouring = -1;
        if (Catches && time > FallSeconds) milk += PerSecond * passed;
        Draw();
        if (milk >= Full) Finish();
    }

    void Draw()
    {
        streams.Only(pouring);
        anim_EmptyBottleMilk.Time = milk;
        anim_MilkSplash.Visible = pouring >= 0 && time > FallSeconds;
        if (pouring < 0) return;
        var spout = streams[pouring].Position;
        float foot = Catches ? btn.Position.Y - Mouth : btn.Home.Y;      // milk that misses the bottle splashes on the shelf
        anim_MilkSplash.Position = new(spout.X, foot);
        streams[pouring].Scale = new(1, (foot - spout.Y) / Length * (float)Math.Min(1, time / FallSeconds));
    }

    protected override async Task Solve(Routine routine)
    {
        const int Middle = 2;
        streams.Only(-1);
        await routine.End(btn.MoveTo(new(streams[Middle].Position.X, btn.Home.Y), CarrySeconds));
        PlayNewSound("pvr_jiniunai");
        for (pouring = Middle, time = FallSeconds * 1.01; milk < Full; milk += .04f)
        {
            Draw();
            await routine.Seconds(.05);
        }
    }

    public override void ResetAll(bool isInstant) { }

    protected override void DrawSolved()
    {
        pouring = -1;
        streams.Only(-1);
        anim_MilkSplash.Visible = false;
        anim_EmptyBottleMilk.Time = Full;
    }
}
