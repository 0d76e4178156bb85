using System.Numerics;

namespace Latchlight;

/// <summary>Gives the player hints, and lets them fly to the lamp.</summary>
public static class GetHintsMc
{
    const double FlySeconds = 1.45;

    /// <param name="from">The position in the window where they start. Null is the middle.</param>
    /// <param name="type">Where the hints come from, for the reports.</param>
    public static void showGetNum(Vector2? from, int num, string type)
    {
        QVData.instance.addTip(num, false, type);
        if (GameManager.instance is not { } game) return;
        var gain = game.Add(Interface.Panel("gain", Layers.Toast, null, ("num", num)));
        gain.IsGhost = true;
        var start = (from ?? new(Screen.Width / 2, Screen.Height / 2)) - new Vector2(gain.Seen.MidX, gain.Seen.MidY);
        var way = game.LampPlace - new Vector2(gain.Seen.MidX, gain.Seen.MidY) - start;
        gain.Position = start;
        Tween.Start(gain, FlySeconds, () => t => (gain.Offset, gain.Zoom) = (way * t, 1 - t * .4f)).Then(() =>
        {
            Screen.instance.Remove(gain);
            game.updateTipNum();
        });
    }
}
