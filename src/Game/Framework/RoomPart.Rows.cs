using System.Numerics;

namespace Latchlight;

// The rows that a level is written with.
public abstract partial class RoomPart
{
    const int Undone = -1; // a step that toggles: all is as at first

    /// <summary>What changes for good in this view, by the numbers in its rows. The steps of the walkthrough are <see cref="Steps"/>.</summary>
    internal Dictionary<int, (Effect[] Row, Action<int>? Look)> SavedSteps { get; } = [];

    /// <summary>Several rows have these numbers: a mistake, and only the first of them works.</summary>
    internal HashSet<int> NumberedTwice { get; } = [];

    internal List<(BaseButton Button, Effect[] Row)> Presses { get; } = [];
    internal readonly List<Effect[]> shown = [];
    readonly List<Effect[]> grown = [], hidden = [], starts = [];
    readonly List<Lock> locks = [];
    readonly List<Loop> loops = [];
    readonly List<string> restingLoops = [];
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
    protected void Step(int k, params Effect[] row) => Number(k, row, null);

    /// <summary>A step that carries a number: a lamp's colour, a count.</summary>
    protected void Step(int k, Action<int> look) => Number(k, [], look);

    void Number(int k, Effect[] row, Action<int>? look)
    {
        if (!SavedSteps.TryAdd(k, (row, look))) NumberedTwice.Add(k);
    }

    /// <summary>Another view of the level, for what is seen in both.</summary>
    protected static T Other<T>() where T : RoomPart => RoomManager.instance.Parts.OfType<T>().Single();

    /// <summary>What a press does. The first effect that says no ends the row.</summary>
    protected void On(BaseButton button, params Effect[] row)
    {
        int at = Presses.Count;
        Presses.Add((button, row));
        foreach (var toggle in row.Flattened().OfType<Effects.Toggle>()) Unsaved(toggle.Things);
        button.onDown += () =>
        {
            pressed = button;
            Run(Presses[at].Row);
        };
    }

    /// <summary>Each time the view comes to the top.</summary>
    protected void Shown(params Effect[] row) => shown.Add(row);

