using System.Numerics;

namespace Latchlight.Tests;

/// <summary>A cat whose back opens her close-up, and a long table on which a small box does.</summary>
public class WholeThingTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_0 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_1 : RoomPart
    {
        protected override void Init() { }
    }

    [SetUp]
    public void Play() => Open([
        ("01", "<g id='back'><room/><cat1 x='300' y='400'/><table1 x='800' y='500'/></g><g id='Goto0' hit='250 360 100 100'/><g id='Goto1' hit='780 450 50 50'/>"), ("01_0", "<cuwall/>"), ("01_1", "<cuwall/>"),
        ("parts", "<part id='cat1'><rect x='-60' y='-100' width='120' height='160' fill='#843'/></part><part id='table1'><rect x='-200' y='-50' width='400' height='150' fill='#843'/></part>")]);

    [TestCase(300, 320, "01_0", TestName = "Her ears belong to her")]
    [TestCase(300, 240, "01", TestName = "The wall above her doesn't")]
    [TestCase(680, 520, "01", TestName = "The table is more than its box")]
    public void A_press_anywhere_on_a_thing_opens_its_close_up(float x, float y, string opened)
    {
        Press(new Vector2(x, y));
        Settle();
        Assert.That(Top.id, Is.EqualTo(opened));
    }
}
