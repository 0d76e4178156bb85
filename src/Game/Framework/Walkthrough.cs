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

    /// <summary>True if the action may mean a lock or a game. It may also mean only a clue to read.</summary>
    internal bool IsRiddle => Action.type is TipAction.Type.PassGame or TipAction.Type.GameInfo;

    internal bool IsLook => Action is { type: TipAction.Type.Empty or TipAction.Type.GameInfo } or { type: TipAction.Type.Click, clickTarget: null };
}

/// <summary>The steps of the walkthrough that happen in a view, and what finishes them. What finishes a step follows from its actions: they name a button, a lock, a game or a look.</summary>
sealed class Walkthrough(RoomPart part)
{
    readonly Dictionary<int, List<Deed>> doneBy = []; // for each saved step of the view, the actions of the walkthrough that it does

    List<RoomStep> Steps => part.Steps;

    /// <summary>The actions that rows do without saying so. If a row finishes a step with <c>Finish(i)</c>, nothing else does.</summary>
    List<Deed> Open => field ??= [.. Steps.Index().ExceptBy(part.AllEffects.OfType<Effects.Finish>().Select(finish => finish.Step), step => step.Index)
        .SelectMany(step => step.Item.actions.Select((action, i) => new Deed(step.Index, i, action)))];

    /// <summary>The actions that the player does by looking at the view. Others that need no press are done by solving a lock or a game.</summary>
    HashSet<TipAction> Looks => field ??= [.. Open.Where(deed => deed.IsLook).Select(deed => deed.Action)
        .Except(part.Puzzles.Where(puzzle => puzzle.Row.Length > 0).Select(RiddleOf).OfType<Deed>().SelectMany(riddle => Steps[riddle.Step].actions.Take(riddle.Index + 1)))];

    /// <summary>The actions that a press does.</summary>
    public List<Deed> DeedsOf(BaseButton button, int? item) => Open.FindAll(deed => deed.IsBy(button, item));

    /// <summary>Notes that step k of the view does these actions.</summary>
    public void Note(int k, List<Deed> deeds) => doneBy[k] = [.. doneBy.GetValueOrDefault(k, []).Union(deeds)];

    /// <summary>The action that solving a lock or a game does, and the end of all steps that only read its clues.</summary>
    public Effect[] DeedsOf(ISolvable puzzle)
    {
        Effect[] deeds = RiddleOf(puzzle) is { } riddle ? [new Effects.Deeds([riddle])] : [];
        return puzzle.MayBeGuessed && puzzle.Clues.Any() ? [.. deeds, new Effects.Outdate(puzzle)] : deeds;
    }

    /// <summary>What a look at the view does.</summary>
    public Effect[] DeedsAtLook() => [.. Open.Where(deed => Steps[deed.Step].actions.Skip(deed.Index).All(IsLook)).Select(deed => new Effects.Deeds([deed]))];

    /// <summary>The actions of the walkthrough that step k of the view does.</summary>
    public Effects.Deeds DeedsBy(int k) => new(doneBy.GetValueOrDefault(k, []));

    /// <summary>The action that solving a lock or a game does: the one with its clue, or the only one there is. Null if the walkthrough doesn't mention this puzzle.</summary>
    Deed? RiddleOf(ISolvable puzzle)
    {
        bool isToyBesideGame = puzzle is GameBase { IsToy: true } && part.games.Exists(game => !game.IsToy);
        if (isToyBesideGame || IsExtra(puzzle)) return null;

        var riddles = Open.FindAll(deed => deed.IsRiddle);
        var own = riddles.FindAll(deed => puzzle is Lock { Clue: { } clue } ? deed.Action.gameInfo == clue : puzzle is GameBase && deed.Action.type == TipAction.Type.PassGame);
        bool isOnlyPuzzle = part.Puzzles.Count(other => other.Row.Length > 0 && !IsExtra(other)) == 1;
        if (own.Count == 0 && isOnlyPuzzle) own = riddles;
        return own.Select(deed => deed.Step).Distinct().Count() == 1 ? own[^1] : null;

        static bool IsExtra(ISolvable puzzle) => puzzle is Lock { IsSecond: true, Clue: null }; // a second answer without a clue
    }

    /// <summary>How many actions of its step are done after this one. If the order is free, later actions may already be done.</summary>
    public int CountAfter(Deed deed)
    {
        var (actions, now) = (Steps[deed.Step].actions, Steps[deed.Step].TipIndex);
        var before = actions[now..deed.Index];
        if (before.Exists(IsToDo)) return now; // hints still lead to the earlier action
        if (IsLook(deed.Action) && !before.TrueForAll(IsLook)) return now; // a look alone doesn't do what comes before it

        int next = deed.Index + 1;
        while (next < actions.Count && IsDone(actions[next]) && !IsSame(actions[next])) next++;
        return actions.Skip(next).All(IsLook) ? actions.Count : next;

        List<int> StepsFor(TipAction action) => [.. doneBy.Where(by => by.Value.Exists(other => other.Action == action)).Select(by => by.Key)];
        bool IsDone(TipAction action) => StepsFor(action).Exists(k => part.Did(k));
        bool IsToDo(TipAction action) => StepsFor(action).Count > 0 && !IsDone(action);

        // A step may need the same press several times.
        bool IsSame(TipAction action) => (action.type, action.clickTarget, action.toolTarget, action.toolId) == (deed.Action.type, deed.Action.clickTarget, deed.Action.toolTarget, deed.Action.toolId);
    }

    /// <summary>True if the player only has to look. Such an action needs no press.</summary>
    public bool IsLook(TipAction action) => Looks.Contains(action);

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

    /// <summary>Called after a hint has shown a clue. The next hint shows what the clue is for. That may be the skip of a game that can be played now.</summary>
    public void WasRead(RoomStep step)
    {
        bool isForGame = part.IsPlayable && step.actions.ElementAtOrDefault(step.TipIndex + 1)?.type == TipAction.Type.PassGame;
        if (isForGame || IsLook(step.actions[step.TipIndex])) Reach(Steps.IndexOf(step), step.TipIndex + 1);
    }

    /// <summary>Sets how many actions of a step are done, unless that would be fewer than before.</summary>
    public void Reach(int step, int actions)
    {
        if (actions > Steps[step].TipIndex) Finish(step, actions);
    }

    /// <summary>Finishes a step, or sets how many of its actions are done. That may be fewer than before, if the player has undone something.</summary>
    public void Finish(int index, int? actions = null)
    {
        if (StepAt(index) is not { } step) return;
        Report(step);
        bool isLost = step.TipIndex > actions;
        step.TipIndex = actions ?? step.actions.Count;
        Keep(index, actions);
        var hints = TipsStepManager.instance;
        if (isLost) hints.UpdateCurStep(true);
        else if (step.HasFinish && hints.CurStep == step) hints.UpdateCurStep(false);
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
