namespace Latchlight;

/// <summary>The level screen. It loads the levels of a chapter one after another, and ends them.</summary>
/// <remarks>Other files of this class contain the input gate, the hint button with its hand, everything around the level, and the windows.</remarks>
public sealed partial class GameManager : Scene
{
    public static string userNamePinyin => DropDownGet.instance.NameInKeys;

    LevelEnd? praise;

    public GameManager()
    {
        Views = new RoomManager(this);
        BuildScreen();
    }

    /// <summary>The level screen that is open, or null in the menus.</summary>
    public static GameManager? instance => LevelChanger.instance.Current as GameManager;

    static LevelChanger changer => LevelChanger.instance;

    public RoomManager Views { get; }

    /// <summary>True after the player has left through the exit, until the next level or scene is there.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>True if the player has won. The win is saved, though the end of the level may still be playing.</summary>
    public bool IsWon { get; private set; }

    /// <summary>The position of the level in the chapter's list.</summary>
    public int curLevel { get; private set; }

    /// <summary>The player has watched a film between two levels to its end, so the next level begins with a free hint.</summary>
    public bool needShowNextLevelReward { get; set; }

    /// <summary>The walkthrough of the level.</summary>
    public List<RoomStep> CurRoomSteps { get; private set; } = [];

    protected override void Open()
    {
        updateTipNum();
        QVManager.instance.isInGame = true;
        LoadLevel();
    }

    protected override void Close() => Views.Unload();

    /// <summary>Loads the player's current level, as the player left it.</summary>
    public void LoadLevel()
    {
        if (Views.IsLoading) return;
        CloseAllPop();
        var player = QVData.instance;
        if (!player.Level.IsOnRoad && !player.isVisit) player.setCurLvl(player.curLevel + 1);
        Views.Unload(); // whatever its views still save as they close belongs to the old level
        JsonManagerEvent.instance.GetLevelData();
        (curLevel, IsLeaving, IsWon) = (player.curLevel, false, false);
        RoomDataController.instance.Load();
        GameInfo.instance.init(player.currentRoomName);
        var level = player.Level;
        CurRoomSteps = level.LevelSteps;
        ToolData.instance.Open(level);
        Inventory.instance.initInventory();
        ShowLevelNumber(LevelList.NumberOf(player.Levels, curLevel));
        TipsStepManager.instance.Init(CurRoomSteps);
        Views.LoadRoom(level.LevelName);
        QVManager.instance.isInGame = true;
        JsonLevelManagerEvent.instance.starGame(curLevel, level.LevelName);
        ReportGains();
    }

    // Hints that the player gained while no level was running belong in the next level's report.
    static void ReportGains()
    {
        Report("changestar", DataType.hide, "hide");
        Report("rewardshop", DataType.rewardvideo, "rewardAd");
        Report("rateNum", DataType.rate, "rate");

        static void Report(string key, string type, string id)
        {
            var preferences = Preferences.instance;
            if (!preferences.Has(key)) return;
            JsonManagerEvent.instance.getHints(type, preferences.GetInt(key));
            JsonLevelManagerEvent.instance.getHint(id, type, preferences.GetInt(key));
            preferences.Delete(key);
        }
    }

    /// <summary>Called when the level has loaded and is about to accept presses.</summary>
    internal void loadNewRoom()
    {
        QVManager.instance.levelStart();
        praise?.Leave();
        praise = null;
        if (needShowNextLevelReward)
        {
            needShowNextLevelReward = false;
            GetHintsMc.showGetNum(null, 1, DataType.LevelVideo);
            QVDailyManager.instance.hasGetFreeHint();
        }
        if (!QVData.instance.isT) return;
        if (HasDailyHints) new DailyReward(this).init();
        else if (QVData.instance.canShowRate()) showRateUsWin();
    }

    // If the game gives the daily hints itself, no window covers the first room when a new player enters it. Whoever is stuck there gets them on coming back.
    static bool HasDailyHints => QVDailyManager.instance.needShowDays && (Server.instance.Address != null || !IsNewPlayer);
    static bool IsNewPlayer => !QVDailyManager.HasGiven && QVData.instance.maxLevel == 0 && !QVData.instance.HasBegun(0);

    /// <summary>Saves the win as soon as the level is sure to end. If the game is closed now, the player continues with the next level.
    /// The last level of a chapter stays as it is until the player has reached the chapter's end.</summary>
    internal void KeepWin()
    {
        if (IsWon) return;
        IsWon = true;
        var player = QVData.instance;
        int next = LevelList.Next(player.Levels, curLevel);
        if (next == player.Levels.Count) return;
        player.deleteOneLevelData(curLevel);
        if (!player.isVisit) OneGameInfoControl.instance.SaveLev(next);
    }

    /// <summary>Called when the player leaves through the exit, or when the level ends by itself.</summary>
    public void NextLevel()
    {
        if (IsLeaving || Views.IsLoading) return; // a second press must not skip a level
        IsLeaving = true;
        QVManager.instance.isInGame = false;
        JsonLevelManagerEvent.instance.SendData();
        setAllCanNotClick();
        dialogNew?.hide(); // what the guide still has to say belongs to the solved level
        AudioManager.instance.ResetBGM();

        KeepWin();
        QVData.instance.deleteOneLevelData(curLevel);
        QVData.instance.nextLevel();
        praise = new LevelEnd(this, curLevel, WayOn());
    }

    Action WayOn()
    {
        var player = QVData.instance;
        if (player.isVisit) return GotoLevSel;
        int next = LevelList.Next(player.Levels, curLevel);
        GameAssetPack.instance.checkDownAssetPack(next);
        if (next == player.Levels.Count) return () => changer.FadeToScene("EndScene");
        player.setCurLvl(next);
        return () => checkShowLevelAd(next);
    }

    void checkShowLevelAd(int next)
    {
        var (films, settings) = (QVBase.instance, JsonDataRecode.instance);
        bool isForHint = QVDailyManager.instance.canLoadRewardAd() && settings.needShowRewardIn && films.rewardinterAD.GetCanShow();
        if (!GameAssetPack.instance.checkCanPlay(next)) GotoLevSel();
        else if (!isForHint && !films.interAD.GetCanShow()) AdMiss();
        else if (settings.CloseSecond > 0) (checkseeAd ??= new CheckSeeAd(this)).Show(isForHint, Show);
        else Show();

        void Show()
        {
            if (isForHint) films.ShowRewardedInterstitialAd(AdMiss);
            else films.ShowInterstitialAD(AdMiss);
        }
    }

    /// <summary>Called when whatever was shown between two levels is over.</summary>
    public void AdMiss() => Clock.instance.After(this, .2, LoadLevel);

    /// <summary>Restarts the level. Its saves must be cleared before.</summary>
    public void rePlayCurLevel() => changer.FadeToScene("Main");

    public void GotoLevSel()
    {
        if (QVData.instance.isVisit) QVData.instance.OpenChapter(QVData.instance.curChap); // returns to the player's own list of levels
        changer.FadeToScene("RoomSelect");
    }

    public void gotoMainMenu()
    {
        if (!allCanClick) return;
        AudioManager.instance.PlayUIClick();
        changer.FadeToScene("MainMenu");
    }
}
