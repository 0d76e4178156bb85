using System.Numerics;
using System.Reflection;

namespace Latchlight;

// The life of a view, from reading its drawing to closing it.
public abstract partial class RoomPart
{
    readonly Dictionary<Type, Binding> gameFields = [];
    BaseButton? pressed;
    bool wasShown;

    internal RoomType type { get; private set; }

    /// <summary>True for the level's rooms. All other views open over a room.</summary>
    internal bool IsRoom => !id.Contains('_');

    /// <summary>True for the window of an item, which opens from the bar.</summary>
    internal bool IsToolWin { get; }

    /// <summary>The ways to the close-ups: element k opens close-up k.</summary>
    internal GotoButton[] gotoButtons { get; private set; } = [];

    /// <summary>The ways to the level's other rooms.</summary>
    internal GotoRoomButton[] gotoRoomButtons { get; private set; } = [];

    /// <summary>The way that leads straight from this room to another one, or null.</summary>
    internal GotoRoomButton? WayTo(RoomPart room) => Array.Find(gotoRoomButtons, way => way.To == room);

    internal Walkthrough Walk { get; }
    internal HintTargets Hints { get; }
    internal StrayPresses Strays { get; }
    internal RowRunner Runner { get; }

    /// <summary>Reads the view's drawing and fills its fields. The view is still invisible.</summary>
    internal void Bind(Drawings drawings)
    {
        var fields = new Binding(GetType());
        for (var type = GetType(); type != typeof(RoomPart); type = type.BaseType!)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
            {
                var kind = field.FieldType.GetElementType() ?? field.FieldType;
                if (kind.IsSubclassOf(typeof(GameBase))) gameFields[kind] = new Binding(kind); // several boards of the same game share its groups
            }
        SceneObject? Make(Art.Node node) =>
            fields.Make(node) ?? gameFields.Values.Select(game => game.Make(node)).FirstOrDefault(made => made != null) ?? MakeUsual(node);
        Panel = new Panel(drawings, id, Make)
        {
            Visible = false,
            Shields = true,
            Pressed = Strays.Answer,
            TakesPresses = () => GameManager.instance?.allCanClick != false && !games.Exists(game => game is PuzzleGame { HoldsPresses: true }),
        };
        fields.Fill(this, Panel);
        type = IsRoom || Panel.Attributes.ContainsKey("full") ? RoomType.Big : RoomType.Small;
        var openers = Panel.Objects.OfType<GotoButton>().Where(way => !way.IsShortCut).ToDictionary(button => int.Parse(button.roomId));
        gotoButtons = [.. Enumerable.Range(0, openers.Keys.DefaultIfEmpty(-1).Max() + 1).Select(k => openers.GetValueOrDefault(k)!)];
        gotoRoomButtons = [.. Panel.Objects.OfType<GotoRoomButton>()];
    }

    /// <summary>Fills the fields of a mini-game with groups of the drawing. The view must have a field for the game.</summary>
    internal void Fill(GameBase game)
    {
        if (!gameFields.TryGetValue(game.GetType(), out var fields))
        {
            if (new Binding(game.GetType()).IsNeeded)
                throw Mistake($"{GetType().Name}, the class of this view, needs a field of the type {game.GetType().Name}. Without it, the game gets no groups of the drawing.");
            return;
        }
        fields.Fill(game, Panel);
        foreach (var thing in Panel.Objects.Where(thing => fields.Uses(thing.Name))) thing.Owner = game as ILife;
    }

    // These groups need no field: ways, a free hint, and objects that only respond, open another view or can be pulled.
    static SceneObject? MakeUsual(Art.Node node) =>
        node.Id.StartsWith("GotoRoom") ? new GotoRoomButton()
        : node.Id.StartsWith("Goto") && char.IsAsciiDigit(node.Id[^1]) ? new GotoButton()
        : node.Id == "freeHint" ? new GetHintsButton()
        : new[] { "answers", "opens", "pull", "near" }.Any(node.Attributes.ContainsKey) ? new ClickButton()
        : null;

    /// <exception cref="Art.ArtException">The object has no clip.</exception>
    Anim AnswerOf(ClickButton thing)
    {
        string clip = $"ani{char.ToUpperInvariant(thing.Name[0])}{thing.Name[1..]}";
        return Panel.Find(clip) as Anim ?? throw Mistake($"'{thing.Name}' has the attribute 'answers', but there is no clip '{clip}' to play.");
    }

    /// <exception cref="Art.ArtException">There is no such view.</exception>
    RoomPart Neighbour(string view) => RoomManager.instance.GetRoomPartById(view) ?? throw Mistake($"There is no view {view} to open.");

    Art.ArtException Mistake(string text) => new(Panel.File, 1, text);

