using Engine;

namespace Latchlight;

/// <summary>One thing that a row of a level does. What it does in play and what it leaves in a level that is entered again stand side by side, so that they cannot drift apart.</summary>
public abstract record Effect
{
    /// <summary>What follows at its end.</summary>
    public Effect[] Then { get; init; } = [];

    /// <summary>In play.</summary>
    /// <returns>False ends the row.</returns>
    protected internal abstract bool Play(RoomPart part);

    /// <summary>In a level that is entered again: the same end, at once and in silence.</summary>
    protected internal virtual void Restore(RoomPart part) { }

    /// <summary>Before anything moves, what will follow is kept: closing the game now loses nothing. The level itself learns it when it happens.</summary>
    protected internal virtual void Keep(RoomPart part) => part.Keep(Then);

    /// <summary>This effect and all in its brackets.</summary>
    public IEnumerable<Effect> All => Then.SelectMany(effect => effect.All).Prepend(this);

    protected void Follow(RoomPart part) => part.Run(Then);
}

/// <summary>Changes how things stand. It looks the same live and restored.</summary>
public abstract record Look : Effect
{
    protected abstract void Apply(RoomPart part);

    protected internal sealed override bool Play(RoomPart part)
    {
        Apply(part);
        return true;
    }

    protected internal sealed override void Restore(RoomPart part) => Apply(part);
}

/// <summary>Belongs to the moment: nothing of it is restored.</summary>
public abstract record Act : Effect
{
    protected abstract void Happen(RoomPart part);

    protected internal sealed override bool Play(RoomPart part)
    {
        Happen(part);
        return true;
    }
}

/// <summary>Takes its time while input waits. Restored, its end and what follows are there at once.</summary>
public abstract record Movement : Effect
{
    /// <summary>Begins it; the call that it gets is for its end.</summary>
    protected abstract void Begin(RoomPart part, Action end);
    protected abstract void End(RoomPart part);

    protected internal sealed override bool Play(RoomPart part)
    {
        Keep(part);
        var gate = part.Hold();
        Begin(part, () =>
        {
            gate.Dispose();
            End(part);
            Follow(part);
        });
        return true;
    }

    protected internal sealed override void Restore(RoomPart part)
    {
        End(part);
        part.Restore(Then);
    }
}
