using System.Numerics;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>Which parts the player sees in a view, looked up at regular distances.</summary>
sealed class Overview
{
    public const int Step = 40; // units of the drawing; anything smaller may be missed
    public const int Width = 1280, Height = 720;
    const float Widest = .75f, Largest = .43f; // a part beyond that is the place itself, such as a wall or a floor
    static readonly string[] common = ["board", "panel", "chf", "cheye", "emblem"]; // many things are made of them

    /// <summary>Smaller than a place, but part of it.</summary>
    static readonly HashSet<string> walls = ["psides", "wainscot", "boardwall", "brickwall", "stonewall", "fq", "vq", "pq", "sq", "sqp"];

    readonly List<(Vector2 Place, string[] Parts)> all = [];
    readonly Dictionary<string, SKRect> areas = [];
    readonly Panel panel;

    public Overview(Panel panel)
    {
        this.panel = panel;
        foreach (var (place, seen) in Places.Zip(panel.SeenAtEach(Places)))
        {
            string[] parts = seen.Parts;
            all.Add((place, parts));
            var around = SKRect.Create(place.X - Step / 2, place.Y - Step / 2, Step, Step);
            foreach (string part in parts) areas[part] = areas.TryGetValue(part, out var known) ? SKRect.Union(known, around) : around;
        }
    }

    /// <summary>Where it looks.</summary>
    public static IEnumerable<Vector2> Places =>
        from y in Enumerable.Range(0, Height / Step)
        from x in Enumerable.Range(0, Width / Step)
        select new Vector2(x + .5f, y + .5f) * Step;

    /// <summary>What can be seen and isn't the place itself, inside an area or outside of it.</summary>
    public IEnumerable<(Vector2 Place, string[] Parts)> Things(SKRect area, bool inside) =>
        from seen in all
        where area.Contains(seen.Place.X, seen.Place.Y) == inside
        let things = ThingsIn(seen.Parts)
        where things.Length > 0
        select (seen.Place, things);

    /// <summary>What can be seen at one point and isn't the place itself.</summary>
    public string[] ThingsAt(Vector2 place) => ThingsIn(PartsAt(place));

    string[] ThingsIn(string[] parts) => [.. parts.Except(common).Where(part => !IsPlace(part))];

    /// <summary>True if these parts, seen in a close-up, are nothing but walls and floors of this view.</summary>
    public bool IsOnlyPlace(string[] parts) => Array.TrueForAll(parts, part => common.Contains(part) || IsPlace(part) || part.StartsWith("near"));

    /// <summary>True if a part reaches around a point: the clock around its lock.</summary>
    public bool IsAround(string part, Vector2 point) => areas[part].Contains(point.X, point.Y);

    /// <summary>True if a part is hardly seen outside an area: the screen whose close-up this is, but not the wall behind it.</summary>
    public bool IsWithin(string part, SKRect area) => SKRect.Inflate(area, Step, Step).Contains(areas[part]);

    /// <summary>How much larger than another view this one shows most of some parts. 0 if it shows none of them, or they are too small to tell.</summary>
    public float Enlarges(IEnumerable<string> parts, Overview far)
    {
        var times = (from part in parts
            where areas.ContainsKey(part)
            let here = areas[part]
            let there = far.areas[part]
            from size in new[] { (Here: here.Width, There: there.Width), (Here: here.Height, There: there.Height) }
            where size.There > Step
            select size.Here / (size.There + Step / 2)).Order().ToList();
        return times.Count == 0 ? 0 : times[times.Count / 2];
    }

    /// <summary>True if there is only a wall or a floor. Some parts are known to be things, however large they are.
    /// Shapes that belong to no part may be anything.</summary>
    public bool IsBare(Vector2 place, IReadOnlySet<string> things)
    {
        string[] parts = PartsAt(place);
        return parts.Except(common).Any() && Array.TrueForAll(parts, part => IsPlace(part) && !things.Contains(part));
    }

    bool IsPlace(string part) => walls.Contains(part)
        || areas.TryGetValue(part, out var area) && (area.Width > Widest * Width || area.Width * area.Height > Largest * Width * Height);

    string[] PartsAt(Vector2 place) => panel.SeenAt(place).Parts;
}
