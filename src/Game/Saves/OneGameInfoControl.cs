using System.Text.Json;
using System.Text.Json.Serialization;

namespace Latchlight;

/// <summary>The player's progress in a chapter.</summary>
public sealed class OneGameSaveInfo
{
    public int curLev { get; set; }
    public int maxLev { get; set; }

    /// <summary>What the chapter's guide has explained, see <see cref="QVData.isT"/> and the two after it.</summary>
    public bool isT { get; set; }
    public bool isT1 { get; set; }
    public bool isT2 { get; set; }

    public bool movieShow { get; set; }
    public int starCount { get; set; }

    /// <summary>True if the player has found the hidden star of each level, by the level's position in the list. It grows with the chapter.</summary>
    public bool[] startData { get; set; } = new bool[54];

    /// <summary>Data from a later version of the game. It is kept as it is.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Later { get; set; }
}

/// <summary>Keeps the record of the current chapter.</summary>
public sealed class OneGameInfoControl : DDOLSingleton<OneGameInfoControl>
{
    /// <summary>The chapter's name, which is also the key of its record.</summary>
    public string curRoom { get; set; } = Chapter.All[0].Name;

    /// <summary>The chapter that the player has opened.</summary>
    public Chapter Chapter => Chapter.All.First(chapter => chapter.Name == curRoom);

    public OneGameSaveInfo oneGame { get; private set; } = new();

    /// <summary>Reads the record of a chapter without opening it.</summary>
    public static OneGameSaveInfo? Read(string chapter)
    {
        if (Saves.Read(chapter, RecordForms.Default.OneGameSaveInfo) is not { } record) return null;
        int last = LevelList.LastOf(chapter);
        (record.curLev, record.maxLev) = (Math.Clamp(record.curLev, 0, last), Math.Clamp(record.maxLev, 0, last));
        return record;
    }

    /// <summary>Opens the chapter <see cref="curRoom"/>.</summary>
    public void GetRoomData()
    {
        if (Read(curRoom) is { } known) oneGame = known;
        else
        {
            bool isExplained = !Chapter.HasGuide;
            oneGame = new() { isT = isExplained, isT1 = isExplained, isT2 = isExplained };
            SaveJson();
        }
        var player = QVData.instance;
        (player.curLevel, player.maxLevel) = (oneGame.curLev, oneGame.maxLev);
        (player.isT, player.isT1, player.isT2) = (oneGame.isT, oneGame.isT1, oneGame.isT2);
    }

    public void SaveLev(int lev) => Change(() => (oneGame.curLev, oneGame.maxLev) = (lev, Math.Max(lev, oneGame.maxLev)));
    public void SaveMax(int lev) => Change(() => oneGame.maxLev = lev);
    public void SaveT(bool v) => Change(() => oneGame.isT = v);
    public void SaveT1(bool v) => Change(() => oneGame.isT1 = v);
    public void SaveT2(bool v) => Change(() => oneGame.isT2 = v);
    public void SaveMovie() => Change(() => oneGame.movieShow = true);

    public bool GetStar(int lev) => lev < oneGame.startData.Length && oneGame.startData[lev];

    public void SaveStar(int lev)
    {
        if (GetStar(lev)) return;
        var stars = oneGame.startData;
        Array.Resize(ref stars, Math.Max(stars.Length, lev + 1)); // the chapter may have grown
        stars[lev] = true;
        Change(() => (oneGame.startData, oneGame.starCount) = (stars, oneGame.starCount + 1));
    }

    public void SaveJson() => Preferences.instance.SetText(curRoom, JsonSerializer.Serialize(oneGame, RecordForms.Default.OneGameSaveInfo));

    void Change(Action change)
    {
        change();
        SaveJson();
    }
}
