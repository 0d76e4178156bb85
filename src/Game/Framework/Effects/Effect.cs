namespace Latchlight;

/// <summary>One thing that a row of a level does. Its live and its restored form are defined side by side, so that they can't drift apart.</summary>
/// <remarks>An effect never changes, because rows copy and compare effects. <see cref="RowRunner"/> remembers what the effects of a view have begun.</remarks>
public abstract record Effect
{
    /// <summary>The effects in its brackets. They follow when this effect ends.</summary>
    public Effect[] Then { get; init; } = [];

    /// <summary>True if the effect takes time. The effects in its brackets then follow at its end.</summary>
    internal virtual bool Lasts => false;

    /// <summary>Runs the effect in play.</summary>
    /// <returns>False to end the row.</returns>
    protected internal abstract bool Play(RoomPart part);

    /// <summary>Runs when the player returns to the level. It leads to the same result, at once and without sound.</summary>
    protected internal virtual void Restore(RoomPart part) { }

    /// <summary>Saves everything that will follow, before anything moves. Closing the game now loses nothing.
    /// The level itself changes only when the effects run, except for exits: the player can press them from now on, and the press waits.</summary>
    protected internal virtual void Keep(RoomPart part) => part.Runner.Keep(Then);

    /// <summary>This effect and all effects in its brackets.</summary>
    public virtual IEnumerable<Effect> All => Then.Flattened().Prepend(this);

    /// <summary>The same effect, but input goes on while something in it moves.</summary>
    internal virtual Effect Free() => this with { Then = Free(Then) };

    internal static Effect[] Free(Effect[] row) => Array.ConvertAll(row, effect => effect.Free());

    protected void Follow(RoomPart part) => part.Run(Then);

    // ---- what views, hints and checks ask about an effect without running it: a new effect answers whatever concerns it

    /// <summary>The objects that it shows. They start hidden.</summary>
    public virtual IEnumerable<SceneObject> Shows => [];

    /// <summary>The objects that it hides.</summary>
    public virtual IEnumerable<SceneObject> Hides => [];

    /// <summary>The buttons that take presses again. They start disabled.</summary>
    public virtual IEnumerable<BaseButton> Enables => [];

    /// <summary>The buttons that take no more presses.</summary>
    public virtual IEnumerable<BaseButton> Disables => [];

    /// <summary>All objects that look or respond differently afterwards.</summary>
    public virtual IEnumerable<SceneObject> Changes => [.. Shows, .. Hides, .. Enables, .. Disables];

    /// <summary>The step that it does in the row's own view. Null if it does none there.</summary>
    public virtual int? OwnStep => null;

    /// <summary>True if it asks the player for an item or a code. Without that, the row ends here.</summary>
    public virtual bool Asks => false;
}

public static class EffectRows
{
    /// <summary>How long the player can look at a change before more follows.</summary>
    internal const double LookSeconds = .7;

    /// <summary>How long the player can read a clue that a clip has brought out, before it flies into the bar.</summary>
    const double ReadSeconds = 1.6;

    /// <summary>Adds effects to the end of a row: after its last movement or, if nothing moves, after a moment to look.</summary>
    /// <param name="wasSeen">The player has just seen what led to the row. The moment to look is then needed only if the row itself changes something.</param>
    internal static Effect[] EndsWith(this Effect[] row, Effect[] end, bool wasSeen = false)
    {
        bool moves = row.Any(effect => effect.Lasts), changes = row.Any(effect => effect is StateChange);
        bool needsLook = !moves && (changes || !wasSeen);
        return AfterLast(needsLook ? [.. row, new Effects.After(LookSeconds, holdsInput: true)] : row, end);
    }

    /// <summary>If a clip brings out a clue, and the view closes after it, lets the player read the clue first. A player who leaves needn't wait.</summary>
    internal static Effect[] OnceRead(this Effect[] row)
    {
        bool bringsClue = row.OfType<Effects.Take>().Any(take => take.ShowsClue), closes = row.Any(effect => effect is Effects.Close);
        return bringsClue && closes ? [new Effects.After(ReadSeconds) { Then = row }] : row;
    }

    static Effect[] AfterLast(Effect[] row, Effect[] end)
    {
        int last = Array.FindLastIndex(row, effect => effect.Lasts);
        return last < 0 ? [.. row, .. end] : [.. row[..last], row[last] with { Then = AfterLast(row[last].Then, end) }, .. row[(last + 1)..]];
    }