    /// <summary>Makes something beside the subject of this close-up lead to its own view.
    /// While the way there is shut, it answers like everything else that can't be opened.</summary>
    void LeadBeside(ClickButton thing, RoomPart view)
    {
        thing.clickSnd = "none"; // the answer has a sound of its own
        On(thing, new Effects.OpenBeside(view, thing));
    }

    /// <summary>Reads the view's rows, sets how everything looks at first, and then restores the saved steps.</summary>
    internal void Enter()
    {
        foreach (var thing in Panel.Objects.OfType<ClickButton>().ToList())
        {
            if (thing.Says("answers") is { } sound) Answers(thing, AnswerOf(thing), sound, inTurn: thing.Says("inturn") != null);
            if (thing.Says("opens") is { } view) LeadBeside(thing, Neighbour(view));
        }
        Init();
        CompleteRows();
        locks.ForEach(ready => ready.Begin());
        Runner.RestoreAll();
    }

    /// <summary>Called when the view is closed or its level ends.</summary>
    internal void OnHide()
    {
        loops.ForEach(loop => loop.Hide());
        singles.ForEach(single => single.Reset());
        Panel.Leave();
        locks.ForEach(shut => shut.Hidden());
        hidden.ForEach(Run);
    }

    double lastSceneEnds = double.NegativeInfinity; // infinity from the press that leads to the scene until it is over

    /// <summary>True while the level's last scene plays here, or soon will.</summary>
    /// <remarks>It begins with the press that brings the exit, and is over once the exit is there and nothing moves any more.
    /// In a level that ends by itself, it begins with the press that leads to the end. Presses that have waited for its end still belong to it.</remarks>
    internal bool IsLastScene => lastSceneEnds >= Clock.instance.Now;

    /// <summary>Call this at the press that brings the exit.</summary>
    internal void Expect(BaseButton exit)
    {
        if (exit.Visible || exit.IsComing) return;
        exit.WillCome = true; // the player may press the exit while its door still opens; otherwise the press would be lost
        ExpectLastScene();
        Clock.instance.When(this, () => exit.Visible && Clock.instance.IsAtRest, () => lastSceneEnds = Clock.instance.Now);
    }

    /// <summary>Call this at the press that leads to the level's last scene.</summary>
    internal void ExpectLastScene() => lastSceneEnds = double.PositiveInfinity;

    /// <summary>3D objects turn into view when their close-up opens for the first time.</summary>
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

    /// <summary>Puts away the rule card, or puts back whatever was brought close. False if there was nothing to put back.</summary>
    internal bool PutAway()
    {
        if (ruleCard?.Visible == true)
        {
            ruleCard.Visible = false;
            return true;
        }
        if (Panel.Objects.OfType<Turned>().Any(thing => thing.GoBack())) return true;
        if (singles.Find(single => single.IsNear && single.Now >= 0) is not { } near) return false;
        Run([near.PutBack()]);
        return true;
    }

    /// <summary>Puts a clue into the notebook. A lock that was set right and waited for the clue opens now.</summary>
    internal void AddGameInfo(string gameinfoName, string? value = null)
    {
        GameInfo.instance.addGameInfo(gameinfoName, value);
        RoomManager.instance.CurrentRoomPart?.JudgeAll();
    }

    /// <summary>Closes the view like the back button, but only if it is still the top view. The player may have left it long ago.</summary>
    internal void DoWithBackBtn()
    {
        if (RoomManager.instance.CurrentRoomPart == this) RoomManager.instance.BackBtnTrigger();
        else RoomManager.instance.CatchUp();
    }

    /// <summary>Where an item starts its flight to the bar, and how large: like the picture that disappears.
    /// If that can't be seen, the item starts small, at its own place or at the button that was pressed.</summary>
    internal (Vector2 Place, float Size) StartOf(SceneObject? thing, SceneObject? picture)
    {
        if ((picture ?? thing ?? pressed) is { } seen && (SightBeside(seen) ?? seen.Panel.SightOf(seen)) is { } sight) return sight;
        var own = thing is BaseButton { HasArea: true } button ? button.Middle : thing?.Panel.PlaceOf(thing);
        return (own ?? pressed?.Middle ?? new(Screen.Width / 2, Screen.Height / 2), 0);
    }

    /// <summary>Where the player sees the object if a close-up is open that shows it, too.</summary>
    (Vector2 Place, float Size)? SightBeside(SceneObject thing)
    {
        if (RoomManager.instance.CurrentRoomPart is not { } top || top == this) return null;
        var copy = top.Panel.Objects.FirstOrDefault(other => other is not BaseButton && other.Says("like") == $"{id}.{thing.Name}");
        return copy == null ? null : top.Panel.SightOf(copy);
    }
}
