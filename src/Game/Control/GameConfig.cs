namespace Latchlight;

/// <summary>Settings that don't change while the game runs.</summary>
public static class GameConfig
{
    public const string JsonVer = "101", AppName = "brenvik", AppCode = "com.quorvel.lanternhush", UserType = "AN";

    /// <summary>The kinds of films: between levels, for a hint, and between levels for a hint.</summary>
    public const string IAd_ID = "interstitial", IMov_ID = "rewarded", IIMov_ID = "rewarded-interstitial";

    static readonly string? test = Environment.GetEnvironmentVariable("LATCHLIGHT_TEST");

    /// <summary>LATCHLIGHT_TEST=1 shows tools for testers in a corner of the title.</summary>
    public static bool isBaseTest { get; } = test is "1" or "films";

    /// <summary>LATCHLIGHT_TEST=films also plays dummy films, ten times as often as real ones.</summary>
    public static bool isTestAd { get; } = test == "films";

    /// <summary>The server that receives reports and configures the game, such as "https://play.example". None by default.</summary>
    public static string Server { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_SERVER") ?? "";

    /// <summary>The address of a game's page in the shop, such as "market://details?id=", to which the game's id is added. None by default.</summary>
    public static string Shop { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_SHOP") ?? "";

    public static string AppVer { get; } = typeof(GameConfig).Assembly.GetName().Version!.ToString(3);
}
