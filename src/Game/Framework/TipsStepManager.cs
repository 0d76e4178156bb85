namespace Latchlight;

/// <summary>Decides what the hint button points at: something that can be done in the top view, or the way to the next step.</summary>
/// <remarks>
/// <code>
/// The lamp shows the first of these              if
/// the last hint again                            a method of the view showed it, and the hand still points
/// the next action in the top view                the level goes on here, or the player can finish this step without leaving
/// the way to the level's next step               hints haven't led there in vain
/// the way to the next step of another view       hints haven't led there in vain, and the player has its items
/// the way to any other step                      hints haven't led there in vain
/// the way to the level's next step               there is nothing else
/// </code>
/// Hints have led to a step in vain if it couldn't be done, and the player has done nothing else since. Steps that can't be done any more are left out.
/// What finishes a step is decided by the <see cref="Walkthrough"/> of its view.
/// An action costs one hint the first time that something is shown for it, in whatever view the player is.
/// </remarks>
public sealed class TipsStepManager : DDOLSingleton<TipsStepManager>
{
    const int MostGestures = 50; // some locks never run out of them, because they repeat a press until someone does it

    readonly Dictionary<RoomStep, int> cameInVain = []; // with the level's progress at that time
    TipAction? paidFor; // the action of the last hint that cost something; showing it again is free
    Action? again; // the last hint, if a method of the view showed it; the step may be finished by now

    /// <summary>The level's whole walkthrough.</summary>
    public List<RoomStep> LevelStep { get; private set; } = [];

    /// <summary>The step that hints lead to: the first unfinished one. Null if all are finished.</summary>
    public RoomStep? CurStep => LevelStep.Find(step => !step.HasFinish);

    static GameManager Game => GameManager.instance!;
    static RoomPart View => RoomManager.instance.CurrentRoomPart!;

    /// <summary>Called when a level begins. Takes its walkthrough and the player's progress in it.</summary>
    public void Init(List<RoomStep> levelStep)
    {
        LevelStep = levelStep;
        cameInVain.Clear();
        again = null;
        AllStep.resetRoomStep(levelStep);
        foreach (var (i, step) in levelStep.Index()) step.AllStepIndex = i;
        var progress = RoomDataController.instance;
        foreach (var (step, actions) in progress.GetTipsStepIndex().Zip(progress.GetTipsRoomIndex()))
            if (step >= 0 && step < levelStep.Count) levelStep[step].TipIndex = Math.Max(0, actions);
        bool wasLeaving = levelStep.Count > 0 && levelStep.TrueForAll(step => step.HasFinish); // the game was closed on the way out of a chapter's last level
        if (wasLeaving) levelStep[^1].TipIndex = 0;
    }

    /// <summary>The first unfinished step of the top view.</summary>
    public RoomStep? GetCurRoomStep() => RoomManager.instance.CurrentRoomPart?.WalkthroughSteps.Find(step => !step.HasFinish);

    /// <summary>Called when the player presses the hint button.</summary>
    public void ShowTips()
    {
        var repeat = Game.PointsAt == null ? null : again;
        Game.RemoveTips();
        if (repeat != null) repeat();
        else if (CurStep != null) ShowNext(CurStep);
    }

    /// <summary>Shows a new hint, as the table above says.</summary>
    /// <param name="next">The level's next step.</param>
    void ShowNext(RoomStep next)
    {
        if (GetCurRoomStep() is { } here && (here == next || !WasInVain(here) && CanFinishHere(here)))
        {
            if (!MustWait(here) && WhatToShow(here) is { } what)
            {
                Show(here, what);
                return;
            }
            cameInVain[here] = Progress;
        }
        var possible = LevelStep.FindAll(step => !step.HasFinish && !WasInVain(step) && !IsGone(step));
        var best = possible.Contains(next) ? next
            : possible.Find(step => IsNextInItsView(step) && HasItems(step)) ?? possible.FirstOrDefault() ?? next;
        Show(best, best.View == View ? WhatToShow(best) : WayTo(best.View));
    }

    /// <summary>Called when the player presses what the hand points at. If that opens another view, the hand leads on there.</summary>
    public void LeadInto()
    {
        var from = View;
        Clock.instance.When(from, () => Game.allCanClick && !Finger.instance.IsDown, () =>
        {
            if (View != from) LeadOn();
        });
    }

