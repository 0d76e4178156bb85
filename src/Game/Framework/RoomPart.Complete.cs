namespace Latchlight;

/// <summary>A button, and the row that runs at each press.</summary>
sealed class PressRow(BaseButton button, Effect[] row)
{
    public BaseButton Button => button;
    public Effect[] Row { get; set; } = row;

    /// <summary>The item that the player must use on the button. Null if a bare hand is enough.</summary>
    public int? Item => Row.OfType<Effects.Needs>().FirstOrDefault()?.Item;
}

// How the rows that a level has written become the rows that run. No other code changes a row.
public abstract partial class RoomPart
{
    /// <summary>Adds to the view's rows whatever follows from the rest of the level. Called when all of them are written.</summary>
    void CompleteRows()
    {
        foreach (var place in Places.All) place.Press.Row = place.Row;
        if (leadsBack != null) LeadBack(leadsBack);
        AddDeeds();
    }

    /// <summary>Makes the row that solves this close-up lead back to the view behind it.</summary>
    void LeadBack(Effect[] end)
    {
        var puzzles = Puzzles.Where(puzzle => puzzle is not GameBase { IsToy: true }).Select(puzzle => puzzle.Row).ToList();
        bool isSaid = SavedSteps.Values.Select(step => step.Row).Concat(puzzles).Any(Says);
        bool Solves(Effect[] row) => isSaid ? Says(row) : puzzles.Count == 0 ? SavedSteps.Count == 1 : puzzles is [var only] && only == row;

        // If the row of a lock or a game only does a step of this view, the way back goes to the end of that step.
        foreach (int k in SavedSteps.Keys.ToList())
        {
            var row = SavedSteps[k].Row;
            var by = Puzzles.FirstOrDefault(puzzle => puzzle.Row is [var only] && only.OwnStep == k);
            if (Solves(row) || by != null && Solves(by.Row)) SavedSteps[k] = (Stays(row) ? [.. row, .. end.OfType<Effects.Do>()] : row.EndsWith(end, wasSeen: WasSeen(by)), null);
        }
        foreach (var puzzle in Puzzles.Where(puzzle => puzzle.Row is not [{ OwnStep: not null }] && Solves(puzzle.Row))) puzzle.Row = puzzle.Row.EndsWith(end, wasSeen: WasSeen(puzzle));

        static bool WasSeen(ISolvable? puzzle) => puzzle is Lock or PuzzleGame { IsSeenSolved: true };
        static bool Says(Effect[] row) => row.Flattened().Any(effect => effect is Effects.Done);
        static bool Stays(Effect[] row) => row.Flattened().Any(effect => effect is Effects.Done { Stays: true });
    }

    /// <summary>Adds to each row the actions of the walkthrough that the player does with it.</summary>
    void AddDeeds()
    {
        foreach (var way in Panel.Objects.OfType<ClickButton>().Where(way => way is GotoButton or GotoRoomButton && !Presses.Exists(press => press.Button == way)))
            if (Walk.DeedsOf(way, null).Count > 0) On(way); // most ways have no row, because they only lead on
        foreach (var press in Presses) press.Row = WithDeeds(press.Button, press.Row);
        foreach (var puzzle in Puzzles.Where(puzzle => puzzle.Row.Length > 0))
        {
            if (puzzle.MayBeGuessed && puzzle.Clues.Any()) puzzle.Row = [new Effects.Outdate(puzzle), .. puzzle.Row];
            if (Walk.DeedOf(puzzle) is { } deed) puzzle.Row = [new Effects.Deeds([deed]), .. puzzle.Row];
        }
        Effect[] seen = [.. Walk.DeedsOfLook().Select(deed => new Effects.Deeds([deed]))];
        if (seen.Length == 0) return;
        // If more happens when the view has grown, the look counts only then. If the game is closed before that, hints lead the player here again.
        shown.Add(grown.Count == 0 ? seen : [If(() => !RoomManager.instance.IsGrowing, seen)]);
        if (grown.Count > 0) grown.Add(seen);
    }

    /// <summary>A press does its actions only after the effect that asks for an item, because only then has it worked. If the brackets of that effect ask for another item, they get actions of their own.</summary>
    Effect[] WithDeeds(BaseButton button, Effect[] row)
    {
        int at = Array.FindLastIndex(row, effect => effect.Asks);
        var needs = at < 0 ? null : row[at] as Effects.Needs;
        Effect[] asks = row[..(at + 1)], rest = row[(at + 1)..];
        if (needs?.Then.Any(effect => effect is Effects.Needs) == true) asks[at] = needs with { Then = WithDeeds(button, needs.Then) };

        var deeds = Walk.DeedsOf(button, needs?.Item);
        if (deeds.Count == 0) return [.. asks, .. rest];
        if (rest.Concat(rest.OfType<Effects.If>().Flattened()).FirstOrDefault(effect => effect.OwnStep != null)?.OwnStep is not { } step) return [.. asks, new Effects.Deeds(deeds), .. rest];

        // The actions belong to the step that follows, because another press or view may do that step as well.
        if (SavedSteps.TryGetValue(step, out var saved))
        {
            var others = saved.Row.OfType<Effects.Deeds>().SelectMany(known => known.Any);
            SavedSteps[step] = ([new Effects.Deeds([.. others.Union(deeds)]), .. saved.Row.Where(effect => effect is not Effects.Deeds)], saved.Look);
        }
        return [.. asks, .. rest];
    }
}
