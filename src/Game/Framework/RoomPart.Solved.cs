namespace Latchlight;

// A close-up is solved: it closes, its way is gone, and the view behind it goes on.
public abstract partial class RoomPart
{
    Effect[]? leadsBack; // closes this close-up, and does the step of the view behind it

    /// <summary>A close-up of this view is solved. It closes once the player has seen that, its way is gone, and step k of this view follows.</summary>
    protected void Solved(int k, GotoButton way, params Effect[] row)
    {
        Step(k, [Hide(way), .. row]);
        RoomManager.instance.GetRoomPartById($"{id}_{way.roomId}")?.leadsBack = [Close(), new Effects.Do(GetType(), k, () => 0)];
    }

    /// <summary>Ends the row that solves this close-up. Without it, that is its lock or its game; if it has neither, its step. If there are several of these, one row must say it.</summary>
    protected static Effect Done() => new Effects.SolvesView();

    /// <summary>What the view behind this one does when it is solved.</summary>
    internal Effects.Do? Reward => leadsBack?.OfType<Effects.Do>().Single();

    /// <summary>The view behind this one knows that it is solved.</summary>
    bool IsRewarded => Reward is { } reward && reward.ViewFrom(this).Did(reward.Step);

    /// <summary>This close-up is solved, and no way leads here any more. Something in it may never have been touched.</summary>
    internal bool IsOver => IsRewarded && !Reward!.ViewFrom(this).gotoButtons[int.Parse(id.Split('_')[^1])].IsThere;

    /// <summary>Puts the way back at the end of the row that solves this close-up. The view behind it was read first.</summary>
    void LeadBack()
    {
        if (leadsBack == null) return;
        var puzzles = Solutions.Where(solution => solution.Puzzle is not GameBase { IsToy: true }).Select(solution => solution.Row).ToList();
        bool isSaid = SavedSteps.Values.Select(step => step.Row).Concat(puzzles).Any(Says);
        bool Solves(Effect[] row) => isSaid ? Says(row) : puzzles.Count == 0 ? SavedSteps.Count == 1 : puzzles is [var only] && only == row;

        // A lock or a game whose row only does a step of this view is seen to its end there.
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
