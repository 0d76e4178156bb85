using System.Numerics;
using SkiaSharp;

namespace Latchlight.Workshop;

/// <summary>Finds things that stand beside the subject of a close-up in the room, but not in the close-up.
/// Only close-ups that draw the room behind their subject can be compared this way.</summary>
/// <remarks>These are hints for whoever looks at the pictures. Some of the things are left out on purpose, because they would cover something.</remarks>
sealed class Surroundings
{
    const int LeastPlaces = 6; // where a thing is missing, out of 576 in a close-up

    readonly Dictionary<RoomPart, Overview> rooms = [];

    /// <returns>The names of their parts, and where they would be in the close-up.</returns>
    public IEnumerable<string> MissingIn(RoomPart closeUp)
    {
        if (LevelLook.ToRoom(closeUp) is not { } toRoom) return [];
        var room = closeUp.Outermost;
        if (!rooms.TryGetValue(room, out var far)) rooms[room] = far = new(room.Panel);
        var way = closeUp;
        while (way.Parent != room) way = way.Parent!;
        var subject = way.Way!.Bounds;
        var own = far.Things(subject, inside: true).SelectMany(thing => thing.Parts).ToHashSet();
        return from place in Overview.Places
            let there = Vector2.Transform(place, toRoom)
            where SKRect.Create(Overview.Width, Overview.Height).Contains(there.X, there.Y) && !subject.Contains(there.X, there.Y)
            let things = far.ThingsAt(there)
            where things.Length > 0 && !things.Any(own.Contains) && far.IsOnlyPlace(closeUp.Panel.SeenAt(place).Parts)
            group place by things[0] into places
            where places.Count() >= LeastPlaces
            orderby places.Count() descending
            select $"{places.Key} at {places.Average(place => place.X):0} {places.Average(place => place.Y):0}";
    }
}
