using System.Numerics;

namespace Latchlight;

/// <summary>A mini-game with rules. Its class only has to show the board.</summary>
/// <param name="rules">Null if <c>Init</c> reads them from the drawing and sets <see cref="Rules"/>.</param>
public abstract class PuzzleGame<TState, TMove>(RoomPart part, Rules<TState, TMove>? rules = null) : PuzzleGame(part) where TState : notnull
{
    const double LongestMove = 5, RewindSeconds = .25, SeeSeconds = 2;
    const int LongestSolution = 60; // moves that a skip may need if no solution is known when it begins
    const int MostRewinds = 10; // after more moves, a skip takes several back at a time
    const int Mixing = 100; // the least number of random moves that lead to a start
    const int MostMixing = 1_000_000; // the most moves. By then, a start would have been found
    const int Draws = 4; // random starts to choose from. The hardest is played, because a single one may be only a move away from the goal

    readonly Queue<TMove> waiting = new();
    readonly Stack<TState> made = new(); // the boards before each move since the last restart. A skip may go back to them, also into rounds that are won
    bool isMoving;
    TMove? running; // the latest move
    Func<TState>? deal;

    public Rules<TState, TMove> Rules
    {
        get;
        protected set => StartAt((field = value).Start);
    } = rules!;

    /// <summary>The board at the start: as drawn, or dealt at random.</summary>
    public TState Start { get; private set; } = rules == null ? default! : rules.Start;

    public TState Now { get; protected set; } = rules == null ? default! : rules.Start;

    /// <summary>The moves that solve the game from its start. Set this if a search would take too long.</summary>
    public IReadOnlyList<TMove>? Solution { get; set => (field, soon) = (value, null); }

    /// <summary>Seconds between two moves when the game shows its solution.</summary>
    protected double Pace { get; set; } = .4;

    protected override bool IsMoving => isMoving;
    internal override bool HoldsPresses => isMoving && IsOn && !IsRun(running!);
    protected override double SolveSeconds => (Pace + LongestMove) * ((RestSoon?.Count ?? LongestSolution) + 1);

    /// <summary>The solution. If it isn't set, a search finds it.</summary>
    public IReadOnlyList<TMove> Moves => Solution ?? (found ??= Rules.SolutionFrom(Start) ?? []);
    List<TMove>? found;

    /// <summary>The moves that solve the game from the current board, or null if it must restart.</summary>
    IReadOnlyList<TMove>? Rest => Now.Equals(Start) ? Moves : Solution == null ? Rules.SolutionFrom(Now) : Search.WayBack(Rules, Now, Start, Solution);

    /// <summary>The same for a skip, while the player waits: null also if finding the moves takes too long.</summary>
    IReadOnlyList<TMove>? RestSoon
    {
        get
        {
            if (soon is not var (from, rest) || !from.Equals(Now)) soon = (Now, rest = Now.Equals(Start) ? Moves : Search.Soon(() => Rest));
            return rest;
        }
    }
    (TState From, IReadOnlyList<TMove>? Left)? soon;

    /// <summary>Gives the game a random start, and a new one each time it loads or restarts. Call this in <c>Init</c>.
    /// Legal moves lead from the drawn board to the start. They must be reversible, so that the game can be won.</summary>
    /// <param name="fits">An extra condition for the start. For example, a missing piece must lie where its hollow is drawn.</param>
    protected void Deal(Func<TState, bool>? fits = null) => Deal(() =>
        Enumerable.Range(0, Draws).Select(_ => Mix(fits)).MaxBy(state => Search.Soon(() => Rules.SolutionFrom(state))?.Count ?? int.MaxValue)!);

    TState Mix(Func<TState, bool>? fits)
    {
        var state = Rules.Start;
        int left = QVTool.Random.Range(Mixing, 2 * Mixing); // a fixed number of moves could reach only half of the boards
        for (; left > 0 || Rules.Solved(state) || fits?.Invoke(state) == false; left--)
        {
            if (left < -MostMixing) throw new InvalidOperationException($"{GetType().Name} finds no start that is unsolved and fits.");
            TMove[] moves = [.. Rules.Moves(state)];
            state = Rules.Apply(state, moves[QVTool.Random.Range(0, moves.Length)]);
        }
        return state;
    }

    /// <summary>For games that create their random starts themselves. Call this in <c>Init</c>.</summary>
    protected void Deal(Func<TState> deal) => StartAt((this.deal = deal)());

    TState StartAt(TState board)
    {
        found = null;
        return Start = Now = board;
    }

    /// <summary>Shows a board at once, without any movement: when the level opens, and when the game becomes playable, restarts or is solved.</summary>
    protected abstract void Draw(TState state);

    /// <summary>Shows whatever a ready-made kind of game displays besides its pieces, such as which row is right or which lamp is on.
    /// A piece that is being carried isn't on the board.</summary>
    protected virtual void Look(TState state) { }

