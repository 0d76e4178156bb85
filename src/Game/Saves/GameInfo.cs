namespace Latchlight;

/// <summary>The level's notebook: the clues that the player has seen, and for some of them a value drawn for this player.</summary>
public sealed class GameInfo : DDOLSingleton<GameInfo>
{
    const string Prefix = "GameInfo_";

    readonly List<(string Key, string? Value)> clues = [];
    string key = "";

    public static string KeyOf(string scene) => $"{Prefix}{GameManager.userNamePinyin}_{scene}";

    /// <summary>Reads the notebook of a level.</summary>
    public void init(string curLevel)
    {
        key = KeyOf(curLevel);
        clues.Clear();
        foreach (string entry in SaveLocalData.GetStringArray(key))
            clues.Add(entry.IndexOf('#') is var cut && cut < 0 ? (entry, null) : (entry[..cut], entry[(cut + 1)..]));
    }

    /// <summary>The level is finished or restarts, so nothing more is saved for it.</summary>
    public void Forget(string scene)
    {
        if (key == KeyOf(scene)) key = "";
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
        if (key != "") SaveLocalData.SetStringArray(key, clues.Select(clue => clue.Value == null ? clue.Key : $"{clue.Key}#{clue.Value}"));
    }
}
