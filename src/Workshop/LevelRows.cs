using System.Reflection;

namespace Latchlight.Workshop;

/// <summary>Writes down the rows of the open level, as they run, in the words of its classes.
/// In front of each row stands what it does in the walkthrough.</summary>
/// <remarks>The steps of the walkthrough are counted in their view, as <c>Finish(0)</c> counts them.
/// Where a row names several actions with "or", it does the first one that isn't done yet.</remarks>
sealed class LevelRows(LevelFolder folder)
{
    const int Widest = 60; // a few rows do so much that the others would be out of sight

    readonly ILookup<int, string> items = folder.MainView.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        .Where(field => field.IsLiteral && field.FieldType == typeof(int)).ToLookup(field => (int)field.GetRawConstantValue()!, field => field.Name);

    /// <summary>The rows of a view, one a line.</summary>
    public IEnumerable<string> Of(RoomPart part)
    {
        (string Does, string Row)[] rows =
        [
            .. from step in part.SavedSteps orderby step.Key select (Does(part, step.Value.Row), Call("Step", [$"{step.Key}"], step.Value.Row)),
            .. from press in part.Presses select (Does(part, press.Row), AnswerOf(press) ?? Call("On", [press.Button.Name], press.Row)),
            .. from puzzle in part.Puzzles select (Does(part, puzzle.Row), Call(puzzle is Lock ? "Win" : "Host", [puzzle.GetType().Name], puzzle.Row)),
            .. from row in part.shown select (Does(part, row), Call("Shown", [], row)),
            .. from row in part.grown select (Does(part, row), Call("Grown", [], row)),
            .. from row in part.hidden select (Does(part, row), Call("Hidden", [], row)),
        ];
        int width = Math.Min(Widest, rows.Select(row => row.Does.Length).DefaultIfEmpty().Max());
        return rows.Select(row => $"{row.Does.PadRight(width)}  {row.Row}");
    }

    static string? AnswerOf(PressRow press) =>
        press.Row is [Effects.If { Otherwise: [Effects.Refuse, Effects.If { Then: [.., Effects.Replay answer] }] }]
            ? $"Answers({press.Button.Name}, {answer.Clip.Name})" : null;

    string Does(RoomPart part, Effect[] row) => string.Join("; ", row.Flattened().Select(effect => effect switch
    {
        Effects.Deeds deeds => string.Join(" or ", deeds.Any.Select(deed => $"{deed.Step} {Written(deed.Action)}")),
        Effects.Finish { Actions: 0 } undone => $"{undone.Step} anew",
        Effects.Finish finish when finish.Step < part.WalkthroughSteps.Count =>
            $"{finish.Step} {string.Join(", ", part.WalkthroughSteps[finish.Step].actions.Take(finish.Actions ?? int.MaxValue).Select(Written))}",
        Effects.Outdate { Solved: var solved } => $"whatever only reads {string.Join(", ", solved.Clues)}",
        _ => null,
    }).OfType<string>());

    string Written(TipAction action) => action.type == TipAction.Type.UseItem ? $"Use {action.toolTarget} {Item(action.toolId)}" : LevelPlayer.Name(action);

    string Written(Effect effect) => effect switch
    {
        Effects.PlayClip play => Call("Play", [play.Clip.Name], play.Then),
        Effects.Fade fade => Call("Fade", [fade.From?.Name ?? "null", fade.To?.Name ?? "null"], fade.Then),
        Effects.If test => Call("If", ["…"], test.Then) + (test.Otherwise.Length > 0 ? Call(".Else", [], test.Otherwise) : ""),
        Effects.Needs needs => Call(needs.IsKept ? "Keeps" : "Needs", [Item(needs.Item)], needs.Then),
        Effects.Take take => $"Take({Item(take.Piece.Item)})",
        Effects.UseUp use => $"UseUp({Item(use.Item)})",
        Effects.Do play => $"Do{(play.Of == null ? "" : $"<{play.Of.Name}>")}({play.Step})",
        Effects.Save save => $"Save({save.Step})",
        Effects.Finish finish => $"Finish({finish.Step}{(finish.Actions is { } actions ? $", actions: {actions}" : "")})",
        Effects.Clue clue => $"Clue(\"{clue.Key}\")",
        Effects.Forget forget => $"Forget(\"{forget.Key}\")",
        Effects.Sound sound => $"Sound(\"{sound.Name}\")",
        Effects.Replay replay => $"Replay({replay.Clip.Name})",
        Effects.Refuse { ToBareHand: true } => "CantDo()",
        Effects.Done { Stays: var stays } => stays ? "Done(stays: true)" : "Done()",
        Effects.Open open => $"Open<{open.View.Name}>()",
        Effects.Ready ready => $"Ready({ready.Game.GetType().Name})",
        Effects.ShowSolved solved => $"ShowSolved({solved.Puzzle.GetType().Name})",
        _ => Call(effect.GetType().Name, [.. effect.Changes.Select(thing => thing.Name)], effect.Then),
    };

    string Call(string name, string[] arguments, Effect[] row) =>
        $"{name}({string.Join(", ", [.. arguments, .. row.Where(effect => effect is not (Effects.Deeds or Effects.Outdate)).Select(Written)])})";

    /// <summary>The level's name for an item, or its number if the level has no name or several.</summary>
    string Item(int item) => items[item].ToList() is [var only] ? only : $"{item}";
}
