using Art;
using SkiaSharp;

namespace Latchlight;

/// <summary>The rooms as the strip of levels shows them: each is painted from its own drawing when it is first needed, and kept.</summary>
static class LevelPictures
{
    const int Width = 960, Quality = 90;

    static readonly SemaphoreSlim brush = new(1); // rooms that are painted all at once make the strip falter

    public static Photo Show(LevelFolder level, SKSize size, float corners)
    {
        string? kept = Preferences.instance.Folder is { } folder ? Path.Combine(folder, "rooms") : null;
        return new Photo(size, () => Task.Run(() => Find(level, kept))) { Layer = Layers.PopUp, Corners = corners };
    }

    static async Task<SKImage> Find(LevelFolder level, string? folder)
    {
        if (folder != null && Kept(level, folder) is { } kept) return kept;
        await brush.WaitAsync();
        try
        {
            SKImage? painted = null;
            await Painters.Run(() => painted = PaintOrLeave(level, folder));
            return painted!;
        }
        finally
        {
            brush.Release();
        }
    }

    // The name tells of which drawing it is: another version of the game paints another picture.
    static string NameOf(LevelFolder level) => $"{level.Scene}-{File.GetLastWriteTimeUtc(level.Drawings.FileOf(level.Room)).Ticks:x}.jpg";

    static SKImage? Kept(LevelFolder level, string folder) => SKImage.FromEncodedData(Path.Combine(folder, NameOf(level)))?.ToRasterImage(true);

    /// <summary>A mistake in a drawing leaves its card empty, and the others as they are.</summary>
    static SKImage PaintOrLeave(LevelFolder level, string? folder)
    {
        try
        {
            return Paint(level, folder);
        }
        catch (Exception e)
        {
            if (e is not IOException) Log.Error(e is ArtException ? e.Message : e.ToString()); // a drawing that is gone is missed when its level is opened
            return new Frame(1, 1).AsImage();
        }
    }

    static SKImage Paint(LevelFolder level, string? folder)
    {
        var view = level.Drawings.ReadOnce(level.Room);
        var stage = new Stage(view, Width / view.Width);
        stage.Refresh();
        var image = stage.Picture.AsImage();
        if (folder == null) return image;
        try
        {
            if (Directory.Exists(folder)) foreach (string old in Directory.GetFiles(folder, level.Scene + "-*")) File.Delete(old);
            using var encoded = image.Encode(SKEncodedImageFormat.Jpeg, Quality);
            LocalFiles.Write(Path.Combine(folder, NameOf(level)), encoded.ToArray());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture of {level.Scene} can't be kept: {e.Message}");
        }
        return image;
    }
}
