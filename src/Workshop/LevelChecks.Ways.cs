using System.Numerics;
using Art;
using SkiaSharp;

namespace Latchlight.Workshop;

// Ways that lead to the wrong close-up, or to one that the room doesn't show.
public sealed partial class LevelChecks
{
    static readonly string[] ties = ["like", "before", "after"];

    /// <summary>What a view shows of a close-up lies where the way to that close-up is. If it lies at another way instead, the two are swapped.</summary>
    void CheckWays(RoomPart part)
    {
        var ways = part.Panel.Objects.OfType<GotoButton>().Where(way => way is { To: not null, IsShortCut: false, HasArea: true }).ToList();
        if (ways.Count < 2) return;
        var shown = ways.ToDictionary(way => way, way => (from thing in part.Panel.Objects
            where ShowsOnly(thing, way.To!)
            let area = part.Panel.AreaOf(thing)
            where !area.IsEmpty
            select (Area: area, IsCopy: thing.Says("like") != null)).ToList());
        foreach (var (i, way) in ways.Index())
            if (ways.Skip(i + 1).FirstOrDefault(other => AreSwapped(way, other)) is { } other)
                Say(way, $"'{way.Name}' and '{other.Name}' are swapped. What is shown of {(shown[way].Count > 0 ? way : other).To!.id} lies at the way to the other close-up. Give each the name of the other.");

        // A clip may also change something far away, as a switch does with a lamp. So that counts only if both ways show it.
        bool AreSwapped(GotoButton one, GotoButton other)
        {
            bool counts = shown[one].Count > 0 && shown[other].Count > 0 || shown[one].Concat(shown[other]).Any(thing => thing.IsCopy);
            return counts && LiesAt(other, one) && LiesAt(one, other);
        }

        bool LiesAt(GotoButton place, GotoButton of) => shown[of].TrueForAll(thing => Covers(place, thing.Area) && !Covers(of, thing.Area));
        static bool Covers(GotoButton way, SKRect area) => way.Bounds.Contains(area.MidX, area.MidY);
    }

    /// <summary>A way lies on the thing that its close-up shows. Only rooms are checked, because in a close-up that thing may be as large as a wall.</summary>
    void CheckBareWays(RoomPart part)
    {
        if (!part.IsRoom) return;
        foreach (var way in part.Panel.Objects.OfType<GotoButton>().Where(way => way is { To: not null, HasArea: true, IsThere: true }))
            if (way.Bounds.Grid(5).All(IsBare))
                Say(way, $"'{way.Name}' leads to {way.To!.id}, but the player sees only a wall or a floor there. Draw what {way.To.id} shows, or move the way to it.");

        bool IsBare(Vector2 place) => part.Panel.SeenAt(place).Parts.Length > 0 && !part.Panel.ThingsAt(place).Any();
    }

    /// <summary>True if the object follows a close-up, or one within it, and no other view.</summary>
    bool ShowsOnly(SceneObject thing, RoomPart closeUp) =>
        thing.IsTied && ties.Select(thing.Says).OfType<string>().All(tie => parts.Find(view => view.id == tie.Split('.')[0])?.IsWithin(closeUp) == true);
}
