namespace Latchlight;

/// <summary>The hidden star of each level, in the record of the current chapter.</summary>
public static class StarData
{
    public const int InChapter = 50;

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
