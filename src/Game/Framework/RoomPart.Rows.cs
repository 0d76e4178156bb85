using System.Numerics;
using Engine;

namespace Latchlight;

// The rows that a level is written with.
public abstract partial class RoomPart
{
    const int Undone = -1; // a step that toggles: all is as at first

    readonly Dictionary<int, (Effect[] Row, Action<int>? Look)> steps = [];
    readonly List<(BaseButton Button, Effect[] Row)> presses = [];
    readonly List<Effect[]> shown = [], grown = [], hidden = [], starts = [];
    readonly List<Lock> locks = [];
    readonly List<Loop> loops = [];
    readonly List<OneAtATime> singles = [];
    readonly HashSet<SceneObject> unsaved = [];
    int? roomStep;

    /// <summary>The ways to the close-ups.</summary>
    protected Ways Goto => new(this);

    /// <summary>The ways to the level's other rooms, by their numbers.</summary>
    protected RoomWays GotoRoom => new(this);

    protected readonly struct RoomWays(RoomPart part)
    {
        /// <exception cref="Art.ArtException">The drawing has no such way.</exception>
        public GotoRoomButton this[int room] => Array.Find(part.gotoRoomButtons, way => int.Parse(way.RoomId) == room) ?? throw new Art.ArtException(part.Panel.File, 1, $"there is no group 'GotoRoom{room}' for {part}.");
    }

    protected readonly struct Ways(RoomPart part)
    {
        /// <exception cref="Art.ArtException">The drawing has no such way.</exception>
        public GotoButton this[int k] => part.gotoButtons.ElementAtOrDefault(k) ?? throw new Art.ArtException(part.Panel.File, 1, $"there is no group 'Goto{k}' for {part}.");
        public GotoButton[] this[Range some] => part.gotoButtons[some];
    }

    /// <summary>What step k changes: when the player does it, and again whenever the level is entered.</summary>
    protected void Step(int k, params Effect[] row) => steps[k] = (row, null);

    /// <summary>A step that carries a number: a lamp's colour, a count.</summary>
    protected void Step(int k, Action<int> look) => steps[k] = ([], look);

    /// <summary>Another view of the level, for what is seen in both.</summary>
    protected static T Other<T>() where T : RoomPart => RoomManager.Instance().Parts.OfType<T>().Single();

    /// <summary>What a press does. The first effect that says no ends the row.</summary>
    protected void On(BaseButton button, params Effect[] row)
    {
        int at = presses.Count;
        presses.Add((button, row));
        foreach (var toggle in row.Flattened().OfType<Effects.Toggle>()) Unsaved(toggle.Things);
        button.onDown += () =>
        {
            pressed = button;
            Run(presses[at].Row);
        };
    }

    /// <summary>Each time the view comes to the top.</summary>
    protected void Shown(params Effect[] row) => shown.Add(row);

    /// <summary>Each time it was opened and stands there in its full size. Coming back to it from a closer view does not count.</summary>
    protected void Grown(params Effect[] row) => grown.Add(row);

    /// <summary>Each time it is closed, also when the player goes to another room or the level ends.</summary>
    protected void Hidden(params Effect[] row) => hidden.Add(row);

    /// <summary>How things look at first, where that does not follow from the steps: what some step shows is hidden, what some step enables is disabled.</summary>
    protected void Start(params Effect[] row) => starts.Add(row);

    /// <summary>Of a level with several rooms: it is entered again in the one where it was left. Else it begins in its first room.</summary>
    /// <param name="k">The step of the first room that keeps the number of the last one.</param>
    protected void KeepsRoom(int k)
    {
        roomStep = k;
        Step(k, RoomManager.Instance().StartIn);
    }

    internal void KeepRoom(RoomPart room)
    {
        if (roomStep is { } k) SaveStep(k, int.Parse(room.id));
    }

    /// <summary>These stand as the player left them only until the level is left: a menu, a window on a screen.</summary>
    protected void Unsaved(params SceneObject[] things) => unsaved.UnionWith(things);

