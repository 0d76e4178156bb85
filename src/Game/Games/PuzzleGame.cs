using Engine;

namespace Latchlight;

/// <summary>What every mini-game would otherwise get wrong: one win however often the board is judged, and a skip that is never lost.</summary>
/// <remarks>
/// A game with rules extends <see cref="PuzzleGame{TState,TMove}"/>; one that fits no rules is plain code on this.
/// The view has a field of the game's type, and the game's own fields get the groups of the drawing that are called the same.
/// </remarks>
public abstract class PuzzleGame : GameBase, ISolvable, ILife
{
    const double Patience = 2; // after the planned end of a skip
    const double BeckonSeconds = 1.6;

    // The button that starts anew, by any of its names. No game has more than one.
    ClickButton? resetBtn = null, butReset = null, ResetBtn = null;

    bool isReady, isSkipping;

    protected PuzzleGame(RoomPart part)
    {
        Part = part;
        part.Fill(this);
    }

    public bool IsSolved { get; private set; }
    public bool Exists => Part.Exists;

    /// <summary>It is the player's turn, and he looks at something else: its clocks stand still, and what moves in it.</summary>
    public bool Rests => IsOpen && Part.Exists && !RoomManager.Instance().IsInSight(Part);

    protected RoomPart Part { get; }

    /// <summary>Input waits until the end of what this returns.</summary>
    protected IDisposable Hold() => Part.Hold();

    /// <summary>From the last move to the win: long enough to see it.</summary>
    protected double WinAfter { get; set; } = .8;

    /// <summary>Starts the game anew: the group resetBtn, butReset or ResetBtn. Seen only while it can be played.</summary>
    protected ClickButton? ResetButton => resetBtn ?? butReset ?? ResetBtn;

    /// <summary>Opens the clue to the game. Seen only while it can be played.</summary>
    protected ClickButton? TipsButton { get; set; }

    /// <summary>That clue.</summary>
    protected string GameInfoName { get; set; } = "";

    /// <summary>The clue that its button opens, or null.</summary>
    public string? Clue => TipsButton == null || GameInfoName.IsNullOrWhitespace() ? null : GameInfoName;

    /// <summary>It is the player's turn, though something may still move.</summary>
    protected internal bool IsOn => isReady && !IsSolved && !isSkipping;

    /// <summary>The player may act.</summary>
    protected bool IsOpen => IsOn && !IsMoving;

    /// <summary>A move is under way.</summary>
    protected abstract bool IsMoving { get; }

    /// <summary>How long the solution takes when it is shown.</summary>
    protected abstract double SolveSeconds { get; }

    /// <summary>Plays the solution before the player's eyes, from however the board stands.</summary>
    protected abstract Task Solve(Routine routine);

    /// <summary>This win is not the last one: the board can be played on.</summary>
    protected virtual bool HasMore => false;

    /// <summary>Puts the board into its solved look, at once.</summary>
    protected abstract void DrawSolved();

    /// <summary>The presses that solve it from how it stands, if it has its own.</summary>
    public virtual IEnumerable<Gesture> Way => [];
    public virtual bool IsForgetful => false;

    internal override void SetUp()
    {
        base.SetUp();
        ShowButtons(false);
        ResetButton?.onDown += () => Routine.Start(this, async routine =>
        {
            if (IsMoving) await routine.Until(() => !IsMoving); // a press during a move counts, too
            if (IsOpen) ResetAll(false);
        });
        TipsButton?.onDown += () =>
        {
            if (IsOpen && !GameInfoName.IsNullOrWhitespace()) GameManager.instance?.showGameInfo(GameInfoName);
        };
    }

    /// <summary>From here no way leads to the end: the button that starts anew swings.</summary>
    protected void Beckon()
    {
        if (!IsOn || ResetButton is not { } button) return;
        Run.Current.Clock.StopTweens(button);
        Tween.Start(button, BeckonSeconds, () => t => button.Rotation = 16 * (1 - t) * MathF.Sin(t * 6 * MathF.PI));
    }

    /// <summary>What its maker wants to know: how long the solution is, and how many boards lead nowhere.</summary>
    public virtual string Measure() => "  it has no rules that can be searched\n";

    void ShowButtons(bool areShown)
    {
        ResetButton?.Active = areShown;
        TipsButton?.Active = areShown;
    }

    public override void Ready(int type)
    {
        if (isReady || IsSolved) return;
        isReady = true;
        ShowButtons(true);
        Begin();
    }

    /// <summary>The game can be played from now on.</summary>
    protected virtual void Begin() { }

    /// <summary>The board is solved.</summary>
    protected void Finish()
    {
        if (IsSolved) return;
        if (!HasMore) EndState();
        isSkipping = false;
        Part.KeepWin(this);
        var gate = Part.Hold();
        Run.Current.Clock.After(this, WinAfter, () =>
        {
            gate.Dispose();
            Win?.Invoke();
        });
    }

