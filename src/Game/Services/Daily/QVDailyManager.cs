namespace Latchlight;

/// <summary>Free hints for those who come daily. Seven days make a round; whoever misses one begins anew.</summary>
public sealed partial class QVDailyManager : DDOLSingleton<QVDailyManager>
{
    public const int Days = 7;

    string curDateStr = "";

    static Preferences Store => Preferences.instance;

    /// <summary>Today's hints wait to be taken.</summary>
    public bool needShowDays { get; private set; }

    /// <summary>Which day of the round today is, from 0.</summary>
    public int dailyTimes { get; private set; }

    /// <summary>The hints of each day.</summary>
    public int[] hintPerday { get; } = [1, 1, 1, 1, 1, 1, 1];

    /// <param name="info">The date, a blank, and what else the server says of the time. One that makes no sense gives nothing today.</param>
    public void init(string? info, DailyHint? dailyHint)
    {
        curDateStr = info?.Split(' ')[0] ?? "";
        if (DateOf(curDateStr) is not { } today) return;
        var last = DateOf(Store.GetText("saveDateStr"));
        if (today == last) return;
        needShowDays = last == null; // the first time also where the server gives none
        if (JsonManagerEvent.Need(dailyHint).OnOff < 1) return;
        foreach (var day in dailyHint!.HintPerday ?? [])
            if (day is { Weekday: >= 1 and <= Days }) hintPerday[day.Weekday - 1] = day.Hint;
        dailyTimes = today.DayNumber - last?.DayNumber == 1 ? (Math.Max(0, Store.GetInt("dailyTimes")) + 1) % Days : 0;
        needShowDays = true;
    }

    /// <summary>The hints of the day were taken.</summary>
    public void dailyShowOver()
    {
        needShowDays = false;
        Store.SetText("saveDateStr", curDateStr);
        Store.SetInt("dailyTimes", dailyTimes);
    }

    static DateOnly? DateOf(string text) => DateOnly.TryParse(text, out var date) ? date : null;
}
