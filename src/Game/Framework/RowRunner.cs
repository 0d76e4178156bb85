namespace Latchlight;

/// <summary>Runs the rows of a view, and remembers what their effects have begun. What each effect does is written in the folder Effects.</summary>
/// <remarks>
/// There are three ways to run a row:
/// <code>
/// Run        the player has done something: the effects happen one after another, until one refuses
/// Keep       at the same press, before anything moves: everything that will follow is saved
/// Restore    the player returns to the level: the same result is there at once, without a sound
/// </code>
/// </remarks>
sealed class RowRunner(RoomPart part)
{
    /// <summary>Saved for a step that toggles, once it is back as it was at first.</summary>
    public const int Undone = -1;

    /// <summary>Saved for a step that takes an item, if nothing needs the item any more before the player has taken it.</summary>
    public const int Untaken = -2;

    readonly HashSet<int> played = [];
    List<(BaseButton Thing, Effect[] Row)>? toRead;

    public void Run(Effect[] row)
    {
        foreach (var effect in row) if (!effect.Play(part)) break;
        LookAround();
    }

    /// <summary>Call this only if the row will run in any case.</summary>
    public void Keep(Effect[] row)
    {
        foreach (var effect in row.TakeWhile(effect => !effect.Asks)) effect.Keep(part); // nobody knows yet whether the player has the item or the right code
    }

    public void Restore(Effect[] row)
    {
        foreach (var effect in row) effect.Restore(part);
    }

    /// <summary>Reads the papers that lie open and within reach.</summary>
    public void LookAround()
    {
        if (RoomManager.instance.CurrentRoomPart != part) return;
        toRead ??= [.. from press in part.Presses
                       from step in press.Row.Flattened().OwnSteps()
                       from sight in part.RowOf(step).OfType<Effects.AtSight>()
                       select (press.Button, sight.Then)];
        foreach (var sight in toRead.Where(sight => sight.Thing.IsWithinReach).ToList())
        {
            toRead.Remove(sight);
            Run(sight.Row);
        }
    }

    // ---- steps

    /// <summary>Saves a step and everything that follows from it, then plays it.</summary>
    public void DoStep(int k, int value)
    {
        KeepStep(k, value);
        if (played.Add(k)) Clock.instance.BeginAnew(); // a step that plays again and again may well be background
        if (!part.SavedSteps.TryGetValue(k, out var step))
        {
            Log.Warning($"{part} has no step {k}.");
            return;
        }
        Run(step.Row);
        step.Look?.Invoke(value);
    }

    /// <summary>Saves a step and everything that follows from it.</summary>
    public void KeepStep(int k, int value)
    {
        if (!part.Puzzles.Any()) TellResult();
        var row = part.RowOf(k);
        SaveStep(k, row.OfType<Effects.Toggle>().Any(Toggled.Contains) ? Undone : value);
        Keep(row);
    }

    /// <summary>Saves a step at once, so that it is restored when the player returns to the level.</summary>
    /// <param name="value">The value that is saved with the step, such as a count.</param>
    public void SaveStep(int k, int value) => RoomDataController.instance.AddRoomStep(part.id, k, value);

    /// <summary>Called once, when the view next saves that a game is won or a lock is open. A step may be only a round of the game.
    /// It counts in a view without any game or lock.</summary>
    public Action? AtNextResult { private get; set; }

    void TellResult()
    {
        var tell = AtNextResult;
        AtNextResult = null; // first, because what follows may save a result, too
        tell?.Invoke();
    }

    /// <summary>What step k changes if nothing needs its item any more before the player has taken it. The item stays where it lies, and can't be taken.
    /// If the step changes anything else, the item disappears as if it had been taken: it may cover something that the player needs.
    /// No clue is told: the player may never have seen the paper.</summary>
    public Effect[] RowOfUntaken(int k)
    {
        var row = Array.FindAll(part.RowOf(k), effect => effect is not (Effects.Clue or Effects.AtSight));
        var progress = Array.FindAll(row, effect => effect is Effects.Deeds or Effects.Finish);
        bool changesElse = row.Length > progress.Length + 1;
        if (changesElse || row.OfType<Effects.Hide>().FirstOrDefault() is not { } taking) return row;
        return [.. progress, new Effects.LetLie([.. taking.Things.OfType<BaseButton>()])];
    }