    public override void EndState()
    {
        if (IsSolved) return;
        IsSolved = isReady = true;
        ShowButtons(false);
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
            if (IsMoving) await routine.Until(() => !IsMoving);
            var late = Run.Current.Clock.After(this, SolveSeconds + Patience, End);
            await Solve(routine);
            late.Stop();
            End();

            void End()
            {
                if (IsSolved) return;
                routine.Stop();
                gate.Dispose();
                Finish();
            }
        });
    }
}

/// <summary>A mini-game with rules: its own picture, and nothing else.</summary>
/// <param name="rules">Null if they are read off the drawing: then <c>Init</c> sets <see cref="Rules"/>.</param>
public abstract class PuzzleGame<TState, TMove>(RoomPart part, IRules<TState, TMove>? rules = null) : PuzzleGame(part) where TState : notnull
{
    const double LongestMove = 1;
    const int Foresight = 300; // boards that are looked at, to see that none of them is solved
    const int Grace = 4; // moves that the player makes in vain before the game says so

    readonly Queue<TMove> waiting = new();
    bool isMoving;
    int lost; // moves since the last way out

    public IRules<TState, TMove> Rules
    {
        get;
        protected set => (field, Now) = (value, value.Start);
    } = rules!;

    public TState Now { get; protected set; } = rules == null ? default! : rules.Start;

    /// <summary>The moves that solve it from its start, where a search would take long.</summary>
    public IReadOnlyList<TMove>? Solution { get; set; }

    /// <summary>From one move of the shown solution to the next.</summary>
    protected double Pace { get; set; } = .4;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => (Pace + LongestMove) * (Moves.Count + 1);

    /// <summary>The moves that solve it from its start.</summary>
    public IReadOnlyList<TMove> Moves => Solution ?? (found ??= Rules.Way(Rules.Start) ?? []);
    List<TMove>? found;

    /// <summary>Shows a board at once. First when the level is entered, then when the game can be played, is begun anew or is solved.</summary>
    protected abstract void Draw(TState state);

    /// <summary>Shows a move. The call that it gets is for its end.</summary>
    protected virtual void Show(TState before, TMove move, TState after, Action end)
    {
        Draw(after);
        end();
    }

    /// <summary>What is heard with a move.</summary>
    protected virtual void Sound(TMove move) => AudioManager.Main.PlayClick();

    /// <summary>The player wants what cannot be.</summary>
    protected virtual void Refuse(TMove move)
    {
        AudioManager.Main.PlayNewSound("ui.no");
        GestureOf(move).Button.Shake();
    }

    /// <summary>The player makes a move. Those that come while another is under way follow it.</summary>
    public void Act(TMove move)
    {
        if (IsMoving) waiting.Enqueue(move);
        else if (IsOpen) Move(move);
    }

    /// <summary>The button or pull that makes a move.</summary>
    protected abstract Gesture GestureOf(TMove move);

    public override IEnumerable<Gesture> Way =>
        Now.Equals(Rules.Start) ? Moves.Select(GestureOf)
        : Solution != null && ResetButton != null ? Moves.Select(GestureOf).Prepend(ResetButton)
        : (Rules.Way(Now) ?? []).Select(GestureOf);

    /// <summary>The solved board that is shown when the level is entered again.</summary>
    protected virtual TState SolvedState => Rules.Solved(Now) ? Now : Moves.Aggregate(Rules.Start, Rules.Apply);

    internal override void SetUp()
    {
        base.SetUp();
        Draw(Now);
    }

    protected override void Begin() => Draw(Now);

    public override void ResetAll(bool isInstant)
    {
        waiting.Clear();
        lost = 0;
        Now = Rules.Start;
        Draw(Now);
    }

    protected override void DrawSolved()
    {
        waiting.Clear();
        Draw(Now = SolvedState);
    }

    protected override async Task Solve(Routine routine)
    {
        waiting.Clear();
        ResetAll(true);
        await routine.Seconds(Pace);
        foreach (var move in Moves)
        {
            Move(move);
            await routine.Seconds(Pace);
            if (IsMoving) await routine.Until(() => !IsMoving);
        }
    }

    void Move(TMove move)
    {
        if (!Rules.Moves(Now).Contains(move)) // a piece at its end, or one that is gone since it was pressed
        {
            Refuse(move);
            return;
        }
        var before = Now;
        Now = Rules.Apply(before, move);
        if (IsOpen && Rules.Solved(Now)) Part.KeepWin(this);
        Sound(move);
        isMoving = true;
        Show(before, move, Now, () =>
        {
            isMoving = false;
            if (IsSolved) return;
            if (IsOpen && Rules.Solved(Now)) Finish();
            else if (IsOpen && waiting.TryDequeue(out var next)) Move(next);
            else WarnOfDeadEnd();
        });
    }

    // Not at the first wrong move: that would play the game for the player.
    void WarnOfDeadEnd()
    {
        if (ResetButton == null) return;
        lost = Search.IsLost(Rules, Now, Foresight) ? lost + 1 : 0;
        if (lost > 0 && (lost % Grace == 0 || !Rules.Moves(Now).Any())) Beckon();
    }

    public override string Measure() => Search.Measure(Rules, Solution);
}
