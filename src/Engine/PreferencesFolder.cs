using System.Text;

namespace Engine;

/// <summary>Nothing can be saved in this folder.</summary>
/// <param name="isRunning">True if another game is using the folder.</param>
public sealed class NoSavesException(string message, bool isRunning) : IOException(message)
{
    public bool IsRunning => isRunning;
}

/// <summary>
/// The folder with the saved preferences. A new file replaces the old one in a single step, so a game that is killed leaves
/// one of them complete. That step doesn't wait for the disk, so a power failure may damage the file. Another thread
/// therefore writes a copy, and waits for the disk. The folder stays locked until this object is disposed or the process ends.
/// </summary>
sealed class PreferencesFolder : IDisposable
{
    static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);
    static readonly int[] inUse = [11, 35, unchecked((int)0x80070020)]; // the errors of Linux, macOS and Windows for a file that another program has locked

    readonly string current, copy;
    FileStream lockFile;
    Task copying = Task.CompletedTask;
    volatile byte[] newest = [];
    bool failing;

    public PreferencesFolder(string folder)
    {
        Name = folder;
        current = Path.Combine(folder, "preferences.txt");
        copy = Path.Combine(folder, "preferences.copy.txt");
        try
        {
            lockFile = Lock();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            bool isRunning = inUse.Contains(e.HResult);
            throw new NoSavesException(isRunning
                ? $"Latchlight is already running with the saved games in {folder}. Close it first, or set LATCHLIGHT_DATA to another folder."
                : $"The game can't be saved in {folder}: {e.Message}", isRunning);
        }
    }

    string LockPath => Path.Combine(Name, "preferences.lock");

    FileStream Lock()
    {
        Directory.CreateDirectory(Name);
        return new FileStream(LockPath, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    public string Name { get; }

    /// <summary>The saved preferences. If they are damaged, the last good copy. Empty if there is none.</summary>
    public SortedDictionary<string, string> Read()
    {
        foreach (string file in new[] { current, copy }.Where(File.Exists))
        {
            try
            {
                var entries = PreferencesText.Read(File.ReadAllText(file, Strict));
                if (file == copy) Log.Warning($"The game continues from the last good copy, {copy}.");
                return entries;
            }
            catch (Exception e) when (e is FormatException or DecoderFallbackException)
            {
                string aside = Enumerable.Range(1, int.MaxValue).Select(n => Path.ChangeExtension(file, $"damaged-{n}.txt")).First(name => !File.Exists(name));
                File.Move(file, aside);
                Log.Warning($"{file} is damaged ({e.Message}). It is now called {aside}.");
            }
        }
        return PreferencesText.Empty();
    }

    /// <summary>Returns false when the system refuses, for instance because the disk is full. The old file stays then.</summary>
    public bool Save(string text)
    {
        byte[] content = Strict.GetBytes(text);
        try
        {
            if (!File.Exists(LockPath) || !lockFile.CanWrite) // someone has deleted the folder
            {
                lockFile.Dispose();
                lockFile = Lock();
            }
            Replace(current, content, onDisk: false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!failing) Log.Error($"The game can't be saved: {e.Message}");
            failing = true;
            return false;
        }
        failing = false;
        newest = content;
        copying = copying.ContinueWith(_ => Copy(content), TaskScheduler.Default);
        return true;
    }

    void Copy(byte[] content)
    {
        if (content != newest) return;          // the disk is slower than the game: only the last save counts
        try
        {
            Replace(copy, content, onDisk: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no copy of the last save: {e.Message}");
        }
    }

    static void Replace(string path, byte[] content, bool onDisk)
    {
        string next = path + ".new";
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(onDisk);
        }
        File.Move(next, path, overwrite: true);
    }

    public void Dispose()
    {
        copying.Wait();
        lockFile.Dispose();
    }
}