    /// <summary>Shows a move, and calls <paramref name="end"/> when it is over.</summary>
    protected virtual void Show(TState before, TMove move, TState after, Action end)
    {
        Draw(after);
        end();
    }

    /// <summary>If no move is left, the board restarts by itself.</summary>
    protected bool StartsAnew { get; set; }

    /// <summary>Plays the sound of a move.</summary>
    protected virtual void Sound(TMove move) => PlayNewSound("Click");

    /// <summary>Called when the player tries an impossible move.</summary>
    protected virtual void Refuse(TMove move)
    {
        PlayNewSound("ui.no");
        GestureOf(move).Button.Shake();
    }

    /// <summary>True if this move starts something long that the player then watches, such as a race.
    /// The same press means nothing until it is over, so a double click doesn't start it twice.</summary>
    protected virtual bool IsRun(TMove move) => false;

    /// <summary>An opponent answers each move. Presses mean nothing until the player has seen the answer.</summary>
    protected bool HasOpponent { get; set; }

    /// <summary>True if the piece of this move has left the board. A pull that goes on means nothing then.</summary>
    protected virtual bool HasLeft(TMove move) => false;

    /// <summary>Makes the player's move. If another move is still running, this one follows it.</summary>
    public void Act(TMove move)
    {
        if (ComesAfterRestart(() => Act(move))) return;
        if (IsMoving)
        {
            var last = waiting.Count > 0 ? waiting.Last() : running;
            if (!IsRun(move) || !Equals(move, last)) waiting.Enqueue(move);
        }
        else if (IsOpen) Move(move);
    }

    /// <summary>Makes the next one of the moves that wait. One that has become impossible doesn't hold up the others.
    /// It is refused, unless its piece has left the board since the player pulled it.</summary>
    void GoOn()
    {
        while (IsOpen && waiting.TryPeek(out var next))
        {
            if (!GameManager.instance!.allCanClick) // a refusal may take some time
            {
                Clock.instance.When(this, () => GameManager.instance!.allCanClick, GoOn);
                return;
            }
            waiting.Dequeue();
            if (!HasLeft(next) && Move(next)) return;
        }
        waiting.Clear(); // the player has gone, or something follows that they only watch
        Advise();
    }

    /// <summary>Tells the player why the board isn't won, or that no move is left.</summary>
    void Advise()
    {
        if (IsOpen && CanBeWon && Rules.Solved(Now)) ShowTextInfo.instance.ShowClueFirst();
        else if (IsOn && IsStuck)
        {
            if (StartsAnew) RestartSoon();
            else Beckon();
        }
    }

    /// <summary>The board as it will be once the moves that wait are made. That is the one a quick player means.</summary>
    protected TState Planned => waiting.Aggregate(Now, (state, move) => Rules.Can(state, move) ? Rules.Apply(state, move) : state);

    /// <summary>The press or pull that makes a move.</summary>
    protected abstract Gesture GestureOf(TMove move);

    public override IEnumerable<Gesture> SolvingGestures =>
        Rest is { } rest ? rest.Select(GestureOf) : ResetButton != null ? Moves.Select(GestureOf).Prepend(ResetButton) : [];

    /// <summary>The solved board that is shown when the player enters the level again.</summary>
    protected virtual TState SolvedState
    {
        get
        {
            foreach (var board in (TState[])[Now, Rules.Start, .. Rules.Goals])
                if (Rules.Solved(board)) return board;
            return Moves.Aggregate(Start, Rules.Apply);
        }
    }

    internal override void SetUp()
    {
        base.SetUp();
        foreach (var piece in Part.Panel.Objects.OfType<BaseButton>().Where(thing => thing.Owner == this)) piece.MeansPlace = true; // a quick player thinks ahead
        Draw(Now);
    }

    protected override void Begin()
    {
        if (!IsMoving) Draw(Now); // a move that is cut off would never end
    }

    public override void ResetAll(bool isInstant)
    {
        Now = Again();
        made.Clear();
        Stand();
    }

    /// <summary>Returns the board to its start. For a game that starts over when the player leaves: <c>Hidden(Call(game.StartOver))</c>.
    /// A board that the last move has just solved stays solved.</summary>
    public virtual void StartOver()
    {
        if (IsMoving) Clock.instance.When(Part, () => !IsMoving, StartOver); // a move that is cut off would never end
        else if (IsOn && !Rules.Solved(Now)) ResetAll(true);
    }

    /// <summary>The board to restart from. Override this to keep the rounds already won.</summary>
    protected virtual TState Again() => deal == null ? Start : StartAt(deal());

    /// <summary>True on the board to which a restart would lead. A random start would lead elsewhere.</summary>
    bool HasJustBegun => Now.Equals(deal == null ? Again() : Start);

    protected override void DrawSolved()
    {
        Now = SolvedState;
        Stand();
    }

    void Stand()
    {
        if (isMoving) ForgetPresses(before: Clock.instance.Now); // a wrong move has ended this try, and the player didn't mean the next one
        waiting.Clear();
        Unchoose();
        Draw(Now);
    }

