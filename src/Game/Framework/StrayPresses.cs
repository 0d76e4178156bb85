using System.Numerics;
using SkiaSharp;

namespace Latchlight;

/// <summary>Decides what the player means by a press that no row of the view answers: it hits no button, or the item in hand doesn't fit there.</summary>
/// <remarks>
/// <code>
/// The player presses                       with a bare hand                          with an item that doesn't fit
/// an item beside its button                it is taken                               the same
/// a lid that something else will open      it rattles                                the same, and the item is refused
/// a thing beside its button                its nearest button is pressed             the same, but an animal takes no items
/// another thing at a close-up's edge       its view opens, or the item is taken      the same
/// a wall, a table, anything else           it moves a little and may make a sound    the same, and the item is refused
/// an animal that only answers              it answers                                the way behind it opens; if there is none, the item is refused
/// a place for an item                      "It doesn't work like this"               the item is refused
///
/// The refused item                                                     Result
/// has its own place on the pressed thing, or just beside the finger    it is used there
/// will fit here later                                                  "Not yet. Something else comes first."
/// doesn't fit                                                          "It doesn't work like this"
/// </code>
/// The first five hit no button: <see cref="Answer"/> goes through them in this order. The rows of the last two ask for their answer themselves.
/// <c>EarlyPresses</c> has the table of presses that come while something moves.
/// </remarks>
sealed class StrayPresses(RoomPart part)
{
    // in units of the drawing
    const float Around = 12; // how far outside an object to look at what is behind it
    const float MissInRoom = 30, MissInCloseUp = 80; // how far from its place an item is still used; in a room everything is small and close together

    // ---- presses that hit no button

    /// <summary>Answers a press that hits no button. Silence would suggest that nothing will ever happen here.</summary>
    public void Answer(Vector2 finger)
    {
        var place = part.Panel.FromScreen(finger);
        var seen = part.Panel.SeenAt(place);
        if (ItemOf(seen) is { } item) item.Press();
        else if (IsShutLid(place, seen)) Move("door.stuck");
        else if (ButtonBeside(place) is { } own) own.Press();
        else if (Neighbour(place, seen) is { } reach) reach();
        else Move(seen.Voice);

        void Move(string voice)
        {
            part.Panel.Give(place);
            if (voice != "")
            {
                AudioManager.instance.PlayNewSound(voice);
                GameManager.instance!.ShowHeard(finger);
            }
            part.Run([new Effects.Refuse()]);
        }
    }

    /// <summary>The button of the item that the player sees at a place. Null if there is none, or if it can't be taken now.</summary>
    internal BaseButton? ItemOf(Art.Seen seen) => part.Panel.Objects.OfType<BaseButton>()
        .FirstOrDefault(button => button is { IsWithinReach: true, IsActive: true } && button.Item?.Includes(seen) == true && part.IsFree(button));

    /// <summary>True for a door, a drawer or a lid that a step will open.</summary>
    bool IsShutLid(Vector2 place, Art.Seen seen)
    {
        bool hasOwnVoice = seen.Voice is not ("" or "wood.knock" or "iron.knock"); // a fox moves, too, but it isn't a lid
        return !hasOwnVoice && part.Presses.Exists(WaitsHere) && part.AllEffects.OfType<Effects.PlayClip>().Any(WillMoveIt);

        bool WaitsHere(PressRow press) => press.Button is ClickButton { IsShown: true, CanClick: false } && press.Button.Covers(place)
            && press.Row.Flattened().OwnSteps().Any(step => !part.Did(step));

        bool WillMoveIt(Effects.PlayClip play) => play.Clip.Time == 0 && play.Clip.Moves(seen); // a table stays still when it gets something
    }

    /// <summary>The button that stands for the pressed thing, or for the part of it that was pressed.</summary>
    BaseButton? ButtonBeside(Vector2 place)
    {
        bool wasOpened = part.CloseUps.Exists(near => !near.IsToCome && near.Way?.Covers(place) == true);
        if (wasOpened) return null; // an emptied locker isn't the one below it
        return part.Panel.ThingsAt(place).Select(ButtonOf).FirstOrDefault(button => button?.IsWithinReach == true);

        BaseButton? ButtonOf(Art.Thing thing) => part.Panel.ButtonFor(thing) switch
        {
            GotoButton way => way.IsOn(thing) ? NearestWay(place, thing, way) : null, // a press on a bookshelf doesn't mean the lamp in front of it
            { } animal when animal.Says("answers") != null && Inventory.instance.NewInHand < 0 => animal,
            _ => null,
        };
    }

