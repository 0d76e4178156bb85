using Engine;

namespace Latchlight;

/// <summary>Offers to solve a mini-game for three hints.</summary>
public sealed class SkipDialog : Window
{
    public const int Price = 3;

    readonly InterfaceButton yes = null!, no = null!;
    IDisposable? gate;

    public SkipDialog(GameManager game) : base(game, "skip", ("have", ""))
    {
        yes.onClick = () =>
        {
            Back();
            game.SkipGame();
        };
        no.onClick = Back;
        Game = game;
    }

    GameManager Game { get; }

    public void Show()
    {
        Panel.Set("have", string.Format(QVLocalization.instance.Phrase("Skip/Have"), QVData.instance.TipNum));
        gate ??= Game.Hold(this);
        Open();
    }

    public override void Back()
    {
        gate?.Dispose();
        gate = null;
        Close();
    }
}
