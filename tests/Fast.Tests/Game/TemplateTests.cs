using Engine;
using Latchlight.Workshop;
using static Latchlight.TipAction.Type;
using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>A level of nothing but ready-made views.</summary>
public class TemplateTests : GameTests
{
    const int Key = 0, Gem = 1, Coin = 2, Box = 3, Torch = 4, Letter = 5;

    sealed class Test_01 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key), Row(Gem), Row(Coin), Row(Box, window: "tool_0"), Row(Torch), Row(Letter));

        NextButton next;

        protected override void Init() => Solved(0, Goto[8], Show(next));
    }

    sealed class Test_01_0 : _Template_PickupItem { Test_01_0() => itemId = Key; }
    sealed class Test_01_1 : _Template_UseAndPickupItem { Test_01_1() => (useToolID, getToolID) = (Key, Gem); }

    sealed class Test_01_2 : _Template_UsePlayGameAndPickupItem
    {
        ClickButton lever;

        protected override void Init()
        {
            (useToolId, getToolIndex, game) = (Gem, Coin, new Lever(this, lever));
            base.Init();
        }
    }

    sealed class Test_01_3 : _Template_PickupItems { Test_01_3() => itemId = [Box, Torch]; }
    sealed class Test_01_tool_0 : _Template_ToolWin { Test_01_tool_0() => (needChooseToolId, needUseToolId, getToolId) = (Coin, Box, Letter); }
    sealed class Test_01_tool_0_0 : _Template_PasswordClickSwitch { Test_01_tool_0_0() => m_answerValue = [1, 2]; }
    sealed class Test_01_4 : _Template_UseItemAndTips { Test_01_4() => (useToolID, gameInfoName) = (Torch, "Test_01_GameInfo0"); }
    sealed class Test_01_5 : _Template_PasswordClickSwitch { Test_01_5() => (m_answerValue, gameInfoName) = ([3, 0, 7], "Test_01_GameInfo0"); }
    sealed class Test_01_6 : _Template_PasswordRotationRound { Test_01_6() => endPassWord = [4, 9]; }
    sealed class Test_01_7 : _Template_LookTips { Test_01_7() => gameInfoName = "Test_01_GameInfo0"; }
    sealed class Test_01_8 : _Template_Next { Test_01_8() => OpenDoorItemId = Letter; }

    sealed class Lever(RoomPart part, ClickButton lever) : PuzzleGame<Numbers, int>(part, new Counters([0], [2], 3))
    {
        protected override void Draw(Numbers state) => lever.Rotation = state[0] * 20;
        protected override Gesture GestureOf(int move) => lever;
        protected override void Begin() => lever.onDown += () => Act(0);
    }

    static List<RoomStep> Walk()
    {
        static TipAction Tap(string name) => new() { type = Click, clickTarget = name };
        static TipAction Use(int item, string on) => new() { type = UseItem, toolId = item, toolTarget = on };
        static TipAction Play() => new() { type = PassGame };
        return [.. from step in new (string View, TipAction[] Actions)[]
        {
            ("01_0", [Tap("GetMc0")]), ("01_1", [Use(Key, "OpenBtn0"), Tap("GetMc0")]), ("01_2", [Use(Gem, "openBtn0"), Play(), Tap("getMc0")]),
            ("01_3", [Tap("GetMc0")]), ("01_3", [Tap("GetMc1")]), ("tool_0_0", [Play()]), ("tool_0", [Use(Coin, "openBtn0")]), ("01_4", [Use(Torch, "OpenBtn0")]),
            ("01_5", [Play()]), ("01_6", [Play()]), ("01_7", [new() { type = Empty }]), ("01_8", [Use(Letter, "OpenBtn0")]), ("01", [Tap("next")]),
        } select new RoomStep { roomId = step.View, actions = [.. step.Actions] }];
    }

    [Test]
    public void A_level_of_templates_can_be_played_in_any_manner([Values] Manner manner)
    {
        const string Clip = "<g id='anim0' dur='.5'><g fade='0; 1'/></g>";
        static string Row(string names) => string.Concat(names.Split(' ').Select((name, i) => $"<g id='{name}' x='{100 + i * 130}' y='300' hit='-60 -60 120 120'/>"));
        static string Wheel(int i) => $"<g id='clickPassword{i}' x='{200 + i * 200}' y='300' hit='-60 -60 120 120'>{string.Concat(Enumerable.Range(0, 10).Select(sign => $"<g id='w{i}_{sign}'/>"))}</g>";
        Open([("01", Row("Goto0 Goto1 Goto2 Goto3 Goto4 Goto5 Goto6 Goto7 Goto8") + "<g id='next' hit='0 500 200 200'/>"),
            ("01_0", Clip + Row("GetMc0")), ("01_1", Clip + Row("OpenBtn0 GetMc0")), ("01_2", Clip + Row("openBtn0 getMc0 lever")), ("01_3", Row("GetMc0 GetMc1")),
            ("tool_0", Clip + Row("openBtn0 Goto0")), ("tool_0_0", Wheel(0) + Wheel(1)), ("01_4", Clip + Row("OpenBtn0")), ("01_5", Wheel(0) + Wheel(1) + Wheel(2)), ("01_6", Row("clickBtns0 clickBtns1") + "<g id='rotateObjs0'/><g id='rotateObjs1'/>"),
            ("01_7", ""), ("01_8", Clip + Row("OpenBtn0")), ("GameInfo0", ""), ("items", string.Concat(Enumerable.Range(0, 6).Select(i => $"<g id='item{i}' name='moon-key'/>")))], Walk);

        using var player = new LevelPlayer("Test_01", OpenLevel);
        player.StepDone = step => Assert.That(step.roomId != "tool_0" || !Inventory.instance.checkCanUseToolById(Box), "the box goes with what was in it");
        player.Play(manner);
        Assert.That(player.IsWon);
    }
}
