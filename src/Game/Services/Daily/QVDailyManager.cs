namespace Latchlight;

/// <summary>Free hints for players who come back daily. Seven days make a round. After a missed day, the round starts over.</summary>
public sealed partial class QVDailyManager : DDOLSingleton<QVDailyManager>
{
    public const int Days = 7;

    string curDateStr = "";

    static Preferences Store => Preferences.instance;

    /// <summary>True if the player has ever taken the hints of a day.</summary>
    public static bool HasGiven => Store.Has("saveDateStr");

    /// <summary>True if today's hints are waiting for the player.</summary>
    public bool needShowDays { get; private set; }

    /// <summary>Today's position in the round, from 0.</summary>
    public int dailyTimes { get; private set; }

    /// <summary>The number of hints for each day.</summary>
    public int[] hintPerday { get; } = [1, 1, 1, 1, 1, 1, 1];

    /// <param name="info">The date, a space, and anything else the server says about the time. If it makes no sense, there are no hints today.</param>
    public void init(string? info, DailyHint? dailyHint)
    {
        curDateStr = info?.Split(' ')[0] ?? "";
        if (DateOf(curDateStr) is not { } today) return;
        var last = DateOf(Store.GetText("saveDateStr"));
        if (today == last) return;
        needShowDays = last == null; // the first time, even if the server gives none
        if (JsonManagerEvent.Need(dailyHint).OnOff < 1) return;
        foreach (var day in dailyHint!.HintPerday ?? [])
            if (day is { Weekday: >= 1 and <= Days }) hintPerday[day.Weekday - 1] = day.Hint;
        dailyTimes = today.DayNumber - last?.DayNumber == 1 ? (Math.Max(0, Store.GetInt("dailyTimes")) + 1) % Days : 0;
        needShowDays = true;
    }

    /// <summary>Called when the player has taken the hints of the day.</summary>
    public void dailyShowOver()
    {
        needShowDays = false;
        Store.SetText("saveDateStr", curDateStr);
        Store.SetInt("dailyTimes", dailyTimes);
    }

    static DateOnly? DateOf(string text) => DateOnly.TryParse(text, out var date) ? date : null;
}
