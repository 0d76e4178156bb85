namespace Latchlight;

// What happens when a close-up is solved: it closes, the way to it disappears, and the view behind it goes on.
public abstract partial class RoomPart
{
    Effect[]? leadsBack; // closes this close-up and does the step of the view behind it

    /// <summary>A close-up of this view is solved. It closes after the player has seen the result. Then the way to it disappears, and step k of this view follows.</summary>
    protected void Solved(int k, GotoButton way, params Effect[] row)
    {
        Step(k, [Hide(way), .. row]);
        RoomManager.instance.GetRoomPartById($"{id}_{way.roomId}")?.leadsBack = [Close(), new Effects.Do(GetType(), k, () => 0)];
    }

    /// <summary>Ends the row that solves this close-up. Without it, the close-up's lock or game solves it or, if there is neither, its only step. If there are several, one of their rows must end with this.</summary>
    protected static Effect Done() => new Effects.SolvesView();

    /// <summary>The step that the view behind this one does when this close-up is solved.</summary>
    internal Effects.Do? Reward => leadsBack?.OfType<Effects.Do>().Single();

    /// <summary>True if the view behind this one knows that this close-up is solved.</summary>
    bool IsRewarded => Reward is { } reward && reward.ViewFrom(this).Did(reward.Step);

    /// <summary>True if this close-up is solved and no way leads here any more. The player may never have touched some things in it.</summary>
    internal bool IsOver => IsRewarded && !Reward!.ViewFrom(this).gotoButtons[int.Parse(id.Split('_')[^1])].IsThere;

    /// <summary>Makes the row that solves this close-up lead back to the view behind it. That view has already read its rows.</summary>
    void LeadBack()
    {
        if (leadsBack == null) return;
        var puzzles = Solutions.Where(solution => solution.Puzzle is not GameBase { IsToy: true }).Select(solution => solution.Row).ToList();
        bool isSaid = SavedSteps.Values.Select(step => step.Row).Concat(puzzles).Any(Says);
        bool Solves(Effect[] row) => isSaid ? Says(row) : puzzles.Count == 0 ? SavedSteps.Count == 1 : puzzles is [var only] && only == row;

        // If the row of a lock or a game only does a step of this view, the way back goes to the end of that step.
        foreach (int k in SavedSteps.Keys.ToList())
        {
            var row = SavedSteps[k].Row;
            var by = Solutions.FirstOrDefault(solution => solution.Row is [Effects.Do { Of: null } own] && own.Step == k);
            if (Solves(row) || by.Row != null && Solves(by.Row)) SavedSteps[k] = (row.EndsWith(leadsBack, wasSeen: by.Puzzle is Lock), null);
        }
        foreach (var shut in locks.Where(shut => !DoesStep(shut.Row) && Solves(shut.Row))) shut.Row = shut.Row.EndsWith(leadsBack, wasSeen: true);
        for (int i = 0; i < games.Count; i++)
            if (!DoesStep(games[i].Won) && Solves(games[i].Won)) games[i] = (games[i].Game, games[i].Won.EndsWith(leadsBack));

        static bool Says(Effect[] row) => row.Flattened().Any(effect => effect is Effects.SolvesView);
        static bool DoesStep(Effect[] row) => row is [Effects.Do { Of: null }];
    }
}
