using System.Diagnostics;
using SkiaSharp;

namespace Monkey;

/// <summary>Plays game after game. If one goes wrong, plays it again with fewer and fewer deeds, and saves the shortest list in a file.</summary>
sealed class Hunt(string where, string folder)
{
    const int SeenOnce = 20; // in this many games
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2), hanging = TimeSpan.FromMinutes(2);

    readonly HashSet<string> known = [];
    int games, deeds, panes;
    double seconds, slowest, slowestDrawing;
    List<Deed> now = []; // the deeds of the game that is being played

    /// <returns>True if nothing went wrong.</returns>
    public bool Go(int seed, TimeSpan time)
    {
        Directory.CreateDirectory(folder);
        int faults = 0, last = -1;
        using var guard = new Timer(_ =>
        {
            if (deeds == last) End(seed);
            last = deeds;
        }, null, hanging, hanging);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < time; seed++)
        {
            IEnumerable<Deed> Deeds(Play play) => where == Play.Menus ? new Whim(play, seed).Menus() : new Whim(play, seed).Level();
            if (Try(seed, Deeds, isSeen: seed % SeenOnce == 0) is not { } fault) continue;
            var shortest = known.Add(fault.Kind) ? Shorten(seed, now, ref fault) : [];
            if (fault is { IsSlow: true, IsOnce: true } && known.Remove(fault.Kind)) continue;
            faults++;
            if (shortest.Count > 0) Keep(seed, shortest, fault);
        }
        Console.WriteLine($"{where}: {games} games, {deeds} deeds, {seconds / 3600:0.0} hours of game time, "
            + $"slowest moment {slowest * 1000:0} ms, slowest picture {slowestDrawing * 1000:0} ms, "
            + $"at most {panes} panes, {GC.GetTotalMemory(true) >> 20} MB, {faults} faults of {known.Count} kinds");
        return faults == 0;
    }

    void Keep(int seed, IReadOnlyCollection<Deed> all, Fault fault)
    {
        string[] text = fault.Message.Split('\n');
        File.WriteAllLines(Path.Combine(folder, $"{where}-{seed}.txt"),
        [
            $"# {where}, seed {seed}",
            .. text.Select(line => "# " + line),
            $"seed {seed}{(fault.IsOnce && seed % SeenOnce == 0 ? " 1" : "")}",
            .. all.Select(deed => deed.ToString()),
        ]);
        Console.WriteLine($"{where}, seed {seed}, {all.Count} deeds: {text[0]}{(fault.IsOnce ? " (it didn't happen again)" : "")}");
    }

    // Nothing else ends a game that hangs.
    void End(int seed)
    {
        Keep(seed, [.. now], new("the game hangs at the last deed"));
        Environment.Exit(1);
    }

    Fault? Try(int seed, Func<Play, IEnumerable<Deed>> next, bool isSeen = false, Action<Play, Deed>? before = null, Action? failed = null)
    {
        games++;
        now = [];
        Play? play = null;
        try
        {
            play = new Play(where, seed, isSeen);
            foreach (var deed in next(play))
            {
                now.Add(deed);
                before?.Invoke(play, deed);
                play.Do(deed);
                deeds++;
            }
            return null;
        }
        catch (Exception e)
        {
            if (play != null) failed?.Invoke();
            return e as Fault ?? Fault.Of(e);
        }
        finally
        {
            seconds += play?.Seconds ?? 0;
            slowest = Math.Max(slowest, play?.SlowestMoment ?? 0);
            slowestDrawing = Math.Max(slowestDrawing, play?.SlowestDrawing ?? 0);
            panes = Math.Max(panes, play?.MostPanes ?? 0);
            play?.Dispose();
        }
    }

    /// <summary>Leaves out as many deeds as possible while the same thing still goes wrong: halves at first, single deeds at last.</summary>
    List<Deed> Shorten(int seed, List<Deed> all, ref Fault fault)
    {
        var watch = Stopwatch.StartNew();
        if (Try(seed, _ => all) is not { } again || again.Kind != fault.Kind)
        {
            fault.IsOnce = true;
            return all;
        }
        for (int size = all.Count / 2, before = 0; size > 0; size = size > 1 ? (size + 1) / 2 : before == all.Count ? 0 : 1)
        {
            before = all.Count;
            for (int start = all.Count - size; start > -size && watch.Elapsed < patience; start -= size)
            {
                List<Deed> fewer = [.. all[..Math.Max(start, 0)], .. all[Math.Min(start + size, all.Count)..]];
                if (fewer.Count == all.Count || Try(seed, _ => fewer) is not { } same || same.Kind != fault.Kind) continue;
                (all, fault) = (fewer, same);
            }
        }
        for (int i = 0; i < all.Count; i++)
            foreach (var simpler in all[i].Simpler())
            {
                List<Deed> other = [.. all[..i], simpler, .. all[(i + 1)..]];
                if (watch.Elapsed > patience || Try(seed, _ => other) is not { } same || same.Kind != fault.Kind) continue;
                (all, fault) = (other, same);
                i--;
                break;
            }
        return all;
    }

    /// <summary>Prints what happens at each deed. Saves two pictures beside the list: before the last deed, and at the end.</summary>
    /// <returns>True if nothing went wrong.</returns>
    public static bool Replay(string where, string file)
    {
        var hunt = new Hunt(where, "");
        var all = File.ReadLines(file).Select(Deed.Read).OfType<Deed>().ToList();
        float[] start = all[0].Numbers; // the seed, and a 1 if the game's pictures are painted
        all.RemoveAt(0);
        var fault = hunt.Try((int)start[0], _ => all, isSeen: start.Length > 1, failed: () => Save(file + ".end.png"), before: (play, deed) =>
        {
            string? place = GameManager.instance?.Views.CurrentRoomPart?.id ?? LevelChanger.instance.Current?.GetType().Name;
            Console.WriteLine($"{play.Seconds,8:0.00}  {QVData.instance.TipNum,3} hints  {Play.Done,2} done  {place,-8} {deed}");
            if (deed == all[^1]) Save(file + ".before.png");
        });
        Console.WriteLine(fault?.Message ?? "Nothing went wrong.");
        return fault == null;
    }

    /// <summary>Saves a picture of the window.</summary>
    static void Save(string file)
    {
        var frame = new Art.Frame(Screen.Width, Screen.Height);
        new Compositor(Screen.instance).Draw(frame);
        using var image = frame.AsImage();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, data.ToArray());
    }
}
