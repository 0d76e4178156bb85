using System.Numerics;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>Which parts the player sees in a view, looked up at regular distances.</summary>
sealed class Overview
{
    public const int Step = 40; // units of the drawing; anything smaller may be missed
    const float Widest = .75f, Largest = .43f; // a part beyond that is the place itself, such as a wall or a floor
    static readonly string[] common = ["board", "panel", "chf", "cheye", "emblem"]; // many things are made of them

    readonly List<(Vector2 Place, string[] Parts)> all = [];
    readonly HashSet<string> places = [];
    readonly Panel panel;

    public Overview(Panel panel)
    {
        this.panel = panel;
        for (float y = Step / 2; y < Height; y += Step)
            for (float x = Step / 2; x < Width; x += Step) all.Add((new(x, y), PartsAt(new(x, y))));
        foreach (var part in all.SelectMany(seen => seen.Parts.Select(part => (part, seen.Place))).GroupBy(seen => seen.part, seen => seen.Place))
        {
            float width = part.Max(place => place.X) - part.Min(place => place.X) + Step, height = part.Max(place => place.Y) - part.Min(place => place.Y) + Step;
            if (width > Widest * Width || width * height > Largest * Width * Height) places.Add(part.Key);
        }
    }

    public static int Width => 1280;
    public static int Height => 720;

    /// <summary>The names of all things that can be told apart, within an area or outside of it.</summary>
    public HashSet<string> Things(SKRect area, bool within) => [.. ThingsWithPlaces(area, within).SelectMany(thing => thing.Parts)];

    /// <summary>The same, with the places where they were seen.</summary>
    public IEnumerable<(Vector2 Place, string[] Parts)> ThingsWithPlaces(SKRect area, bool within) =>
        from seen in all
        where area.Contains(seen.Place.X, seen.Place.Y) == within
        let things = seen.Parts.Except(places).Except(common).ToArray()
        where things.Length > 0
        select (seen.Place, things);

    /// <summary>True if there is only a wall or a floor. Shapes that belong to no part may be anything.</summary>
    public bool IsBare(Vector2 place) => PartsAt(place) is { Length: > 0 } parts && parts.Except(common).Any() && parts.All(places.Contains);

    string[] PartsAt(Vector2 place) => panel.SeenAt(place).Parts;
}
