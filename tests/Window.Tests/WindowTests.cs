using System.Diagnostics;
using System.Numerics;
using Desktop;
using SDL;
using static SDL.SDL3;

namespace Window.Tests;

/// <summary>The game as a player starts it: in a window, with a mouse, on a clock that runs by itself.</summary>
public class WindowTests
{
    const double Patience = 20; // seconds; other programs may use the machine
    const int Key = 0;

    static readonly Vector2 play = new(244, 362), options = new(116, 490);

    readonly DirectoryInfo saves = Directory.CreateTempSubdirectory("window");

    [OneTimeSetUp]
    public void Start() => Environment.SetEnvironmentVariable("LATCHLIGHT_DATA", saves.FullName);

    [OneTimeTearDown]
    public void End() => saves.Delete(true);

    static Scene? Scene => LevelChanger.instance.Current;
    static bool HasKey => Inventory.instance.checkCanUseToolById(Key);

    [Test]
    public void The_result_of_a_press_is_saved_even_if_the_window_closes_at_once()
    {
        Play([], isReady: () => Scene is MainMenu, () => Press(play), isDone: () => Scene is SelectChapterScene or SelectLevelScene or MoveAniSence);
        Play(["Elmaq_01", "01_1"], isReady: IsInView, () => Press(PlaceOfKey()), isDone: () => HasKey); // the key is still on its way to the bar
        Play(["Elmaq_01", "01_1"], isReady: IsInView, deed: () => { }, isDone: () => HasKey);
    }

    [Test]
    public void The_next_start_doesnt_begin_with_a_window_that_was_open()
    {
        Play([], isReady: () => Scene is MainMenu, () => Press(options),
            isDone: () => Screen.instance.Panes.Any(pane => pane is Panel { Name: "title-options", IsShown: true, Alpha: 1 }));
        var first = new Art.Frame(Screen.Width, Screen.Height);
        LastPicture.Show(first);
        using var picture = first.AsImage();
        using var pixels = picture.PeekPixels();
        Assert.That(pixels.GetPixelColor(500, 235).Red, Is.InRange(1, 99), "the dark wall, not the bright window");
    }

    [Test]
    public void In_a_new_chapter_the_level_that_can_be_played_gets_its_picture_first()
    {
        const int Chapter = 1;
        FileInfo[] painted = [];
        string pictures = $"{LevelList.AllRoomName[Chapter]}_*.jpg";
        Play([], isReady: () => Scene is MainMenu, Enter, isDone: () => (painted = saves.GetFiles(pictures, SearchOption.AllDirectories)).Length > 0);
        Assert.That(painted.Select(picture => picture.Name), Has.Some.StartsWith(LevelList.AllLevels[Chapter][0].LevelName));

        static void Enter()
        {
            QVData.instance.OpenChapter(Chapter);
            LevelChanger.instance.FadeToScene("RoomSelect");
        }
    }

    [Test]
    public void After_a_fault_the_player_goes_on_and_keeps_what_was_saved()
    {
        static void Fail() => throw new InvalidOperationException("This fault belongs to a test.");
        Action<RoomPart>[] faults =
        [
            _ => Fail(),
            room => Clock.instance.After(room, 0, Fail),
            room => Tween.Start(room, 1, () => _ => Fail()), // in every picture
            room => Routine.Start(room, async routine =>
            {
                GameManager.instance!.Hold(room);
                await routine.Frame();
                Fail();
            }),
            room =>
            {
                room.Panel.Left += Fail; // fails again as it closes, so the title opens
                Fail();
            },
        ];
        const double Pause = .5; // seconds; the game takes a quicker press at the same place for a double click
        int item = 0; // the player takes one before each fault
        RoomPart? broken = null;
        Play(["Elmaq_02"], isReady: IsOpenAnew, TakeAndFail, isDone: () =>
        {
            if (IsOpenAnew() && Clock.instance.Now - Finger.instance.PressedAt > Pause) TakeAndFail();
            return item == faults.Length && Scene is MainMenu;
        }, mayFail: true);

        bool IsOpenAnew() =>
            GameManager.instance is { allCanClick: true, Views.CurrentRoomPart: { } room }
                && room != broken
                && Enumerable.Range(0, item).All(Inventory.instance.checkCanUseToolById);
        void TakeAndFail()
        {
            TestContext.Out.WriteLine($"The game must open again after {nameof(faults)}[{item}].");
            var (room, fault) = (broken = RoomManager.instance.Room, faults[item]);
            var way = room.Panel.Objects.OfType<GotoButton>().First(way => way.IsShown);
            way.onDown += () => fault(room);
            Inventory.instance.pickUpItem(item++, way.Middle);
            Press(way.Middle);
        }
    }

    [Test]
    public void A_window_opens_at_its_last_size()
    {
        var preferences = new Preferences();
        new GameWindow("Left", new(900, 700), preferences).Dispose();
        using var next = new GameWindow("Next", null, preferences);
        Assert.That((next.Frame.Width, next.Frame.Height), Is.EqualTo((900, 700)));
    }

    static bool IsInView() => GameManager.instance is { allCanClick: true } && RoomManager.instance.CurrentRoomPart?.id == "01_1";
    static Vector2 PlaceOfKey() => ((BaseButton)RoomManager.instance.CurrentRoomPart!.Panel.Find("butGetItem222")!).Middle;

    /// <summary>Opens the window, does something as soon as it is ready, and closes it as soon as that has had its effect.</summary>
    static void Play(string[] words, Func<bool> isReady, Action deed, Func<bool> isDone, bool mayFail = false)
    {
        using var play = new Play(new Options(words));
        var clock = GameRun.instance.Clock;
        bool isOver = false;
        clock.When(LevelChanger.instance, isReady, () =>
        {
            deed();
            clock.When(LevelChanger.instance, isDone, () =>
            {
                isOver = true;
                Close();
            });
        });
        var watch = Stopwatch.StartNew(); // the game's own time runs faster while it loads
        clock.When(LevelChanger.instance, () => watch.Elapsed.TotalSeconds > Patience, Close);
        if (mayFail) play.Run();
        else play.RunStrictly();
        Assert.That(isOver, $"'{string.Join(' ', words)}' did not come so far in {Patience} seconds.");
    }

    static void Close() => Send(new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT });

    static unsafe void Press(Vector2 place)
    {
        int width, height;
        using var windows = SDL_GetWindows();
        SDL_GetWindowSize(windows![0], &width, &height);
        var at = new Letterbox(width, height).ToPixels(place);
        Send(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, x = at.X, y = at.Y } });
        Send(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = at.X, y = at.Y } });
    }

    static unsafe void Send(SDL_Event news) => SDL_PushEvent(&news);
}
