namespace Latchlight.Tests;

/// <summary>What the player can press while the end of a level still moves.</summary>
public class ExitTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        ClickButton lever, bell, horn, rope, drum, whistle, lid; Anim gate, flag, roll; NextButton next;

        protected override void Init()
        {
            Step(0, Show(next));
            On(lever, Meanwhile(Play(gate)), After(1, Do(0)));
            On(bell, Meanwhile(Play(gate, Hide(lid))));
            On(horn, Hide(lid), Meanwhile(Play(gate), Play(flag)));
            On(rope, Meanwhile(Play(flag, Do(0))));
            On(drum, Play(roll));
            On(whistle, After(1, EndLevel()));
        }
    }

    sealed class Test_01_0 : _Template_EmptyRoom;
    sealed class Test_01_1 : _Template_EmptyRoom;

    // The lid and the cat both lie over the way. The row takes away one, the drawing the other.
    [SetUp]
    public void Open() => Open([("01", "<g id='gate' dur='2'><g fade='0; 1'/></g><g id='lever' hit='0 200 99 99'/><g id='bell' hit='200 200 99 99'/><g id='horn' hit='200 400 99 99'/><g id='rope' hit='0 400 99 99'/><g id='flag' dur='4'/><g id='drum' hit='800 400 99 99'/><g id='roll' dur='3'/><g id='next' hit='600 200 99 99'/><g id='Goto1' hit='600 400 99 99'/>"
        + "<g id='whistle' hit='800 200 99 99'/>"
        + "<g id='Goto0' hit='400 200 99 99'/><g id='lid' hit='400 200 99 99'/><g before='01.gate'><g id='cat' hit='400 200 99 99' answers='cat'/></g><g id='aniCat' dur='1'/>"), ("01_0", "<g id='shut' before='01.gate'/><g id='open' after='01.gate'/>"), ("01_1", "")]);

    [TestCase(false)]
    [TestCase(true)]
    public void An_early_press_on_the_exit_waits_until_everything_was_seen_unless_the_player_presses_again(bool again)
    {
        var place = Find<NextButton>("next").Middle;
        Press(place);
        Wait(1);
        Assert.That(Game.IsLeaving, Is.False);
        Press("lever");
        Press(place);
        Wait(.8);
        Assert.That(Game.IsLeaving, Is.False);
        Wait(.3); // the exit is there, and the gate still moves
        if (again) Press(place);
        Assert.That(Game.IsLeaving, Is.EqualTo(again));
        Wait(1);
        Assert.That(Game.IsLeaving);
    }

    [Test]
    public void A_press_long_before_the_way_out_is_open_means_something_else()
    {
        Press("rope");
        Press(Find<NextButton>("next").Middle);
        for (int i = 0; i < 6; i++) Wait(1);
        Assert.That(Game.IsLeaving, Is.False);
        Press("next");
        Assert.That(Game.IsLeaving);
    }

    [Test]
    public void A_press_on_an_open_way_out_waits_for_whatever_the_player_started_before()
    {
        Press("lever");
        Wait(4);
        Press("drum"); // holds input for three seconds
        Press("next");
        Assert.That(Game.IsLeaving, Is.False);
        for (int i = 0; i < 5; i++) Wait(1);
        Assert.That(Game.IsLeaving);
    }

    [TestCase("Goto1", "01_1")]
    [TestCase("horn", "01")] // the player has gone on to something else
    [TestCase(null, "01")] // the player has pressed it too long ago
    public void A_close_up_opens_only_after_the_scene_that_brings_the_exit(string? last, string opens)
    {
        Press("lever");
        Press("Goto1");
        Wait(1.5); // the exit is there, and the gate still moves
        Assert.That(Top.id, Is.EqualTo("01"));
        if (last != null) Press(last);
        Assert.That(Top.id, Is.EqualTo("01"));
        Wait(5);
        Assert.That(Top.id, Is.EqualTo(opens));
        Views.BackToMainRoom();
        Press("horn");
        Press("Goto1"); // nobody waits for what moves later
        Assert.That(Top.id, Is.EqualTo("01_1"));
    }

    [TestCase("bell", 0)]
    [TestCase("horn", 3)] // the gate is open, and the flag still moves
    public void Things_that_a_clip_takes_away_no_longer_catch_presses(string starts, double wait)
    {
        Tap("Goto0");
        Assert.That(Top.id, Is.EqualTo("01"));
        Press(starts);
        Wait(wait);
        Press("Goto0");
        Assert.That(Top.id, Is.EqualTo("01_0"));
    }

    [Test]
    public void A_close_up_shows_at_once_what_the_room_will_look_like_at_the_end()
    {
        Press("bell");
        Press("Goto0");
        Assert.That((Find<SceneObject>("shut").Visible, Find<SceneObject>("open").Visible), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_level_that_ends_by_itself_waits_until_the_player_is_back_in_the_room()
    {
        Press("whistle");
        Press("Goto1");
        Wait(5);
        Assert.That((Top.id, Game.IsLeaving), Is.EqualTo(("01_1", false)));
        Game.Back();
        Wait(.6);
        Assert.That(Game.IsLeaving);
    }
}
