/// <summary>Lamps flash one after the other, and in one of them stands a heart: that one is to be pressed. More lamps flash in each round.</summary>
/// <param name="doLightNums">How many flash in each round.</param>
/// <param name="clickNums">Who has pressed so many lamps that did flash, wins the round though none had the heart.</param>
sealed class HeartLampGame(RoomPart part, int[] doLightNums, int[] clickNums) : PuzzleGame(part)
{
    const double FreeSeconds = .1; // the player may still turn back, and is told that he can play
    const double BeatSeconds = .4, LookSeconds = .6, RestSeconds = 1.1, ShowAgainSeconds = 1.6;

    ClickButton[] buttons;
    Anim[] dokLights, clickLights, hearts;      // a lamp flashes, answers a press, flashes with a heart in it
    SceneObject[] winLights;                    // one for each round
    Anim aniProjector;                          // a new row of lamps begins

    int[] curLights = [];                       // those that flash, in their order
    int needClickObj, curClickNum, curLevelIndex;
    bool isBusy;

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => doLightNums.Length * LookSeconds;

    public override IEnumerable<Gesture> Way => Enumerable.Range(curLevelIndex, doLightNums.Length - curLevelIndex).Select(_ => (Gesture)buttons[needClickObj]);

    protected override void Init()
    {
        HasWinSound = false;        // each round has its own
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

    /// <summary>The player is there, or wants to see another row of the same round.</summary>
    public override void ResetAll(bool isInstant)
    {
        if (IsOpen) Routine.Start(this, async routine =>
        {
            await routine.Seconds(FreeSeconds);
            if (IsOpen) await Flash(routine);
        });
    }

    /// <summary>One row of lamps. The last of them never has the heart: one has to remember where it was.</summary>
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
            hearts[needClickObj].Flash(); // there it was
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
        foreach (var (round, lamp) in winLights.Index()) lamp.Active = round < curLevelIndex;
    }

    static void Sound(string name) => PlayNewSound(name);
}
