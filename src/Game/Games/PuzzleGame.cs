namespace Latchlight;

/// <summary>The base of all mini-games. A game is won only once, however often the board is checked, and a skip is never lost.</summary>
/// <remarks>
/// A game with rules extends <see cref="PuzzleGame{TState,TMove}"/>. If no rules fit, the game extends this class and contains plain code.
/// The view needs a field of the game's type. The game's own fields get the groups of the drawing with the same names.
/// <code>
///                                    HasStarted   IsComplete   IsOn   CanBeWon
/// until a row says Ready(game)
/// the same, if MovesBeforeReady      true                      true
/// while the player can solve it      true         true         true   true
/// during a skip and after the win    true         true
/// </code>
/// <c>IsOpen</c> is true while <c>IsOn</c> is and nothing moves or is being shown.
/// </remarks>
public abstract class PuzzleGame : GameBase, ILife
{
    const double Patience = 2; // seconds after the planned end of a skip, before it is ended by force
    const double Leisure = 6, Haste = 4; // after Leisure seconds, a skip runs Haste times as fast
    const double BeckonSeconds = 1.6;
    const double LastMoment = .2; // seconds before the end of an opponent's answer, in which a press can already mean what comes next
    const double Glance = .2; // seconds that a player needs to see something new

    // The button that restarts the game, under any of its names. No game has more than one.
    [FromDrawing] ClickButton? resetBtn = null, butReset = null, ResetBtn = null;

    readonly Queue<Action> afterRestart = new();
    bool isShowing; // the player only watches
    bool isSkipping;
    bool willRestart; // the player has pressed the restart button during a move
    double restartPressedAt, seenAt;
    double shownAt = double.PositiveInfinity; // when the latest part of an opponent's answer began to show
    Task search = Task.CompletedTask;

    protected PuzzleGame(RoomPart part)
    {
        Part = part;
        part.Fill(this);
    }

    public bool Exists => Part.Exists;

    /// <summary>True while the game is unsolved and the player is in another view. Its clocks and everything that moves in it stand still.</summary>
    public bool Rests => IsOpen && Part.Exists && !RoomManager.instance.IsInSight(Part);

    protected RoomPart Part { get; }

    /// <summary>Blocks input until the returned object is disposed.</summary>
    /// <param name="hurry">Called when the player presses something in the meantime.</param>
    protected IDisposable Hold(Action? hurry = null) => Part.Hold(hurry);

    /// <summary>Does something later, if the game still exists then.</summary>
    protected Wait After(double seconds, Action then) => Clock.instance.After(this, seconds, then);

    /// <summary>Seconds from the last move to the win, so that the player can see the solved board.</summary>
    protected double WinAfter { get; set; } = EffectRows.LookSeconds;

    /// <summary>True if the solved board stays long enough for a look before the row of the win runs.</summary>
    internal bool IsSeenSolved => WinAfter >= EffectRows.LookSeconds;

    /// <summary>Restarts the game. This is the group resetBtn, butReset or ResetBtn, visible only while the game can be played.</summary>
    protected ClickButton? ResetButton => resetBtn ?? butReset ?? ResetBtn;

    /// <summary>The clue that the player needs to have seen. Without it, even the right board doesn't win, as with a lock.</summary>
    public string? WaitsFor { get; init; }

    /// <summary>Something is missing until a row says <c>Ready(game)</c>. The player can already move the rest, but not win.</summary>
    public bool MovesBeforeReady { get; init; }

    /// <summary>The clue that tells the player what to do. A player who knows it anyway can win without it.</summary>
    public string? ToldBy { get; init; }

    public override IEnumerable<string> Clues => new[] { WaitsFor, ToldBy }.OfType<string>();
    public override bool MayBeGuessed => WaitsFor == null;

    protected bool IsClueKnown => MayBeGuessed || ((ISolvable)this).IsTold;

    /// <summary>Opens the clue to the game. Visible only while the game can be played.</summary>
    protected ClickButton? TipsButton { get; set; }

    /// <summary>The clue that <see cref="TipsButton"/> opens.</summary>
    protected string GameInfoName { get; set; } = "";

