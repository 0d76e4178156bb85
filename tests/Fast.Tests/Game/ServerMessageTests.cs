using System.Text.Json;

namespace Latchlight.Tests;

/// <summary>The format of what the game sends to the server and gets back.</summary>
public class ServerMessageTests
{
    [Test]
    public void Texts_and_members_are_written_the_way_the_server_reads_them()
    {
        var step = new StepData { id = -1, info = "01#拾取钥匙", path = [new() { id = "\"a\\b/c'<&+\t\u0001\u007f😀" }], recodeIndex = [0, 2] };
        Assert.That(JsonManager.Write(step), Is.EqualTo(
            """{"id":-1,"info":"01#\u62FE\u53D6\u94A5\u5319","isgame":false,"time":0,"click":0,"path":[{"id":"\"a\\b/c'<&+\t\u0001\u007F\uD83D\uDE00","info":"","time":0}],"recodeIndex":[0,2]}"""));
        Assert.That(JsonManager.Write(new MoreGamesShow { AdList = [new() { Appcode = "a" }] }), Is.EqualTo("""{"AdList":[{"Appcode":"a","AppImg":null,"MaxShows":3}],"BigAd":null}"""));
    }

    [Test]
    public void A_reply_is_read_completely_or_not_at_all()
    {
        var reply = JsonManager.Read<LoginGetData>("""{"userstaus":7,"New":[{}],"MoreGamesShow":{"AdList":[{"AppImg":"x"}]},"RewardVideo":{"VideoTime":-4,"CloseSecond":3}}""")!;
        Assert.That((reply.UserStaus, reply.MoreGamesShow!.AdList![0].MaxShows, reply.RewardVideo!.VideoTime, reply.RewardVideo.CloseSecond),
            Is.EqualTo((0, 3, 0, 3)));
        Assert.That((JsonManager.Read<LoginGetData>(""), JsonManager.Read<LoginGetData>("null")), Is.EqualTo(((LoginGetData?)null, (LoginGetData?)null)));
        foreach (string nonsense in (string[])["""{"UserStaus":"1"}""", """{"UserStaus":1.5}""", """{"UserStaus":null}""", """{"DailyHint":[]}""", "<html>", "{"])
            Assert.That(() => JsonManager.Read<LoginGetData>(nonsense), Throws.InstanceOf<JsonException>(), nonsense);
    }
}
