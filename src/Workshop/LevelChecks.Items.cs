namespace Latchlight.Workshop;

// Mistakes with items: who gives them, what uses them, what they are called.
public sealed partial class LevelChecks
{
    /// <summary>A step that takes an item from its place belongs to the press that gives the item to the player.
    /// Done by any other row, it only makes the item disappear.</summary>
    void CheckTaken(RoomPart part)
    {
        foreach (var row in part.AllRows.Select(row => row.Flattened().ToList()))
            foreach (var step in row.OfType<Effects.Do>())
                foreach (int item in ItemsTakenWith(step.ViewFrom(part), step.Step).Except(row.OfType<Effects.Take>().Select(take => take.Row)))
                    Say(part, step.Of == null ? $"Do({step.Step}" : $"Do<{step.Of.Name}>",
                        $"step {step.Step} of {step.ViewFrom(part)} removes item row {item} from its place, but this row doesn't give it to the player. Is another step meant?");

        foreach (var row in part.AllRows.Select(row => row.Flattened().ToList()))
        {
            var given = row.OfType<Effects.Take>().Select(take => take.Piece.Item);
            foreach (int item in row.OfType<Effects.UseUp>().Select(use => use.Item).Intersect(given))
                Say(part, "UseUp(", $"UseUp({item}) also removes the item that the same row gives, because both have the id {item}. Take the old one with Needs({item}) at the press.");
        }

        static IEnumerable<int> ItemsTakenWith(RoomPart view, int k) =>
            from press in view.Presses
            where press.Button.IsItem && press.Row.OwnSteps().Contains(k)
            from take in press.Row.OfType<Effects.Take>()
            select take.Row;
    }

    /// <summary>Looks for missing pictures of everything that the player sees enlarged: the clues of the walkthrough and of games, and papers from the bar.
    /// Other items only need an icon.</summary>
    void CheckPictures()
    {
        IEnumerable<(string Key, string By)> clues =
        [
            .. from step in walk from action in step.actions where action.type == TipAction.Type.GameInfo select (action.gameInfo!, "the walkthrough"),
            .. from part in parts from game in part.Puzzles.OfType<PuzzleGame>() where game.Clue != null select (game.Clue, $"the game in {part.id}"),
            .. from item in folder.Items where item.showInfo != "" && !ToolItem.IsDetail(item.showInfo) select (item.showInfo, $"item {item.itemid}"),
        ];
        foreach (var (key, by) in clues.DistinctBy(clue => clue.Key))
            if (LevelFolder.PictureOf(key) is var name && !folder.Drawings.Has(name))
                faults.Add($"{folder.Drawings.FileOf(name)} is missing: {by} shows it ({key}).");
    }

    /// <summary>Each item needs a picture and a name in the bar. All its pieces share one name.</summary>
    void CheckThings()
    {
        string file = folder.Drawings.FileOf("items"), own = Path.Combine(folder.Drawings.Folder, "texts");
        var texts = QVLocalization.Read("items", "English").Keys.Union(QVLocalization.Read(own, "English").Keys).ToHashSet();
        var named = new List<(int Thing, string Name)>();
        foreach (var (row, item) in folder.Items.Index())
            if (folder.Drawings["items"].Find($"item{item.imgIndex}") is not { } picture)
            {
                if (all.Exists(effect => effect is Effects.Take take && take.Row == row))
                    faults.Add($"{file}: there is no group 'item{item.imgIndex}', the picture of item row {row}.");
            }
            else if (picture.Attributes.GetValueOrDefault("name") is not { } name)
                faults.Add($"{file}: 'item{item.imgIndex}' has no name=\"…\". Give it a key from {own}.tsv or content/texts/items.tsv.");
            else if (!texts.Contains(name))
                faults.Add($"{file}: there is no text '{name}'. Add it to {own}.tsv, or to content/texts/items.tsv if another level has the same item.");
            else named.Add((item.itemid, name));
        foreach (var names in named.GroupBy(piece => piece.Thing, piece => piece.Name).Where(names => names.Distinct().Count() > 1))
            faults.Add($"{file}: the pieces of item {names.Key} are called {string.Join(" and ", names.Distinct())}, but the bar shows them as one item. Give them the same name.");
    }

    /// <summary>An item that nothing uses stays in the bar until the end. That is right only for something to look at.</summary>
    void CheckItems()
    {
        string table = source.PlaceOf(folder.MainView.Name, "Items");
        var given = all.OfType<Effects.Take>().ToLookup(take => take.Row);
        foreach (var (row, item) in folder.Items.Index())
        {
            if (given[row].Count() is var times && times != item.Given)
                faults.Add($"{table}: item row {row} is given {times} times. If that is intended, write Row(…, given: {times}).");
            if (item is { totalNum: > 1, useNum: > 1 })
                faults.Add($"{table}: item row {row} has several pieces and several uses. If these are two identical items, give each of them an id of its own.");
        }
        foreach (var rows in folder.Items.Index().Where(row => given[row.Index].Any()).GroupBy(row => row.Item.itemid))
            if (!rows.Any(row => row.Item.popRoomPartId != "" || row.Item.IsKept) && !all.Exists(effect => Uses(effect, rows.Key)))
                faults.Add($"{table}: nothing uses item {rows.Key}. Write UseUp where it has served its purpose, or Row(…, kept: true) if the player keeps it.");

        static bool Uses(Effect effect, int item) => effect is Effects.Needs needs && needs.Item == item || effect is Effects.UseUp use && use.Item == item;
    }
}
