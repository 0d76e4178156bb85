namespace Latchlight;

/// <summary>A place where the player uses one item or several, in any order.</summary>
public sealed class ItemPlace
{
    readonly RoomPart part;
    readonly List<(int Step, int Item)> takes = [];
    Effect[] refuses = [];

    internal ItemPlace(RoomPart part, PressRow press) => (this.part, Press) = (part, press);

    internal PressRow Press { get; }

    /// <summary>Asks for one item after the other, until one fits.</summary>
    internal Effect[] Row
    {
        get
        {
            var row = refuses;
            foreach (var (step, item) in takes.AsEnumerable().Reverse())
                row = [new Effects.Needs(item, IsKept: false, Once: step) { Then = row }, new Effects.Do(null, step, () => 0)];
            return row;
        }
    }

    internal bool HasAll => takes.TrueForAll(take => part.Did(take.Step));

    /// <summary>What happens when the player tries no item, or one that doesn't fit.</summary>
    public void Else(params Effect[] row) => refuses = row;

    internal void Add(int step, int item) => takes.Add((step, item));
}
