namespace Latchlight;

// What the server answers. Names are the server's; what it leaves out is null or 0, and what must not be negative is never less than 0.

/// <summary>The answer to a login.</summary>
public sealed class LoginGetData
{
    public int UserStaus { get; set; }

    /// <summary>2 opens the full strip of chapters, for good.</summary>
    public int RateConfig { get; set; }

    public int RecoverHint { get; set; }

    /// <summary>"Reward": films between levels may earn a hint.</summary>
    public string? LevelPassAd { get; set; }

    /// <summary>The day, up to the first blank, and the time.</summary>
    public string? DateStamp { get; set; }

    public RewardVideo? RewardVideo { get; set; }
    public MoreGamesShow? MoreGamesShow { get; set; }
    public DailyHint? DailyHint { get; set; }
    public CasinoHint? CasinoHint { get; set; }
}

/// <summary>The answer to the report of a level.</summary>
public sealed class LevelGetData
{
    public int UserStaus { get; set; }
    public int RecoverHint { get; set; }
    public string? LevelPassAd { get; set; }
    public RewardVideo? RewardVideo { get; set; }
    public ActionCallBack? Action { get; set; }
    public MoreGamesShow? MoreGamesShow { get; set; }
}

/// <summary>How often a film may earn a hint.</summary>
public sealed class RewardVideo
{
    /// <summary>0: never.</summary>
    public int OnOff { get; set; }

    /// <summary>How many films are left.</summary>
    public int VideoTime { get; set => field = Math.Max(0, value); }

    /// <summary>From one to the next.</summary>
    public int IntervalSecond { get; set => field = Math.Max(0, value); }

    /// <summary>The time to say no to a film between levels.</summary>
    public int CloseSecond { get; set => field = Math.Max(0, value); }
}

/// <summary>Other games that may be shown. They are kept, but not at any length.</summary>
public sealed class MoreGamesShow
{
    const int MostGames = 100, LongestName = 100;

    public List<AdList>? AdList { get; set => field = value?.Take(MostGames).ToList(); }
    public BigAd? BigAd { get; set; }

    /// <returns>Null for a name that can't be a file's.</returns>
    internal static string? Usable(string? name) => name?.Length <= LongestName && LocalFiles.IsPlain(name) ? name : null;
}

public sealed class AdList
{
    public string? Appcode { get; set => field = MoreGamesShow.Usable(value); }

    /// <summary>How the names of its pictures begin.</summary>
    public string? AppImg { get; set => field = MoreGamesShow.Usable(value); }

    public int MaxShows { get; set; } = 3;
}

public sealed class BigAd
{
    public string? Appcode { get; set => field = MoreGamesShow.Usable(value); }
    public string? AppImg { get; set => field = MoreGamesShow.Usable(value); }

    /// <summary>The picture for the options; "More" if there is none.</summary>
    public string? MoreGamesImg { get; set => field = MoreGamesShow.Usable(value); }

    public int MaxShows { get; set; } = 3;
}

/// <summary>Free hints for each day of a week in which the player comes daily.</summary>
public sealed class DailyHint
{
    /// <summary>Less than 1: none.</summary>
    public int OnOff { get; set; }

    public List<HintPerday>? HintPerday { get; set; }
}

public sealed class HintPerday
{
    public int Hint { get; set => field = Math.Clamp(value, 0, QVData.MostTips); }

    /// <summary>From 1 to 7, whatever day it is in the calendar.</summary>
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
