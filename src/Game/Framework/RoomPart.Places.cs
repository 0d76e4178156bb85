namespace Latchlight;

// Places where the player uses items.
public abstract partial class RoomPart
{
    readonly Dictionary<BaseButton, Place> places = [];

    /// <summary>The player uses an item on a place, which then no longer responds. If a place takes several items, write a row for each. The player may use them in any order.</summary>
    /// <param name="item">The item's id.</param>
    protected Place Use(int k, ClickButton place, int item, params Effect[] then)
    {
        var taker = PlaceAt(place);
        taker.Add(k, item);
        Step(k, [.. then, If(() => taker.HasAll, Disable(place))]);
        return taker;
    }

    /// <summary>The player uses an item on any of several places, and it finds its own spot among them.</summary>
    protected void Use(int k, ClickButton[] places, int item, params Effect[] then)
    {
        foreach (var place in places) PlaceAt(place).Add(k, item);
        Step(k, then);
    }

    Place PlaceAt(ClickButton button)
    {
        if (places.TryGetValue(button, out var known)) return known;
        On(button);
        return places[button] = new(this, Presses[^1]);
    }

    /// <summary>The place for this item, if it is the only place for items that the player can reach. Otherwise null.</summary>
    internal BaseButton? PlaceFor(int item) =>
        places.Keys.Where(place => place.IsWithinReach).ToList() is [var only] && places[only].Takes(item) && Screen.instance.ButtonAt(only.Middle) == only ? only : null;

    /// <summary>Remembers the item that the player tries on a button. That button may only be the door or the lid in front of the place for the item.</summary>
    void Try(BaseButton button) => tried = Inventory.instance.NewInHand is >= 0 and var item && !button.IsItem && PlaceBehind(button, item) == null ? (item, button) : null;
    (int Item, BaseButton Cover)? tried;

    /// <summary>Uses the tried item as soon as the player can reach the place for it. One press then does both: it opens the door, and it uses the item behind it.</summary>
    void UseTried()
    {
        if (tried is not var (item, cover) || Inventory.instance.NewInHand != item || PlaceBehind(cover, item) is not { } place) return;
        tried = null;
        cover.WhenLetGo(() => Finger.instance.Tap(place.Middle));
    }

    /// <summary>Where the player can use an item now: behind this button, in the only place of the close-up, or in another close-up behind the button. Null if nowhere.</summary>
    BaseButton? PlaceBehind(BaseButton cover, int item)
    {
        return Presses.Find(press => press.Button != cover && Takes(press, item) && IsBehind(press.Button))?.Button
            ?? (IsRoom ? null : PlaceFor(item))
            ?? CloseUps.Find(near => near.IsToCome && near.Takes(item) && IsBehind(near.Way!))?.Way;

        bool IsBehind(BaseButton button) => IsFree(button) && (cover.Covers(Panel.FromScreen(button.Middle)) || button.Covers(Panel.FromScreen(cover.Middle)));
    }

    /// <summary>A place where the player uses items.</summary>
    protected sealed class Place
    {
        readonly RoomPart part;
        readonly List<(int Step, int Item)> takes = [];
        Effect[] refuses = [];

        internal Place(RoomPart part, PressRow press) => (this.part, Press) = (part, press);

        internal PressRow Press { get; }

        /// <summary>Asks for one item after the other, until one fits.</summary>
        internal Effect[] Row => takes.AsEnumerable().Reverse().Aggregate(refuses, (others, take) => [new Effects.Needs(take.Item, IsKept: false, Once: take.Step) { Then = others }, Do(take.Step)]);

        internal bool HasAll => takes.TrueForAll(take => part.Did(take.Step));

        internal bool Takes(int item) => takes.Exists(take => take.Item == item && !part.Did(take.Step));

        /// <summary>What happens when the player tries no item, or one that doesn't fit.</summary>
        public void Else(params Effect[] row) => refuses = row;

        internal void Add(int step, int item) => takes.Add((step, item));
    }
}
