using System.Numerics;
using Latchlight.Workshop;
using static Latchlight.TipAction.Type;

namespace Latchlight.Tests;

/// <summary>One picture tells the answer of two locks, a second picture that of a third.
/// A player who knows the answers needs neither picture, but the third lock waits for its own.</summary>
public class GuessTests : GameTests
{
    static bool doesMore; // a look at the first picture also changes the room

    sealed class Test_01 : RoomPart
    {
        NextButton next;

        protected override void Init()
        {
            Solved(0, Goto[1]);
            Solved(1, Goto[2]);
            Solved(2, Goto[4], Show(next));
            if (doesMore) Step(3);
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        protected override void Init()
        {
            Shown(Clue("Test_01_GameInfo0"));
            if (doesMore) Shown(Do<Test_01>(3));
        }
    }

    sealed class Test_01_3 : RoomPart { protected override void Init() => Shown(Clue("Test_01_GameInfo1")); }

    abstract class Locked : RoomPart
    {
        protected ClickButton[] wheels = [];
    }

    sealed class Test_01_1 : Locked { protected override void Init() => Win(Wheels(wheels, [1], clue: "Test_01_GameInfo0").MayBeGuessed()); }
    sealed class Test_01_2 : Locked { protected override void Init() => Win(Wheels(wheels, [2], clue: "Test_01_GameInfo0").MayBeGuessed()); }
    sealed class Test_01_4 : Locked { protected override void Init() => Win(Wheels(wheels, [1], clue: "Test_01_GameInfo1")); }

    [SetUp]
    public void Play()
    {
        doesMore = false;
        static string Wheel() => "<g id='wheels0' x='300' y='300' hit='-60 -60 120 120'><g id='a'/><g id='b'/><g id='c'/></g>";
        static RoomStep Step(string view, TipAction action) => new() { roomId = view, actions = [action] };
        static TipAction Clue(int which) => new() { type = TipAction.Type.GameInfo, gameInfo = $"Test_01_GameInfo{which}" };
        Open([("01", string.Concat(Enumerable.Range(0, 5).Select(i => $"<g id='Goto{i}' x='{100 + i * 180}' y='300' hit='-60 -60 120 120'/>")) + "<g id='next' x='1100' y='300' hit='-60 -60 120 120'/>"),
                ("01_0", ""), ("01_3", ""), ("01_1", Wheel()), ("01_2", Wheel()), ("01_4", Wheel()), ("GameInfo0", ""), ("GameInfo1", ""), ("items", "")],
            () =>
            [
                Step("01_0", new() { type = Empty }), Step("01_1", Clue(0)), Step("01_2", Clue(0)), Step("01_3", Clue(1)), Step("01_4", Clue(1)),
                Step("01", new() { type = Click, clickTarget = "next" }),
            ]);
    }

    void Solve(int view)
    {
        Views.ShowPop($"{view}", false);
        Settle();
        foreach (var gesture in Top.Locks[0].SolvingGestures.ToList()) Make(gesture);
        Settle();
        if (!Top.IsRoom) Back();
    }

    /// <summary>The name of the button that a hint points at.</summary>
    string? Ask()
    {
        Game.onHint();
        Settle();
        return Shown().Find(button => button.Middle == Game.PointsAt)?.Name;
    }

    [Test]
    public void Hints_skip_a_picture_once_no_lock_needs_its_answer()
    {
        Solve(1);
        Assert.That((Top.Did(0), Ask()), Is.EqualTo((true, "Goto0")), "the other lock needs the picture, too");
        Solve(2);
        Assert.That((Top.Did(1), Ask()), Is.EqualTo((true, "Goto3")));
        Enter();
        Assert.That(Ask(), Is.EqualTo("Goto3"));
        Solve(4);
        Assert.That((Top.Did(2), Ask()), Is.EqualTo((false, "Goto3")), "that one waits for its clue");
    }

    [Test]
    public void A_lock_that_waited_for_its_clue_also_finishes_the_steps_that_only_read_it()
    {
        GameInfo.instance.addGameInfo("Test_01_GameInfo1", null); // told elsewhere
        Solve(4);
        Assert.That(Game.CurRoomSteps.FindAll(step => step.HasFinish).Select(step => step.roomId), Is.EqualTo(new[] { "01_3", "01_4" }));
    }

    [Test]
    public void Hints_still_lead_to_a_picture_if_a_look_at_it_does_more_than_tell_the_answer()
    {
        doesMore = true;
        Enter();
        Solve(1);
        Solve(2);
        Assert.That(Ask(), Is.EqualTo("Goto0"));
    }

    [Test]
    public void A_lock_that_is_right_too_early_says_so_until_the_next_press()
    {
        Views.ShowPop("4", false);
        Settle();
        foreach (var gesture in Top.Locks[0].SolvingGestures.ToList()) Make(gesture);
        Wait(20);
        Assert.That(ShowTextInfo.instance.AsksForClue, Is.True);
        Press(new Vector2(600, 500));
        Wait(5);
        Assert.That(ShowTextInfo.instance.AsksForClue, Is.False);
    }

    [Test]
    public void Its_level_is_won_in_every_manner() => Assert.That(LevelReport.Of("Test_01", OpenLevel), Is.Empty);
}
