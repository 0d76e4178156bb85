using System.Runtime.InteropServices;
using Art;
using SkiaSharp;

namespace Desktop;

/// <summary>Shows the player's last picture at the next start, while the real one is painted.</summary>
/// <remarks>The file holds width, height and plain pixels.
/// A compressed file would have to be unpacked, which takes as long as everything else before the first picture.</remarks>
static class LastPicture
{
    const int HeadBytes = 2 * sizeof(int), PixelBytes = 4, Bands = 8;

    static string Name => Path.Combine(Preferences.UserFolder, "last-picture");

    public static void Show(Frame frame)
    {
        var last = Read(frame);
        if (last == frame) return;
        using var surface = frame.Surface(frame.Area);
        surface.Canvas.Clear(Compositor.Dark);
        if (last == null) return;
        using var image = last.AsImage();
        Letterbox from = new(last.Width, last.Height), to = new(frame.Width, frame.Height);
        surface.Canvas.DrawImage(image, from.Area, to.Area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <returns>The given frame, if the picture has the same size; otherwise a frame of its own. Null if there is no complete picture.</returns>
    static Frame? Read(Frame frame)
    {
        if (!File.Exists(Name)) return null;
        try
        {
            using var file = File.OpenHandle(Name);
            var size = new int[2];
            RandomAccess.Read(file, MemoryMarshal.AsBytes(size.AsSpan()), 0);
            int width = size[0], height = size[1], rowBytes = width * PixelBytes;
            if (RandomAccess.GetLength(file) != HeadBytes + (long)rowBytes * height) return null;
            var picture = width == frame.Width && height == frame.Height ? frame : new Frame(width, height);
            Parallel.For(0, Bands, band => // in parallel, because most of the time goes into waiting for new memory
            {
                for (int y = height * band / Bands; y < height * (band + 1) / Bands; y++)
                    RandomAccess.Read(file, picture.Row(y, 0, width), HeadBytes + (long)rowBytes * y);
            });
            return picture;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or AggregateException)
        {
            return null;
        }
    }

    public static void Keep(Frame frame)
    {
        try
        {
            File.Delete(Name + ".jpg"); // where earlier versions saved it
            using var file = new BinaryWriter(new FileStream(Name, new FileStreamOptions
            {
                Mode = FileMode.Create,
                Access = FileAccess.Write,
                // All or nothing: a partial file would take the last space on a full disk.
                PreallocationSize = HeadBytes + (long)frame.Width * PixelBytes * frame.Height,
            }));
            file.Write(frame.Width);
            file.Write(frame.Height);
            for (int y = 0; y < frame.Height; y++) file.Write(frame.Row(y, 0, frame.Width));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The last picture can't be kept: {e.Message}");
        }
    }
}
