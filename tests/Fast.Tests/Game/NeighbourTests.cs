using Latchlight.Workshop;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A close-up that also shows a box, a ruby and a cup. In the room a lid lies over the box, and the ruby and the cup can be taken.</summary>
public class NeighbourTests : GameTests
{
    const int Ruby = 0, Cup = 1;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Ruby), Row(Cup));

        ClickButton lid, getRuby, getCup; SceneObject ruby, cup;

        protected override void Init()
        {
            Press(0, lid, Hide(lid));
            Pick(1, getRuby, ruby, Ruby);
            Pick(2, getCup, cup, Cup);
        }
    }

    sealed class Test_01_0 : _Template_EmptyRoom;
    sealed class Test_01_1 : _Template_EmptyRoom;

    sealed class Test_01_2 : RoomPart
    {
        protected override void Init() => Solved(0, Goto[0]);
    }

    sealed class Test_01_2_0 : RoomPart
    {
        ClickButton knob;

        protected override void Init() => Press(0, knob, After(2));
    }

    [SetUp]
    public void Play() => Open([
        ("01", "<g id='back'><room/></g><g id='Goto0' hit='100 300 100 100'/><g id='Goto1' hit='300 300 100 100'/><g id='lid' hit='290 290 120 120'/>"
            + "<g id='ruby' x='460' y='350'><cup1/></g><g id='getRuby' hit='410 300 100 100'/><g id='cup' x='750' y='350'><cup1/></g><g id='getCup' hit='700 300 100 100'/>"
            + "<cup1 x='650' y='550'/><g id='Goto2' hit='600 500 100 100'><g id='Goto2_0' hit='650 500 50 100'/></g>"),
        ("01_0", "<near1 cx='150' cy='350' z='1' tx='350' ty='350'/><g id='box' hit='500 300 100 100' opens='01_1'/><g id='stone' like='01.ruby' hit='700 300 100 100' opens='01'/>"),
        ("01_1", "<cuwall/>"), ("01_2", "<near1 cx='650' cy='550' z='1' tx='650' ty='350'/><g id='Goto0' hit='650 300 50 100'/>"),
        ("01_2_0", "<cuwall/><g id='knob' hit='300 300 100 100'/>"), ("items", "<g id='item0' name='ruby'/><g id='item1' name='ruby'/>"),
        ("parts", "<part id='near1' cx='0' cy='0' z='1' tx='0' ty='0'><g transform='translate({tx-cx*z},{ty-cy*z}) scale({z})'><room/><g like='01.cup' x='750' y='350'><cup1/></g><cup1 x='650' y='550'/></g></part><part id='cup1'><rect x='-40' y='-40' width='80' height='80' fill='#843'/></part>")]);

    [Test]
    public void A_neighbour_opens_only_while_the_player_could_open_it_from_the_room()
    {
        Tap("Goto0");
        Tap("box");
        Assert.That(Top.id, Is.EqualTo("01_0"), "the lid lies over it");
        Back();
        Tap("lid");
        Tap("Goto0");
        Tap("box");
        Assert.That(Top.id, Is.EqualTo("01_1"));
        Back();
        Assert.That(Top.id, Is.EqualTo("01_0"));
    }

    [Test]
    public void A_short_cut_of_the_room_also_leads_from_a_close_up_that_shows_it([Values] bool isOnIt)
    {
        Tap("Goto0");
        Press(Top.Panel.ToScreen(new(isOnIt ? 870 : 830, 550)));
        Settle();
        Assert.That(Top.id, Is.EqualTo(isOnIt ? "01_2_0" : "01_2"));
        Back();
        Assert.That(Top.id, Is.EqualTo("01_0"));
    }

    [Test]
    public void After_a_short_cut_the_way_back_stops_where_the_player_has_just_opened_something()
    {
        Tap("Goto2_0");
        Press("knob");
        Back();
        Assert.That(Top.id, Is.EqualTo("01_2"));
    }

    [Test]
    public void Hints_take_a_short_cut_only_while_it_is_there([Values] bool isThere)
    {
        Find<GotoButton>("Goto2_0").Visible = isThere;
        Assert.That(Top.Hints.WayTo(Views.GetRoomPartById("01_2_0")!)!.Name, Is.EqualTo(isThere ? "Goto2_0" : "Goto2"));
    }

    [Test]
    public void The_check_names_the_close_up_that_shows_a_bare_wall_where_the_ruby_would_be() =>
        Assert.That(LevelChecks.Faults("Test_01"), Has.One.Contains("can be seen beside this").And.One.Contains("01_1.svg: in 01, cup1 can be seen"));

    [Test]
    public void An_item_of_the_room_can_be_taken_in_a_close_up_that_shows_it()
    {
        Tap("Goto0");
        Tap("stone");
        Assert.That((Inventory.instance.checkCanUseToolById(Ruby), Find<ClickButton>("stone").Visible, Top.id), Is.EqualTo((true, false, "01_0")));
        Press(Top.Panel.ToScreen(new(950, 350)));
        Settle();
        Assert.That((Inventory.instance.checkCanUseToolById(Cup), Top.id), Is.EqualTo((true, "01_0")));
    }
}