    /// <summary>True if the button may open its clue. It doesn't give away a clue that the player still has to find.</summary>
    bool MayTell => IsClueKnown || GameInfoName != WaitsFor;

    /// <summary>The clue to the game, or null.</summary>
    public string? Clue => TipsButton == null || GameInfoName == "" ? null : GameInfoName;

    /// <summary>True from the player's first turn on, also during a skip and after the win.
    /// Use this for things that are hidden or dark before the game can be played: a skip has to show them.</summary>
    protected bool HasStarted => IsComplete || MovesBeforeReady;

    /// <summary>True once nothing is missing, also during a skip and after the win.
    /// Use this for lights that show what is right: a skip has to light them, too.</summary>
    protected bool IsComplete { get; private set; }

    /// <summary>True if it is the player's turn. Something may still be moving.</summary>
    protected bool IsOn => HasStarted && !IsSolved && !isSkipping;

    /// <summary>True if the player can solve the game now: nothing is missing.</summary>
    protected internal bool CanBeWon => IsOn && IsComplete;

    /// <summary>True if the player can make a move now.</summary>
    protected bool IsOpen => IsFree && Finger.instance.PressedAt >= seenAt;

    /// <summary>The same, but also true for a press made before the player could see an opponent's answer or the next round.</summary>
    bool IsFree => IsOn && !IsMoving && !isShowing;

    /// <summary>False if the board is put away, like a map behind its button.</summary>
    internal bool IsInSight => ResetButton?.Parent is not { IsShown: false };

    /// <summary>True if a move is still running.</summary>
    protected abstract bool IsMoving { get; }

    /// <summary>True if presses on the view wait for the end of a move. The player can leave meanwhile.</summary>
    internal virtual bool HoldsPresses => false;

    /// <summary>Shows what the things on the board do, before the player's first move.</summary>
    protected Func<Routine, Task>? Demonstration { get; set; }

    /// <summary>How long it takes to show the solution.</summary>
    protected abstract double SolveSeconds { get; }

    /// <summary>Shows the solution, starting from the current board.</summary>
    protected abstract Task Solve(Routine routine);

    /// <summary>True if the player can go on after this win, because it isn't the last one.</summary>
    protected virtual bool HasMore => false;

    /// <summary>Shows the solved board at once.</summary>
    protected abstract void DrawSolved();

    /// <summary>The call that this kind of game needs in <c>Init</c>, such as "Swap", if it is missing there. Otherwise null.</summary>
    private protected virtual string? MissingCall => null;

    /// <exception cref="Art.ArtException"><c>Init</c> lacks its <see cref="MissingCall"/>.</exception>
    internal override void SetUp()
    {
        base.SetUp();
        if (MissingCall is { } call)
            throw LevelFolder.MistakeIn(RoomManager.instance.CurrentRoomName!, GetType(),
                $"its Init must call {call}(…). Without that, the player can't move anything. docs/mini-games.md shows the call.");
        AnswerEarly();
        ShowButtons();
        Part.Unsaved([.. new[] { ResetButton, TipsButton }.OfType<ClickButton>()]); // not saved, because some games begin as soon as they are seen
        ResetButton?.onDown += Restart;
        TipsButton?.onDown += () =>
        {
            if (IsFree && Clue != null) GameManager.instance?.showGameInfo(Clue); // also if the press came before an opponent's answer
        };
    }

    /// <summary>Restarts the game for the player. During a move, earlier taps and a piece that still follows a quick finger come first.</summary>
    void Restart()
    {
        afterRestart.Clear(); // whatever the player did between two restarts is undone
        if (isShowing) return;
        restartPressedAt = Finger.instance.PressedAt;
        if (willRestart) return;
        willRestart = true;
        Routine.Start(this, async routine =>
        {
            while (IsMoving)
            {
                await routine.Until(() => !IsMoving);
                await routine.Frame();
            }
            willRestart = false;
            if (IsFree) ResetAll(false);
            while (afterRestart.TryDequeue(out var act)) act();
        });
    }

