namespace Engine;

/// <summary>One line for everything that went wrong or is worth knowing. Tests listen: a logged error fails the test that caused it.</summary>
public static class Log
{
    /// <summary>Called for each line, from any thread.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string line) => Written?.Invoke(LogLevel.Info, line);
    public static void Warning(string line) => Written?.Invoke(LogLevel.Warning, line);
    public static void Error(string line) => Written?.Invoke(LogLevel.Error, line);
}

public enum LogLevel { Info, Warning, Error }
