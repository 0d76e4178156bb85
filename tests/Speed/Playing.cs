using System.Diagnostics;
using System.Numerics;
using Desktop;
using Latchlight;
using Latchlight.Workshop;
using SkiaSharp;

namespace Speed;

/// <summary>Measures what a player may feel: playing a level from its start to its exit, and a strip of cards that follows the finger.</summary>
sealed class Playing
{
    const int Tries = 5, // other programs may use the machine
        LongestFilm = 60;
    const double Smooth = 16; // milliseconds for a picture
    const double Most = 16; // times as long as copying a window of 3840x2160, which a slow machine can't do in that time

    static readonly Preferences saves = new(); // the chapter's film is shown only once

    readonly GameWindow window;
    readonly Stopwatch watch = new();
    readonly List<double> pictures = []; // how long each one took, in milliseconds
    Compositor? compositor;
    Ahead? ahead;

    Playing(SKSizeI size) => window = new("Speed", size);

    public static void Measure(Table table)
    {
        foreach (var size in (SKSizeI[])[new(1920, 1080), new(3840, 2160)])
        {
            var playing = new Playing(size);
            double copy = Steps.Copy(playing.window.Frame);
            foreach (var (what, play) in new (string, Action)[] { ("Elmaq_01 is played", playing.Level), ("the strip moves", playing.Strip) })
            {
                string name = $"Worst picture while {what} at {size.Width}x{size.Height}";
                double worst = playing.Worst(play);
                if (size.Width > 1920) table.Compare(name, worst, copy, Most);
                else table.Add(name, worst, "ms", Smooth);
            }
            playing.window.Dispose();
        }
    }

    /// <summary>The time of the slowest picture. All tries draw the same ones, and of each picture the fastest counts:
    /// what other programs do, or the garbage collector, delays another one each time.</summary>
    double Worst(Action play)
    {
        double[] least = [];
        for (int tries = 0; tries < Tries; tries++)
        {
            play();
            least = tries == 0 ? [.. pictures] : [.. least.Zip(pictures, Math.Min)];
        }
        return least.Max();
    }

    void Level()
    {
        using var player = new LevelPlayer("Elmaq_01");
        Begin(GameRun.instance);
        player.Passed = Draw;
        // A person takes a moment before a press. By then, closed views that have changed are painted again, and the picture need not share the cores.
        player.Pressed = _ => Paint(GameRun.instance, panel => !panel.IsShown && !panel.IsFinished(Scale));
        player.Play(Manner.Straight);
    }

    void Strip()
    {
        using var run = new GameRun(saves);
        Opening.Title();
        Begin(run);
        foreach (var button in (Vector2[])[new(244, 362), new(640, 400)])
        {
            run.Finger.Press(button);
            run.Finger.Release(button);
            Pass(run, 3);
        }
        for (int i = 0; i < LongestFilm && LevelChanger.instance.Current is not SelectLevelScene; i++) Pass(run, 1); // the chapter's film comes first
        if (LevelChanger.instance.Current is not SelectLevelScene) throw new InvalidOperationException("The strip of levels did not open.");
        Rest(run, 2);
        pictures.Clear();
        run.Finger.Press(new(1100, 400));
        for (int x = 1100; x > 100; x -= 20)
        {
            run.Finger.Move(new(x, 400));
            Advance(run);
        }
        run.Finger.Release(new(100, 400));
        for (int i = 0; i < 120; i++) Advance(run);
    }

    /// <summary>Paints everything that is there from the start.</summary>
    void Begin(GameRun run)
    {
        compositor = new Compositor(run.Screen);
        ahead = new Ahead(run.Screen, () => { });
        Rest(run, 2);
        pictures.Clear();
        watch.Restart();
    }

    void Rest(GameRun run, double seconds)
    {
        for (var rest = Stopwatch.StartNew(); rest.Elapsed.TotalSeconds < seconds; Thread.Sleep(1)) Advance(run);
    }

    /// <summary>Lets the game's time run as fast as its pictures can be drawn.</summary>
    void Pass(GameRun run, double seconds)
    {
        for (double end = run.Clock.Now + seconds; run.Clock.Now < end;) Advance(run);
    }

    void Advance(GameRun run)
    {
        watch.Restart();
        run.Advance(1 / 60.0);
        Draw(run);
    }

    void Draw(GameRun run)
    {
        ahead!.GoOn(Scale, run.IsCalm);
        window.Show(compositor!.Draw(window.Frame));
        pictures.Add(watch.Elapsed.TotalMilliseconds);
        Paint(run, panel => panel is { IsShown: true, IsAway: false } && (panel.IsBare || !panel.IsFinished(Scale)));
    }

    /// <summary>Lets painters finish what a person would give them time for, because here the game's time runs faster. None of this counts.</summary>
    void Paint(GameRun run, Func<Panel, bool> isUnfinished)
    {
        for (; run.Screen.Panes.OfType<Panel>().Any(isUnfinished); Thread.Sleep(1)) ahead!.GoOn(Scale, isCalm: true);
        watch.Restart();
    }

    float Scale => new Letterbox(window.Frame.Width, window.Frame.Height).Scale;
}
