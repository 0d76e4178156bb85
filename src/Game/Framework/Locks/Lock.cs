namespace Latchlight;

/// <summary>Something that opens when its numbers are right and the clue that tells them was seen, unless it may be guessed.</summary>
/// <remarks>Nothing of it is saved: it starts anew with the level, until the step of its view shows it open.</remarks>
public abstract class Lock : ISolvable
{
    readonly RoomPart part;
    readonly List<Lock> others = [];
    int[] atFirst = [];

    protected Lock(RoomPart part, int[] start, int[] answer, string? clue)
    {
        (this.part, Clue) = (part, clue);
        (Now, Answer) = ([.. start], answer);
        part.Add(this);
    }

    /// <summary>Groups without an id are no objects: the code could not hide those that are not to be seen.</summary>
    /// <exception cref="Art.ArtException">The drawing has fewer.</exception>
    protected void NeedSigns(SceneObject[] places, int signs)
    {
        if (Array.Find(places, place => place.Children.Count < signs) is { } bare)
            throw new Art.ArtException(part.Panel.File, 1, $"'{bare.Name}' has {bare.Children.Count} signs, and its lock {signs}. Each sign needs an id of its own, else all show at once.");
    }

    /// <summary>The lock also knows another answer, which opens something else. Each counts once, in any order.</summary>
    /// <param name="clue">Without it that answer opens nothing.</param>
    public Lock Also(int[] answer, string? clue = null)
    {
        var other = new OtherAnswer(this, answer, clue);
        others.Add(other);
        return other;
    }

    /// <summary>It is another answer of a lock, see <see cref="Also"/>.</summary>
    internal virtual bool IsSecond => false;

    /// <summary>What happens when it opens.</summary>
    public Effect[] Row { get; internal set; } = [];

    public int[] Answer { get; }

    /// <summary>How the lock stands.</summary>
    public int[] Now { get; private init; }

    /// <summary>The clue that tells its answer.</summary>
    public string? Clue { get; }

    /// <summary>The other half of what tells the answer, see <see cref="LockWords.And"/>.</summary>
    internal string? OtherClue { get; set; }

    public IEnumerable<string> Clues => new[] { Clue, OtherClue }.OfType<string>();

    public bool MayBeGuessed { get; set; }

    /// <summary>The right numbers count: their clue was seen, or need not be.</summary>
    protected bool IsClueKnown => MayBeGuessed || ((ISolvable)this).IsTold;

    public bool IsSolved { get; private set; }

    protected bool KnowsOthers => others.Count > 0;

    /// <summary>The lock stands on an answer whose clue is still to come. It is left as it is: it opens when the clue comes, or when the player is back with it.</summary>
    protected bool WaitsForClue => !IsSolved && IsRight && !IsClueKnown || others.Exists(other => other.WaitsForClue);

    /// <summary>Nothing is left to be opened: the lock takes no more presses.</summary>
    protected virtual bool IsOver => IsSolved && others.TrueForAll(other => other.IsSolved);

    /// <summary>How many of the lock's answers were given.</summary>
    protected int Opened => others.Count(other => other.IsSolved) + (IsSolved ? 1 : 0);

    public virtual bool IsForgetful => BeginsAnew;
    public IEnumerable<Gesture> Way => Hand(WayTo(Answer));

    /// <summary>Presses that enter an answer from how it stands now.</summary>
    protected abstract IEnumerable<Gesture> WayTo(int[] answer);

    // ---- what its words change, see LockWords

    /// <summary>From the last move to what it opens: long enough to see that all is right.</summary>
    public double WinAfter { get; set; } = EffectRows.LookSeconds;

    /// <summary>See <see cref="LockWords.Quiet"/>.</summary>
    internal bool IsQuiet { get; set; }

    /// <summary>Heard as soon as it opens, in place of the fanfare.</summary>
    internal string? OwnSound { get; set; }

    /// <summary>See <see cref="LockWords.Anew"/>.</summary>
    internal bool BeginsAnew { get; set; }

    /// <summary>Whether how it stands now, the first one, is as good as the answer, the second one.</summary>
    public Func<int[], int[], bool> Fits { get; set; } = (now, answer) => now.AsSpan().SequenceEqual(answer);

    /// <summary>How a hand goes the way to the answer.</summary>
    public Func<IEnumerable<Gesture>, IEnumerable<Gesture>> Hand { get; set; } = way => way;

    // ----

    protected ILife Life => part;

    /// <summary>Does something later, if the lock is still there.</summary>
    protected Wait After(double seconds, Action then) => Clock.instance.After(part, seconds, then);

    /// <summary>The lock's row is complete.</summary>
    internal virtual void Begin()
    {
        atFirst = [.. Now];
        Draw();
    }

