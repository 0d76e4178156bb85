using System.Text.Json;

namespace Latchlight;

/// <summary>Shows the server's last reply.</summary>
public sealed class GetJsonShow : Window
{
    [FromDrawing] readonly InterfaceButton close = null!;

    public GetJsonShow(Scene scene) : base(scene, "data", ("text", "")) => close.onClick = Back;

    public void show()
    {
        Panel.Set("text", Read(JsonManagerEvent.instance.logTxt));
        Open();
    }

    static string Read(string reply)
    {
        try
        {
            return JsonManager.Read<LoginGetData>(reply) is { } data ? Tell(data) : "-";
        }
        catch (JsonException)
        {
            return reply;
        }
    }

    static string Tell(LoginGetData data) => string.Join('\n',
    [
        $"UsersIndex: {JsonManagerEvent.instance.loginData?.UsersIndex}",
        $"UserStaus: {data.UserStaus}   LevelPassAd: {data.LevelPassAd}",
        $"OnOff: {data.RewardVideo?.OnOff}   VideoTime: {data.RewardVideo?.VideoTime}   IntervalSecond: {data.RewardVideo?.IntervalSecond}   CloseSecond: {data.RewardVideo?.CloseSecond}",
        .. from day in data.DailyHint?.HintPerday ?? [] select $"Hint:{day.Hint}>>>>>Weekday:{day.Weekday}",
        $"Appcode: {data.MoreGamesShow?.BigAd?.Appcode}   MaxShows: {data.MoreGamesShow?.BigAd?.MaxShows}",
        .. from game in data.MoreGamesShow?.AdList ?? [] select $"Appcode:{game.Appcode}>>>>>AppImg:{game.AppImg}>>>>>MaxShows:{game.MaxShows}",
    ]);
}
