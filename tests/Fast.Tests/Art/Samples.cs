using System.Text;

namespace Art.Tests;

static class Samples
{
    /// <summary>The folder with the parts and the sample views, somewhere above the tests.</summary>
    public static readonly string Folder = Above(AppContext.BaseDirectory);

    public static readonly PartLibrary Parts = new(Path.Combine(Folder, "parts"));

    /// <summary>The sample views that use the library most widely.</summary>
    public static IEnumerable<string> Views => Directory.EnumerateFiles(Path.Combine(Folder, "samples"), "*.svg")
        .Select(file => Path.GetRelativePath(Folder, file)).Order();

    /// <summary>A view with this content.</summary>
    public static Stream View(string content) =>
        new MemoryStream(Encoding.UTF8.GetBytes($"<svg width=\"1280\" height=\"720\" palette=\"elmaq\">\n{content}</svg>"));

    public static View Read(string content, PartLibrary? parts = null) => new ViewReader(parts ?? Parts).Read(View(content), "test.svg");

    /// <summary>The refreshed picture of a stage.</summary>
    public static byte[] PixelsOf(Stage stage)
    {
        stage.Refresh();
        using var image = stage.Picture.AsImage();
        return image.PeekPixels().GetPixelSpan().ToArray();
    }

    static string Above(string folder)
    {
        while (!Directory.Exists(Path.Combine(folder, "content", "parts"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }
}
