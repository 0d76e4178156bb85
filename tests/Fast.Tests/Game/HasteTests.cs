namespace Latchlight.Tests;

/// <summary>The player leaves a close-up while the move that wins its game is still running, or just after it has closed by itself.</summary>
public class HasteTests : GameTests
{
    const double MoveSeconds = .8, DoorSeconds = 2;

    sealed class Test_01 : RoomPart
    {
        Anim feast, shutter; NextButton next;

        protected override void Init()
        {
            Solved(0, Goto[0], Meanwhile(Play(feast, Show(next))));
            Solved(1, Goto[2], Play(shutter));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        Anim door;

        protected override void Init() => Solved(0, Goto[0], Play(door));
    }

    sealed class Test_01_0_0 : RoomPart
    {
        ClickButton lever;

        protected override void Init() => Host(new Lever(this, lever) { MoveSeconds = MoveSeconds });
    }

    sealed class Test_01_1 : _Template_EmptyRoom;

    sealed class Test_01_2 : RoomPart
    {
        ClickButton lever;

        protected override void Init() => Host(new Lever(this, lever) { MoveSeconds = MoveSeconds });
    }

    sealed class Test_01_3 : RoomPart
    {
        ClickButton gem; Anim drawer;

        protected override void Init()
        {
            Solved(0, Goto[0], Play(drawer, Show(gem)));
            Press(1, gem, Hide(gem), Done());
        }
    }

    sealed class Test_01_3_0 : RoomPart
    {
        ClickButton lever, flap;

        protected override void Init()
        {
            Host(new Lever(this, lever));
            On(flap, Close());
        }
    }

    sealed class Test_01_4 : RoomPart
    {
        ClickButton bell, horn, drum; Anim feast; NextButton next;

        protected override void Init()
        {
            Press(0, bell, Meanwhile(Play(feast, Show(next))));
            On(horn, After(1, Close()));
            On(drum, After(1, Open<Test_01>()));
        }
    }

    /// <summary>Two ways at one place, and a lid between them.</summary>
    sealed class Test_01_5 : RoomPart
    {
        ClickButton lid;

        protected override void Init()
        {
            Solved(0, Goto[0]);
            On(lid, Hide(lid));
        }
    }

    sealed class Test_01_5_0 : RoomPart
    {
        ClickButton lever;

        protected override void Init() => Host(new Lever(this, lever));
    }

    sealed class Test_01_5_1 : _Template_EmptyRoom;

    [SetUp]
    public void Open()
    {
        static string Clip(string name, double seconds) => $"<g id='{name}' dur='{seconds}'><g fade='0; 1'/></g>";
        static string Buttons(params string[] buttons) => string.Concat(buttons.Select((button, i) => $"<g id={button} hit='{200 * i} 200 99 99'/>"));

        string lever = Buttons("'lever'");
        Open([("01", Buttons("'Goto0'", "'Goto1'", "'Goto2'", "'Goto3'", "'next'", "'Goto4'") + "<g id='Goto5' hit='0 640 120 79'/>" + Clip("feast", 3) + Clip("shutter", 5)),
            ("01_0", Buttons("'Goto0'", "'safe' opens='01_1'") + Clip("door", DoorSeconds)), ("01_0_0", lever), ("01_1", ""), ("01_2", lever),
            ("01_3", Buttons("'Goto0'", "'gem'") + Clip("drawer", 1)), ("01_3_0", Buttons("'lever'", "'flap'", "'chest' opens='01_3'")),
            ("01_4", Buttons("'bell'", "'next'", "'horn'", "'drum'") + Clip("feast", 3)),
            ("01_5", Buttons("'Goto1'") + Buttons("'lid'") + Buttons("'Goto0'")), ("01_5_0", lever), ("01_5_1", "")]);
    }

    [TestCase(true, MoveSeconds + DoorSeconds)]
    [TestCase(false, MoveSeconds)] // the player is in the room, and the door has opened unseen
    public void Nothing_covers_or_delays_the_last_scene(bool opensSafe, double seconds)
    {
        Tap("Goto0");
        Tap("Goto0");
        Press("lever");
        double start = Clock.Now;
        Game.Back();
        if (opensSafe) Press("safe");
        else Game.Back();
        var feast = (Anim)Views.Room.Panel.Find("feast")!;
        while (!feast.IsPlaying && Clock.Now < start + 9) Wait(Clock.Frame);
        Assert.That(Clock.Now - start, Is.EqualTo(seconds).Within(.2), "seconds until the last scene");
        Settle();
        Assert.That(Top.id, Is.EqualTo("01"));
    }

    [Test]
    public void Input_never_waits_for_what_a_close_up_hides()
    {
        Tap("Goto2");
        Press("lever");
        Game.Back();
        Press("Goto1");
        Wait(MoveSeconds + .2);
        Game.Back();
        Assert.That((Top.id, Game.allCanClick), Is.EqualTo(("01", true)));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void A_late_press_on_the_back_button_leaves_only_the_close_up_that_has_closed_by_itself(bool isKey)
    {
        Tap("Goto3");
        Tap("Goto0");
        Press("lever");
        while (Top.id == "01_3_0") Wait(Clock.Frame);
        Wait(.5);
        if (isKey) Game.Back();
        else Press(Views.Back.Middle);
        Settle();
        Assert.That(Top.id, Is.EqualTo("01_3"), "the drawer has just opened");
        Wait(.5);
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }

    [TestCase("horn")]
    [TestCase("drum")]
    public void Nobody_leaves_a_close_up_that_has_just_closed_by_itself(string button)
    {
        Tap("Goto4");
        Press(button);
        while (Top.id == "01_4") Wait(Clock.Frame);
        Settle();
        Game.Back();
        Assert.That(Game.HasWindow, Is.False, "Esc opens no options");
        Press(Views.Back.Middle);
        Assert.That(Top.id, Is.EqualTo("01"), "a press on the back button opens nothing that lies there in the room");
        Wait(1);
        Press(Views.Back.Middle);
        Assert.That(Top.id, Is.EqualTo("01_5"));
    }

    [TestCase("flap")]
    [TestCase("chest")] // seen behind the close-up
    public void Whoever_closes_a_close_up_can_leave_the_next_view_right_after(string button)
    {
        Tap("Goto3");
        Tap("Goto0");
        Press(button);
        Wait(.5);
        Back();
        Assert.That(Top.id, Is.EqualTo("01"));
    }

    [Test]
    public void A_pull_too_many_on_a_lever_opens_nothing_behind_its_close_up([Values(.4, .5, .6)] double pause)
    {
        Tap("Goto5");
        Tap("Goto0");
        var place = Find<ClickButton>("lever").Middle;
        while (Top.id == "01_5_0") Pull();
        Pull();
        Assert.That((Top.id, Find<ClickButton>("lid").Visible), Is.EqualTo(("01_5", true)), "nobody can have seen the lid yet");
        Wait(.8);
        Pull();
        Pull();
        Assert.That(Top.id, Is.EqualTo("01_5_1"), "the player takes off the lid and presses what lies under it");

        void Pull()
        {
            Press(place);
            Wait(pause);
        }
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Going_back_shortly_before_the_end_of_the_last_scene_follows_it(bool isKey)
    {
        Tap("Goto4");
        Press("bell");
        for (int i = 0; i < 60; i++) Wait(Clock.Frame);
        if (isKey) Game.Back();
        else Press(Views.Back.Middle);
        Assert.That(Top.id, Is.EqualTo("01_4"), "nobody misses the end");
        Settle();
        Assert.That(Top.id, Is.EqualTo("01"));
    }
}
