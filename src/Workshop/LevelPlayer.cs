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
    /// <summary>Does all that is not needed as soon as it can be done, and sets locks right before their clue: those that wait for it stay shut, the others open.</summary>
    OptionalFirst,
    /// <summary>Plays the level again, its star found, and pays to skip every mini-game.</summary>
    Skips,
    /// <summary>Knows nothing, and does only what the hint lamp shows.</summary>
    ByLamp,
    /// <summary>Knows the answers from an earlier play, opens what they open without a clue, and asks the hint lamp for the rest.</summary>
    Remembers,
}

/// <summary>Plays a level by its walkthrough, with a finger in a window that is not there.</summary>
public sealed partial class LevelPlayer : IDisposable
{
    const int LongestWait = 60, TriesForStep = 12;

    readonly string scene;
    readonly Func<bool> open;
    readonly Preferences saves = new();
    readonly HashSet<string> closedAt = [], opened = [], restless = [];
    readonly HashSet<ISolvable> tried = [], guessed = [];
    readonly bool isGuided, hasStar;
    readonly int seed;
    GameRun run;

    /// <param name="open">Opens the level, if it is in no chapter.</param>
    /// <param name="isGuided">The first level of a chapter offers a guide: let it lead.</param>
    /// <param name="seed">Another one brings another player's codes and boards.</param>
    /// <param name="hasStar">The hidden star was found in an earlier play.</param>
    public LevelPlayer(string scene, Func<bool>? open = null, bool isGuided = false, int seed = 1, bool hasStar = false)
    {
        (this.scene, this.open, this.isGuided, this.seed, this.hasStar) = (scene, open ?? (() => Opening.Level(scene)), isGuided, seed, hasStar);
        run = new GameRun(saves, seed);
        Enter();
        if (!hasStar) return;
        StarData.Add(QVData.instance.curLevel);
        Enter();
    }

    static GameManager Game => GameManager.instance ?? throw new LevelFault("the level was left");
    static RoomManager Views => Game.Views;
    static RoomPart Top => Views.CurrentRoomPart!;
    static IEnumerable<RoomStep> StepsLeft => Game.CurRoomSteps.Where(step => !step.HasFinish && !(TipsStepManager.IsGone(step) && (TipsStepManager.IsMissed(step) || IsAhead)));

    /// <summary>Something was opened before its clue was read: what led there may be gone, and the exit open.</summary>
    static bool IsAhead => Views.Parts.SelectMany(part => part.Puzzles).Any(puzzle => puzzle.IsSolved && !puzzle.IsTold);

    static NextButton? Exit => Views.Parts.SelectMany(part => part.Panel.Objects).OfType<NextButton>().FirstOrDefault(exit => exit.IsWithinReach);

    /// <summary>Since it was entered, boards were set that the walkthrough had not come to.</summary>
    public bool HasGuessed => guessed.Count > 0;

    /// <summary>The level was left through its exit.</summary>
    public bool IsWon { get; private set; }

    /// <summary>Called after each step of the walkthrough.</summary>
    public Action<RoomStep>? StepDone { get; set; }

    /// <summary>Called after each moment of the game's time.</summary>
    public Action<GameRun>? Passed { get; set; }

    /// <summary>Opens the level, from where it was left.</summary>
    public void Enter()
    {
        run.Dispose();
        run = new GameRun(saves, seed);
        tried.Clear();
        guessed.Clear();
        if (!open()) throw new LevelFault($"there is no level {scene}");
        Settle();
        if (GameManager.instance == null) throw new LevelFault($"{scene} does not open");
        CloseWindows();
    }

    public void Dispose() => run.Dispose();

    /// <summary>Hears the praise and waits for what follows a level that was won: the next one, or whatever the road leads to.</summary>
    /// <returns>The scene that is open then.</returns>
    public Scene GoOn()
    {
        var won = GameManager.instance?.Views.CurrentRoomName;
        foreach (var known in (HashSet<string>[])[closedAt, opened, restless]) known.Clear();
        for (double start = run.Clock.Now; run.Clock.Now - start < LongestWait && GameManager.instance is { } game && (game.IsLeaving || game.Views.IsLoading || game.Views.CurrentRoomName == won);) Pass();
        if (IsWon = GameManager.instance == null) return LevelChanger.instance.Current!;
        Settle();
        CloseWindows();
        return Game;
    }

    // After a level the game may ask for a rating.
    void CloseWindows()
    {
        while (LevelChanger.instance.Current!.HasWindow) Back();
    }

