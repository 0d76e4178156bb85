namespace Latchlight;

/// <summary>A button, and the row that runs at each press.</summary>
sealed class PressRow(BaseButton button, Effect[] row)
{
    public BaseButton Button => button;
    public Effect[] Row { get; set; } = row;

    /// <summary>The item that the player must use on the button. Null if a bare hand is enough.</summary>
    public int? Item => Row.OfType<Effects.Needs>().FirstOrDefault()?.Item;

    /// <summary>True for something that the player puts away or turns off, to see the view behind it.</summary>
    public bool OnlyCloses => Row.Where(effect => effect is not Effects.Deeds).ToArray() is [Effects.Close];
}

// How the rows that a level has written become the rows that run.
// Above all, each row learns which actions of the walkthrough the player does with it. From that, hints know what is done.
//
// An example from Elmaq_01: the player uses a key on a clock. The walkthrough and the class of the clock say
//     Step("01_0", Use("OpenBtn0", Key))
//     Use(0, butUseItem, Key, Play(ani0))        which is short for two rows: On(butUseItem, Needs(Key), Do(0)) and Step(0, Play(ani0))
// The drawing gives butUseItem the name OpenBtn0, so the press does this action of the walkthrough. The press leads to step 0, and that row gets the action:
//     Step(0, Deeds(Use OpenBtn0 Key), Play(ani0))
// If the press led to no step, its own row would get the action, right after the key is accepted:
//     On(butUseItem, Needs(Key), Deeds(Use OpenBtn0 Key), Play(ani0))
public abstract partial class RoomPart
{
    /// <summary>Adds to the view's rows what follows from the rest of the level. Called once, when all are written. Afterwards no row changes.</summary>
    void CompleteRows()
    {
        foreach (var place in places.Values) place.Press.Row = place.Row;
        if (leadsBack != null) LeadBack(leadsBack);

        AddRowsOfWays();
        foreach (var press in Presses) press.Row = WithDeeds(press.Row, press.Button);
        foreach (var puzzle in Puzzles.Where(puzzle => puzzle.Row.Length > 0)) puzzle.Row = WithDeed(puzzle.Row, puzzle);
        AddRowsOfLook();
    }

    /// <summary>Adds an empty row for each way that the walkthrough names. Most ways have no row, because they only lead on.</summary>
    void AddRowsOfWays()
    {
        foreach (var way in Panel.Objects.OfType<ClickButton>().Where(button => button is GotoButton or GotoRoomButton))
            if (!Presses.Exists(press => press.Button == way) && Walk.DeedsOf(way, null).Count > 0) On(way);
    }

    /// <summary>Adds to the row of a press what the player does with it, behind whatever asks for an item or a code: only then has the press worked.</summary>
    Effect[] WithDeeds(Effect[] row, BaseButton button)
    {
        int asking = Array.FindLastIndex(row, effect => effect.Asks) + 1;
        Effect[] asks = row[..asking], follows = row[asking..];
        var needs = asks.LastOrDefault() as Effects.Needs;
        if (needs != null && needs.Then.Any(effect => effect is Effects.Needs))
            asks[^1] = needs with { Then = WithDeeds(needs.Then, button) }; // the button also takes another item, which does actions of its own

        var deeds = Walk.DeedsOf(button, needs?.Item);
        if (deeds.Count > 0 && StepIn(follows) is { } step) AddToStep(step, deeds);
        else if (deeds.Count > 0) follows = [new Effects.Deeds(deeds), .. follows];
        return [.. asks, .. follows];
    }

    /// <summary>The step of this view that a row does: if possible, one that depends on no condition. Null if there is none.</summary>
    static int? StepIn(Effect[] row) => row.Concat(row.OfType<Effects.If>().Flattened()).FirstOrDefault(effect => effect.OwnStep != null)?.OwnStep;

    /// <summary>Adds actions to a step. They then count whichever press or view does the step.</summary>
    void AddToStep(int k, List<Deed> deeds)
    {
        if (!SavedSteps.TryGetValue(k, out var step)) return; // a mistake that ./check reports
        if (step.Row is [Effects.Deeds known, .. var rest]) (deeds, step.Row) = ([.. known.Any.Union(deeds)], rest);
        SavedSteps[k] = step with { Row = [new Effects.Deeds(deeds), .. step.Row] };
    }

    /// <summary>Adds to the row of a puzzle what the player does by solving it. That includes the steps that only tell the answer.</summary>
    Effect[] WithDeed(Effect[] row, ISolvable puzzle)
    {
        if (puzzle.Clues.Any()) row = [new Effects.Outdate(puzzle), .. row];
        return Walk.DeedOf(puzzle) is { } deed ? [new Effects.Deeds([deed]), .. row] : row;
    }

    /// <summary>Adds rows for what the player does by only looking at the view.</summary>
    void AddRowsOfLook()
    {
        Effect[] seen = [.. Walk.DeedsOfLook().Select(deed => new Effects.Deeds([deed]))];
        if (seen.Length == 0) return;
        if (grown.Count == 0) shown.Add(seen);
        else
        {
            // More happens once the view has grown, so the look counts only then. If the game is closed before that, hints lead the player here again.
            grown.Add(seen);
            shown.Add([If(() => !RoomManager.instance.IsGrowing, seen)]); // the player comes back from a closer view, and nothing grows
        }
    }
}
