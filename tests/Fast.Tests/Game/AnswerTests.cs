using System.Numerics;
using Engine;

namespace Latchlight.Tests;

/// <summary>Whatever is seen answers a press, also where there is nothing to do.</summary>
public class AnswerTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        ClickButton lever, lid;

        protected override void Init()
        {
            Press(0, lever, Enable(lid));
            Press(1, lid);
        }
    }

    [Test]
    public void Animals_and_what_is_not_yet_open_are_heard_and_bare_walls_are_not()
    {
        Open([("01", "<g id='back'><room/><owl x='900' y='400' s='2'/></g><g id='lever' x='300' y='300' hit='-60 -60 120 120'/><g id='lid' x='600' y='300' hit='-60 -60 120 120'/><g id='light'><dim/></g>")]);
        Vector2 owl = new(900, 360), wall = new(1100, 200), lid = new(600, 300);
        Assert.That((IsHeard(owl), IsHeard(wall), IsHeard(lid)), Is.EqualTo((true, false, true)));
        foreach (string done in (string[])["lever", "lid"]) Press(done);
        Assert.That(IsHeard(lid), Is.False, "it is done");
    }

    bool IsHeard(Vector2 place)
    {
        Settle();
        Press(Top.Panel.ToScreen(place));
        return Screen.instance.Panes.OfType<Panel>().Any(pane => pane is { Name: "heard", IsShown: true });
    }
}
