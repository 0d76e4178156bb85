namespace Latchlight;

// How rows run: live, kept at the press, and restored.
public abstract partial class RoomPart
{
    // ---- for hints, checks and tests

    protected internal IReadOnlyList<Lock> Locks => locks;

    /// <summary>When the level is entered again, this thing and what lies in it may stand otherwise than they were left.</summary>
    internal bool IsUnsaved(SceneObject? thing) => thing != null && (unsaved.Contains(thing) || thing.Says("pull") != null || IsUnsaved(thing.Parent));

    /// <summary>All effects of the view, those in brackets included.</summary>
    internal IEnumerable<Effect> AllEffects => SavedSteps.Values.Select(step => step.Row)
        .Concat(Presses.Select(press => press.Row)).Concat(shown).Concat(grown).Concat(hidden).Concat(starts).Concat(Solutions.Select(puzzle => puzzle.Row))
        .SelectMany(row => row).Flattened();

    /// <summary>What happens when the view is only looked at.</summary>
    internal IEnumerable<Effect> AtLook => shown.Concat(grown).SelectMany(row => row).Flattened();

    // ---- running them

    internal void Add(Lock added) => locks.Add(added);

    protected internal void Run(Effect[] row)
    {
        foreach (var effect in row) if (!effect.Play(this)) break;
        LookAround();
    }

    /// <summary>What can be reached and lies open is read.</summary>
    void LookAround()
    {
        if (RoomManager.instance.CurrentRoomPart != this) return;
        toRead ??= [.. from press in Presses
                       from own in press.Row.Flattened().OfType<Effects.Do>()
                       where own.Of == null && SavedSteps.ContainsKey(own.Step)
                       from sight in SavedSteps[own.Step].Row.OfType<Effects.AtSight>()
                       select (press.Button, sight.Then)];
        foreach (var sight in toRead.Where(sight => sight.Thing.IsWithinReach).ToList())
        {
            toRead.Remove(sight);
            Run(sight.Row);
        }
    }
    List<(BaseButton Thing, Effect[] Row)>? toRead;

    /// <summary>The row will run in any case: saves now what it brings about.</summary>
    internal void Keep(Effect[] row)
    {
        foreach (var effect in row.TakeWhile(effect => effect is not (Effects.Needs or Effects.Try))) effect.Keep(this); // what waits for an answer is not sure yet
    }

    /// <summary>Saves a step, and what that brings about in its turn.</summary>
    internal void KeepStep(int k, int value)
    {
        var row = SavedSteps.GetValueOrDefault(k).Row ?? [];
        SaveStep(k, row.OfType<Effects.Toggle>().Any(toggle => toggle.IsOn) ? Undone : value);
        Walk.DeedsBy(k).Keep(this);
        Keep(row);
    }

    internal void Restore(Effect[] row)
    {
        foreach (var effect in row) effect.Restore(this);
    }

    internal void PlayStep(int k, int value = 0)
    {
        if (!SavedSteps.TryGetValue(k, out var row)) Log.Warning($"{this} has no step {k}.");
        else if (row.Look != null) row.Look(value);
        else Run(row.Row);
    }

    void RestoreStep(int k, int value)
    {
        foreach (var (puzzle, row) in Solutions)
            if (row.Flattened().Any(effect => effect is Effects.Do { Of: null } own && own.Step == k)) puzzle.EndState();
        if (!SavedSteps.TryGetValue(k, out var step)) Log.Warning($"{this} has no step {k}.");
        else if (step.Look != null) step.Look(value);
        else if (value != Undone) Restore(step.Row);
    }

    void SetFirstLooks()
    {
        foreach (var effect in SavedSteps.Values.SelectMany(step => step.Row).Flattened())
            if (effect is Effects.Show show) foreach (var thing in show.Things) thing.Active = false;
            else if (effect is Effects.Enable enable) foreach (var button in enable.Buttons) button.CanClick = false;
            else if (effect is Effects.Fade { To: { } to }) to.Active = false;
        foreach (var row in starts) Restore(row);
    }
}
