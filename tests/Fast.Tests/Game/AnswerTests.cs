using System.Numerics;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>Everything that the player sees answers a press, even where there is nothing to do.</summary>
public class AnswerTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(0, uses: 2));

        ClickButton lever, lid, ring, bell, cup, egg; Anim hatch;

        protected override void Init()
        {
            Press(0, lever, Play(hatch, Enable(lid, egg)));
            Press(1, lid, Show(ring));
            Press(4, egg);
            Use(2, ring, 0);
            On(bell, Keeps(1, Sound("Click")));
            On(cup, Keeps(1, Refuse(), Sound("Click")));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_1 : RoomPart
    {
        protected override void Init() { }
    }

    const string Cat = "answers='cat'/><g id='aniCat' dur='5'/>";

    [SetUp]
    public void Play() => Open([
        ("01", "<g id='back'><place1/><owl x='900' y='400' s='2'/></g><g id='lever' x='300' y='300' hit='-60 -60 120 120'/><g id='hatch' dur='.5'><g x='600' y='300' scale='1 1; .1 1'><rect x='-60' y='-60' width='120' height='120' fill='#843'/></g></g><g id='nest' x='750' y='300'><rect x='-60' y='-60' width='120' height='120' fill='#843'/></g><g id='lid' x='600' y='300' hit='-60 -60 120 120'/><g id='egg' x='750' y='300' hit='-60 -60 120 120'/><g id='ring' x='600' y='100' hit='-60 -60 120 120'/><g id='bell' x='300' y='100' hit='-60 -60 120 120'/><g id='cup' x='450' y='100' hit='-60 -60 120 120'/>"
            + "<g id='Goto0' hit='100 500 300 200'/><g id='cat' hit='200 560 80 80' " + Cat
            + "<candle x='1262' y='640' s='2'/><owl1/><g id='Goto1' hit='1050 400 200 220'/><g id='light'><dim/></g>"),
        ("01_0", "<near1 cx='750' cy='600' z='1.25' tx='300' ty='600'/>"), ("01_1", "<g id='cat' hit='200 560 80 80' " + Cat),
        ("parts", "<part id='near1' cx='0' cy='0' z='1' tx='0' ty='0'><g transform='translate({tx-cx*z},{ty-cy*z}) scale({z})'><place1/><things1/></g></part><part id='place1'><room/><board x='1030' y='410' w='50' h='200'/><knob x='1225' y='450' q='20'/></part>"
            + "<part id='things1'><candle x='1262' y='640' s='2'/><owlnow1/></part><part id='owlnow1'><owl1/></part><part id='owl1'><owl x='1150' y='600' s='2'/></part>"), ("items", "<g id='item0' name='ruby'/>")]);

    [Test]
    public void Animals_and_closed_things_make_a_sound_and_bare_walls_and_empty_nests_do_not()
    {
        Vector2 owl = new(900, 360), wall = new(1100, 200), lid = new(600, 300), nest = new(750, 300);
        Assert.That((IsHeard(owl), IsHeard(wall), IsHeard(lid), IsHeard(nest)), Is.EqualTo((true, false, true, false)));
        foreach (string done in (string[])["lever", "lid"]) Press(done);
        Assert.That(IsHeard(lid), Is.False, "it is done");
    }

    [Test]
    public void A_cat_in_front_of_a_way_lets_nobody_pass_without_an_item()
    {
        Tap("cat");
        Assert.That(Top.id, Is.EqualTo("01"));
        Inventory.instance.pickUpItem(0, default);
        Inventory.instance.chooseItem(0);
        Tap("cat");
        Assert.That(Top.id, Is.EqualTo("01_0"));
    }

    [Test]
    public void A_player_who_leaves_in_the_middle_of_a_show_and_comes_back_can_start_it_again_at_once()
    {
        ShowTwice(() => Press("Goto1"), Game.Back);     // the room stays in sight behind the close-up
        Tap("Goto1");
        ShowTwice(Game.Back, () => Press("Goto1"));
        Assert.That(Find<Anim>("aniCat").Time, Is.Zero);

        void ShowTwice(Action leave, Action comeBack)
        {
            for (int time = 1; time <= 2; time++)
            {
                foreach (int _ in (int[])[1, 2]) Press("cat");
                Assert.That(Find<Anim>("aniCat").Plays, Is.EqualTo(time));
                foreach (var way in (Action[])[leave, comeBack])
                {
                    way();
                    Wait(1);
                }
            }
        }
    }

    [Test]
    public void An_item_that_stayed_in_hand_after_a_use_is_not_tried_on_the_next_thing()
    {
        Inventory.instance.pickUpItem(0, default);
        foreach (var use in (Action?[])[null, Inventory.instance.useSelectTool, () => Inventory.instance.chooseRightItem(0, use: false)])
        {
            Settle();
            Wait(5);                                                    // until the last message is gone
            Inventory.instance.chooseItem(0);
            use?.Invoke();                                              // somewhere else
            Press(Top.Panel.ToScreen(new(900, 360)));
            Assert.That(IsSeen("toast"), Is.EqualTo(use == null));
            Press("bell");                                              // refuses a bare hand, too
            Assert.That(Screen.instance.Panes.Any(pane => pane is Panel { Name: "items" } item && item.Offset != Vector2.Zero),
                Is.EqualTo(use == null), "the item is seen at the finger");
        }
    }

    [TestCase("bell", true)]
    [TestCase("cup", false)]
    public void A_place_for_an_item_refuses_other_items_with_a_message_and_mostly_a_bare_hand_too(string place, bool isToldToBareHand)
    {
        Press(place);
        Assert.That(IsSeen("toast"), Is.EqualTo(isToldToBareHand));
        Settle();
        Wait(5);                                                        // until the message is gone
        Inventory.instance.pickUpItem(0, default);
        Inventory.instance.chooseItem(0);
        Press(place);
        Assert.That(IsSeen("toast"), Is.True);
    }

    [Test]
    public void A_nest_that_will_get_its_egg_is_silent_but_not_to_an_item()
    {
        Inventory.instance.pickUpItem(0, default);
        Inventory.instance.chooseItem(0);
        Press("egg");
        Assert.That(IsSeen("toast"), Is.True);
    }

    [Test]
    public void Objects_of_the_room_that_a_close_up_shows_open_from_there_and_lead_back_there()
    {
        Vector2 way = new(120, 520), wall = new(400, 100), post = new(694, 475), knob = new(894, 412), owl = new(800, 550);
        foreach (var place in new[] { way, wall, post }) Opens(place, "01_0");
        foreach (var thing in new[] { knob, owl })
        {
            Opens(thing, "01_1");
            Back();
            Assert.That(Top.id, Is.EqualTo("01_0"));
        }
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));

        void Opens(Vector2 place, string view)
        {
            Press(Top.Panel.ToScreen(place));
            Settle();
            Assert.That(Top.id, Is.EqualTo(view), $"{place}");
        }
    }

    bool IsHeard(Vector2 place)
    {
        Settle();
        bool sounds = false;
        SoundMixer.instance.Began = _ => sounds = true;
        Press(Top.Panel.ToScreen(place));
        return sounds && IsSeen("heard");
    }

    static bool IsSeen(string name) => Screen.instance.Panes.OfType<Panel>().Any(pane => pane.Name == name && pane.IsShown);
}
