using System.Numerics;
using System.Reflection;

namespace Latchlight;

// What the framework does with a view, from its drawing to its end.
public abstract partial class RoomPart
{
    readonly Dictionary<Type, Binding> gameFields = [];
    BaseButton? pressed;
    bool wasShown;

    internal RoomType type { get; private set; }

    /// <summary>One of the level's rooms. All other views open over it.</summary>
    internal bool IsRoom => !id.Contains('_');

    /// <summary>The window of an item, opened from the bar.</summary>
    internal bool IsToolWin { get; }

    /// <summary>Element k opens the close-up k.</summary>
    internal GotoButton[] gotoButtons { get; private set; } = [];

    /// <summary>The way to close-up k can be pressed: it is there, and nothing lies over it.</summary>
    internal bool LeadsOnTo(int k) => gotoButtons.ElementAtOrDefault(k) is { } way && Panel.ButtonAt(Panel.FromScreen(way.Middle)) == way;

    /// <summary>The ways to the level's other rooms.</summary>
    internal GotoRoomButton[] gotoRoomButtons { get; private set; } = [];

    /// <summary>The way from this room straight to another one, if there is one.</summary>
    internal GotoRoomButton? WayTo(RoomPart room) => Array.Find(gotoRoomButtons, way => way.RoomId == room.id);

    internal Walkthrough Walk { get; }
    internal HintTargets Hints { get; }

    /// <summary>One call for each movement that goes on while the player may act: it brings that to its end at once.</summary>
    internal List<Action> UnderWay { get; } = [];

    /// <summary>The player is just leaving the view, and what still moves in it is brought to its end.</summary>
    internal bool IsLeft { get; private set; }

    /// <summary>How often the player has left this view by the back button.</summary>
    internal int TimesLeft { get; set; }

    /// <summary>Reads its drawing. Nothing of it is seen yet.</summary>
    internal void Bind(Drawings drawings)
    {
        var fields = new Binding(GetType());
        for (var type = GetType(); type != typeof(RoomPart); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if ((field.FieldType.GetElementType() ?? field.FieldType) is var kind && kind.IsSubclassOf(typeof(GameBase))) gameFields[kind] = new Binding(kind); // several boards of one game share its groups
        SceneObject? Make(Art.Node node) => fields.Make(node) ?? gameFields.Values.Select(game => game.Make(node)).FirstOrDefault(made => made != null) ?? MakeUsual(node);
        Panel = new Panel(drawings, id, Make) { Visible = false, Shields = true, Pressed = Answer, TakesPresses = () => GameManager.instance?.allCanClick != false };
        fields.Fill(this, Panel);
        type = IsRoom || Panel.Attributes.ContainsKey("full") ? RoomType.Big : RoomType.Small;
        var openers = Panel.Objects.OfType<GotoButton>().Where(way => !way.IsShortCut).ToDictionary(button => int.Parse(button.roomId));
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

    // Ways need no field, nor does a free hint, or what only answers or is pulled about.
    static SceneObject? MakeUsual(Art.Node node) =>
        node.Id.StartsWith("GotoRoom") ? new GotoRoomButton()
        : node.Id.StartsWith("Goto") && char.IsAsciiDigit(node.Id[^1]) ? new GotoButton()
        : node.Id == "freeHint" ? new GetHintsButton()
        : new[] { "answers", "opens", "pull", "near" }.Any(node.Attributes.ContainsKey) ? new ClickButton()
        : null;

    /// <exception cref="Art.ArtException">It has no clip.</exception>
    Anim AnswerOf(ClickButton thing)
    {
        string clip = $"ani{char.ToUpperInvariant(thing.Name[0])}{thing.Name[1..]}";
        return Panel.Find(clip) as Anim ?? throw new Art.ArtException(Panel.File, 1, $"'{thing.Name}' answers, but there is no clip '{clip}'.");
    }

    /// <exception cref="Art.ArtException">There is none.</exception>
    RoomPart Neighbour(string view) => RoomManager.instance.GetRoomPartById(view) ?? throw new Art.ArtException(Panel.File, 1, $"There is no view {view} to be opened.");

    /// <summary>Reads its rows, sets how all looks at first, and then restores the saved steps.</summary>
    internal void Enter()
    {
        foreach (var thing in Panel.Objects.OfType<ClickButton>().ToList())
        {
            if (thing.Says("answers") is { } sound) Answers(thing, AnswerOf(thing), sound, inTurn: thing.Says("inturn") != null);
            if (thing.Says("opens") is { } view) On(thing, new Effects.Open(Neighbour(view).GetType(), IsBeside: true));
        }
        Init();
        LeadBack();
        locks.ForEach(ready => ready.Begin());
        Walk.Follow();
        SetFirstLooks();
        // Read afresh each time: a step may save another one.
        var saved = RoomDataController.instance.GetRoomStepsById(id);
        for (int i = 0; i + 1 < saved?.Count; i += 2) RestoreStep(saved[i], saved[i + 1]);
        // What is no step of its own may still be seen from afar.
        if (IsRewarded)
            foreach (var (puzzle, row) in Solutions)
            {
                if (puzzle.IsSolved || !row.Flattened().Contains(Reward)) continue;
                puzzle.EndState();
                Restore(row);
            }
    }

    /// <summary>The view was closed, or its level ends.</summary>
    internal void OnHide()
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

    /// <summary>What turns in space does so for the first time as its close-up opens.</summary>
    void TurnIn()
    {
        foreach (var thing in Panel.Objects.OfType<Turned>())
        {
            thing.Rest();
            if (wasShown || IsRoom) continue;
            var gate = Hold();
            thing.TurnIn().Then(gate.Dispose);
        }
        wasShown = true;
    }

    /// <summary>What was brought near goes back, a rule is put away, and the view stays.</summary>
    internal bool PutBack()
    {
        if (ruleCard?.Active == true)
        {
            ruleCard.Active = false;
            return true;
        }
        if (Panel.Objects.OfType<Turned>().Any(thing => thing.GoBack())) return true;
        if (singles.Find(single => single.IsNear && single.Now >= 0) is not { } near) return false;
        Run([near.PutBack()]);
        return true;
    }

    /// <summary>Kept at once: the level finds it when it is entered again.</summary>
    internal void SaveStep(int step, int type)
    {
        Pay();
        RoomDataController.instance.AddRoomStep(id, step, type);
    }

    /// <summary>A clue goes into the notebook. A lock that stands right and waited for it opens now.</summary>
    internal void AddGameInfo(string gameinfoName, string? value = null)
    {
        GameInfo.instance.addGameInfo(gameinfoName, value);
        RoomManager.instance.CurrentRoomPart?.JudgeAll();
    }

    /// <summary>Closes the view as the back button does, but only while it is on top: the player may have left it long ago.</summary>
    internal void DoWithBackBtn()
    {
        if (RoomManager.instance.CurrentRoomPart == this) RoomManager.instance.BackBtnTrigger();
    }

    /// <summary>From where an item is seen to fly: the thing itself, or the button that was pressed.</summary>
    internal Vector2 PlaceOf(SceneObject? thing) => thing?.OnScreen ?? pressed?.Middle ?? new(Screen.Width / 2, Screen.Height / 2);
}
