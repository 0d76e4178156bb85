/// <summary>Lamps flash one after another, and one of them shows a heart. The player must press that lamp. More lamps flash in each round.</summary>
/// <param name="doLightNums">How many lamps flash in each round.</param>
/// <param name="clickNums">After this many presses on lamps of the row, the player wins the round even without finding the heart.</param>
sealed class HeartLampGame(RoomPart part, int[] doLightNums, int[] clickNums) : PuzzleGame(part)
{
    const double FreeSeconds = .1; // a short pause before the first row: the player can still leave, or is asked to solve the game first
    const double BeatSeconds = .4, LookSeconds = .6, RestSeconds = 1.1, ShowAgainSeconds = 1.6;

    ClickButton[] buttons;
    Anim[] dokLights;       // a lamp's flash
    Anim[] clickLights;     // a lamp's answer to a press
    Anim[] hearts;          // a lamp's flash with a heart
    SceneObject[] winLights;                    // one for each round
    Anim aniProjector;                          // starts a new row of lamps

    int[] curLights = [];                       // the lamps that flash, in order
    int needClickObj;           // the lamp with the heart
    int curClickNum;            // presses on lamps of the row in this round
    int curLevelIndex;          // the round
    bool isBusy;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => doLightNums.Length * LookSeconds;

    public override IEnumerable<Gesture> SolvingGestures =>
        Enumerable.Range(curLevelIndex, doLightNums.Length - curLevelIndex).Select(_ => (Gesture)buttons[needClickObj]);

    protected override void Init()
    {
        HasWinSound = false;        // each round has its own sound
        foreach (var (lamp, button) in buttons.Index())
        {
            button.clickSnd = "none";
            button.onDown += () =>
            {
                if (IsOpen && curLights.Length > 0) Routine.Start(this, routine => Press(lamp, routine));
            };
        }
        Draw();
    }

    /// <summary>Starts a row when the player arrives, or wants to see another row of the same round.</summary>
    public override void ResetAll(bool isInstant)
    {
        if (IsOpen) Routine.Start(this, async routine =>
        {
            await routine.Seconds(FreeSeconds);
            if (IsOpen) await Flash(routine);
        });
    }

    /// <summary>Plays one row of lamps. The last lamp never has the heart, so the player has to remember where it was.</summary>
    async Task Flash(Routine routine)
    {
        int[] lamps = QVTool.Random.sort(Enumerable.Range(0, buttons.Length).ToArray());
        curLights = lamps[..doLightNums[curLevelIndex]];
        needClickObj = curLights[QVTool.Random.Range(0, curLights.Length - 1)];
        isBusy = true;
        using (Hold())
        {
            aniProjector.Flash();
            await routine.Seconds(LookSeconds);
            foreach (var (at, lamp) in curLights.Index())
            {
                (lamp == needClickObj ? hearts : dokLights)[lamp].Flash();
                Sound($"lamp.sings{at}");
                await routine.Seconds(BeatSeconds);
            }
            isBusy = false;
        }
        HasAnswered();
    }

    async Task Press(int lamp, Routine routine)
    {
        isBusy = true;
        var gate = Hold();
        Sound("yek35_Click2");
        clickLights[lamp].Flash();
        if (curLights.Contains(lamp)) curClickNum++;
        bool isRight = lamp == needClickObj || curClickNum == clickNums[curLevelIndex];
        await routine.Seconds(LookSeconds / 2);
        if (isRight)
        {
            hearts[lamp].Flash();
            curClickNum = 0;
            curLevelIndex++;
            Draw();
            if (curLevelIndex == doLightNums.Length)
            {
                gate.Dispose();
                Finish();
                return;
            }
            Sound("yek35_GameWin");
        }
        else
        {
            Sound("ui.no");
            hearts[needClickObj].Flash(); // shows where the heart was
        }
        await routine.Seconds(isRight ? RestSeconds : ShowAgainSeconds);
        await Flash(routine);
        gate.Dispose();
    }

    protected override async Task Solve(Routine routine)
    {
        for (; curLevelIndex < doLightNums.Length; curLevelIndex++)
        {
            hearts[needClickObj].Flash();
            Draw();
            await routine.Seconds(LookSeconds);
        }
    }

    protected override void DrawSolved()
    {
        curLevelIndex = doLightNums.Length;
        Draw();
    }

    void Draw()
    {
        foreach (var (round, lamp) in winLights.Index()) lamp.Visible = round < curLevelIndex;
    }

    static void Sound(string name) => PlayNewSound(name);
}
