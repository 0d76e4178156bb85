using System.Numerics;

namespace Latchlight;

/// <summary>A mini-game with rules: its own picture, and nothing else.</summary>
/// <param name="rules">Null if they are read off the drawing: then <c>Init</c> sets <see cref="Rules"/>.</param>
public abstract class PuzzleGame<TState, TMove>(RoomPart part, IRules<TState, TMove>? rules = null) : PuzzleGame(part) where TState : notnull
{
    const double LongestMove = 5, GlideSeconds = 1, BackSeconds = .4, SeeSeconds = 2;
    const int LongestSkip = 20; // moves
    const int Foresight = 300; // boards that are looked at, to see that none of them is solved
    const int Grace = 4; // moves that the player makes in vain before the game says so
    const int Mixing = 100; // moves that chance makes before the player's first
    const int Draws = 4; // the hardest of them is played: one alone may be a move away from its end

    readonly Queue<TMove> waiting = new();
    readonly Stack<(TState Before, TMove Move)> made = new();
    bool isMoving;
    int lost; // moves since the last way out
    Func<TState>? deal;

    public IRules<TState, TMove> Rules
    {
        get;
        protected set => (field, Start) = (value, value.Start);
    } = rules!;

    /// <summary>How it stands at first: as it is drawn, or as chance has dealt it.</summary>
    public TState Start
    {
        get;
        private set => (field, Now, found) = (value, value, null);
    } = rules == null ? default! : rules.Start;

    public TState Now { get; protected set; } = rules == null ? default! : rules.Start;

    /// <summary>The moves that solve it from its start, where a search would take long.</summary>
    public IReadOnlyList<TMove>? Solution { get; set => (field, shown) = (value, null); }

    /// <summary>From one move of the shown solution to the next.</summary>
    protected double Pace { get; set; } = .4;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => (Pace + LongestMove) * ((Shown?.Count ?? LongestSkip) + 1);

    /// <summary>The moves that solve it from its start.</summary>
    public IReadOnlyList<TMove> Moves => Solution ?? (found ??= Rules.Way(Start) ?? []);
    List<TMove>? found;

    /// <summary>The moves that lead on from how it stands; null if it must start anew.</summary>
    IReadOnlyList<TMove>? Rest => Now.Equals(Start) ? Moves : Solution == null ? Rules.Way(Now) : Search.WayBack(Rules, Now, Start, Solution);

    /// <summary>What a skip shows: the same, if it is found soon.</summary>
    IReadOnlyList<TMove>? Shown
    {
        get
        {
            if (shown is not var (from, way) || !from.Equals(Now)) shown = (Now, way = Now.Equals(Start) ? Moves : Search.Soon(() => Rest));
            return way;
        }
    }
    (TState From, IReadOnlyList<TMove>? Way)? shown;

    /// <summary>Where moves don't lead back: says whether a move that can't be made takes the last one back, as its opposite does. So the player goes back as far as he likes. The last one comes with the board before it.</summary>
    protected Func<TMove, (TState Before, TMove Move), bool>? Undoes { get; set; }

    /// <summary>The move would take the last one back.</summary>
    protected bool IsWayBack(TMove move) => made.TryPeek(out var last) && Undoes?.Invoke(move, last) == true;

    /// <summary>To be called in <c>Init</c>: chance deals the start, another one each time that the game is loaded or begun anew. Legal moves lead there from the drawn one: they must lead back, too, so that it can be won.</summary>
    /// <param name="fits">What a start must be besides unsolved, say because what is still missing lies where its hollow is drawn.</param>
    protected void Deal(Func<TState, bool>? fits = null) => Deal(() =>
        Enumerable.Range(0, Draws).Select(_ => Mix(fits)).MaxBy(state => Search.Soon(() => Rules.Way(state))?.Count ?? int.MaxValue)!);

    TState Mix(Func<TState, bool>? fits)
    {
        var state = Rules.Start;
        for (int left = QVTool.Random.Range(Mixing, 2 * Mixing); left > 0 || Rules.Solved(state) || fits?.Invoke(state) == false; left--) // always as many would lead to half of the boards at most
        {
            TMove[] moves = [.. Rules.Moves(state)];
            state = Rules.Apply(state, moves[QVTool.Random.Range(0, moves.Length)]);
        }
        return state;
    }

    /// <summary>To be called in <c>Init</c> by a game that has its own way to draw a start.</summary>
    protected void Deal(Func<TState> deal) => Start = (this.deal = deal)();

    /// <summary>Shows a board at once. First when the level is entered, then when the game can be played, is begun anew or is solved.</summary>
    protected abstract void Draw(TState state);

    /// <summary>What a board of one of the usual kinds shows besides its pieces: which row is right, what lights up. A carried piece lies nowhere.</summary>
    protected virtual void Look(TState state) { }

    /// <summary>Shows a move. The call that it gets is for its end.</summary>
    protected virtual void Show(TState before, TMove move, TState after, Action end)
    {
        Draw(after);
        end();
    }

    /// <summary>Shows how the last move is taken back by that one. What lies elsewhere then glides there.</summary>
    protected virtual void ShowBack(TMove move, TState after, Action end)
    {
        if (Glide(BackSeconds, () => Draw(after)) is { } glide) glide.Then(end);
        else end();
    }

    /// <summary>Where no move is left, the board starts anew by itself, unless the player takes the last one back before.</summary>
    protected bool StartsAnew { get; set; }

    /// <summary>What is heard with a move.</summary>
    protected virtual void Sound(TMove move) => PlayNewSound("Click");

