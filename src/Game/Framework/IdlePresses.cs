using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Responds to presses that change nothing. Silence would suggest that nothing will ever happen here.</summary>
sealed class IdlePresses(RoomPart part)
{
    const float Beyond = 12; // how far outside an object to look at what is behind it

    /// <summary>Called for a press that hits no button. It may hit the ears of a cat whose back opens a close-up, and then opens it, too. At the edge of a close-up, it can open another object, or take an item. Otherwise the pressed thing moves a little, and may make a sound. An item that the player tried there is refused.</summary>
    public void Answer(Vector2 finger)
    {
        var place = part.Panel.FromScreen(finger);
        var seen = part.Panel.SeenAt(place);
        bool isEarly = part.Panel.Objects.OfType<ClickButton>().Any(thing => thing is { IsShown: true, CanClick: false } && thing.Covers(place) && IsYetToCome(thing));
        bool isShut = isEarly && WillOpen(seen);
        switch (isShut ? null : Meant(place) ?? Beside(place, seen))
        {
            case { } thing when thing.Panel == part.Panel:
                thing.Press();
                return;
            case GotoButton { To: { } other } when other.NearestFrom(part) is { } view:
                RoomManager.instance.GoBeside(view);
                return;
            case { IsItem: true } item:
                RoomManager.instance.TakeBeside(item);
                return;
        }
        part.Panel.Give(place);
        if ((isShut ? "door.stuck" : seen.Voice) is { Length: > 0 } voice)
        {
            AudioManager.instance.PlayNewSound(voice);
            GameManager.instance!.ShowHeard(finger);
        }
        part.Run([new Effects.Refuse()]);
    }

    /// <summary>True for a door, a drawer or a lid that a step will open. A table doesn't move when it gets something, and a fox that moves has a voice of its own.</summary>
    bool WillOpen(Art.Seen seen) =>
        seen.Voice is "" or "wood.knock" or "iron.knock" && part.AllEffects.OfType<Effects.PlayClip>().Any(play => play.Clip.Time == 0 && play.Clip.Moves(seen));

    /// <summary>The button that stands for the pressed thing, or for the part of it that was pressed. It opens a close-up, unless the thing is only behind it, as a bookshelf is behind a lamp. Or it has an answer of its own, but an item in hand isn't meant for that.
    /// Null where a close-up that is solved was opened: an emptied locker isn't the one below it.</summary>
    BaseButton? Meant(Vector2 place) => part.CloseUps.Exists(near => !near.IsToCome && near.Way?.Covers(place) == true) ? null : (
        from thing in part.Panel.ThingsAt(place)
        let button = part.Panel.ButtonFor(thing)
        where button is { IsWithinReach: true } && (button is GotoButton ? button.IsOn(thing) : button.Says("answers") != null && Inventory.instance.NewInHand < 0)
        select button).FirstOrDefault();

    /// <summary>The edges of a close-up show parts of the room. An object that is visible there can be opened from here, too, and an item can be taken. This is its button in the room.</summary>
    BaseButton? Beside(Vector2 place, Art.Seen seen)
    {
        var room = RoomManager.instance.Room;
        if (seen.ToRoom is not { } toRoom || part.Parent != room || part.Way == null) return null;
        var there = Vector2.Transform(place, toRoom);
        var other = room.Panel.ButtonAt(there) is { IsItem: true } item ? item : room.gotoButtons.LastOrDefault(way => way is { IsWithinReach: true } && way.Covers(there));
        if (other == null || other == part.Way) return null;
        string[] shared = [.. PartsAt(there).Intersect(seen.Parts)], behind = [.. Corners(other.Bounds).SelectMany(PartsAt)];
        // The parts seen around the object belong to the wall behind it. A press hits the object if it hits any other part.
        bool isThing = shared.Length > 0 && (!behind.Contains(shared[0]) || shared.Except(behind).Except(Sides(other.Bounds).SelectMany(PartsAt)).Any());
        if (!isThing) return null;
        return other.Children.OfType<GotoButton>().LastOrDefault(cut => cut.IsWithinReach && cut.Covers(there)) ?? other; // a short cut in the room is one here, too

        string[] PartsAt(Vector2 at) => room.Panel.SeenAt(at).Parts;
    }

    static IEnumerable<Vector2> Corners(SKRect thing) =>
        from x in new[] { thing.Left - Beyond, thing.Right + Beyond }
        from y in new[] { thing.Top - Beyond, thing.Bottom + Beyond }
        select new Vector2(x, y);

    static Vector2[] Sides(SKRect thing) =>
        [new(thing.Left - Beyond, thing.MidY), new(thing.Right + Beyond, thing.MidY), new(thing.MidX, thing.Top - Beyond), new(thing.MidX, thing.Bottom + Beyond)];

    /// <summary>True if the button leads to a step that is still to be done.</summary>
    bool IsYetToCome(ClickButton thing) =>
        part.Presses.Exists(press => press.Button == thing && press.Row.Flattened().OwnSteps().Any(step => !part.Did(step)));
}
