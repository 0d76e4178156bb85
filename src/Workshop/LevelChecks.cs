using GameSound;

namespace Latchlight.Workshop;

/// <summary>Finds mistakes in a level without playing it, by comparing its rows, its drawings and the game's tables.</summary>
public sealed class LevelChecks
{
    const float LeastInRoom = 70, LeastInCloseUp = 92; // in units of the drawing; on the screen, rooms and close-ups are smaller
    const float LeastMovement = 5; // in units of the window
    static readonly Lazy<SoundBank> sounds = new(() => new SoundBank());

    readonly LevelFolder folder;
    readonly List<RoomPart> parts;
    readonly List<RoomStep> walk;
    readonly List<Effect> all;
    readonly LevelSource source;
    readonly List<string> faults = [];

    LevelChecks(string scene)
    {
        folder = LevelFolder.Find(scene)!;
        source = new LevelSource(folder);
        parts = [.. RoomManager.instance.Parts];
        walk = GameManager.instance!.CurRoomSteps;
        all = [.. parts.SelectMany(part => part.AllEffects)];
    }

    /// <summary>Finds all mistakes at once. Each message says where the mistake is and how to correct it. The level must be open and not yet played.</summary>
    public static IReadOnlyList<string> Faults(string scene)
    {
        var checks = new LevelChecks(scene);
        foreach (var part in checks.parts)
        {
            checks.CheckRows(part);
            checks.CheckSteps(part);
            checks.CheckTaken(part);
            checks.CheckButtons(part);
            checks.CheckAnswers(part);
            checks.CheckLocks(part);
            checks.CheckSolved(part);
            checks.CheckEyes(part);
        }
        foreach (var step in checks.walk) checks.CheckHint(step);
        checks.CheckPictures();
        checks.CheckThings();
        checks.CheckItems();
        checks.CheckExit();
        return checks.faults;
    }

    void Say(RoomPart part, string word, string fault) => faults.Add($"{source.PlaceOf(part.GetType().Name, word)}: {fault}");

    void CheckRows(RoomPart part)
    {
        foreach (int k in part.NumberedTwice)
            faults.Add($"{source.RowsOf(part.GetType().Name, k)}: these rows have the same number {k}, so only the first one works. Give the newer one a number of its own.");
        foreach (var effect in part.AllEffects)
            switch (effect)
            {
                case Effects.Show or Effects.Hide or Effects.Toggle or Effects.Only when effect.Changes.FirstOrDefault(thing => thing.IsTied) is { } tied:
                    Say(part, tied.Name, $"{tied.Name} follows another view, because its drawing has like, before or after. Remove it from this row, or remove that attribute from the drawing.");
                    break;
                case Effects.Do play when play.ViewFrom(part) is var view && !view.SavedSteps.ContainsKey(play.Step):
                    Say(part, $"({play.Step})", $"there is no Step({play.Step}, …) in {view}.");
                    break;
                case Effects.Finish finish when finish.Step >= part.Steps.Count:
                    Say(part, $"Finish({finish.Step}", $"the walkthrough has only {part.Steps.Count} steps in {part.id}, counted from 0.");
                    break;
                case Effects.Sound sound: CheckSound(part, sound.Name); break;
                case Effects.Take { Row: var row } when row >= folder.Items.Length:
                    Say(part, "Take", $"the level has no item row {row}.");
                    break;
            }
    }

    /// <summary>If nothing does a step, a row probably does another one in its place.</summary>
    void CheckSteps(RoomPart part)
    {
        foreach (int k in source.StepsAskedBy(part.GetType().Name).Except(part.SavedSteps.Keys)) Say(part, $"Did({k}", $"a Did(…) asks for step {k}, which {part} doesn't have.");
        if (source.RunsRows) return; // plain code may do any step
        var done = parts.SelectMany(view => view.AllEffects.OfType<Effects.Do>().Where(step => step.ViewFrom(view) == part)).Select(step => step.Step)
            .Concat(part.AllEffects.OfType<Effects.Save>().Select(step => step.Step));
        foreach (int k in part.SavedSteps.Where(step => step.Value.Look == null).Select(step => step.Key).Except(done))
            if (!source.Explains("step", k)) faults.Add($"{source.RowsOf(part.GetType().Name, k)}: no row does step {k} of {part}. Does one of them name another step instead? If step {k} is only for older saved games, say so in a comment \"step {k}: …\".");
    }

