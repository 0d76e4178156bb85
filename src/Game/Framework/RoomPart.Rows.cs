using System.Numerics;

namespace Latchlight;

// The rows that a level is written with.
public abstract partial class RoomPart
{
    /// <summary>The view's numbered steps: changes that are saved. The steps of the walkthrough are in <see cref="WalkthroughSteps"/>.</summary>
    internal Dictionary<int, (Effect[] Row, Action<int>? Look)> SavedSteps { get; } = [];

    /// <summary>Numbers that several rows have. That is a mistake, and only the first of these rows works.</summary>
    internal HashSet<int> NumberedTwice { get; } = [];

    internal HashSet<int> OldSteps { get; } = [];

    internal List<PressRow> Presses { get; } = [];

    /// <summary>Buttons of items that stay where they lie, because nothing needs them any more. A press there answers like one on any other thing.</summary>
    internal HashSet<BaseButton> Unneeded { get; } = [];

    internal readonly List<Effect[]> shown = [], grown = [], hidden = [], starts = [];
    readonly Dictionary<ClickButton, ItemPlace> places = [];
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
        public GotoRoomButton this[int room] => Array.Find(part.gotoRoomButtons, way => int.Parse(way.RoomId) == room)
            ?? throw part.Mistake($"there is no group 'GotoRoom{room}' for {part}.");
    }

    protected readonly struct Ways(RoomPart part)
    {
        /// <exception cref="Art.ArtException">The drawing has no such way.</exception>
        public GotoButton this[int k] => part.gotoButtons.ElementAtOrDefault(k) ?? throw part.Mistake($"there is no group 'Goto{k}' for {part}.");
        public GotoButton[] this[Range some] => part.gotoButtons[some];
    }

    /// <summary>What step k changes, both when the player does it and whenever the player returns to the level.</summary>
    protected void Step(int k, params Effect[] row) => Number(k, row, null);

    /// <summary>A step that is saved with a number, such as a lamp's colour or a count.</summary>
    protected void Step(int k, Action<int> look) => Number(k, [], look);

    /// <summary>A step that only older saved games have, because no row does it any more.</summary>
    protected void OldStep(int k, params Effect[] row)
    {
        OldSteps.Add(k);
        Step(k, row);
    }

    /// <summary>What a step changes. Nothing if the view has no such step, or if the step is only a number.</summary>
    internal Effect[] RowOf(int step) => SavedSteps.GetValueOrDefault(step).Row ?? [];

    void Number(int k, Effect[] row, Action<int>? look)
    {
        if (!SavedSteps.TryAdd(k, (row, look))) NumberedTwice.Add(k);
    }

    protected internal void Run(Effect[] row) => Runner.Run(row);

    /// <summary>Another view of the level, for something that is visible in both.</summary>
    protected static T Other<T>() where T : RoomPart => RoomManager.instance.Parts.OfType<T>().Single();

    /// <summary>What happens at each press. An effect that refuses ends the row.</summary>
    protected internal void On(BaseButton button, params Effect[] row)
    {
        var press = new PressRow(button, row);
        Presses.Add(press);
        foreach (var toggle in row.Flattened().OfType<Effects.Toggle>()) Unsaved(toggle.Things);
        button.onDown += () =>
        {
            if (Unneeded.Contains(button))
            {
                Strays.Answer(Finger.instance.Position);
                return;
            }
            pressed = button;
            Run(press.Row);
            if (press.OnlyCloses) RoomManager.instance.WasClosedByPlayer();
        };
    }

    /// <summary>What happens each time the view comes to the top.</summary>
    protected void Shown(params Effect[] row) => shown.Add(row);

    /// <summary>What happens each time the view has opened and reached its full size. Returning from a closer view doesn't count.</summary>
    protected void Grown(params Effect[] row) => grown.Add(row);

    /// <summary>What happens each time the view closes, even if the player goes to another room or the level ends.</summary>
    protected void Hidden(params Effect[] row) => hidden.Add(row);

    /// <summary>How things look at first, if the steps don't tell: what a step shows starts hidden, and what it enables starts disabled.</summary>
    protected void Start(params Effect[] row) => starts.Add(row);

    /// <summary>For a level with several rooms. It opens in the room where the player left it, instead of the first one.</summary>
    /// <param name="k">The step of the first room that saves the number of the last one.</param>
    protected void KeepsRoom(int k)
    {
        roomStep = k;
        Step(k, RoomManager.instance.StartIn);
    }

    internal void KeepRoom(RoomPart room)
    {
        if (roomStep is { } k) Runner.SaveStep(k, int.Parse(room.id));
    }

    /// <summary>Objects that keep their state only until the player leaves the level, such as a menu or a window on a screen.</summary>
    protected internal void Unsaved(params SceneObject[] things) => unsaved.UnionWith(things);

    /// <summary>The player takes an item. It flies from its button to the bar. The button and the picture disappear.</summary>
    /// <param name="item">The item's id, or one of its further pieces.</param>
    /// <param name="then">What else step k changes.</param>
    protected void Pick(int k, ClickButton button, SceneObject picture, ItemPiece item, params Effect[] then)
    {
        button.clickSnd ??= "none"; // taking an item has its own sound
        button.Item = picture;
        Step(k, [Hide(button, picture), .. then]);
        On(button, new Effects.Take(item, null, picture), Do(k));
    }

    protected void Pick(int k, ClickButton button, ItemPiece item, params Effect[] then) => Pick(k, button, button, item, then);

    /// <summary>The player uses an item on a place, which then no longer responds. Write a row for each item that it takes. Their order is free.</summary>
    /// <param name="item">The item's id.</param>
    protected ItemPlace Use(int k, ClickButton place, int item, params Effect[] then)
    {
        var taker = PlaceAt(place);
        taker.Add(k, item);
        Step(k, [.. then, If(() => taker.HasAll, Disable(place))]);
        return taker;
    }

    /// <summary>The player uses an item on any of several places, and it finds its own spot among them.</summary>
    protected void Use(int k, ClickButton[] places, int item, params Effect[] then)
    {
        foreach (var place in places) PlaceAt(place).Add(k, item);
        Step(k, then);
    }

    ItemPlace PlaceAt(ClickButton button)
    {
        if (places.TryGetValue(button, out var known)) return known;
        On(button);
        return places[button] = new(this, Presses[^1]);
    }

    /// <summary>The player presses something once, such as a lid or a drawer. Afterwards the button no longer responds, but a picture in it stays.</summary>
    protected void Press(int k, ClickButton button, params Effect[] then)
    {
        Step(k, [.. then, Disable(button)]);
        On(button, Do(k));
    }

    /// <summary>The player pulls or taps a movable piece of a 3D object: a drawer, a lid, a latch.</summary>
    protected Grip Pull(int k, ClickButton piece, Stance to, params Effect[] then) => Pull(k, piece, piece, to, then);

    /// <summary>The player pulls a piece of a 3D object by a handle on it.</summary>
    protected Grip Pull(int k, ClickButton handle, SceneObject piece, Stance to, params Effect[] then)
    {
        var grip = piece.Whole!.Let(piece, to, handle);
        Step(k, [Move(() => grip.Settle(1), () => grip.Stand(1)), .. then, Disable(handle)]);
        var press = new PressRow(handle, [Do(k)]);
        Presses.Add(press);
        grip.Chosen += _ => Run(press.Row);
        return grip;
    }

    /// <summary>A decorative object, such as an animal or a lamp, responds to a press with a small movement and a sound.
    /// It takes no items: with an item in hand, the press opens the way behind it. Presses during the movement only make the sound.</summary>
    /// <param name="inTurn">Presses during the movement do nothing at all, as with a dog that has to finish barking.</param>
    protected void Answers(ClickButton thing, Anim clip, string sound, bool inTurn = false)
    {
        thing.clickSnd = inTurn ? "none" : sound;
        Effect[] answer = inTurn ? [Sound(sound), Replay(clip)] : [Replay(clip)];
        On(thing, If(() => Strays.WayForItem() != null, Call(() => Strays.WayForItem()?.GotoPop())).Else(Refuse(), If(() => !clip.IsPlaying, answer)));
    }

    /// <summary>A book, album or calendar. Its leaves turn as quickly as the player taps, and stay as they are until the level is closed.</summary>
    /// <param name="on">Turns the next leaf. It is hidden while the last page is open, as <paramref name="back"/> is on the first.</param>
    /// <param name="leaves">The clip that turns each leaf.</param>
    /// <param name="atLast">Runs each time the player comes to the last page.</param>
    protected void LeafThrough(ClickButton on, ClickButton back, Anim[] leaves, string sound, params Effect[] atLast)
    {
        int turned = 0;
        Start(Hide(back));
        Unsaved([on, back, .. leaves]);
        On(on, Sound(sound), Call(() => Turn(leaves[turned++], 1)), If(() => turned == leaves.Length, atLast));
        On(back, Sound(sound), Call(() => Turn(leaves[--turned], -1)));

        void Turn(Anim leaf, int way)
        {
            leaf.Play(speed: way); // from where it is, because the player may turn it back halfway
            (on.Visible, back.Visible) = (turned < leaves.Length, turned > 0);
        }
    }

    /// <summary>Something happens by itself when the player first comes close.</summary>
    protected void FirstSeen(int k, params Effect[] row)
    {
        Step(k, row);
        Grown(If(() => !Did(k), Do(k)));
    }

    /// <summary>Something in front of the view moves aside when the player first comes close, and stays there.</summary>
    protected void Unveil(int k, Anim cover, string sound) => FirstSeen(k, Sound(sound), Meanwhile(Play(cover)));

    /// <summary>In an item's window: the player adds another item, and the two become a third.</summary>
    protected ItemPlace Combine(ClickButton button, Anim clip, SceneObject result, int thing, int with, ItemPiece into) =>
        Use(0, button, with, UseUp(thing), Play(clip, Take(into, result), Close()));

    /// <summary>A hidden star that takes more than a press. The player gets it when the clip ends.</summary>
    /// <param name="first">Runs before the clip: a sound, or <c>Needs(item)</c>. Without the item, the star stays.</param>
    protected void Star(GetStarsButtonV2 star, Effect first, Anim clip, params Effect[] then)
    {
        star.Item = null; // it takes more than a press
        Action collect = () => { };
        var press = new PressRow(star, [first, Play(clip, [.. then, Call(() => collect())])]);
        Presses.Add(press);
        Start(If(StarIsTaken, press.Row[1]));     // found before: everything looks as it did afterwards
        star.delayCall = end =>
        {
            collect = end;
            Run(press.Row);
        };
    }

    /// <summary>A sound that repeats in this view and in all views that open from it. A closer view may play the same sound louder.</summary>
    /// <param name="volume">From 0 to 1. At 0 the loop is silent until a <see cref="Volume"/> effect changes it.</param>
    /// <param name="onlyHere">The loop pauses while a closer view is open.</param>
    protected Loop Loop(string sound, double volume = 1, bool onlyHere = false)
    {
        var loop = new Loop(sound) { Volume = volume, IsOnlyHere = onlyHere };
        loops.Add(loop);
        return loop;
    }

    /// <summary>Silences a loop of the views behind this one, here and in all views that open from here.</summary>
    protected void LoopRests(string sound) => restingLoops.Add(sound);

    /// <param name="nearer">The loops that closer views play or silence. They aren't heard from here.</param>
    internal void PlayLoops(HashSet<string> nearer)
    {
        foreach (var loop in loops)
            if (loop.IsOnlyHere && this != RoomManager.instance.CurrentRoomPart) loop.Hide();
            else if (!loop.IsOn || nearer.Add(loop.Name)) loop.Show();
            else loop.Hide();
        nearer.UnionWith(restingLoops);
    }

    /// <summary>Turns the music off, here and in all views that open from here. A tune doesn't need this: the music pauses for it anyway.</summary>
    /// <param name="rests">False turns the music on again.</param>
    protected internal void MusicRests(bool rests = true)
    {
        IsWithoutMusic = rests;
        RoomManager.instance.HearMusic();
    }

    internal bool IsWithoutMusic { get; private set; }

    /// <summary>Gives the level its own music, until it ends.</summary>
    protected static void Music(string name) => AudioManager.instance.ChangeBgm(name);

    // Locks. Their options are written behind them: Keys(…).Sink(8). See the folder Locks.

    internal void Add(Lock added) => locks.Add(added);

    /// <summary>A lock of wheels, pictures or knobs. Each tap shows the next sign that is drawn on them.</summary>
    /// <param name="start">The signs that the wheels show at first. Without it, they show their first signs.</param>
    /// <param name="clue">The clue that tells the answer. Before the player has it, even the right signs open nothing.</param>
    protected Wheels Wheels(ClickButton[] wheels, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        new(this, wheels, answer, start, clue, sound);

    /// <summary>A lock of dials or knobs that follow the finger.</summary>
    /// <param name="sound">Plays while a dial turns and when it settles.</param>
    protected Dials Dials(BaseButton[] dials, int positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        Dials(dials, [.. dials.Select(_ => positions)], answer, start, clue, sound);

    /// <summary>A lock of dials with different numbers of positions.</summary>
    protected Dials Dials(BaseButton[] dials, int[] positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        new(this, dials, positions, answer, start, clue, sound);

    /// <summary>A lock of sliders, beads or bolts. An option says which way the player pushes them: <c>Sliders(…).Rise(40)</c>.</summary>
    protected Sliders Sliders(BaseButton[] sliders, int positions, int[] answer, int[]? start = null, string? clue = null, string? sound = null) =>
        new(this, sliders, positions, answer, start, clue, sound);

    /// <summary>A clock that the player sets.</summary>
    /// <param name="dial">The button that the player turns, usually the minute hand.</param>
    /// <param name="minuteHand">The minute hand, if it isn't the dial itself.</param>
    protected ClockDial ClockDial(
        BaseButton dial, SceneObject hourHand, int positions, int[] answer,
        int[]? start = null, string? clue = null, string? sound = null, SceneObject? minuteHand = null) =>
        new(this, dial, minuteHand ?? dial, hourHand, positions, answer, start, clue, sound);

    /// <summary>A lock of knobs on a 3D object. They follow the finger, and a tap turns them by one stop.</summary>
    /// <param name="way">How a knob is placed at each stop, if it doesn't simply turn around its own axis.</param>
    protected SpaceDials SpaceDials(
        ClickButton[] knobs, int stops, int[] answer,
        int[]? start = null, string? clue = null, string? sound = null, Func<float, Stance>? way = null) =>
        SpaceDials(knobs, [.. knobs.Select(_ => stops)], answer, start, clue, sound, way);

    /// <summary>A lock of knobs on a 3D object, with different numbers of stops.</summary>
    protected SpaceDials SpaceDials(
        ClickButton[] knobs, int[] stops, int[] answer,
        int[]? start = null, string? clue = null, string? sound = null, Func<float, Stance>? way = null) =>
        new(this, knobs, stops, answer, start, clue, sound, way);

    /// <summary>A lock of number wheels behind holes. Pulling up turns them forward.
    /// A digit peeks out at the top, and a tap on it brings it into the hole.</summary>
    /// <param name="strips">The digits of each wheel, one below the other. The first one is in the hole.</param>
    /// <param name="height">The distance from one digit to the next.</param>
    /// <param name="digits">How many digits each wheel has. The answer counts them from 0.</param>
    protected Dials DigitWheels(
        BaseButton[] wheels, SceneObject[] strips, float height, int[] answer,
        string clue, string sound, int digits = 10, int[]? start = null)
    {
        float notch = 360f / digits;
        return Dials(wheels, digits, answer, start, clue, sound).Up(height / notch).Tick(notch).Peeks()
            .Look((wheel, angle) => strips[wheel].Position = strips[wheel].Home - new Vector2(0, QVTool.Math.StandardValue(angle, 0, 360) / notch * height));
    }

    /// <summary>A lock of pieces that swap places.</summary>
    /// <param name="start">The place of each piece at first, as the pieces are drawn.</param>
    /// <param name="answer">The place of each piece in the solution. Any further pieces are free places, drawn without a picture.</param>
    protected Swap Swap(ClickButton[] pieces, int[] start, int[] answer, string? clue = null, string? sound = null, double seconds = .4) =>
        new(this, pieces, start, answer, clue, sound, seconds);

    /// <summary>A lock of keys that fill a display.</summary>
    /// <param name="shows">The places of the display. The groups in each place are the signs of the keys.</param>
    protected Keys Keys(ClickButton[] keys, SceneObject[] shows, int[] answer, string? clue = null, string? sound = "yek-jisuanqi") =>
        new(this, keys, shows, answer, clue, sound);

    /// <summary>Clips of which only one at a time can be at its end. A press plays one: <c>On(cup, cups.Bring(2))</c>.</summary>
    /// <param name="look">Called at each change with the number of the new clip, or -1.</param>
    /// <param name="isNear">The clip brings something close. The back button then puts it back before it closes the view.</param>
    protected OneAtATime OneAtATime(Anim[] clips, Action<int>? look = null, bool isNear = false)
    {
        var single = new OneAtATime(clips, look, isNear);
        singles.Add(single);
        return single;
    }

    /// <summary>The place of each piece, computed from the piece in each place.</summary>
    protected static int[] PlacesOf(int[] order) => [.. order.Select((_, piece) => Array.IndexOf(order, piece))];

    /// <summary>What happens when a lock opens.</summary>
    protected void Win(Lock opened, params Effect[] row) => opened.Row = row;

    /// <summary>A lock whose opening does step k of the view.</summary>
    protected void Win(int k, Lock opened, params Effect[] row)
    {
        Win(opened, Do(k));
        Step(k, row);
    }
}