    /// <summary>Puts off what the player does after pressing the restart button, if the restart has to wait for a move.</summary>
    /// <returns>False if no restart waits, or if this still belongs to an earlier press.</returns>
    protected bool ComesAfterRestart(Action act)
    {
        bool isLater = willRestart && Finger.instance.PressedAt > restartPressedAt;
        if (isLater) afterRestart.Enqueue(act);
        return isLater;
    }

    /// <summary>Lets the pieces say that something else comes first, until the game can be played.
    /// Several games in one view are silent: they may be rounds that share their pieces.</summary>
    void AnswerEarly()
    {
        foreach (var piece in Part.Panel.Objects.OfType<ClickButton>().Where(thing => thing.Owner == this && thing.Says("answers") == null))
            piece.onDown += () =>
            {
                bool isEarly = !HasStarted && !IsSolved && !isSkipping;
                bool hasRow = Part.Presses.Exists(press => press.Button == piece);
                if (isEarly && !hasRow && Part.Puzzles.Count() == 1) ShowTextInfo.instance.ShowTooEarly();
            };
    }

    /// <summary>For things that turn one step at a tap.
    /// A pull round their middle and the mouse wheel turn them both ways, and the right button turns them back.</summary>
    /// <param name="turn">Called with the number of the thing, or with <c>~i</c> if it turns back, the way <see cref="Counters"/> expect it.</param>
    /// <param name="degrees">How far a step turns each thing, clockwise. Without it, a quarter.</param>
    /// <param name="middle">What each thing goes round, if not its own middle.</param>
    protected void LetTurn(IReadOnlyList<ClickButton> things, Action<int> turn, Func<int, float>? degrees = null, Func<int, SceneObject>? middle = null)
    {
        foreach (var (i, thing) in things.Index())
        {
            thing.clickSnd = "none";
            thing.LetStep(() => IsOn,
                before => Stepping.PulledAround(middle?.Invoke(i) ?? thing, before) / (degrees?.Invoke(i) ?? 90),
                way => turn(way < 0 ? ~i : i));
        }
    }

    /// <exception cref="Art.ArtException">The drawing has more pieces than the rules, or fewer.</exception>
    private protected void Count(IReadOnlyList<SceneObject> drawn, int inRules)
    {
        if (drawn.Count == inRules) return;
        string names = string.Join(' ', drawn.Select(piece => piece.Name));
        throw new Art.ArtException(Part.Panel.File, 1, $"{GetType().Name} has {inRules} pieces in its rules, but {drawn.Count} in the drawing: {names}.");
    }

    /// <summary>Swings the restart button and lets it grow for a moment, because no move is left.</summary>
    protected void Beckon()
    {
        if (!IsOn || ResetButton is not { } button) return;
        button.StopTweens();
        Tween.Start(button, BeckonSeconds, () => t =>
        {
            button.Rotation = 24 * (1 - t) * MathF.Sin(t * 6 * MathF.PI);
            button.Scale = new(1 + .4f * MathF.Sin(t * MathF.PI));
        });
    }

    /// <summary>For developers: why the game can't be won, or null if it can.</summary>
    public virtual string? Fault => null;

    /// <summary>For developers: the length of the solution, see <see cref="Search.Length"/>. Null if the game has no rules that can be searched.
    /// A random start is dealt anew, always the same one.</summary>
    public virtual string? MeasureSolution() => null;

    /// <summary>For developers: how long the solution is, and how many boards are dead ends.</summary>
    public virtual string Measure() => "  it has no rules that can be searched\n";

    void ShowButtons()
    {
        ResetButton?.Visible = IsOn; // a player who can move can also restart
        TipsButton?.Visible = CanBeWon && MayTell;
        Part.ShowRuleButton();
    }

    public override void Ready(int type)
    {
        if (IsComplete || IsSolved) return;
        IsComplete = true;
        ShowButtons();
        Begin();
        if (MovesBeforeReady) Judge(); // the missing piece may have been all that was wrong
        if (type == 1 && Demonstration is { } show) Routine.Start(this, routine => Watch(routine, () => show(routine)));
    }

