using System.Diagnostics;
using Latchlight;

namespace Speed;

/// <summary>Measures whole processes: how fast they start, and what they use at rest.</summary>
static class Processes
{
    const int Times = 7, Rests = 3, RestSeconds = 10;
    const string FullHd = "1920x1080", FourK = "3840x2160";

    public static void MeasureStart(Table table)
    {
        double opening = Steps.Opening();
        double empty = TimeUntil(Started.Shown, "window");
        table.Compare("Start to the first picture, beside an empty window", TimeUntil(Started.Pictured, "game"), empty, 1.3);
        table.Compare("Start to the living room, beside a window and its reopening", TimeUntil(Started.Begun, "game"), empty + opening, 1.9);
        const double fade = LevelChanger.FadeSeconds * 1000, most = 1.4;
        table.Compare("From a card to its room, beside the fade between them", Least("cards", most * fade), fade, most);
    }

    public static void MeasureRest(Table table)
    {
        table.Add("Nothing moves, of one core", AtRest("still", FullHd).Time, "%", .2);
        var (time, memory) = AtRest("game", FullHd);
        table.Add("Level 01 untouched, of one core", time, "%", 1);
        table.Add($"Memory with level 01 open at {FullHd}", memory, "MB", 350); // about 280, or 320 if the system has large pages to give
    }

    public static void MeasureMemory(Table table)
    {
        table.Add($"Memory with level 01 open at {FourK}", AtRest("game", FourK).Memory, "MB", 900);
        table.Add($"Memory after 50 levels at {FullHd}", AtRest("journey", FullHd, Started.Arrived).Memory, "MB", 1300);
    }

    /// <returns>Milliseconds from the start of the process. The best of several tries, because other programs may use the machine.</returns>
    static double TimeUntil(string line, string what) => Enumerable.Range(0, Times).Min(_ =>
    {
        var watch = Stopwatch.StartNew();
        using var process = Start(what, FullHd, line);
        double time = watch.Elapsed.TotalMilliseconds;
        End(process);
        return time;
    });

    /// <returns>The number that a process prints. The best of several tries; the first that is good enough ends them.</returns>
    public static double Least(string what, double enough)
    {
        double least = double.PositiveInfinity;
        for (int tries = 0; tries < 3 * Times && least > enough; tries++)
        {
            using var process = Begin(what);
            least = Math.Min(least, double.Parse(process.StandardOutput.ReadToEnd()));
        }
        return least;
    }

    static (double Time, double Memory) AtRest(string what, string size, string line = Started.Begun)
    {
        using var process = Start(what, size, line);
        while (Busy(process, 1) > 20) { } // its views are being painted
        Thread.Sleep(5000); // until memory is freed and the code has its final form
        double time = Enumerable.Range(0, Rests).Min(_ => Busy(process, RestSeconds)); // the best, because other programs may use the machine
        process.Refresh();
        double memory = process.WorkingSet64 / 1e6;
        End(process);
        return (time, memory);
    }

    /// <returns>How much of one core a process is using, in percent.</returns>
    static double Busy(Process process, int seconds)
    {
        process.Refresh();
        var before = process.TotalProcessorTime;
        Thread.Sleep(seconds * 1000);
        process.Refresh();
        return (process.TotalProcessorTime - before).TotalSeconds / seconds * 100;
    }

    /// <summary>Starts this program again and waits until it prints a line.</summary>
    static Process Start(string what, string size, string line)
    {
        var process = Begin(what, "Elmaq_01", "--size", size);
        while (process.StandardOutput.ReadLine() is { } said)
            if (said == line) return process;
        throw new InvalidOperationException($"'{what}' ended before it said '{line}'.");
    }

    static Process Begin(params string[] args)
    {
        var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, args) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.BeginErrorReadLine();
        return process;
    }

    static void End(Process process)
    {
        process.Kill();
        process.WaitForExit();
    }
}
