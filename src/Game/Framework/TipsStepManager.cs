namespace Latchlight;

/// <summary>Decides what the hint button points at: what can be done in the view that the player sees, else the way to where the next step happens.</summary>
/// <remarks>An action costs one point the first time something is shown for it, wherever the player stands then.</remarks>
public sealed class TipsStepManager : DDOLSingleton<TipsStepManager>
{
    readonly Dictionary<RoomStep, int> cameInVain = []; // steps that could not be done when hints led there, and how far the level was then: once it is further, they are tried again
    TipAction? lastAction; // the one that was paid for last
    Action? again; // the last hint, if a method of the view showed it: as long as the hand still points, the lamp does the same again, even if the step is finished by now

    /// <summary>The step that hints lead toward.</summary>
    public RoomStep? CurStep { get; set; }

    /// <summary>The level's whole walkthrough.</summary>
    public List<RoomStep> LevelStep { get; private set; } = [];

    static GameManager Game => GameManager.instance!;
    static RoomPart Room => RoomManager.instance.CurrentRoomPart!;

    /// <summary>A level begins: takes its walkthrough, and how far the player had come.</summary>
    public void Init(List<RoomStep> levelStep)
    {
        LevelStep = levelStep;
        cameInVain.Clear();
        again = null;
        for (int i = 0; i < levelStep.Count; i++) (levelStep[i].AllStepIndex, levelStep[i].TipIndex) = (i, 0);
        var progress = RoomDataController.instance;
        foreach (var (step, actions) in progress.GetTipsStepIndex().Zip(progress.GetTipsRoomIndex()))
            if (step >= 0 && step < levelStep.Count) levelStep[step].TipIndex = Math.Max(0, actions);
        CurStep = levelStep.Find(step => !step.HasFinish);
    }

    /// <summary>Goes on to the first step that is not finished.</summary>
    /// <param name="fromStart">Also looks at the steps before the current one.</param>
    public void UpdateCurStep(bool fromStart) =>
        CurStep = LevelStep.Skip(fromStart ? 0 : CurStep?.AllStepIndex ?? 0).FirstOrDefault(step => !step.HasFinish) ?? CurStep;

    /// <summary>The first step of the view on top that is not finished.</summary>
    public RoomStep? GetCurRoomStep() => RoomManager.instance.CurrentRoomPart?.Steps.Find(step => !step.HasFinish);

    /// <summary>The hint button was pressed.</summary>
    public void ShowTips()
    {
        bool isPointing = Game.PointsAt != null;
        Game.RemoveTips();
        if (isPointing && again != null)
        {
            again();
            return;
        }
        if (CurStep == null || CurStep.HasFinish) return;
        var here = GetCurRoomStep();
        if (here != null && (CurStep.roomId == Room.id || !WasInVain(here) && IsStepPass(here)))
        {
            if (!Room.Hints.IsInVain(here) && WhatToShow(here) is { } what)
            {
                Show(here, what);
                return;
            }
            cameInVain[here] = Progress; // the step waits for something that is done elsewhere
        }
        var next = Next();
        Show(next, next.roomId == Room.id ? WhatToShow(next) : WayTo(next.roomId));
    }

    /// <summary>The player went back where the hand pointed: it goes on to the next press for what was paid last.</summary>
    public void LeadOn()
    {
        again = null;
        if (LevelStep.Find(step => !step.HasFinish && step.actions[step.TipIndex] == lastAction) is not { } step) return;
        if (step.roomId != Room.id) WayTo(step.roomId)?.Invoke();
        else if (lastAction!.type is TipAction.Type.Click or TipAction.Type.UseItem) WhatToShow(step)?.Invoke();
    }

    int Progress => LevelStep.Sum(step => step.TipIndex);

    bool WasInVain(RoomStep step) => cameInVain.TryGetValue(step, out int then) && then == Progress;

    /// <summary>The current step or, as long as that waits for something else, another one.</summary>
    RoomStep Next()
    {
        bool Waits(RoomStep step) => WasInVain(step) || IsGone(step);
        if (!Waits(CurStep!)) return CurStep!;
        var others = LevelStep.FindAll(step => !step.HasFinish && !Waits(step));
        return others.Find(step => RoomManager.instance.GetRoomPartById(step.roomId)?.Steps.Find(first => !first.HasFinish) == step && HasThings(step)) ?? others.FirstOrDefault() ?? CurStep!;
    }

    /// <summary>It belongs to the window of a thing that the player does not hold, or was missed.</summary>
    internal static bool IsGone(RoomStep step) => step.roomId.Split('_') is ["tool", var window, ..] && ToolData.instance.GetPopToolId($"tool_{window}") < 0 || IsMissed(step);

    /// <summary>Its close-up was solved and shut before: nobody can do it any more, or needs to.</summary>
    internal static bool IsMissed(RoomStep step) => !step.HasFinish && RoomManager.instance.Parts.Any(part => $"{step.roomId}_".StartsWith($"{part.id}_") && part.IsOver);

    static bool HasThings(RoomStep step) => step.actions.Skip(step.TipIndex).All(action => action.type != TipAction.Type.UseItem || Inventory.instance.checkCanUseToolById(action.toolId));

