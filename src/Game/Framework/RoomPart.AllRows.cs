namespace Latchlight;

// What hints, checks and tests ask about the rows of a view.
public abstract partial class RoomPart
{
    protected internal IReadOnlyList<Lock> Locks => locks;

    /// <summary>True if this object may look different when the player returns to the level. The same goes for everything inside it.</summary>
    internal bool IsUnsaved(SceneObject? thing) => thing != null && (unsaved.Contains(thing) || thing.Says("pull") != null || IsUnsaved(thing.Parent));

    /// <summary>True if a press on this button leaves the level.</summary>
    internal bool IsExit(BaseButton button) => button is NextButton
        || Presses.Exists(press => press.Button == button && press.Row.Flattened().Any(effect => effect is Effects.EndLevel));

    internal IEnumerable<Effect[]> AllRows => SavedSteps.Values.Select(step => step.Row)
        .Concat(Presses.Select(press => press.Row)).Concat(shown).Concat(grown).Concat(hidden).Concat(starts).Concat(Puzzles.Select(puzzle => puzzle.Row));

    /// <summary>All effects of the view, including those in brackets.</summary>
    internal IEnumerable<Effect> AllEffects => AllRows.SelectMany(row => row).Flattened();

    /// <summary>The effects that run when the player only looks at the view.</summary>
    internal IEnumerable<Effect> AtLook => shown.Concat(grown).SelectMany(row => row).Flattened();

    /// <summary>True if a row leaves this view before anything moves in it.</summary>
    internal bool LeavesFirst(Effect[] row) =>
        WithSteps(row).FirstOrDefault(effect => effect.Lasts || effect is Effects.Close or Effects.Open) is Effects.Close or Effects.Open;

    /// <summary>All effects of a row, and those of the steps that it does in this view.</summary>
    IEnumerable<Effect> WithSteps(Effect[] row) => row.Flattened().SelectMany(effect => effect.OwnStep is { } own ? WithSteps(RowOf(own)) : [effect]);
}
