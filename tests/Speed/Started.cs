using Desktop;

namespace Speed;

/// <summary>What the measured processes do. They say on their output how far they are.</summary>
static class Started
{
    public const string Shown = "shown";

    public static void EmptyWindow(Options options)
    {
        using var window = new GameWindow("Empty", options.Size);
        using (var surface = window.Frame.Surface(window.Frame.Area)) surface.Canvas.Clear(Compositor.Dark);
        window.Show([window.Frame.Area]);
        Console.WriteLine(Shown);
        Thread.Sleep(Timeout.Infinite);
    }

    public static void Game(Options options)
    {
        Log.Written += (_, line) => Console.WriteLine(line);
        using var play = new Play(options);
        play.Run();
    }
}
