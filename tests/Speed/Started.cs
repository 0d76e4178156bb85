using System.Diagnostics;
using Desktop;
using Latchlight;

namespace Speed;

/// <summary>What the measured processes do. They print how far they are.</summary>
static class Started
{
    const int Journey = 50, Cards = 3;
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

    /// <summary>Chooses one card after another. Prints the milliseconds from the press to the room, for the level that opens fastest.</summary>
    public static void Choose()
    {
        double least = double.PositiveInfinity;
        Log.Written += (_, line) =>
        {
            if (line == Begun) Routine.Start(LevelChanger.instance, GoOn);
        };
        using var play = new Play(new Options(["Elmaq_01", "--size", "1920x1080"]));
        play.RunStrictly();
        Console.WriteLine(least);

        async Task GoOn(Routine routine)
        {
            QVData.instance.maxLevel = Cards;
            for (int level = 1; level <= Cards; level++)
            {
                LevelChanger.instance.FadeToScene("RoomSelect");
                await routine.Seconds(Stay);
                var watch = Stopwatch.StartNew();
                ((SelectLevelScene)LevelChanger.instance.Current!).playTheLevel(level);
                await routine.Until(() => GameManager.instance != null && !Beginning.IsLoading);
                least = Math.Min(least, watch.Elapsed.TotalMilliseconds);
            }
            Outside.instance.Leave();
        }
    }

    static void Still()
    {
        foreach (var panel in Screen.instance.Panes.OfType<Panel>())
            foreach (var clip in panel.Objects.OfType<Anim>())
                if (clip.Loops) clip.Visible = false;
    }
}
