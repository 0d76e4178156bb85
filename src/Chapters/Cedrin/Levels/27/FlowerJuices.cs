/// <summary>Five taps and one glass, which slides under the tap that the player presses. Only one order of the five juices is right.
/// Any other mixture is cloudy until somebody empties the glass.</summary>
/// <param name="order">The juices, from the bottom up.</param>
/// <param name="spoil">Called when the glass is full of a wrong mixture.</param>
sealed class FlowerJuices(RoomPart part, int[] order, Action spoil) : PuzzleGame<Numbers, int>(part, new FlowerJuices.Pours(order))
{
    const double SlideSeconds = .25, PourSeconds = .9;

    ClickButton[] taps; ClickButton shelf; SceneObject glass, fog; Anim[] pours; SceneObject[][] layers;      // layers: from the bottom, then by juice

    bool isAway;

    protected override void Init()
    {
        HasWinSound = false;        // the player hears how the full glass is taken
        Solution = order;
        taps.WhenPressed(tap =>
        {
            if (IsSolved) Refuse(tap); else Act(tap);
        });
    }

    /// <summary>True takes out the glass with the wrong mixture. False brings it back empty.</summary>
    public void SetAway(bool isAway)
    {
        if (IsSolved) return;
        this.isAway = isAway;
        Now = isAway ? new([.. order.Select(_ => 0)]) : Rules.Start;
        Draw(Now);
    }

    /// <summary>A glass that was taken out can't be emptied here. Skipping the game provides a new one.</summary>
    public override void ResetAll(bool isInstant)
    {
        if (isAway && !isInstant) return;
        isAway = false;
        base.ResetAll(isInstant);
    }

    bool IsSpoilt(Numbers state) => state.Count == order.Length && !Rules.Solved(state);

    protected override Gesture GestureOf(int tap) => taps[tap];
    public override IEnumerable<Gesture> SolvingGestures => IsSpoilt(Now) ? [] : base.SolvingGestures;

    protected override void Sound(int tap) { }

    /// <summary>Called when there is no glass to fill.</summary>
    protected override void Refuse(int tap)
    {
        PlayNewSound("cask.gurgles");
        taps[tap].Shake();
    }

    protected override void Draw(Numbers state)
    {
        glass.Visible = !IsSpoilt(state);
        shelf.CanClick = !glass.Visible;        // the player can put the glass back
        fog.Visible = false;
        if (ResetButton is { } empty) empty.Visible = IsOn && state.Count is > 0 && state.Count < order.Length;
        if (state.Count == 0) glass.Position = glass.Home;
        Fill(state);
    }

    void Fill(Numbers state)
    {
        for (int i = 0; i < layers.Length; i++) layers[i].Only(i < state.Count ? state[i] : -1);
    }

    protected override void Show(Numbers before, int tap, Numbers after, Action end)
    {
        glass.MoveTo(glass.Home with { X = taps[tap].Home.X }, SlideSeconds).Then(() =>
        {
            PlayNewSound("cedrin_27_jiuchulai");
            pours[tap].Flash();
            After(PourSeconds / 2, () => Fill(after));
            After(PourSeconds, () =>
            {
                if (!IsSpoilt(after))
                {
                    Draw(after);
                    end();
                    return;
                }
                PlayNewSound("bubbles");
                fog.Visible = true;
                After(PourSeconds, () =>
                {
                    end();
                    spoil();
                });
            });
        });
    }

    internal sealed class Pours(int[] order) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new();
        public override IEnumerable<int> Moves(Numbers state) => state.Count < order.Length ? Enumerable.Range(0, order.Length) : [];
        public override Numbers Apply(Numbers state, int tap) => new([.. state, tap]);
        public override bool Solved(Numbers state) => state.SequenceEqual(order);
    }
}
