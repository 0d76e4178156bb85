namespace Latchlight;

/// <summary>Offers to solve a mini-game for some hints.</summary>
public sealed class SkipDialog : Window
{
    public const int Price = 3; // in hints

    readonly GameManager game;
    [FromDrawing] readonly InterfaceButton yes = null!, no = null!;
    IDisposable? gate;

    public SkipDialog(GameManager game)
        : base(game, "skip", ("price", Price), ("text", string.Format(QVLocalization.instance.Phrase("Skip/Text"), Price)), ("have", ""))
    {
        this.game = game;
        yes.onClick = () =>
        {
            Back();
            game.SkipGame();
        };
        no.onClick = Back;
    }

    public void Show()
    {
        var (player, texts) = (QVData.instance, QVLocalization.instance);
        Panel.Set("have", player.HintsAreFree ? texts.Phrase("Skip/Free") : string.Format(texts.Phrase("Skip/Have"), player.TipNum));
        gate ??= game.Hold(this);
        Open();
    }

    public override void Back()
    {
        gate?.Dispose();
        gate = null;
        Close();
    }
}
