namespace Latchlight;

/// <summary>The level screen: it loads the chapter's levels one after another, and ends them.</summary>
/// <remarks>Its other halves: the input gate, the hint button and its pointer, the windows.</remarks>
public sealed partial class GameManager : Scene
{
    /// <summary>The player's part in the names of all saves of levels.</summary>
    public static string userNamePinyin => DropDownGet.instance.GetPlayName().ToLowerInvariant();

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

    /// <summary>The player has left through the exit, and what comes next is not there yet.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>The player has won. It is kept, though the end of the level may still be seen.</summary>
    public bool IsWon { get; private set; }

    /// <summary>The place of the level in the chapter's list.</summary>
    public int curLevel { get; private set; }

    /// <summary>A film between two levels was watched to its end: the next one begins with a hint.</summary>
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

    /// <summary>Loads the player's current level, from where it was left.</summary>
    public void LoadLevel()
    {
        if (Views.IsLoading) return;
        CloseAllPop();
        var player = QVData.instance;
        if (!LevelList.IsOnRoad(player.Levels, player.curLevel) && !player.isVisit) player.setCurLvl(player.curLevel + 1);
        Views.Unload(); // what its views still save as they close belongs to the old level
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

    // What was given while no level ran belongs to the next one's report.
    static void ReportGains()
    {
        foreach (var (key, type, id) in (ReadOnlySpan<(string, string, string)>)[("changestar", DataType.hide, "hide"), ("rewardshop", DataType.rewardvideo, "rewardAd"), ("rateNum", DataType.rate, "rate")])
        {
            var preferences = Preferences.instance;
            if (!preferences.Has(key)) continue;
            JsonManagerEvent.instance.getHints(type, preferences.GetInt(key));
            JsonLevelManagerEvent.instance.getHint(id, type, preferences.GetInt(key));
            preferences.Delete(key);
        }
    }

    /// <summary>The level is there and about to take presses.</summary>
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

    // Where the game gives the daily hints itself, nothing covers a new player's first room.
    static bool HasDailyHints => QVDailyManager.instance.needShowDays && (Server.instance.Address != null || QVData.instance.maxLevel > 0);

    /// <summary>The level is sure to end: if the game is closed now, the player goes on with the next one. After the last one comes the chapter's end, and until he has come to that the level stays as it is.</summary>
    internal void KeepWin()
    {
        if (IsWon) return;
        IsWon = true;
        var player = QVData.instance;
        int next = LevelList.Next(player.Levels, curLevel);
        if (next == player.Levels.Count) return;
        player.ForgetSaves(curLevel);
        if (!player.isVisit) OneGameInfoControl.instance.SaveLev(next);
    }

    /// <summary>The player leaves through the exit, or the level ends by itself.</summary>
    public void NextLevel()
    {
        if (IsLeaving || Views.IsLoading) return; // a second press must not skip a level
        IsLeaving = true;
        QVManager.instance.isInGame = false;
        JsonLevelManagerEvent.instance.SendData();
        setAllCanNotClick();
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

    /// <summary>Whatever was shown between two levels is over.</summary>
    public void AdMiss() => Clock.instance.After(this, .2, LoadLevel);

    /// <summary>Starts the level anew. Its saves were cleared before.</summary>
    public void rePlayCurLevel() => changer.FadeToScene("Main");

    public void GotoLevSel()
    {
        if (QVData.instance.isVisit) QVData.instance.OpenChapter(QVData.instance.curChap); // as the player knows it
        changer.FadeToScene("RoomSelect");
    }

    public void gotoMainMenu()
    {
        if (!allCanClick) return;
        AudioManager.instance.PlayUIClick();
        changer.FadeToScene("MainMenu");
    }
}
