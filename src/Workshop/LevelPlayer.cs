using static Latchlight.Workshop.LevelLook;

namespace Latchlight.Workshop;

/// <summary>A fault that appears when the level is played. The message says where it is and what is wrong.</summary>
public sealed class LevelFault(string message) : Exception(message);

/// <summary>How the automatic player plays.</summary>
public enum Manner
{
    Straight,
    /// <summary>Leaves the level after every step and returns.</summary>
    Reenters,
    /// <summary>Closes the game right after every press, while its effects still run.</summary>
    Closes,
    /// <summary>Goes back right after every press.</summary>
    Backs,
    /// <summary>Does everything optional as soon as possible, and sets locks before their clue is known. Locks that wait for the clue must stay shut.
    /// The others open.</summary>
    OptionalFirst,
    /// <summary>Plays the level again with its star already found, and skips every mini-game.</summary>
    Skips,
    /// <summary>Knows nothing, and does only what the hint lamp shows.</summary>
    ByLamp,
    /// <summary>Knows the answers from an earlier game. Opens everything that opens without a clue, and asks the hint lamp for the rest.</summary>
    Remembers,
}

/// <summary>Plays a level by its walkthrough, with a finger in an invisible window.</summary>
public sealed partial class LevelPlayer : IDisposable
{
    const int LongestWait = 60, TriesForStep = 12;

    readonly string scene;
    readonly Func<bool> open;
    readonly Preferences saves = new();
    readonly HashSet<string> closedAt = []; // presses after which the game was closed
    readonly HashSet<string> opened = []; // hidden targets that were uncovered
    readonly HashSet<string> restless = []; // objects that never rest
    readonly HashSet<ISolvable> tried = []; // puzzles tried before their clue
    readonly HashSet<ISolvable> guessed = []; // tried puzzles that now wait for their clue
    readonly bool isGuided;
    readonly int seed;
    GameRun run;

    /// <param name="open">Opens the level, if it isn't part of a chapter.</param>
    /// <param name="isGuided">Accepts the guide that the first level of a chapter offers.</param>
    /// <param name="seed">Another number gives another player's codes and boards.</param>
    /// <param name="hasStar">The player found the hidden star in an earlier game.</param>
    public LevelPlayer(string scene, Func<bool>? open = null, bool isGuided = false, int seed = 1, bool hasStar = false)
    {
        (this.scene, this.open, this.isGuided, this.seed) = (scene, open ?? (() => Opening.Level(scene)), isGuided, seed);
        run = new GameRun(saves, seed);
        Enter();
        if (!hasStar) return;
        StarData.Add(QVData.instance.curLevel);
        Enter();
    }

    static GameManager Game => GameManager.instance ?? throw new LevelFault("the level was left");
    static RoomManager Views => Game.Views;
    static RoomPart Top => Views.CurrentRoomPart!;
    static IEnumerable<RoomStep> StepsLeft => Game.CurRoomSteps.Where(step => !step.HasFinish && !IsPast(step));

    static bool IsPast(RoomStep step) => TipsStepManager.IsGone(step) && (TipsStepManager.IsMissed(step) || IsAhead);

    /// <summary>True if something was opened before its clue was read. The steps that lead to the clue may then be gone, and the exit may be open.</summary>
    static bool IsAhead => Views.Parts.SelectMany(part => part.Puzzles).Any(puzzle => puzzle.IsSolved && !puzzle.IsTold);

    static NextButton? Exit => Views.Parts.SelectMany(part => part.Panel.Objects).OfType<NextButton>().FirstOrDefault(exit => exit.IsWithinReach);

    /// <summary>True if the player has set locks or games before their clue, since the level was last entered.</summary>
    public bool HasGuessed => guessed.Count > 0;

    /// <summary>True once the player has left the level through its exit.</summary>
    public bool IsWon { get; private set; }

    /// <summary>Called after each step of the walkthrough.</summary>
    public Action<RoomStep>? StepDone { get; set; }

    /// <summary>Called before each press.</summary>
    public Action<BaseButton>? Pressed { get; set; }

    /// <summary>Called after each frame of the game's time.</summary>
    public Action<GameRun>? Passed { get; set; }

    /// <summary>Opens the level as the player left it.</summary>
    public void Enter()
    {
        run.Dispose();
        run = new GameRun(saves, seed);
        tried.Clear();
        guessed.Clear();
        if (!open()) throw new LevelFault($"there is no level {scene}");
        Settle();
        if (GameManager.instance == null) throw new LevelFault($"{scene} doesn't open");
        CloseWindows();
    }

