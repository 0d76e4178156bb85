namespace Latchlight;

/// <summary>What is fixed when the game is built.</summary>
public static class GameConfig
{
    public const string JsonVer = "101", AppName = "brenvik", AppCode = "com.quorvel.lanternhush", UserType = "AN";

    /// <summary>The kinds of films: between levels; for a hint; between levels and for a hint.</summary>
    public const string IAd_ID = "interstitial", IMov_ID = "rewarded", IIMov_ID = "rewarded-interstitial";

    static readonly string? test = Environment.GetEnvironmentVariable("LATCHLIGHT_TEST");

    /// <summary>Tools for those who test, in a corner of the title: LATCHLIGHT_TEST=1.</summary>
    public static bool isBaseTest { get; } = test is "1" or "films";

    /// <summary>And films that are none, ten times as often: LATCHLIGHT_TEST=films.</summary>
    public static bool isTestAd { get; } = test == "films";

    /// <summary>The server that hears what is played and configures the game, such as "https://play.example". None by default.</summary>
    public static string Server { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_SERVER") ?? "";

    /// <summary>Where games have their pages, such as "market://details?id=". The id of a game is put behind it. None by default.</summary>
    public static string Shop { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_SHOP") ?? "";

    public static string AppVer { get; } = typeof(GameConfig).Assembly.GetName().Version!.ToString(3);
}
