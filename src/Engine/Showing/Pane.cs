using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One of the pictures that make up the window: a room, a pop-up, the item bar, a shade over what lies below.</summary>
public abstract class Pane : ILife
{
    Vector2 position, offset;
    float zoom = 1, alpha = 1;
    bool isVisible = true;
    SKRect? seenIn;

    public bool Exists { get; private set; } = true;

    /// <summary>Panes with a higher number cover those with a lower one; with equal numbers, the later pane covers the earlier.
    /// Only read when the pane is added to the screen.</summary>
    public int Layer { get; set; }

    /// <summary>The pane's upper left corner in the window, which is always 1280 wide and 720 high.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }

    /// <summary>The part of the window in which the pane is visible. It hides slots that are scrolled out of the bar.</summary>
    public SKRect? SeenIn
    {
        get => seenIn;
        set
        {
            if (seenIn == value) return;
            seenIn = value;
            Change();
        }
    }

    /// <summary>How far the pane is from its place while it flies or slides.</summary>
    public Vector2 Offset { get => offset; set => Set(ref offset, value); }

    /// <summary>Stretches the finished picture from its middle.</summary>
    public float Zoom { get => zoom; set => Set(ref zoom, value); }

    public float Alpha { get => alpha; set => Set(ref alpha, value); }

    public bool Visible { get => isVisible; set => Set(ref isVisible, value); }

    public virtual bool IsShown => Exists && Visible && Alpha > 0;

    /// <summary>True if the pane is outside the window, perhaps on its way in.</summary>
    public bool IsAway => !Reach.IntersectsWith(SKRect.Create(Screen.Width, Screen.Height));

    /// <summary>The area that it covers right now.</summary>
    internal SKRect Reach
    {
        get
        {
            var area = SKRect.Inflate(Area, Area.Width * (Zoom - 1) / 2, Area.Height * (Zoom - 1) / 2);
            area.Offset(Offset.X, Offset.Y);
            return area;
        }
    }

    /// <summary>The area that it covers at its full size.</summary>
    public abstract SKRect Area { get; }

    /// <summary>The pane is visible, but the finger goes through it.</summary>
    public bool IsGhost { get; set; }

    /// <summary>Presses inside its area never reach what lies below, even while the pane is still invisible.</summary>
    public bool Shields { get; set; }

    /// <summary>While this returns false, presses on the pane wait.</summary>
    public Func<bool>? TakesPresses { get; set; }

    internal bool IsOpen => TakesPresses?.Invoke() != false;

    /// <summary>True if a press on the pane leaves the view below. It doesn't wait long for earlier presses on that view.</summary>
    public bool LeadsBack { get; set; }

    /// <summary>What presses on the pane are about, if that can change. A waiting press is dropped if the subject has changed meanwhile.</summary>
    public object? Subject { get; set; }

    /// <summary>Called with a press that hits no button, if the pane shields what lies below.</summary>
    public Action<Vector2>? Pressed { get; set; }

    /// <summary>Counts all changes, so that the window knows when to draw the pane again.</summary>
    public int Version { get; private set; }

    public void Change() => Version++;

    internal void End() => Exists = false;

    public Vector2 ToScreen(Vector2 inView) => Place.Transform(inView);
    public Vector2 FromScreen(Vector2 onScreen) => Place.Invert(onScreen);

    /// <summary>Converts its own units to those of the window.</summary>
    internal abstract Placing Place { get; }

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        Change();
    }
}

/// <summary>Scales first, then moves.</summary>
readonly record struct Placing(float Scale, Vector2 Shift)
{
    public Vector2 Transform(Vector2 point) => point * Scale + Shift;
    public Vector2 Invert(Vector2 point) => (point - Shift) / Scale;
}

/// <summary>One colour over everything that lies below.</summary>
public sealed class Shade(SKColor colour) : Pane
{
    public SKColor Colour => colour;
    public SKRect Size { get; init; } = SKRect.Create(Screen.Width, Screen.Height);
    public override SKRect Area => SKRect.Create(Position.X + Size.Left, Position.Y + Size.Top, Size.Width, Size.Height);
    internal override Placing Place => new(1, Position);
}
