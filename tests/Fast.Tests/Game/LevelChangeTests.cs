using System.Numerics;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

public class LevelChangeTests : GameTests
{
    static readonly List<string> log = [];

    sealed class Test_01 : RoomPart
    {
        internal static readonly ToolItem[] Items = Table(Row(0), Row(1));

        NextButton later, next;

        // Some effects are still to come when the player leaves, and when the next level is about to load.
        protected override void Init()
        {
            On(later, After(.1, Save(0), Take(1), Clue("late")), After(1.3, Open<Test_01_0>()));
            Hidden(Save(7), Finish(0, actions: 0));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_02 : RoomPart
    {
        static readonly ToolItem[] Items = Test_01.Items;

        protected override void Init()
        {
            log.Add("Init");
            foreach (int k in (int[])[1, 3]) Step(k, value => log.Add($"Step{k}({value})"));
        }

        protected internal override void OnShow() =>
            log.Add($"OnShow, {Inventory.instance.Items.Count(item => item.hasItem)} held, {(GameManager.instance!.allCanClick ? "open" : "shut")}");
    }

    sealed class Test_03 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Elmaq_27 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Birsk_51 : RoomPart
    {
        protected override void Init() { }
    }

    void Play() => Open([("01", "<g id='later' hit='0 0 300 300'/><g id='next' hit='400 0 300 300'/>"), ("01_0", ""), ("02", ""), ("03", ""), ("27", ""),
        ("51", ""), ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/>")],
        () => [new() { roomId = "01", actions = [new()] }], () => [], () => []);

    [Test]
    public void Two_presses_on_the_exit_lead_to_the_next_level_and_late_effects_are_not_saved([Values("later", "next")] string exit)
    {
        Play();
        Top.Runner.SaveStep(5, 0);
        Inventory.instance.pickUpItem(0, default);
        Press(exit);
        Game.setAllCanClick();                                  // even if something opens the gate now
        Press(exit);
        Game.NextLevel();
        Settle();

        Assert.That((Player.curLevel, Player.maxLevel, Views.CurrentRoomName), Is.EqualTo((1, 1, "Test_02")));
        string[] kept =
        [
            .. from scene in new[] { "Test_01", "Test_02" }
               from key in new[] { ToolData.KeyOf(scene), GameInfo.KeyOf(scene), RoomDataController.KeyOf(scene) }
               where Saves.Has(key)
               select key,
        ];
        Assert.That(kept, Is.Empty);
        Assert.That(Game.allCanClick);
        Enter();
        Assert.That(Views.CurrentRoomName, Is.EqualTo("Test_02"));
    }

    [Test]
    public void A_level_is_restored_in_order_before_it_can_be_touched()
    {
        Play();
        Tap("next");
        Top.Runner.SaveStep(3, 0);
        Top.Runner.SaveStep(1, 0);
        Top.Runner.SaveStep(3, 2);
        Inventory.instance.pickUpItem(1, default);
        log.Clear();
        Enter();
        Assert.That(log, Is.EqualTo(new[] { "Init", "Step3(2)", "Step1(0)", "OnShow, 1 held, open" }));
    }

    [TestCase("Elmaq_27", 0)]
    [TestCase("Birsk_51", 3)]
    public void A_level_outside_the_order_of_play_opens_by_name_and_leads_back_to_its_chapter(string scene, int chapter)
    {
        Play();
        Assert.That(Opening.Level(scene));
        Settle();
        Assert.That(Views.CurrentRoomName, Is.EqualTo(scene));
        Game.NextLevel();
        Settle();
        Assert.That((LevelChanger.instance.Current?.GetType(), Player.Levels, Player.curLevel, Player.maxLevel),
            Is.EqualTo((typeof(SelectLevelScene), LevelList.AllLevels[chapter], 0, 0)));
    }

    [Test]
    public void The_praise_shows_the_star_of_the_level_that_was_won()
    {
        Play();
        StarData.Add(0);
        var praise = new List<object>();
        for (int level = 0; level < 2; level++)
        {
            Game.NextLevel();
            praise.Add(Screen.instance.Panes.OfType<Panel>().Single(panel => panel.Name == "solved")["found"]);
            Settle();
        }
        Assert.That(praise, Is.EqualTo(new object[] { 1, 0 }));
    }

    [Test]
    public void A_press_on_the_praise_means_nothing_in_the_next_level()
    {
        Play();
        Game.NextLevel();
        Settle();
        Game.Back();                                            // closes the window with the daily hints
        Settle();
        Game.NextLevel();
        Wait(1);
        Press(new Vector2(46, 46));                             // the options are behind it
        Settle();
        Assert.That((Views.CurrentRoomName, Game.HasWindow), Is.EqualTo(("Test_03", false)));
    }

    [TestCase(typeof(GameManager), .5)]
    [TestCase(typeof(GameManager), .35, .4)]                    // the first press comes too early
    [TestCase(typeof(SelectLevelScene), .2, .2, .2, .2)]        // the player hasn't stopped pressing since the last scene
    public void A_card_can_be_pressed_as_soon_as_half_of_it_is_visible(Type opens, params double[] pauses)
    {
        Play();
        Game.GotoLevSel();
        foreach (double pause in pauses)
        {
            Wait(pause);
            Press(new Vector2(640, 400));
        }
        Settle();
        Assert.That(LevelChanger.instance.Current, Is.TypeOf(opens));
    }

    [Test]
    public void Another_level_than_the_current_one_can_start_over()
    {
        Play();
        Top.Runner.SaveStep(5, 0);
        Game.NextLevel();
        Settle();
        Top.Runner.SaveStep(3, 0);
        Game.GotoLevSel();
        Settle();
        Press(new Vector2(156, 400));                           // the card on the left
        Settle();
        foreach (string button in (string[])["replay", "yes"])
        {
            Press(Shown().Single(shown => shown.Name == button).Middle);
            Settle();
        }
        Assert.That((Views.CurrentRoomName, Saves.Has(RoomDataController.KeyOf("Test_01")), Saves.Has(RoomDataController.KeyOf("Test_02"))),
            Is.EqualTo(("Test_01", false, true)));
    }

    [Test]
    public void After_a_fault_the_last_save_counts_and_a_won_level_leads_on([Values] bool isWon)
    {
        Play();
        Inventory.instance.pickUpItem(0, default);
        if (isWon) Game.KeepWin();                              // its end still plays
        Press(new Vector2(900, 600));
        Player.saveTipsNum(99);                                 // the fault comes before this picture is complete
        Inventory.instance.pickUpItem(1, default);
        LevelChanger.instance.OpenAgain();
        Settle();
        Assert.That((Views.CurrentRoomName, Player.TipNum, Has(0), Has(1)), Is.EqualTo((isWon ? "Test_02" : "Test_01", QVData.StartTipsNum, !isWon, false)));

        static bool Has(int item) => Inventory.instance.checkCanUseToolById(item);
    }

    [Test]
    public void A_sound_that_loops_ends_with_its_level()
    {
        Play();
        var rain = AudioManager.instance.PlayNewSound("Click", true, null);
        Game.GotoLevSel();
        Settle();
        Assert.That(rain.playing, Is.False);
    }

    [Test]
    public void The_menu_has_music_after_a_level_without_any()
    {
        Play();
        Top.MusicRests();
        Game.GotoLevSel();
        Settle();
        Assert.That(SoundMixer.instance.MusicRests, Is.False);
    }

    [Test]
    public void The_screen_only_grows_darker_until_the_next_scene_is_there()
    {
        Play();
        Game.rePlayCurLevel();
        Wait(.4);                                               // the screen is getting light again
        Game.GotoLevSel();
        var cover = Screen.instance.Panes.OfType<Shade>().Last();
        float before = cover.Alpha;
        Assert.That(before, Is.GreaterThan(0));
        while (GameManager.instance != null)
        {
            Wait(Clock.Frame);
            Assert.That(cover.IsShown && cover.Alpha >= before, $"{before} {cover.Alpha}");
            before = cover.Alpha;
        }
    }

    [Test]
    public void A_level_that_loads_cannot_be_disturbed()
    {
        Play();
        Inventory.instance.pickUpItem(0, default);
        Settle();
        Game.LoadLevel();
        Game.setAllCanClick();
        Assert.That(Game.allCanClick, Is.False);
        Game.LoadLevel();
        Game.onHint();
        Game.NextLevel();
        Settle();
        Assert.That((Game.allCanClick, Player.curLevel, Inventory.instance.checkCanUseToolById(0)), Is.EqualTo((true, 0, true)));
    }

    [Test]
    public void A_mistake_in_a_drawing_leaves_its_card_empty()
    {
        Play();
        var level = LevelFolder.Find("Test_02")!;
        File.WriteAllText(level.Drawings.FileOf(level.Room), "<svg");
        Screen.instance.Add(LevelPictures.Show(level, new(320, 180), corners: 0));
        new Compositor(Screen.instance).Draw(new Art.Frame(640, 360));
        Assert.That(LoggedErrors(), Is.EqualTo(1));
    }
}
