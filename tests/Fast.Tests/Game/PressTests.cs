using static Latchlight.ToolItem;

namespace Latchlight.Tests;

public class PressTests : GameTests
{
    static string heard = "";

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(0), Row(1), Row(2));

        ClickButton behind, before, read, other, moved, play, tell, round, item; Anim clip, story;

        protected override void Init()
        {
            foreach (var button in (ClickButton[])[behind, before, other, moved, item]) On(button, Call(() => heard += button.Name + " "));
            Start(Disable(item));
            On(play, Play(clip, Call(() => heard += "played "), Enable(item)));
            On(tell, Play(story, Call(() => heard += "told ")));
            On(read, Call(() => GameManager.instance!.showGameInfo("Test_01_GameInfo0")));
            foreach (var button in (ClickButton[])[read, other]) button.onUp += () => heard += $"/{button.Name} ";
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton other;

        protected override void Init() => On(other, Call(() => heard += "inside "));
        protected internal override void OnEndShow() => heard += "grown ";
    }

    /// <summary>Three items and a bell, each under a lid of its own.</summary>
    sealed class Test_01_1 : RoomPart
    {
        ClickButton[] lids, items; ClickButton bell, other; Anim[] clips;

        protected override void Init()
        {
            Start(Disable(items[0], bell), Hide(items[1]));
            On(lids[0], Meanwhile(Play(clips[0], Enable(items[0]))));
            On(lids[1], After(1, Show(items[1])));
            On(lids[2], Toggle(clips[1]));
            On(lids[3], Disable(bell), Meanwhile(Play(clips[0], Enable(bell))));
            for (int i = 0; i < 3; i++) Pick(i, items[i], i);
            foreach (var button in (ClickButton[])[bell, other]) On(button, Call(() => heard += button.Name + " "));
        }
    }

    [SetUp]
    public void Play()
    {
        Open([("01", "<g id='behind' hit='0 0 200 200'/><g id='before' hit='0 0 200 200'/><g id='read' hit='300 0 200 200'/><g id='other' hit='600 0 200 200'/><g id='Goto0' hit='900 0 200 200'/><g id='Goto1' hit='1110 600 100 100'/><g id='play' hit='900 400 200 200'/><g id='tell' hit='300 610 200 100'/><g id='story' dur='3'/><g id='item' hit='0 610 200 100'/><g id='cat' hit='0 400 200 200' answers='cat'/><g id='aniCat' dur='.5'/>"
            + "<g id='round' x='1100' hit='M-90 0A90 90 0 1 1 90 0A90 90 0 1 1 -90 0Z'/>"
            + "<g x='650' y='450'><rect width='90' height='90'/></g>"
            + "<g id='clip' dur='1'><g x='300' y='400' move='0 0; 50 0'><g id='moved' hit='0 0 200 200'/></g></g>"),
            ("01_0", "<g id='other' hit='0 0 1280 720'/>"),
            ("01_1", "<g id='other' hit='900 300 99 99'/><g id='clips0' dur='1'/><g id='clips1' dur='1'/>" + string.Concat(Enumerable.Range(0, 4).Select(i => $"<g id='lids{i}' hit='{200 * i + 100} 300 99 99'/>"))
                + "<g id='items0' hit='100 300 99 99'/><g id='items1' hit='300 300 99 99'/><g after='01_1.clips1'><g id='items2' hit='500 300 99 99'/></g><g id='bell' hit='700 300 99 99'/>"),
            ("GameInfo0", ""), ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/><g id='item2' name='ruby'/>")]);
        heard = "";
    }

    [Test]
    public void A_press_reaches_the_topmost_button_that_takes_it()
    {
        var (behind, before) = (Find<ClickButton>("behind"), Find<ClickButton>("before"));
        Press(before.Middle);
        before.CanClick = false;
        Press(before.Middle);
        (before.CanClick, before.IsActive) = (true, false);
        Press(before.Middle);
        before.IsActive = true;
        behind.Raise();
        Press(before.Middle);
        Assert.That(heard, Is.EqualTo("before behind behind "));
    }

    [Test]
    public void A_double_click_on_an_item_reaches_nothing_behind_it()
    {
        var before = Find<ClickButton>("before");
        before.onUp += () => before.Visible = false;
        Press(before.Middle);
        Press(before.Middle);
        Assert.That(heard, Is.EqualTo("before "));
        Wait(.3);
        Press(before.Middle);
        Assert.That(heard, Is.EqualTo("before behind "));
    }

    [Test]
    public void A_button_in_a_group_that_only_a_clip_moves_answers_where_it_is_drawn()
    {
        Press(Top.Panel.ToScreen(new(400, 500)));
        Assert.That(heard, Is.EqualTo("moved "));
    }

    [TestCase(0), TestCase(-1e-6f), TestCase(1e-6f)] // like a dial that was turned by an eighth
    public void A_round_button_has_no_gap_where_its_halves_meet(float y) => Assert.That(Find<ClickButton>("round").Covers(new(1105, y)));

    [Test]
    public void A_window_shields_the_level_and_the_next_tap_after_it_arrives()
    {
        var other = Find<ClickButton>("other").Middle;
        Finger.Press(Find<ClickButton>("read").Middle);
        Wait(1);
        Finger.Press(other);                                    // while the first one is still held
        Wait(.1);
        Finger.Release(other);
        Settle();
        Assert.That((Game.Windows.Count, heard), Is.EqualTo((0, "")), "it closed the window and nothing else");
        Wait(.3);                                               // otherwise this would be a double click on the window
        Press(other);
        Assert.That(heard, Is.EqualTo("other /other "));
    }

    [TestCase(.1, ""), TestCase(.9, ""), TestCase(1.2, "item ")]
    public void A_press_for_the_back_button_just_after_the_close_up_has_closed_by_itself_does_nothing(double after, string expected)
    {
        Find<ClickButton>("item").CanClick = true;              // it lies under the back button
        Tap("Goto0");
        Views.BackBtnTrigger();
        Wait(after);
        heard = "";
        Press(Views.Back.Middle);
        Assert.That((Top.IsRoom, heard), Is.EqualTo((true, expected)));
    }

    [Test]
    public void A_press_beside_the_options_or_the_shop_closes_them_and_the_hand_of_the_hint_comes_back([Values] bool isShop)
    {
        System.Numerics.Vector2 hand = new(400, 300), onWindow = new(320, 350), beside = new(60, 350);
        Game.tipForClick(hand);
        if (isShop) Game.showShoopingWin();
        else Game.Back();
        Settle();
        Press(onWindow);
        Assert.That((Game.HasWindow, Game.PointsAt), Is.EqualTo((true, (System.Numerics.Vector2?)null)));
        Press(beside);
        Settle();
        Assert.That((Game.HasWindow, Game.PointsAt, heard), Is.EqualTo((false, hand, "")));
    }

    [Test]
    public void Impatient_presses_within_one_picture_do_not_reach_the_room_behind()
    {
        foreach (string name in (string[])["Goto0", "Goto0", "behind"])
        {
            var place = Find<BaseButton>(name).Middle;
            Finger.Press(place);
            Finger.Release(place);
        }
        Settle();
        Assert.That(heard, Is.EqualTo("grown "));
    }

    [Test]
    public void A_press_while_a_close_up_grows_brings_it_to_its_full_size()
    {
        Press("Goto0");
        Wait(.1);
        Assert.That((Game.allCanClick, Top.Panel.Zoom < 1), Is.EqualTo((false, true)));
        Press(Top.Panel.ToScreen(new(300, 300)));                // where the player sees it now
        Assert.That((heard, Game.allCanClick, Top.Panel.Zoom), Is.EqualTo(("grown inside ", true, 1)));
        Press(new System.Numerics.Vector2(100, 195));            // the dark area beside it
        Press(new System.Numerics.Vector2(100, 195));
        Assert.That((heard, Top.IsRoom), Is.EqualTo(("grown inside ", true)), "a double click closes it, and goes no further");
        Press("other");
        Assert.That(heard, Is.EqualTo("grown inside other /other "), "the room answers while the close-up still shrinks");
    }

    [Test]
    public void A_button_that_only_answers_needs_no_field()
    {
        Press("cat");
        Assert.That((Find<ClickButton>("cat").clickSnd, Find<Anim>("aniCat").IsPlaying), Is.EqualTo(("cat", true)));
    }

    [Test]
    public void An_object_without_a_button_still_shows_the_press()
    {
        var (compositor, picture) = (new Compositor(Screen.instance), new Art.Frame(640, 360));
        byte[] still = Look();
        Press(Top.Panel.ToScreen(new(700, 500)));
        Wait(.1);
        Assert.That(Look().SequenceEqual(still), Is.False);
        Wait(.4);
        Assert.That(Look().SequenceEqual(still));

        byte[] Look()
        {
            compositor.Draw(picture);
            return picture.All.ToArray();
        }
    }

    [TestCase("play", "played played played "), TestCase("tell", "told ")]
    public void Quick_taps_on_a_button_all_count_unless_the_first_one_starts_a_long_story(string button, string all)
    {
        for (int i = 0; i < 3; i++) Press(button);
        Settle();
        Assert.That(heard, Is.EqualTo(all));
    }

    [Test]
    public void A_press_on_an_item_waits_until_its_drawer_is_open()
    {
        Press("item");
        Press("play");
        Press("item");
        Settle();
        Assert.That(heard, Is.EqualTo("played item "));
    }

    [Test]
    public void An_early_press_on_an_item_holds_up_nothing_and_is_never_lost([Values(0, 1, 2)] int item, [Values] bool leaves)
    {
        Tap("Goto1");
        Press($"lids{item}");
        Press($"lids{item}");                                   // a double click only opens the lid
        Wait(.3);
        Press($"items{item}");
        Press("other");
        Assert.That((heard, Inventory.instance.checkCanUseToolById(item)), Is.EqualTo(("other ", false)));
        if (leaves) Game.Back();
        Settle();
        Assert.That(Inventory.instance.checkCanUseToolById(item));
    }

    [Test]
    public void Any_other_early_press_waits_until_the_player_does_something_else([Values("bell", "bell other")] string presses)
    {
        Tap("Goto1");
        Press("lids3");
        Wait(.3);
        foreach (string name in presses.Split(' ')) Press(name);
        Settle();
        Assert.That(heard, Is.EqualTo(presses.Split(' ')[^1] + " "));
    }

    [Test]
    public void A_press_during_a_movement_is_carried_out_when_the_movement_has_ended()
    {
        foreach (string name in (string[])["play", "behind", "other"]) Press(name); // "behind" lies under "before"
        Assert.That(heard, Is.Empty);
        Settle();
        Assert.That(heard, Is.EqualTo("played before other /other "));
        Wait(.3);

        heard = "";
        Find<Anim>("clip").Pose(0);
        Find<BaseButton>("behind").MeansPlace = true;
        Press("play");
        Press("before");
        Find<SceneObject>("before").Visible = false;
        Settle();
        Assert.That(heard, Is.EqualTo("played "), "the press wasn't meant for the button behind");
    }
}
