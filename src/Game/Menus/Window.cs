using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>A window above everything else. It opens with a small movement while the rest darkens, and Esc closes it.</summary>
/// <remarks>Its fields get the groups of its drawing in content/interface with the same names.</remarks>
public abstract class Window : ILife
{
    const double ComeSeconds = .22, GoSeconds = .14, ShadeSeconds = .2;
    const float FirstZoom = .94f, Corners = 14;

    readonly Shade shade;
    readonly List<Pane> pictures = [];

    /// <param name="scene">The scene that the window belongs to, and disappears with.</param>
    protected Window(Scene scene, string drawing, params (string Name, object Value)[] values)
    {
        Scene = scene;
        shade = scene.Add(new Shade(Compositor.Dark) { Layer = Layer, Shields = true, Visible = false });
        Panel = scene.Add(Interface.Panel(drawing, Layer, this, values));
        Panel.Visible = false;
        shade.Pressed = place =>
        {
            if (!ClosesBeside || Panel.SeenAt(Panel.FromScreen(place)).Parts.Length > 0) return;
            AudioManager.instance.PlayUIClick();
            Back();
        };
    }

    protected virtual int Layer => Layers.Window;

    protected Scene Scene { get; }
    protected Panel Panel { get; }

    /// <summary>How dark the rest becomes.</summary>
    protected float Darkness { get; init; } = .7f;

    /// <summary>A press beside the window closes it.</summary>
    protected bool ClosesBeside { get; init; }

    public bool IsOpen { get; private set; }
    public bool Exists => Panel.Exists;

    /// <summary>Called for Esc, and by the button that closes the window.</summary>
    public virtual void Back() => Close();

    protected void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        Scene.Windows.Add(this);
        Stop();
        Place();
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
        Tween.Start(Panel, GoSeconds, () => t => Look(1 - (1 - FirstZoom) * t, 1 - t)).Then(() =>
        {
            shade.Visible = Panel.Visible = false;
            Clear();
        });
    }

    /// <summary>Puts the window back in its place after its content has changed its size.</summary>
    protected void Place() => Panel.Position = Interface.PlaceOf(Panel);

    /// <summary>Shows a picture from a file, as large as its place allows.</summary>
    protected void Lay(string file, BaseButton place)
    {
        string path = LocalFiles.PathOf(file)!;
        using var codec = SKCodec.Create(path);
        if (codec == null) return; // the file was damaged or deleted in the meantime
        var (room, size) = (place.Bounds, codec.Info.Size);
        float scale = Math.Min(room.Width / size.Width, room.Height / size.Height);
        var fitted = new SKSize(size.Width * scale, size.Height * scale);
        Lay(new Photo(fitted, () => Task.Run(() => SKImage.FromEncodedData(path)?.ToRasterImage(true) ?? new Art.Frame(1, 1).AsImage()))
        {
            Layer = Layer + 1,
            Corners = Corners,
            Position = Panel.Position + new Vector2(room.MidX - fitted.Width / 2, room.MidY - fitted.Height / 2),
        });
    }

    /// <summary>Shows a picture on the window, which appears and disappears with it. Presses go through to the window.</summary>
    protected void Lay(Pane picture)
    {
        picture.IsGhost = true;
        pictures.Add(Scene.Add(picture));
        Look(Panel.Zoom, Panel.Alpha);
    }

    /// <summary>Removes the pictures.</summary>
    protected void Clear()
    {
        foreach (var picture in pictures) Screen.instance.Remove(picture);
        pictures.Clear();
    }

    /// <summary>Sets the size and transparency of the window and its pictures while it opens or closes.</summary>
    void Look(float zoom, float alpha)
    {
        (Panel.Zoom, Panel.Alpha) = (zoom, alpha);
        var middle = new Vector2(Panel.Area.MidX, Panel.Area.MidY);
        foreach (var picture in pictures)
        {
            (picture.Zoom, picture.Alpha) = (zoom, alpha);
            picture.Offset = (new Vector2(picture.Area.MidX, picture.Area.MidY) - middle) * (zoom - 1); // around the middle of the window
        }
    }

    void Stop()
    {
        shade.StopTweens();
        Panel.StopTweens();
        shade.IsGhost = Panel.IsGhost = false;
    }
}
