using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Decides what the player means by a press that no row of the view answers: it hits no button, or the item in hand doesn't fit there.</summary>
/// <remarks>
/// <code>
/// The player presses                       with a bare hand                          with an item that doesn't fit
/// a thing beside its button                its nearest button is pressed             the same, but an animal takes no items
/// another thing at a close-up's edge       its view opens, or the item is taken      the same
/// a lid that something else will open      it rattles                                the same, and the item is refused
/// a wall, a table, anything else           it moves a little and may make a sound    the same, and the item is refused
/// an animal that only answers              it answers                                the way behind it opens; if there is none, the item is refused
/// a place for an item                      "It doesn't work like this"               the item is refused
/// </code>
/// A refused item gets the same message, or "Not yet. Something else comes first." where it will fit later. But if its own place is on the pressed thing or just beside the finger, it is used there.
/// <c>EarlyPresses</c> has the table of presses that come while something moves.
/// </remarks>
sealed class StrayPresses(RoomPart part)
{
    const float Beyond = 12; // how far outside an object to look at what is behind it

    // ---- presses that hit no button

    /// <summary>Answers a press that hits no button. Silence would suggest that nothing will ever happen here.</summary>
    public void Answer(Vector2 finger)
    {
        var place = part.Panel.FromScreen(finger);
        var seen = part.Panel.SeenAt(place);
        bool isStuck = WillOpen(place, seen);
        switch (isStuck ? null : ButtonMeant(place) ?? Neighbour(place, seen))
        {
            case { } own when own.Panel == part.Panel:
                own.Press();
                return;
            case GotoButton { To: { } other } when other.NearestFrom(part) is { } view:
                RoomManager.instance.GoBeside(view);
                return;
            case { IsItem: true } item:
                RoomManager.instance.TakeBeside(item);
                return;
        }
        part.Panel.Give(place);
        if ((isStuck ? "door.stuck" : seen.Voice) is { Length: > 0 } voice)
        {
            AudioManager.instance.PlayNewSound(voice);
            GameManager.instance!.ShowHeard(finger);
        }
        part.Run([new Effects.Refuse()]);
    }

    /// <summary>True for a door, a drawer or a lid that a step will open. A table doesn't move when it gets something, and a fox that moves has a voice of its own.</summary>
    bool WillOpen(Vector2 place, Art.Seen seen) => seen.Voice is "" or "wood.knock" or "iron.knock"
        && part.Presses.Exists(press => press.Button is ClickButton { IsShown: true, CanClick: false } && press.Button.Covers(place) && press.Row.Flattened().OwnSteps().Any(step => !part.Did(step)))
        && part.AllEffects.OfType<Effects.PlayClip>().Any(play => play.Clip.Time == 0 && play.Clip.Moves(seen));

    /// <summary>The button that stands for the pressed thing, or for the part of it that was pressed. It opens a close-up, unless the thing is only behind it, as a bookshelf is behind a lamp. Or it has an answer of its own, but an item in hand isn't meant for that.
    /// Null where a close-up that is solved was opened: an emptied locker isn't the one below it.</summary>
    BaseButton? ButtonMeant(Vector2 place) => part.CloseUps.Exists(near => !near.IsToCome && near.Way?.Covers(place) == true) ? null : (
        from thing in part.Panel.ThingsAt(place)
        let button = part.Panel.ButtonFor(thing)
        where button is GotoButton ? button.IsOn(thing) : button?.Says("answers") != null && Inventory.instance.NewInHand < 0
        let meant = button is GotoButton way ? NearestWay(place, thing, way) : button
        where meant.IsWithinReach
        select meant).FirstOrDefault();

    /// <summary>A thing may have several close-ups. The nearest to the finger is meant, even if it is solved: a car's nose isn't its tail.</summary>
    /// <param name="most">The way that covers most of the thing.</param>
    GotoButton NearestWay(Vector2 place, Art.Thing thing, GotoButton most) => (
        from near in part.CloseUps
        where near.Way is { } way && (way.IsWithinReach || !near.IsToCome) && way.IsOn(thing)
        select near.Way).Prepend(most).MinBy(way => way.DistanceTo(place))!;

