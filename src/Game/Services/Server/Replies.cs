namespace Latchlight;

// The server's replies, with the names that the server uses. Anything it leaves out is null or 0. Numbers that can't sensibly be negative are never below 0.

/// <summary>The reply to a login.</summary>
public sealed class LoginGetData
{
    public int UserStaus { get; set; }

    /// <summary>2 shows all chapters in the strip, for good.</summary>
    public int RateConfig { get; set; }

    public int RecoverHint { get; set; }

    /// <summary>With "Reward", films between levels can earn a hint.</summary>
    public string? LevelPassAd { get; set; }

    /// <summary>The date, a space, and the time.</summary>
    public string? DateStamp { get; set; }

    public RewardVideo? RewardVideo { get; set; }
    public MoreGamesShow? MoreGamesShow { get; set; }
    public DailyHint? DailyHint { get; set; }
    public CasinoHint? CasinoHint { get; set; }
}

/// <summary>The reply to the report of a level.</summary>
public sealed class LevelGetData
{
    public int UserStaus { get; set; }
    public int RecoverHint { get; set; }
    public string? LevelPassAd { get; set; }
    public RewardVideo? RewardVideo { get; set; }
    public ActionCallBack? Action { get; set; }
    public MoreGamesShow? MoreGamesShow { get; set; }
}

/// <summary>How often films can earn a hint.</summary>
public sealed class RewardVideo
{
    /// <summary>0 means never.</summary>
    public int OnOff { get; set; }

    /// <summary>How many films are left.</summary>
    public int VideoTime { get; set => field = Math.Max(0, value); }

    /// <summary>Seconds from one film to the next.</summary>
    public int IntervalSecond { get; set => field = Math.Max(0, value); }

    /// <summary>How many seconds the player has to decline a film between levels.</summary>
    public int CloseSecond { get; set => field = Math.Max(0, value); }
}

/// <summary>Other games that may be shown. They are saved, so their number and the length of their names are limited.</summary>
public sealed class MoreGamesShow
{
    const int MostGames = 100, LongestName = 100;

    public List<AdList>? AdList { get; set => field = value?.Take(MostGames).ToList(); }
    public BigAd? BigAd { get; set; }

    /// <returns>Null if the name can't be the name of a file.</returns>
    internal static string? Usable(string? name) => name?.Length <= LongestName && LocalFiles.IsPlain(name) ? name : null;
}

public sealed class AdList
{
    public string? Appcode { get; set => field = MoreGamesShow.Usable(value); }

    /// <summary>The beginning of the names of its pictures.</summary>
    public string? AppImg { get; set => field = MoreGamesShow.Usable(value); }

    public int MaxShows { get; set; } = 3;
}

public sealed class BigAd
{
    public string? Appcode { get; set => field = MoreGamesShow.Usable(value); }
    public string? AppImg { get; set => field = MoreGamesShow.Usable(value); }

    /// <summary>The picture for the options, or "More" if there is none.</summary>
    public string? MoreGamesImg { get; set => field = MoreGamesShow.Usable(value); }

    public int MaxShows { get; set; } = 3;
}

/// <summary>Free hints for each of seven days, for players who come back daily.</summary>
public sealed class DailyHint
{
    /// <summary>Less than 1 means that there are none.</summary>
    public int OnOff { get; set; }

    public List<HintPerday>? HintPerday { get; set; }
}

public sealed class HintPerday
{
    public int Hint { get; set => field = Math.Clamp(value, 0, QVData.MostTips); }

    /// <summary>The day of the round, from 1 to 7. It has nothing to do with the calendar.</summary>
    public int Weekday { get; set; }
}

public sealed class CasinoHint
{
    public int CasinoTime { get; set; }
    public int IntervalSecond { get; set; }
    public List<HintPer>? HintPer { get; set; }
}

public sealed class HintPer
{
    public int Hint { get; set; }
    public int Per { get; set; }
    public string? Type { get; set; }
}

/// <summary>Hints that the server gives at once.</summary>
public sealed class ActionCallBack
{
    public int UserCurrentHints { get; set => field = Math.Clamp(value, 0, QVData.MostTips); }
}