    /// <summary>A step that takes an item from its place belongs to the press that gives the item to the player. Done by any other row, it only makes the item disappear.</summary>
    void CheckTaken(RoomPart part)
    {
        foreach (var row in part.AllRows.Select(row => row.Flattened().ToList()))
            foreach (var step in row.OfType<Effects.Do>())
                foreach (int item in ItemsTakenWith(step.ViewFrom(part), step.Step).Except(row.OfType<Effects.Take>().Select(take => take.Row)))
                    Say(part, step.Of == null ? $"Do({step.Step}" : $"Do<{step.Of.Name}>", $"step {step.Step} of {step.ViewFrom(part)} removes item row {item} from its place, but this row doesn't give it to the player. Is another step meant?");

        static IEnumerable<int> ItemsTakenWith(RoomPart view, int k) =>
            from press in view.Presses
            where press.Button.IsItem && press.Row.OwnSteps().Contains(k)
            from take in press.Row.OfType<Effects.Take>()
            select take.Row;
    }

    void CheckSound(RoomPart part, string name)
    {
        if (sounds.Value.Has(name)) return;
        bool isDrawn = part.Panel.Objects.Any(thing => thing.Says("answers") == name);
        faults.Add($"{(isDrawn ? part.Panel.File : source.PlaceOf(part.GetType().Name, $"\"{name}\""))}: there is no sound \"{name}\". Add it to src/Sound/names.txt, or to the level's sounds.txt.");
    }

    void CheckButtons(RoomPart part)
    {
        foreach (string sound in part.Panel.Objects.OfType<ClickButton>().Select(button => button.clickSnd).OfType<string>().Where(name => name != "none").Distinct()) CheckSound(part, sound);
        foreach (var way in part.Panel.Objects.OfType<GotoButton>().Where(way => way.To == null))
            faults.Add($"{part.Panel.File}: '{way.Name}' leads nowhere, because there is no view {part.id}_{way.roomId}.");
        foreach (var way in part.Panel.Objects.OfType<GotoButton>().Where(way => way.IsShortCut && way.Parent is not GotoButton))
            faults.Add($"{part.Panel.File}: '{way.Name}' is a short cut and would stay when the way to the first view disappears. Put it into the group '{way.Name[..way.Name.IndexOf('_')]}'.");
        float least = part.type == RoomType.Big ? LeastInRoom : LeastInCloseUp;
        foreach (var thing in part.Panel.Objects)
            if (thing is not BaseButton && thing.Says("hit") != null)
                faults.Add($"{part.Panel.File}: nothing in {part} uses the button '{thing.Name}'. Give it a field, or remove its hit=\"…\".");
            else if (thing is GetStarsButtonV2 { IsTied: true })
                faults.Add($"{part.Panel.File}: the star '{thing.Name}' follows another view, so it would come back after the player has found it. Move like, before or after to a group around it.");
            else if (thing is GetStarsButtonV2 { Active: true, CanClick: true } && part.AllEffects.Any(effect => effect.Shows.Contains(thing) || effect.Enables.Contains(thing)))
                faults.Add($"{part.Panel.File}: the star '{thing.Name}' can be taken before a row shows it. Write Start(Disable({thing.Name})) in {part}.");
            else if (thing is BaseButton { HasArea: false } && part.Presses.Any(press => press.Button == thing))
                faults.Add($"{part.Panel.File}: '{thing.Name}' is a button, but has no hit=\"x y width height\".");
            else if (thing is BaseButton { IsMissed: true })
                faults.Add($"{part.Panel.File}: the point of '{thing.Name}' is outside its hit area. Both are measured from the button's x and y.");
            else if (thing is BaseButton { HasArea: true } button && Math.Min(button.Bounds.Width, button.Bounds.Height) < least - .5f)
                faults.Add($"{part.Panel.File}: the button '{thing.Name}' is {button.Bounds.Width:0}x{button.Bounds.Height:0}, which is hard to press. Make it at least {least}x{least}.");
    }

    void CheckAnswers(RoomPart part)
    {
        foreach (var press in part.Presses.Where(press => press.Button.HasArea))
            foreach (var clip in press.Row.Flattened().OfType<Effects.Replay>().Select(replay => replay.Clip).Distinct())
                if (LevelLook.MovementOf(part, press.Button, clip) is var far && far < LeastMovement)
                    faults.Add($"{part.Panel.File}: '{press.Button.Name}' answers a press with the clip '{clip.Name}', which moves it by only {far:0.0} units of the window. Players overlook that. Move it by at least {LeastMovement}.");
    }

    void CheckLocks(RoomPart part)
    {
        foreach (var opened in part.Locks)
        {
            if (opened.Now.AsSpan().SequenceEqual(opened.Answer)) Say(part, "Win(", "the lock shows its answer from the start. Choose another answer.");
            if (opened.Row.Length == 0) Say(part, "answer", "nothing happens when the lock opens. Write Win(lock, …), or Solved(…) in the view behind it.");
        }
        foreach (var game in part.Puzzles.OfType<PuzzleGame>())
            if (game.FaultInSolution is { } fault) Say(part, game.GetType().Name, $"{game.GetType().Name}: {fault}. Its start or its rules have changed.");
        foreach (string key in part.Puzzles.SelectMany(puzzle => puzzle.Clues))
            if (!Gives(key)) Say(part, $"\"{key}\"", $"nothing gives the player the clue {key}. Write Clue(\"{key}\") where the player sees it.");
    }

    /// <summary>A solved close-up closes. If it closes before its lock or game is solved, the player can't return to them.</summary>
    void CheckSolved(RoomPart part)
    {
        if (part.Reward is not { } reward) return;
        var solving = part.SavedSteps.Where(step => step.Value.Row.Flattened().Contains(reward)).Select(step => step.Key).ToList();
        if (solving.Count == 0 && !part.Puzzles.Any(puzzle => puzzle.Row.Flattened().Contains(reward)))
            Say(part, "Init", $"{reward.Of} has a Solved(…) row for {part.id}, but it isn't clear which row here solves it. End that row with Done().");
        foreach (int step in solving)
        {
            bool DoesAtOnce(Effect effect) => effect.OwnStep == step || effect is not Effects.If && effect.Then.Any(DoesAtOnce);
            if (part.Puzzles.Any() && part.Presses.Any(press => IsFree(press.Button) && press.Row.Any(DoesAtOnce)))
                Say(part, $"({step}, ", $"step {step} closes this close-up, even before its lock or game is solved. Put Done() at the end of the Win or Host row.");
        }

        static bool IsFree(BaseButton button)
        {
            for (SceneObject? thing = button; thing != null; thing = thing.Parent) if (!thing.Active) return false;
            return button.CanClick;
        }
    }

    /// <summary>Anyone who looks at the player must respond to a press.</summary>
    void CheckEyes(RoomPart part)
    {
        if (part.Panel.SilentEyes().Select(eye => $"{eye.X:0} {eye.Y:0}").FirstOrDefault() is { } place)
            faults.Add($"{part.Panel.File}: somebody at {place} looks at the player, but doesn't respond to a press. Write voice=\"hm\" on that part, or give it a button with answers=\"…\".");
    }

    void CheckHint(RoomStep step)
    {
        if (step.View is not { } part)
        {
            faults.Add($"{source.File}: the walkthrough goes to {step.roomId}, which has no class.");
            return;
        }
        int index = part.Steps.IndexOf(step);
        if (part.Locks.FirstOrDefault(opened => !NameFits(step, opened)) is { } other)
            Say(part, "answer", $"step {index} of the walkthrough in {part.id} is called {step.stepName}, but the lock opens at {string.Join(' ', other.Answer)}, counted from 0.");
        int known = faults.Count;
        foreach (var action in step.actions)
        {
            string? target = action.type switch { TipAction.Type.Click => action.clickTarget, TipAction.Type.UseItem => action.toolTarget, _ => null };
            if (target != null && !part.Hints.Targets(target).Any()) faults.Add($"{part.Panel.File}: the walkthrough names the button {target}, which doesn't exist. Write hint=\"{target}\" on the button that it means.");
            else if (action.type == TipAction.Type.UseItem && target != null && RowsOf(part, target).All(row => row.Flattened().OfType<Effects.Needs>().Select(needs => needs.Item).ToList() is { Count: > 0 } wanted && !wanted.Contains(action.toolId)) && !HasCalls(part))
                Say(part, part.Hints.Targets(target).First().Name, $"the walkthrough uses item {action.toolId} on {target}, which doesn't take it. Write Needs({action.toolId}).");
            if (action.type == TipAction.Type.UsageMethod && part.Hints.FindHintMethod(action.roomMethod) == null)
                Say(part, "Init", $"the walkthrough calls {action.roomMethod}, which is missing. Write [HintMethod] void {action.roomMethod}(int which) => PointAt(button).");
            if (action.type == TipAction.Type.PassGame && !part.Puzzles.Any() && !IsPlainCode(part, "PassGame"))
                Say(part, "Init", $"the walkthrough has a game in {part.id}, but there is none. Write Host(game, …), add a lock, or override PassGame.");
        }
        if (faults.Count > known || part.Panel.Objects.Any(thing => thing is NextButton) && step == walk[^1] || HasCalls(part)) return;
        bool Finishes(Effect effect) => part.Walk.Advances(effect, step);
        if (!part.AllEffects.Any(Finishes)) Say(part, "Init", $"nothing finishes step {index} of the walkthrough in {part.id}. Write Finish({index}) in the row that does it, or give the button the name that the walkthrough uses.");
        else if (step.actions[^1] is { type: TipAction.Type.Click or TipAction.Type.UseItem } last && (last.clickTarget ?? last.toolTarget) is not null)
        {
            string name = last.type == TipAction.Type.Click ? last.clickTarget! : last.toolTarget!;
            var pressed = part.Presses.Where(press => press.Row.Flattened().Any(Finishes)).Select(press => press.Button).ToList();
            if (pressed.Count > 0 && !pressed.Intersect(part.Hints.Targets(name)).Any())
                Say(part, $"On({pressed[0].Name}", $"{pressed[0].Name} finishes step {index} of the walkthrough in {part.id}, but that step points at {name}. Two steps may be swapped.");
        }
    }

    /// <summary>Some names of steps end in the lock's answer. Returns false if the lock now has another one. The digits may count the signs from 0 or from 1.</summary>
    static bool NameFits(RoomStep step, Lock opened)
    {
        var digits = step.stepName.Reverse().TakeWhile(char.IsAsciiDigit).Select(digit => digit - '0').Reverse().ToList();
        return digits.Count != opened.Answer.Length || digits.Zip(opened.Answer, (shown, value) => shown - value).Distinct().Count() == 1;
    }

    /// <summary>Looks for missing pictures of everything that the player sees enlarged: the clues of the walkthrough and of games, and papers from the bar. Other items only need an icon.</summary>
    void CheckPictures()
    {
        IEnumerable<(string Key, string By)> clues =
        [
            .. from step in walk from action in step.actions where action.type == TipAction.Type.GameInfo select (action.gameInfo!, "the walkthrough"),
            .. from part in parts from game in part.Puzzles.OfType<PuzzleGame>() where game.Clue != null select (game.Clue, $"the game in {part.id}"),
            .. from item in folder.Items where item.showInfo != "" && !ToolItem.IsDetail(item.showInfo) select (item.showInfo, $"item {item.itemid}"),
        ];
        foreach (var (key, by) in clues.DistinctBy(clue => clue.Key))
            if (LevelFolder.PictureOf(key) is var name && !folder.Drawings.Has(name)) faults.Add($"{folder.Drawings.FileOf(name)} is missing: {by} shows it ({key}).");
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
                if (all.Exists(effect => effect is Effects.Take take && take.Row == row)) faults.Add($"{file}: there is no group 'item{item.imgIndex}', the picture of item row {row}.");
            }
            else if (picture.Attributes.GetValueOrDefault("name") is not { } name) faults.Add($"{file}: 'item{item.imgIndex}' has no name=\"…\". Give it a key from {own}.tsv or content/texts/items.tsv.");
            else if (!texts.Contains(name)) faults.Add($"{file}: there is no text '{name}'. Add it to {own}.tsv, or to content/texts/items.tsv if another level has the same item.");
            else named.Add((item.itemid, name));
        foreach (var names in named.GroupBy(piece => piece.Thing, piece => piece.Name).Where(names => names.Distinct().Count() > 1))
            faults.Add($"{file}: the pieces of item {names.Key} are called {string.Join(" and ", names.Distinct())}, but the bar shows them as one item. Give them the same name.");
    }

    void CheckItems()
    {
        var given = all.SelectMany(effect => effect switch { Effects.Take take => new[] { take.Row }, _ => [] }).ToLookup(row => row);
        if (parts.Any(HasCalls)) return;
        for (int row = 0; row < folder.Items.Length; row++)
            if (given[row].Count() is not 1 and var times && !source.Explains("row", row)) faults.Add($"{source.PlaceOf(folder.MainView.Name, "Items")}: item row {row} is given {times} times. If that is intended, say why in a comment \"row {row}: …\".");
        foreach (int item in folder.Items.Where((_, row) => given[row].Any()).Select(item => item.itemid).Distinct())
            if (!all.Any(effect => effect is Effects.Needs needs && needs.Item == item || effect is Effects.UseUp use && use.Item == item))
                faults.Add($"{source.PlaceOf(folder.MainView.Name, "Items")}: nothing uses item {item}.");
    }

    void CheckExit()
    {
        var main = parts.Find(part => part.GetType() == folder.MainView)!;
        if (main.Panel.Objects.OfType<NextButton>().Any(exit => exit.IsWithinReach)) Say(main, "NextButton", "the exit is open from the start. Let a step show it.");
    }

    bool Gives(string key) => all.Any(effect => effect is Effects.Clue clue && clue.Key == key);
    static IEnumerable<Effect[]> RowsOf(RoomPart part, string target) => part.Presses.Where(press => part.Hints.Targets(target).Contains(press.Button)).Select(press => press.Row);

    // The checks can't read what plain code does. Only playing the level shows that.
    static bool HasCalls(RoomPart part) => part.AllEffects.Any(effect => effect is Effects.Call) || IsPlainCode(part, "OnShow");
    static bool IsPlainCode(RoomPart part, string method) =>
        part.GetType().GetMethods(System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.DeclaredOnly).Any(own => own.Name == method);
}