    /// <summary>Each time the view was opened and stands there in its full size. Coming back to it from a closer view does not count.</summary>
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
        Step(k, RoomManager.instance.StartIn);
    }

    internal void KeepRoom(RoomPart room)
    {
        if (roomStep is { } k) SaveStep(k, int.Parse(room.id));
    }

    /// <summary>Things that stand as the player left them only until the level is left: a menu, a window on a screen.</summary>
    protected internal void Unsaved(params SceneObject[] things) => unsaved.UnionWith(things);

    /// <summary>A thing that is taken: it flies from the middle of its button. Button and picture are gone then.</summary>
    /// <param name="row">The thing's row in the level's item table.</param>
    /// <param name="then">What else step k changes.</param>
    protected void Pick(int k, ClickButton button, SceneObject picture, int row, params Effect[] then)
    {
        button.clickSnd ??= "none"; // taking is heard by itself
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

    /// <summary>A piece of something that turns in space is pulled to where it belongs, or tapped: a drawer, a lid, a latch.</summary>
    protected Grip Pull(int k, ClickButton piece, Stance to, params Effect[] then) => Pull(k, piece, piece, to, then);

    /// <summary>A piece of something that turns in space is pulled by a handle on it.</summary>
    protected Grip Pull(int k, ClickButton handle, SceneObject piece, Stance to, params Effect[] then)
    {
        var grip = piece.Whole!.Let(piece, to, handle);
        Step(k, [Move(() => grip.Settle(1), () => grip.Stand(1)), .. then, Disable(handle)]);
        int at = Presses.Count;
        Presses.Add((handle, [Do(k)]));
        grip.Chosen += _ => Run(Presses[at].Row);
        return grip;
    }

    /// <summary>An animal or a lamp that only answers a press, with a small movement and a sound of its own, and takes nothing: whoever brings something means what lies behind it. As long as it moves, another press is only heard.</summary>
    /// <param name="inTurn">Not even that: it comes to its end before it answers again, as a dog who barks.</param>
    protected void Answers(ClickButton thing, Anim clip, string sound, bool inTurn = false)
    {
        thing.clickSnd = inTurn ? "none" : sound;
        Effect[] answer = inTurn ? [Sound(sound), Replay(clip)] : [Replay(clip)];
        On(thing, If(() => WayForItem() != null, Call(() => WayForItem()?.GotoPop())).Else(Refuse(), If(() => !clip.IsPlaying, answer)));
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
    protected Place Combine(ClickButton button, Anim clip, SceneObject result, int thing, int with, int into) =>
        Use(0, button, with, UseUp(thing), Play(clip, Take(into, result), Close()));

    /// <summary>A hidden star that is not simply taken. It is collected at the end of the clip, or stays if something is missing.</summary>
    protected void Star(GetStarsButtonV2 star, Effect needs, Anim clip, params Effect[] then)
    {
        Action collect = () => { };
        Effect[] row = [needs, Play(clip, [.. then, Call(() => collect())])];
        Presses.Add((star, row));
        Start(If(StarIsTaken, row[1]));     // found before: all stands as it did then
        star.delayCall = end =>
        {
            collect = end;
            Run(row);
        };
    }

    /// <summary>A sound that is heard in this view and in all that opens from it. A closer view may have the same one, louder.</summary>
    /// <param name="volume">From 0, silent until a <see cref="Volume"/> changes it, to 1.</param>
    /// <param name="onlyHere">It rests while a closer view is open.</param>
    protected Loop Loop(string sound, double volume = 1, bool onlyHere = false)
    {
        var loop = new Loop(sound) { Volume = volume, IsOnlyHere = onlyHere };
        loops.Add(loop);
        return loop;
    }

    /// <summary>A loop of a view behind this one is not heard here, nor in what opens from here.</summary>
    protected void LoopRests(string sound) => restingLoops.Add(sound);

    /// <param name="nearer">What is heard from closer by or rests there, and so is not heard from here.</param>
    internal void PlayLoops(HashSet<string> nearer)
    {
        foreach (var loop in loops)
            if (loop.IsOnlyHere && this != RoomManager.instance.CurrentRoomPart) loop.Hide();
            else if (!loop.IsOn || nearer.Add(loop.Name)) loop.Show();
            else loop.Hide();
        nearer.UnionWith(restingLoops);
    }

    /// <summary>No music here, and in all that opens from here. For a tune it makes room by itself.</summary>
    /// <param name="rests">False: it plays again.</param>
    protected internal void MusicRests(bool rests = true)
    {
        IsWithoutMusic = rests;
        RoomManager.instance.HearMusic();
    }

    internal bool IsWithoutMusic { get; private set; }

    /// <summary>The level has music of its own, until it ends.</summary>
    protected static void Music(string name) => AudioManager.instance.ChangeBgm(name, 1);

    // Locks. What they can do besides follows as words: Keys(…).Sink(8), see Locks.

    /// <summary>A lock of wheels, pictures or knobs that a tap moves on by one of the signs that are drawn on them.</summary>
    /// <param name="start">What the wheels show at first, if not their first symbols.</param>
    /// <param name="clue">Without it even the right symbols open nothing.</param>
    protected Wheels Wheels(ClickButton[] wheels, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        new(this, wheels, answer, start, clue, sound);

    /// <summary>A lock of dials, knobs or sliders that follow the finger.</summary>
    /// <param name="sound">Heard while a dial turns and when it settles.</param>
    protected Dials Dials(BaseButton[] dials, int positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        Dials(dials, [.. dials.Select(_ => positions)], answer, start, clue, sound);

    /// <summary>A lock of dials that differ in how many positions they have.</summary>
    protected Dials Dials(BaseButton[] dials, int[] positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        new(this, dials, positions, answer, start, clue, sound);

    /// <summary>A lock of knobs on something that turns in space. They follow the finger, and a tap turns them on by one stop.</summary>
    /// <param name="way">How a knob stands at each stop, if it does not simply turn round its own axis.</param>
    protected SpaceDials SpaceDials(ClickButton[] knobs, int stops, int[] answer, int[]? start = null, string? clue = null, string? sound = null, Func<float, Stance>? way = null) =>
        SpaceDials(knobs, [.. knobs.Select(_ => stops)], answer, start, clue, sound, way);

    /// <summary>A lock of knobs in space that differ in how many stops they have.</summary>
    protected SpaceDials SpaceDials(ClickButton[] knobs, int[] stops, int[] answer, int[]? start = null, string? clue = null, string? sound = null, Func<float, Stance>? way = null) =>
        new(this, knobs, stops, answer, start, clue, sound, way);

    /// <summary>A lock of number wheels behind holes. They roll: up is on. A tap on the digit that peeks out at the top brings that one.</summary>
    /// <param name="strips">The digits of each wheel, one below the other; the first stands in the hole.</param>
    /// <param name="height">From one digit to the next.</param>
    /// <param name="digits">How many digits are on each wheel; the answer counts them from 0.</param>
    protected Dials DigitWheels(BaseButton[] wheels, SceneObject[] strips, float height, int[] answer, string clue, string sound, int digits = 10, int[]? start = null)
    {
        float notch = 360f / digits;
        return Dials(wheels, digits, answer, start, clue, sound).Up(height / notch).Tick(notch).Peeks()
            .Look((wheel, angle) => strips[wheel].Position = strips[wheel].Home - new Vector2(0, QVTool.Math.StandardValue(angle, 0, 360) / notch * height));
    }

    /// <summary>A lock of pieces that change places.</summary>
    /// <param name="start">The place of each piece at first, as it is drawn.</param>
    /// <param name="answer">The place of each piece when all is right. If there are more pieces, the others are free places, drawn without a picture.</param>
    protected Swap Swap(ClickButton[] pieces, int[] start, int[] answer, string? clue = null, string? sound = null, double seconds = .4) =>
        new(this, pieces, start, answer, clue, sound, seconds);

    /// <summary>A lock of keys that fill a display.</summary>
    /// <param name="shows">The places of the display; the groups in each are the signs of the keys.</param>
    protected Keys Keys(ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue = null, string? sound = "yek-jisuanqi") =>
        new(this, keys, shows, answer, clue, sound);

    /// <summary>Clips of which only one at a time stands at its end. A press brings one: <c>On(cup, cups.Bring(2))</c>.</summary>
    /// <param name="look">What else changes with it: gets the number of the one that comes, or -1.</param>
    /// <param name="isNear">What comes fills the view, so the back button first puts it back.</param>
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
        Win(opened, Do(k));
        Step(k, row);
    }
}
