using System.Runtime.InteropServices;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>Composes the panes of a screen into one picture of any size. Draws only where something has changed since the last one.</summary>
/// <remarks>The window and the tests draw with the same code. A pane that moves or grows as a whole moves its finished picture.</remarks>
public sealed class Compositor(Screen screen)
{
    /// <summary>The colour beside the game, and where there is no pane.</summary>
    public static readonly SKColor Dark = new(0x12, 0x0a, 0x1c);

    Frame? target;
    List<Sight> shown = []; // the sights in the picture
    List<Sight> spare = []; // a list to reuse for the next picture

    /// <param name="target">The last picture, or a new one to be filled.</param>
    /// <param name="painted">The scale that panels are painted for, if not the target's. A window that is being resized stretches the pictures it has.</param>
    /// <returns>The areas that are new in it.</returns>
    public IReadOnlyList<SKRectI> Draw(Frame target, float? painted = null)
    {
        var box = new Letterbox(target.Width, target.Height);
        var patches = new Patches();
        var now = Sights(box, painted ?? box.Scale, patches);
        if (target != this.target)
        {
            patches.Clear();
            patches.Add(target.Area);
            screen.Pixels = (target.Width, target.Height);
        }
        else FindMoved(now, patches);
        (this.target, shown, spare) = (target, now, shown);

        if (patches.Count == 0) return patches;
        var composition = new Composition(target, now, patches);
        foreach (var patch in patches) Bands.Draw(patch, composition.Draw);
        composition.End();
        return patches;
    }

    /// <summary>Brings all visible panes up to date.</summary>
    List<Sight> Sights(Letterbox box, float scale, Patches patches)
    {
        BringPhotos(scale);
        var now = spare;
        now.Clear();
        foreach (var pane in screen.Panes)
        {
            if (!pane.IsShown || pane.IsAway) continue;
            if (pane is Shade shade) now.Add(Sight.Of(shade, box));
            if (pane is Photo photo && photo.At(scale, waits: !screen.HasWindow) is { } there) now.Add(Sight.Of(photo, there, scale, box));
            if (pane is not Panel panel) continue;
            var (picture, changed) = panel.Refresh(scale);
            var sight = Sight.Of(panel, picture, scale, box);
            foreach (var area in changed) patches.Add(sight.Place(area));
            now.Add(sight);
        }
        return now;
    }

    /// <summary>Asks for new photos, beginning with the one in front, which the player looks at.</summary>
    void BringPhotos(float scale)
    {
        for (int i = screen.Panes.Count - 1; i >= 0; i--)
            if (screen.Panes[i] is Photo { IsNew: true, IsShown: true, IsAway: false } photo) photo.At(scale, waits: !screen.HasWindow);
    }

    // A pane that appeared, vanished or moved changes both its old place and its new one.
    void FindMoved(List<Sight> now, Patches patches)
    {
        if (CollectionsMarshal.AsSpan(now).SequenceEqual(CollectionsMarshal.AsSpan(shown))) return;
        var before = shown.ToDictionary(sight => sight.Pane);
        int last = -1;
        foreach (var sight in now)
        {
            if (before.Remove(sight.Pane, out var old))
            {
                int place = shown.FindIndex(sight => sight.Pane == old.Pane);
                bool isInOrder = place > last;
                last = Math.Max(place, last);
                if (old == sight && isInOrder) continue;
                patches.Add(old.Bounds);
            }
            patches.Add(sight.Bounds);
        }
        foreach (var gone in before.Values)
        {
            patches.Add(gone.Bounds);
            if (gone.Pane is Panel panel) panel.Free();
        }
    }
}
