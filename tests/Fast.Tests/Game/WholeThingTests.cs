using System.Numerics;

namespace Latchlight.Tests;

/// <summary>A cat whose back opens her close-up, a long table on which a small box does, a dancer in front of a curtain,
/// a hut with a weathercock that has an answer of its own, two lockers, of which the upper one can be emptied,
/// and a car with close-ups of its tail and its front wheel.</summary>
public class WholeThingTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = ToolItem.Table(ToolItem.Row(0), ToolItem.Row(1, info: "item1Show"));

        protected override void Init() => Solved(0, Goto[4]);
    }

    sealed class Test_01_0 : _Template_EmptyRoom;
    sealed class Test_01_1 : _Template_EmptyRoom;
    sealed class Test_01_2 : _Template_EmptyRoom;
    sealed class Test_01_3 : _Template_EmptyRoom;

    sealed class Test_01_4 : RoomPart
    {
        ClickButton lever;

        protected override void Init() => Press(0, lever);
    }

    sealed class Test_01_5 : _Template_EmptyRoom;
    sealed class Test_01_6 : _Template_EmptyRoom;
    sealed class Test_01_7 : _Template_EmptyRoom;

    [SetUp]
    public void Play() => Open([
        ("01", "<g id='back'><room/><cat1 x='300' y='400'/><table1 x='800' y='500'/><curtain1 x='620' y='220'/><dancer1 x='620' y='260'/><hut1 x='1100' y='300'/><lockers1 x='100' y='500'/><car1 x='500' y='660'/></g><g id='Goto6' hit='200 630 300 60'/><g id='Goto7' hit='620 630 100 60'/><g id='Goto4' hit='20 400 160 100'/><g id='Goto5' hit='20 500 160 100'/><g id='Goto0' hit='250 360 100 100'/><g id='Goto1' hit='780 450 50 50'/><g id='Goto2' hit='550 160 140 190'/>"
            + "<g id='Goto3' hit='1000 260 200 220'/><g id='cock' hit='1060 160 60 80' answers='cock'/><g id='aniCock' dur='5'/>"),
        ("01_0", "<cuwall/>"), ("01_1", "<cuwall/>"), ("01_2", "<cuwall/>"), ("01_3", "<cuwall/>"), ("01_4", "<g id='lever' hit='500 300 99 99'/>"),
        ("01_5", "<cuwall/>"), ("01_6", "<cuwall/>"), ("01_7", "<cuwall/>"), ("item1Show", ""),
        ("items", "<g id='item0' name='ruby'/><g id='item1' name='ruby'/>"),
        ("parts", "<part id='cat1'><rect x='-60' y='-100' width='120' height='160' fill='#843'/></part><part id='table1'><rect x='-200' y='-50' width='400' height='150' fill='#843'/></part>"
            + "<part id='curtain1'><rect x='-110' y='-140' width='220' height='300' fill='#a33'/></part><part id='dancer1'><rect x='-40' y='-110' width='80' height='210' fill='#fcc'/></part>"
            + "<part id='hut1'><rect x='-100' y='-60' width='200' height='260' fill='#843'/><cock1 y='-100'/></part><part id='cock1'><rect x='-40' y='-40' width='80' height='80' fill='#da3'/></part>"
            + "<part id='lockers1'><rect x='-80' y='-100' width='160' height='200' fill='#57a'/></part><part id='car1'><rect x='-300' y='-30' width='600' height='60' fill='#3a8'/></part>")]);

    [TestCase(300, 320, "01_0", TestName = "Her ears belong to her")]
    [TestCase(300, 240, "01", TestName = "The wall above her doesn't")]
    [TestCase(680, 520, "01", TestName = "The table is more than its box")]
    [TestCase(620, 356, "01_2", TestName = "The dancer's feet belong to her")]
    [TestCase(530, 110, "01", TestName = "The curtain behind her doesn't")]
    [TestCase(540, 660, "01_6", TestName = "The middle of the car belongs to its tail")]
    [TestCase(760, 660, "01_7", TestName = "Its nose belongs to its front wheel")]
    public void A_press_anywhere_on_a_thing_opens_its_close_up(float x, float y, string opened)
    {
        Press(Top.Panel.ToScreen(new(x, y)));
        Settle();
        Assert.That(Top.id, Is.EqualTo(opened));
    }

    [Test]
    public void The_tail_of_a_weathercock_is_his_own_but_an_item_is_meant_for_the_hut()
    {
        var tail = Top.Panel.ToScreen(new(1132, 200));
        Press(tail);
        Assert.That((Top.id, Find<Anim>("aniCock").IsPlaying), Is.EqualTo(("01", true)));
        Inventory.instance.pickUpItem(0, default);
        Inventory.instance.chooseItem(0);
        Press(tail);
        Settle();
        Assert.That(Top.id, Is.EqualTo("01_3"));
    }

    [Test]
    public void A_paper_that_was_only_read_is_not_meant_for_the_hut()
    {
        Inventory.instance.pickUpItem(1, default);
        Settle();
        var paper = Inventory.instance.Items[0].Middle;
        Press(paper);
        Settle();
        Press(paper);
        Settle();
        Assert.That((Game.HasWindow, Inventory.instance.selectItemId), Is.EqualTo((false, 1)));
        var cock = Find<Anim>("aniCock");
        Press(Top.Panel.ToScreen(new(1132, 200)));
        Assert.That(cock.IsPlaying);
    }

    [Test]
    public void An_emptied_locker_doesnt_open_the_one_below()
    {
        var upper = Top.Panel.ToScreen(new(100, 450));
        Press(upper);
        Settle();
        Tap("lever");
        Press(upper);
        Settle();
        Assert.That(Top.id, Is.EqualTo("01"));
    }
}
