using System.Numerics;

/// <summary>A marble runs from corner to corner and changes its pattern at each.
/// The flap at the next corner must show the same pattern before the marble gets there, 25 times without a miss.</summary>
sealed class ChromotropicPinball_gravity : PuzzleGame
{
    const int MaxNeedMark = 25;
    const float ReadySeconds = 2;           // before it sets off. The player reads the rule and turns the first flap
    const float LookSeconds = 1;            // before it rolls on, once the player is back
    const float FirstSeconds = 2.2f;        // from corner to corner, at the start
    const float Quicker = .008f;            // how much faster it gets with each corner
    const float Impatience = .1f;           // the part of the way that it rolls forwards and back while it waits
    const float LastPart = .8f;
    const float Patience = 4;               // seconds that the marble stands still before the restart button swings again
    const float BlinkSeconds = .4f;
    const double TurnSeconds = .25, PassSeconds = .08;

    ClickButton[] plateObj;                 // the flaps
    SceneObject ballObj, counter;
    SceneObject[] ballColors, tens, units, corners;

    int[] shown;                            // the pattern that each flap holds out to the marble
    int nextPos, pattern, mark = MaxNeedMark;
    float way;                              // how much of the way to the next corner is done
    float waiting;                          // seconds until the marble sets off
    double seen;                            // when the player last saw the run. It stands still while they are elsewhere
    float standing;                         // seconds since the restart button last swung
    bool isRunning, isArriving;             // it is running while it waits to set off, too
    Routine? blinking;                      // of the counter, after a miss

    public ChromotropicPinball_gravity(RoomPart part) : base(part) => GameInfoName = "Ambrel_29_GameInfo2";

    protected override bool IsMoving => isArriving;
    protected override double SolveSeconds => mark * PassSeconds;

    /// <summary>If the next flap is already right, this taps the one that the marble has just passed, which changes nothing.</summary>
    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved)
            {
                if (isArriving) yield break;        // the marble finishes by itself
                if (!isRunning) yield return new Gesture(ResetButton!) { When = () => IsOpen };
                int to = nextPos;
                bool isRight = shown[to] == pattern;
                yield return new Gesture(plateObj[to]) { When = () => !isRunning || nextPos == to != isRight };
            }
        }
    }

    protected override void Init()
    {
        (TipsButton, shown) = (tipsButton, new int[corners.Length]);
        plateObj.WhenPressed(Turn);
        ballObj.Visible = false;
        DrawMark();
        ballColors.Only(pattern);
    }

    ClickButton tipsButton;

    protected override void Begin()
    {
        ballObj.Visible = true;
        SetOff();
        KeepMoving(Advance);
    }

    /// <summary>A reset does nothing while the marble runs.</summary>
    public override void ResetAll(bool isInstant)
    {
        if (isRunning) return;
        Array.Clear(shown);
        foreach (var flap in plateObj) flap.TurnTo(0, TurnSeconds);
        if (CanBeWon) SetOff();
    }

    void SetOff()
    {
        StopBlinking();
        (isRunning, mark, nextPos, waiting) = (true, MaxNeedMark, 0, ReadySeconds);
        DrawMark();
        Leave();
    }

    /// <summary>Sends the marble to the next corner with another pattern.</summary>
    void Leave()
    {
        way = 0;
        pattern = (pattern + QVTool.Random.Range(1, ballColors.Length)) % ballColors.Length;
        ballColors.Only(pattern);
    }

    void Turn(int flap)
    {
        if (!IsOn || isArriving) return;
        Sound("taocaiDrag");
        shown[flap] = (shown[flap] + 1) % ballColors.Length;
        plateObj[flap].TurnTo(shown[flap] * 90, TurnSeconds);
        if (CanBeWon && !isRunning) BeckonAgain(); // the player waits in vain for the marble
    }

    float Speed => (1 + Quicker * (MaxNeedMark - mark)) / FirstSeconds;

    void Advance(float seconds)
    {
        double now = Clock.instance.Now;
        if (now > seen + 2 * Clock.Frame) waiting = Math.Max(waiting, LookSeconds); // the player was elsewhere
        seen = now;
        if (!isRunning)
        {
            if (IsOpen && (standing += seconds) > Patience) BeckonAgain();
            return;
        }
        if (waiting > 0)
        {
            waiting = Math.Max(waiting - seconds, 0);
            RollTo(Math.Min(way + Impatience * MathF.Abs(MathF.Sin(waiting * 3 * MathF.PI)), 1));
            return;
        }
        way = Math.Min(way + seconds * Speed, 1);
        RollTo(way);
        if (mark == 1 && way > LastPart && shown[nextPos] == pattern) Arrive();
        if (way < 1 || isArriving) return;
        if (shown[nextPos] != pattern)
        {
            Miss();
            return;
        }
        Sound("morlo_tanqiu");
        mark--;
        DrawMark();
        nextPos = (nextPos + 1) % corners.Length;
        Leave();
    }

    void RollTo(float part)
    {
        int last = (nextPos + corners.Length - 1) % corners.Length;
        ballObj.Position = Vector2.Lerp(corners[last].Position, corners[nextPos].Position, part);
    }

    /// <summary>Wins a little before the last corner, if the flap there is right. Nothing can go wrong any more.</summary>
    void Arrive()
    {
        (isRunning, isArriving) = (false, true);
        ballObj.MoveTo(corners[nextPos].Position, (1 - LastPart) / Speed).Then(() =>
        {
            Sound("morlo_tanqiu");
            isArriving = false;
            Finish();
        });
    }

    void Miss()
    {
        Sound("ui.no");
        plateObj[nextPos].Shake();
        (isRunning, standing) = (false, Patience - 4 * BlinkSeconds); // the restart button swings as soon as the counter has blinked
        blinking = Routine.Start(this, async routine =>
        {
            for (int i = 0; i < 2; i++)
            {
                await routine.End(counter.FadeTo(0, BlinkSeconds));
                if (i == 1) mark = MaxNeedMark;
                DrawMark();
                await routine.End(counter.FadeTo(1, BlinkSeconds));
            }
        });
    }

    void StopBlinking()
    {
        blinking?.Stop();
        counter.StopTweens();
        counter.Alpha = 1;
    }

    void BeckonAgain()
    {
        standing = 0;
        Beckon();
    }

    void DrawMark()
    {
        tens.Only(mark / 10);
        units.Only(mark % 10);
    }

    protected override async Task Solve(Routine routine)
    {
        isRunning = false;
        StopBlinking();
        for (; mark > 0; mark--)
        {
            DrawMark();
            await routine.Seconds(PassSeconds);
        }
    }

    protected override void DrawSolved()
    {
        (isRunning, mark) = (false, 0);
        ballObj.Visible = true;
        DrawMark();
    }

    static void Sound(string name) => PlayNewSound(name);
}
