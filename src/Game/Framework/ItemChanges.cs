namespace Latchlight;

/// <summary>Knows what the items of the open level can become: the rows say what the player gets for an item, and the drawings whether that is still the same thing.</summary>
static class ItemChanges
{
    /// <summary>The items that the player makes of this one: an amulet of a ruby and its holder, a lit lantern of a dark one.</summary>
    public static IEnumerable<int> MadeOf(int item)
    {
        foreach (var view in RoomManager.instance.Parts)
            foreach (var press in view.Presses)
            {
                var row = WithSteps(press, view);
                if (!row.Exists(effect => effect is Effects.Needs needs && needs.Item == item || effect is Effects.UseUp used && used.Item == item)) continue;
                foreach (int made in ItemsIn(row).Where(made => IsDrawnIn(item, made))) yield return made;

                // The player may have to pick it up. Other things can appear there as well, so this one must look like the old one.
                var shown = row.SelectMany(effect => effect.Shows.Concat(effect.Enables)).ToHashSet();
                var later = view.Presses.Where(next => shown.Contains(next.Button)).SelectMany(next => ItemsIn(next.Row.Flattened()));
                foreach (int made in later.Where(made => IsDrawnIn(item, made) && IsDrawnIn(made, item))) yield return made;
            }
    }

    static List<Effect> WithSteps(PressRow press, RoomPart view)
    {
        var row = press.Row.Flattened().ToList();
        return [.. row, .. row.OwnSteps().SelectMany(view.RowOf).Flattened()];
    }

    static IEnumerable<int> ItemsIn(IEnumerable<Effect> row) => row.OfType<Effects.Take>().Select(take => take.Piece.Item);

    static bool IsDrawnIn(int item, int made) =>
        item != made && ToolData.instance.PictureOf(item) is { } old && ToolData.instance.PictureOf(made) is { } next && RoomManager.instance.Drawings["items"].IsDrawnIn(old, next);
}
