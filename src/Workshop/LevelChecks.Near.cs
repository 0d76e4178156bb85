using System.Numerics;
using SkiaSharp;

namespace Latchlight.Workshop;

// Close-ups that stand alone.
public sealed partial class LevelChecks
{
    const float Filled = .85f; // how much of a close-up its subject usually fills
    const float LeastEnlarged = 2; // the subject of any other close-up fills much of the room, so nothing is beside it
    const float LeastMissing = .05f; // of the close-up

    readonly Dictionary<RoomPart, Overview> rooms = [];

    /// <summary>A close-up shows something of what stands beside its subject in the room.
    /// It counts as a mistake only if it shows none of the room's other things, and bare wall where they would be.</summary>
    void CheckNeighbours(RoomPart part)
    {
        if (part is not { type: RoomType.Small, Parent: { IsRoom: true } room, Way: { HasArea: true, Bounds: var subject } }) return;
        if (part.Panel.Attributes.ContainsKey("alone") || LevelLook.ToRoom(part) != null) return;
        float scale = Filled * Math.Min(Overview.Width / subject.Width, Overview.Height / subject.Height);
        if (scale < LeastEnlarged) return;

        if (!rooms.TryGetValue(room, out var far)) rooms[room] = far = new(room.Panel);
        Vector2 middle = new(subject.MidX, subject.MidY), middleHere = new(Overview.Width / 2, Overview.Height / 2);
        var own = far.Things(subject, inside: true).SelectMany(thing => thing.Parts).ToHashSet();
        var others = far.Things(subject, inside: false).Where(thing => !thing.Parts.Any(name => own.Contains(name) || far.IsAround(name, middle))).ToList();
        var expected = Expected();
        if (IsLittle(expected.Count)) return;

        var near = new Overview(part.Panel);
        var things = others.SelectMany(thing => thing.Parts).ToHashSet();
        if (near.Things(SKRect.Empty, inside: false).SelectMany(thing => thing.Parts).Any(things.Contains)) return;
        things.UnionWith(own.Where(name => far.IsWithin(name, subject)));
        scale = Math.Max(scale, near.Enlarges(own, far)); // many close-ups show only the middle of their subject
        expected = Expected().FindAll(thing => near.IsBare(thing.Place, things));
        if (IsLittle(expected.Count)) return;
        string names = string.Join(", ", expected.Select(thing => thing.Name).Distinct().Take(3));
        faults.Add($"{part.Panel.File}: in {room.id}, {names} can be seen beside this, but here the wall is bare. "
            + "Draw the place with the room's things in it (near…, see docs/drawing-a-level.md). "
            + "If this looks into something, or its subject fills it, write alone=\"1\" on the <svg>.");

        // What stands beside the subject, and where the close-up would show it.
        List<(Vector2 Place, string Name)> Expected() => [..
            from thing in others
            let place = (thing.Place - middle) * scale + middleHere
            where SKRect.Create(Overview.Width, Overview.Height).Contains(place.X, place.Y)
            select (place, thing.Parts[0])];

        bool IsLittle(int count) => count * MathF.Pow(Overview.Step * scale, 2) < LeastMissing * Overview.Width * Overview.Height;
    }
}
