namespace Latchlight;

/// <summary>What the player owns and has chosen, in all chapters: hints, stars, sound, the current chapter and level. Every change is saved at once.</summary>
/// <remarks>What the player gains and pays is also shown and reported. That part of the class is with the level screen, in Control/QVData.Hints.cs.</remarks>
public sealed partial class QVData : DDOLSingleton<QVData>
{
    public const int StartTipsNum = 5, rateTipNum = 3, StarsForHint = 3;
    public const int MostTips = 999; // the counter has three digits
    const int levelSeg1 = 8; // the value of curLevelSeg after its first use

    // When to ask for a rating: levels won since the last request, requests in this run, and levels to win before the next request.
    int playTimes, curShowPopTimes, curLevelSeg = 5;

    static Preferences Store => Preferences.instance;

    public bool isBgMusicOn { get; private set; } = true;
    public bool isSoundOn { get; private set; } = true;

    /// <summary>True if the player has received the hints for a rating.</summary>
    public bool hasRate { get; private set; }

    /// <summary>The highest level reached in the current chapter.</summary>
    public int maxLevel { get; set; }

    /// <summary>The position of the current level in the chapter's list.</summary>
    public int curLevel { get; set; }

    /// <summary>True if the player has already won the current level.</summary>
    public bool PlaysAgain => curLevel < maxLevel;

    /// <summary>The scene name of the current level. The keys of its saves contain it.</summary>
    public string currentRoomName { get; private set; } = "";

    public int curChap { get; private set; }

    /// <summary>The chapter's levels in the order of play.</summary>
    public IReadOnlyList<LevelData> Levels { get; set; } = [];

    public LevelData Level => Levels[curLevel];

    /// <summary>True while the player tries a level that they haven't reached. The next level doesn't follow it.</summary>
    public bool isVisit { get; private set; }

    public int TipNum { get; private set => field = Math.Min(value, MostTips); }

    /// <summary>True once the guide through the first level of the current chapter is over, or was declined.</summary>
    public bool isT { get; set; }

    /// <summary>True once that guide has also explained the hidden star, or in Ambrel the first game.</summary>
    public bool isT1 { get; set; }

    /// <summary>True once it has explained the first mini-game.</summary>
    public bool isT2 { get; set; }

    /// <summary>Hidden stars that the player has found and not yet exchanged for hints.</summary>
    public int allStarCount { get; private set; }

    /// <summary>Reads the saved values, or begins with those of a new player.</summary>
    public void init()
    {
        if (Store.GetInt("Init", 0) == 0)
        {
            Store.SetInt("Init", 1);
            Store.SetInt("curChap", 0);
            SaveLocalData.SetBool("isSoundOn", isSoundOn);
            SaveLocalData.SetBool("isBgMusicOn", isBgMusicOn);
            Store.SetInt("allStarCount", 0);
            saveTipsNum(StartTipsNum);
        }
        curChap = Store.GetInt("curChap", 0);
        TipNum = Store.GetInt("TipNum", 0);
        allStarCount = Store.GetInt("allStarCount", 0);
        hasRate = SaveLocalData.GetBool("hasRate", false);
        isSoundOn = SaveLocalData.GetBool("isSoundOn", true);
        isBgMusicOn = SaveLocalData.GetBool("isBgMusicOn", true);
    }

    /// <summary>After a fault, returns to the last save. Half of a press may have been saved since: an item is used up, but its door still shut.</summary>
    internal void TakeBack()
    {
        Store.TakeBack();
        init();
        if (isVisit) return;
        OneGameInfoControl.instance.GetRoomData();
        setCurLvl(curLevel); // the next one, if the fault came after a win
    }

    // ---- switches

    /// <summary>Called when sound or music is switched on or off.</summary>
    public event Action? Switched;

    public void setBgMusic(bool needChange, bool v)
    {
        isBgMusicOn = needChange ? !isBgMusicOn : v;
        SaveLocalData.SetBool("isBgMusicOn", isBgMusicOn);
        Switched?.Invoke();
    }

    public void setSound(bool needChange, bool v)
    {
        isSoundOn = needChange ? !isSoundOn : v;
        SaveLocalData.SetBool("isSoundOn", isSoundOn);
        Switched?.Invoke();
    }

    public void SetChap(int id)
    {
        curChap = id;
        Store.SetInt("curChap", id);
    }

    /// <summary>Deletes everything. Only the tools for testers offer this.</summary>
    public void TestClearAll()
    {
        DropDownGet.instance.OnChangePart(0);
        Store.DeleteAll();
        (hasRate, isSoundOn, isBgMusicOn, playTimes, curShowPopTimes) = (false, true, true, 0, 0);
        OneGameInfoControl.instance.GetRoomData();
        init();
        Switched?.Invoke();
    }

    /// <summary>Opens all levels of the chapter and gives hints. Only the tools for testers offer this.</summary>
    public void AddresetTime()
    {
        OneGameInfoControl.instance.SaveMax(Levels.Count - 1);
        saveTipsNum(50);
    }

    // ---- hints

    /// <summary>True in the first level of a chapter until the player has finished its guide.</summary>
    public bool HintsAreFree => !isT && curLevel == 0;

    public void saveTipsNum(int num)
    {
        TipNum = num;
        Store.SetInt("TipNum", TipNum);
    }

    /// <summary>True if a free hint is hidden in the current level and the player hasn't found it.</summary>
    public bool GetLevelHintsCanHave() => TipsGetData.GetCanHave(curLevel);

    // ---- guides

    public void SaveisT() => OneGameInfoControl.instance.SaveT(isT = true);
    public void SaveisT1() => OneGameInfoControl.instance.SaveT1(isT1 = true);
    public void SaveisT2() => OneGameInfoControl.instance.SaveT2(isT2 = true);

    // ---- stars

    /// <summary>True while the player has not found the hidden star of the current level.</summary>
    public bool GetLevelStarIsHave() => !StarData.GetIsHave(curLevel);

    public void SaveStarCount() => Store.SetInt("allStarCount", allStarCount);

    /// <summary>Exchanges as many stars as possible for hints, three for each hint.</summary>
    /// <returns>The number of hints.</returns>
    public int ChangeStars()
    {
        int hints = allStarCount / StarsForHint;
        allStarCount -= hints * StarsForHint;
        if (hints > 0) SaveStarCount();
        return hints;
    }
}
