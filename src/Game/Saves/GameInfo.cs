namespace Latchlight;

/// <summary>The level's notebook: the clues that the player has seen, and for some of them a value drawn for this player.</summary>
public sealed class GameInfo : DDOLSingleton<GameInfo>
{
    const string Kind = "GameInfo";

    readonly LevelKey key = new(Kind);
    readonly List<(string Key, string? Value)> clues = [];

    public static string KeyOf(string scene) => LevelKey.Of(Kind, scene);

    /// <summary>Reads the notebook of a level.</summary>
    public void init(string curLevel)
    {
        clues.Clear();
        foreach (string entry in SaveLocalData.GetStringArray(key.Open(curLevel)))
            clues.Add(entry.IndexOf('#') is var cut && cut < 0 ? (entry, null) : (entry[..cut], entry[(cut + 1)..]));
    }

    public void addGameInfo(string info, string? value)
    {
        int at = clues.FindIndex(clue => clue.Key == info);
        if (at >= 0 && value == null) return;
        if (at < 0) clues.Add((info, value));
        else clues[at] = (info, value);
        Save();
    }

    public bool checkGameInfo(string info, bool needRemove)
    {
        bool isKnown = clues.Exists(clue => clue.Key == info);
        if (isKnown && needRemove) removeGameInfo(info);
        return isKnown;
    }

    /// <summary>The value saved with a clue, or null.</summary>
    public string? GetInfoValue(string gameInfo) => gameInfo == "" ? null : clues.Find(clue => clue.Key == gameInfo).Value?.Split('#')[0];

    public void removeGameInfo(string info)
    {
        if (clues.RemoveAll(clue => clue.Key == info) > 0) Save();
    }

    public void removeAllInfo()
    {
        clues.Clear();
        Save();
    }

    void Save()
    {
        if (key.Now is { } open) SaveLocalData.SetStringArray(open, clues.Select(clue => clue.Value == null ? clue.Key : $"{clue.Key}#{clue.Value}"));
    }
}
