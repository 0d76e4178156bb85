using System.Numerics;
using static Latchlight.Workshop.LevelLook;

namespace Latchlight.Workshop;

/// <summary>A level cannot be played as it should be: where, and what is wrong.</summary>
public sealed class LevelFault(string message) : Exception(message);

/// <summary>What the player does besides the walkthrough.</summary>
public enum Manner
{
    Straight,
    /// <summary>Leaves the level after every step and comes back.</summary>
    Reenters,
    /// <summary>Closes the game in the middle of what every press starts.</summary>
    Closes,
    /// <summary>Goes back right after every press.</summary>
    Backs,
    /// <summary>Does all that is not needed as soon as it can be done.</summary>
    OptionalFirst,
    /// <summary>Pays to skip every mini-game.</summary>
    Skips,
    /// <summary>Knows nothing, and does only what the hint lamp shows.</summary>
    ByLamp,
}

/// <summary>Plays a level by its walkthrough, with a finger in a window that is not there.</summary>
public sealed partial class LevelPlayer : IDisposable
{
    const int LongestWait = 60, TriesForStep = 12;

    readonly string scene;
    readonly Func<bool> open;
    readonly Preferences saves = new();
    readonly HashSet<string> closedAt = [], opened = [], restless = [];
    readonly bool isGuided;
    readonly int seed;
    Run run;

    /// <param name="open">Opens it, if it is in no chapter.</param>
    /// <param name="isGuided">The first level of a chapter offers a guide: let it lead.</param>
    /// <param name="seed">Another one brings another player's codes and boards.</param>
    public LevelPlayer(string scene, Func<bool>? open = null, bool isGuided = false, int seed = 1)
    {
        (this.scene, this.open, this.isGuided, this.seed) = (scene, open ?? (() => Opening.Level(scene)), isGuided, seed);
        run = new Run(saves, seed);
        Enter();
    }

    static GameManager Game => GameManager.instance ?? throw new LevelFault("the level was left");
    static RoomManager Views => Game.Views;
    static RoomPart Top => Views.CurrentRoomPart!;

    /// <summary>The level was left through its exit.</summary>
    public bool IsWon { get; private set; }

    /// <summary>Called after each step of the walkthrough.</summary>
    public Action<RoomStep>? StepDone { get; set; }

    /// <summary>Called after each moment of the game's time.</summary>
    public Action<Run>? Passed { get; set; }

    /// <summary>Opens the level, from where it was left.</summary>
    public void Enter()
    {
        run.Dispose();
        run = new Run(saves, seed);
        if (!open()) throw new LevelFault($"there is no level {scene}");
        Settle();
        if (GameManager.instance == null) throw new LevelFault($"{scene} does not open");
        while (LevelChanger.instance.Current!.HasWindow) Back(); // it may ask for a rating first
    }

    public void Dispose() => run.Dispose();

    /// <summary>From the beginning to the exit.</summary>
    public void Play(Manner manner)
    {
        if (manner == Manner.ByLamp) PlayByLamp();
        int tries = 0, closed = 0, last = -1;
        while (!IsWon)
        {
            var step = Game.CurRoomSteps.Find(step => !step.HasFinish) ?? throw new LevelFault("all steps are finished, but the exit does not open");
            tries = step.stepIndex == last && closed == closedAt.Count ? tries + 1 : 0; // a board begins anew each time
            closed = closedAt.Count;
            if (tries > TriesForStep) throw new LevelFault($"{Name(step)}: it was done, but does not finish{ShutLocks(step)}");
            last = step.stepIndex;
            if (manner == Manner.OptionalFirst) DoOptional();
            Do(step, manner);
            if (IsWon) break;
            if (manner == Manner.Reenters)
            {
                GoHome(); // as leaving does: some things go back when their view is closed
                var before = LookNow();
                if (run.Clock.NextChange == 0) FindRestless(before, moments: 10);
                Enter();
                if (ChangeSince(before) is { } difference) throw new LevelFault($"after {Name(step)}: {difference}");
            }
            if (step.HasFinish) StepDone?.Invoke(step);
        }
    }