    /// <summary>Something is missing again until a row says <c>Ready(game)</c>. The board stays as it is.</summary>
    public void Unready()
    {
        IsComplete = false;
        ShowButtons();
    }

    /// <summary>Shows something that the player only watches. Presses made in the meantime mean nothing.</summary>
    protected async Task Watch(Routine routine, Func<Task> show)
    {
        isShowing = true;
        using (Hold()) await show();
        await routine.Until(() => !Finger.instance.IsWaiting);
        isShowing = false;
    }

    /// <summary>Call this when a part of an opponent's answer begins to show, if the player still has to wait for long after that.
    /// Presses count as soon as the player can have seen the latest part. The board of a new round is such a part, too.</summary>
    protected void ShowsAnswer() => shownAt = Clock.instance.Now;

    /// <summary>Call this last when an opponent has answered and the player can go on.</summary>
    protected void HasAnswered()
    {
        ForgetPresses(before: Math.Min(shownAt + Glance, Clock.instance.Now - LastMoment));
        shownAt = double.PositiveInfinity;
    }

    /// <summary>Presses that still wait mean nothing if the player made them before seeing an answer or the next round.</summary>
    private protected void ForgetPresses(double before)
    {
        if (!Finger.instance.IsWaiting) return;
        seenAt = before;
        Clock.instance.When(this, () => !Finger.instance.IsWaiting && !Finger.instance.IsDown, () => seenAt = 0); // a pull that began earlier means nothing either
    }

    /// <summary>Called when the game becomes playable.</summary>
    protected virtual void Begin() { }

    /// <summary>Keeps something moving until the game is solved. It stands still while the player is in another view.</summary>
    /// <param name="pass">Moves it on by this many seconds, never more than one picture's.</param>
    /// <param name="isBusy">Whether something still has to move although the game is solved.</param>
    protected void KeepMoving(Action<float> pass, Func<bool>? isBusy = null) => MoveWhile(() => !IsSolved || isBusy?.Invoke() == true, pass);

    /// <summary>Keeps something moving while <paramref name="goesOn"/> returns true.</summary>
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
        if (CanBeWon) TipsButton?.Visible = MayTell;
    }

    /// <summary>Call this when the board is solved.</summary>
    protected void Finish()
    {
        if (IsSolved) return;
        if (!HasMore) EndState();
        isSkipping = false;
        Part.Runner.KeepSolved(this);
        var goOn = Part.HoldSolved(this);
        After(RoomManager.instance.IsPlayerIn(Part) ? WinAfter : 0, () =>
        {
            goOn();
            foreach (var next in Part.Puzzles.OfType<PuzzleGame>())
                if (next == this || !next.HasStarted) next.ForgetPresses(before: Clock.instance.Now); // a player who pressed once too often didn't mean the next round
            Win?.Invoke();
        });
    }

    public override void EndState()
    {
        if (IsSolved) return;
        IsSolved = IsComplete = true;
        ShowButtons();
        DrawSolved();
    }

    /// <summary>True while a skip waits for another thread, which searches for the solution.</summary>
    internal bool IsSearching => !search.IsCompleted;

    /// <summary>Calculates something that may take long, on another thread. The picture must go on meanwhile.</summary>
    protected async Task<T> Beside<T>(Routine routine, Func<T> calculate)
    {
        var result = Task.Run(calculate);
        search = result;
        if (Screen.instance.HasWindow) await routine.Until(() => result.IsCompleted);
        return result.Result;
    }

    public override void PassGame()
    {
        if (IsSolved || isSkipping) return;
        Ready(0);
        isSkipping = true; // whatever happens now, the game ends with the solved board
        var gate = Part.Hold();
        Routine.Start(this, async routine =>
        {
            if (IsMoving) await routine.Until(() => !IsMoving || IsSolved);
            if (IsSolved) // that move was the winning one
            {
                gate.Dispose();
                return;
            }
            double seconds = await Beside(routine, () => SolveSeconds); // to know them, some games search for the solution
            var hurry = After(Leisure, () => Clock.instance.Haste = Haste);
            var late = After(seconds + Patience, End);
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
