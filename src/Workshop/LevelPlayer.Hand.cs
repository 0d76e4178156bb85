using System.Numerics;
using Art;
using SkiaSharp;
using static Latchlight.Workshop.LevelLook;

namespace Latchlight.Workshop;

// The automatic player's hand: it presses, pulls, selects items and goes from view to view.
public sealed partial class LevelPlayer
{
    void Tap(RoomStep step, string name, Manner manner)
    {
        var target = Top.Hints.Target(name) ?? throw new LevelFault($"{Name(step)}: {Top.id} has no button '{name}'");
        if (!CanPress(target))
        {
            if (Top.OpenerOf(target) is { } opener)
            {
                if (opened.Add($"{step.stepIndex} {name}"))
                {
                    Press(opener, manner);
                    return;
                }
                Press(opener, until: () => CanPress(target)); // the target is visible only for a moment
                while (!CanPress(target) && Top.OpenerOf(target) is { } below && below != opener) Press(opener = below); // one cover was under another
            }
            else if (!Wait(() => CanPress(target)))
                target = Top.Hints.PressFor(step)?.Button // another one does the same
                    ?? throw new LevelFault($"{Name(step)}: {target.Name} can't be pressed, and nothing in {Top.id} reveals it{Forgotten()}");
        }
        Press(target, manner);
    }

    /// <summary>Presses a button until the step moves on, without leaving the view.</summary>
    void PressOn(RoomStep step, string name)
    {
        int done = step.TipIndex;
        for (int i = 0; i < TriesForStep && !IsWon && step.TipIndex == done && Top.id == step.roomId; i++)
        {
            if (Top.Hints.Target(name) is not { } target || !CanPress(target)) return;
            Press(target);
        }
    }

    static bool CanPress(BaseButton button) => button.IsWithinReach && Game.allCanClick;

    const int MostGestures = 3000; // no game takes a person even a tenth of this

    /// <summary>Solves the locks and games of the top view with their own buttons, in the order of the class.</summary>
    void Solve(RoomStep step, Manner manner, ISolvable? only = null)
    {
        var puzzles = Top.Puzzles.Where(puzzle => !puzzle.IsSolved && (only ?? puzzle) == puzzle).ToList();
        if (manner == Manner.Skips && only == null && (Top.Game != null || step.actions[step.TipIndex].type == TipAction.Type.PassGame))
        {
            Top.PassGame();
            Settle();
            return;
        }
        bool areCovered = puzzles.Count > 0 && Top.id == step.roomId && puzzles.TrueForAll(IsYetToCome); // by something that has fallen shut
        if (areCovered && Top.OpenerOf(puzzles[0].SolvingGestures.First().Button) is { } cover) Press(cover);
        foreach (var puzzle in puzzles)
        {
            if (!CanOpen(step.View!)) return; // solving a puzzle has closed the view
            GoTo(step.roomId);
            if (IsYetToCome(puzzle)) continue;
            if (guessed.Contains(puzzle) && (puzzle is not Lock shut || shut.Now.SequenceEqual(shut.Answer)))
                throw new LevelFault($"{Top.id}: {puzzle.GetType().Name} was set right before its clue was known, but doesn't open when the player returns with it");
            bool wasReady = puzzle is PuzzleGame { CanBeWon: true };
            int keysLeft = puzzle.IsForgetful ? puzzle.SolvingGestures.Take(MostGestures).Count() : 0; // leaving loses a half-typed code or a chosen piece
            foreach (var gesture in WayOf(puzzle))
            {
                if (gesture.Button.Panel != Top.Panel && gesture.When == null) GoTo(gesture.Button.Panel.Name); // something must be set in another view first
                if (manner == Manner.Backs) Uncover(gesture.Button, puzzle);
                var how = manner == Manner.Backs && (--keysLeft > 0 || gesture.When != null) ? Manner.Straight : manner; // half a song is lost as well
                Make(gesture, how);
                if (WasClosed(how) || IsWon) return;
                if (puzzle.IsSolved) break;
                if (gesture.When == null) GoTo(step.roomId);
                if (wasReady && puzzle is PuzzleGame { CanBeWon: false }) return; // on leaving, the player took along the item that the game needs
            }
            Settle();
        }
    }

    /// <summary>Undoes what happened while the player was away: a flap fell shut over the half-set lock, or the board was put away.</summary>
    void Uncover(BaseButton wanted, ISolvable puzzle)
    {
        if (puzzle is Lock)
        {
            var flap = puzzle.SolvingGestures.First().Button;
            if (flap != wanted && (!wanted.IsShown || Screen.instance.ButtonAt(wanted.Middle) == flap)) Press(flap);
        }
        else if (!wanted.IsShown && Top.OpenerOf(wanted) is { } away) Press(away);
    }

    static IEnumerable<Gesture> WayOf(ISolvable puzzle)
    {
        int made = 0;
        foreach (var gesture in puzzle.SolvingGestures)
        {
            if (++made > MostGestures) throw new LevelFault($"{Top.id}: the SolvingGestures of {puzzle.GetType().Name} never end");
            yield return gesture;
        }
    }