    /// <summary>A thing that is taken: it flies from the middle of its button. Button and picture are gone then.</summary>
    /// <param name="row">Its row in the level's item table.</param>
    /// <param name="then">What else step k changes.</param>
    protected void Pick(int k, ClickButton button, SceneObject picture, int row, params Effect[] then)
    {
        Step(k, [Hide(button, picture), .. then]);
        On(button, Take(row), Do(k));
    }

    protected void Pick(int k, ClickButton button, int row, params Effect[] then) => Pick(k, button, button, row, then);

    /// <summary>A thing that is pressed once: a lid, a drawer. Then the button is done with; a picture in it stays.</summary>
    protected void Press(int k, ClickButton button, params Effect[] then)
    {
        Step(k, [.. then, Disable(button)]);
        On(button, Do(k));
    }

    /// <summary>An animal or a lamp that only answers a press, with a small movement and a sound of its own.</summary>
    protected void Answers(ClickButton thing, Anim clip, string sound)
    {
        thing.clickSnd = sound;
        On(thing, Replay(clip));
    }

    /// <summary>What happens by itself before the eyes of the first who comes near.</summary>
    protected void FirstSeen(int k, params Effect[] row)
    {
        Step(k, row);
        Grown(If(() => !Did(k), Do(k)));
    }

    /// <summary>What hangs before the view draws aside for the first who comes near, and stays so.</summary>
    protected void Unveil(int k, Anim cover, string sound) => FirstSeen(k, Sound(sound), Meanwhile(Play(cover)));

    /// <summary>In the window of a thing: it takes another one, and both become a third.</summary>
    protected void Combine(ClickButton button, Anim clip, SceneObject result, int thing, int with, int into) =>
        Use(0, button, with, UseUp(thing), Play(clip, Take(into, result), Close()));

    /// <summary>A hidden star that is not simply taken. It is collected at the end of the clip, or stays if something is missing.</summary>
    protected void Star(GetStarsButtonV2 star, Effect needs, Anim clip, params Effect[] then)
    {
        Action collect = () => { };
        Effect[] row = [needs, Play(clip, [.. then, Call(() => collect())])];
        presses.Add((star, row));
        star.delayCall = end =>
        {
            collect = end;
            Run(row);
        };
    }

    /// <summary>A sound that is heard while the view is on top.</summary>
    /// <param name="volume">From 0, silent until a <see cref="Volume"/> changes it, to 1.</param>
    protected Loop Loop(string sound, double volume = 1)
    {
        var loop = new Loop(sound) { Volume = volume };
        loops.Add(loop);
        return loop;
    }

    /// <summary>The level has music of its own, until it ends.</summary>
    protected static void Music(string name) => AudioManager.Main.ChangeBgm(name, 1);

    /// <summary>A lock of wheels, pictures or knobs that a tap moves on by one.</summary>
    /// <param name="symbols">On each of them; 0 if each has as many as are drawn on it.</param>
    /// <param name="start">What they show at first, if not their first symbols.</param>
    /// <param name="clue">Without it even the right symbols open nothing.</param>
    /// <param name="press">A clip for each wheel that answers its tap.</param>
    /// <param name="back">Buttons that turn each wheel back by one. For pictures that do not move by themselves.</param>
    /// <param name="anyOrder">Only which symbols they are counts, not on which wheel.</param>
    /// <param name="eitherWay">The answer may also be read from its end.</param>
    /// <param name="reach">What is pressed before a wheel can be turned, if only one of them is there at a time.</param>
    protected Lock Wheels(ClickButton[] wheels, int symbols, int[] answer, int[]? start = null, string? clue = null, string? sound = null, Anim[]? press = null, ClickButton[]? back = null, bool anyOrder = false, bool eitherWay = false,
        Func<int, IEnumerable<BaseButton>>? reach = null, double winAfter = 0) =>
        new Wheels(this, wheels, symbols, answer, start, clue, sound, press, back, anyOrder, eitherWay, reach, winAfter);