    public void Dispose() => run.Dispose();

    /// <summary>Waits through the praise after a won level, until the next level or another scene is open.</summary>
    /// <returns>The scene that is then open.</returns>
    public Scene GoOn()
    {
        var won = GameManager.instance?.Views.CurrentRoomName;
        foreach (var known in (HashSet<string>[])[closedAt, opened, restless]) known.Clear();
        for (double start = run.Clock.Now; IsOnTheWay() && run.Clock.Now - start < LongestWait;) Pass();
        if (IsWon = GameManager.instance == null) return LevelChanger.instance.Current!;
        Settle();
        CloseWindows();
        return Game;

        bool IsOnTheWay() => GameManager.instance is { } game && (game.IsLeaving || game.Views.IsLoading || game.Views.CurrentRoomName == won);
    }

    // The game may ask for a rating after a level.
    void CloseWindows()
    {
        while (LevelChanger.instance.Current!.HasWindow) Back();
    }

    /// <summary>Plays the level from the beginning to the exit.</summary>
    public void Play(Manner manner)
    {
        if (manner is Manner.ByLamp or Manner.Remembers) PlayByLamp(manner);
        int tries = 0, closed = 0, last = -1, most = -1;
        while (!IsWon)
        {
            if (manner == Manner.OptionalFirst)
            {
                DoOptional();
                Guess();
                if (!IsWon && IsAhead && Exit is { } open && TryToGo(open.Panel.Name)) Press(open);
                if (IsWon) break;
            }
            if (!StepsLeft.Any() && Game.IsWon && !Top.IsRoom)
            {
                GoHome(); // the level waits there with its end
                continue;
            }
            var step = StepsLeft.FirstOrDefault() ?? throw new LevelFault(Exit is { } exit
                ? $"all steps are finished, but none of them leaves the level. The last one must be Step(\"{exit.Panel.Name}\", Click(\"{exit.Name}\"))"
                : "all steps are finished, but the exit doesn't open");
            bool hasRestarted = closed != closedAt.Count; // boards start over then, so that doesn't count as a try
            tries = step.stepIndex == last && !hasRestarted ? tries + 1 : 0;
            closed = closedAt.Count;
            if (tries > TriesForStep) throw new LevelFault($"{Name(step)}: the player did it, but it doesn't finish{ShutLocks(step)}{PartsOf(step)}");
            last = step.stepIndex;
            Do(step, manner, isAgain: tries > 0);
            if (IsWon) break;
            bool isStarTaken = !QVData.instance.GetLevelStarIsHave();
            if (isStarTaken && Views.Parts.FirstOrDefault(part => part.Panel.Objects.Any(thing => thing is GetStarsButtonV2 { Visible: true })) is { } part)
                throw new LevelFault($"after {Name(step)}: {part.id} shows its star again, although the player has already found it. Write If(() => !StarIsTaken(), Show(…))");
            if (manner == Manner.Reenters && tries == 0 && Done > most) // if leaving has undone something, the next step follows at once
            {
                most = Done;
                GoHome(); // leaving the level closes all views, and some objects go back then
                var before = LookNow();
                var solved = SolvedNow();
                if (run.Clock.NextChange == 0) FindRestless(before, moments: 10);
                Enter();
                if (ChangeSince(before) is { } difference) throw new LevelFault($"after {Name(step)}: {LostWin(difference, solved) ?? difference}");
            }
            if (step.HasFinish) StepDone?.Invoke(step);
        }
    }

    /// <summary>What looks different since the level was entered again. Objects that never rest may look different.</summary>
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