    /// <summary>The edges of a close-up show parts of the room. An object that is visible there can be opened from here, too, and an item can be taken. This is its button in the room.</summary>
    BaseButton? Neighbour(Vector2 place, Art.Seen seen)
    {
        var room = RoomManager.instance.Room;
        if (seen.ToRoom is not { } toRoom || part.Parent != room || part.Way == null) return null;
        var there = Vector2.Transform(place, toRoom);
        var other = room.Panel.ButtonAt(there) is { IsItem: true } item ? item : room.Panel.Objects.OfType<GotoButton>().LastOrDefault(way => way is { IsShortCut: false, IsWithinReach: true } && way.Covers(there));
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

    // ---- items that don't fit where the player tries them

    /// <summary>The way behind the finger, if the player tries an item on something that takes none. Otherwise null.</summary>
    public GotoButton? WayForItem()
    {
        var finger = part.Panel.FromScreen(Finger.instance.Position);
        return Inventory.instance.TriedIn(part) < 0 ? null : part.Panel.Objects.OfType<GotoButton>().LastOrDefault(way => way.IsWithinReach && way.Covers(finger));
    }

    /// <summary>Tells the player that the item in hand doesn't work here, or not yet. If it only just missed its place, it is used there as soon as the finger is lifted.</summary>
    /// <param name="toBareHand">Also says it if no item was tried, unless an item has flown into the bar since the press: the player meant that item, not this place.
    /// A place whose item still lacks pieces says it in any case, because the player can't take such an item in hand.</param>
    public void Refuse(bool toBareHand)
    {
        int item = Inventory.instance.TriedIn(part);
        var finger = part.Panel.FromScreen(Finger.instance.Position);
        if (item < 0 && !((toBareHand || HasOnlySomePieces(finger)) && Inventory.instance.TakenAt <= Finger.instance.PressedAt)) return;
        if (PlaceMeant(finger, item) is { } place) Clock.instance.When(part, () => !Finger.instance.IsDown, () => Finger.instance.Tap(place.Middle));
        else if (WillTakeAt(finger, Inventory.instance.selectItemId) || item < 0 && (LacksPiece(finger) || CoversGame(finger))) ShowTextInfo.instance.ShowTooEarly();
        else ShowTextInfo.instance.showCanotDo();
    }

    /// <summary>True if the player pressed something that can't be used yet: only some pieces of its item are found, or it is a mini-game or a lock that misses a piece. If the item is in the bar, the player only has to choose it.</summary>
    bool LacksPiece(Vector2 finger)
    {
        var row = RowAt(finger);
        return HasOnlySomePieces(finger) || !ItemsOf(row).Any(item => Inventory.instance.Has(item) != null)
            && row.OwnSteps().SelectMany(part.RowOf).Flattened().Any(effect => effect is Effects.Ready || effect.Enables.Count() > 1);
    }

    /// <summary>True if the item that belongs here still lacks pieces. If the place also takes another item, which is complete, the player must have tapped the incomplete one.</summary>
    bool HasOnlySomePieces(Vector2 finger)
    {
        var items = ItemsOf(RowAt(finger)).ToList();
        return items.Contains(Inventory.instance.IncompleteId) || items.Exists(item => Inventory.instance.Has(item) == false) && !items.Exists(item => Inventory.instance.Has(item) == true);
    }

    static IEnumerable<int> ItemsOf(List<Effect> row) => row.OfType<Effects.Needs>().Select(needs => needs.Item);

    /// <summary>Everything that a press at this place can do.</summary>
    List<Effect> RowAt(Vector2 finger) => part.Panel.ButtonAt(finger) is { } button ? [.. part.Presses.Where(press => press.Button == button).SelectMany(press => press.Row.Flattened())] : [];

    /// <summary>True if the pressed thing covers a mini-game until it can be played.</summary>
    bool CoversGame(Vector2 finger) => part.Panel.ButtonAt(finger) is { } cover && part.SavedSteps.Values.Select(step => step.Row).Concat(part.shown).Select(row => row.Flattened().ToList())
        .Any(row => row.Exists(effect => effect is Effects.Ready) && row.Exists(effect => effect.Hides.Contains(cover)));

    /// <summary>True if the thing at this place needs the item, or something behind it does, but the player can't use it there yet. In a close-up, that includes what will be at the same place of the view behind it.</summary>
    bool WillTakeAt(Vector2 place, int item)
    {
        var top = part.Panel.ButtonAt(place);
        return part.Presses.Exists(press => (press.Button == top || IsBehind(press.Button) && !part.IsFree(press.Button)) && Takes(press, item))
            || part.CloseUps.Exists(near => near.IsToCome && IsBehind(near.Way!) && !near.IsWayFree && near.Strays.Takes(item))
            || part.IsToCome && part.Parent!.Strays.WillTakeAt(part.Parent.Panel.FromScreen(part.Way!.Middle), item);

        bool IsBehind(BaseButton button) => button.Covers(place) || top?.Covers(part.Panel.FromScreen(button.Middle)) == true;
    }

    /// <summary>True if this view or one of its close-ups needs the item, now or later.</summary>
    bool Takes(int item) => part.Presses.Exists(press => Takes(press, item)) || part.CloseUps.Exists(near => near.IsToCome && near.Strays.Takes(item));

    /// <summary>The place that takes the item, if the finger is on the same thing or just beside it: whoever tries a key on the lock means the keyhole. Null if there is none, or if the finger is on something else.</summary>
    BaseButton? PlaceMeant(Vector2 finger, int item)
    {
        float reach = part.IsRoom ? 30 : 80; // units of the drawing; in a room everything is small and close together
        var pressed = part.Panel.ButtonAt(finger);
        if (part.Presses.Exists(press => press.Button.Covers(finger) && !Takes(press, item) && press.Row.Flattened().OfType<Effects.Needs>().Any())) return null; // a place for another item
        var places = part.Presses.Where(press => Takes(press, item)).Select(press => press.Button)
            .Where(place => place.IsWithinReach && pressed?.IsLike(place) != true && part.IsFree(place)).ToList();
        if (places.Count == 0) return null;
        var thing = part.Panel.ThingsAt(finger).LastOrDefault();
        return places.Where(place => thing != null && place.IsOn(thing) || (thing == null ? pressed == null : place.CoversMuchOf(thing)) && place.IsNear(finger, reach)).MinBy(place => place.DistanceTo(finger));
    }

    /// <summary>True if the button needs the item, now or later.</summary>
    bool Takes(PressRow press, int item)
    {
        var row = press.Row.Flattened().ToList();
        int[] steps = [.. row.OwnSteps()];
        return row.OfType<Effects.Needs>().Any(needs => needs.Item == item && !(needs.Once is { } once && part.Did(once)))
            && !(steps.Length > 0 && part.Did(steps)) && !(press.Button is GetStarsButtonV2 && RoomPart.StarIsTaken());
    }
}
