using System.Reflection;
using GameSound;

namespace Latchlight.Workshop;

/// <summary>Finds mistakes in a level without playing it, by comparing its rows, its drawings and the game's tables.</summary>
public sealed partial class LevelChecks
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
            checks.CheckFirstPress(part);
            checks.CheckWays(part);
            checks.CheckBareWays(part);
            checks.CheckAnswers(part);
            checks.CheckLocks(part);
            checks.CheckSolved(part);
            checks.CheckEyes(part);
            checks.CheckNeighbours(part);
            checks.CheckLastClip(part);
        }
        foreach (var step in checks.walk) checks.CheckHint(step);
        checks.CheckPictures();
        checks.CheckThings();
        checks.CheckItems();
        checks.CheckExit();
        return checks.faults;
    }

    void Say(RoomPart part, string word, string fault) => faults.Add($"{source.PlaceOf(part.GetType().Name, word)}: {fault}");
    void Say(SceneObject thing, string fault) => faults.Add($"{thing.Written}: {fault}");

    void CheckRows(RoomPart part)
    {
        foreach (int k in part.NumberedTwice)
            faults.Add($"{source.RowsOf(part.GetType().Name, k)}: these rows have the same number {k}, so only the first one works. Give the newer one a number of its own.");
        foreach (var row in part.AllRows.SelectMany(WithBrackets))
            if (row.SkipWhile(effect => effect is not Effects.Close).OfType<Effects.Open>().FirstOrDefault() is { } open)
                Say(part, "Close(), ", $"Open<{open.View.Name}>() opens nothing after a Close(), because the player has already left the view. Remove the Close().");
        foreach (string test in source.ChangingIfs(part.GetType().Name))
            Say(part, test, "the condition of this If changes something, and in the brackets of a clip it does so several times. Write the change before the If: Call(() => taps++), If(() => taps == 3, …).");
        foreach (var effect in part.AllEffects)
            switch (effect)
            {
                case Effects.Show or Effects.Hide or Effects.Toggle or Effects.Only when effect.Changes.FirstOrDefault(thing => thing.IsTied) is { } tied:
                    Say(part, tied.Name, $"{tied.Name} follows another view, because its drawing has like, before or after. Remove it from this row, or remove that attribute from the drawing.");
                    break;
                case Effects.Do play when play.ViewFrom(part) is var view && !view.SavedSteps.ContainsKey(play.Step):
                    Say(part, $"({play.Step})", $"there is no Step({play.Step}, …) in {view}.");
                    break;
                case Effects.Finish finish when finish.Step >= part.WalkthroughSteps.Count:
                    Say(part, $"Finish({finish.Step}", $"the walkthrough has only {part.WalkthroughSteps.Count} steps in {part.id}, counted from 0.");
                    break;
                case Effects.Sound sound: CheckSound(part, sound.Name); break;
                case Effects.Take { Row: < 0, Piece: var piece }:
                    Say(part, "Take", $"the item table has no row {piece.Nth} for item {piece.Item}.");
                    break;
            }
    }

    /// <summary>A row, and the rows in all its brackets.</summary>
    static IEnumerable<Effect[]> WithBrackets(Effect[] row) =>
        row.SelectMany(effect => effect is Effects.If test ? [test.Then, test.Otherwise] : new[] { effect.Then }).SelectMany(WithBrackets).Prepend(row);

    /// <summary>If nothing does a step, a row probably does another one in its place.</summary>
    void CheckSteps(RoomPart part)
    {
        foreach (int k in source.StepsAskedBy(part.GetType().Name).Except(part.SavedSteps.Keys))
            Say(part, $"Did({k}", $"a Did(…) asks for step {k}, which {part} doesn't have.");
        if (source.RunsRows(part.GetType().Name)) return; // plain code may do any of its steps
        var done = parts.SelectMany(view => view.AllEffects.OfType<Effects.Do>().Where(step => step.ViewFrom(view) == part)).Select(step => step.Step)
            .Concat(part.AllEffects.OfType<Effects.Save>().Select(step => step.Step));
        foreach (int k in part.SavedSteps.Where(step => step.Value.Look == null).Select(step => step.Key).Except(done).Except(part.OldSteps))
            faults.Add($"{source.RowsOf(part.GetType().Name, k)}: no row does step {k} of {part}. Does one of them name another step instead? If only older saved games have step {k}, write OldStep({k}, …).");
    }

    void CheckSound(RoomPart part, string name)
    {
        if (sounds.Value.Has(name)) return;
        string fault = $"there is no sound \"{name}\". Add it to src/Sound/names.txt, or to the level's sounds.txt.";
        if (part.Panel.Objects.FirstOrDefault(thing => thing.Says("answers") == name) is { } thing) Say(thing, fault);
        else Say(part, $"\"{name}\"", fault);
    }

    void CheckButtons(RoomPart part)
    {
        var heard = part.Panel.Objects.OfType<ClickButton>().Select(button => button.clickSnd).OfType<string>();
        foreach (string sound in heard.Where(name => name != "none").Distinct()) CheckSound(part, sound);
        foreach (var way in part.Panel.Objects.OfType<GotoButton>().Where(way => way.To == null))
            Say(way, $"'{way.Name}' leads nowhere, because there is no view {part.id}_{way.roomId}.");
        foreach (var way in part.Panel.Objects.OfType<GotoButton>().Where(way => way.IsShortCut && way.Parent is not GotoButton))
            Say(way, $"'{way.Name}' is a short cut and would stay when the way to the first view disappears. Put it into the group '{way.Name[..way.Name.IndexOf('_')]}'.");
        float least = part.type == RoomType.Big ? LeastInRoom : LeastInCloseUp;
        foreach (var thing in part.Panel.Objects)
            if (thing is not BaseButton && thing.Says("hit") != null)
                Say(thing, $"nothing in {part} uses the button '{thing.Name}'. Give it a field, or remove its hit=\"…\".");
            else if (thing is GetStarsButtonV2 { IsTied: true })
                Say(thing, $"the star '{thing.Name}' follows another view, so it would come back after the player has found it. Move like, before or after to a group around it.");
            else if (PlaceLike(thing) is { } place)
                Say(thing, $"'{thing.Name}' follows the button {place.Name}, which is disabled after its use, but never hidden. Follow the picture of the empty place instead, and hide that picture in the row of the Use.");
            else if (thing.IsThere && OriginalOf(thing) is { IsThere: true, IsFadedIn: true } original)
                Say(thing, $"like=\"{thing.Says("like")}\" shows '{original.Name}' from the start, although a clip fades it in. Add after=\"…\" with the name of that clip.");
            else if (thing is GetStarsButtonV2 { Visible: true, CanClick: true } && part.AllEffects.Any(effect => Brings(effect, thing)))
                Say(thing, $"the star '{thing.Name}' can be taken before a row shows it. Write Start(Disable({thing.Name})) in {part}.");
            else if (thing is BaseButton { HasArea: false } && part.Presses.Any(press => press.Button == thing))
                Say(thing, $"'{thing.Name}' is a button, but has no hit=\"x y width height\".");
            else if (thing is BaseButton { IsMissed: true })
                Say(thing, $"the point of '{thing.Name}' is outside its hit area. Both are measured from the button's x and y.");
            else if (thing is BaseButton { HasArea: true } button && Math.Min(button.Bounds.Width, button.Bounds.Height) < least - .5f)
                Say(thing, $"the button '{thing.Name}' is {button.Bounds.Width:0}x{button.Bounds.Height:0}, which is hard to press. Make it at least {least}x{least}.");

        static bool Brings(Effect effect, SceneObject thing) => effect.Shows.Contains(thing) || effect.Enables.Contains(thing);
    }

    /// <summary>What a step enables starts disabled. If only a press on the button itself leads to that step, nobody can ever press it.</summary>
    void CheckFirstPress(RoomPart part)
    {
        foreach (var press in part.Presses.Where(press => !press.Button.CanClick))
        {
            string name = press.Button.Name;
            var enabling = part.AllRows.Where(row => row.Flattened().Any(effect => effect.Enables.Contains(press.Button))).ToList();
            foreach (int k in press.Row.Flattened().OwnSteps().Where(k => enabling is [var only] && only == part.RowOf(k)))
                faults.Add($"{source.RowsOf(part.GetType().Name, k)}: {name} can never be pressed. What a step enables starts disabled, "
                    + $"but step {k} enables {name} only after a press on it. Write On({name}, …) without a step.");
        }
    }

    /// <summary>The object that this one follows, or null.</summary>
    SceneObject? OriginalOf(SceneObject thing) =>
        thing.Says("like")?.Split('.') is [var view, var name] ? parts.Find(part => part.id == view)?.Panel.Find(name) : null;

    /// <summary>The place for an item that this object follows, if no row ever hides that place. Otherwise null.</summary>
    BaseButton? PlaceLike(SceneObject thing) =>
        OriginalOf(thing) is BaseButton and not GetStarsButtonV2 and var place
        && parts.Exists(part => part.Presses.Exists(press => press.Button == place && press.Row.OfType<Effects.Needs>().Any()))
        && !all.Exists(effect => (effect is Effects.Only or Effects.Toggle ? effect.Changes : effect.Hides).Any(gone => Holds(gone, place))) ? place : null;

    static bool Holds(SceneObject thing, SceneObject? inside) => inside != null && (inside == thing || Holds(thing, inside.Parent));

    void CheckAnswers(RoomPart part)
    {
        foreach (var press in part.Presses.Where(press => press.Button.HasArea))
            foreach (var clip in press.Row.Flattened().OfType<Effects.Replay>().Select(replay => replay.Clip).Distinct())
                if (LevelLook.MovementOf(part, press.Button, clip) is var far && far < LeastMovement)
                    Say(press.Button, $"'{press.Button.Name}' answers a press with the clip '{clip.Name}', which moves it by only {far:0.0} units of the window. Players overlook that. Move it by at least {LeastMovement}.");
    }

    void CheckLocks(RoomPart part)
    {
        foreach (var opened in part.Locks)
        {
            if (opened.Now.AsSpan().SequenceEqual(opened.Answer)) Say(part, "Win(", "the lock shows its answer from the start. Choose another answer.");
            if (opened.Row.Length == 0) Say(part, "answer", "nothing happens when the lock opens. Write Win(lock, …), or Solved(…) in the view behind it.");
        }
        foreach (var game in part.Puzzles.OfType<PuzzleGame>())
            if (game.Fault is { } fault) Say(part, game.GetType().Name, $"{game.GetType().Name}: {fault}.");
        foreach (string key in part.Puzzles.SelectMany(puzzle => puzzle.Clues))
            if (!Gives(key)) Say(part, $"\"{key}\"", $"nothing gives the player the clue {key}. Write Clue(\"{key}\") where the player sees it.");
    }

    /// <summary>A solved close-up closes. If it closes before its lock or game is solved, the player can't return to them.</summary>
    void CheckSolved(RoomPart part)
    {
        if (part.Reward is not { } reward) return;
        if (part.AllEffects.OfType<Effects.If>().Flattened().Any(effect => effect is Effects.Done))
            Say(part, "Done(", "Done() counts for its whole row, even if the If(…) around it is false. Write If(…, Do(k)) instead, and Step(k, Done()) with a new number k.");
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
            for (SceneObject? thing = button; thing != null; thing = thing.Parent) if (!thing.Visible) return false;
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
        int index = part.WalkthroughSteps.IndexOf(step);
        if (part.Locks.FirstOrDefault(opened => !NameFits(step, opened)) is { } other)
            Say(part, "answer", $"step {index} of the walkthrough in {part.id} is called {step.stepName}, but the lock opens at {string.Join(' ', other.Answer)}, counted from 0.");
        int known = faults.Count;
        foreach (var action in step.actions) CheckAction(part, action);
        var last = step.actions[^1];
        var exit = last is { type: TipAction.Type.Click, clickTarget: { } way } ? part.Hints.Targets(way).OfType<NextButton>().FirstOrDefault() : null;
        if (faults.Count == known && (exit == null || step != walk[^1]) && !source.SetsHint(part.GetType().Name, index)) CheckFinish(part, step, index, exit);
    }

    /// <summary>What an action names must exist, and take the item.</summary>
    void CheckAction(RoomPart part, TipAction action)
    {
        string? target = LevelPlayer.TargetOf(action);
        if (target != null && !part.Hints.Targets(target).Any())
            faults.Add($"{part.Panel.File}: the walkthrough names the button {target}, which doesn't exist. Write hint=\"{target}\" on the button that it means.");
        else if (target != null && action.type == TipAction.Type.UseItem && !Takes(part, target, action.toolId))
            Say(part, part.Hints.Targets(target).First().Name, $"the walkthrough uses item {action.toolId} on {target}, which doesn't take it. Write Needs({action.toolId}).");
        if (action.type == TipAction.Type.UsageMethod && part.Hints.FindHintMethod(action.roomMethod) == null)
            Say(part, "Init", $"the walkthrough calls {action.roomMethod}, which is missing. Write [HintMethod] Gesture {action.roomMethod}(int which) => button.");
        if (action.type == TipAction.Type.PassGame && !part.Puzzles.Any() && !IsPlainCode(part, "PassGame"))
            Say(part, "Init", $"the walkthrough has a game in {part.id}, but there is none. Write Host(game, …), add a lock, or override PassGame.");
    }

    /// <summary>True if the button takes this item, or needs none.</summary>
    static bool Takes(RoomPart part, string target, int item)
    {
        var presses = part.Presses.Where(press => part.Hints.Targets(target).Contains(press.Button));
        var needs = presses.Select(press => press.Row.Flattened().OfType<Effects.Needs>().ToList());
        return needs.Any(needed => needed.Count == 0 || needed.Exists(need => need.Item == item));
    }

    /// <summary>Something must finish the step, and it must be the button that the step's last action names.</summary>
    void CheckFinish(RoomPart part, RoomStep step, int index, NextButton? exit)
    {
        if (UsedAndPressed(part, step) is { } twice && !part.AllEffects.OfType<Effects.Finish>().Any(finish => finish.Step == index))
            Say(part, "Use(", $"step {index} of the walkthrough in {part.id} uses an item on {twice} and then clicks {twice}, but the use finishes both. "
                + $"Write Finish({index}, actions: 1) in the row of the use and Finish({index}) in the row that takes what came out.");
        else if (!part.AllEffects.Any(Finishes) && exit != null)
            faults.Add($"{source.File}: the walkthrough goes on after the exit. Move the new steps to the place right before it. "
                + $"If they only lead to the star, let them follow, and write On({exit.Name}, Finish({index})).");
        else if (!part.AllEffects.Any(Finishes))
            Say(part, "Init", $"nothing finishes step {index} of the walkthrough in {part.id}. "
                + $"Write Finish({index}) in the row that does it, or give the button the name that the walkthrough uses.");
        else if (LevelPlayer.TargetOf(step.actions[^1]) is { } name)
        {
            var pressed = part.Presses.Where(press => press.Row.Flattened().Any(Finishes)).Select(press => press.Button).ToList();
            if (pressed.Count > 0 && !pressed.Intersect(part.Hints.Targets(name)).Any())
                Say(part, $"On({pressed[0].Name}", $"{pressed[0].Name} finishes step {index} of the walkthrough in {part.id}, but that step points at {name}. Two steps may be swapped.");
        }

        bool Finishes(Effect effect) => part.Walk.Advances(effect, step);
    }

    /// <summary>The name that a step gives both to a place for an item and to the item that comes out of it,
    /// if the player takes that item by a press of its own.</summary>
    static string? UsedAndPressed(RoomPart part, RoomStep step)
    {
        var used = step.actions.Where(use => use.type == TipAction.Type.UseItem).Select(use => use.toolTarget);
        var clicked = step.actions.Where(click => click.type == TipAction.Type.Click).Select(click => click.clickTarget);
        return used.Intersect(clicked).OfType<string>().FirstOrDefault(name => part.Presses.Exists(press => press.Button.IsItem && IsMeant(press, name)));

        bool IsMeant(PressRow press, string name) => press.Button.IsCalled(name) || LevelPlayer.IsOptional(part, press.Row);
    }

    /// <summary>Some names of steps end in the lock's answer. Returns false if the lock now has another one.
    /// The digits may count the signs from 0 or from 1.</summary>
    static bool NameFits(RoomStep step, Lock opened)
    {
        var digits = step.stepName.Reverse().TakeWhile(char.IsAsciiDigit).Select(digit => digit - '0').Reverse().ToList();
        return digits.Count != opened.Answer.Length || digits.Zip(opened.Answer, (shown, value) => shown - value).Distinct().Count() == 1;
    }

    void CheckExit()
    {
        var main = parts.Find(part => part.GetType() == folder.MainView)!;
        if (main.Panel.Objects.OfType<NextButton>().Any(exit => exit.Visible)) Say(main, "NextButton", "the exit is there from the start. Let a step show it.");
    }

    /// <summary>The way out opens when its clip has opened it. In the brackets of a movement it may already be open.</summary>
    void CheckLastClip(RoomPart part)
    {
        foreach (var row in part.AllRows)
        {
            var meanwhile = row.OfType<Effects.Meanwhile>().SelectMany(effect => effect.Then).ToList();
            var clip = meanwhile.OfType<Effects.PlayClip>().LastOrDefault()?.Clip.Name;
            var exit = row.Concat(meanwhile).SelectMany(effect => effect.Shows).OfType<BaseButton>().FirstOrDefault(part.IsExit)?.Name;
            if (clip != null && exit != null)
                Say(part, $"Play({clip}", $"the player can leave through {exit} as soon as {clip} begins, and miss it. Write Meanwhile(Play({clip}, Show({exit}))). If the way is open before the clip ends, its drawing says when: done=\".6\".");
        }
    }

    bool Gives(string key) => all.Any(effect => effect is Effects.Clue clue && clue.Key == key);

    static bool IsPlainCode(RoomPart part, string method)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;
        return part.GetType().GetMethods(Own).Any(own => own.Name == method);
    }
}