    /// <param name="isAgain">The step was tried before.
    /// If a pile of papers is put back whenever the player leaves, the player now turns it over in one go.</param>
    void Do(RoomStep step, Manner manner, bool isAgain)
    {
        if (!GoTo(step.roomId, manner, step)) return;
        // Something may have gone back while the player was away, or must be fetched again in the middle of a step.
        while (!step.HasFinish && !IsWon && !StepsLeft.Any(earlier => earlier.stepIndex < step.stepIndex))
        {
            int done = step.TipIndex;
            var action = step.actions.Skip(done).SkipWhile(Top.Walk.IsLook).FirstOrDefault() ?? step.actions[done];
            switch (action.type)
            {
                case TipAction.Type.Click when action.clickTarget != null:
                    Tap(step, action.clickTarget, isAgain ? Manner.Straight : manner);
                    if (isAgain && step.TipIndex == done) PressOn(step, action.clickTarget);
                    break;
                case TipAction.Type.UseItem when action.toolTarget != null:
                    if (Inventory.instance.checkCanUseToolById(action.toolId) || NeedsItem(action.toolTarget)) Choose(action.toolId);
                    Tap(step, action.toolTarget, isAgain ? Manner.Straight : manner);
                    break;
                case TipAction.Type.PassGame or TipAction.Type.GameInfo: Solve(step, manner); break;
                case TipAction.Type.UsageMethod when LockFor(step) is { } shut: Solve(step, manner, shut); break;
                case TipAction.Type.UsageMethod: AskLamp(); break;
                default: // names no button: if looking isn't enough, press whatever finishes the step
                    if (Top.Hints.PressFor(step) is not { } press) break;
                    if (press.Item is { } item) Choose(item);
                    Press(press.Button, manner);
                    break;
            }
            if (WasClosed(manner) || Game.Views.CurrentRoomPart?.id != step.roomId || step.TipIndex == done) return;
        }
    }

    /// <summary>False for a button that a bare hand can press, too. The walkthrough may then name an item that is used up by now (<c>Elmaq_27</c>).</summary>
    static bool NeedsItem(string target) => Top.Presses.Any(press => press.Button == Top.Hints.Target(target) && press.Item != null);

    static Lock? LockFor(RoomStep step) => Top.Locks.FirstOrDefault(shut => !shut.IsSolved && !IsYetToCome(shut) && Advances(shut.Row, step));

    static bool Advances(Effect[] row, RoomStep step) => row.Flattened().Any(effect => step.View!.Walk.Advances(effect, step));

    /// <summary>True if no step of the view waits for what this row does.</summary>
    internal static bool IsOptional(RoomPart part, Effect[] row) => !part.WalkthroughSteps.Exists(step => Advances(row, step));

    void DoOptional()
    {
        foreach (var part in Views.Parts.Where(CanOpen).ToList())
        {
            // These uses of an item aren't part of any hint. The walkthrough must still have enough of the item afterwards.
            foreach (var press in part.Presses.Where(press => press.Button.CanClick && IsActive(press.Button) && IsOptional(part, press.Row)))
                if (press.Item is { } item && Inventory.instance.checkCanUseToolById(item))
                {
                    GoTo(part.id);
                    Choose(item);
                    Press(press.Button);
                }
            foreach (var star in part.Panel.Objects.OfType<GetStarsButtonV2>().Where(star => star is { Visible: true, CanClick: true }).ToList())
            {
                int? item = part.Hints.ThingFor(star);
                if (item is { } missing && !Inventory.instance.checkCanUseToolById(missing)) continue;
                GoTo(part.id);
                if (item is { } needed) Choose(needed);
                if (star.IsShown) Press(star);
            }
        }
    }

    /// <summary>Solves puzzles before the player has their clue.
    /// Those that wait for the clue must stay shut, and open when the player returns with it.</summary>
    /// <param name="isSure">Only solves puzzles that need no clue.</param>
    void Guess(bool isSure = false)
    {
        var early = from part in Views.Parts
                    where !part.IsRoom && part.IsWithin(Views.Room) && CanOpen(part)
                    from puzzle in part.Puzzles.DistinctBy(puzzle => puzzle is Lock shut ? shut.Now : (object)puzzle) // several codes on one lock count once
                    where IsTooEarly(puzzle) && (puzzle.MayBeGuessed ? !tried.Contains(puzzle) : !isSure && tried.Add(puzzle))
                    select (part, puzzle);
        foreach (var (part, puzzle) in early.ToList())
        {
            if (!TryToGo(part.id) || !IsTooEarly(puzzle)) continue;
            var way = puzzle.SolvingGestures.Take(MostGestures).ToList(); // the gestures of some puzzles never end unless the player makes progress
            if (way.Count == 0 || !way.TrueForAll(IsAtHand)) continue;
            (puzzle.MayBeGuessed ? tried : guessed).Add(puzzle);
            foreach (var gesture in WayOf(puzzle))
            {
                Make(gesture, Manner.Straight);
                if (IsWon) return;
                if (puzzle.IsSolved) break;
            }
            if (puzzle.IsSolved && !puzzle.MayBeGuessed) throw new LevelFault($"{part.id}: {puzzle.GetType().Name} opens without its clue");
        }

        bool IsAtHand(Gesture gesture) =>
            gesture is { When: null, With: null, Button: var button } && CanPress(button) && run.Screen.ButtonAt(button.Middle) == button;
    }

