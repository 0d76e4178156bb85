using Art;

namespace Engine;

/// <summary>One line for everything that went wrong or is worth knowing. Tests listen: a logged error fails the test that caused it.</summary>
public static class Log
{
    /// <summary>Called for each line, from any thread.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Called for each mistake in a drawing, from any thread.</summary>
    public static event Action<ArtException>? Misdrawn;

    public static void Info(string line) => Written?.Invoke(LogLevel.Info, line);
    public static void Warning(string line) => Written?.Invoke(LogLevel.Warning, line);
    public static void Error(string line) => Written?.Invoke(LogLevel.Error, line);

    /// <summary>Adds the stack trace only if the error is unforeseen.</summary>
    public static void Error(Exception e)
    {
        Error(e is ArtException or IOException ? e.Message : e.ToString());
        if (e is ArtException mistake) Misdrawn?.Invoke(mistake);
    }
}

public enum LogLevel { Info, Warning, Error }
