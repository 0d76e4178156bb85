using System.Numerics;

/// <summary>A string in front of a painted wave. Three knobs on rods raise the string, make its wave taller, and make it faster.
/// A lamp above each knob burns while that knob is right.</summary>
sealed class AudioGame(RoomPart part) : PuzzleGame(part)
{
    const float Travel = 160;                               // how far a knob moves up its rod
    const float Left = -360, Length = 720, Middle = -140, Height = 44, Waves = 4;       // the painted wave
    // How much the knobs change the string. A lamp burns as long as the string is inside the painted wave.
    const float Lift = 125, Swell = 44, Quickening = 1.3f;
    const int Points = 144;
    const double GlideSeconds = .4, HopSeconds = .3;

    static readonly (float From, float To)[] windows = [(.5f, .58f), (.43f, .67f), (.95f, 1)];     // where each knob is right, as parts of its way up

    ClickButton[] open; SceneObject[] game; Line TuiHu;

    readonly float[] pulled = new float[windows.Length];

    protected override bool IsMoving => false;
    protected override double SolveSeconds => (GlideSeconds + HopSeconds) * windows.Length;

    public override IEnumerable<Gesture> SolvingGestures => open.Select((knob, i) => Gesture.To(knob, PlaceOf(i, Right(i))));

    protected override void Init()
    {
        foreach (var (i, knob) in open.Index())
        {
            knob.clickSnd = "none";
            knob.LetPull(() => new(knob.Home.X, knob.Home.Y - Travel, knob.Home.X, knob.Home.Y), () => IsOpen, over: () =>
            {
                Pull(i, (knob.Home.Y - knob.Position.Y) / Travel);
                if (windows.Index().All(window => IsRight(window.Index))) Finish();
            }, drop: () => PlayNewSound("doll.hums"), tap: () => ShowWay(i));
        }
        Draw();
    }

    static float Right(int i) => (windows[i].From + windows[i].To) / 2;

    /// <summary>How far a knob is above its right place. At 0, the string lies exactly on the painted wave.</summary>
    float Astray(int i) => pulled[i] - Right(i);

    bool IsRight(int i) => pulled[i] > windows[i].From && pulled[i] <= windows[i].To;

    Vector2 PlaceOf(int i, float part) => open[i].Home - new Vector2(0, Travel * part);

    /// <summary>A tap shows which way the knob moves.</summary>
    void ShowWay(int i)
    {
        PlayNewSound("doll.hums");
        float from = pulled[i];
        Tween.Start(open[i], HopSeconds, () => t => Pull(i, from + .1f * MathF.Sin(t * MathF.PI) * (from > .5f ? -1 : 1)));
    }

    void Pull(int i, float to)
    {
        bool wasRight = IsRight(i);
        pulled[i] = Math.Clamp(to, 0, 1);
        if (IsRight(i) && !wasRight) PlayNewSound("lamp.on");
        Draw();
    }

    void Draw()
    {
        for (int i = 0; i < open.Length; i++)
        {
            open[i].Position = PlaceOf(i, pulled[i]);
            game[i].Visible = IsRight(i);
        }
        TuiHu.Points = [.. Enumerable.Range(0, Points + 1).Select(i => (float)i / Points).Select(x => new Vector2(Left + Length * x,
            Middle - Lift * Astray(0) - (Height + Swell * Astray(1)) * MathF.Sin(x * (Waves + Quickening * Astray(2)) * 2 * MathF.PI)))];
    }

    public override void ResetAll(bool isInstant)
    {
        Array.Clear(pulled);
        Draw();
    }

    protected override async Task Solve(Routine routine)
    {
        for (int i = 0; i < open.Length; i++)
        {
            int knob = i;
            float from = pulled[i];
            Tween.Start(open[i], GlideSeconds, () => t => Pull(knob, from + (Right(knob) - from) * t));
            await routine.Seconds(GlideSeconds);
        }
    }

    protected override void DrawSolved()
    {
        for (int i = 0; i < open.Length; i++)
        {
            open[i].StopTweens();
            pulled[i] = Right(i);
        }
        Draw();
    }
}