    // ---- solved puzzles

    /// <summary>Saves that a game is won or a lock is open, before the player sees it.</summary>
    public void KeepSolved(ISolvable puzzle)
    {
        TellResult();
        Keep(puzzle.Row);
    }

    /// <summary>Runs the row of a game that is won. If the player left while the last piece still moved, nobody sees what moves here now:
    /// it ends at once, and input doesn't wait for it.</summary>
    public void RunWin(Effect[] row)
    {
        IsLeft = !RoomManager.instance.IsPlayerIn(part);
        Run(row);
        if (IsLeft) Leave();
    }

    // ---- returning to the level

    /// <summary>Sets how everything looks at first, and then restores the saved steps.</summary>
    public void RestoreAll()
    {
        SetFirstLooks();
        // The list can grow meanwhile, because a step may save another one.
        var saved = RoomDataController.instance.GetRoomStepsById(part.id);
        for (int i = 0; i + 1 < saved?.Count; i += 2) RestoreStep(saved[i], saved[i + 1]);
        // A lock or game that does no step here isn't saved, but the view behind this one knows that it is solved.
        if (part.IsRewarded)
            foreach (var puzzle in part.Puzzles.Where(puzzle => !puzzle.IsSolved && puzzle.Row.Flattened().Contains(part.Reward)))
            {
                puzzle.EndState();
                Restore(puzzle.Row);
            }
    }

    void SetFirstLooks()
    {
        foreach (var effect in part.SavedSteps.Values.SelectMany(step => step.Row).Flattened())
        {
            foreach (var thing in effect.Shows) thing.Visible = false;
            foreach (var button in effect.Enables) button.CanClick = false;
        }
        foreach (var row in part.starts) Restore(row);
    }

    void RestoreStep(int k, int value)
    {
        foreach (var puzzle in part.Puzzles)
            if (puzzle.Row.Flattened().Any(effect => effect.OwnStep == k)) puzzle.EndState();
        if (!part.SavedSteps.TryGetValue(k, out var step)) Log.Warning($"{part} has no step {k}.");
        else if (step.Look != null) step.Look(value);
        else if (value != Undone) Restore(value == Untaken ? RowOfUntaken(k) : step.Row);
    }

    // ---- leaving the view

    /// <summary>One call for each movement that runs while the player may act. The call ends the movement at once.</summary>
    public List<Action> UnderWay { get; } = [];

    /// <summary>True while the player is leaving the view and its remaining movements are being ended.</summary>
    public bool IsLeft { get; private set; }

    /// <summary>Called when the player leaves the view. Ends at once whatever still moves in it.</summary>
    public void Leave()
    {
        const int Most = 30; // something may start again and again
        IsLeft = true;
        for (int i = 0; i < Most && UnderWay.Count > 0; i++) UnderWay[0]();
        IsLeft = false;
    }

    // ---- what single effects have begun

    /// <summary>Items that are already saved, but fly into the bar only later. A row may take the same piece twice, so equal effects count as two.</summary>
    public HashSet<Effects.Take> SavedAhead { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>What has flown from this window of an item into the bar. It is hidden when the window closes, or the player would see it twice.</summary>
    public List<SceneObject> Given { get; } = [];

    /// <summary>Changes that the next press undoes.</summary>
    public HashSet<Effects.Toggle> Toggled { get; } = [];

    readonly Dictionary<Effects.Sound, Wait[]> laterSounds = [];

    /// <summary>Plays a sound at each of its times. If the player presses again meanwhile, it starts over.</summary>
    public void PlayLater(Effects.Sound sound, Action play)
    {
        foreach (var wait in laterSounds.GetValueOrDefault(sound, [])) wait.Stop();
        laterSounds[sound] = [.. sound.At.Select(seconds => Clock.instance.After(part, seconds, play))];
    }

    /// <summary>Drops the sounds that are still to come, because the player leaves this close-up by a press.</summary>
    public void DropLaterSounds()
    {
        foreach (var wait in laterSounds.Values.SelectMany(waits => waits)) wait.Stop();
    }
}
