using System.Numerics;

/// <summary>A marble runs from corner to corner and changes its pattern at each. The flap at the next corner must show the same pattern before the marble gets there, 25 times without a miss.</summary>
sealed class ChromotropicPinball_gravity : PuzzleGame
{
    const int MaxNeedMark = 25;
    const float FirstSeconds = 2.5f;        // from corner to corner, at the start
    const float Quicker = .02f;             // how much faster it gets with each corner
    const float LastPart = .8f;
    const float Patience = 4;               // seconds that the marble stands still before the restart button swings again
    const double TurnSeconds = .25, BlinkSeconds = .4, PassSeconds = .08;

    ClickButton[] plateObj;                 // the flaps
    SceneObject ballObj, counter;
    SceneObject[] ballColors, tens, units, corners;

    int[] shown;                            // the pattern that each flap holds out to the marble
    int nextPos, pattern, mark = MaxNeedMark;
    float way;                              // how much of the way to the next corner is done
    float standing;                         // seconds since the restart button last swung
    bool isRunning, isBlinking, isArriving;

    public ChromotropicPinball_gravity(RoomPart part) : base(part) => GameInfoName = "Ambrel_29_GameInfo2";

    protected override bool IsMoving => isBlinking || isArriving;
    protected override double SolveSeconds => mark * PassSeconds;

    /// <summary>If the next flap is already right, this taps the one that the marble has just passed, which changes nothing.</summary>
    public override IEnumerable<Gesture> Way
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
        ballObj.Active = false;
        DrawMark();
        ballColors.Only(pattern);
    }

    ClickButton tipsButton;

    protected override void Begin()
    {
        ballObj.Active = true;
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
        (isRunning, mark, nextPos) = (true, MaxNeedMark, 0);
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
        if (!IsOpen) return;
        Sound("taocaiDrag");
        shown[flap] = (shown[flap] + 1) % ballColors.Length;
        plateObj[flap].TurnTo(shown[flap] * 90, TurnSeconds);
    }

    float Speed => (1 + Quicker * (MaxNeedMark - mark)) / FirstSeconds;

    void Advance(float seconds)
    {
        if (!isRunning)
        {
            if (IsOpen && (standing += seconds) > Patience) BeckonAgain();
            return;
        }
        way = Math.Min(way + seconds * Speed, 1);
        ballObj.Position = Vector2.Lerp(corners[(nextPos + corners.Length - 1) % corners.Length].Position, corners[nextPos].Position, way);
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
        (isRunning, isBlinking) = (false, true);
        Routine.Start(this, async routine =>
        {
            for (int i = 0; i < 2; i++)
            {
                await routine.End(counter.FadeTo(0, BlinkSeconds));
                if (i == 1) mark = MaxNeedMark;
                DrawMark();
                await routine.End(counter.FadeTo(1, BlinkSeconds));
            }
            isBlinking = false;
            BeckonAgain();
        });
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
        for (; mark > 0; mark--)
        {
            DrawMark();
            await routine.Seconds(PassSeconds);
        }
    }

    protected override void DrawSolved()
    {
        (isRunning, mark) = (false, 0);
        ballObj.Active = true;
        DrawMark();
    }

    static void Sound(string name) => PlayNewSound(name);
}
