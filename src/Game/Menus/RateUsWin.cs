namespace Latchlight;

/// <summary>Asks the player to rate the game. The first time earns three hints.</summary>
public sealed class RateUsWin : Window
{
    [FromDrawing] readonly InterfaceButton yes = null!, no = null!;

    public RateUsWin(Scene scene) : base(scene, "rate")
    {
        no.onClick = Back;
        yes.onClick = () =>
        {
            Back();
            QVData.instance.gotoRateUs();
        };
    }

    public void show() => Open();
}
