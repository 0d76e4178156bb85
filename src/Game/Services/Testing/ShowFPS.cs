namespace Latchlight;

/// <summary>Shows how many pictures per second the game draws while something moves, and how large they are.</summary>
public sealed class ShowFPS : DDOLSingleton<ShowFPS>
{
    const double m_UpdateShowDeltaTime = .5;

    Panel? label;

    public void Switch()
    {
        if (label != null)
        {
            Screen.instance.Remove(label);
            label = null;
            return;
        }
        label = Screen.instance.Add(Interface.Panel("fps", Layers.Cover + 3, null, ("text", "FPS"), ("area", "")));
        label.IsGhost = true;
        Measure(label);
    }

    static void Measure(Panel label)
    {
        if (Clock.instance.TakeRate() is { } rate) label.Set("text", $"FPS: {rate:0.00}");
        var (width, height) = Screen.instance.Pixels;
        label.Set("area", $"Area:{width}::{height}");
        Clock.instance.After(label, m_UpdateShowDeltaTime, () => Measure(label));
    }
}
