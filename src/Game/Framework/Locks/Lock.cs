namespace Latchlight;

/// <summary>Something that opens when its numbers are right. The player must also have seen the clue that tells them, unless guessing is allowed.</summary>
/// <remarks>The lock itself isn't saved. It starts anew with the level, unless a saved step of its view shows it open.</remarks>
public abstract class Lock : ISolvable
{
    const int MostTries = 1000; // to find a random start
    const double UsualPace = .2;

    readonly RoomPart part;
    readonly List<Lock> others = [];
    int[] atFirst = [];

    protected Lock(RoomPart part, int[] start, int[] answer, string? clue)
    {
        (this.part, Clue) = (part, clue);
        (Now, Answer) = ([.. start], answer);
        part.Add(this);
    }

    /// <summary>Makes sure that each place has a group for each sign. Groups without an id don't count, because code can't hide them.</summary>
    /// <exception cref="Art.ArtException">A place has fewer groups.</exception>
    protected void NeedSigns(SceneObject[] places, int signs)
    {
        if (Array.Find(places, place => place.Children.Count < signs) is { } bare)
            throw new Art.ArtException(part.Panel.File, 1,
                $"'{bare.Name}' has {bare.Children.Count} signs, but its lock needs {signs}. Give each sign an id of its own. Otherwise, all of them show at once.");
    }

    /// <summary>Gives the lock another answer, which opens something else. Each answer counts once, in any order.
    /// It is judged by the rules that the lock has by now, for example how far its dials may be off.</summary>
    /// <param name="clue">The clue that tells this answer. Before the player has it, the answer opens nothing.</param>
    public Lock Also(int[] answer, string? clue = null)
    {
        var other = new OtherAnswer(this, answer, clue);
        others.Add(other);
        return other;
    }

    /// <summary>True if this is another answer of a lock, see <see cref="Also"/>.</summary>
    internal virtual bool IsSecond => false;

    public Effect[] Row { get; set; } = [];

    public int[] Answer { get; }

    /// <summary>The numbers that the lock is set to.</summary>
    public int[] Now { get; private init; }

    /// <summary>The clue that tells the answer.</summary>
    public string? Clue { get; }

    /// <summary>The clue that tells the other half of the answer, see <see cref="LockOptions.And"/>.</summary>
    internal string? OtherClue { get; set; }

    public IEnumerable<string> Clues => new[] { Clue, OtherClue }.OfType<string>();

    public bool MayBeGuessed { get; set; }

    /// <summary>True if the player has seen the clue or needs none. Only then do the right numbers count.</summary>
    protected bool IsClueKnown => MayBeGuessed || ((ISolvable)this).IsTold;

    public bool IsSolved { get; private set; }

    protected bool KnowsOthers => others.Count > 0;

    /// <summary>Its own answer, and those that open something else.</summary>
    protected IEnumerable<int[]> Answers => others.Select(other => other.Answer).Prepend(Answer);

    /// <summary>True if the lock is set to an answer whose clue the player doesn't have yet.
    /// The lock stays that way. It opens when the clue arrives, or when the player returns with it.</summary>
    protected bool WaitsForClue => !IsSolved && IsRight && !IsClueKnown || others.Exists(other => other.WaitsForClue);

    /// <summary>True if nothing is left to open. The lock then takes no more presses.</summary>
    protected virtual bool IsOver => IsSolved && others.TrueForAll(other => other.IsSolved);

    /// <summary>How many of its answers have opened something.</summary>
    protected int Opened => others.Count(other => other.IsSolved) + (IsSolved ? 1 : 0);

    public virtual bool IsForgetful => BeginsAnew;
    public IEnumerable<Gesture> SolvingGestures => Hand(GesturesFor(Answer));

    /// <summary>The gestures that enter an answer from the lock's current state.</summary>
    protected abstract IEnumerable<Gesture> GesturesFor(int[] answer);

    // ---- what its options change, see LockOptions

    /// <summary>See <see cref="LockOptions.WinAfter"/>. Null means the usual time.</summary>
    internal double? WinAfter { get; set; }

    /// <summary>See <see cref="LockOptions.Pace"/>.</summary>
    internal double Pace { get; set; } = UsualPace;

