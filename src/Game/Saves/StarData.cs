namespace Latchlight;

/// <summary>The hidden star of each level, saved in the record of the current chapter.</summary>
public static class StarData
{
    /// <summary>True if the level hides a star. Levels that nobody reaches by playing on hide none.</summary>
    public static bool IsIn(int level) => OneGameInfoControl.instance.Chapter.HidesStars && QVData.instance.Levels[level].IsOnRoad;

    /// <summary>How many stars the player has found in the chapter, out of all hidden there: "3/53". Empty if the chapter hides none.</summary>
    public static string Count
    {
        get
        {
            var levels = Enumerable.Range(0, QVData.instance.Levels.Count).Where(IsIn).ToList();
            return levels.Count == 0 ? "" : $"{levels.Count(GetIsHave)}/{levels.Count}";
        }
    }

    public static void Add(int curLevel) => OneGameInfoControl.instance.SaveStar(curLevel);
    public static bool GetIsHave(int curLevel) => OneGameInfoControl.instance.GetStar(curLevel);
}

/// <summary>Free hints that are hidden in some levels. The player can find each only once, in whatever chapter.</summary>
public static class TipsGetData
{
    const string Key = "TipsGetData";
    const int Levels = 50;

    // The position of each such level in its own chapter. All chapters share the saved list, so no two of them may have the same position.
    static readonly int[] canHaveLevel = [.. from levels in LevelList.AllLevels from place in levels.Index() where place.Item.HasFreeHint select place.Index];

    static bool[] Data => SaveLocalData.GetBoolArray(Key, false, Levels);

    public static int Count => Data.Count(isTaken => isTaken);
    public static bool GetIsHave(int curLevel) => curLevel < Levels && Data[curLevel];
    public static bool GetCanHave(int curLevel) => canHaveLevel.Contains(curLevel) && !GetIsHave(curLevel);

    public static void Add(int curLevel)
    {
        if (!GetCanHave(curLevel)) return;
        var data = Data;
        data[curLevel] = true;
        SaveLocalData.SetBoolArray(Key, data);
    }
}
