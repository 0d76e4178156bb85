namespace Latchlight.Tests;

/// <summary>A solved close-up closes by itself, but not before the player has seen the result.</summary>
public class SolvedTests : GameTests
{
    static string solved = "";

    sealed class Test_01 : RoomPart
    {
        protected override void Init() => Solved(0, Goto[0]);
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton[] knobs; SceneObject light; Anim lid;

        protected override void Init()
        {
            switch (solved)
            {
                case "by a press that is only heard": Step(0, Sound("Click")); On(knobs[0], Do(0)); break;
                case "by a press that lights a lamp": Press(0, knobs[0], Show(light)); break;
                case "by a press that opens a lid": Press(0, knobs[0], Play(lid)); break;
                case "by a lock": Win(Wheels(knobs, [1])); break;
                case "by a lock that lights a lamp": Win(0, Wheels(knobs, [1]), Show(light)); break;
                case "by a game": Host(new Lever(this, knobs[0])); break;
                case "by a game that is won at once": Host(new Lever(this, knobs[0]) { WonAfter = 0 }); break;
            }
        }
    }

    [TestCase("by a press that is only heard", .7)]
    [TestCase("by a press that lights a lamp", .7)]
    [TestCase("by a press that opens a lid", .5)] // the player has watched the lid
    [TestCase("by a lock", .7)]
    [TestCase("by a lock that lights a lamp", .3 + .7)]
    [TestCase("by a game", .7)]
    [TestCase("by a game that is won at once", .7)]
    public void The_player_sees_the_result_before_a_close_up_closes(string how, double seconds)
    {
        solved = how;
        Open([("01", "<g id='Goto0' hit='0 200 99 99'/>"),
            ("01_0", "<g id='knobs0' hit='0 200 99 99'><g id='a'/><g id='b'/></g><g id='light'/><g id='lid' dur='.5'><g fade='0; 1'/></g>")]);
        Tap("Goto0");
        Press("knobs0");
        double start = Clock.Now;
        while (!Top.IsRoom && Clock.Now < start + 3) Wait(Clock.Frame);
        Assert.That(Clock.Now - start, Is.EqualTo(seconds).Within(.1), "seconds until it closes");
    }
}
