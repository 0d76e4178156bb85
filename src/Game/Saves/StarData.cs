namespace Latchlight;

/// <summary>The hidden star of each level, in the record of the current chapter.</summary>
public static class StarData
{
    /// <summary>The level hides a star. In Ambrel none does, nor one that is not reached by playing on.</summary>
    public static bool IsIn(int level) => OneGameInfoControl.instance.curRoom != "Ambrel" && LevelList.IsOnRoad(QVData.instance.Levels, level);

    /// <summary>The stars that were found in the chapter, of all that it hides: "3/53". Empty where it hides none.</summary>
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

/// <summary>Free hints that some levels hide. Each is found once, whatever the chapter.</summary>
public static class TipsGetData
{
    const string Key = "TipsGetData";
    const int Levels = 50;

    static readonly int[] canHaveLevel = [23, 8, 27, 43, 30];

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