    /// <summary>A lock of things that a tap turns on by one position.</summary>
    /// <param name="turning">What turns, if not the buttons themselves.</param>
    /// <param name="step">Degrees from one position to the next, if they do not fill a circle or run the other way.</param>
    protected Lock Turns(ClickButton[] buttons, int positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null,
        SceneObject[]? turning = null, float? step = null, double seconds = .5, double winAfter = 0) =>
        new Turns(this, buttons, positions, answer, start, clue, sound, turning, step, seconds, winAfter);

    /// <summary>A lock of dials, knobs or sliders that follow the finger.</summary>
    /// <param name="sound">Heard while it turns and when it settles.</param>
    /// <param name="step">Degrees from one position to the next, if they do not fill a circle.</param>
    /// <param name="perDegree">So far a straight pull goes for one degree; less than 0 turns it the other way.</param>
    /// <param name="tick">Degrees from one sound to the next.</param>
    /// <param name="look">Shows a dial at an angle, if more or something else turns than the button.</param>
    /// <param name="reach">What is pressed before a dial can be turned.</param>
    /// <param name="pointsToTap">A round dial with a hand that points up at first: a tap on its rim turns the hand there.</param>
    /// <param name="sliders">What each dial drives along: it can be pulled as well, once its dial is there.</param>
    /// <param name="when">Only then does the right setting count: the side of a clock that it belongs to is turned to us. Whoever changes that calls <see cref="Lock.Judge"/>.</param>
    /// <param name="anyOrder">Any of them may stand on any position of the answer.</param>
    /// <param name="peeks">The sign before peeks out at the top of each, and a tap there brings it.</param>
    protected Lock Dials(BaseButton[] dials, int positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null,
        Pull pull = Pull.Round, float? step = null, float perDegree = 4, float tick = 30, Action<int, float>? look = null,
        Func<int, IEnumerable<BaseButton>>? reach = null, bool pointsToTap = false, BaseButton[]? sliders = null, Func<bool>? when = null, bool anyOrder = false, double winAfter = 0, bool peeks = false) =>
        new Dials(this, dials, [.. dials.Select(_ => positions)], answer, start, clue, sound, pull, step, perDegree, tick, look, reach, pointsToTap, sliders, when, anyOrder, winAfter, peeks);

    /// <summary>The same for round dials that differ in how many positions they have.</summary>
    protected Lock Dials(BaseButton[] dials, int[] positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null, double winAfter = 0) =>
        new Dials(this, dials, positions, answer, start, clue, sound, Pull.Round, step: null, perDegree: 4, tick: 30, look: null, reach: null, pointsToTap: false, sliders: null, when: null, anyOrder: false, winAfter);

    /// <summary>A lock of number wheels behind holes. They roll: up is on. A tap on the digit that peeks out at the top brings that one.</summary>
    /// <param name="strips">The digits of each wheel, one below the other; the first stands in the hole.</param>
    /// <param name="height">From one digit to the next.</param>
    /// <param name="digits">So many are on each wheel; the answer counts them from 0.</param>
    protected Lock DigitWheels(BaseButton[] wheels, SceneObject[] strips, float height, int[] answer, string clue, string sound, int digits = 10, int[]? start = null, Func<bool>? when = null)
    {
        float notch = 360f / digits;
        return Dials(wheels, digits, answer, start, clue, sound, Pull.Up, perDegree: height / notch, tick: notch, when: when, peeks: true,
            look: (wheel, angle) => strips[wheel].Position = strips[wheel].Home - new Vector2(0, QVTool.Math.StandardValue(angle, 0, 360) / notch * height));
    }

