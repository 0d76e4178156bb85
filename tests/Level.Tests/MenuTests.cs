using System.Numerics;

namespace Level.Tests;

/// <summary>A player's way through the menus, with a finger.</summary>
public class MenuTests
{
    static readonly Vector2 play = new(244, 362), middle = new(640, 400), nextCard = new(1124, 400);

    readonly Preferences saves = new();
    GameRun run = null!;

    [SetUp]
    public void Start()
    {
        saves.DeleteAll();
        Begin();
    }

    [TearDown]
    public void End() => run.Dispose();

    void Begin()
    {
        run?.Dispose();
        run = new GameRun(saves, seed: 1);
        Opening.Title();
        Wait();
    }

    void Wait(double seconds = 3)
    {
        for (double passed = 0; passed < seconds; passed += Clock.Frame) run.Advance(Clock.Frame);
    }

    void Tap(Vector2 place, double seconds = 3)
    {
        run.Finger.Press(place);
        run.Advance(Clock.Frame);
        run.Finger.Release(place);
        Wait(seconds);
    }

    static QVData Player => QVData.instance;
    static RoomManager Game => RoomManager.instance;
    static Scene? Scene => LevelChanger.instance.Current;

    [Test]
    public void A_level_opened_by_name_does_not_change_the_players_progress()
    {
        Assert.That(Opening.Level("Elmaq_04"));
        Wait();
        GameManager.instance!.NextLevel();
        Wait(5);
        Assert.That((Scene?.GetType(), Player.maxLevel), Is.EqualTo((typeof(SelectLevelScene), 0)));

        ((SelectLevelScene)Scene!).playTheLevel(0);
        Wait();
        GameManager.instance!.NextLevel();
        Wait(5);
        Assert.That((GameManager.instance?.Views.CurrentRoomName, Player.maxLevel), Is.EqualTo(("Elmaq_04", 1)));
    }

    [Test]
    public void The_wheel_turns_the_strip_card_by_card()
    {
        Tap(play);
        foreach (float notches in (float[])[-.4f, -.4f, -.4f, -1, 1, 1.1f]) run.Finger.Wheel!(notches); // in small steps, like a touchpad
        Wait();
        Tap(middle);
        Assert.That(Scene, Is.TypeOf<MoveAniSence>(), "a card rests in the middle, and it is the first again");
        Tap(middle, 1);
        Assert.That(Scene, Is.TypeOf<MoveAniSence>(), "one notch too many doesn't skip the film");
        Tap(middle);
        Assert.That(Scene, Is.TypeOf<SelectLevelScene>(), "a press ends it later");
    }

    [Test]
    public void A_strip_that_is_pulled_fast_and_then_held_does_not_run_on()
    {
        Tap(play);
        var place = middle;
        run.Finger.Press(place);
        for (int i = 0; i < 4; i++)
        {
            run.Finger.Move(place -= new Vector2(110, 0));
            run.Advance(Clock.Frame);
        }
        Wait(.5);
        run.Finger.Release(place);
        Wait();
        Tap(middle);
        Assert.That(Player.curChap, Is.EqualTo(1));
    }

    [Test]
    public void The_title_and_each_chapter_have_their_own_music()
    {
        var heard = new List<string> { AudioManager.instance.Tune };
        foreach (int chapter in (int[])[1, 2])
        {
            Player.OpenChapter(chapter);
            LevelChanger.instance.FadeToScene("RoomSelect");
            Wait(1);
            heard.Add(AudioManager.instance.Tune);
        }
        Assert.That(heard, Is.EqualTo(["BGM", "BGM@Dovra", "BGM@Cedrin"]));
    }

    [Test]
    public void Players_see_no_test_tools()
    {
        Assert.That(run.Screen.Panes.OfType<Panel>().Select(panel => panel.Name), Is.EqualTo(new[] { "title" }));
        Assert.That((Outside.instance.Consent.IsGiven, Outside.instance.Ads), Is.EqualTo((false, Outside.instance.Ads as NoFilms)));
    }

