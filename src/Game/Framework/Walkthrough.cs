namespace Latchlight;

/// <summary>An action of the walkthrough, with the place of its step among the steps of the view, and its own place in that step.</summary>
public sealed record Deed(int Step, int Index, TipAction Action)
{
    /// <summary>True if the player does the action by pressing this button with this item, or with none.</summary>
    internal bool IsBy(BaseButton button, int? item) => Action switch
    {
        { type: TipAction.Type.Click, clickTarget: { } name } => button.IsCalled(name),
        { type: TipAction.Type.UseItem, toolTarget: { } name } => button.IsCalled(name) && Action.toolId == item,
        _ => false,
    };

    /// <summary>True if the action may stand for a lock or a game.</summary>
    internal bool MayBeRiddle => Action.type is TipAction.Type.PassGame or TipAction.Type.GameInfo;

    /// <summary>True if a look at the view may be enough. A clue can stand for a lock, or just be there to read.</summary>
    internal bool MayBeLook => Action is { type: TipAction.Type.Empty or TipAction.Type.GameInfo } or { type: TipAction.Type.Click, clickTarget: null };
}

/// <summary>Decides what finishes the steps of the walkthrough that happen in a view, and keeps the player's progress in them.</summary>
/// <remarks>The player does an action by pressing the button that it names, or by solving the lock or game that it stands for.
/// If it is neither, a look at the view is enough.
/// When the level is loaded, <c>RoomPart.CompleteRows</c> asks which actions each row does, and adds them to it as an effect.
/// <c>./check Elmaq_01 --steps</c> prints the result.</remarks>
sealed class Walkthrough(RoomPart part)
{
    List<RoomStep> Steps => part.WalkthroughSteps;

    // ---- which row does which action

    /// <summary>The actions that rows do without saying so. If a row finishes a step with <c>Finish(i)</c>, nothing else does.</summary>
    List<Deed> Unsaid => field ??= [.. Steps.Index().ExceptBy(part.AllEffects.OfType<Effects.Finish>().Select(finish => finish.Step), step => step.Index)
        .SelectMany(step => step.Item.actions.Select((action, i) => new Deed(step.Index, i, action)))];

    /// <summary>The actions that a press does.</summary>
    public List<Deed> DeedsOf(BaseButton button, int? item) => Unsaid.FindAll(deed => deed.IsBy(button, item));

    /// <summary>The action that solving a lock or a game does: the one with its clue, or the only one there is.
    /// Null if the walkthrough doesn't mention this puzzle.</summary>
    public Deed? DeedOf(ISolvable puzzle)
    {
        bool isToyBesideGame = puzzle is GameBase { IsToy: true } && part.games.Exists(game => !game.IsToy);
        if (isToyBesideGame || IsExtra(puzzle)) return null;

        var riddles = Unsaid.FindAll(deed => deed.MayBeRiddle);
        var own = riddles.FindAll(IsOwn);
        bool isOnlyPuzzle = part.Puzzles.Count(other => other.Row.Length > 0 && !IsExtra(other)) == 1;
        if (own.Count == 0 && isOnlyPuzzle) own = riddles;
        return own.Select(deed => deed.Step).Distinct().Count() == 1 ? own[^1] : null; // if several steps may be meant, a row says Finish(i)

        bool IsOwn(Deed riddle) => puzzle is Lock { Clue: { } clue }
            ? riddle.Action.gameInfo == clue
            : puzzle is GameBase && riddle.Action.type == TipAction.Type.PassGame;

        static bool IsExtra(ISolvable puzzle) => puzzle is Lock { IsSecond: true, Clue: null }; // a second answer without a clue
    }

    /// <summary>The actions that a look at the view does. They come last in their steps.</summary>
    public List<Deed> DeedsOfLook() => Unsaid.FindAll(deed => Steps[deed.Step].actions.Skip(deed.Index).All(IsLook));

    /// <summary>True if the player only has to look. Such an action needs no press.</summary>
    public bool IsLook(TipAction action) => Looks.Contains(action);

    HashSet<TipAction> Looks => field ??= [.. Unsaid.Where(deed => deed.MayBeLook).Select(deed => deed.Action).Except(DoneBySolving)];

    /// <summary>Solving a puzzle also does what comes before it in its step, such as reading its clue.</summary>
    IEnumerable<TipAction> DoneBySolving =>
        from puzzle in part.Puzzles
        where puzzle.Row.Length > 0
        let riddle = DeedOf(puzzle)
        where riddle != null
        from action in Steps[riddle.Step].actions.Take(riddle.Index + 1)
        select action;

    /// <summary>True if the effect advances the step.</summary>
    public bool Advances(Effect effect, RoomStep step) => effect switch
    {
        Effects.Finish finish => Steps.ElementAtOrDefault(finish.Step) == step,
        Effects.Deeds deeds => deeds.Any.Exists(deed => Steps[deed.Step] == step),
        { OwnStep: { } own } => part.RowOf(own).Flattened().Any(done => Advances(done, step)),
        _ => false,
    };

    // ---- the player's progress