    /// <summary>A lock of pieces that change places.</summary>
    /// <param name="start">The place of each piece at first, as it is drawn.</param>
    /// <param name="answer">The place of each piece when all is right. If there are more pieces, the others are free places, drawn without a picture.</param>
    /// <param name="lift">A clip for each piece that shows it chosen; else it rises a little.</param>
    /// <param name="widths">Of pieces that stand side by side and are not equally broad.</param>
    /// <param name="kinds">The kind of each piece, if some are alike: any of them may lie where one of its kind belongs.</param>
    /// <param name="groups">The group of each piece, if only those of one group change places: a tap on one of another group chooses that.</param>
    protected Swap Swap(ClickButton[] pieces, int[] start, int[] answer, string? clue = null, string? sound = null, Anim[]? lift = null, int[]? widths = null,
        int[]? kinds = null, int[]? groups = null, double seconds = .4, double winAfter = 0) =>
        new Swap(this, pieces, start, answer, clue, sound, lift, widths, kinds, groups, seconds, winAfter);

    /// <summary>A lock of keys that fill a display.</summary>
    /// <param name="shows">The places of the display; the groups in each are the signs of the keys.</param>
    /// <param name="lights">What flashes with each key, if not its own group "light".</param>
    /// <param name="help">Shown after three mistakes.</param>
    /// <param name="back">Takes back the last sign.</param>
    /// <param name="clear">Takes back all.</param>
    /// <param name="pages">What holds the keys, if only some of them are seen at a time: <paramref name="turn"/> shows the next page, <paramref name="turnBack"/> the one before. Several locks may share them, one to a page.</param>
    /// <param name="judgeAfter">So long a full display can still be mended.</param>
    /// <param name="anyOrder">Only which keys they are counts. Each is chosen once, and its light burns until the code is judged.</param>
    /// <param name="thread">Runs from key to key as they are pressed.</param>
    /// <param name="sink">So far a pressed key goes down. It stays there until the code is judged, and counts once.</param>
    /// <param name="atOnce">A wrong key is judged when it is pressed, not when the display is full.</param>
    /// <param name="isChosen">The player chooses the code: any full entry opens it, and then stands in <paramref name="answer"/>, where another lock may ask for it.</param>
    /// <param name="opens">A clip for each key: a pressed one stays open until the code is judged, and counts once.</param>
    /// <param name="with">The thing that must be in hand, by its id. It is not used up.</param>
    /// <param name="reach">What is pressed before there are any keys: a switch.</param>
    /// <param name="mayDrop">A second press takes a key back, wherever it stands in the row.</param>
    protected Keys Keys(ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue = null, string? sound = "yek-jisuanqi", SceneObject[]? lights = null,
        Anim? wrong = null, string? wrongSound = "yek_MiMaCuoWu2", SceneObject? help = null, ClickButton? back = null, ClickButton? clear = null,
        SceneObject[]? pages = null, ClickButton? turn = null, double judgeAfter = 0, double winAfter = .5, bool anyOrder = false, Line? thread = null, Vector2? sink = null, bool atOnce = false, bool isChosen = false, Anim[]? opens = null, int? with = null, ClickButton? reach = null, ClickButton? turnBack = null, bool mayDrop = false) =>
        new Keys(this, keys, shows, answer, clue, sound, lights, wrong, wrongSound, help, back, clear, pages, turn, judgeAfter, winAfter, anyOrder, thread, sink, atOnce, isChosen, opens, with, reach, turnBack, mayDrop);

    /// <summary>Clips of which only one at a time stands at its end. A press brings one: <c>On(cup, cups.Bring(2))</c>.</summary>
    /// <param name="look">What else changes with it: gets the number of the one that comes, or -1.</param>
    /// <param name="isNear">It fills the view, so the back button first puts it back.</param>
    protected OneAtATime OneAtATime(Anim[] clips, Action<int>? look = null, bool isNear = false)
    {
        var single = new OneAtATime(clips, look, isNear);
        singles.Add(single);
        return single;
    }

    /// <summary>The place of each piece, from the piece in each place.</summary>
    protected static int[] PlacesOf(int[] order) => [.. order.Select((_, piece) => Array.IndexOf(order, piece))];

    /// <summary>What happens when a lock opens.</summary>
    protected void Win(Lock opened, params Effect[] row) => opened.Row = row;

    /// <summary>A lock opens, and that is step k of its view.</summary>
    protected void Win(int k, Lock opened, params Effect[] row)
    {
        Step(k, row);
        Win(opened, Do(k));
    }
}
