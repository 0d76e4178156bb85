using static Latchlight.ToolItem;

namespace Latchlight.Tests;

/// <summary>Players have saved games already. Their keys and values stand here as the game has written them,
/// so never adapt them to a change: the game must go on reading them.</summary>
public class SavedGameTests : GameTests
{
    const int Key = 0, Apple = 1;

    sealed class Test_01 : RoomPart { protected override void Init() { } }

    sealed class Test_02 : RoomPart
    {
        static readonly ToolItem[] Items = Table(Row(Key), Row(Apple, pieces: 3));

        SceneObject lid, lamp;

        protected override void Init()
        {
            Step(0, Hide(lid));
            Step(1, value => lamp.Rotation = value);
        }
    }

    static readonly Dictionary<string, string> written = new()
    {
        ["Init"] = "1",
        ["TipNum"] = "17",
        ["allStarCount"] = "2",
        ["curChap"] = "3",
        ["hasRate"] = "True",
        ["isBgMusicOn"] = "False",
        ["isSoundOn"] = "False",
        ["TipsGetData"] = "False|False|False|False|False|False|False|False|True",
        ["Elmaq"] = """{"curLev":1,"maxLev":4,"isT":true,"isT1":true,"isT2":true,"movieShow":true,"starCount":2,"startData":[true,false,true]}""",
        ["RoomData_player_Test_02"] = """{"roomSteps":[{"id":"02","idToVal":[0,0,1,90]}],"tipsStepIndex":[1],"tipsRoomIndex":[2]}""",
        ["ToolsInfo_player_Test_02"] = "1|0|1",
        ["GameInfo_player_Test_02"] = "Test_02_GameInfo0\nTest_02.code#9,8",
    };

    static RoomStep Walk(int actions) =>
        new() { roomId = "02", actions = [.. Enumerable.Range(0, actions).Select(_ => new TipAction { type = TipAction.Type.PassGame })] };

    [Test]
    public void Players_find_everything_that_they_have_saved()
    {
        foreach (var (key, text) in written) Saves.SetText(key, text);
        Open([("01", ""), ("02", "<g id='lid'/><g id='lamp'/>"), ("items", "<g id='item0' name='moon-key'/><g id='item1' name='ruby'/>")],
            () => [], () => [Walk(1), Walk(3)]);

        Assert.Multiple(() =>
        {
            Assert.That((Find<SceneObject>("lid").Visible, Find<SceneObject>("lamp").Rotation), Is.EqualTo((false, 90f)), "steps");
            Assert.That(Game.CurRoomSteps.Select(step => step.TipIndex), Is.EqualTo(new[] { 0, 2 }), "walkthrough");
            Assert.That(Inventory.instance.Items.Where(item => item.id >= 0).Select(item => (item.id, item.curNum)),
                Is.EqualTo(new[] { (Apple, 2), (Key, 1) }), "items");
            Assert.That((GameInfo.instance.checkGameInfo("Test_02_GameInfo0", false), GameInfo.instance.GetInfoValue("Test_02.code")),
                Is.EqualTo((true, "9,8")), "clues");

            Assert.That((Player.TipNum, Player.allStarCount, Player.curChap, Player.hasRate, Player.isBgMusicOn, Player.isSoundOn),
                Is.EqualTo((17, 2, 3, true, false, false)), "what belongs to the player");
            Assert.That((TipsGetData.GetIsHave(8), TipsGetData.Count), Is.EqualTo((true, 1)), "free hints");
            var chapter = OneGameInfoControl.instance.oneGame;
            Assert.That((Player.curLevel, Player.maxLevel, Player.isT, Player.isT1, Player.isT2, chapter.movieShow, chapter.starCount),
                Is.EqualTo((1, 4, true, true, true, true, 2)), "progress");
            Assert.That(Enumerable.Range(0, 4).Select(StarData.GetIsHave), Is.EqualTo(new[] { true, false, true, false }), "stars");
        });
    }
}
