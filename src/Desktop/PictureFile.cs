using Latchlight;
using SkiaSharp;
using Frame = Art.Frame;

namespace Desktop;

/// <summary>Draws what a new player would see, without a window.</summary>
static class PictureFile
{
    const double Patience = 5; // seconds to wait for a movement that may never end

    /// <exception cref="Refusal">There is nothing to draw, or no place for the file.</exception>
    public static void Draw(Options options)
    {
        using var run = new GameRun(new Preferences());
        Server.instance.Address = null; // nobody is playing
        var beginning = new Beginning(options);
        while (!beginning.GoOn())
        {
            run.Advance(Clock.Frame);
            Thread.Sleep(1); // meanwhile its drawings are read
        }
        for (double passed = 0; passed < Patience && run.Clock.IsBusy; passed += Clock.Frame) run.Advance(Clock.Frame);

        var size = options.Size ?? new(Screen.Width, Screen.Height);
        var frame = new Frame(size.Width, size.Height);
        new Compositor(run.Screen).Draw(frame);
        using var image = frame.AsImage();
        using var encoded = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(options.Picture!);
        encoded.SaveTo(file);
    }
}
