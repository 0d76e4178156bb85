using System.Numerics;
using System.Reflection;
using Engine;

namespace Latchlight;

public enum RoomType
{
    /// <summary>A pop-up in the window frame.</summary>
    Small,
    /// <summary>A full view.</summary>
    Big,
}

/// <summary>One view of a level: a room, a close-up, the window of an item. Its fields get the groups of the drawing that are called the same.</summary>
/// <remarks>This half holds what all views can do; the words that levels are written with stand in RoomPart.Rows.cs and RoomPart.Effects.cs.</remarks>
public abstract partial class RoomPart : ILife
{
    const string OtherRoom = "room";

    readonly Dictionary<Type, Binding> gameFields = [];
    BaseButton? pressed;

    protected RoomPart()
    {
        string[] name = GetType().Name.ToLowerInvariant().Split('_');
        IsToolWin = name.Length > 2 && name[2].StartsWith("tool");
        bool isInOtherRoom = name.Length > 2 && name[2].StartsWith(OtherRoom);
        id = string.Join('_', name.Skip(IsToolWin || isInOtherRoom ? 2 : 1))[(isInOtherRoom ? OtherRoom.Length : 0)..];
    }

    /// <summary>Elmaq_03_1_0 is the view "03_1_0", opened by the button Goto0 of "03_1"; Elmaq_07_tool_0 is "tool_0".
    /// Elmaq_52_Room53 is another room of the level 52: "53", and Elmaq_52_Room53_1 its close-up "53_1".</summary>
    public string id { get; }

    public RoomType type { get; private set; }

    /// <summary>One of the level's rooms. All other views open over it.</summary>
    public bool IsRoom => !id.Contains('_');

    /// <summary>The window of an item, opened from the bar.</summary>
    public bool IsToolWin { get; }

    public Panel Panel { get; private set; } = null!;

    /// <summary>Element k opens the close-up k.</summary>
    public GotoButton[] gotoButtons { get; private set; } = [];

    /// <summary>The ways to the level's other rooms.</summary>
    public GotoRoomButton[] gotoRoomButtons { get; private set; } = [];

    /// <summary>The way from this room straight to another one, if there is one.</summary>
    public GotoRoomButton? WayTo(RoomPart room) => Array.Find(gotoRoomButtons, way => way.RoomId == room.id);

    /// <summary>The steps of the walkthrough that happen here.</summary>
    public List<RoomStep> Steps { get; } = [];

    /// <summary>The first of them that is not finished.</summary>
    protected RoomStep? curStep { get; private set; }

    public bool Exists => Panel.Exists;
    public override string ToString() => GetType().Name;

    /// <summary>The ends of what moves while the player may act.</summary>
    internal List<Action> UnderWay { get; } = [];

    /// <summary>The player leaves it before all has happened.</summary>
    internal bool IsLeft { get; private set; }

    /// <summary>Says what the view does.</summary>
    protected abstract void Init();

    /// <summary>The view came to the top.</summary>
    public virtual void OnShow()
    {
        loops.ForEach(loop => loop.Show());
        shown.ForEach(Run);
        BeginGames();
        locks.ForEach(shut => shut.Shown()); // after the clue that the view itself may give
    }

    /// <summary>It was opened and has grown to its full size.</summary>
    public virtual void OnEndShow() => grown.ForEach(Run);

    /// <summary>It was closed, or its level ends.</summary>
    public virtual void OnHide()
    {
        loops.ForEach(loop => loop.Hide());
        singles.ForEach(single => single.Reset());
        hidden.ForEach(Run);
    }

    /// <summary>The player leaves it: what still moves there is done at once.</summary>
    internal void Leave()
    {
        const int Most = 30; // something may begin again and again
        IsLeft = true;
        for (int i = 0; i < Most && UnderWay.Count > 0; i++) UnderWay[0]();
        IsLeft = false;
    }

    /// <summary>What was brought near goes back, and the view stays.</summary>
    internal bool PutBack()
    {
        if (singles.Find(single => single.IsNear && single.Now >= 0) is not { } near) return false;
        Run([near.PutBack()]);
        return true;
    }

