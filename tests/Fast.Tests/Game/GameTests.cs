using System.Numerics;
using System.Reflection;

namespace Latchlight.Tests;

/// <summary>A small level, played with a finger but without a window. Time passes only when the test says so.</summary>
/// <remarks>Its views are the classes in the test that are called <c>Test_01</c>, <c>Test_01_0</c> …. Each has its own drawing.</remarks>
public abstract class GameTests
{
    static readonly List<string> levels = [];

    readonly List<string> errors = [];
    readonly Preferences saves = new();
    string folder = "";
    Func<List<RoomStep>>[] walks = [];
    GameRun run = null!;

    protected static GameManager Game => GameManager.instance!;
    protected static RoomManager Views => Game.Views;
    protected static RoomPart Top => Views.CurrentRoomPart!;
    protected static QVData Player => QVData.instance;
    protected Preferences Saves => saves;
    protected Clock Clock => run.Clock;
    protected Finger Finger => run.Finger;

    [SetUp]
    public void Begin()
    {
        folder = Directory.CreateTempSubdirectory("latchlight-").FullName;
        saves.DeleteAll();
        errors.Clear();
        Log.Written += Keep;
    }

    [TearDown]
    public void End()
    {
        run?.Dispose();
        Log.Written -= Keep;
        Directory.Delete(folder, recursive: true);
        Assert.That(errors, Is.Empty);
    }

    void Keep(LogLevel level, string line)
    {
        if (level == LogLevel.Error) errors.Add(line);
    }

    /// <summary>How many errors were logged since the last call. A test that doesn't call this must log none.</summary>
    protected int LoggedErrors()
    {
        int count = errors.Count;
        errors.Clear();
        return count;
    }

