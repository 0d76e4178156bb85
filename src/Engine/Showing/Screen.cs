using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>All panes of the window, from back to front.</summary>
public sealed class Screen
{
    public const int Width = 1280, Height = 720;

    readonly List<Pane> panes = [];

    public static Screen instance => GameRun.instance.Screen;

    public IReadOnlyList<Pane> Panes => panes;

    /// <summary>How large its last picture was, in pixels.</summary>
    public (int Width, int Height) Pixels { get; internal set; }

    /// <summary>Grows whenever panes come or go.</summary>
    public int Version { get; private set; }

    public T Add<T>(T pane) where T : Pane
    {
        int above = panes.FindIndex(other => other.Layer > pane.Layer);
        panes.Insert(above < 0 ? panes.Count : above, pane);
        Version++;
        return pane;
    }

    /// <summary>Moves a pane to another layer, in front of the panes that are there.</summary>
    public void Lift(Pane pane, int layer)
    {
        if (pane.Layer == layer || !panes.Remove(pane)) return;
        pane.Layer = layer;
        Add(pane);
    }

    /// <summary>Says whether a panel can be shown without a wait. Only a window sets it.</summary>
    public Func<Panel, bool>? IsPainted { private get; set; }

    /// <summary>True if the panes are shown in a window. Without one, as in most tests, nobody watches.
    /// What takes long is then done at once, because the clock of a test would run on meanwhile.</summary>
    public bool HasWindow => IsPainted != null;

    /// <summary>Waits until a panel can be shown at once. Without a window, that is now.</summary>
    public async Task Painted(Panel panel, Routine routine)
    {
        if (IsPainted is { } isPainted) await routine.Until(() => isPainted(panel));
    }

    /// <summary>Removes a pane for good, with everything that belongs to it.</summary>
    public void Remove(Pane pane)
    {
        pane.End();
        if (panes.Remove(pane)) Version++;
    }

    public void Clear()
    {
        foreach (var pane in panes.ToArray()) Remove(pane);
    }

    /// <summary>The button that a press at this place reaches now.</summary>
    public BaseButton? ButtonAt(Vector2 place) => AimAt(place) is { Pane.IsOpen: true } aim ? aim.Button : null;

    /// <summary>What the player sees there, whether or not it takes a press now.</summary>
    /// <param name="but">Buttons to leave out.</param>
    internal Aim AimAt(Vector2 place, BaseButton[]? but = null)
    {
        for (int i = panes.Count - 1; i >= 0; i--)
        {
            var pane = panes[i];
            if (!pane.Visible || pane.IsGhost || !pane.Reach.Contains(place.X, place.Y)) continue; // a button may be larger than what its pane shows of it
            if (pane is Panel { IsShown: true } panel && panel.ButtonAt(panel.FromScreen(place), but) is { } button)
                return new(pane, button, button.FromScreen(place));
            if (pane.Shields) return new(pane, null, place);
        }
        return default;
    }
}