    /// <summary>A step that is plain code. Type 1 performs it, 0 restores its end; some views save other numbers with their own meaning.</summary>
    protected virtual void Step(int index, int type) => Log.Warning($"{this} has no step {index}.");

    // ---- what views do

    /// <summary>Kept at once: the level finds it when it is entered again.</summary>
    public void SaveStep(int step, int type)
    {
        Pay();
        RoomDataController.instance.AddRoomStep(id, step, type);
    }

    /// <summary>Finishes a step of the walkthrough in this view.</summary>
    protected internal void FinishOneStep(int index)
    {
        if (StepAt(index) is { } step) SetTips(step, step.actions.Count, fromStart: false);
        FindCurStep();
    }

    /// <summary>The same, but only kept. The level learns it when it happens.</summary>
    internal void KeepTips(int index, int? actions = null)
    {
        if (StepAt(index) is { } step) RoomDataController.instance.UpdateTipsIndex(step.AllStepIndex, actions ?? step.actions.Count);
    }

    /// <summary>Says how many actions of a step are done: also fewer than before, when a condition was lost.</summary>
    protected internal void SetTipsIndex(int index, int value, bool isUpdate)
    {
        if (StepAt(index) is { } step) SetTips(step, value, isUpdate);
    }

    public void FindCurStep() => curStep = Steps.Find(step => !step.HasFinish) ?? Steps.LastOrDefault();

    /// <summary>These clues are in the notebook.</summary>
    protected static bool CheckGameInfo(params string[] infos) => infos.All(info => GameInfo.instance.checkGameInfo(info, false));

    /// <summary>A clue goes into the notebook. A lock that stands right and waited for it opens now.</summary>
    protected internal void AddGameInfo(string gameinfoName, string? value = null)
    {
        GameInfo.instance.addGameInfo(gameinfoName, value);
        RoomManager.instance.CurrentRoomPart?.locks.ForEach(waiting => waiting.Judge());
    }

    protected void DelGameInfo(string gameinfoName) => GameInfo.instance.removeGameInfo(gameinfoName);
    protected void PickUpItem(int row, SceneObject from) => Inventory.instance.pickUpItem(row, PlaceOf(from));
    protected bool ChooseRightItem(int item) => Inventory.instance.chooseRightItem(item, true);

    /// <summary>Closes the view as the back button does, but only while it is on top: the player may have left it long ago.</summary>
    protected internal void DoWithBackBtn()
    {
        if (RoomManager.instance.CurrentRoomPart == this) RoomManager.instance.BackBtnTrigger();
    }

    protected internal static Latchlight.Sound PlayNewSound(string name, bool isLoop = false) => AudioManager.instance.PlayNewSound(name, isLoop);
    public void SetCanNotClick() => GameManager.instance?.setAllCanNotClick();
    public void SetCanClick() => GameManager.instance?.setAllCanClick();

    public void GameWin()
    {
        SetCanClick();
        AudioManager.instance.PlayGameWin();
    }

    /// <summary>Input waits until the end of what this returns, or of the view.</summary>
    /// <param name="hurry">Called when the player wants to go on: ends at once what is only seen to move.</param>
    protected internal IDisposable Hold(Action? hurry = null) => GameManager.instance!.Hold(this, hurry);

    /// <summary>From where an item is seen to fly: the thing itself, or the button that was pressed.</summary>
    internal Vector2 PlaceOf(SceneObject? thing) => thing?.OnScreen ?? pressed?.Middle ?? new(Screen.Width / 2, Screen.Height / 2);

    void SetTips(RoomStep step, int value, bool fromStart)
    {
        var hints = TipsStepManager.instance;
        Report(step);
        step.TipIndex = value;
        RoomDataController.instance.UpdateTipsIndex(step.AllStepIndex, value);
        if (fromStart) hints.UpdateCurStep(true);
        else if (step.HasFinish && hints.CurStep == step) hints.UpdateCurStep(false);
    }