    /// <summary>See <see cref="LockOptions.Quiet"/>.</summary>
    internal bool IsQuiet { get; set; }

    /// <summary>Plays as soon as the lock opens, instead of the fanfare.</summary>
    internal string? OwnSound { get; set; }

    /// <summary>See <see cref="LockOptions.Anew"/>.</summary>
    internal bool BeginsAnew { get; set; }

    /// <summary>True if the current numbers, which come first, are as good as the answer, which comes second.</summary>
    public Func<int[], int[], bool> Fits { get; set; } = (now, answer) => now.AsSpan().SequenceEqual(answer);

    /// <summary>Changes the gestures that lead to the answer. For example, the player may have to open a lid first.</summary>
    public Func<IEnumerable<Gesture>, IEnumerable<Gesture>> Hand { get; set; } = way => way;

    // ----

    protected ILife Life => part;

    /// <summary>Does something later, unless the lock's view is gone by then.</summary>
    protected Wait After(double seconds, Action then) => Clock.instance.After(part, seconds, then);

    protected void Run(Effect[] row) => part.Run(row);

    /// <summary>Called when the lock's row is complete.</summary>
    internal virtual void Begin()
    {
        atFirst = [.. Now];
        Draw();
    }

    /// <summary>Called when the lock's view is shown. The lock is as the player left it. If it was set right too early, it opens now.</summary>
    internal void Shown() => Judge();

    /// <summary>Called when the player leaves the lock's view. Views that show the lock from afar then follow at once.</summary>
    internal virtual void Hidden()
    {
        if (BeginsAnew && !IsOver && !IsRight && !others.Exists(other => other.IsRight)) BeginAnew();
    }

    /// <summary>Returns the lock to its first state.</summary>
    protected virtual void BeginAnew()
    {
        atFirst.CopyTo(Now, 0);
        Draw();
    }

    /// <summary>Opens the lock if everything is right. Called after each change, when a clue arrives, and when the view is shown.</summary>
    public void Judge()
    {
        others.ForEach(other => other.Judge());
        if (IsSolved || !IsRight) return;
        if (!IsClueKnown)
        {
            ShowTextInfo.instance.ShowClueFirst(); // otherwise a lucky guess would look like a wrong one
            return;
        }
        Open();
    }

    internal void Deal(int[] missing)
    {
        int[] places = [.. Enumerable.Range(0, Now.Length).Except(missing)];
        for (int tries = 0; tries < MostTries; tries++)
        {
            Mix(places);
            if (!IsRight && 2 * Now.Index().Count(place => place.Item == Answer[place.Index]) < Now.Length) return;
        }
        throw new InvalidOperationException(
            $"The {GetType().Name} lock of {part} is half right however it is mixed. Its answer is {string.Join(' ', Answer)}.");
    }

    /// <summary>Shuffles the signs in these places.</summary>
    protected virtual void Mix(int[] places)
    {
        int[] signs = QVTool.Random.sort([.. places.Select(place => Now[place])]);
        foreach (var (i, place) in places.Index()) Now[place] = signs[i];
    }

    /// <summary>For a lock that exists in several times, such as the seasons. Shows it as the player left it in that time, open or shut.</summary>
    public void Stand(int[] now, bool isOpen)
    {
        (isOpen ? Answer : now).CopyTo(Now, 0);
        IsSolved = isOpen;
        Draw();
    }

    /// <summary>The player has paid to have the lock opened. One place after another takes its answer, then the lock opens as usual.</summary>
    public void Pass()
    {
        part.Runner.KeepSolved(this);
        IsSolved = true;
        var gate = part.Hold();
        Routine.Start(part, async routine =>
        {
            for (int place = 0; place < Answer.Length && !IsRight; place++)
            {
                if (Now[place] == Answer[place]) continue;
                SetRight(place);
                Draw();
                Play(SoundOf(place));
                await routine.Seconds(IsRight ? UsualPace : Pace);
            }
            gate.Dispose();
            Open();
        });
    }

    protected virtual void SetRight(int place) => Now[place] = Answer[place];

    /// <summary>The sound when a place takes its answer by itself.</summary>
    protected virtual string SoundOf(int place) => "Click";

