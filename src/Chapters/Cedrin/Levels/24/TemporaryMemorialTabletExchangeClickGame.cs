/// <summary>A chalk moon on nine slates. The player has time while a candle burns.
/// Then the slates go back to their first places, and the next candle is lit.</summary>
sealed class TemporaryMemorialTabletExchangeClickGame(RoomPart part, int[] atFirst)
    : SwappingGame(part, new Slots(atFirst, [.. Enumerable.Range(0, atFirst.Length)]))
{
    const double CandleSeconds = 20, CountedSeconds = 3, Beat = .2;

    public ClickButton[] bullet; public Anim candle; SceneObject[] correctLightEffect; Anim gameOver;

    double burnt;
    bool isDark;
    Sound? countdown;

    protected override bool IsMoving => isDark || base.IsMoving;
    public override bool IsForgetful => true;

    protected override void Init() => Swap(bullet, "tnf_dianjijiaohuan0", seconds: .2, lands: false);

    protected override void Begin()
    {
        base.Begin();
        Burn();
    }

    /// <summary>A player who returns finds a new candle, with the slates in their first places.</summary>
    public override void StartOver()
    {
        if (!IsOn) return;
        countdown?.Finish();
        burnt = 0;
        candle.Pose(0);
        base.StartOver();
    }

    // The candle doesn't burn down while a card or a menu is open.
    void Burn()
    {
        candle.Pose((float)(burnt / CandleSeconds));
        After(Beat, () =>
        {
            if (!IsOn) return;
            bool wasEarly = burnt < CandleSeconds - CountedSeconds;
            burnt += Beat;
            if (wasEarly && burnt >= CandleSeconds - CountedSeconds) Hear(countdown = PlayNewSound("tnf_daojishi"));
            if (burnt < CandleSeconds || IsMoving) Burn();
            else GoOut();
        }).IsForPlayer = true;
    }

    // A sound marks the last seconds. It pauses together with the candle.
    void Hear(Sound countdown, bool isHeard = true) => Clock.instance.When(Part, () => !IsOn || countdown.finished || isHeard == Rests, () =>
    {
        if (!IsOn || countdown.finished)
        {
            countdown.Finish();
            return;
        }
        countdown.PlayOrPause(!isHeard);
        Hear(countdown, !isHeard);
    }).IsForPlayer = true;

    void GoOut()
    {
        isDark = true;
        PlayNewSound("fire.out");
        gameOver.Flash();
        After(gameOver.Seconds, () =>
        {
            (isDark, burnt) = (false, 0);
            if (!IsOn) return;
            ResetAll(false);
            Burn();
        });
    }

    protected override void Look(Numbers slots)
    {
        foreach (var (slate, light) in correctLightEffect.Index()) light.Visible = HasStarted && !IsSolved && slots[slate] == slate;
    }
}
