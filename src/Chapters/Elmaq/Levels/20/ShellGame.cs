/// <summary>The shells sing a tune, and the player presses them in the same order. A tune stays won while the level is open.</summary>
sealed class ShellGame(RoomPart part, int[][] tunes) : PuzzleGame(part)
{
    const double BeatSeconds = .6, JudgeSeconds = .7, RestSeconds = 1.3;

    ClickButton butPlayGame; Anim aniBaton;                     // the baton of the conductor, a snail
    ClickButton[] clickButtons; Anim[] aniBeis;                 // the shells
    SceneObject[] goWinLights;      // a pearl for each tune
    SceneObject[] notes;            // a hole for each note of the current tune
    SceneObject[] sung;             // the pearl that fills each hole

    readonly List<int> played = [];
    int won;
    bool isBegun, isBusy;

    int[] Tune => tunes[Math.Min(won, tunes.Length - 1)];

    protected override bool IsMoving => isBusy;
    protected override double SolveSeconds => tunes[^1].Length * BeatSeconds;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            Gesture[] begin = isBegun ? [] : [butPlayGame];
            var missing = tunes.Skip(won).SelectMany((tune, later) => tune.Skip(later == 0 ? played.Count : 0));
            return begin.Concat(missing.Select(shell => (Gesture)clickButtons[shell]));
        }
    }

    /// <summary>A player who leaves in the middle of a tune has to hear it again.</summary>
    public override bool IsForgetful => true;

    protected override void Init()
    {
        HasWinSound = false;        // each tune has its own sound
        butPlayGame.onDown += () =>
        {
            if (IsOpen) Routine.Start(this, Sing);
        };
        clickButtons.WhenPressed(Press);
        Draw();
    }

    public override void ResetAll(bool isInstant) => Leave();

    /// <summary>Called when the player leaves. The snail must start the tune again afterwards.</summary>
    public void Leave()
    {
        isBegun = false;
        played.Clear();
        Draw();
    }

    async Task Sing(Routine routine)
    {
        isBegun = isBusy = true;
        played.Clear();
        Draw();
        using (Hold())
        {
            aniBaton.Flash();
            foreach (int shell in Tune)
            {
                await routine.Seconds(BeatSeconds);
                Sound(shell);
            }
        }
        // Presses made during the tune are dropped here. A press on its last beat waits, and counts.
        await routine.Until(() => !Finger.instance.IsWaiting);
        using (Hold()) await routine.Seconds(BeatSeconds);
        isBusy = false;
    }

    void Sound(int shell)
    {
        PlayNewSound($"shell.sings{shell}");
        aniBeis[shell].Flash();
    }

    void Press(int shell)
    {
        if (isBusy || IsSolved) return;
        Sound(shell);
        if (!isBegun)
        {
            aniBaton.Flash(); // reminds the player that the snail begins
            return;
        }
        played.Add(shell);
        Draw();
        if (played.Count == Tune.Length) Routine.Start(this, Judge);
    }

    async Task Judge(Routine routine)
    {
        isBusy = true;
        var gate = Hold();
        bool isRight = played.SequenceEqual(Tune);
        await routine.Seconds(JudgeSeconds);
        if (isRight && won == tunes.Length - 1)
        {
            gate.Dispose();
            Finish();
            return;
        }
        PlayNewSound(isRight ? "yek19_GameWin" : "yek20_Lost");
        if (isRight) won++;
        else foreach (var shell in aniBeis) shell.Flash();
        played.Clear();
        Draw();
        await routine.Seconds(isRight ? RestSeconds : JudgeSeconds);
        gate.Dispose();
        await Sing(routine);
    }

    protected override async Task Solve(Routine routine)
    {
        won = tunes.Length - 1;
        Draw();
        foreach (int shell in Tune)
        {
            Sound(shell);
            await routine.Seconds(BeatSeconds / 2);
        }
    }

    protected override void DrawSolved()
    {
        won = tunes.Length;
        Draw();
    }

    void Draw()
    {
        foreach (var (tune, pearl) in goWinLights.Index()) pearl.Visible = tune < won;
        foreach (var (note, hole) in notes.Index()) hole.Visible = !IsSolved && note < Tune.Length;
        foreach (var (note, pearl) in sung.Index()) pearl.Visible = !IsSolved && note < played.Count;
    }
}