    /// <summary>What looks otherwise than before the level was entered again. What never rests may stand anywhere.</summary>
    string? ChangeSince(Dictionary<string, string> before)
    {
        var after = LookNow();
        if (Difference(before, after, restless) != null) FindRestless(after, moments: 300);
        return Difference(before, after, restless);
    }

    void FindRestless(Dictionary<string, string> look, int moments)
    {
        const int Often = 10;
        for (int i = 1; i <= moments; i++)
        {
            Pass();
            if (i % Often == 0) restless.UnionWith(LookNow().Where(thing => look.GetValueOrDefault(thing.Key) != thing.Value).Select(thing => thing.Key));
        }
    }

    void Do(RoomStep step, Manner manner)
    {
        if (!GoTo(step.roomId, manner)) return;
        while (!step.HasFinish && !IsWon)
        {
            int done = step.TipIndex;
            var action = step.actions.Skip(done).SkipWhile(Top.IsLook).FirstOrDefault() ?? step.actions[done];
            switch (action.type)
            {
                case TipAction.Type.Click when action.clickTarget != null: Tap(step, action.clickTarget, manner); break;
                case TipAction.Type.UseItem when action.toolTarget != null:
                    Choose(action.toolId);
                    Tap(step, action.toolTarget, manner);
                    break;
                case TipAction.Type.PassGame or TipAction.Type.GameInfo: Solve(step, manner); break;
                case TipAction.Type.UsageMethod when Top.Locks.FirstOrDefault(shut => !shut.IsSolved && shut.Row.Flattened().Any(effect => Top.Advances(effect, step))) is { } shut: Solve(step, manner, shut); break;
                case TipAction.Type.UsageMethod: AskLamp(); break;
                default: // names no button: if it is not enough to be here, what finishes it is pressed
                    var (button, row) = Top.PressFor(step);
                    if (row?.OfType<Effects.Needs>().FirstOrDefault() is { } needs) Choose(needs.Item);
                    if (button != null) Press(button, manner);
                    break;
            }
            if (WasClosed(manner) || Game.Views.CurrentRoomPart?.id != step.roomId || step.TipIndex == done) return;
        }
    }

    // ---- what a hand does

    void Tap(RoomStep step, string name, Manner manner)
    {
        var target = Top.Target(name) ?? throw new LevelFault($"{Name(step)}: {Top.id} has no button '{name}'");
        if (!CanPress(target))
        {
            if (Top.OpenerOf(target) is { } opener)
            {
                if (opened.Add($"{step.stepIndex} {name}"))
                {
                    Press(opener, manner);
                    return;
                }
                Press(opener, until: () => CanPress(target)); // it is there for a moment only
            }
            else if (!Wait(() => CanPress(target))) throw new LevelFault($"{Name(step)}: {target.Name} cannot be pressed, and nothing in {Top.id} brings it");
        }
        Press(target, manner);
    }

    static bool CanPress(BaseButton button) => button.IsWithinReach && Game.allCanClick;

    /// <summary>Solves what the view holds with its own buttons: first all that is there, in the order of the class.</summary>
    void Solve(RoomStep step, Manner manner, ISolvable? only = null)
    {
        var puzzles = Top.Puzzles.Where(puzzle => !puzzle.IsSolved && (only ?? puzzle) == puzzle).ToList();
        if (manner == Manner.Skips && only == null && (Top.Game != null || step.actions[step.TipIndex].type == TipAction.Type.PassGame))
        {
            Top.PassGame();
            Settle();
            return;
        }
        foreach (var puzzle in puzzles)
        {
            if (!CanOpen(Views.GetRoomPartById(step.roomId)!)) return; // what was solved has shut the view
            GoTo(step.roomId);
            int keysLeft = puzzle.IsForgetful ? puzzle.Way.Count() : 0; // a code that is left half typed is gone
            foreach (var gesture in puzzle.Way)
            {
                var how = manner == Manner.Backs && (--keysLeft > 0 || gesture.When != null) ? Manner.Straight : manner; // and so is half a song
                Make(gesture, how);
                if (WasClosed(how) || IsWon) return;
                if (puzzle.IsSolved) break;
                if (gesture.When == null) GoTo(step.roomId);
            }
            Settle();
        }
    }

