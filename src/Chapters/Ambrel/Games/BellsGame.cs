using System.Numerics;

/// <summary>Lamps light up at the bells, one after the other. Whoever strikes the bells in this order makes them stay lit; only the last stroke tells whether all were right.</summary>
/// <remarks>A group <c>firefly</c> flies from lamp to lamp.</remarks>
/// <param name="sound">What the bells are called in the sounds, without their numbers; with <c>.calls</c>, the long ring before they are shown.</param>
sealed class BellsGame(RoomPart part, int[] melody, string sound) : PuzzleGame<Numbers, int>(part, new Melody(melody))
{
    const float FirstRest = .7f, Rest = 2, LampSeconds = .75f, LitPart = .8f;
    const double StrikeSeconds = .12, SwingSeconds = .7, FlightSeconds = .3;

    static readonly Vector2 besideBell = new(24, 216);

    ClickButton[] bells; SceneObject[] lamps; SceneObject chuizi; SceneObject? firefly;

    float passed;       // since the melody began to be shown
    int shown = -1;     // its lamp that burns now
    bool hasRung;       // a long ring calls to look, once before it is shown and again after a wrong row

    protected override void Init() => bells.WhenPressed(Act);

    protected override Gesture GestureOf(int bell) => bells[bell];

    protected override void Sound(int bell) => PlayNewSound($"{sound}{bell}");

    protected override void Begin()
    {
        base.Begin();
        StartOver();
        KeepMoving(Play);
    }

    /// <summary>Whoever comes back sees it from its first note, and what he had struck of it is forgotten.</summary>
    public void ShowMelody()
    {
        if (IsOpen) ResetAll(isInstant: true);
        else Rewind();
    }

    public override bool IsForgetful => true;

    void Rewind() => (passed, shown) = (-FirstRest, -1);

    void StartOver()
    {
        hasRung = false;
        Rewind();
    }

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        chuizi.MoveTo(chuizi.Home, StrikeSeconds);
        StartOver();
    }

    void Play(float seconds)
    {
        if (Now.Count > 0 || IsMoving) return;
        passed += seconds;
        if (passed > melody.Length * LampSeconds + Rest) Rewind();
        if (passed >= 0 && !hasRung)
        {
            hasRung = true;
            PlayNewSound($"{sound}.calls");
        }
        int note = (int)MathF.Floor(passed / LampSeconds);
        int lit = passed >= 0 && note < melody.Length && passed % LampSeconds < LampSeconds * LitPart ? note : -1;
        if (lit == shown) return;
        shown = lit;
        if (lit >= 0) firefly?.MoveTo(lamps[melody[lit]].Position, FlightSeconds);
        for (int i = 0; i < lamps.Length; i++) lamps[i].Active = lit >= 0 && melody[lit] == i;
    }

    protected override void Draw(Numbers struck)
    {
        for (int i = 0; i < lamps.Length; i++) lamps[i].Active = struck.Contains(i);
    }

    protected override void Show(Numbers before, int bell, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        chuizi.MoveTo(bells[bell].Position + besideBell, StrikeSeconds);
        await routine.End(chuizi.TurnTo(-50, StrikeSeconds));
        chuizi.TurnTo(0, StrikeSeconds * 2);
        Tween.Start(bells[bell], SwingSeconds, () => t => bells[bell].Rotation = 12 * (1 - t) * MathF.Sin(t * 4 * MathF.PI));
        Draw(after);
        if (after.Count == 0)
        {
            PlayNewSound("ui.no");
            StartOver();
        }
        await routine.Seconds(StrikeSeconds);
        if (after.Count is 0 || Rules.Solved(after)) await routine.End(chuizi.MoveTo(chuizi.Home, FlightSeconds)); // the row is over: the hammer rests
        end();
    });

    /// <summary>A board is the bells that were struck so far. After a wrong row there are none.</summary>
    sealed class Melody(int[] bells) : IRules<Numbers, int>
    {
        public Numbers Start { get; } = new();

        public IEnumerable<int> Moves(Numbers struck) => Enumerable.Range(0, bells.Length);

        public Numbers Apply(Numbers struck, int bell)
        {
            Numbers now = new([.. struck, bell]);
            return now.Count < bells.Length || Solved(now) ? now : Start;
        }

        public bool Solved(Numbers struck) => struck.SequenceEqual(bells);

        /// <summary>A row that began wrong must first come to its end.</summary>
        public List<int> Way(Numbers from) => [.. bells.Skip(from.Count), .. from.SequenceEqual(bells.Take(from.Count)) ? [] : bells];
    }
}