    /// <summary>Called when the player has gone where the hand pointed. The hand then shows the next press for the same paid hint.</summary>
    public void LeadOn()
    {
        again = null;
        if (LevelStep.Find(step => !step.HasFinish && step.actions[step.TipIndex] == paidFor) is not { } step) return;
        if (step.View != View) WayTo(step.View)?.Invoke();
        else if (paidFor!.type is TipAction.Type.Click or TipAction.Type.UseItem || View.Hints.OnlyPoints(paidFor)) WhatToShow(step)?.Invoke();
    }

    // ---- what can't be done yet, or no longer

    int Progress => LevelStep.Sum(step => step.TipIndex);

    /// <summary>True if hints have led to this step, it couldn't be done, and nothing else has been done since.</summary>
    bool WasInVain(RoomStep step) => cameInVain.TryGetValue(step, out int then) && then == Progress;

    /// <summary>True if the next action of this step skips a game that can't be played yet, or shows the clue of a lock that can't be set yet.</summary>
    static bool MustWait(RoomStep step) => step.actions[step.TipIndex] switch
    {
        { type: TipAction.Type.PassGame } => View.Game is PuzzleGame { IsSolved: false, CanBeWon: false }
            && View.Locks.All(shut => shut.IsSolved), // a lock can be skipped, too
        { type: TipAction.Type.GameInfo, gameInfo: { } clue } => View.Hints.LockFor(clue) is { } shut && !CanBeSet(shut),
        _ => false,
    };

    /// <summary>False if the player lacks an item for the lock, or if a button over it only refuses.</summary>
    static bool CanBeSet(Lock shut)
    {
        bool hasItems = shut.SolvingGestures.Take(MostGestures).All(next => next.With is not { } item || HasItem(item));
        var first = shut.SolvingGestures.FirstOrDefault()?.Button;
        return hasItems && !(first != null && Screen.instance.ButtonAt(first.Middle) is { } cover && View.Hints.Refuses(cover));
    }

    /// <summary>True if everything that is left of a step, up to the skip of a game, can be done now in the top view.</summary>
    static bool CanFinishHere(RoomStep step)
    {
        return ActionsLeft(step).TakeWhile(action => action.type != TipAction.Type.PassGame).All(action => action.type switch
        {
            TipAction.Type.Click => WithinReach(action.clickTarget) is not (null or GotoButton), // what lies behind a way may have to wait
            TipAction.Type.UseItem => HasItem(action.toolId) && WithinReach(action.toolTarget) != null,
            TipAction.Type.GameInfo => GameInfo.instance.checkGameInfo(action.gameInfo!, false)
                && View.Locks.All((ISolvable shut) => shut.IsTold || shut.Clues.FirstOrDefault() != action.gameInfo), // a lock may need a second clue
            TipAction.Type.UsageMethod => View.Hints.HintMethod(action.roomMethod, action.parameter) != null,
            _ => true,
        });

        static BaseButton? WithinReach(string? target) => target != null && View.Hints.Target(target) is { IsWithinReach: true } button ? button : null;
    }

    static bool IsNextInItsView(RoomStep step) => step.View?.WalkthroughSteps.Find(first => !first.HasFinish) == step;

    static bool HasItems(RoomStep step) => ActionsLeft(step).All(action => action.type != TipAction.Type.UseItem || HasItem(action.toolId));

    static bool HasItem(int id) => Inventory.instance.checkCanUseToolById(id);

    static IEnumerable<TipAction> ActionsLeft(RoomStep step) => step.actions.Skip(step.TipIndex);

    /// <summary>True if the step belongs to the window of an item that the player doesn't have, or if it was missed.</summary>
    internal static bool IsGone(RoomStep step) => IsMissed(step)
        || step.View?.Outermost is { IsToolWin: true } window && ToolData.instance.GetPopToolId(window.id) < 0;

    /// <summary>True if the close-up was solved and closed before this step was done. The step is then no longer possible, nor needed.</summary>
    internal static bool IsMissed(RoomStep step) => !step.HasFinish && RoomManager.instance.Parts.Any(part => step.View?.IsWithin(part) == true && part.IsOver);

    // ---- how it is shown

