namespace Latchlight.Tests;

public class NearTests : GameTests
{
    static int pressed;

    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton latch, rule, card;

        protected override void Init()
        {
            On(latch, Call(() => pressed++));
            RuleCard(rule, card);
        }
    }

    [Test]
    public void A_piece_within_a_place_answers_only_when_the_place_is_near_and_back_leaves_the_place_first()
    {
        pressed = 0;
        Open([("01", "<g id='Goto0' hit='600 300 100 100'/>"), ("01_0", "<g id='box' x='640' y='360' turned='0 15' hit='-300 -300 600 600'><g solid='200 200 200'/>"
            + "<g id='eye' solid='0 0 0' place='0 0 120' near='10 5 2' hit='-60 -60 120 120'/><g id='latch' solid='40 40 10' place='0 0 106' within='eye' hit='-20 -20 40 40'/></g><g id='rule' x='1200' y='60' hit='-40 -40 80 80'/><g id='card' display='none' hit='0 0 1280 720'/>"), ("items", "")]);
        Tap("Goto0");
        var latch = Find<ClickButton>("latch");
        Tap("latch"); // the place around it takes this tap
        Assert.That((pressed, latch.Bounds.Width), Is.EqualTo((0, 80f)));
        Back();
        Assert.That((Top.id, latch.Bounds.Width), Is.EqualTo(("01_0", 40f)));
        Tap("eye");
        Tap("latch");
        Assert.That(pressed, Is.EqualTo(1));
        Tap("rule");
        Back();
        Assert.That(Find<ClickButton>("card").Active, Is.False);
        Back();
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }
}
