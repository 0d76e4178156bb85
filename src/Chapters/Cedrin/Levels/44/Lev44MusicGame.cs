using System.Numerics;

/// <summary>Two mice dance on four drums while a waltz plays. A lamp lights up when the player strikes a drum just as a mouse lands on it.
/// Enough lamps win the game.</summary>
sealed class Lev44MusicGame(RoomPart part) : PuzzleGame(part)
{
    // The drum of each step, in bars of three beats. One mouse uses the first two drums, the other the last two.
    const string Steps = "000111222333" + "000222111333" + "001110223332" + "000333111222" + "011100233322" + "00011";
    const double FirstStep = 1.5, Beat = .5;            // seconds, as in the tune
    const double dstime = .4;                           // how long a mouse is in the air
    const double Announced = .9;                        // how long before the landing a ring begins to close around the drum
    const double Early = .25, Late = .35;               // how early and how late a stroke still counts
    const double Away = .5, CheckAfter = 1, BowSeconds = .5;
    const float RingGrows = 1.1f, JumpHeight = 130;

    ClickButton[] btnArr; Anim[] guArr, effArr; SceneObject[] rings, dancers, lights; Anim starAn, tooFew;
    SceneObject[][] left;       // the digits of the remaining seconds
    SceneObject[][] lit;        // the digits of the lamps that are lit

    readonly bool[] isHit = new bool[Steps.Length];
    Sound? music;
    double time, since;
    int attempt, launched, allNum;
    bool isPlaying;

    protected override bool IsMoving => false;
    protected override double SolveSeconds => 2;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            for (int i = 0; i < Steps.Length; i++)
            {
                int step = i;
                if (isPlaying && time >= LandsAt(step)) continue;
                yield return new Gesture(btnArr[DrumOf(step)]) { When = () => isPlaying && time >= LandsAt(step) - Early / 2 };
            }
        }
    }

    static int DrumOf(int step) => Steps[step] - '0';
    static double LandsAt(int step) => FirstStep + step * Beat;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears the flap in the stage open
        foreach (var (i, drum) in btnArr.Index())
        {
            drum.clickSnd = "none";
            drum.onDown += () => Strike(i);
        }
        Rest();
        starAn.Visible = false;
    }

    protected override void Begin() => StartGame();

    /// <summary>Starts an attempt with the countdown.</summary>
    public void StartGame()
    {
        if (!IsOn) return;
        StopGame();
        int mine = attempt;
        Rest();
        Light(lights.Length);       // shows how many lamps must be lit in the end. They go out when the tune begins
        music = AudioManager.instance.NewSound("lev44game", false, null, true);     // loaded during the countdown
        PlayNewSound("sarn_44daoshu");
        starAn.Visible = true;
        starAn.Play(from: 0);
        Routine.Start(this, async routine =>
        {
            await routine.Until(() => !starAn.IsPlaying || mine != attempt);
            if (mine != attempt) return;
            starAn.Visible = false;
            Light(0);
            music?.PlayOrPause(true);
            (isPlaying, since) = (true, Clock.instance.Now);
            while (IsOn && mine == attempt && !isHit[^1] && time < LandsAt(Steps.Length - 1) + Late)
            {
                await routine.Until(() => Clock.instance.Now > since);
                if (mine == attempt) Advance();
            }
            if (IsOn && mine == attempt) await Judge(routine, mine);
        });
    }

    /// <summary>Called when the player leaves the view. The next attempt starts from the beginning.</summary>
    public void StopGame()
    {
        attempt++;
        isPlaying = false;
        music?.Finish();
        music = null;
        starAn.Visible = false;
        tooFew.Pose(0);
    }

    void Rest()
    {
        (time, launched, allNum) = (0, 0, 0);
        Array.Clear(isHit);
        foreach (var ring in rings) ring.Visible = false;
        foreach (var (i, dancer) in dancers.Index()) (dancer.Position, dancer.Rotation) = (OnDrum(i * 2), 0);
        Light(allNum);
        Tell();
    }

    void Tell()
    {
        left.ShowNumber((int)Math.Ceiling(Math.Max(0, LandsAt(Steps.Length - 1) - time)));
        lit.ShowNumber(allNum);
    }

    Vector2 OnDrum(int drum) => rings[drum].Home;

    void Light(int count)
    {
        foreach (var (i, light) in lights.Index()) light.Visible = i < count;
    }

    void Advance()
    {
        double now = Clock.instance.Now, passed = now - since;
        since = now;
        if (passed > Away)              // the player was looking at something else while the tune continued
        {
            StartGame();
            return;
        }
        time += passed;
        Tell();
        for (; launched < Steps.Length && time >= LandsAt(launched) - dstime; launched++) Jump(DrumOf(launched));
        for (int drum = 0; drum < rings.Length; drum++) DrawRing(drum);
    }

    void Jump(int drum) => dancers[drum / 2].LeapTo(OnDrum(drum), dstime, JumpHeight);

    void DrawRing(int drum)
    {
        int step = NextOn(drum);
        double left = step < 0 ? Announced : LandsAt(step) - time;
        rings[drum].Visible = left < Announced;
        rings[drum].Scale = new(1 + RingGrows * (float)(Math.Max(0, left) / Announced));
        rings[drum].Alpha = (float)Math.Min(1, (Announced - left) * 4);
    }

    /// <summary>The step on a drum that the player can still hit, or -1.</summary>
    int NextOn(int drum) => Enumerable.Range(0, Steps.Length).FirstOrDefault(i => DrumOf(i) == drum && !isHit[i] && time <= LandsAt(i) + Late, -1);

    void Strike(int drum)
    {
        if (!IsOn || guArr[drum].IsPlaying) return;
        guArr[drum].Flash();
        int step = NextOn(drum);
        bool isMet = isPlaying && step >= 0 && time >= LandsAt(step) - Early;
        PlayNewSound(isMet ? "sarn_44click" : "wood.tap");
        if (!isMet) return;
        isHit[step] = true;
        allNum++;
        effArr[drum].Flash();
        Light(allNum);
        Tell();
    }

    async Task Judge(Routine routine, int mine)
    {
        using (Hold()) await routine.Seconds(CheckAfter);
        if (mine != attempt || !IsOn) return;
        if (allNum >= lights.Length)
        {
            StopGame();
            Finish();
            return;
        }
        isPlaying = false;
        PlayNewSound("ui.fail");
        tooFew.Flash();
        foreach (var dancer in dancers) dancer.TurnTo(35, BowSeconds);
        await routine.Seconds(tooFew.Seconds);
        if (mine == attempt) StartGame();
    }

    protected override async Task Solve(Routine routine)
    {
        StopGame();
        for (; allNum < lights.Length; allNum++)
        {
            Light(allNum);
            Tell();
            await routine.Seconds(.02);
        }
    }

    public override void ResetAll(bool isInstant) => StartGame();

    protected override void DrawSolved()
    {
        allNum = lights.Length;
        Light(allNum);
        Tell();
        foreach (var ring in rings) ring.Visible = false;
    }
}