    [Test]
    public void Esc_leads_from_a_close_up_to_the_room_and_on_to_the_way_out_of_the_game()
    {
        int left = 0;
        Outside.instance.Leave = () => left++;
        Assert.That(Opening.Level("Elmaq_04"));
        Wait();
        Tap(Game.Room.gotoButtons[0].Middle);
        Vector2 leave = new(832, 480);
        for (int i = 0; i < 2; i++)
        {
            Scene!.Back();
            Wait(1);
        }
        Tap(leave);
        Assert.That((Game.CurrentRoomPart, left), Is.EqualTo((Game.Room, 1)));
    }

    [Test]
    public void Every_rating_gets_thanks_but_only_the_first_gives_hints()
    {
        Outside.instance.Shop = "shop:";
        Vector2 options = new(116, 490), rateInOptions = new(640, 475), shop = new(204, 490), rateInShop = new(971, 418);
        foreach (var (window, rate) in ((Vector2, Vector2)[])[(options, rateInOptions), (options, rateInOptions), (shop, rateInShop)])
        {
            Tap(window);
            Tap(rate, 1.2);
            Assert.That((Player.TipNum, run.Screen.Panes.OfType<Panel>().Any(pane => pane is { Name: "toast", IsShown: true })),
                Is.EqualTo((QVData.StartTipsNum + QVData.rateTipNum, true)));
            Wait();
        }
    }

    [Test]
    public void From_the_title_to_the_second_level_and_back_the_next_day()
    {
        Tap(play);
        Assert.That(Scene, Is.TypeOf<SelectChapterScene>());
        Tap(middle);
        Assert.That(Scene, Is.TypeOf<MoveAniSence>(), "a chapter begins with its film");
        Wait(10);
        Assert.That(Scene, Is.TypeOf<SelectLevelScene>());
        Tap(nextCard); // this brings the second card to the middle; it is locked
        Tap(middle, .1);
        Assert.That(run.Screen.Panes.Any(pane => pane.Offset != default), "a locked card shakes");
        Wait();
        Assert.That(Scene, Is.TypeOf<SelectLevelScene>(), "a locked level does not open");
        Tap(new(156, 400));
        Tap(middle);
        Assert.That(GameManager.instance?.Views.CurrentRoomName, Is.EqualTo("Elmaq_01"));

        int next = LevelList.Next(QVData.instance.Levels, 0);
        GameManager.instance!.NextLevel();
        GameManager.instance?.NextLevel(); // a second press skips nothing
        Wait(5);
        Assert.That(QVData.instance.curLevel, Is.EqualTo(next));

        Begin();
        Tap(play);
        Tap(middle);
        Assert.Multiple(() =>
        {
            Assert.That(QVData.instance.curLevel, Is.EqualTo(next));
            Assert.That(SelectLevelScene.IsOpen(next), "the level that was reached is open");
            Assert.That(SelectLevelScene.IsOpen(next + 1), Is.False, "the one after it is locked");
        });
        string name = QVData.instance.Levels[next].LevelName;
        Tap(middle);
        Assert.That(GameManager.instance?.Views.CurrentRoomName, Is.EqualTo(name));
    }

    static IEnumerable<string> Chapters => LevelList.AllRoomName;

    [TestCaseSource(nameof(Chapters))]
    public void The_road_of_a_chapter_leads_from_its_first_level_to_its_end(string name)
    {
        int chapter = LevelList.AllRoomName.ToList().IndexOf(name);
        using var player = new LevelPlayer(LevelList.AllLevels[chapter][0].LevelName, () =>
        {
            Opening.Title();
            Player.OpenChapter(chapter);
            LevelChanger.instance.FadeToScene("Main");
            return true;
        });
        var seen = new List<string>();
        do
        {
            seen.Add(RoomManager.instance.CurrentRoomName!);
            player.Play(Manner.Straight);
        }
        while (player.GoOn() is GameManager);
        Assert.That(seen, Is.EqualTo(Player.Levels.Where(level => level.IsOnRoad).Select(level => level.LevelName)));
        Assert.That(Scene, Is.TypeOf<EndScene>());
        Assert.That(AudioManager.instance.Tune, Is.EqualTo($"End@{name}"));
    }
}