    /// <summary>A thing may have several close-ups. The nearest to the finger is meant, even if it is solved: a car's nose isn't its tail.</summary>
    /// <param name="most">The way that covers most of the thing.</param>
    GotoButton NearestWay(Vector2 place, Art.Thing thing, GotoButton most) => (
        from near in part.CloseUps
        where near.Way is { } way && (way.IsWithinReach || !near.IsToCome) && way.IsOn(thing)
        select near.Way).Prepend(most).MinBy(way => way.DistanceTo(place))!;

    /// <summary>The edges of a close-up show parts of the room. Objects that are visible there can be opened from here, too, and items can be taken.</summary>
    /// <returns>Opens or takes what was pressed. Null if the player couldn't do that from the room either.</returns>
    Action? Neighbour(Vector2 place, Art.Seen seen)
    {
        var room = RoomManager.instance.Room;
        if (seen.ToRoom is not { } toRoom || part.Parent != room || part.Way == null) return null;
        var there = Vector2.Transform(place, toRoom);
        var other = room.Panel.ButtonAt(there) is { IsItem: true } item ? item
            : WayAt(there, room.Panel.Objects.Where(thing => thing is GotoButton { IsShortCut: false }));
        if (other == null || other == part.Way || !IsHit(other, there, seen)) return null;
        if (other is not GotoButton way) return () => RoomManager.instance.TakeBeside(other);
        way = WayAt(there, way.Children) ?? way; // a short cut in the room is one here, too
        return way.To?.NearestFrom(part) is { } view ? () => RoomManager.instance.GoBeside(view) : null;
    }

    /// <summary>True if the player has pressed the object of this button, not the wall behind it. Whatever is also seen around the object is wall.</summary>
    /// <param name="place">In the button's own view.</param>
    /// <param name="seen">What the close-up shows there.</param>
    static bool IsHit(BaseButton button, Vector2 place, Art.Seen seen)
    {
        var area = SKRect.Inflate(button.Bounds, Around, Around);
        string[] pressed = [.. PartsAt(place).Intersect(seen.Parts)];
        string[] corners = PartsAt(new(area.Left, area.Top), new(area.Right, area.Top), new(area.Left, area.Bottom), new(area.Right, area.Bottom));
        string[] sides = PartsAt(new(area.Left, area.MidY), new(area.Right, area.MidY), new(area.MidX, area.Top), new(area.MidX, area.Bottom));
        // The object may jut out at the sides of its button. If the outermost part is wall, the object is an inner part that is seen nowhere around.
        return pressed.Length > 0 && (!corners.Contains(pressed[0]) || pressed.Except(corners).Except(sides).Any());

        string[] PartsAt(params Vector2[] places) => [.. button.Panel.SeenAtEach(places).SelectMany(at => at.Parts)];
    }

    static GotoButton? WayAt(Vector2 place, IEnumerable<SceneObject> things) =>
        things.OfType<GotoButton>().LastOrDefault(way => way.IsWithinReach && way.Covers(place));

    // ---- items that don't fit where the player tries them

    /// <summary>The way behind the finger, if the player tries an item on something that takes none. Otherwise null.</summary>
    public GotoButton? WayForItem() =>
        Inventory.instance.TriedIn(part) < 0 ? null : WayAt(part.Panel.FromScreen(Finger.instance.Position), part.Panel.Objects);

    /// <summary>Tells the player that the item in hand doesn't work here, or not yet.</summary>
    /// <param name="toBareHand">Also says it if no item was tried. A place whose item still lacks pieces says it in any case,
    /// because the player can't take such an item in hand.</param>
    public void Refuse(bool toBareHand)
    {
        int item = Inventory.instance.TriedIn(part);
        var finger = part.Panel.FromScreen(Finger.instance.Position);
        var pressed = part.Panel.ButtonAt(finger);
        bool isBare = item < 0;
        if (isBare && !toBareHand && !HasOnlySomePieces(pressed)) return;
        if (isBare && Inventory.instance.TakenAt > Finger.instance.PressedAt) return; // the player meant the item that has flown into the bar since

        if (PlaceMeant(finger, item) is { } own) Clock.instance.When(part, () => !Finger.instance.IsDown, () => Finger.instance.Tap(own.Middle));
        else if (WillTakeAt(finger, Inventory.instance.selectItemId) || isBare && IsUnready(pressed)) ShowTextInfo.instance.ShowTooEarly();
        else ShowTextInfo.instance.showCanotDo();
    }

