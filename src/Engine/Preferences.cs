using System.Globalization;

namespace Engine;

/// <summary>
/// What the game remembers from one day to the next: numbers and texts by name. The frame loop calls <see cref="Commit"/>
/// before it draws, so that all changes of one frame are saved together or not at all. Only the game's thread may use it.
/// </summary>
public sealed class Preferences : IDisposable
{
    readonly SortedDictionary<string, string> entries;
    readonly Dictionary<string, string?> before = []; // what this frame has changed, as it was
    readonly PreferencesFolder? folder;
    bool changed, isFailing;

    /// <summary>Remembers in memory only, for tests.</summary>
    public Preferences() => entries = PreferencesText.Empty();

    /// <exception cref="NoSavesException">Another game uses this folder, or it can't be used at all.</exception>
    public Preferences(string folder)
    {
        this.folder = new PreferencesFolder(folder);
        entries = this.folder.Read();
    }

    public static Preferences instance => GameRun.instance.Preferences;

    /// <summary>The folder in which the user's programs keep their data, or the one that LATCHLIGHT_DATA names.</summary>
    public static string UserFolder
    {
        get
        {
            if (Environment.GetEnvironmentVariable("LATCHLIGHT_DATA") is { Length: > 0 } chosen) return Path.GetFullPath(chosen);
            string data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return Path.Combine(data, "Latchlight");
        }
    }

    /// <summary>Called with true when saving fails, and with false when it works again.</summary>
    public Action<bool>? Failing { get; set; }

    /// <summary>Null if nothing is saved.</summary>
    public string? Folder => folder?.Name;

    public int GetInt(string key, int otherwise = 0) =>
        entries.TryGetValue(key, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public float GetFloat(string key, float otherwise = 0) =>
        entries.TryGetValue(key, out string? text)
        && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public string GetText(string key, string otherwise = "") => entries.GetValueOrDefault(key, otherwise);

    public void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetFloat(string key, float value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));

    public void SetText(string key, string value)
    {
        if (entries.TryGetValue(key, out string? old) && old == value) return;
        before.TryAdd(key, old);
        entries[key] = value;
        changed = true;
    }

    public IEnumerable<string> Keys => entries.Keys;

    public bool Has(string key) => entries.ContainsKey(key);

    public void Delete(string key)
    {
        if (!entries.Remove(key, out string? old)) return;
        before.TryAdd(key, old);
        changed = true;
    }

    public void DeleteAll()
    {
        foreach (string key in entries.Keys.ToList()) Delete(key);
    }

    /// <summary>Takes back what has changed since the last <see cref="Commit"/>, because a fault came in between.</summary>
    public void TakeBack()
    {
        foreach (var (key, value) in before)
            if (value == null) entries.Remove(key);
            else entries[key] = value;
        before.Clear();
    }

    /// <summary>Saves what has changed since the last call. If that fails, the next call tries again.</summary>
    public void Commit()
    {
        before.Clear();
        if (!changed || folder == null) return;
        changed = !folder.Save(PreferencesText.Write(entries));
        if (changed != isFailing) Failing?.Invoke(isFailing = changed);
    }

    /// <summary>Saves, waits until everything is safely on the disk, and leaves the folder to the next game.</summary>
    public void Dispose()
    {
        Commit();
        folder?.Dispose();
    }
}