    /// <summary>The lock's view is shown. It stands as the player left it; a right answer that was set too early opens it now.</summary>
    internal virtual void Shown()
    {
        if (BeginsAnew && !IsOver && !IsRight && !others.Exists(other => other.IsRight)) BeginAnew();
        Judge();
    }

    /// <summary>It stands as at first.</summary>
    protected virtual void BeginAnew()
    {
        atFirst.CopyTo(Now, 0);
        Draw();
    }

    /// <summary>Opens if all is right. Asked after each change, and when its clue comes or its view is shown.</summary>
    public void Judge()
    {
        others.ForEach(other => other.Judge());
        if (IsSolved || !IsRight) return;
        if (!IsClueKnown)
        {
            ShowTextInfo.instance.ShowClueFirst(); // else a lucky guess would look like a wrong one
            return;
        }
        Open();
    }

    internal void Deal(int[] missing)
    {
        int[] places = [.. Enumerable.Range(0, Now.Length).Except(missing)];
        do Mix(places);
        while (IsRight || 2 * Now.Index().Count(place => place.Item == Answer[place.Index]) >= Now.Length);
    }

    /// <summary>Signs change their places.</summary>
    protected virtual void Mix(int[] places)
    {
        int[] signs = QVTool.Random.sort([.. places.Select(place => Now[place])]);
        foreach (var (i, place) in places.Index()) Now[place] = signs[i];
    }

    /// <summary>Another time has come, as another season: it stands as it was left then, open or shut.</summary>
    public void Stand(int[] now, bool isOpen)
    {
        (isOpen ? Answer : now).CopyTo(Now, 0);
        IsSolved = isOpen;
        Draw();
    }

    /// <summary>The player has paid to have it opened: one place after the other takes its answer, then it opens as for anyone.</summary>
    public void Pass()
    {
        const double LookSeconds = .2;
        part.KeepWin(Row);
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
                await routine.Seconds(LookSeconds);
            }
            gate.Dispose();
            Open();
        });
    }

    protected virtual void SetRight(int place) => Now[place] = Answer[place];

    /// <summary>What is heard when a place takes its answer by itself.</summary>
    protected virtual string SoundOf(int place) => "Click";

    void Open()
    {
        part.Keep(Row);
        IsSolved = true;
        ShowRight();
        if (HasFanfare && !IsQuiet) AudioManager.instance.PlayGameWin();
        Play(OwnSound);
        var gate = part.Hold();
        Clock.instance.After(part, WinAfter, () =>
        {
            gate.Dispose();
            Retire();
            part.Run(Row);
        });
    }

    /// <summary>What is seen as soon as it opens: by the last move, or when a right answer has waited for its clue.</summary>
    protected virtual void ShowRight() { }

    /// <summary>Keys have sounds enough.</summary>
    protected virtual bool HasFanfare => true;

    /// <summary>What its opening does is kept at the press that opens it, not when the player has seen it.</summary>
    protected void Keep()
    {
        others.ForEach(other => other.Keep());
        if (IsToOpen) part.Keep(Row);
    }

    bool IsToOpen => !IsSolved && IsRight && IsClueKnown;

    /// <summary>The last move was right, and only its end is awaited.</summary>
    protected bool IsOpening => IsToOpen || others.Exists(other => other.IsOpening);

    protected virtual bool IsRight => IsEntered && Fits(Now, Answer);

    /// <summary>What stands there may be judged.</summary>
    protected virtual bool IsEntered => true;

    public void EndState()
    {
        IsSolved = true;
        if (!IsRight) Answer.CopyTo(Now, 0);
        Draw();
        Retire();
    }

    /// <summary>The lock stands open: what lies behind it can be reached.</summary>
    protected virtual void Retire() { }

    /// <summary>Shows how it stands, at once.</summary>
    protected abstract void Draw();

    /// <summary>Something moves: no press comes through until its end, and then it is judged.</summary>
    /// <param name="isQuick">The next press ends it at once: <see cref="Draw"/> must stop what moves.</param>
    protected void Turn(Action<Action> begin, bool isQuick = false)
    {
        bool isOver = false;
        IDisposable gate = null!;
        gate = part.Hold(isQuick ? End : null);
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

    protected static void Play(string? sound)
    {
        if (sound != null) AudioManager.instance.PlayNewSound(sound);
    }

    sealed class OtherAnswer : Lock
    {
        readonly Lock first;

        public OtherAnswer(Lock first, int[] answer, string? clue) : base(first.part, [], answer, clue) => (this.first, Now, WinAfter) = (first, first.Now, first.WinAfter);

        internal override bool IsSecond => true;
        public override bool IsForgetful => first.IsForgetful;
        protected override bool HasFanfare => first.HasFanfare;
        protected override bool IsEntered => first.IsEntered;

        protected override IEnumerable<Gesture> WayTo(int[] answer) => first.Hand(first.WayTo(answer));
        protected override void Draw() => first.Draw();
        protected override void Retire() => first.Retire();
    }
}
