namespace Latchlight;

// Which chapter and level are open, and what is kept of each.
public sealed partial class QVData
{
    LevelFolder? entered;

    /// <summary>Opens a chapter where the player left it.</summary>
    public void OpenChapter(int chapter)
    {
        (isVisit, Levels) = (false, LevelList.AllLevels[chapter]);
        OneGameInfoControl.instance.curRoom = LevelList.AllRoomName[chapter];
        OneGameInfoControl.instance.GetRoomData();
        SetChap(chapter);
        setCurLvl(curLevel);
    }

    /// <summary>Opens a level by itself. One that the player has not reached yet, or never will by playing on, changes nothing in the chapter.</summary>
    public void Visit(int chapter, string scene)
    {
        OpenChapter(chapter);
        var all = Levels.Concat(LevelList.Hidden.Where(hidden => hidden.LevelName.StartsWith(LevelList.AllRoomName[chapter]))).ToList();
        int level = all.FindIndex(one => one.LevelName == scene);
        if (level >= Levels.Count) Levels = all; // until the chapter is opened again
        if (level <= maxLevel && LevelList.IsOnRoad(Levels, level)) setCurLvl(level);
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

    /// <summary>What the level before needed is no longer kept.</summary>
    internal void Enter(LevelFolder level)
    {
        if (entered != null && entered != level)
        {
            entered.Drawings.Forget(); // a long game would else keep the drawings of all its levels
            SoundMixer.instance.Forget();
        }
        entered = level;
    }

    /// <summary>A key that names a level belongs to it: "RoomData_player_Birsk_3", and what the level keeps itself, "Birsk_3_Boat". "Birsk_30" is another one.</summary>
    static bool IsOf(string level, string key)
    {
        int end = key.IndexOf(level, StringComparison.Ordinal) + level.Length;
        return end >= level.Length && (end == key.Length || !char.IsAsciiDigit(key[end]));
    }

    IEnumerable<string> SavesOf(int lvl) => Store.Keys.Where(key => IsOf(Levels[lvl].LevelName, key));

    /// <summary>Something is kept of a level: whoever starts it over loses that.</summary>
    public bool HasBegun(int lvl) => SavesOf(lvl).Any();

    /// <summary>Forgets what was done in a level, so that it begins afresh.</summary>
    public void deleteOneLevelData(int lvl)
    {
        ForgetSaves(lvl);
        if (GameManager.instance is { } game && game.curLevel == lvl) AllStep.resetRoomStep(game.CurRoomSteps);
    }

    /// <summary>Nothing of a level is kept any more, though it may still be on the screen.</summary>
    internal void ForgetSaves(int lvl)
    {
        var level = Levels[lvl];
        foreach (string key in SavesOf(lvl).ToList()) Store.Delete(key);
        ToolData.instance.Forget(level.LevelName);
        RoomDataController.instance.Forget(level.LevelName);
        GameInfo.instance.Forget(level.LevelName);
        JsonManagerEvent.instance.Forget(level.LevelName);
        JsonLevelManagerEvent.instance.Forget(level.LevelName);
    }

    public void replayTheLvl(int lvl) => deleteOneLevelData(lvl);
    public void replayTheLvl() => replayTheLvl(curLevel);
}