    /// <summary>The player does the first of these actions that isn't done yet.</summary>
    public void Do(List<Deed> any)
    {
        if (Next(any) is not { } deed) return;
        int done = CountAfter(deed);
        if (done > Steps[deed.Step].TipIndex) Finish(deed.Step, done); // otherwise the server would hear of an earlier action
    }

    /// <summary>Saves that the player does the first of these actions. The open level doesn't change yet.</summary>
    public void Keep(List<Deed> any)
    {
        if (Next(any) is { } deed) Keep(deed.Step, CountAfter(deed));
    }

    Deed? Next(List<Deed> any) => any.Find(deed => Steps[deed.Step].TipIndex <= deed.Index);

    /// <summary>How many actions of its step are done after this one.</summary>
    int CountAfter(Deed deed)
    {
        var step = Steps[deed.Step];
        var before = step.actions[step.TipIndex..deed.Index];
        if (before.Exists(IsToDo)) return step.TipIndex; // hints still lead to the earlier action
        if (IsLook(deed.Action) && !before.TrueForAll(IsLook)) return step.TipIndex; // a look alone doesn't do what comes before it

        // If the order is free, later actions may already be done. But a step may also need the same press several times.
        var after = step.actions.Skip(deed.Index + 1).SkipWhile(action => IsDone(action) && !IsSamePress(action, deed.Action)).ToList();
        return after.TrueForAll(IsLook) ? step.actions.Count : step.actions.Count - after.Count;
    }

    static bool IsSamePress(TipAction one, TipAction other) =>
        (one.type, one.clickTarget, one.toolTarget, one.toolId) == (other.type, other.clickTarget, other.toolTarget, other.toolId);

    /// <summary>True if a row of the view does the action, but hasn't run yet.</summary>
    bool IsToDo(TipAction action) => StepsWith(action) is { Count: > 0 } steps && !steps.Exists(k => part.Did(k));

    /// <summary>True if a row of the view has done the action.</summary>
    bool IsDone(TipAction action) => StepsWith(action).Exists(k => part.Did(k));

    /// <summary>The saved steps that do the action.</summary>
    List<int> StepsWith(TipAction action) =>
        [.. from step in part.SavedSteps
            where step.Value.Row.OfType<Effects.Deeds>().Any(deeds => deeds.Any.Exists(deed => deed.Action == action))
            select step.Key];

    /// <summary>Called after a hint has shown a clue. The next hint shows what the clue is for, which may be the skip of a game.</summary>
    public void WasRead(RoomStep step)
    {
        bool isForGame = part.IsPlayable && step.actions.ElementAtOrDefault(step.TipIndex + 1)?.type == TipAction.Type.PassGame;
        if (isForGame || IsLook(step.actions[step.TipIndex])) Finish(Steps.IndexOf(step), step.TipIndex + 1);
    }

    /// <summary>The steps that only read clues, if nothing needs these clues once this puzzle is solved. Steps whose look does more than that remain.</summary>
    public List<int> OutdatedBy(ISolvable solved)
    {
        var told = part.AllEffects.OfType<Effects.Clue>().Select(clue => clue.Key).ToHashSet();
        if (!told.Overlaps(solved.Clues) || !told.All(IsOver)) return [];
        if (part.AtLook.Any(effect => effect is Effects.Call or Effects.Do { Of: not null })) return [];
        return [.. Steps.Index().Where(step => !step.Item.HasFinish && step.Item.actions.TrueForAll(IsLook)).Select(step => step.Index)];

        bool IsOver(string clue)
        {
            var riddles = RoomManager.instance.Parts.SelectMany(view => view.Puzzles).Where(puzzle => puzzle.Clues.Contains(clue)).ToList();
            return riddles.Count > 0 && riddles.TrueForAll(riddle => riddle == solved || riddle.IsSolved);
        }
    }

    /// <summary>Finishes a step, or sets how many of its actions are done. That may be fewer than before, if the player has undone something.</summary>
    public void Finish(int index, int? actions = null)
    {
        if (StepAt(index) is not { } step) return;
        Report(step);
        step.TipIndex = actions ?? step.actions.Count;
        Keep(index, actions);
    }

    /// <summary>Saves that a step is finished, or how many of its actions are done. The open level doesn't change yet.</summary>
    public void Keep(int index, int? actions = null)
    {
        if (StepAt(index) is { } step) RoomDataController.instance.UpdateTipsIndex(step.AllStepIndex, actions ?? step.actions.Count);
    }

    void Report(RoomStep step)
    {
        if (step.HasFinish || RoomManager.instance.CurrentRoomPart != part) return;
        bool isGame = step.actions[step.TipIndex].type == TipAction.Type.PassGame;
        JsonLevelManagerEvent.instance.addFinishStepInfo(step.stepIndex, $"{step.roomId}#{step.stepName}", isGame, step.TipIndex);
    }

    RoomStep? StepAt(int index)
    {
        if (index < Steps.Count) return Steps[index];
        Log.Error($"{part}: the walkthrough has only {Steps.Count} steps here, and no step {index}.");
        return null;
    }
}
