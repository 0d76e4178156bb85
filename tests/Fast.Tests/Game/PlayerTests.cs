using System.Reflection;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>Everything that belongs to the player in all levels.</summary>
public class PlayerTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        internal static readonly ToolItem[] Items = Table(Row(0), Row(1));

        SceneObject lamp; NextButton next; GetStarsButtonV2 star; Anim lid;

        protected override void Init()
        {
            Step(0, Hide(lamp));
            Step(1, value => lamp.Rotation = new[] { 0, 90 }[value]);
            Star(star, Sound("Click"), lid);
        }
    }

    void Play() => Open([("01", "<g id='lamp'/><g id='next' hit='0 0 200 200'/><g id='star' hit='300 0 200 200'/><g id='lid' dur='.5'><g fade='0; 1'/></g>"),
        ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/>")]);

    [Test]
    public void Damaged_saves_lose_only_the_damaged_values()
    {
        Play();
        Saves.SetText(ToolData.KeyOf("Test_01"), "1|x|99|-3|1");
        Saves.SetText(GameInfo.KeyOf("Test_01"), "\n#\nseen#2 0 5");
        Saves.SetText(RoomDataController.KeyOf("Test_01"), """{"roomSteps":[{"id":"01","idToVal":[77,0,0,0,5]},{"id":"gone","idToVal":[1,1]}],"tipsStepIndex":[0,9,-1],"tipsRoomIndex":[-4]}""");
        Enter();
        Assert.That((Find<SceneObject>("lamp").Visible, Inventory.instance.checkCanUseToolById(1), GameInfo.instance.GetInfoValue("seen"), Game.allCanClick),
            Is.EqualTo((false, true, "2 0 5", true)));
        Top.Runner.SaveStep(5, 0);                              // the step whose value was cut off

        Saves.SetText(RoomDataController.KeyOf("Test_01"), "{\"roomSteps\":[{");
        Saves.SetText("Elmaq", """{"curLev":-1,"maxLev":999}""");
        Enter();
        Assert.That((Find<SceneObject>("lamp").Visible, Player.curLevel, Game.allCanClick), Is.EqualTo((true, 0, true)));

        Saves.SetText(RoomDataController.KeyOf("Test_01"), """{"roomSteps":[{"id":"01","idToVal":[1,7]}]}""");
        Enter();
        Assert.That(LevelChanger.instance.Current, Is.TypeOf<SelectLevelScene>(), "there the player can start the level again");
        Assert.That(LoggedErrors(), Is.EqualTo(1));
    }

    [Test]
    public void Values_from_a_later_version_of_the_game_stay_in_the_saves()
    {
        Play();
        Saves.SetText("Elmaq", """{"curLev":0,"badges":[3]}""");
        Saves.SetText(RoomDataController.KeyOf("Test_01"), """{"roomSteps":[{"id":"01","idToVal":[],"mood":2}],"weather":"rain"}""");
        Enter();
        OneGameInfoControl.instance.SaveMovie();
        Top.Runner.SaveStep(0, 0);
        Assert.That(Saves.GetText("Elmaq"), Does.Contain("\"badges\":[3]").And.Contain("\"movieShow\":true"));
        Assert.That(Saves.GetText(RoomDataController.KeyOf("Test_01")), Does.Contain("\"mood\":2").And.Contain("\"weather\":\"rain\"").And.Contain("[0,0]"));
    }

    [Test]
    public void The_star_of_a_level_that_the_chapter_did_not_have_yet_is_kept()
    {
        Play();
        Saves.SetText("Elmaq", """{"starCount":1,"startData":[true,false]}""");
        Enter();
        for (int times = 0; times < 2; times++) StarData.Add(60);
        Enter();
        Assert.That((StarData.GetIsHave(0), StarData.GetIsHave(1), StarData.GetIsHave(60), OneGameInfoControl.instance.oneGame.starCount),
            Is.EqualTo((true, false, true, 2)));
    }

    [Test]
    public void What_a_star_was_hidden_in_stays_open_once_it_is_found()
    {
        Play();
        Tap("star");
        Enter();
        Assert.That((Find<Anim>("lid").Time, Find<BaseButton>("star").Visible), Is.EqualTo((1f, false)));
    }

    [Test]
    public void A_player_who_does_not_want_to_rate_the_game_plays_on()
    {
        Play();
        Game.showRateUsWin();
        Settle();
        Press(Shown().Find(button => button.Name == "no")!.Middle);
        Settle();
        Assert.That(Game.HasWindow, Is.False);
    }

    [Test]
    public void Stars_that_are_too_few_for_another_hint_are_kept()
    {
        Play();
        for (int star = 0; star < 5; star++) Player.GetLevelHideStar(default);
        int hints = Player.ChangeStars();
        Enter();
        Assert.That((hints, Player.allStarCount), Is.EqualTo((1, 2)));
    }

    [Test]
    public void A_new_sound_is_heard_only_while_sounds_are_on([Values] bool isOn)
    {
        Play();
        Player.setBgMusic(false, false);
        Player.setSound(false, isOn);
        AudioManager.instance.PlayNewSound("pickUp");
        var heard = new float[10_000];
        SoundMixer.instance.Mix(heard);
        Assert.That(Array.Exists(heard, sample => sample != 0), Is.EqualTo(isOn));
    }

    [Test]
    public void A_new_tune_is_heard_only_while_music_is_on([Values] bool isOn)
    {
        Play();
        Player.setBgMusic(false, isOn);
        AudioManager.instance.ChangeBgm("pickUp");
        var heard = new float[10_000];
        SoundMixer.instance.Mix(heard);
        Assert.That(Array.Exists(heard, sample => sample != 0), Is.EqualTo(isOn));
    }

    [Test]
    public void The_window_shows_a_message_as_long_as_nothing_can_be_saved()
    {
        static bool IsSaid() => Screen.instance.Panes.Any(pane => pane is Panel { Name: "unsaved", IsShown: true });
        Play();
        Saves.Failing!(true);
        Assert.That(IsSaid());
        Player.setCurLvl(0);
        LevelChanger.instance.FadeToScene("MainMenu");
        Settle();
        Assert.That(IsSaid());
        Saves.Failing(false);
        Assert.That(IsSaid(), Is.False);
    }

    [Test]
    public void A_clean_start_leaves_nothing_in_memory()
    {
        static string State() => string.Join('\n', from owner in new object[] { Player, OneGameInfoControl.instance.oneGame, AudioManager.instance }
                                                   from property in owner.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
                                                   where property.PropertyType == typeof(int) || property.PropertyType == typeof(bool)
                                                   select $"{property.Name} {property.GetValue(owner)}");
        Play();
        string fresh = State();
        Player.GetLevelHideStar(default);
        Player.gotoRateUs();
        Player.setSound(true, false);
        Player.setBgMusic(true, false);
        Player.AddresetTime();
        Assert.That(State(), Is.Not.EqualTo(fresh));
        Player.TestClearAll();
        Assert.That(State(), Is.EqualTo(fresh));
    }

    [Test]
    public void Nobody_is_asked_to_rate_the_game_where_it_has_no_page([Values] bool hasPage)
    {
        Play();
        Outside.instance.Shop = hasPage ? "shop:" : "";
        Player.curLevel = 4;
        Assert.That(Player.canShowRate(), Is.EqualTo(hasPage));
    }

    [Test]
    public void Each_tester_has_levels_of_his_own()
    {
        Play();
        Top.Runner.SaveStep(0, 0);
        var seen = new List<bool>();
        foreach (int group in (int[])[1, 0])
        {
            DropDownGet.instance.OnChangePart(group);
            OpenLevel();
            Settle();
            seen.Add(Find<SceneObject>("lamp").Visible);
        }
        Assert.That(seen, Is.EqualTo(new[] { true, false }));
    }
}
