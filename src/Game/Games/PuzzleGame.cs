namespace Latchlight;

/// <summary>What every mini-game would otherwise get wrong: one win however often the board is judged, and a skip that is never lost.</summary>
/// <remarks>
/// A game with rules extends <see cref="PuzzleGame{TState,TMove}"/>; one that fits no rules is plain code on this.
/// The view has a field of the game's type, and the game's own fields get the groups of the drawing that are called the same.
/// </remarks>
public abstract class PuzzleGame : GameBase, ILife
{
    const double Patience = 2; // after the planned end of a skip
    const double Leisure = 6, Haste = 4; // a skip that takes longer runs on so many times faster
    const double BeckonSeconds = 1.6;

    // The button that starts anew, by any of its names. No game has more than one.
    ClickButton? resetBtn = null, butReset = null, ResetBtn = null;

    bool isReady, isShowing, isSkipping;

    protected PuzzleGame(RoomPart part)
    {
        Part = part;
        part.Fill(this);
    }

    public bool Exists => Part.Exists;

    /// <summary>The player has not solved the game, and looks at something else: its clocks stand still, and what moves in it.</summary>
    public bool Rests => IsOpen && Part.Exists && !RoomManager.instance.IsInSight(Part);

    protected RoomPart Part { get; }

    /// <summary>Input waits until the end of what this returns.</summary>
    protected IDisposable Hold() => Part.Hold();

    /// <summary>Does something later, if the game is still there.</summary>
    protected Wait After(double seconds, Action then) => Clock.instance.After(this, seconds, then);

    /// <summary>From the last move to the win: long enough to see it.</summary>
    protected double WinAfter { get; set; } = EffectRows.LookSeconds;

    /// <summary>Starts the game anew: the group resetBtn, butReset or ResetBtn. Seen only while it can be played.</summary>
    protected ClickButton? ResetButton => resetBtn ?? butReset ?? ResetBtn;

    /// <summary>The clue without which even the right board wins nothing, as with a lock.</summary>
    public string? WaitsFor { get; init; }

    /// <summary>Something is missing until a row says <c>Ready(game)</c>: what is there can be moved before, but wins nothing yet.</summary>
    public bool MovesBeforeReady { get; init; }

    /// <summary>The clue that tells what to do, where who knows it can win without.</summary>
    public string? ToldBy { get; init; }

    public override IEnumerable<string> Clues => new[] { WaitsFor, ToldBy }.OfType<string>();
    public override bool MayBeGuessed => WaitsFor == null;

    protected bool IsClueKnown => MayBeGuessed || ((ISolvable)this).IsTold;

    /// <summary>Opens the clue to the game. Seen only while it can be played.</summary>
    protected ClickButton? TipsButton { get; set; }

    /// <summary>The clue that <see cref="TipsButton"/> opens.</summary>
    protected string GameInfoName { get; set; } = "";

    /// <summary>A clue that is still to be found is not given away.</summary>
    bool MayTell => IsClueKnown || GameInfoName != WaitsFor;

    /// <summary>The clue to the game, or null.</summary>
    public string? Clue => TipsButton == null || GameInfoName == "" ? null : GameInfoName;

    /// <summary>It is the player's turn, though something may still move.</summary>
    protected bool IsOn => (isReady || MovesBeforeReady) && !IsSolved && !isSkipping;

    /// <summary>The player can solve it: nothing is missing.</summary>
    protected internal bool CanBeWon => isReady && !IsSolved && !isSkipping;

    /// <summary>Its board is not put away, as a map may be behind its button.</summary>
    internal bool IsInSight => ResetButton?.Parent is not { IsShown: false };

    /// <summary>The player may act.</summary>
    protected bool IsOpen => IsOn && !IsMoving && !isShowing;

    /// <summary>A move is under way.</summary>
    protected abstract bool IsMoving { get; }

    /// <summary>Shows what the things do, before the player's first move.</summary>
    protected Func<Routine, Task>? Demonstration { get; set; }

    /// <summary>How long the solution takes when it is shown.</summary>
    protected abstract double SolveSeconds { get; }

    /// <summary>Plays the solution before the player's eyes, from however the board stands.</summary>
    protected abstract Task Solve(Routine routine);

    /// <summary>A win is not the last one: the board can be played on.</summary>
    protected virtual bool HasMore => false;

    /// <summary>Puts the board into its solved look, at once.</summary>
    protected abstract void DrawSolved();

