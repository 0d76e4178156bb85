using System.Diagnostics;
using Desktop;
using Latchlight;
using SkiaSharp;
using Frame = Art.Frame;

namespace Speed;

/// <summary>Measures single pictures of level 01 in a window of 1920x1080. The clock is moved by hand.</summary>
sealed class Steps
{
    const double Picture = 1 / 60.0;
    const int Times = 25;
    const double Smooth = 16; // milliseconds for a picture

    readonly GameRun run = new(new Preferences());
    readonly GameWindow window = new("Speed", new SKSizeI(1920, 1080));
    readonly Compositor compositor;

    Steps() => compositor = new Compositor(run.Screen);

    public static void Measure(Table table, bool withClips)
    {
        var steps = new Steps();
        steps.Open(table);
        table.Add("Worst picture while they are painted", Processes.Least("painting", Smooth), "ms", Smooth);
        if (withClips) steps.Compare(table);
        LastPicture.Keep(steps.window.Frame); // for the processes that start next
        steps.run.Dispose();
        steps.window.Dispose();
    }

    /// <summary>Prints how long the slowest picture took while a process painted its first views.</summary>
    public static void Paint() => Console.WriteLine(new Steps().Open(new Table()));

    void Compare(Table table)
    {
        double copy = Copy(window.Frame);
        table.Compare("Worst step of a growing pop-up, beside copying a picture", Growing(), copy, 10);
        var (name, clip) = Clips();
        table.Compare($"Worst step of any clip ({name}), beside the same", clip, copy, 20);
    }

    /// <returns>How long the slowest picture took while the views behind the room were painted.</returns>
    double Open(Table table)
    {
        Content.Parts.Load();
        var watch = Stopwatch.StartNew();
        LevelFolder.Find("Elmaq_01")!.Drawings.ReadAll();
        table.Add("Level 01, parts read ahead: all views read", watch.Elapsed.TotalMilliseconds, "ms");
        var beginning = new Beginning(new Options(["Elmaq_01"]));
        while (!beginning.GoOn()) run.Advance(Clock.Frame);
        Draw();
        table.Add("  first room painted", watch.Elapsed.TotalMilliseconds, "ms");
        double worst = PaintAll();
        table.Add("  all painted", watch.Elapsed.TotalMilliseconds, "ms");
        return worst;
    }

    /// <summary>How long the first level takes to open once all its code runs at its best. Nobody can start faster than that.</summary>
    public static double Opening()
    {
        var frame = new Frame(1920, 1080);
        return Enumerable.Range(0, 7).Min(_ =>
        {
            var level = LevelFolder.Find("Elmaq_01")!;
            level.Drawings.Forget();
            var watch = Stopwatch.StartNew();
            level.Drawings.ReadAll();
            using var run = new GameRun(new Preferences());
            var beginning = new Beginning(new Options(["Elmaq_01"]));
            while (!beginning.GoOn()) run.Advance(Clock.Frame);
            new Compositor(run.Screen).Draw(frame);
            return watch.Elapsed.TotalMilliseconds;
        });
    }

    double PaintAll()
    {
        float scale = new Letterbox(window.Frame.Width, window.Frame.Height).Scale;
        var ahead = new Ahead(run.Screen, () => { });
        double worst = 0;
        while (RoomManager.instance.Parts.Any(part => !part.Panel.IsShown && !part.Panel.IsFinished(scale)))
        {
            ahead.GoOn(scale, isCalm: true);
            Thread.Sleep(1);
            run.Advance(Picture);
            worst = Math.Max(worst, Draw());
        }
        return worst;
    }

    /// <summary>How long it takes to copy a picture of this size.</summary>
    public static double Copy(Frame from)
    {
        var to = new Frame(from.Width, from.Height);
        return Enumerable.Range(0, 50).Min(_ =>
        {
            var watch = Stopwatch.StartNew();
            for (int y = 0; y < from.Height; y++) from.Row(y, 0, from.Width).CopyTo(to.Row(y, 0, to.Width));
            return watch.Elapsed.TotalMilliseconds;
        });
    }

    double Growing() => Worst(() =>
    {
        if (!RoomManager.instance.CurrentRoomPart!.IsRoom) RoomManager.instance.BackToPrevRoom();
        Rest();
        RoomManager.instance.ShowPop("0", false);
    });

    (string Name, double Time) Clips()
    {
        var rooms = RoomManager.instance;
        rooms.BackToMainRoom();
        var worst = ("", 0.0);
        foreach (var part in rooms.Parts)
        {
            foreach (var other in rooms.Parts) other.Panel.Visible = other == part;
            foreach (var clip in part.Panel.Objects.OfType<Anim>())
            {
                double time = Worst(() => clip.Play(0));
                if (time > worst.Item2) worst = ($"{part.id}/{clip.Name}", time);
            }
        }
        return worst;
    }

    /// <summary>The slowest step. Each step counts with its best time, because other programs may use the machine.</summary>
    double Worst(Action begin)
    {
        var best = new List<double>();
        for (int i = 0; i < Times; i++)
        {
            begin();
            Draw();
            for (int step = 0; run.Clock.NextChange == 0; step++)
            {
                run.Advance(Picture);
                double time = Draw();
                if (step == best.Count) best.Add(time);
                best[step] = Math.Min(best[step], time);
            }
        }
        return best.Max();
    }

    void Rest()
    {
        while (run.Clock.NextChange == 0) run.Advance(Picture);
    }

    double Draw()
    {
        var watch = Stopwatch.StartNew();
        window.Show(compositor.Draw(window.Frame));
        return watch.Elapsed.TotalMilliseconds;
    }
}
