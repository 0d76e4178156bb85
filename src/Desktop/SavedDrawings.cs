using System.Collections.Concurrent;
using System.Numerics;
using ArtException = Art.ArtException;

namespace Desktop;

/// <summary>Shows a drawing again as soon as its file is saved.
/// If the file has a mistake, the old drawing stays, and a small line in the corner says why.</summary>
sealed class SavedDrawings
{
    const int WritingTime = 100, AboveAll = 1000;

    static readonly string interfaceFolder = Content.File(Path.Combine("content", "interface"));

    readonly Screen screen;
    readonly ConcurrentQueue<string> saved = new();
    readonly List<FileSystemWatcher> watchers = []; // kept here, because unused watchers end
    string mistake = "", shown = "";
    Panel? line;

    /// <param name="wake">Called from another thread when it is time to <see cref="GoOn"/>.</param>
    /// <param name="begun">Ends as soon as there is time to watch.</param>
    public SavedDrawings(Screen screen, Action wake, Task begun)
    {
        this.screen = screen;
        if (!Path.Exists(Content.File(".git"))) return; // only developers change drawings
        begun.ContinueWith(_ => Watch()); // later, because it goes through hundreds of folders
        Log.Misdrawn += found =>
        {
            mistake = found.Message;
            wake();
        };

        void Watch()
        {
            foreach (string folder in (string[])["content", Path.Combine("src", "Chapters")])
            {
                var watcher = new FileSystemWatcher(Content.File(folder), "*.svg") { IncludeSubdirectories = true };
                watcher.Changed += Hear;
                watcher.Created += Hear;
                watcher.Renamed += Hear;
                watcher.EnableRaisingEvents = true;
                watchers.Add(watcher);
            }
        }

        void Hear(object sender, FileSystemEventArgs change) => Task.Delay(WritingTime).ContinueWith(_ =>
        {
            saved.Enqueue(change.FullPath);
            wake();
        });
    }

    public void GoOn()
    {
        if (!saved.IsEmpty)
        {
            var files = new HashSet<string>();
            while (saved.TryDequeue(out string? file)) files.Add(file);
            mistake = "";
            Renew(files);
        }
        if (mistake != shown) Say(shown = mistake);
    }

    void Renew(HashSet<string> files)
    {
        bool haveParts = files.Any(file => Path.GetDirectoryName(file) == Content.File(Path.Combine("content", "parts")));
        try
        {
            if (haveParts) Content.ReadPartsAnew();
        }
        catch (ArtException e)
        {
            Log.Error(e);
            return;
        }
        foreach (var panels in screen.Panes.OfType<Panel>().GroupBy(panel => panel.Drawings))
        {
            var drawings = panels.Key;
            if (!haveParts && !files.Any(file => Path.GetDirectoryName(file) == drawings.Folder)) continue;
            drawings.Forget();
            bool areAll = haveParts || files.Contains(drawings.FileOf("parts"));
            foreach (var panel in panels)
                if (areAll || files.Contains(panel.File)) panel.Renew();
        }
    }

    void Say(string text)
    {
        if (line == null)
        {
            line = new Panel(new Drawings(interfaceFolder), "fault", values: [("text", "")]) { Layer = AboveAll, IsGhost = true };
            line.Position = new Vector2(8, Screen.Height - line.Seen.Height - 4);
        }
        if (!screen.Panes.Contains(line)) screen.Add(line);
        line.Visible = text != "";
        line.Set("text", text.Replace(Content.Root + Path.DirectorySeparatorChar, ""));
    }
}