    internal override void SetUp()
    {
        base.SetUp();
        ShowButtons();
        Part.Unsaved([.. new[] { ResetButton, TipsButton }.OfType<ClickButton>()]); // some games begin as soon as they are seen
        ResetButton?.onDown += () => Routine.Start(this, async routine =>
        {
            if (IsMoving) await routine.Until(() => !IsMoving); // a press during a move counts, too
            if (!IsOpen) return;
            Finger.instance.Beginnings++;
            ResetAll(false);
        });
        TipsButton?.onDown += () =>
        {
            if (IsOpen && Clue != null) GameManager.instance?.showGameInfo(Clue);
        };
    }

    /// <summary>From here no way leads to the end: the button that starts anew swings.</summary>
    protected void Beckon()
    {
        if (!IsOn || ResetButton is not { } button) return;
        button.StopTweens();
        Tween.Start(button, BeckonSeconds, () => t => button.Rotation = 16 * (1 - t) * MathF.Sin(t * 6 * MathF.PI));
    }

    /// <summary>What its maker wants to know: how long the solution is, and how many boards lead nowhere.</summary>
    public virtual string Measure() => "  it has no rules that can be searched\n";

    void ShowButtons()
    {
        ResetButton?.Active = IsOn; // who can move can begin anew
        TipsButton?.Active = CanBeWon && MayTell;
        Part.ShowRuleButton();
    }

    public override void Ready(int type)
    {
        if (isReady || IsSolved) return;
        isReady = true;
        ShowButtons();
        Begin();
        if (MovesBeforeReady) Judge(); // the last piece may be all that was wrong
        if (type == 1 && Demonstration != null) Routine.Start(this, Demonstrate);
    }

    async Task Demonstrate(Routine routine)
    {
        isShowing = true;
        using (Hold()) await Demonstration!(routine);
        await routine.Until(() => !Finger.instance.IsWaiting); // who pressed meanwhile has not played yet
        isShowing = false;
    }

    /// <summary>The game can be played from now on.</summary>
    protected virtual void Begin() { }

    /// <summary>Something moves by itself until the game is solved. It stands still while the player looks at something else.</summary>
    /// <param name="pass">Lets so many seconds pass in it, never more than one picture's.</param>
    /// <param name="isBusy">Something still moves, though the game is solved.</param>
    protected void KeepMoving(Action<float> pass, Func<bool>? isBusy = null) => MoveWhile(() => !IsSolved || isBusy?.Invoke() == true, pass);

    /// <summary>Something moves by itself as long as <paramref name="goesOn"/> says so.</summary>
    protected void MoveWhile(Func<bool> goesOn, Action<float> pass)
    {
        var clock = Clock.instance;
        Routine.Start(this, async routine =>
        {
            double last = clock.Now;
            while (goesOn())
            {
                await routine.Until(() => clock.Now > last);
                float seconds = (float)Math.Min(clock.Now - last, Clock.Frame);
                last = clock.Now;
                pass(seconds);
            }
        });
    }

    protected internal override void Judge()
    {
        if (CanBeWon) TipsButton?.Active = MayTell;
    }

    /// <summary>The board is solved.</summary>
    protected void Finish()
    {
        if (IsSolved) return;
        if (!HasMore) EndState();
        isSkipping = false;
        Part.KeepWin(this);
        var gate = Part.Hold();
        After(WinAfter, () =>
        {
            gate.Dispose();
            Win?.Invoke();
        });
    }

    public override void EndState()
    {
        if (IsSolved) return;
        IsSolved = isReady = true;
        ShowButtons();
        DrawSolved();
    }

    public override void PassGame()
    {
        if (IsSolved || isSkipping) return;
        Ready(0);
        isSkipping = true; // whatever happens now, it ends in the solved board
        var gate = Part.Hold();
        Routine.Start(this, async routine =>
        {
            if (IsMoving) await routine.Until(() => !IsMoving || IsSolved);
            if (IsSolved) // that move was the player's last
            {
                gate.Dispose();
                return;
            }
            var hurry = After(Leisure, () => Clock.instance.Haste = Haste);
            var late = After(SolveSeconds + Patience, End);
            await Solve(routine);
            late.Stop();
            End();

            void End()
            {
                hurry.Stop();
                Clock.instance.Haste = 1;
                gate.Dispose();
                if (IsSolved) return;
                routine.Stop();
                Finish();
            }
        });
    }
}