    /// <param name="until">Ends the wait for what it sets off.</param>
    public void Press(BaseButton button, Manner manner = Manner.Straight, Func<bool>? until = null)
    {
        if (button.Torch is BaseButton torch) Make(new(torch, [button.Middle + PlaceOn(torch) - torch.OnScreen]), Manner.Straight);
        Make(button, manner, until);
    }

    void Make(Gesture gesture, Manner manner, Func<bool>? until = null)
    {
        if ((gesture.When ?? MomentFor(gesture.Button)) is { } isRight) Wait(isRight);
        var place = PlaceOn(gesture.Button);
        while (run.Finger.IsSecond(place)) Pass();
        string where = $"{Top.id} {gesture.Button.Name} {Game.CurRoomSteps.Count(step => step.HasFinish)}";
        run.Finger.Press(place);
        Pass();
        foreach (var next in gesture.Way ?? [])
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

    /// <summary>A step of the walkthrough that is only done at the right moment: <c>On(net, If(() => fish.IsNear, Do(2)))</c>.</summary>
    static Func<bool>? MomentFor(BaseButton? button)
    {
        bool IsDone(Effect effect) => Top.Steps.Find(step => !step.HasFinish) is { } step && Top.Advances(effect, step);
        var row = Top.Presses.Where(press => press.Button == button).SelectMany(press => press.Row).ToList();
        var tests = row.OfType<Effects.If>().Where(test => test.All.Any(IsDone)).ToList();
        return tests.Count == 0 || row.Exists(IsDone) ? null : () => tests.Exists(test => test.Test());
    }

    /// <summary>Waits for the right moment, as long as anything moves.</summary>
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

    /// <summary>A place where this button answers and no other.</summary>
    Vector2 PlaceOn(BaseButton button)
    {
        if (!Game.allCanClick) throw new LevelFault($"{Top.id}: input is shut");
        var bounds = button.Bounds;
        if (run.Screen.ButtonAt(button.Middle) == button) return button.Middle;
        const int Steps = 9;
        for (int i = 1; i < Steps * Steps; i++)
        {
            var place = button.Panel.ToScreen(new(bounds.Left + bounds.Width * (i % Steps + .5f) / Steps, bounds.Top + bounds.Height * (i / Steps + .5f) / Steps));
            if (run.Screen.ButtonAt(place) == button) return place;
        }
        throw new LevelFault($"{button.Panel.Name}: {run.Screen.ButtonAt(button.Middle)?.Name ?? "nothing"} answers in the middle of {button.Name}");
    }

    /// <summary>Chooses a thing in the bar, if it is not chosen already.</summary>
    public void Choose(int item)
    {
        if (!Inventory.instance.checkCanUseToolById(item)) throw new LevelFault($"{Top.id}: item {item} is needed, but not held");
        if (Inventory.instance.selectItemId == item) return;
        string view = Top.id;
        Inventory.instance.chooseItem(item);
        Settle();
        if (Top.id != view) throw new LevelFault($"choosing item {item} left the view {view}");
    }

    /// <summary>Walks to a view through the buttons that a player has.</summary>
    /// <returns>False if the game was closed on the way.</returns>
    public bool GoTo(string view, Manner manner = Manner.Straight)
    {
        for (int presses = 0; Top.id != view; presses++)
        {
            if (presses > 20) throw new LevelFault($"no way leads from {Top.id} to {view}");
            if (view.StartsWith(Top.id + "_"))
            {
                var way = Top.WayTo(view) ?? throw new LevelFault($"{Top.Panel.File}: no way leads on to {view}. Draw the group Goto{view[(Top.id.Length + 1)..].Split('_')[0]}.");
                Press(CanPress(way) ? way : Top.OpenerOf(way) ?? way);
            }
            else if (view.StartsWith("tool_") && !Top.IsToolWin) OpenTool(string.Join('_', view.Split('_').Take(2)));
            else if (!Top.IsRoom) Back();
            else Press(Views.WayToRoom(view.Split('_')[0]) ?? throw new LevelFault($"no way leads from {Top.id} to {view}"));
            if (WasClosed(manner)) return false;
        }
        return true;
    }

    void OpenTool(string window)
    {
        int item = ToolData.instance.GetPopToolId(window);
        var slot = Inventory.instance.GetItemById(item) ?? throw new LevelFault($"{window}: no item that opens it is held");
        Inventory.instance.centerItemById(item);
        run.Finger.Press(slot.Middle);
        Pass();
        run.Finger.Release(slot.Middle);
        Settle();
    }

    void Back()
    {
        LevelChanger.instance.Current!.Back();
        Settle();
    }

    /// <summary>Closes all close-ups.</summary>
    public void GoHome()
    {
        while (!Top.IsRoom) Back();
    }

    void DoOptional()
    {
        foreach (var part in Views.Parts.Where(CanOpen).ToList())
        {
            // Uses of an item that no hint asks for: the road must still have enough of them.
            foreach (var (button, row) in part.Presses.Where(press => press.Button.CanClick && IsActive(press.Button) && !press.Row.Flattened().Any(effect => part.Steps.Exists(step => part.Advances(effect, step)))))
                if (row.OfType<Effects.Needs>().FirstOrDefault() is { } needs && Inventory.instance.checkCanUseToolById(needs.Item))
                {
                    GoTo(part.id);
                    Choose(needs.Item);
                    Press(button);
                }
            foreach (var star in part.Panel.Objects.OfType<GetStarsButtonV2>().Where(star => star is { Active: true, CanClick: true }).ToList())
            {
                int? item = part.Presses.Where(press => press.Button == star).SelectMany(press => press.Row).OfType<Effects.Needs>().FirstOrDefault()?.Item;
                if (item is { } missing && !Inventory.instance.checkCanUseToolById(missing)) continue;
                GoTo(part.id);
                if (item is { } needed) Choose(needed);
                if (star.IsShown) Press(star);
            }
        }
    }

    void Pass()
    {
        run.Advance(Clock.Frame);
        Passed?.Invoke(run);
    }

    /// <summary>Lets time pass until nothing moves but what always does, and nobody speaks.</summary>
    public void Settle(Func<bool>? until = null)
    {
        do
        {
            double start = run.Clock.Now;
            do
            {
                Pass();
                if (until?.Invoke() == true) return;
            }
            while ((run.Clock.IsBusy || IsShut && !double.IsPositiveInfinity(run.Clock.NextChange)) && run.Clock.Now - start < LongestWait && GameManager.instance is not { IsLeaving: true });
        }
        while (AnswerGuide());
        if (GameManager.instance is { IsLeaving: true } or null) IsWon = true;
        else if (IsShut) throw new LevelFault($"{Views.CurrentRoomPart?.id}: input stays shut");
    }

    static bool IsShut => GameManager.instance is { IsLeaving: false, HasWindow: false, allCanClick: false };

    bool AnswerGuide()
    {
        if (GameManager.instance is not { IsLeaving: false } game || game.Answer(isGuided) is not { } button) return false;
        run.Finger.Press(button.Middle);
        Pass();
        run.Finger.Release(button.Middle);
        return true;
    }

    static string ShutLocks(RoomStep step) => string.Concat(Views.GetRoomPartById(step.roomId)!.Locks.Where(shut => !shut.IsSolved)
        .Select(shut => $"; the lock stands on {string.Join(' ', shut.Now)} and does not open, its answer is {string.Join(' ', shut.Answer)}"));

    static string Name(RoomStep step) => $"step {step.stepIndex} in {step.roomId} ({string.Join(", ", step.actions.Select(action => $"{action.type} {action.gameInfo ?? action.clickTarget}"))})";
}
