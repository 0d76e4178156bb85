using Engine;

namespace Latchlight;

/// <summary>What every mini-game would otherwise get wrong: one win however often the board is judged, and a skip that is never lost.</summary>
/// <remarks>
/// A game with rules extends <see cref="PuzzleGame{TState,TMove}"/>; one that fits no rules is plain code on this.
/// Where the view has a field of the game's type, the game's own fields get the groups of the drawing that are called the same.
/// </remarks>
public abstract class PuzzleGame : GameBase, ISolvable, ILife
{
    const double Patience = 2; // after the planned end of a skip

    bool isReady, isSkipping;

    protected PuzzleGame(RoomPart part)
    {
        Part = part;
        part.Fill(this);
    }

    public bool IsSolved { get; private set; }
    public bool Exists => Part.Exists;

    protected RoomPart Part { get; }

    /// <summary>Input waits until the end of what this returns.</summary>
    protected IDisposable Hold() => Part.Hold();

    /// <summary>From the last move to the win: long enough to see it.</summary>
    protected double WinAfter { get; set; } = .8;

    /// <summary>Starts the game anew. Seen only while it can be played.</summary>
    protected ClickButton? ResetButton { get; set; }

    /// <summary>Opens the clue to the game. Seen only while it can be played.</summary>
    protected ClickButton? TipsButton { get; set; }

    /// <summary>That clue.</summary>
    protected string GameInfoName { get; set; } = "";

    /// <summary>It is the player's turn, though something may still move.</summary>
    protected bool IsOn => isReady && !IsSolved && !isSkipping;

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

    /// <summary>To be called once by each game, when its buttons are there.</summary>
    protected void Wire()
    {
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
        Part.KeepWin();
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
public abstract class PuzzleGame<TState, TMove>(RoomPart part, IRules<TState, TMove> rules) : PuzzleGame(part) where TState : notnull
{
    const double LongestMove = 1;

    readonly Queue<TMove> waiting = new();
    bool isMoving;

    public IRules<TState, TMove> Rules => rules;
    public TState Now { get; private set; } = rules.Start;

    /// <summary>The moves that solve it from its start. Else they are searched when someone needs them.</summary>
    public IReadOnlyList<TMove>? Solution { get; set; }

    /// <summary>From one move of the shown solution to the next.</summary>
    protected double Pace { get; set; } = .4;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => (Pace + LongestMove) * (Moves.Count + 1);

    /// <summary>The moves that solve it from its start.</summary>
    public IReadOnlyList<TMove> Moves => Solution ?? Search.Way(rules, rules.Start) ?? [];

    /// <summary>Shows a board at once.</summary>
    protected abstract void Draw(TState state);

    /// <summary>Shows a move. The call that it gets is for its end.</summary>
    protected virtual void Show(TState before, TMove move, TState after, Action end)
    {
        Draw(after);
        end();
    }

    /// <summary>What is heard with a move.</summary>
    protected virtual void Sound(TMove move) => AudioManager.Main.PlayClick();

    /// <summary>The player makes a move. Those that come while another is under way follow it.</summary>
    public void Act(TMove move)
    {
        if (IsMoving) waiting.Enqueue(move);
        else if (IsOpen) Move(move);
    }

    /// <summary>The button or pull that makes a move.</summary>
    protected abstract Gesture GestureOf(TMove move);

    public override IEnumerable<Gesture> Way => (Now.Equals(rules.Start) ? Moves : Search.Way(rules, Now) ?? []).Select(GestureOf);

    /// <summary>The solved board that is shown when the level is entered again.</summary>
    protected virtual TState SolvedState => rules.Solved(Now) ? Now : Moves.Aggregate(rules.Start, rules.Apply);

    public override void ResetAll(bool isInstant)
    {
        waiting.Clear();
        Now = rules.Start;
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
        if (!rules.Moves(Now).Contains(move)) return; // a piece at its end, or one that is gone since it was pressed
        var before = Now;
        Now = rules.Apply(before, move);
        if (IsOpen && rules.Solved(Now)) Part.KeepWin();
        Sound(move);
        isMoving = true;
        Show(before, move, Now, () =>
        {
            isMoving = false;
            if (IsSolved) return;
            if (IsOpen && rules.Solved(Now)) Finish();
            else if (IsOpen && waiting.TryDequeue(out var next)) Move(next);
        });
    }
}
