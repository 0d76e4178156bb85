using Desktop;

namespace Speed;

/// <summary>What the measured processes do. They say on their output how far they are.</summary>
static class Started
{
    public const string Shown = "shown", Pictured = "The last picture is shown.", Begun = "The game has begun.";

    public static void EmptyWindow(Options options)
    {
        using var window = new GameWindow("Empty", options.Size);
        using (var surface = window.Frame.Surface(window.Frame.Area)) surface.Canvas.Clear(Compositor.Dark);
        window.Show([window.Frame.Area]);
        Console.WriteLine(Shown);
        Thread.Sleep(Timeout.Infinite);
    }

    /// <param name="isStill">Nothing moves in it.</param>
    public static void Game(Options options, bool isStill = false)
    {
        Log.Written += (_, line) =>
        {
            Console.WriteLine(line);
            if (isStill && line == Begun) Still();
        };
        using var play = new Play(options);
        play.Run();
    }

    static void Still()
    {
        foreach (var panel in Run.Current.Screen.Panes.OfType<Panel>())
            foreach (var clip in panel.Objects.OfType<Anim>())
                if (clip.Loops) clip.Active = false;
    }
}
