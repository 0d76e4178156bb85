using System.Text.Json;

namespace Latchlight;

// The server's replies, and what they change in the game.
public sealed partial class JsonManagerEvent
{
    /// <summary>The reply to the login if there is no server.</summary>
    static string OwnReply => $$"""
        {"DailyHint":{"OnOff":1,"HintPerday":[{"Weekday":1,"Hint":1},{"Weekday":2,"Hint":1},{"Weekday":3,"Hint":2},{"Weekday":4,"Hint":2},
        {"Weekday":5,"Hint":2},{"Weekday":6,"Hint":3},{"Weekday":7,"Hint":5}]},{{(GameConfig.isTestAd ? TestFilms : NoFilms)}},"RateConfig":2,"DateStamp":"{{DateTime.Now:yyyy-MM-dd}}"}
        """;

    const string NoFilms = "\"RewardVideo\":{}", TestFilms = """
        "RewardVideo":{"OnOff":1,"VideoTime":9,"IntervalSecond":300,"CloseSecond":3},"LevelPassAd":"Reward"
        """;

    /// <summary>True if the server has answered, and the answer made sense.</summary>
    public bool hasConn { get; private set; } = true;

    /// <summary>The last reply, as it came.</summary>
    public string logTxt { get; private set; } = "";

    void loginDataSendCallBack(bool isError, string info)
    {
        Take<LoginGetData>(isError, info, reply =>
        {
            JsonDataRecode.instance.CheckloginOpen(reply.RateConfig);
            updateMoreGame(reply.MoreGamesShow);
            QVDailyManager.instance.init(reply.DateStamp, reply.DailyHint);
            QVDailyManager.instance.updateJiliData(Need(reply.RewardVideo), reply.LevelPassAd);
            JsonDataRecode.instance.updateStatus(reply.UserStaus);
        });
        if (!hasConn) checkOldMoreGamesShow();
    }

    void levelDataSendCallBack(bool isError, string info) => Take<LevelGetData>(isError, info, reply =>
    {
        updateMoreGame(reply.MoreGamesShow);
        QVDailyManager.instance.updateJiliData(Need(reply.RewardVideo), reply.LevelPassAd);
        JsonDataRecode.instance.updateStatus(reply.UserStaus);
        if (reply.Action is { } gift) QVData.instance.addTip(gift.UserCurrentHints, true, "");
    });

    internal static T Need<T>(T? part) where T : class => part ?? throw new JsonException($"{typeof(T).Name} is missing.");

    /// <summary>If part of a reply makes no sense, the rest is ignored. What was applied before stays.</summary>
    void Take<T>(bool isError, string info, Action<T> apply) where T : class
    {
        (logTxt, hasConn) = (info, false);
        if (isError) return;
        try
        {
            if (JsonManager.Read<T>(info) is not { } reply) return;
            hasConn = true; // the code that applies the reply asks for this
            apply(reply);
        }
        catch (Exception e) // whatever a server says, the game must go on
        {
            hasConn = false;
            Log.Warning($"The server's reply can't be used: {e.Message}");
        }
    }
}
