using Engine;
using SkiaSharp;

namespace Latchlight;

/// <summary>A window over all else. It opens with a small movement while the rest goes dark, and Esc closes it.</summary>
/// <remarks>Its fields get the groups of its drawing in content/interface.</remarks>
public abstract class Window : ILife
{
    const double ComeSeconds = .22, GoSeconds = .14, ShadeSeconds = .2;
    const float FirstZoom = .94f;

    static readonly SKColor dark = new(0x12, 0x0a, 0x1c);

    readonly Shade shade;

    /// <param name="scene">The window goes with it.</param>
    protected Window(Scene scene, string drawing, params (string Name, object Value)[] values)
    {
        Scene = scene;
        shade = scene.Add(new Shade(dark) { Layer = Layers.Window, Shields = true, Visible = false });
        Panel = scene.Add(Interface.Panel(drawing, Layers.Window, this, values));
        Panel.Visible = false;
    }

    protected Scene Scene { get; }
    protected Panel Panel { get; }

    /// <summary>How dark the rest becomes.</summary>
    protected float Darkness { get; init; } = .7f;

    public bool IsOpen { get; private set; }
    public bool Exists => Panel.Exists;

    /// <summary>Esc, or a press on what closes it.</summary>
    public virtual void Back() => Close();

    protected void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        Scene.Windows.Add(this);
        Stop();
        (shade.Visible, shade.Alpha, Panel.Visible) = (true, 0, true);
        Look(FirstZoom, 0);
        Tween.Start(shade, ShadeSeconds, () => t => shade.Alpha = Darkness * t);
        Tween.Start(Panel, ComeSeconds, () => t => Look(FirstZoom + (1 - FirstZoom) * t, t)).Ease(Ease.Out);
    }

    protected void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        Scene.Windows.Remove(this);
        Stop();
        shade.IsGhost = Panel.IsGhost = true;
        Tween.Start(shade, GoSeconds, () => t => shade.Alpha = Darkness * (1 - t));
        Tween.Start(Panel, GoSeconds, () => t => Look(1 - (1 - FirstZoom) * t, 1 - t)).Then(() => shade.Visible = Panel.Visible = false);
    }

    /// <summary>How it stands while it comes and goes.</summary>
    protected virtual void Look(float zoom, float alpha) => (Panel.Zoom, Panel.Alpha) = (zoom, alpha);

    void Stop()
    {
        Run.Current.Clock.StopTweens(shade);
        Run.Current.Clock.StopTweens(Panel);
        shade.IsGhost = Panel.IsGhost = false;
    }
}