    /// <returns>False if something still blocks the way.</returns>
    public bool TryToGo(string view)
    {
        try
        {
            return GoTo(view);
        }
        catch (LevelFault)
        {
            return false;
        }
    }

    static bool IsTooEarly(ISolvable puzzle) => !puzzle.IsSolved && !puzzle.IsTold;

    /// <summary>True if the level has locks or games with a clue that players who know the answer don't need.</summary>
    public static bool CanRemember => Views.Parts.SelectMany(part => part.Puzzles).Any(puzzle => puzzle.MayBeGuessed && puzzle.Clues.Any());

    void Pass()
    {
        run.Advance(Clock.Frame);
        Passed?.Invoke(run);
    }

    /// <summary>Lets time pass until nobody speaks and nothing moves, except for what always moves.</summary>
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
            while (GoesOn() && run.Clock.Now - start < LongestWait && GameManager.instance is not { IsLeaving: true });
        }
        while (AnswerGuide());
        if (GameManager.instance is { IsLeaving: true } or null) IsWon = true;
        else if (IsShut) throw new LevelFault($"{Views.CurrentRoomPart?.id}: input stays shut");

        bool GoesOn() => run.Clock.IsBusy || IsShut && !double.IsPositiveInfinity(run.Clock.NextChange);
    }

    static bool IsShut => GameManager.instance is { IsLeaving: false, HasWindow: false, allCanClick: false };

    bool AnswerGuide()
    {
        if (GameManager.instance is not { IsLeaving: false } game || game.Answer(isGuided) is not { } button) return false;
        Touch(button.Middle);
        return true;
    }

    static string ShutLocks(RoomStep step) => string.Concat(step.View!.Locks.Where(shut => !shut.IsSolved).Select(shut =>
        !shut.MayBeGuessed && IsTooEarly(shut)
            ? $"; the lock waits for the clue {string.Join(" and ", shut.Clues)}, which an earlier step must find"
            : $"; the lock is set to {string.Join(' ', shut.Now)} and doesn't open. Its answer is {string.Join(' ', shut.Answer)}"));

    /// <summary>What to write if several rows, or another view, do parts of a step.</summary>
    static string PartsOf(RoomStep step)
    {
        if (step.actions.Count == 1) return "";
        int index = step.View!.WalkthroughSteps.IndexOf(step);
        return $". If several rows do parts of it, write Finish({index}, actions: 1) in the first, and so on, and Finish({index}) in the last";
    }

    /// <summary>Names a lock or a game that no step covers. If a step only shows a clue and could mean several locks, it finishes at the first look.</summary>
    static string Forgotten()
    {
        if (Top.Locks.FirstOrDefault(shut => !shut.IsSolved && IsOptional(Top, shut.Row)) is { } shut)
            return $"; no step covers the lock that opens at {string.Join(' ', shut.Answer)}. Write Finish(i) in its row, for the i-th step of {Top.id}, counted from 0";
        var unwalked = Views.Parts.Where(part => part.WalkthroughSteps.Count == 0);
        var left = unwalked.FirstOrDefault(part => part.Puzzles.Any(puzzle => !puzzle.IsSolved && puzzle.Row.Length > 0));
        return left == null ? "" : $". No step solves {left.id}. If the player must, write Step(\"{left.id}\", Pass)";
    }

    internal static string Name(RoomStep step) => $"step {step.stepIndex} in {step.roomId} ({string.Join(", ", step.actions.Select(Name))})";

    /// <summary>The button that an action names, or null.</summary>
    internal static string? TargetOf(TipAction action) => action.type switch
    {
        TipAction.Type.Click => action.clickTarget,
        TipAction.Type.UseItem => action.toolTarget,
        _ => null,
    };

    /// <summary>An action as the walkthrough writes it.</summary>
    public static string Name(TipAction action) => action.type switch
    {
        TipAction.Type.Click => $"Click {action.clickTarget ?? "-"}",
        TipAction.Type.UseItem => $"Use {action.toolTarget ?? "-"} {action.toolId}",
        TipAction.Type.GameInfo => $"Clue {action.gameInfo}",
        TipAction.Type.PassGame => "Pass",
        TipAction.Type.Empty => "Visit",
        _ => $"Call {action.roomMethod} {string.Join(' ', action.parameter)}",
    };
}
