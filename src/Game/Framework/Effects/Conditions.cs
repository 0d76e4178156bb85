namespace Latchlight.Effects;

// Effects that decide how a row goes on.

/// <param name="Test">It must change nothing. In the brackets of a clip it is asked at the press, to save what will follow, and again at the end,
/// because the player may have done something meanwhile.</param>
public sealed record If(Func<bool> Test) : Effect
{
    internal Effect[] Otherwise { get; private init; } = [];

    internal Effect[] Row => Test() ? Then : Otherwise;

    /// <summary>What happens if the test is false.</summary>
    public If Else(params Effect[] row) => this with { Otherwise = row };

    public override IEnumerable<Effect> All => base.All.Concat(Otherwise.Flattened());

    internal override Effect Free() => (If)base.Free() with { Otherwise = Free(Otherwise) };

    protected internal override bool Play(RoomPart part)
    {
        part.Run(Row);
        return true;
    }

    protected internal override void Restore(RoomPart part) => part.Runner.Restore(Row);
    protected internal override void Keep(RoomPart part) => part.Runner.Keep(Row);
}

/// <summary>For a paper that can be read where it lies. The effects in its brackets run as soon as the row's button can be pressed.</summary>
public sealed record AtSight : Effect
{
    protected internal override bool Play(RoomPart part)
    {
        Follow(part);
        return true;
    }
}

/// <summary>The row goes on only if the selected item fits. That item loses one use, unless it is kept.
/// Otherwise the effects in the brackets run, and the player reads "It doesn't work like this".
/// The message is left out if the brackets ask for another item or have their own Refuse.</summary>
/// <param name="Once">The step that the row leads to. Once that step is done, the row takes no further item.</param>
public sealed record Needs(int Item, bool IsKept, int? Once = null) : Effect
{
    public override bool Asks => true;

    protected internal override bool Play(RoomPart part)
    {
        if (!(Once is { } step && part.Did(step)) && Inventory.instance.chooseRightItem(Item, !IsKept)) return true;
        part.Run(Then.Flattened().Any(effect => effect is Needs or Refuse) ? Then : [new Refuse(ToBareHand: true), .. Then]);
        return false;
    }
}

/// <summary>Judges the entered code. A lock with such a row waits for it, instead of judging as soon as the display is full.</summary>
public sealed record Try(Keys Code) : Effect
{
    public override bool Asks => true;

    protected internal override bool Play(RoomPart part)
    {
        Code.JudgeEntry();
        if (!Code.IsSolved) Follow(part);
        return Code.IsSolved;
    }
}
