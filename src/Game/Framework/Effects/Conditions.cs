namespace Latchlight.Effects;

// What decides how a row goes on.

public sealed record If(Func<bool> Test) : Effect
{
    Effect[] otherwise = [];

    Effect[] Row => Test() ? Then : otherwise;

    /// <summary>What happens if not.</summary>
    public If Else(params Effect[] row) => this with { otherwise = row };

    public override IEnumerable<Effect> All => base.All.Concat(otherwise.Flattened());

    internal override Effect Free() => (If)base.Free() with { otherwise = Free(otherwise) };

    protected internal override bool Play(RoomPart part)
    {
        part.Run(Row);
        return true;
    }

    protected internal override void Restore(RoomPart part) => part.Restore(Row);
    protected internal override void Keep(RoomPart part) => part.Keep(Row);
}

/// <summary>What lies open to be read: it counts as soon as the thing that the row begins with can be pressed, not when it is.</summary>
public sealed record AtSight : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Follow(part);
        return true;
    }
}

/// <summary>The selected item fits, and loses one use unless it is kept. Any other, or none, ends the row; the brackets say what the thing does then. The player is also told that it doesn't work like this, unless the brackets ask for another item or have a Refuse of their own.</summary>
/// <param name="Once">The step that it leads to: done before, it takes no second one.</param>
public sealed record Needs(int Item, bool IsKept, int? Once = null) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        if (!(Once is { } step && part.Did(step)) && Inventory.instance.chooseRightItem(Item, !IsKept)) return true;
        part.Run(Then.Flattened().Any(effect => effect is Needs or Refuse) ? Then : [new Refuse(ToBareHand: true), .. Then]);
        return false;
    }
}

/// <summary>Judges what was entered. A code with such a row waits for it, instead of being judged when it is full.</summary>
public sealed record Try(Keys Code) : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Code.JudgeEntry();
        if (!Code.IsSolved) Follow(part);
        return Code.IsSolved;
    }
}
