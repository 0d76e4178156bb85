namespace Latchlight;

// What happens when a close-up is solved: it closes, the way to it disappears, and the view behind it goes on.
public abstract partial class RoomPart
{
    Effect[]? leadsBack; // closes this close-up and does the step of the view behind it

    /// <summary>A close-up of this view is solved. Once the player has seen that, it closes, the way to it disappears, and step k follows.</summary>
    protected void Solved(int k, GotoButton way, params Effect[] row)
    {
        Step(k, [Hide(way), .. row]);
        way.To?.leadsBack = [Close(), new Effects.Do(GetType(), k, () => 0)];
    }

    /// <summary>Ends the row that solves this close-up. Without it, the close-up's lock or game solves it or, if there is neither, its only step.
    /// If there are several, one of their rows must end with this.</summary>
    /// <param name="stays">The close-up stays open, because the view behind it has nothing to show. Only the way to it disappears.</param>
    protected static Effect Done(bool stays = false) => new Effects.Done(stays);

    /// <summary>Makes the rows that solve this close-up lead back to the view behind it.</summary>
    void LeadBack(Effect[] end)
    {
        var solving = SolvingRows();
        // The row of a lock or a game often only does a step of this view. What happens then is written in that step, so the way back goes to its end.
        foreach (var (k, step) in SavedSteps.ToList())
        {
            var puzzle = Puzzles.FirstOrDefault(puzzle => puzzle.Row is [var only] && only.OwnStep == k);
            if (solving.Contains(step.Row) || puzzle != null && solving.Contains(puzzle.Row)) SavedSteps[k] = step with { Row = WithWayBack(step.Row, puzzle) };
        }
        foreach (var puzzle in Puzzles)
            if (puzzle.Row is not [{ OwnStep: not null }] && solving.Contains(puzzle.Row)) puzzle.Row = WithWayBack(puzzle.Row, puzzle);

        Effect[] WithWayBack(Effect[] row, ISolvable? puzzle) => row.Flattened().Any(effect => effect is Effects.Done { Stays: true })
            ? [.. row, .. end.OfType<Effects.Do>()]
            : row.EndsWith(end, wasSeen: puzzle is Lock or PuzzleGame { IsSeenSolved: true });
    }

    /// <summary>The rows that end with <c>Done()</c>. If there are none: the row of the only lock or game or, in a view without any, the only step.</summary>
    List<Effect[]> SolvingRows()
    {
        var steps = SavedSteps.Values.Select(step => step.Row).ToList();
        var puzzles = Puzzles.Where(puzzle => puzzle is not GameBase { IsToy: true }).Select(puzzle => puzzle.Row).ToList();
        var marked = steps.Concat(puzzles).Where(row => row.Flattened().Any(effect => effect is Effects.Done)).ToList();
        if (marked.Count > 0) return marked;
        var candidates = puzzles.Count > 0 ? puzzles : steps;
        return candidates.Count == 1 ? candidates : [];
    }

    /// <summary>The step that the view behind this one does when this close-up is solved.</summary>
    internal Effects.Do? Reward => leadsBack?.OfType<Effects.Do>().Single();

    /// <summary>True if the view behind this one knows that this close-up is solved.</summary>
    internal bool IsRewarded => Reward is { } reward && reward.ViewFrom(this).Did(reward.Step);

    /// <summary>True if this close-up is solved and no way leads here any more. The player may never have touched some things in it.</summary>
    internal bool IsOver => IsRewarded && Way is { IsThere: false };
}