    void Report(RoomStep step)
    {
        if (step.HasFinish || RoomManager.instance.CurrentRoomPart != this) return;
        bool isGame = step.actions[step.TipIndex].type == TipAction.Type.PassGame;
        JsonLevelManagerEvent.instance.addFinishStepInfo(step.stepIndex, $"{step.roomId}#{step.stepName}", isGame, step.TipIndex);
    }

    RoomStep? StepAt(int index)
    {
        if (index < Steps.Count) return Steps[index];
        Log.Error($"{this}: the walkthrough has no step {index} here, only {Steps.Count}.");
        return null;
    }

    // ---- life in a level

    /// <summary>Reads its drawing. Nothing of it is seen yet.</summary>
    internal void Bind(Drawings drawings)
    {
        var fields = new Binding(GetType());
        for (var type = GetType(); type != typeof(RoomPart); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if ((field.FieldType.GetElementType() ?? field.FieldType) is var kind && kind.IsSubclassOf(typeof(GameBase))) gameFields[kind] = new Binding(kind); // several boards of one game share its groups
        SceneObject? Make(Art.Node node) => fields.Make(node) ?? gameFields.Values.Select(game => game.Make(node)).FirstOrDefault(made => made != null) ?? MakeUsual(node);
        Panel = new Panel(drawings, id, Make) { Visible = false, Shields = !IsRoom, TakesPresses = () => GameManager.instance?.allCanClick != false };
        fields.Fill(this, Panel);
        type = IsRoom || Panel.Attributes.ContainsKey("full") ? RoomType.Big : RoomType.Small;
        var openers = Panel.Objects.OfType<GotoButton>().ToDictionary(button => int.Parse(button.roomId));
        gotoButtons = [.. Enumerable.Range(0, openers.Keys.DefaultIfEmpty(-1).Max() + 1).Select(k => openers.GetValueOrDefault(k)!)];
        gotoRoomButtons = [.. Panel.Objects.OfType<GotoRoomButton>()];
    }

    /// <summary>A mini-game that the view has a field for: its own fields get groups of the drawing, too.</summary>
    internal void Fill(GameBase game)
    {
        if (!gameFields.TryGetValue(game.GetType(), out var fields))
        {
            if (new Binding(game.GetType()).IsNeeded) throw new InvalidOperationException($"{GetType().Name} needs a field of the type {game.GetType().Name}, to give it its groups.");
            return;
        }
        fields.Fill(game, Panel);
        foreach (var thing in Panel.Objects.Where(thing => fields.Uses(thing.Name))) thing.Owner = game as ILife;
    }

    // Ways need no field, nor does what only answers or is pulled about.
    static SceneObject? MakeUsual(Art.Node node) =>
        node.Id.StartsWith("GotoRoom") ? new GotoRoomButton()
        : node.Id.StartsWith("Goto") && char.IsAsciiDigit(node.Id[^1]) ? new GotoButton()
        : node.Attributes.ContainsKey("answers") || node.Attributes.ContainsKey("pull") ? new ClickButton()
        : null;

    /// <exception cref="Art.ArtException">It has no clip.</exception>
    Anim AnswerOf(ClickButton thing)
    {
        string clip = $"ani{char.ToUpperInvariant(thing.Name[0])}{thing.Name[1..]}";
        return Panel.Find(clip) as Anim ?? throw new Art.ArtException(Panel.File, 1, $"'{thing.Name}' answers, but there is no clip '{clip}'.");
    }

    /// <summary>Sets its first looks, then what was done here before.</summary>
    internal void Enter()
    {
        foreach (var thing in Panel.Objects.OfType<ClickButton>().ToList())
            if (thing.Says("answers") is { } sound) Answers(thing, AnswerOf(thing), sound);
        Init();
        if (leadsBack != null) endLastRow?.Invoke(leadsBack); // the view behind it has said so before
        locks.ForEach(ready => ready.Begin());
        FollowWalk();
        SetFirstLooks();
        // Read afresh each time: a step may save another one.
        var saved = RoomDataController.instance.GetRoomStepsById(id);
        for (int i = 0; i + 1 < saved?.Count; i += 2) RestoreStep(saved[i], saved[i + 1]);
    }
}