    void Open()
    {
        part.Runner.KeepSolved(this);
        IsSolved = true;
        ShowRight(Answer);
        if (HasFanfare && !IsQuiet) AudioManager.instance.PlayGameWin();
        Play(OwnSound);
        var goOn = part.HoldSolved(this);
        Clock.instance.After(part, WinAfter ?? UsualWait, () =>
        {
            goOn();
            Retire();
            Run(Row);
        });
    }

    /// <summary>What opens in the lock's own view follows soon. If the view closes instead, the player first has a moment to see the answer.</summary>
    double UsualWait => part.LeavesFirst(Row) ? EffectRows.LookSeconds : .3;

    /// <summary>Shows the exact answer as soon as the lock opens. Some locks also open at something close to it.</summary>
    protected virtual void ShowRight(int[] answer) { }

    /// <summary>False for locks that have enough sounds of their own.</summary>
    protected virtual bool HasFanfare => true;

    /// <summary>Saves what the lock opens. This happens at the press that opens it, before the player sees the result.</summary>
    protected void Keep()
    {
        others.ForEach(other => other.Keep());
        if (IsToOpen) part.Runner.Keep(Row);
    }

    bool IsToOpen => !IsSolved && IsRight && IsClueKnown;

    /// <summary>True if the lock opens as soon as the last move has ended.</summary>
    protected bool IsOpening => IsToOpen || others.Exists(other => other.IsOpening);

    protected virtual bool IsRight => IsEntered && Fits(Now, Answer);

    /// <summary>True if the lock may judge the current numbers.</summary>
    protected virtual bool IsEntered => true;

    public void EndState()
    {
        IsSolved = true;
        if (!IsRight) Answer.CopyTo(Now, 0);
        Draw();
        Retire();
    }

    /// <summary>Called when the lock is open and the player can reach what lies behind it.</summary>
    protected virtual void Retire() { }

    /// <summary>Shows the current numbers at once.</summary>
    protected abstract void Draw();

    /// <summary>Starts a movement. Input waits until the movement ends, and then the lock is judged.</summary>
    /// <param name="isQuick">The next press ends the movement at once. <see cref="Draw"/> must then stop it.</param>
    /// <param name="keepsFinger">The finger can pull on meanwhile.</param>
    protected void Turn(Action<Action> begin, bool isQuick = false, bool keepsFinger = false)
    {
        bool isOver = false;
        IDisposable gate = null!;
        gate = part.Hold(isQuick ? End : null, keepsFinger);
        Keep();
        begin(End);

        void End()
        {
            if (isOver) return;
            isOver = true;
            gate.Dispose();
            Draw();
            Judge();
        }
    }

    /// <summary>Shows that an entry is refused. Its signs or lamps blink once and fade away.
    /// At the end they are opaque again, and the lock decides which of them stay.</summary>
    /// <param name="seconds">From lit to dark, and back again.</param>
    protected void BlinkAway(SceneObject[] shows, double seconds, Action? end = null)
    {
        const double AwaySeconds = .2;

        foreach (var show in shows) show.FadeTo(0, seconds).Then(() => show.FadeTo(1, seconds).Then(() => show.FadeTo(0, AwaySeconds)));
        After(2 * seconds + AwaySeconds, () =>
        {
            foreach (var show in shows)
            {
                show.StopTweens();
                show.Alpha = 1;
            }
            end?.Invoke();
        });
    }

    protected static void Play(string? sound)
    {
        if (sound != null) AudioManager.instance.PlayNewSound(sound);
    }

    sealed class OtherAnswer : Lock
    {
        readonly Lock first;

        public OtherAnswer(Lock first, int[] answer, string? clue) : base(first.part, [], answer, clue) =>
            (this.first, Now, WinAfter, Fits) = (first, first.Now, first.WinAfter, first.Fits);

        internal override bool IsSecond => true;
        public override bool IsForgetful => first.IsForgetful;
        protected override bool HasFanfare => first.HasFanfare;
        protected override bool IsEntered => first.IsEntered;

        protected override IEnumerable<Gesture> GesturesFor(int[] answer) => first.Hand(first.GesturesFor(answer));
        protected override void Draw() => first.Draw();
        protected override void ShowRight(int[] answer) => first.ShowRight(answer);
        protected override void Retire() => first.Retire();
    }
}
