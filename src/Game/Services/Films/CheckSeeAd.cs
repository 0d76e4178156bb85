namespace Latchlight;

/// <summary>A short countdown before a film between two levels. If the film earns a hint, the player can skip it.</summary>
public sealed class CheckSeeAd : Window
{
    const int Steps = 3;
    const double ShortSeconds = .8;

    [FromDrawing] readonly InterfaceButton cancel = null!;
    Routine? cor;

    public CheckSeeAd(GameManager game) : base(game, "countdown",
        ("left", Steps), ("hints", 0), ("text", string.Format(QVLocalization.instance.Phrase("Countdown/Text"), 1))) => cancel.onClick = () =>
    {
        cor!.Stop();
        Close();
        game.AdMiss();
    };

    protected override int Layer => Layers.Cover + 1;

    /// <param name="isRewIn">Whether the film earns a hint.</param>
    public void Show(bool isRewIn, Action film)
    {
        Panel.Set("hints", isRewIn ? 1 : 0);
        cancel.Visible = isRewIn;
        Open();
        cor = Routine.Start(this, async routine =>
        {
            for (int left = isRewIn ? Steps : 1; left > 0; left--)
            {
                Panel.Set("left", left);
                await routine.Seconds(isRewIn ? JsonDataRecode.instance.CloseSecond / Steps : ShortSeconds);
            }
            Close();
            film();
        });
    }

    /// <summary>Esc skips the film, if that is allowed.</summary>
    public override void Back()
    {
        if (cancel.Visible) cancel.onClick!();
    }
}
