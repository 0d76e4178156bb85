using System.Diagnostics;

namespace Speed;

/// <summary>Measures whole processes: how fast they start, what they use at rest.</summary>
static class Processes
{
    const int Times = 7, RestSeconds = 5;

    public static void Measure(Table table)
    {
        string data = Directory.CreateTempSubdirectory("speed").FullName;
        Environment.SetEnvironmentVariable("LATCHLIGHT_DATA", data);
        TimeUntil("The game has begun.", "game"); // leaves its last picture
        double empty = TimeUntil(Started.Shown, "window");
        table.Compare("Start to the first picture, beside an empty window", TimeUntil("The last picture is shown.", "game"), empty, 1.5);
        table.Compare("Start to the first room, beside an empty window", TimeUntil("The game has begun.", "game"), empty, 3);
        Rest(table, "1920x1080", 300, 1);
        Rest(table, "3840x2160", 900, null);
        Directory.Delete(data, recursive: true);
    }

    /// <returns>Milliseconds from the start of the process; the best of some tries, since others may use the machine.</returns>
    static double TimeUntil(string line, string what) => Enumerable.Range(0, Times).Min(_ =>
    {
        var watch = Stopwatch.StartNew();
        using var process = Start(line, what, "--size", "1920x1080");
        double time = watch.Elapsed.TotalMilliseconds;
        End(process);
        return time;
    });

    static void Rest(Table table, string size, double mostMemory, double? mostTime)
    {
        using var process = Start("The game has begun.", "game", "Elmaq_01", "--size", size);
        while (Busy(process, 1) > .2) { } // its views are being painted
        Thread.Sleep(2000); // and their scraps cleared away
        double busy = Busy(process, RestSeconds);
        if (mostTime is { } most) table.Add("Level 01 untouched, of one core", busy * 100, "%", most);
        table.Add($"Memory with level 01 open at {size}", process.WorkingSet64 / 1e6, "MB", mostMemory);
        End(process);
    }

    /// <returns>How much of one core a process uses now.</returns>
    static double Busy(Process process, int seconds)
    {
        process.Refresh();
        var before = process.TotalProcessorTime;
        Thread.Sleep(seconds * 1000);
        process.Refresh();
        return (process.TotalProcessorTime - before).TotalSeconds / seconds;
    }

    static Process Start(string line, params string[] words)
    {
        var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [.. Environment.GetCommandLineArgs()[0] is var own && own.EndsWith(".dll") && !Environment.ProcessPath!.EndsWith("Speed") ? [own] : Array.Empty<string>(), .. words]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        while (process.StandardOutput.ReadLine() is { } said)
            if (said == line) return process;
        throw new InvalidOperationException($"'{string.Join(' ', words)}' ended before it said '{line}'.");
    }

    static void End(Process process)
    {
        process.Kill();
        process.WaitForExit();
    }
}