    /// <summary>The effects of a row that don't wait for any movement in it, as far as can be told now.</summary>
    internal static IEnumerable<Effect> AtOnce(this Effect[] row) => row.SelectMany(effect => effect is Effects.If test ? test.Row.AtOnce() : [effect]);

    /// <summary>All effects of a row, including those in brackets.</summary>
    public static IEnumerable<Effect> Flattened(this IEnumerable<Effect> row) => row.SelectMany(effect => effect.All);

    /// <summary>The steps of the row's own view that these effects do.</summary>
    public static IEnumerable<int> OwnSteps(this IEnumerable<Effect> row) => row.Select(effect => effect.OwnStep).OfType<int>();
}

/// <summary>Changes the state of objects, in the same way live and restored.</summary>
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

/// <summary>Happens only in play. It is never restored.</summary>
public abstract record Act : Effect
{
    protected abstract void Happen(RoomPart part);

    protected internal sealed override bool Play(RoomPart part)
    {
        Happen(part);
        return true;
    }
}

/// <summary>Takes time while input waits. When restored, its result and everything that follows are there at once.</summary>
public abstract record Movement : Effect
{
    internal sealed override bool Lasts => true;

    /// <summary>True if input waits until the end. Otherwise the player may leave the view, and the movement then ends at once.</summary>
    protected virtual bool HoldsInput { get; init; } = true;

    internal override Effect Free() => (Movement)base.Free() with { HoldsInput = false };

    /// <summary>Starts the movement, which must call <paramref name="end"/> when it is over.</summary>
    protected abstract void Begin(RoomPart part, Action end);
    protected abstract void End(RoomPart part);

    /// <summary>True if the object was set moving again before the end. This effect then no longer decides how it looks.</summary>
    protected virtual bool IsOvertaken => false;

    /// <summary>True if the movement takes away what its brackets hide or disable, so that it stops answering at once. A pause takes nothing away.</summary>
    protected virtual bool TakesAway => true;

    /// <summary>False if the player notices it in any view.</summary>
    protected virtual bool NeedsView => true;

    /// <summary>Skips ahead when the player taps while input waits. Null if the movement can't be skipped.</summary>
    protected virtual Action? Hurry => null;

    protected internal sealed override bool Play(RoomPart part)
    {
        Keep(part);
        List<SceneObject> going = WhatGoes();
        List<BaseButton> coming = WhatComes();
        IDisposable? gate = null;
        bool isOver = false;
        if (!HoldsInput || part.Runner.IsLeft) part.Runner.UnderWay.Add(CutShort); // the player may leave before the end, or is just leaving
        if (part.Runner.IsLeft) return true; // nobody would see it, and Leave ends it at once

        if (HoldsInput) gate = part.Hold(Hurry);
        going.ForEach(thing => thing.WillGo = true);
        coming.ForEach(button => button.WillCome = true);
        Begin(part, () => GoOn(IsOvertaken));
        // In a view that something else hides, nobody would know what input waits for. Look a moment later, because the row may be about to open the view.
        if (HoldsInput && NeedsView) Clock.instance.After(part, 0, () => { if (RoomManager.instance.CurrentRoomPart != part) CutShort(); });
        return true;

        void CutShort() => GoOn(isOvertaken: false);

        void GoOn(bool isOvertaken)
        {
            if (isOver) return;
            isOver = true;
            if (!isOvertaken) End(part);
            gate?.Dispose();
            part.Runner.UnderWay.Remove(CutShort);
            going.ForEach(thing => thing.WillGo = false);
            Follow(part);
            coming.ForEach(button => button.WillCome = false);
            Finger.instance.TakeEarly();
        }
    }

    /// <summary>The objects that the movement takes away while the player may act.</summary>
    List<SceneObject> WhatGoes() => HoldsInput || !TakesAway ? [] : [.. Then.AtOnce().SelectMany(effect => effect.Hides.Concat(effect.Disables))];

    /// <summary>The buttons that the player can press once the movement is over. Nobody waits for what comes only when they leave.</summary>
    List<BaseButton> WhatComes() => this is Effects.UntilLeft
        ? []
        : [.. Then.AtOnce().SelectMany(effect => effect.Shows.OfType<BaseButton>().Concat(effect.Enables))];

    protected internal sealed override void Restore(RoomPart part)
    {
        End(part);
        part.Runner.Restore(Then);
    }
}
