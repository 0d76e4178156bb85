using Art;
using SkiaSharp;

namespace Latchlight;

/// <summary>The pictures of the rooms in the strip of levels. Each is painted from the room's drawing when it is first needed, and then saved.</summary>
static class LevelPictures
{
    const int Width = 960, Quality = 90;

    static readonly SemaphoreSlim brush = new(1); // the strip would stutter if several rooms were painted at once

    public static Photo Show(LevelFolder level, SKSize size, float corners)
    {
        string? kept = Preferences.instance.Folder is { } folder ? Path.Combine(folder, "rooms") : null;
        return new Photo(size, () =>
        {
            var turn = brush.WaitAsync(); // not on the other thread, so that pictures are painted in the order in which they are needed
            return Task.Run(() => Find(level, kept, turn));
        }) { Layer = Layers.PopUp, Corners = corners };
    }

    static async Task<SKImage> Find(LevelFolder level, string? folder, Task turn)
    {
        try
        {
            if (folder != null && Kept(level, folder) is { } kept) return kept;
            await turn;
            SKImage? painted = null;
            await Painters.Run(() => painted = PaintOrLeave(level, folder));
            return painted!;
        }
        finally
        {
            _ = turn.ContinueWith(_ => brush.Release()); // a saved picture waits for no turn
        }
    }

    // The name contains the date of the drawing, because another version of the game paints another picture.
    static string NameOf(LevelFolder level) => $"{level.Scene}-{File.GetLastWriteTimeUtc(level.Drawings.FileOf(level.Room)).Ticks:x}.jpg";

    static SKImage? Kept(LevelFolder level, string folder) => SKImage.FromEncodedData(Path.Combine(folder, NameOf(level)))?.ToRasterImage(true);

    /// <summary>If a drawing contains a mistake, only its own card stays empty.</summary>
    static SKImage PaintOrLeave(LevelFolder level, string? folder)
    {
        try
        {
            return Paint(level, folder);
        }
        catch (Exception e)
        {
            if (e is not IOException) Log.Error(e); // a missing drawing is reported when its level is opened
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
            Log.Warning($"The picture of {level.Scene} can't be saved: {e.Message}");
        }
        return image;
    }
}
