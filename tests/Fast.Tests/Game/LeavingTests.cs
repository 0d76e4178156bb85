using Engine;

namespace Latchlight.Tests;

/// <summary>The player may leave a level, or the game may end, at any moment.</summary>
public class LeavingTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    [Test]
    public void A_level_leaves_nothing_in_the_window()
    {
        Open([("01", ""), ("items", "")]);
        Assert.That(Again(), Is.EqualTo(Again()));

        int Again()
        {
            Game.rePlayCurLevel();
            Settle();
            return Run.Current.Screen.Panes.Count;
        }
    }
}
