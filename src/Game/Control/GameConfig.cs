namespace Latchlight;

/// <summary>What is fixed when the game is built.</summary>
public static class GameConfig
{
    public const string JsonVer = "101", AppName = "brenvik", AppCode = "com.quorvel.lanternhush", UserType = "AN";

    /// <summary>Shortcuts for those who test: all levels open, more hints, a clean start.</summary>
    public static bool isBaseTest { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_TEST") == "1";

    /// <summary>The server that hears what is played and configures the game, such as "https://play.example". None by default.</summary>
    public static string Server { get; } = Environment.GetEnvironmentVariable("LATCHLIGHT_SERVER") ?? "";

    public static string AppVer { get; } = typeof(GameConfig).Assembly.GetName().Version!.ToString(3);
}