    /// <summary>Shows a hint and charges for it. A hint that shows nothing is free.</summary>
    void Show(RoomStep step, Action? show)
    {
        if (show == null || !Pay(step)) return;
        var action = step.actions[step.TipIndex];
        again = action.type == TipAction.Type.UsageMethod && step.View == View ? show : null;
        show();
        if (action.type != TipAction.Type.GameInfo || step.View != View) return;
        View.Walk.WasRead(step);
        bool isDone = step.HasFinish || step.actions[step.TipIndex] != action;
        if (!isDone && step != CurStep && !IsGoodHere(action.gameInfo!)) cameInVain[step] = Progress; // the next hint leads the player on
    }

    /// <summary>Charges for the next action of a step, unless the player has paid for it. If they can't, opens the shop and returns false.</summary>
    bool Pay(RoomStep step)
    {
        var (action, player) = (step.actions[step.TipIndex], QVData.instance);
        if (action == paidFor) return true;
        if (player.TipNum < 1 && !player.HintsAreFree)
        {
            Game.showShoopingWin();
            return false;
        }
        if (action.type == TipAction.Type.PassGame && step.View == View) return true; // the player pays for a skip on agreeing to it
        player.useTip(1, action, step.stepName, 0);
        Game.updateTipNum();
        paidFor = action;
        return true;
    }

    /// <summary>True if the clue helps with something in the top view.</summary>
    static bool IsGoodHere(string clue) =>
        View.Puzzles.Any(puzzle => !puzzle.IsSolved && puzzle.Clues.Contains(clue) && (puzzle is not PuzzleGame || View.IsPlayable));

    /// <summary>The hint for the next action of a step in the top view.</summary>
    /// <returns>Null if there is nothing to show.</returns>
    Action? WhatToShow(RoomStep step)
    {
        var action = step.actions[step.TipIndex];
        switch (action.type)
        {
            case TipAction.Type.Click when action.clickTarget != null: return PointAt(View.Hints.Target(action.clickTarget));
            case TipAction.Type.UseItem when action.toolTarget != null: return PointAt(View.Hints.Target(action.toolTarget), action.toolId);
            case TipAction.Type.GameInfo when action == paidFor && HiddenKey(action.gameInfo!) is { } key: return PointAt(key);
            case TipAction.Type.GameInfo when ClueViewer.Has(action.gameInfo!): return () => Game.showGameInfo(action.gameInfo!);
            case TipAction.Type.PassGame: return Game.ShowPassGame;
            case TipAction.Type.UsageMethod: return View.Hints.HintMethod(action.roomMethod, action.parameter);
            default:
                var press = View.Hints.PressFor(step);
                return PointAt(press?.Button, press?.Item ?? -1);
        }
    }

    /// <summary>The first button of the lock that this clue opens, if a drawer or a lid still hides it.</summary>
    static BaseButton? HiddenKey(string clue) =>
        View.Hints.LockFor(clue)?.SolvingGestures.FirstOrDefault()?.Button is { IsWithinReach: false } key && View.OpenerOf(key) != null ? key : null;

    /// <summary>Points at a button. If the button is hidden in a drawer, points at the drawer.</summary>
    /// <param name="item">The item to use there. It is selected before the hand points, because some lids soon fall shut.</param>
    internal static Action? PointAt(BaseButton? button, int item = -1)
    {
        if (button == null) return null;
        var opener = button.IsWithinReach ? null : View.OpenerOf(button);
        return () =>
        {
            if (item >= 0) Inventory.instance.chooseItem(item);
            if (opener == null) Game.tipForButton(button);
            else View.PointBy(opener, button);
        };
    }

    /// <summary>Points at the next press on the way to a view. Null if no way leads there.</summary>
    static Action? WayTo(RoomPart? view)
    {
        if (view == null) return null;
        var (to, here) = (view.Outermost, View.Outermost);
        if (to != here && to.IsToolWin) return ToItem(to);
        if (to != here && !here.IsToolWin) return ToRoom(to);
        if (!view.IsWithin(View)) return PointAt(View.Hints.LeafTo(view)) ?? Game.tipForBackBtn;
        var way = View.Hints.WayTo(view);
        return PointAt(way, View.Hints.ThingFor(way) ?? -1);
    }

    static Action? ToItem(RoomPart window)
    {
        int item = ToolData.instance.GetPopToolId(window.id);
        return item < 0 ? null : () => Game.tipForShowTool(item);
    }

    static Action? ToRoom(RoomPart room)
    {
        if (RoomManager.instance.WayToRoom(room) is { } way) return View.IsRoom ? PointAt(way) : Game.tipForBackBtn;
        Log.Error($"No way leads from room {View.Outermost.id} to {room.id}.");
        return null;
    }
}