    /// <summary>Writes the drawings and opens the first level.</summary>
    /// <param name="walks">The walkthrough of each level.</param>
    protected void Open((string View, string Drawing)[] drawings, params Func<List<RoomStep>>[] walks)
    {
        this.walks = walks.Length == 0 ? [() => []] : walks;
        levels.ForEach(LevelFolder.Remove);
        levels.Clear();
        foreach (var (view, drawing) in drawings) Draw(view, drawing);
        var views = GetType().GetNestedTypes(BindingFlags.NonPublic).Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(RoomPart)))
            .ToLookup(type => string.Join('_', type.Name.Split('_').Take(2)));
        foreach (var level in views) Add(level.Key, level);
        Enter();
    }

    protected void Draw(string view, string drawing) =>
        File.WriteAllText(Path.Combine(folder, view + ".svg"), $"<svg width='1280' height='720' palette='elmaq'>{drawing}</svg>");

    protected void Add(string level, IEnumerable<Type> views)
    {
        levels.Add(level);
        LevelFolder.Add(level, folder, views);
    }

    /// <summary>Starts the game again, with everything that was saved.</summary>
    protected void Enter()
    {
        run?.Dispose();
        run = new GameRun(saves, seed: 1);
        Prepare();
        OpenLevel();
        Settle();
    }

    /// <summary>Prepares what lies outside the game, before it starts.</summary>
    protected virtual void Prepare() { }

    /// <summary>Opens the level that the player is in.</summary>
    protected bool OpenLevel()
    {
        QVManager.instance.init();
        Player.Levels = [.. walks.Select((walk, i) => new LevelData($"Test_{i + 1:00}", walk))];
        OneGameInfoControl.instance.GetRoomData();
        Player.setCurLvl(Player.curLevel);
        LevelChanger.instance.FadeToScene("Main");
        return true;
    }

    protected void Wait(double seconds) => run.Advance(seconds);

    /// <summary>Lets time pass until nothing moves.</summary>
    /// <param name="look">Called with each picture.</param>
    protected void Settle(Action? look = null)
    {
        const double Longest = 60;
        double start = Clock.Now;
        do
        {
            run.Advance(Clock.Frame);
            look?.Invoke();
        }
        while (Clock.IsBusy && Clock.Now - start < Longest);
    }

    /// <summary>All buttons that the player can see and press, in the level and around it.</summary>
    protected List<BaseButton> Shown() =>
    [
        .. from panel in run.Screen.Panes.OfType<Panel>()
           where panel.IsShown
           from button in panel.Objects.OfType<BaseButton>()
           where button.IsShown
           select button,
    ];

    protected T Find<T>(string name) where T : SceneObject => (T)Top.Panel.Find(name)!;

    /// <summary>Taps, and waits for the next picture, which shows the answer. Movements that follow go on.</summary>
    protected void Press(Vector2 place)
    {
        Finger.Press(place);
        run.Advance(Clock.Frame);
        Finger.Release(place);
        run.Advance(Clock.Frame);
    }

    protected void Press(string name) => Press(Find<BaseButton>(name).Middle);

    /// <summary>A quick finger, which lets go before the object has followed.</summary>
    protected void PullQuickly(BaseButton thing, Vector2 way)
    {
        var place = thing.Middle;
        Finger.Press(place);
        Wait(Clock.Frame);
        Finger.Move(place + way);
        Wait(Clock.Frame);
        Finger.Release(place + way);
    }

    protected void Make(Gesture gesture, Action? look = null)
    {
        var place = gesture.At ?? gesture.Button.Middle;
        Finger.Press(place);
        run.Advance(Clock.Frame);
        foreach (var next in gesture.Path ?? [])
        {
            Finger.Move(place = next);
            run.Advance(Clock.Frame);
        }
        Finger.Release(place);
        Settle(look);
    }

    /// <summary>Makes gestures, and says what the player sees of an object during the last one.</summary>
    /// <param name="gestures">A name taps that button. <c>dots0>dots1</c> pulls one onto another, <c>dots0+dots1</c> taps both quickly.</param>
    protected IEnumerable<string> Seen(string name, string gestures)
    {
        var thing = Find<SceneObject>(name);
        var seen = new HashSet<string>();
        foreach (string gesture in gestures.Split(' '))
        {
            seen.Clear();
            var (place, angle, wasThere) = (thing.Position, Angle(), IsThere());
            string[] taps = gesture.Split('+');
            foreach (string tap in taps[..^1]) Press(tap);
            BaseButton[] way = [.. taps[^1].Split('>').Select(Find<BaseButton>)];
            Make(new(way[0], way.Skip(1).Select(next => next.Middle)), Look);
            if (thing.Position != place) seen.Add($"goes {thing.Position.X - place.X:0} {thing.Position.Y - place.Y:0}");
            if (Angle() != angle) seen.Add($"turns {Angle() - angle}");
            if (IsThere() != wasThere) seen.Add(wasThere ? "vanishes" : "appears");
        }
        return seen;

        bool IsThere() => thing.Visible && thing is not Line { Points.Count: < 2 };
        float Angle() => thing.Whole?[thing].Turn.Y ?? thing.Rotation;

        void Look()
        {
            if (Vector2.Distance(thing.OnScreen, thing.OnScreenAt(thing.Position)) > 1) seen.Add("trembles");
            if (thing.Scale.X < 0) seen.Add("looks back");
            if (thing.Scale.X > 1.1f) seen.Add("swells");
        }
    }

    /// <summary>Presses a button and waits until everything that follows has ended.</summary>
    protected void Tap(string name)
    {
        Press(name);
        Settle();
    }

    protected void Back()
    {
        Game.Back();
        Settle();
    }

    /// <summary>A game that one press on its lever wins.</summary>
    protected sealed class Lever(RoomPart part, ClickButton lever) : PuzzleGame<Numbers, int>(part, new Counters([0], [1], 2))
    {
        protected override void Draw(Numbers state) { }
        protected override Gesture GestureOf(int move) => lever;
        protected override void Begin() => lever.onDown += () => Act(0);
        public double WonAfter { init => WinAfter = value; }
        public double MoveSeconds { get; init; }

        protected override void Show(Numbers before, int move, Numbers after, Action end)
        {
            if (MoveSeconds == 0) end();
            else Tween.Start(this, MoveSeconds, () => _ => { }).Then(end);
        }
    }
}
