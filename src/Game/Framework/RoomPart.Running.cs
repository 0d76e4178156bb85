namespace Latchlight;

// How rows run: live, saved at the press, and restored.
public abstract partial class RoomPart
{
    // ---- for hints, checks and tests

    protected internal IReadOnlyList<Lock> Locks => locks;

    /// <summary>True if this object may look different when the player returns to the level. The same goes for everything inside it.</summary>
    internal bool IsUnsaved(SceneObject? thing) => thing != null && (unsaved.Contains(thing) || thing.Says("pull") != null || IsUnsaved(thing.Parent));

    /// <summary>True if a press on this button leaves the level.</summary>
    internal bool IsExit(BaseButton button) => button is NextButton || Presses.Exists(press => press.Button == button && press.Row.Flattened().Any(effect => effect is Effects.EndLevel));

    internal IEnumerable<Effect[]> AllRows => SavedSteps.Values.Select(step => step.Row)
        .Concat(Presses.Select(press => press.Row)).Concat(shown).Concat(grown).Concat(hidden).Concat(starts).Concat(Puzzles.Select(puzzle => puzzle.Row));

    /// <summary>All effects of the view, including those in brackets.</summary>
    internal IEnumerable<Effect> AllEffects => AllRows.SelectMany(row => row).Flattened();

    /// <summary>The effects that run when the player only looks at the view.</summary>
    internal IEnumerable<Effect> AtLook => shown.Concat(grown).SelectMany(row => row).Flattened();

    /// <summary>True if a row leaves this view before anything moves in it.</summary>
    internal bool LeavesFirst(Effect[] row)
    {
        return WithSteps(row).FirstOrDefault(effect => effect.Lasts || effect is Effects.Close or Effects.Open) is Effects.Close or Effects.Open;

        IEnumerable<Effect> WithSteps(Effect[] row) => row.Flattened().SelectMany(effect => effect.OwnStep is { } own ? WithSteps(RowOf(own)) : [effect]);
    }

    // ---- what their effects have begun

    /// <summary>One call for each movement that runs while the player may act. The call ends the movement at once.</summary>
    internal List<Action> UnderWay { get; } = [];

    /// <summary>Items that are already saved, but fly into the bar only later. A row may take the same piece twice, so equal effects count as two.</summary>
    internal HashSet<Effects.Take> SavedAhead { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>What has flown from this window of an item into the bar. It is hidden when the window closes. Otherwise the player would see it twice.</summary>
    internal List<SceneObject> Given { get; } = [];

    /// <summary>True while the level's last scene plays here: from the press that brings the exit until the exit is there and nothing moves any more.</summary>
    internal bool IsLastScene { get; private set; }

    /// <summary>Call this at the press that brings the exit.</summary>
    internal void Expect(BaseButton exit)
    {
        if (exit.Visible || exit.IsComing) return;
        exit.IsComing = IsLastScene = true; // the player may press the exit while its door still opens; otherwise the press would be lost
        Clock.instance.When(this, () => exit.Visible && Clock.instance.IsAtRest, () => IsLastScene = false);
    }

    /// <summary>Changes that the next press undoes.</summary>
    internal HashSet<Effects.Toggle> Toggled { get; } = [];

    readonly Dictionary<Effects.Sound, Wait[]> laterSounds = [];

    /// <summary>Plays a sound at each of its times. If the player presses again meanwhile, it starts over.</summary>
    internal void PlayLater(Effects.Sound sound, Action play)
    {
        foreach (var wait in laterSounds.GetValueOrDefault(sound, [])) wait.Stop();
        laterSounds[sound] = [.. sound.At.Select(seconds => Clock.instance.After(this, seconds, play))];
    }

    /// <summary>Drops the sounds that are still to come, because the player leaves this close-up by a press.</summary>
    internal void DropLaterSounds()
    {
        foreach (var wait in laterSounds.Values.SelectMany(waits => waits)) wait.Stop();
    }

    // ---- running them

    internal void Add(Lock added) => locks.Add(added);

    protected internal void Run(Effect[] row)
    {
        foreach (var effect in row) if (!effect.Play(this)) break;
        LookAround();
    }

    /// <summary>Reads the papers that lie open and within reach.</summary>
    void LookAround()
    {
        if (RoomManager.instance.CurrentRoomPart != this) return;
        toRead ??= [.. from press in Presses
                       from step in press.Row.Flattened().OwnSteps()
                       from sight in RowOf(step).OfType<Effects.AtSight>()
                       select (press.Button, sight.Then)];
        foreach (var sight in toRead.Where(sight => sight.Thing.IsWithinReach).ToList())
        {
            toRead.Remove(sight);
            Run(sight.Row);
        }
    }
    List<(BaseButton Thing, Effect[] Row)>? toRead;

    /// <summary>Saves the results of a row in advance. Call it only if the row will run in any case.</summary>
    internal void Keep(Effect[] row)
    {
        foreach (var effect in row.TakeWhile(effect => !effect.Asks)) effect.Keep(this); // nobody knows yet whether the player has the item or the right code
    }

    /// <summary>Saves a step and everything that follows from it.</summary>
    internal void KeepStep(int k, int value)
    {
        var row = RowOf(k);
        SaveStep(k, row.OfType<Effects.Toggle>().Any(Toggled.Contains) ? Undone : value);
        Keep(row);
    }

    internal void Restore(Effect[] row)
    {
        foreach (var effect in row) effect.Restore(this);
    }

    readonly HashSet<int> played = [];

    internal void PlayStep(int k, int value = 0)
    {
        if (played.Add(k)) Clock.instance.BeginAnew(); // a step that plays again and again may well be background
        if (!SavedSteps.TryGetValue(k, out var step))
        {
            Log.Warning($"{this} has no step {k}.");
            return;
        }
        Run(step.Row);
        step.Look?.Invoke(value);
    }

    void RestoreStep(int k, int value)
    {
        foreach (var puzzle in Puzzles)
            if (puzzle.Row.Flattened().Any(effect => effect.OwnStep == k)) puzzle.EndState();
        if (!SavedSteps.TryGetValue(k, out var step)) Log.Warning($"{this} has no step {k}.");
        else if (step.Look != null) step.Look(value);
        else if (value != Undone) Restore(value == Untaken ? RowOfUntaken(k) : step.Row);
    }

    void SetFirstLooks()
    {
        foreach (var effect in SavedSteps.Values.SelectMany(step => step.Row).Flattened())
        {
            foreach (var thing in effect.Shows) thing.Visible = false;
            foreach (var button in effect.Enables) button.CanClick = false;
        }
        foreach (var row in starts) Restore(row);
    }
}