    /// <summary>The place that takes the item, if it is on the pressed thing or just beside the finger: a key on its lock is meant for the keyhole.</summary>
    BaseButton? PlaceMeant(Vector2 finger, int item)
    {
        bool isForAnother = part.Presses.Exists(press => press.Button.Covers(finger) && !Takes(press, item) && ItemsOf(press.Row.Flattened()).Any());
        if (isForAnother) return null;
        var pressed = part.Panel.ButtonAt(finger);
        var places = part.Presses.Where(press => Takes(press, item)).Select(press => press.Button)
            .Where(place => place.IsWithinReach && pressed?.IsLike(place) != true && part.IsFree(place)).ToList();
        if (places.Count == 0) return null;
        var thing = part.Panel.ThingsAt(finger).LastOrDefault();
        return places.Where(IsMeant).MinBy(place => place.DistanceTo(finger));

        bool IsMeant(BaseButton place)
        {
            bool isNear = place.IsNear(finger, part.IsRoom ? MissInRoom : MissInCloseUp);
            if (thing == null) return isNear && pressed == null;
            return place.IsOn(thing) || isNear && place.CoversMuchOf(thing);
        }
    }

    /// <summary>True if the thing at this place needs the item, or something behind it does, but the player can't use it there yet.
    /// In a close-up, that includes what will be at the same place of the view behind it.</summary>
    bool WillTakeAt(Vector2 place, int item)
    {
        var top = part.Panel.ButtonAt(place);
        return part.Presses.Exists(press => (press.Button == top || IsCovered(press.Button)) && Takes(press, item))
            || part.CloseUps.Exists(near => near.IsToCome && IsCovered(near.Way!) && near.Strays.Takes(item))
            || part.IsToCome && part.Parent!.Strays.WillTakeAt(part.Parent.Panel.FromScreen(part.Way!.Middle), item);

        bool IsCovered(BaseButton button) => (button.Covers(place) || top?.Covers(part.Panel.FromScreen(button.Middle)) == true) && !part.IsFree(button);
    }

    /// <summary>True if this view or one of its close-ups needs the item, now or later.</summary>
    bool Takes(int item) => part.Presses.Exists(press => Takes(press, item)) || part.CloseUps.Exists(near => near.IsToCome && near.Strays.Takes(item));

    /// <summary>True if the button needs the item, now or later.</summary>
    bool Takes(PressRow press, int item)
    {
        var row = press.Row.Flattened().ToList();
        int[] steps = [.. row.OwnSteps()];
        bool isOver = steps.Length > 0 && part.Did(steps) || press.Button is GetStarsButtonV2 && RoomPart.StarIsTaken();
        return !isOver && row.OfType<Effects.Needs>().Any(needs => needs.Item == item && !(needs.Once is { } once && part.Did(once)));
    }

    // ---- a bare hand where something is missing

    /// <summary>True if the pressed thing can't be used yet: its item lacks pieces, it is a game or a lock that lacks one, or it covers such a game.</summary>
    bool IsUnready(BaseButton? pressed)
    {
        var row = RowOf(pressed);
        bool hasItem = ItemsOf(row).Any(item => Inventory.instance.Has(item) != null); // the player only has to choose it
        bool beginsPuzzle = row.OwnSteps().SelectMany(part.RowOf).Flattened().Any(effect => effect is Effects.Ready || effect.Enables.Count() > 1);
        return HasOnlySomePieces(pressed) || (beginsPuzzle || CoversLock(pressed)) && !hasItem || CoversGame(pressed);
    }

    /// <summary>True if the item that belongs here still lacks pieces.
    /// If the place also takes another item, which is complete, the player must have tapped the incomplete one.</summary>
    bool HasOnlySomePieces(BaseButton? pressed)
    {
        int[] items = [.. ItemsOf(RowOf(pressed))];
        bool?[] has = [.. items.Select(Inventory.instance.Has)];
        return items.Contains(Inventory.instance.IncompleteId) || has.Contains(false) && !has.Contains(true);
    }

    /// <summary>True if the pressed thing covers the wheels or dials of a lock until the player can turn them.</summary>
    bool CoversLock(BaseButton? pressed) => part.Locks.Any(shut => shut is Wheels or Dials && !shut.IsSolved
        && shut.SolvingGestures.FirstOrDefault() is { Button: var wheel }
        && !part.IsFree(wheel) && pressed?.Covers(part.Panel.FromScreen(wheel.Middle)) == true);

    /// <summary>True if the pressed thing covers a mini-game until it can be played.</summary>
    bool CoversGame(BaseButton? pressed) => pressed != null && part.SavedSteps.Values.Select(step => step.Row).Concat(part.shown)
        .Select(row => row.Flattened().ToList())
        .Any(row => row.Exists(effect => effect is Effects.Ready) && row.Exists(effect => effect.Hides.Contains(pressed)));

    /// <summary>Everything that a press on this button can do.</summary>
    List<Effect> RowOf(BaseButton? button) => [.. part.Presses.Where(press => press.Button == button).SelectMany(press => press.Row.Flattened())];

    static IEnumerable<int> ItemsOf(IEnumerable<Effect> row) => row.OfType<Effects.Needs>().Select(needs => needs.Item);
}
