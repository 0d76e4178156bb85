namespace Latchlight;

// Which chapter and level are open, and what is saved for each.
public sealed partial class QVData
{
    /// <summary>Opens a chapter where the player left it.</summary>
    public void OpenChapter(int chapter)
    {
        (isVisit, Levels) = (false, LevelList.AllLevels[chapter]);
        OneGameInfoControl.instance.curRoom = LevelList.AllRoomName[chapter];
        OneGameInfoControl.instance.GetRoomData();
        SetChap(chapter);
        setCurLvl(curLevel);
    }

    /// <summary>Opens a single level. If the player hasn't reached it yet, or never will by playing on, the chapter's progress stays as it is.</summary>
    public void Visit(int chapter, string scene)
    {
        OpenChapter(chapter);
        var all = Levels.Concat(LevelList.Hidden.Where(hidden => hidden.LevelName.StartsWith(LevelList.AllRoomName[chapter]))).ToList();
        int level = all.FindIndex(one => one.LevelName == scene);
        if (level >= Levels.Count) Levels = all; // until the chapter is opened again
        if (level <= maxLevel && Levels[level].IsOnRoad) setCurLvl(level);
        else (isVisit, curLevel, currentRoomName) = (true, level, Levels[level].LevelName);
    }

    public void setCurLvl(int lvl)
    {
        if (lvl != curLevel || isVisit)
        {
            (curLevel, isVisit) = (lvl, false);
            OneGameInfoControl.instance.SaveLev(lvl);
            maxLevel = Math.Max(maxLevel, lvl);
        }
        if (lvl < Levels.Count) currentRoomName = Levels[lvl].LevelName;
    }

    public void nextLevel() => playTimes++;

    /// <summary>True if a key belongs to a level. It does if it contains the level's name: "RoomData_player_Birsk_3",
    /// or "Birsk_3_Boat", which the level saves itself. "Birsk_30" is another level.</summary>
    static bool IsOf(string level, string key)
    {
        int end = key.IndexOf(level, StringComparison.Ordinal) + level.Length;
        return end >= level.Length && (end == key.Length || !char.IsAsciiDigit(key[end]));
    }

    IEnumerable<string> SavesOf(int lvl) => Store.Keys.Where(key => IsOf(Levels[lvl].LevelName, key));

    /// <summary>True if something is saved for a level, which the player would lose by starting over.</summary>
    public bool HasBegun(int lvl) => SavesOf(lvl).Any();

    /// <summary>Called when everything saved for a level is deleted, with the name of its scene.</summary>
    internal event Action<string>? Forgotten;

    /// <summary>Deletes everything saved for a level, so that it starts from its beginning.</summary>
    public void deleteOneLevelData(int lvl)
    {
        foreach (string key in SavesOf(lvl).ToList()) Store.Delete(key);
        Forgotten?.Invoke(Levels[lvl].LevelName);
    }

    public void replayTheLvl(int lvl) => deleteOneLevelData(lvl);
    public void replayTheLvl() => replayTheLvl(curLevel);
}
