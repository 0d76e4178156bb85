namespace Latchlight;

// Where things from the bar are used.
public abstract partial class RoomPart
{
    readonly Dictionary<BaseButton, Place> places = [];

    /// <summary>A thing from the bar is used on a place, which is done with then. A place that takes several things has a row for each: they may come in any order.</summary>
    /// <param name="item">The thing's id.</param>
    protected Place Use(int k, ClickButton place, int item, params Effect[] then)
    {
        var taker = PlaceAt(place);
        taker.Add(k, item);
        Step(k, [.. then, If(() => taker.HasAll, Disable(place))]);
        return taker;
    }

    /// <summary>A thing from the bar is used on any of several places, and finds its own among them.</summary>
    protected void Use(int k, ClickButton[] places, int item, params Effect[] then)
    {
        foreach (var place in places) PlaceAt(place).Add(k, item);
        Step(k, then);
    }

    Place PlaceAt(ClickButton button)
    {
        if (places.TryGetValue(button, out var known)) return known;
        var place = places[button] = new(this, Presses.Count);
        On(button);
        return place;
    }

    /// <summary>Where this thing is used, if nothing else can be meant: the player sees no other place for things.</summary>
    internal BaseButton? PlaceFor(int item) =>
        places.Keys.Where(place => place.IsWithinReach).ToList() is [var only] && places[only].Takes(item) && Screen.instance.ButtonAt(only.Middle) == only ? only : null;

    /// <summary>The hand is bare, or the thing in it does not fit there. If this view takes it once something else is done, the player hears that.</summary>
    internal void TurnDown()
    {
        int item = Inventory.instance.NewInHand;
        if (places.Any(place => place.Value.Takes(item) && !place.Key.IsWithinReach)) ShowTextInfo.instance.ShowTooEarly();
        else ShowTextInfo.instance.showCanotDo();
    }

    /// <summary>Where things are used.</summary>
    protected sealed class Place
    {
        readonly RoomPart part;
        readonly int press;
        readonly List<(int Step, int Item)> takes = [];
        Effect[] refuses = [];

        internal Place(RoomPart part, int press) => (this.part, this.press) = (part, press);

        internal bool HasAll => takes.TrueForAll(take => part.Did(take.Step));

        internal bool Takes(int item) => takes.Exists(take => take.Item == item && !part.Did(take.Step));

        /// <summary>How it answers a bare hand and whatever does not fit.</summary>
        public void Else(params Effect[] row)
        {
            refuses = row;
            Write();
        }

        internal void Add(int step, int item)
        {
            takes.Add((step, item));
            Write();
        }

        void Write() => part.Presses[press] = (part.Presses[press].Button,
            takes.AsEnumerable().Reverse().Aggregate(refuses, (others, take) => [new Effects.Needs(take.Item, IsKept: false, Once: take.Step) { Then = others }, Do(take.Step)]));
    }
}
