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
}

/// <summary>Plays a level by its walkthrough, with a finger in a window that is not there.</summary>
public sealed class LevelPlayer : IDisposable
{
    const int LongestWait = 60, TriesForStep = 12;

    readonly string scene;
    readonly Func<bool> open;
    readonly Preferences saves = new();
    readonly HashSet<string> closedAt = [];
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
                Enter();
                if (Difference(before, LookNow()) is { } difference) throw new LevelFault($"after {Name(step)}: {difference}");
            }
            if (step.HasFinish) StepDone?.Invoke(step);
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
                case TipAction.Type.UsageMethod: Solve(step, manner == Manner.Skips ? Manner.Straight : manner); break; // nobody pays for it
            }
            if (WasClosed(manner) || Game.Views.CurrentRoomPart?.id != step.roomId || step.TipIndex == done) return;
        }
    }

    // ---- what a hand does

    void Tap(RoomStep step, string name, Manner manner)
    {
        var target = Top.Target(name) ?? throw new LevelFault($"{Name(step)}: {Top.id} has no button '{name}'");
        if (target is not { IsShown: true, CanClick: true }) target = OpenerOf(target) ?? throw new LevelFault($"{Name(step)}: {target.Name} cannot be pressed, and nothing in {Top.id} brings it");
        Press(target, manner);
    }

    /// <summary>Solves what the view holds with its own buttons: first all that is there, in the order of the class.</summary>
    void Solve(RoomStep step, Manner manner)
    {
        var puzzles = Top.Puzzles.Where(puzzle => !puzzle.IsSolved).ToList();
        if (manner == Manner.Skips && (Top.Game != null || step.actions[step.TipIndex].type == TipAction.Type.PassGame))
        {
            Top.PassGame();
            Settle();
            return;
        }
        foreach (var puzzle in puzzles)
        {
            if (!CanOpen(Views.GetRoomPartById(step.roomId)!)) return; // what was solved has shut the view
            GoTo(step.roomId);
            int keysLeft = puzzle is Keys ? puzzle.Way.Count() : 0; // a code that is left half typed is forgotten
            foreach (var gesture in puzzle.Way)
            {
                Make(gesture, --keysLeft > 0 && manner == Manner.Backs ? Manner.Straight : manner);
                if (WasClosed(manner) || IsWon) return;
                if (puzzle.IsSolved) break;
                GoTo(step.roomId);
            }
        }
    }

    public void Press(BaseButton button, Manner manner = Manner.Straight)
    {
        if (button.Torch is BaseButton torch) Make(new(torch, [button.Middle + PlaceOn(torch) - torch.OnScreen]), Manner.Straight);
        Make(button, manner);
    }

    void Make(Gesture gesture, Manner manner)
    {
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
            Settle();
        }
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

    /// <summary>A drawer before its content: no hint names it, but what it does shows the button.</summary>
    static BaseButton? OpenerOf(BaseButton hidden) => Top.Presses.Where(press => press.Button is { IsShown: true, CanClick: true })
        .FirstOrDefault(press => !press.Row.Any(effect => effect is Effects.Needs or Effects.Take)
            && press.Row.SelectMany(effect => effect is Effects.Do play ? play.ViewFrom(Top).SavedSteps[play.Step].Row : [effect]).SelectMany(effect => effect.All)
                .Any(effect => effect is Effects.Show show && show.Things.Any(thing => IsIn(hidden, thing)) || effect is Effects.Enable enable && enable.Buttons.Contains(hidden)
                    || effect is Effects.Toggle toggle && toggle.Things.Any(thing => IsIn(hidden, thing) || WaitsFor(hidden, thing)))).Button;

    /// <summary>It lies in a group that is there after a clip.</summary>
    static bool WaitsFor(SceneObject? hidden, SceneObject clip) => hidden != null && (hidden.Says("after") == $"{clip.Panel.Name}.{clip.Name}" || WaitsFor(hidden.Parent, clip));

    static bool IsIn(SceneObject? thing, SceneObject around) => thing != null && (thing == around || IsIn(thing.Parent, around));

    /// <summary>Walks to a view through the buttons that a player has.</summary>
    /// <returns>False if the game was closed on the way.</returns>
    public bool GoTo(string view, Manner manner = Manner.Straight)
    {
        for (int presses = 0; Top.id != view; presses++)
        {
            if (presses > 20) throw new LevelFault($"no way leads from {Top.id} to {view}");
            if (view.StartsWith(Top.id + "_"))
            {
                int number = int.Parse(view[(Top.id.Length + 1)..].Split('_')[0]);
                var way = Top.gotoButtons.ElementAtOrDefault(number) ?? RowTo(view) ?? throw new LevelFault($"{Top.Panel.File}: no way leads on to {view}. Draw the group Goto{number}.");
                Press(way is { IsShown: true, CanClick: true } ? way : OpenerOf(way) ?? way);
            }
            else if (view.StartsWith("tool_") && !Top.IsToolWin) OpenTool(string.Join('_', view.Split('_').Take(2)));
            else if (!Top.IsRoom) Back();
            else Press(Views.WayToRoom(view.Split('_')[0]) ?? throw new LevelFault($"no way leads from {Top.id} to {view}"));
            if (WasClosed(manner)) return false;
        }
        return true;
    }

    /// <summary>A button whose row leads on to a view that has no way of its own.</summary>
    static BaseButton? RowTo(string view) => Top.Presses.FirstOrDefault(press => press.Button is { IsShown: true, CanClick: true }
        && press.Row.SelectMany(effect => effect.All).OfType<Effects.Open>().Any(effect => $"{view}_".StartsWith($"{effect.To.id}_"))).Button;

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
            foreach (var (button, row) in part.Presses.Where(press => press.Button.CanClick && IsActive(press.Button) && !press.Row.SelectMany(effect => effect.All).Any(effect => part.Steps.Exists(step => part.Advances(effect, step)))))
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

    /// <summary>Lets time pass until nothing moves and nobody speaks.</summary>
    public void Settle()
    {
        do
        {
            double start = run.Clock.Now;
            do Pass();
            while (run.Clock.IsBusy && run.Clock.Now - start < LongestWait && GameManager.instance is not { IsLeaving: true });
        }
        while (AnswerGuide());
        if (GameManager.instance is { IsLeaving: true } or null) IsWon = true;
        else if (!Game.allCanClick) throw new LevelFault($"{Views.CurrentRoomPart?.id}: input stays shut");
    }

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