    /// <summary>The player wants what cannot be.</summary>
    protected virtual void Refuse(TMove move)
    {
        PlayNewSound("ui.no");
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
        Rest is { } rest ? rest.Select(GestureOf) : ResetButton != null ? Moves.Select(GestureOf).Prepend(ResetButton) : [];

    /// <summary>The solved board that is shown when the level is entered again.</summary>
    protected virtual TState SolvedState => Rules.Solved(Now) ? Now : Rules.Solved(Rules.Start) ? Rules.Start : Moves.Aggregate(Start, Rules.Apply);

    internal override void SetUp()
    {
        base.SetUp();
        Draw(Now);
    }

    protected override void Begin() => Draw(Now);

    public override void ResetAll(bool isInstant)
    {
        lost = 0;
        Now = Again();
        Stand();
    }

    /// <summary>Where a new beginning leads, if rounds that are won stay won.</summary>
    protected virtual TState Again() => deal == null ? Start : Start = deal();

    protected override void DrawSolved()
    {
        Now = SolvedState;
        Stand();
    }

    void Stand()
    {
        waiting.Clear();
        made.Clear();
        Unchoose();
        Draw(Now);
    }

    /// <summary>The board starts anew, is solved or solves itself: what the player had chosen is chosen no more.</summary>
    protected virtual void Unchoose() { }

    /// <summary>Goes on from where the player stands.</summary>
    protected override async Task Solve(Routine routine)
    {
        while (Undoes != null && Shown == null && made.TryPop(out var last))
        {
            Now = last.Before;
            if (Glide(BackSeconds, () => Draw(Now)) is { } back) await routine.End(back);
        }
        Stand();
        if ((Shown == null || Shown.Count > LongestSkip && !Now.Equals(Start)) && GlideHome() is { } glide)
        {
            await routine.End(glide);
            return;
        }
        if (Shown == null) ResetAll(true);
        await routine.Seconds(Pace);
        foreach (var move in Shown ?? [])
        {
            Move(move);
            await routine.Seconds(Pace);
            if (IsMoving) await routine.Until(() => !IsMoving);
        }
    }

    /// <summary>Where no way leads on, or none is found soon, or only a long one, all pieces go straight home. Null if none lies elsewhere then: a line must be drawn.</summary>
    Tween? GlideHome()
    {
        var before = Part.Panel.Objects.Select(thing => (Thing: thing, thing.Active)).ToList();
        var left = Now;
        Now = SolvedState;
        if (Glide(GlideSeconds, Stand) is not { } glide)
        {
            Now = left;
            return null;
        }
        foreach (var was in before) was.Thing.Active = was.Active; // what shines when all is right waits for that
        return glide.Then(Stand);
    }

    /// <summary>What lies elsewhere in a new picture goes straight there. Null if nothing does.</summary>
    Tween? Glide(double seconds, Action draw)
    {
        var before = Part.Panel.Objects.Select(thing => (Thing: thing, thing.Position, thing.Rotation)).ToList();
        draw();
        var ways = before.Where(was => was.Position != was.Thing.Position || was.Rotation != was.Thing.Rotation)
            .Select(was => (was.Thing, From: was.Position, To: was.Thing.Position, was.Rotation, By: MathF.IEEERemainder(was.Thing.Rotation - was.Rotation, 360))).ToList();
        return ways.Count == 0 ? null : Tween.Start(this, seconds, () => t =>
        {
            foreach (var way in ways) (way.Thing.Position, way.Thing.Rotation) = (Vector2.Lerp(way.From, way.To, t), way.Rotation + way.By * t);
        });
    }

    void Move(TMove move)
    {
        bool isBack = !Rules.Can(Now, move);
        if (isBack && !IsWayBack(move)) // a piece at its end, or one that is gone since it was pressed
        {
            Refuse(move);
            if (IsStuck) Beckon();
            return;
        }
        var before = Now;
        if (isBack) Now = made.Pop().Before;
        else
        {
            if (Undoes != null) made.Push((before, move));
            Now = Rules.Apply(before, move);
        }
        if (IsOpen && IsWon) Part.KeepWin(this);
        Sound(move);
        isMoving = true;
        if (isBack) ShowBack(move, Now, End);
        else Show(before, move, Now, End);

        void End()
        {
            isMoving = false;
            if (IsSolved) return;
            if (IsOpen && IsWon) Finish();
            else if (IsOpen && waiting.TryDequeue(out var next)) Move(next);
            else if (IsOpen && CanBeWon && Rules.Solved(Now)) ShowTextInfo.instance.ShowClueFirst();
            else WarnOfDeadEnd();
        }
    }

    bool IsWon => CanBeWon && Rules.Solved(Now) && IsClueKnown;

    protected internal override void Judge()
    {
        base.Judge();
        if ((WaitsFor != null || MovesBeforeReady) && IsOpen && IsWon) Finish();
    }

    /// <summary>No way leads on from here. A game that has a sign of its own for it, where a search would take too long, adds that.</summary>
    protected virtual bool IsLost(TState state) => Search.IsLost(Rules, state, Foresight);

    // Not at the first wrong move: that would play the game for the player.
    void WarnOfDeadEnd()
    {
        if (StartsAnew && IsStuck)
        {
            var left = Now;
            After(SeeSeconds, () =>
            {
                if (IsOpen && Now.Equals(left)) ResetAll(false);
            });
            return;
        }
        if (ResetButton == null) return;
        lost = IsLost(Now) ? lost + 1 : 0;
        if (lost > 0 && (lost % Grace == 0 || IsStuck)) Beckon();
    }

    bool IsStuck => !Rules.Moves(Now).Any();

    public override string Measure() => Search.Measure(Rules, Start, Solution) + (Undoes == null ? "" : "  each step can be taken back\n");
}
