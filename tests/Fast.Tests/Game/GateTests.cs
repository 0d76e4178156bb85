using static Latchlight.ToolItem;

namespace Latchlight.Tests;

public class GateTests : GameTests
{
    static int taps;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(0, window: "tool_0", info: "Info"));

        ClickButton tap, move, read, back; Anim ani0; NextButton next;

        protected override void Init()
        {
            On(tap, Call(() => taps++));
            On(move, Play(ani0, Call(() => QVPlayAn.playAn(ani0))));
            On(read, Call(() => GameManager.instance!.showGameInfo("Test_01_GameInfo0")));
            On(back, Rewind(ani0), Call(() => QVPlayAn.Playback(ani0)));
        }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton tap, move; Anim ani0;

        protected override void Init()
        {
            On(tap, Call(() => taps++));
            On(move, Play(ani0, Close()));
            Host(new Lever(this, tap), Finish(0), Close());
        }
    }

    sealed class Test_01_tool_0 : RoomPart
    {
        ClickButton tap; Anim ani0;

        protected override void Init() => On(tap, Call(() => taps++), Play(ani0));
    }

    sealed class Test_02 : RoomPart
    {
        ClickButton tap; NextButton next;

        protected override void Init() => On(tap, Call(() => taps++));
    }

    [Test]
    public void After_any_presses_the_game_answers_again([Range(1, 6)] int seed)
    {
        static string Row(params string[] names) =>
            string.Concat(names.Select((name, i) => $"<g id='{name}' hit='{i * 160} 200 150 200'/>")) + "<g id='ani0' dur='.4'><g fade='0; 1'/></g>";
        static List<RoomStep> Walk() =>
        [
            new() { roomId = "01_0", actions = [new() { type = TipAction.Type.PassGame }] },
            new() { roomId = "01", actions = [new() { clickTarget = "next" }] },
        ];
        Open([("01", Row("tap", "move", "read", "back", "Goto0", "next")), ("01_0", Row("tap", "move")), ("tool_0", Row("tap")), ("02", Row("tap", "next")),
            ("GameInfo0", ""), ("items", "<g id='item0' name='moon-key'/>")], Walk, () => []);

        var chance = new Random(seed);
        for (int round = 0; round < 25; round++)
        {
            if (Player.curLevel > 0)
            {
                Player.setCurLvl(0);
                Enter();
            }
            if (!Inventory.instance.checkCanUseToolById(0)) Inventory.instance.pickUpItem(0, default);
            string pressed = "";
            for (int i = chance.Next(6); i >= 0; i--)
            {
                var buttons = Shown().DistinctBy(button => button.Name).ToList(); // only the first of the slots
                var button = buttons[chance.Next(buttons.Count)];
                pressed += $" {button.Panel.Name}/{button.Name}";
                Press(button.Middle);
                if (chance.Next(4) == 0) LevelChanger.instance.Current?.Back();
                Wait(chance.NextDouble() * .6);
            }
            Settle();
            if (GameManager.instance == null) Enter();          // the press led to the menus
            while (Game.Windows.Count > 0) Back();
            var tap = Find<BaseButton>("tap").Middle;
            while (Finger.IsSecond(tap)) Wait(Clock.Frame);

            taps = 0;
            Assert.That(Game.allCanClick, $"input stays shut after{pressed}");
            Press(tap);
            Assert.That(taps, Is.EqualTo(1), $"no press arrives after{pressed}");
        }
    }
}
