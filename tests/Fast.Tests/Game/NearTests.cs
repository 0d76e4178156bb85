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

    sealed class Test_01_1 : RoomPart       // two jars that tell a long story, and a drawer
    {
        ClickButton away; ClickButton[] jars; Anim[] tells; Anim drawer;

        protected override void Init()
        {
            var near = OneAtATime(tells, jar => away.Visible = jar >= 0, isNear: true);
            for (int jar = 0; jar < jars.Length; jar++) On(jars[jar], near.Bring(jar));
            On(away, near.PutBack());
            Shown(Rewind(drawer));
        }
    }

    const string Box = "<g id='box' x='640' y='360' turned='0 15' hit='-300 -300 600 600'><g solid='200 200 200'/><g id='eye' solid='0 0 0' place='0 0 120' near='10 5 2' hit='-60 -60 120 120'/>"
        + "<g id='latch' solid='40 40 10' place='0 0 106' within='eye' hit='-20 -20 40 40'/></g><g id='rule' x='1200' y='60' hit='-40 -40 80 80'/><g id='card' display='none' hit='0 0 1280 720'/>";
    const string Jars = "<g id='drawer' dur='3'/><g id='tells0' dur='3'/><g id='tells1' dur='3'/><g id='jars0' hit='200 300 100 100'/><g id='jars1' hit='500 300 100 100'/><g id='away' hit='0 0 1280 720'/>";

    [SetUp]
    public void Play() =>
        Open([("01", "<g id='Goto0' hit='600 300 100 100'/><g id='Goto1' hit='800 300 100 100'/>"), ("01_0", Box), ("01_1", Jars), ("items", "")]);

    [Test]
    public void What_was_near_goes_back_in_a_moment_and_the_next_thing_comes_meanwhile()
    {
        Press("Goto1");
        Wait(1);
        var (drawer, first, second) = (Find<Anim>("drawer"), Find<Anim>("tells0"), Find<Anim>("tells1"));
        Press("jars0"); // nobody waits for the drawer
        Assert.That((drawer.IsPlaying, first.IsPlaying), Is.EqualTo((true, true)));
        Settle();
        Press("away");
        Wait(.1);
        Press("jars1");
        Assert.That((first.IsPlaying, second.IsPlaying), Is.EqualTo((true, true)));
        Wait(.4);
        Assert.That((first.Time, second.IsPlaying), Is.EqualTo((0f, true)));
        Settle();
        Assert.That(second.Time, Is.EqualTo(1));
    }

    [Test]
    public void A_piece_within_a_place_answers_only_when_the_place_is_near_and_back_leaves_the_place_first()
    {
        pressed = 0;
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
        Assert.That(Find<ClickButton>("card").Visible, Is.False);
        Back();
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }

    [Test]
    public void A_player_who_left_while_a_place_was_near_returns_to_the_whole_object()
    {
        Tap("Goto0");
        Tap("eye");
        Views.BackToMainRoom(); // as when the window of an item opens
        Settle();
        Tap("Goto0");
        Assert.That(Find<ClickButton>("latch").Bounds.Width, Is.EqualTo(40f));
    }
}
