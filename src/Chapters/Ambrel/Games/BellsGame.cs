using System.Numerics;

/// <summary>The lamps at the bells light up one after another, and the player strikes the bells in the same order.
/// The game checks the melody only after its last stroke. The lamps show it once, and again after a wrong try.</summary>
/// <remarks>The <c>point</c> of each bell is on its rim, where the hammer strikes it. A group <c>firefly</c> flies from lamp to lamp.</remarks>
/// <param name="sound">The name of the bells' sounds, without the bell's number. With <c>.calls</c> added, it is the long ring before the melody.</param>
sealed class BellsGame(RoomPart part, int[] melody, string sound) : PuzzleGame<Numbers, int>(part, new Melody(melody))
{
    const float FirstRest = .7f, LampSeconds = .75f, LitPart = .8f;
    const double StrikeSeconds = .12, SwingSeconds = .7, FlightSeconds = .3, LookSeconds = .7;

    static readonly Vector2 belowRim = new(24, 80);

    ClickButton[] bells; SceneObject[] lamps; SceneObject chuizi; SceneObject? firefly, helpImg;

    float passed;       // seconds since the melody started
    int shown = -1;     // the note whose lamp is lit

    /// <summary>True until the lamps have shown the whole melody. The player can't strike any bell before that.</summary>
    bool IsShowing => Now.Count == 0 && passed < melody.Length * LampSeconds;

    protected override void Init() => bells.WhenPressed(bell =>
    {
        if (!IsShowing) Act(bell);
        else if (IsOn) PlayNewSound("wood.tap");
    });

    protected override Gesture GestureOf(int bell) => new(bells[bell]) { When = () => IsOpen && !IsShowing };

    protected override void Sound(int bell) => PlayNewSound($"{sound}{bell}");

    protected override void Begin()
    {
        base.Begin();
        Rewind();
        KeepMoving(Play);
    }

    /// <summary>Starts the melody over when the player comes back, and forgets the strokes so far.</summary>
    public void ShowMelody()
    {
        if (IsOpen) ResetAll(isInstant: true);
        else Rewind();
    }

    public override bool IsForgetful => true;

    void Rewind() => (passed, shown) = (-FirstRest, -1);

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        chuizi.MoveTo(chuizi.Home, StrikeSeconds);
        Rewind();
    }

    void Play(float seconds)
    {
        if (Now.Count > 0 || IsMoving || helpImg?.Visible == true) return;      // nobody sees the lamps behind the rule card
        if (passed < 0 && passed + seconds >= 0) PlayNewSound($"{sound}.calls");
        passed += seconds;
        int note = (int)MathF.Floor(passed / LampSeconds);
        int lit = passed >= 0 && note < melody.Length && passed % LampSeconds < LampSeconds * LitPart ? note : -1;
        if (lit == shown) return;
        shown = lit;
        if (lit >= 0) firefly?.MoveTo(lamps[melody[lit]].Position, FlightSeconds);
        for (int i = 0; i < lamps.Length; i++) lamps[i].Visible = lit >= 0 && melody[lit] == i;
    }

    protected override void Draw(Numbers struck)
    {
        for (int i = 0; i < lamps.Length; i++) lamps[i].Visible = struck.Contains(i);
    }

    protected override void Show(Numbers before, int bell, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        chuizi.MoveTo(chuizi.PositionAt(bells[bell].Middle) + belowRim, StrikeSeconds);
        await routine.End(chuizi.TurnTo(-50, StrikeSeconds));
        chuizi.TurnTo(0, StrikeSeconds * 2);
        Tween.Start(bells[bell], SwingSeconds, () => t => bells[bell].Rotation = 12 * (1 - t) * MathF.Sin(t * 4 * MathF.PI));
        Draw(after.Count > 0 ? after : new([.. before, bell]));
        if (after.Count == 0)
        {
            await routine.Seconds(LookSeconds);     // the last bell rings, too, before the game calls the melody wrong
            PlayNewSound("ui.no");
            Draw(after);
            base.ResetAll(isInstant: true);     // forgets strokes that came too fast: they don't begin the next try
            Rewind();
        }
        await routine.Seconds(StrikeSeconds);
        bool isOver = after.Count == 0 || Rules.Solved(after);      // the melody is wrong or complete
        if (isOver) await routine.End(chuizi.MoveTo(chuizi.Home, FlightSeconds));
        end();
    });

    /// <summary>A state is the list of bells struck so far. A wrong melody empties it.</summary>
    sealed class Melody(int[] bells) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new();

        public override IEnumerable<int> Moves(Numbers struck) => Enumerable.Range(0, bells.Length);

        public override Numbers Apply(Numbers struck, int bell)
        {
            Numbers now = new([.. struck, bell]);
            return now.Count < bells.Length || Solved(now) ? now : Start;
        }

        public override bool Solved(Numbers struck) => struck.SequenceEqual(bells);

        /// <summary>After a wrong stroke the player must finish the melody before a new one begins.</summary>
        public override List<int> SolutionFrom(Numbers from) => [.. bells.Skip(from.Count), .. from.SequenceEqual(bells.Take(from.Count)) ? [] : bells];
    }
}
