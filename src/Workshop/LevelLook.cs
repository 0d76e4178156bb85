using System.Numerics;

namespace Latchlight.Workshop;

/// <summary>What the player can reach and see in the open level, and whether it looks the same when the player returns to the level.</summary>
static class LevelLook
{
    static RoomManager Views => RoomManager.instance;

    /// <summary>True if the player can reach this view now.</summary>
    public static bool CanOpen(RoomPart part)
    {
        if (part.IsRoom) return OpenRooms().Contains(part);
        if (part.Parent is not { } parent) return ToolData.instance.GetPopToolId(part.id) >= 0;
        return CanOpen(parent) && (part.Way ?? parent.Presses.FirstOrDefault(OpensWithItem)?.Button) is { CanClick: true } way && IsActive(way);

        bool OpensWithItem(PressRow press) => press.Item != null && press.Row.Flattened().OfType<Effects.Open>().Any(open => open.To == part);
    }

    static List<RoomPart> OpenRooms()
    {
        var rooms = new List<RoomPart> { Views.Room };
        for (int i = 0; i < rooms.Count; i++)
            rooms.AddRange(rooms[i].gotoRoomButtons.Where(way => way.CanClick && IsActive(way)).Select(way => way.To!).Except(rooms).ToList());
        return rooms;
    }

    /// <summary>True if a way to this view doesn't keep its state, such as a drawer that is shut again when the player returns.</summary>
    static bool IsBehindUnsaved(RoomPart part) => part.Parent is { } parent && (parent.IsUnsaved(part.Way) || IsBehindUnsaved(parent));

    public static bool IsActive(SceneObject? thing) => thing?.IsThere != false;

    /// <summary>How everything looks in the views that can still be opened.
    /// Boards aren't saved, so a view with an unsolved puzzle counts only with the objects that its rows change.</summary>
    public static Dictionary<string, string> LookNow()
    {
        var look = new Dictionary<string, string>();
        foreach (var part in Views.Parts.Where(part => CanOpen(part) && !IsBehindUnsaved(part)))
        {
            bool isOpen = part.Puzzles.Any(puzzle => !puzzle.IsSolved);
            var changed = part.AllEffects.SelectMany(effect => effect.Changes).ToHashSet();
            foreach (var thing in part.Panel.Objects)
            {
                if (isOpen && !changed.Contains(thing) || thing.IsTied || !IsActive(thing.Parent) || part.IsUnsaved(thing)) continue;
                look[$"{part.id} {thing.Name}"] = !thing.Visible ? "hidden"
                    : (thing is BaseButton { CanClick: false } ? "shown, disabled" : "shown")
                    + (thing is Anim { Loops: false } clip ? $" at {clip.Time:0.0}" : "")
                    + (isOpen ? "" : $" {thing.Position.X:0} {thing.Position.Y:0} {Turn(thing.Rotation):0} {thing.Alpha:0.0}");
            }
        }
        return look;
    }

    /// <summary>How far a clip moves the object under a button at most, in units of the window. A change of light, colour or picture counts as far.</summary>
    public static float MovementOf(RoomPart part, BaseButton button, Anim clip)
    {
        const int Moments = 20;
        var drawn = part.Panel.Drawings[part.Panel.Name].Animations.FirstOrDefault(animation => animation.Id == clip.Name);
        if (drawn == null) return float.MaxValue; // drawn only for some players' codes
        var area = button.Bounds;
        Vector2[] corners = [new(area.Left, area.Top), new(area.Right, area.Top), new(area.Right, area.Bottom), new(area.Left, area.Bottom)];
        var rest = drawn.At(0).ToDictionary(moved => moved.Node, moved => moved.Pose);
        float far = 0;
        foreach (var (node, pose) in Enumerable.Range(1, Moments).SelectMany(i => drawn.At(i / (float)Moments)))
        {
            if (pose with { Transform = rest[node].Transform } != rest[node]) return float.MaxValue;
            far = Math.Max(far, corners.Max(corner => Vector2.Distance(corner, Vector2.Transform(corner, node.Motion(pose.Transform)))));
        }
        return far * part.Panel.Scale;
    }

    /// <summary>From a close-up to the same place in the room, if the close-up draws the room itself behind its subject. Otherwise null.</summary>
    public static Matrix3x2? ToRoom(RoomPart closeUp)
    {
        var places = from x in new[] { .02f, .5f, .98f } from y in new[] { .03f, .5f, .97f } select new Vector2(x * Overview.Width, y * Overview.Height);
        return places.Select(place => closeUp.Panel.SeenAt(place).ToRoom).FirstOrDefault(toRoom => toRoom != null);
    }

    static int Turn(float degrees) => ((int)MathF.Round(degrees) % 360 + 360) % 360;

    /// <summary>The locks and games that are solved now.</summary>
    public static HashSet<string> SolvedNow() => [.. from part in Views.Parts from puzzle in part.Puzzles where puzzle.IsSolved select NameOf(part, puzzle)];

    /// <summary>If a view looks different because the win of a lock or game wasn't saved, says so. Otherwise null.</summary>
    /// <param name="difference">What <see cref="Difference"/> found.</param>
    /// <param name="solved">What was solved before the player left the level.</param>
    public static string? LostWin(string difference, IReadOnlySet<string> solved) =>
        (from part in Views.Parts
         where difference.StartsWith($"{part.id} ")
         from puzzle in part.Puzzles
         let name = NameOf(part, puzzle)
         where !puzzle.IsSolved && solved.Contains(name) && !puzzle.Row.OwnSteps().Any()
         select $"{name} was solved, but must be solved again when the player returns to the level. Give its row a number of its own: {(puzzle is Lock ? "Win" : "Host")}(3, …)").FirstOrDefault();

    static string NameOf(RoomPart part, ISolvable puzzle) => $"{part.id} {puzzle.GetType().Name}";

    /// <summary>The first object that looks different when the player returns to the level, or null.</summary>
    public static string? Difference(Dictionary<string, string> before, Dictionary<string, string> after, IReadOnlySet<string> except) =>
        (from thing in before.Keys.Union(after.Keys).Except(except)
         let live = before.GetValueOrDefault(thing, "not there")
         let restored = after.GetValueOrDefault(thing, "not there")
         where live != restored
         select $"{thing} was {live}, but is {restored} when the player returns to the level").FirstOrDefault();
}
