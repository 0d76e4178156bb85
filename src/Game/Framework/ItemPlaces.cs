using System.Numerics;

namespace Latchlight;

/// <summary>Knows where in a view the player can use an item, now or later.</summary>
sealed class ItemPlaces(RoomPart part)
{
    readonly Dictionary<BaseButton, ItemPlace> places = [];

    /// <summary>The places that the rows of the view name with <c>Use</c>.</summary>
    public IEnumerable<ItemPlace> All => places.Values;

    public ItemPlace At(ClickButton button)
    {
        if (places.TryGetValue(button, out var known)) return known;
        part.On(button);
        return places[button] = new(part, part.Presses[^1]);
    }

    // ---- an item that the player tries right beside its place

    /// <summary>Uses the item in hand at the place that the player means, as soon as the finger is lifted.</summary>
    /// <returns>False if there is no such place.</returns>
    bool UseBeside(Vector2 finger)
    {
        if (PlaceMeant(finger, Inventory.instance.NewInHand) is not { } place) return false;
        Clock.instance.When(part, () => !Finger.instance.IsDown, () => Finger.instance.Tap(place.Middle));
        return true;
    }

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

    /// <summary>The way under the finger, if the player has an item in hand. Otherwise null.</summary>
    public GotoButton? WayForItem()
    {
        if (!part.IsToolWin) Inventory.instance.PutAwaySeen();
        var finger = part.Panel.FromScreen(Finger.instance.Position);
        return Inventory.instance.NewInHand < 0 ? null : part.Panel.Objects.OfType<GotoButton>().LastOrDefault(way => way.IsWithinReach && way.Covers(finger));
    }

    // ---- an item that is refused

    /// <summary>Tells the player that this doesn't work. An item that only just missed its place is used.</summary>
    public void TurnDown()
    {
        if (!UseBeside(part.Panel.FromScreen(Finger.instance.Position))) ShowTextInfo.instance.showCanotDo();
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

/// <summary>A place where the player uses one item or several, in any order.</summary>
public sealed class ItemPlace
{
    readonly RoomPart part;
    readonly List<(int Step, int Item)> takes = [];
    Effect[] refuses = [];

    internal ItemPlace(RoomPart part, PressRow press) => (this.part, Press) = (part, press);

    internal PressRow Press { get; }

    /// <summary>Asks for one item after the other, until one fits.</summary>
    internal Effect[] Row => takes.AsEnumerable().Reverse().Aggregate(refuses, (others, take) => [new Effects.Needs(take.Item, IsKept: false, Once: take.Step) { Then = others }, new Effects.Do(null, take.Step, () => 0)]);

    internal bool HasAll => takes.TrueForAll(take => part.Did(take.Step));

    /// <summary>What happens when the player tries no item, or one that doesn't fit.</summary>
    public void Else(params Effect[] row) => refuses = row;

    internal void Add(int step, int item) => takes.Add((step, item));
}