    /// <summary>Forgets what the player had chosen, because the board restarts, is solved or solves itself.</summary>
    protected virtual void Unchoose() { }

    /// <summary>Continues from the current board.
    /// If no way from there is found soon, the player's moves run backwards until one is found, at the latest from the start.</summary>
    protected override async Task Solve(Routine routine)
    {
        Unchoose();
        int atOnce = (made.Count + MostRewinds - 1) / MostRewinds;
        while (await Beside(routine, () => RestSoon) == null && made.Count > 0 && !HasJustBegun)
        {
            for (int i = 0; i < atOnce && !HasJustBegun && made.TryPop(out var last); i++) Now = last;
            if (GlideBack(Now) is { } back) await routine.End(back);
            else await routine.Seconds(RewindSeconds); // only lamps, for example
        }
        if (RestSoon == null) ResetAll(true);
        else Stand();
        foreach (var move in await Beside(routine, () => RestSoon ?? Rest ?? [])) // the solution of a later round may take longer to find
        {
            Move(move);
            await routine.Seconds(Pace);
            if (IsMoving) await routine.Until(() => !IsMoving);
        }
    }

    /// <summary>Draws an earlier board, and moves everything there from where it was. Returns null if nothing has moved.</summary>
    Tween? GlideBack(TState earlier)
    {
        var before = Part.Panel.Objects.Select(thing => (Thing: thing, thing.Position, thing.Rotation)).ToList();
        Draw(earlier);
        var ways = (from was in before
            let thing = was.Thing
            where was.Position != thing.Position || was.Rotation != thing.Rotation
            let turn = MathF.IEEERemainder(thing.Rotation - was.Rotation, 360)
            select (Thing: thing, From: was.Position, To: thing.Position, was.Rotation, By: turn)).ToList();
        Glide(0); // the tween begins in the next picture
        return ways.Count == 0 ? null : Tween.Start(this, RewindSeconds, () => Glide);

        void Glide(float t)
        {
            foreach (var way in ways) (way.Thing.Position, way.Thing.Rotation) = (Vector2.Lerp(way.From, way.To, t), way.Rotation + way.By * t);
        }
    }

    /// <returns>False if the move is impossible.</returns>
    bool Move(TMove move)
    {
        if (!Rules.Can(Now, move)) // for example, a piece at its end
        {
            Refuse(move);
            if (IsStuck) Beckon();
            return false;
        }
        Clock.instance.BeginAnew(); // a move isn't background, however many were chosen before it
        var before = Now;
        made.Push(before);
        Now = Rules.Apply(before, move);
        if (IsOpen && IsWon) Part.Runner.KeepSolved(this);
        Sound(move);
        (isMoving, running) = (true, move);
        Show(before, move, Now, End);
        return true;

        void End()
        {
            isMoving = false;
            if (IsSolved) return;
            if (IsOpen && IsWon)
            {
                waiting.Clear(); // the player pressed too often, and didn't mean the next round
                Finish();
                return;
            }
            GoOn();
            if (HasOpponent) HasAnswered();
        }
    }

    bool IsWon => CanBeWon && Rules.Solved(Now) && IsClueKnown;

    protected internal override void Judge()
    {
        base.Judge();
        if ((WaitsFor != null || MovesBeforeReady) && IsOpen && IsWon) Finish();
    }

    void RestartSoon()
    {
        var left = Now;
        After(SeeSeconds, () =>
        {
            if (IsOpen && Now.Equals(left)) ResetAll(false);
        });
    }

    /// <summary>True if the board isn't solved and no move is left.</summary>
    protected bool IsStuck => !Rules.Solved(Now) && !Rules.Moves(Now).Any();

    public override string? Fault
    {
        get
        {
            try
            {
                if (Rules.Solved(Start)) return "it is solved from the start. ./check LEVEL --games proposes other starts";
                if (Solution != null) return Search.FaultIn(Solution, Rules, Start) is { } fault ? $"{fault}. Its start or its rules have changed" : null;
                if (Rules.Solved(Moves.Aggregate(Start, Rules.Apply)) || IsToy) return null;
                return "no moves lead from its start to its goal. If each piece is in both, and only once, "
                    + "write the goal as the start: ./check LEVEL --games then proposes other starts";
            }
            catch (TimeoutException e)
            {
                return e.Message;
            }
            catch (Exception e) when (e is IndexOutOfRangeException or ArgumentOutOfRangeException)
            {
                return "its goal or another list in its rules is too short, or names a piece or a place that doesn't exist. Both are counted from 0";
            }
        }
    }

    public override string? MeasureSolution()
    {
        if (deal != null)
        {
            GameRun.instance.Random = new(Seed: 1); // whatever else the level deals
            StartAt(deal());
        }
        return Moves.Count == 0 ? null : Search.Length(Moves, Rules, Start);
    }

    public override string Measure() => Search.Measure(Rules, Start, Solution);
}