    /// <summary>From the beginning to the exit.</summary>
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
            var step = StepsLeft.FirstOrDefault() ?? throw new LevelFault(Exit is { } exit
                ? $"all steps are finished, but none leaves: the last one is Step(\"{exit.Panel.Name}\", Click(\"{exit.Name}\"))" : "all steps are finished, but the exit does not open");
            tries = step.stepIndex == last && closed == closedAt.Count ? tries + 1 : 0; // a board begins anew each time
            closed = closedAt.Count;
            if (tries > TriesForStep) throw new LevelFault($"{Name(step)}: it was done, but does not finish{ShutLocks(step)}");
            last = step.stepIndex;
            Do(step, manner, isAgain: tries > 0);
            if (IsWon) break;
            if (hasStar && Views.Parts.FirstOrDefault(part => part.Panel.Objects.OfType<GetStarsButtonV2>().Any(star => star.Active)) is { } part)
                throw new LevelFault($"after {Name(step)}: {part.id} shows its star again, though it was found before. Write If(() => !StarIsTaken(), Show(…))");
            if (manner == Manner.Reenters && tries == 0 && Done > most) // what goes back when one leaves is followed by the next step at once
            {
                most = Done;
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

    /// <param name="isAgain">The step was tried before: a pile of papers that is put back when one leaves it is now turned over in one go.</param>
    void Do(RoomStep step, Manner manner, bool isAgain)
    {
        if (!GoTo(step.roomId, manner, step)) return;
        // Something may have gone back while nobody was here, or must be fetched again in the middle of a step.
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
                    Choose(action.toolId);
                    Tap(step, action.toolTarget, isAgain ? Manner.Straight : manner);
                    break;
                case TipAction.Type.PassGame or TipAction.Type.GameInfo: Solve(step, manner); break;
                case TipAction.Type.UsageMethod when Top.Locks.FirstOrDefault(shut => !shut.IsSolved && !IsYetToCome(shut) && shut.Row.Flattened().Any(effect => Top.Hints.Advances(effect, step))) is { } shut: Solve(step, manner, shut); break;
                case TipAction.Type.UsageMethod: AskLamp(); break;
                default: // names no button: if it is not enough to be here, what finishes it is pressed
                    var (button, row) = Top.Hints.PressFor(step);
                    if (row?.OfType<Effects.Needs>().FirstOrDefault() is { } needs) Choose(needs.Item);
                    if (button != null) Press(button, manner);
                    break;
            }
            if (WasClosed(manner) || Game.Views.CurrentRoomPart?.id != step.roomId || step.TipIndex == done) return;
        }
    }

    void DoOptional()
    {
        foreach (var part in Views.Parts.Where(CanOpen).ToList())
        {
            // Uses of an item that no hint asks for: the road must still have enough of them.
            foreach (var (button, row) in part.Presses.Where(press => press.Button.CanClick && IsActive(press.Button) && !press.Row.Flattened().Any(effect => part.Steps.Exists(step => part.Hints.Advances(effect, step)))))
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

    /// <summary>Solves what its clue has not told yet. What waits for that must hold, and open when the player is back with it.</summary>
    /// <param name="isSure">Only what needs no clue.</param>
    void Guess(bool isSure = false)
    {
        var early = from part in Views.Parts
                    where part.id.StartsWith($"{Views.Room.id}_") && CanOpen(part)
                    from puzzle in part.Puzzles.DistinctBy(puzzle => puzzle is Lock shut ? shut.Now : (object)puzzle) // of several codes the first
                    where IsTooEarly(puzzle) && (puzzle.MayBeGuessed ? !tried.Contains(puzzle) : !isSure && tried.Add(puzzle))
                    select (part, puzzle);
        foreach (var (part, puzzle) in early.ToList())
        {
            if (!TryToGo(part.id) || !IsTooEarly(puzzle)) continue;
            var way = puzzle.Way.Take(LongestWay).ToList(); // nothing is done yet: one that asks how far it is gives no end
            if (way.Count == 0 || !way.TrueForAll(gesture => gesture is { When: null, With: null } && CanPress(gesture.Button) && run.Screen.ButtonAt(gesture.Button.Middle) == gesture.Button)) continue;
            (puzzle.MayBeGuessed ? tried : guessed).Add(puzzle);
            foreach (var gesture in WayOf(puzzle))
            {
                Make(gesture, Manner.Straight);
                if (IsWon) return;
                if (puzzle.IsSolved) break;
            }
            if (puzzle.IsSolved && !puzzle.MayBeGuessed) throw new LevelFault($"{part.id}: {puzzle.GetType().Name} opens without its clue");
        }
    }

    /// <returns>False if something still lies over the way there.</returns>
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

    /// <summary>The level has locks or games that open for whoever knows the answer, though a clue tells it.</summary>
    public static bool CanRemember => Views.Parts.SelectMany(part => part.Puzzles).Any(puzzle => puzzle.MayBeGuessed && puzzle.Clues.Any());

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
        Touch(button.Middle);
        return true;
    }

    static string ShutLocks(RoomStep step) => string.Concat(Views.GetRoomPartById(step.roomId)!.Locks.Where(shut => !shut.IsSolved)
        .Select(shut => !shut.MayBeGuessed && IsTooEarly(shut) ? $"; the lock waits for the clue {string.Join(" and ", shut.Clues)}, which an earlier step must find"
            : $"; the lock stands on {string.Join(' ', shut.Now)} and does not open, its answer is {string.Join(' ', shut.Answer)}"));

    /// <summary>A step that only tells a clue is over at the first look if it may mean several locks.</summary>
    static string ForgottenLock() =>
        Top.Locks.FirstOrDefault(shut => !shut.IsSolved && !Top.Steps.Exists(step => shut.Row.Flattened().Any(effect => Top.Hints.Advances(effect, step)))) is { } shut
            ? $"; no step means the lock that opens at {string.Join(' ', shut.Answer)}: its row says Finish(i) for the i-th step of {Top.id}, counted from 0" : "";

    static string Name(RoomStep step) => $"step {step.stepIndex} in {step.roomId} ({string.Join(", ", step.actions.Select(Name))})";

    /// <summary>As the walkthrough writes it.</summary>
    internal static string Name(TipAction action) => action.type switch
    {
        TipAction.Type.Click => $"Click {action.clickTarget}",
        TipAction.Type.UseItem => $"Use {action.toolTarget} {action.toolId}",
        TipAction.Type.GameInfo => $"Clue {action.gameInfo}",
        TipAction.Type.PassGame => "Pass",
        TipAction.Type.Empty => "Visit",
        _ => $"Call {action.roomMethod}",
    };
}
