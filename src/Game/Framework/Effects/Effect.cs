namespace Latchlight;

/// <summary>One thing that a row of a level does. What it does in play and what it leaves in a level that is entered again stand side by side, so that they cannot drift apart.</summary>
public abstract record Effect
{
    /// <summary>What follows at the effect's end.</summary>
    public Effect[] Then { get; init; } = [];

    /// <summary>The effect takes its time, and what stands in its brackets follows at the end.</summary>
    internal virtual bool Lasts => false;

    /// <summary>In play.</summary>
    /// <returns>False ends the row.</returns>
    protected internal abstract bool Play(RoomPart part);

    /// <summary>In a level that is entered again: the same end, at once and in silence.</summary>
    protected internal virtual void Restore(RoomPart part) { }

    /// <summary>Called before anything moves: saves what will follow, so that nothing is lost if the game is closed now. The level itself changes only when it happens.</summary>
    protected internal virtual void Keep(RoomPart part) => part.Keep(Then);

    /// <summary>This effect and all in its brackets.</summary>
    public virtual IEnumerable<Effect> All => Then.Flattened().Prepend(this);

    /// <summary>This effect, but input goes on while something in it moves.</summary>
    internal virtual Effect Free() => this with { Then = Free(Then) };

    internal static Effect[] Free(Effect[] row) => Array.ConvertAll(row, effect => effect.Free());

    protected void Follow(RoomPart part) => part.Run(Then);
}

public static class EffectRows
{
    /// <summary>One moment to look at what has just come about, before more follows.</summary>
    internal const double LookSeconds = .7;

    /// <summary>The row, with more effects at its end: behind the last movement in it or, if nothing moves, after a moment to look.</summary>
    /// <param name="wasSeen">The player has just looked at what brought it about. Only what the row changes is new to him.</param>
    internal static Effect[] EndsWith(this Effect[] row, Effect[] end, bool wasSeen = false) => AfterLast(row.Any(effect => effect.Lasts) || wasSeen && !row.Any(effect => effect is StateChange) ? row : [.. row, new Effects.After(LookSeconds, isFree: false)], end);

    static Effect[] AfterLast(Effect[] row, Effect[] end)
    {
        int last = Array.FindLastIndex(row, effect => effect.Lasts);
        return last < 0 ? [.. row, .. end] : [.. row[..last], row[last] with { Then = AfterLast(row[last].Then, end) }, .. row[(last + 1)..]];
    }

    /// <summary>All effects of a row, those in brackets included.</summary>
    public static IEnumerable<Effect> Flattened(this IEnumerable<Effect> row) => row.SelectMany(effect => effect.All);
}

/// <summary>Changes how things stand. It looks the same live and restored.</summary>
public abstract record StateChange : Effect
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
    internal sealed override bool Lasts => true;

    /// <summary>The player may act meanwhile. If he leaves the view before the end, all is done at once.</summary>
    protected bool IsFree { get; init; }

    internal override Effect Free() => (Movement)base.Free() with { IsFree = true };

    /// <summary>Begins it; the call that it gets is for its end.</summary>
    protected abstract void Begin(RoomPart part, Action end);
    protected abstract void End(RoomPart part);

    /// <summary>It was set moving again before the end, so this effect no longer says how it stands.</summary>
    protected virtual bool IsOvertaken => false;

    /// <summary>The player taps while input waits: he wants to go on.</summary>
    protected virtual Action? Hurry => null;

    protected internal sealed override bool Play(RoomPart part)
    {
        Keep(part);
        bool isOver = false;
        if (IsFree || part.IsLeft) part.UnderWay.Add(Finish);
        if (part.IsLeft) return true;
        var gate = IsFree ? null : part.Hold(Hurry);
        Begin(part, () =>
        {
            if (isOver) return;
            gate?.Dispose();
            if (IsOvertaken) Leave();
            else Finish();
        });
        return true;

        void Finish()
        {
            End(part);
            Leave();
        }

        void Leave()
        {
            isOver = true;
            part.UnderWay.Remove(Finish);
            Follow(part);
        }
    }

    protected internal sealed override void Restore(RoomPart part)
    {
        End(part);
        part.Restore(Then);
    }
}