    /// <summary>True if the puzzle's first button is on a page that isn't open, for example on a screen.</summary>
    static bool IsYetToCome(ISolvable puzzle) =>
        puzzle.SolvingGestures.FirstOrDefault() is { When: null, Button: { IsWithinReach: false, Torch: null } button }
        && button.Panel == Top.Panel && MomentFor(button) == null;

    /// <param name="until">Ends the wait for the effects of the press.</param>
    public void Press(BaseButton button, Manner manner = Manner.Straight, Func<bool>? until = null)
    {
        if (button.Torch is BaseButton torch) Make(new(torch, [button.Middle + PlaceOn(torch) - torch.OnScreen]), Manner.Straight);
        Make(button, manner, until);
    }

    /// <returns>False if something else lies over the button.</returns>
    public bool TryToPress(BaseButton button)
    {
        try
        {
            Press(button);
            return true;
        }
        catch (LevelFault)
        {
            return false;
        }
    }

    void Make(Gesture gesture, Manner manner, Func<bool>? until = null)
    {
        Notice();
        if (Game.HasWindow) Back(); // close the options, which open when the player goes back in a room
        for (var whole = gesture.Button.Whole; whole?.IsElsewhere(gesture.Button) == true;)
            if (whole.CoverOf(gesture.Button) is { } cover) Press(cover);
            else Back();
        if (gesture.Button.Whole is { } thing && thing.WayTo(gesture.Button) != null) Make(new(thing, thing.PullTo(gesture.Button)), Manner.Straight);
        if (gesture.With is { } item) Choose(item);
        if ((gesture.When ?? MomentFor(gesture.Button)) is { } isRight) Wait(isRight);
        var place = gesture.At ?? PlaceOn(gesture.Button);
        while (run.Finger.IsSecond(place)) Pass();
        string where = $"{Top.id} {gesture.Button.Name} {Game.CurRoomSteps.Count(step => step.HasFinish)}";
        CheckPicture(gesture.Button);
        Pressed?.Invoke(gesture.Button);
        run.Finger.Press(place);
        Pass();
        foreach (var next in gesture.Path ?? [])
        {
            run.Finger.Move(place = next);
            Pass();
        }
        run.Finger.Release(place);
        Pass();
        if (GameManager.instance == null || Game.IsLeaving || manner == Manner.Closes && Game.IsWon) IsWon = true;
        else if (manner == Manner.Closes && closedAt.Add(where)) Close();
        else
        {
            if (manner == Manner.Backs) LevelChanger.instance.Current!.Back();
            if (gesture.When == null) Settle(until);
        }
    }

    /// <summary>An item must answer where the player sees it.</summary>
    static void CheckPicture(BaseButton button)
    {
        const float Least = .2f; // of the picture or of the area that answers, whichever is smaller
        const float Most = .2f; // of what the player sees of the picture may do something else
        var effects = Top.Presses.Where(press => press.Button == button).SelectMany(press => press.Row);
        foreach (var item in effects.OfType<Effects.Take>().Select(take => take.Picture))
        {
            if (item is not { IsShown: true } || item.Panel != button.Panel || item.Panel.AreaOf(item) is not { IsEmpty: false } seen) continue;
            var answers = button.Bounds;
            if (SizeOf(SKRect.Intersect(seen, answers)) < Least * Math.Min(SizeOf(seen), SizeOf(answers)))
                throw new LevelFault($"{button.Written}: {item.Name} is seen around {seen.MidX:0} {seen.MidY:0}, but {button.Name} answers around {answers.MidX:0} {answers.MidY:0}. Correct its hit.");
            var places = seen.Grid(9).ToList();
            var reached = (
                from at in places.Zip(item.Panel.SeenAtEach(places), (place, sight) => (Place: place, Seen: sight))
                where item.Includes(at.Seen)
                select Screen.instance.ButtonAt(item.Panel.ToScreen(at.Place)) ?? Top.Strays.ItemOf(at.Seen)).ToList();
            var others = reached.FindAll(other => other != button);
            if (others.Count > Most * reached.Count)
                throw new LevelFault($"{button.Written}: many presses on {item.Name} reach {others[0]?.Name ?? "nothing"}. "
                    + $"Let the hit of {button.Name} cover all of {item.Name}, and draw it later.");
        }

        static float SizeOf(SKRect area) => area.Width * area.Height;
    }

    /// <summary>The test for the right moment, if the button advances the walkthrough only then: <c>On(net, If(() => fish.IsNear, Do(2)))</c>.</summary>
    static Func<bool>? MomentFor(BaseButton? button)
    {
        bool IsDone(Effect effect) => Top.WalkthroughSteps.Find(step => !step.HasFinish) is { } step && Top.Walk.Advances(effect, step);
        var row = Top.Presses.Where(press => press.Button == button).SelectMany(press => press.Row).ToList();
        var tests = row.OfType<Effects.If>().Where(test => test.All.Any(IsDone)).ToList();
        return tests.Count == 0 || row.Exists(IsDone) ? null : () => tests.Exists(test => test.Test());
    }

