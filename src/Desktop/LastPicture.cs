using Art;
using SkiaSharp;

namespace Desktop;

/// <summary>What the player saw last is shown at the next start, while the real thing is painted.</summary>
static class LastPicture
{
    const int Quality = 90;

    static Task<SKImage?>? ahead;

    static string Name => Path.Combine(Preferences.UserFolder, "last-picture.jpg");

    /// <summary>Reads the picture on another thread, while the window opens.</summary>
    public static void ReadAhead() => ahead = Task.Run(Read);

    static SKImage? Read()
    {
        using var image = File.Exists(Name) ? SKImage.FromEncodedData(Name) : null; // null as well if it is damaged
        return image?.ToRasterImage(true);
    }

    public static void Show(Frame frame)
    {
        using var surface = frame.Surface(frame.Area);
        surface.Canvas.Clear(Compositor.Dark);
        using var image = ahead != null ? ahead.Result : Read();
        ahead = null;
        if (image != null) surface.Canvas.DrawImage(image, new Letterbox(frame.Width, frame.Height).Area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    public static void Keep(Frame frame)
    {
        try
        {
            using var image = frame.AsImage();
            using var game = image.Subset(new Letterbox(frame.Width, frame.Height).Area);
            using var encoded = game.Encode(SKEncodedImageFormat.Jpeg, Quality);
            File.WriteAllBytes(Name, encoded.ToArray());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The last picture can't be kept: {e.Message}");
        }
    }
}
