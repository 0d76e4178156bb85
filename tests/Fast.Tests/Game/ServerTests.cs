using System.Text.RegularExpressions;
using static Latchlight.TipAction.Type;

namespace Latchlight.Tests;

/// <summary>What the game reports to a server, and what the server's answers can do.</summary>
public class ServerTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        protected override void Init() { }
    }

    sealed class Test_01_0 : RoomPart
    {
        ClickButton GetMc0, GetMc1;

        protected override void Init()
        {
            Press(0, GetMc0);
            Press(1, GetMc1);
        }
    }

    sealed class Test_02 : RoomPart
    {
        protected override void Init() { }
    }

    HeardServer server = null!;

    static JsonManagerEvent Reports => JsonManagerEvent.instance;

    [SetUp]
    public void Open()
    {
        server = new();
        Open([("01", "<g id='Goto0' hit='0 200 99 99'/>"), ("01_0", "<g id='GetMc0' hit='0 200 99 99'/><g id='GetMc1' hit='200 200 99 99'/>"), ("02", ""),
            ("items", "")],
            () => [new() { roomId = "01_0", stepName = "拾取", actions = [new() { type = Click, clickTarget = "GetMc0" }, new() { type = Click, clickTarget = "GetMc1" }] }], () => []);
        QVDailyManager.instance.dailyShowOver(); // otherwise the daily hints cover the level
        Server.instance.Address = server.Address;
        OpenLevel();
        Settle();
    }

    [TearDown]
    public void Close() => server.Dispose();

    /// <summary>Lets pictures pass until something has arrived.</summary>
    void Await(Func<bool> isThere)
    {
        for (int i = 0; i < 5000 && !isThere(); i++)
        {
            Wait(Clock.Frame);
            Thread.Sleep(1);
        }
        Assert.That(isThere());
    }

    [Test]
    public void The_server_hears_how_a_level_was_played()
    {
        Press("Goto0");
        Wait(12);
        Press("GetMc0");
        GameRun.instance.IsAway = true;
        Wait(600);
        GameRun.instance.IsAway = false;
        Press("GetMc1");
        Player.useTip(3, new() { tipIndex = 1, tipRoomName = "01_0" }, "拾取", 0);
        GetHintsMc.showGetNum(null, 2, DataType.hide);
        Game.KeepWin();
        Wait(6);
        Game.NextLevel();
        Await(() => server.Heard.Count == 2);

        string me = Reports.loginData!.UsersIndex;
        Assert.That(me, Does.Match(@"^brenvik_20\d{12}_\d{3}$"));
        var level = server.Heard.Single(heard => heard.Way == "POST /appconfig/Velmo/LevelLog/");
        var steps = server.Heard.Single(heard => heard.Way == $"POST /UserStepJson/velmo/?jsonfile={me}_01_1");
        Assert.That(new[] { level.Type, steps.Type }, Is.All.EqualTo("application/json;charset=utf-8"));
        Assert.That(Timeless(level.Text).Split(",\"Device\"")[0], Is.EqualTo($$$"""
            {"JsonVer":"101","UsersIndex":"{{{me}}}","AppCode":"com.quorvel.lanternhush","AppVer":"{{{GameConfig.AppVer}}}","UserType":"AN","UserStaus":0,"UserLevel":"01_1","UserCurrentHints":4,"UserGetHints":7,"UserUsedHint":3,"UserFee":0,"UserFeeTime":0,"InterstitialTime":0,"RewardedTime":0,"VideoTime":0,"LevelDuration":_,"UserStars":0,"UserGetStar":0,"HintsGet":{"AllHints":2,"GetList":[{"GetType":"hide","Hint":2}]},"HintsConsume":{"AllConsume":3,"ConsumeList":[{"ConsumeType":"game","Hint":3}]},"HintsBuy":{"AllBuy":0,"AllHint":0,"BuyList":[]},"AdShow":[],"AdClick":[],"AdShowLevel":[],"AdClickLevel":[]
            """));
        Assert.That(Timeless(steps.Text), Is.EqualTo($$$"""
            {"appcode":"com.quorvel.lanternhush","level":"01_1","gameName":"brenvik","levelName":"Test_01","name":"{{{me}}}","winIndex":0,"totalTime":_,"totalClick":1,"totalHintsNum":3,"AppVer":"{{{GameConfig.AppVer}}}","useHintsData":[{"stepid":0,"isgame":true,"info":"01_0#1#\u62FE\u53D6","usenum":3}],"getHintsData":[{"id":"","type":"hide","getnum":2}],"stepData":[{"id":0,"info":"01_0#\u62FE\u53D6","isgame":false,"time":_,"click":1,"path":[{"id":"0","info":"Test_01","time":_},{"id":"01_0","info":"01_0","time":_},{"id":"01_0","info":"01_0","time":_}],"recodeIndex":[0,1]}],"hasFinish":true,"hasPost":false}
            """));
        int inCloseUp = JsonManager.Read<PlayData>(steps.Text)!.stepData[0].path[1].time, inLevel = JsonManager.Read<Jsonlevel>(level.Text)!.LevelDuration;
        Assert.That((inCloseUp, inLevel >= 12, inLevel < 60), Is.EqualTo((12, true, true)), "nobody played while the window was away");
        Assert.That(Saves.Keys, Has.None.Contains("Test_01"));
    }

    static string Timeless(string report) => Regex.Replace(report, @"(?<=([tT]ime|LevelDuration)"":)\d+(?=,""(total|click|User)|})", "_");

    [Test]
    public void An_action_that_comes_before_its_turn_is_not_reported()
    {
        Press("Goto0");
        Press("GetMc1");
        Game.NextLevel();
        Await(() => server.Heard.Count == 2);
        Assert.That(JsonManager.Read<PlayData>(server.Heard.Single(heard => heard.Way.Contains("UserStep")).Text)!.stepData, Is.Empty);
    }

    [Test]
    public void Reports_include_views_that_open_by_themselves()
    {
        RoomManager.instance.GoTo(RoomManager.instance.GetRoomPartById("01_0")!);
        Settle();
        Press("GetMc0");
        Game.NextLevel();
        Await(() => server.Heard.Count == 2);
        var steps = JsonManager.Read<PlayData>(server.Heard.Single(heard => heard.Way.Contains("UserStep")).Text)!;
        Assert.That(steps.stepData.Single().path.Select(view => view.id), Is.EqualTo(new[] { "0", "01_0" }));
    }

    [Test]
    public void The_report_of_a_level_continues_after_a_break_and_a_restart_empties_it([Values] bool isNewStart)
    {
        Press("Goto0");
        Press("GetMc0");
        Player.useTip(1, null, "", 0);
        Wait(20);
        if (isNewStart) Player.replayTheLvl();
        Wait(6);
        OpenLevel();
        Settle();
        Game.NextLevel();
        Await(() => server.Heard.Count == 2);
        var level = JsonManager.Read<Jsonlevel>(server.Heard.Single(heard => heard.Way.Contains("LevelLog")).Text)!;
        var steps = JsonManager.Read<PlayData>(server.Heard.Single(heard => heard.Way.Contains("UserStep")).Text)!;
        int isKept = isNewStart ? 0 : 1;
        Assert.That((level.LevelDuration < 20, level.HintsConsume.AllConsume, steps.totalHintsNum, steps.stepData.Count),
            Is.EqualTo((isNewStart, isKept, isKept, isKept)));
    }

    [Test]
    public void Nothing_waits_for_a_slow_answer_and_it_still_counts()
    {
        var answer = new TaskCompletionSource();
        (server.IsReady, server.Reply) = (answer.Task, """{"UserStaus":4,"RewardVideo":{},"Action":{"UserCurrentHints":2}}""");
        Game.NextLevel();
        Await(() => server.Heard.Count == 2);
        Settle();
        Assert.That((Views.CurrentRoomName, Game.allCanClick, Player.TipNum), Is.EqualTo(("Test_02", true, QVData.StartTipsNum)));
        answer.SetResult();
        Await(() => Player.TipNum == QVData.StartTipsNum + 2);
        Assert.That((JsonDataRecode.instance.UserStaus, JsonDataRecode.instance.UserGetHints), Is.EqualTo((4, QVData.StartTipsNum)));
    }

    [Test]
    public void Chapters_that_a_reply_has_opened_stay_open()
    {
        foreach (int opened in (int[])[2, 1]) JsonDataRecode.instance.CheckloginOpen(opened); // 2 means all
        Assert.That(JsonDataRecode.instance.HasAllChapters);
    }

    [Test]
    public void A_reply_that_makes_no_sense_changes_nothing()
    {
        static string Good(int status) => $$"""{"UserStaus":{{status}},"RewardVideo":{},"DailyHint":{},"DateStamp":"soon"}""";
        int last = 0;
        foreach (var (status, reply, isGood) in ((int, string?, bool)[])[(500, Good(1), false), (200, Good(2), true), (200, null, false), (200, Good(3), true), (200, "<html>", false), (200, Good(4), true),
            (200, """{"UserStaus":5}""", false), (200, Good(6), true), (200, Good(7) + new string(' ', 5_000_000), false), (200, Good(8), true), (404, "", false), (200, Good(9), true), (307, "", false)])
        {
            (server.Status, server.Reply) = (status, reply);
            Reports.init();
            Await(() => Reports.hasConn == isGood);
            if (isGood) last = JsonManager.Read<LoginGetData>(reply!)!.UserStaus;
            Assert.That(JsonDataRecode.instance.UserStaus, Is.EqualTo(last));
        }
        Assert.That(server.Heard.Select(heard => heard.Way), Has.None.Contains("elsewhere"), "reports go nowhere else");
    }
}