    /// <summary>Waits for the right moment. False if nothing moves any more, or if it takes too long.</summary>
    bool Wait(Func<bool> isRight)
    {
        for (double start = run.Clock.Now; !isRight(); Pass())
            if (run.Clock.Now - start > LongestWait || double.IsPositiveInfinity(run.Clock.NextChange)) return false;
        return true;
    }

    bool wasClosed;

    void Close()
    {
        Enter();
        wasClosed = true;
    }

    bool WasClosed(Manner manner)
    {
        bool was = wasClosed;
        wasClosed = false;
        return was || manner == Manner.Backs && !Game.allCanClick;
    }

    /// <summary>A place where a press reaches this button, as near to its middle as possible, because pulls are measured from there.
    /// If others cover it, one that does the same will do.</summary>
    Vector2 PlaceOn(BaseButton button)
    {
        if (!Game.allCanClick) throw new LevelFault($"{Top.id}: input is shut");
        var places = button.Bounds.Grid(9).Select(button.Panel.ToScreen).OrderBy(place => Vector2.Distance(place, button.Middle));
        foreach (var place in places.Prepend(button.Middle))
            if (run.Screen.ButtonAt(place) == button) return place;
        var cover = run.Screen.ButtonAt(button.Middle);
        if (RowsOf(button) is { Count: > 0 } rows && rows.SequenceEqual(RowsOf(cover))) return button.Middle;
        throw new LevelFault($"{button.Panel.Name}: a press in the middle of {button.Name} reaches {cover?.Name ?? "nothing"}");

        static List<Effect> RowsOf(BaseButton? button) => [.. Top.Presses.Where(press => press.Button == button).SelectMany(press => press.Row)];
    }

    /// <summary>Selects an item in the bar, unless it is already selected.</summary>
    public void Choose(int item)
    {
        if (!Inventory.instance.checkCanUseToolById(item)) throw new LevelFault($"{Top.id}: item {item} is needed, but the player doesn't have it");
        if (Inventory.instance.selectItemId == item) return;
        string view = Top.id;
        Inventory.instance.chooseItem(item);
        Settle();
        if (Top.id != view) throw new LevelFault($"selecting item {item} closed the view {view}");
    }

    /// <summary>Goes to a view, using only the buttons that a player has.</summary>
    /// <param name="step">The step to do there. It may happen on arrival and lead the player on at once, because a lock has only waited for its clue.</param>
    /// <returns>False if the player isn't in the view at the end: the game was closed on the way, or the step has led the player on.</returns>
    public bool GoTo(string view, Manner manner = Manner.Straight, RoomStep? step = null)
    {
        int? done = step?.TipIndex;
        var to = Views.GetRoomPartById(view) ?? throw new LevelFault($"there is no view {view}");
        if (Game.HasWindow) Back(); // a picture that the last press opened
        for (int presses = 0; !IsWon && Top.id != view && step?.TipIndex == done; presses++)
        {
            if (presses > 20) throw new LevelFault($"no way leads from {Top.id} to {view}");
            if (to.IsWithin(Top))
            {
                var way = Top.Hints.WayTo(to) ?? throw new LevelFault(
                    $"{Top.Panel.File}: no way leads on to {view}. Draw the group Goto{Top.CloseUps.Find(to.IsWithin)!.id[(Top.id.Length + 1)..]}.");
                if (Top.Hints.ThingFor(way) is { } thing) Choose(thing);
                Press(CanPress(way) ? way : Top.OpenerOf(way) ?? way);
            }
            else if (Top.Hints.LeafTo(to) is { } leaf) Press(leaf);
            else if (to.IsToolWin && !Top.IsToolWin) OpenTool(to.Outermost.id);
            else if (!Top.IsRoom) Back();
            else Press(Views.WayToRoom(to.Outermost) ?? throw new LevelFault($"no way leads from {Top.id} to {view}"));
            if (WasClosed(manner)) return false;
        }
        return !IsWon && Top.id == view;
    }

    void OpenTool(string window)
    {
        int item = ToolData.instance.GetPopToolId(window);
        var slot = Inventory.instance.GetItemById(item) ?? throw new LevelFault($"{window}: the player has no item that opens it");
        Inventory.instance.centerItemById(item);
        Touch(slot.Middle);
        Settle();
    }

    void Touch(Vector2 place)
    {
        run.Finger.Press(place);
        Pass();
        run.Finger.Release(place);
    }

    /// <summary>Goes back one view.</summary>
    void Back()
    {
        Notice();
        LevelChanger.instance.Current!.Back();
        Settle();
    }

    /// <summary>Waits until the player has seen that a close-up has closed by itself. Until then, a press on the back button's place does nothing.</summary>
    void Notice()
    {
        while (Views.IsLate(run.Clock.Now)) Pass();
    }

    /// <summary>Closes all close-ups.</summary>
    public void GoHome()
    {
        while (!Top.IsRoom) Back();
    }
}