    /// <summary>All that is left of a step can be done now, in the view on top.</summary>
    public bool IsStepPass(RoomStep curRoomStep)
    {
        foreach (var action in curRoomStep.actions.Skip(curRoomStep.TipIndex))
            switch (action.type)
            {
                case TipAction.Type.PassGame: return true;
                case TipAction.Type.Click when WithinReach(action.clickTarget) is null or GotoButton: return false; // a way does nothing by itself, and what lies behind it may wait for something
                case TipAction.Type.UseItem when !Inventory.instance.checkCanUseToolById(action.toolId) || WithinReach(action.toolTarget) == null: return false;
                case TipAction.Type.GameInfo when !GameInfo.instance.checkGameInfo(action.gameInfo!, false) || Room.Locks.Any((ISolvable shut) => shut.Clues.FirstOrDefault() == action.gameInfo && !shut.IsTold): return false;
                case TipAction.Type.UsageMethod when Room.Hints.HintMethod(action.roomMethod, action.parameter) == null: return false;
            }
        return true;

        static BaseButton? WithinReach(string? target) => target != null && Room.Hints.Target(target) is { IsWithinReach: true } button ? button : null;
    }

    /// <summary>Nothing is paid for a hint that shows nothing.</summary>
    void Show(RoomStep step, Action? show)
    {
        if (show == null) return;
        var action = step.actions[step.TipIndex];
        if (action != lastAction)
        {
            var player = QVData.instance;
            if (player.TipNum < 1 && !player.HintsAreFree)
            {
                Game.showShoopingWin();
                return;
            }
            // The skip of a game has its own price, when the player agrees.
            if (action.type != TipAction.Type.PassGame || step.roomId != Room.id)
            {
                player.useTip(1, action, step.stepName, 0);
                Game.updateTipNum();
                lastAction = action;
            }
        }
        again = action.type == TipAction.Type.UsageMethod && step.roomId == Room.id ? show : null;
        show();
        if (action.type != TipAction.Type.GameInfo || step.roomId != Room.id) return;
        Room.Walk.WasRead(step);
        if (step != CurStep && !IsGoodHere(action.gameInfo!) && !step.HasFinish && step.actions[step.TipIndex] == action) cameInVain[step] = Progress; // who asks again is led on
    }

    /// <summary>What a clue tells can be done in the view on top.</summary>
    static bool IsGoodHere(string clue) =>
        Room.Puzzles.Any(puzzle => !puzzle.IsSolved && puzzle.Clues.Contains(clue) && (puzzle is not PuzzleGame || Room.IsPlayable));

    /// <summary>What is to be done next for a step of the view on top.</summary>
    /// <returns>Null if there is nothing to show.</returns>
    static Action? WhatToShow(RoomStep step)
    {
        var action = step.actions[step.TipIndex];
        switch (action.type)
        {
            case TipAction.Type.Click when action.clickTarget != null: return PointAt(Room.Hints.Target(action.clickTarget));
            case TipAction.Type.UseItem when action.toolTarget != null: return PointAt(Room.Hints.Target(action.toolTarget), action.toolId);
            case TipAction.Type.GameInfo when ClueViewer.Has(action.gameInfo!): return () => Game.showGameInfo(action.gameInfo!);
            case TipAction.Type.PassGame: return Game.ShowPassGame;
            case TipAction.Type.UsageMethod: return Room.Hints.HintMethod(action.roomMethod, action.parameter);
            default:
                var (button, row) = Room.Hints.PressFor(step);
                return PointAt(button, row?.OfType<Effects.Needs>().FirstOrDefault()?.Item ?? -1);
        }
    }

    /// <summary>What lies in a drawer is reached through the drawer.</summary>
    /// <param name="item">Used there. It is in the hand before a lid opens that soon falls shut.</param>
    static Action? PointAt(BaseButton? button, int item = -1)
    {
        if (button == null) return null;
        var opener = button.IsWithinReach ? null : Room.OpenerOf(button);
        return () =>
        {
            if (item >= 0) Inventory.instance.chooseItem(item);
            if (opener == null) Game.tipForButton(button);
            else Room.PointBy(opener, button);
        };
    }

    /// <summary>The next press on the way to a view, or null if no way leads there.</summary>
    static Action? WayTo(string roomId)
    {
        string[] to = roomId.Split('_'), here = Room.id.Split('_');
        bool isTool = to[0] == "tool", isInTool = here[0] == "tool";
        if (isTool && !(isInTool && to[1] == here[1])) return ToItem($"tool_{to[1]}");
        if (to[0] != here[0] && !isInTool) return ToRoom(here[0], to[0]);
        if (!roomId.StartsWith(Room.id + "_")) return PointAt(Room.Hints.LeafTo(roomId)) ?? Game.tipForBackBtn;
        var way = Room.Hints.WayTo(roomId);
        return PointAt(way, Room.Hints.ThingFor(way) ?? -1);
    }

    static Action? ToItem(string window)
    {
        int item = ToolData.instance.GetPopToolId(window);
        return item < 0 ? null : () => Game.tipForShowTool(item);
    }

    static Action? ToRoom(string from, string to)
    {
        if (RoomManager.instance.WayToRoom(to) is { } way) return Room.IsRoom ? PointAt(way) : Game.tipForBackBtn;
        Log.Error($"No way leads from room {from} to {to}.");
        return null;
    }
}
