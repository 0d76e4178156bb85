using System.Diagnostics;
using Desktop;
using Latchlight;

namespace Speed;

/// <summary>What the measured processes do. They print how far they are.</summary>
static class Started
{
    const int Journey = 50;
    const double Stay = 2; // long enough for its views to be painted

    public const string Shown = "shown", Arrived = "All levels were opened.", Pictured = "The last picture is shown.", Begun = "The game has begun.";

    public static void EmptyWindow(Options options)
    {
        using var window = new GameWindow("Empty", options.Size);
        using (var surface = window.Frame.Surface(window.Frame.Area)) surface.Canvas.Clear(Compositor.Dark);
        window.Show([window.Frame.Area]);
        Console.WriteLine(Shown);
        Thread.Sleep(Timeout.Infinite);
    }

    /// <param name="isStill">True if nothing moves in the game.</param>
    public static void Game(Options options, bool isStill = false)
    {
        Log.Written += (_, line) =>
        {
            Console.WriteLine(line);
            if (isStill && line == Begun) Still();
        };
        using var play = new Play(options);
        play.RunStrictly();
    }

    /// <summary>Opens one level after another, like a long evening.</summary>
    public static void Travel(Options options)
    {
        string[] levels = [.. LevelList.AllLevels.SelectMany(chapter => chapter).Select(level => level.LevelName)];
        int opened = 0;
        Log.Written += (_, line) =>
        {
            if (line == Begun) GoOn();
        };
        using var play = new Play(options);
        play.RunStrictly();

        void GoOn()
        {
            if (opened == Journey) Console.WriteLine(Arrived);
            else if (Opening.Level(levels[opened++ % levels.Length]))
            {
                var here = Stopwatch.StartNew(); // the game's own time runs faster while it loads
                Clock.instance.When(LevelChanger.instance, () => here.Elapsed.TotalSeconds > Stay, GoOn);
            }
        }
    }

    static void Still()
    {
        foreach (var panel in Screen.instance.Panes.OfType<Panel>())
            foreach (var clip in panel.Objects.OfType<Anim>())
                if (clip.Loops) clip.Visible = false;
    }
}
