namespace Latchlight;

/// <summary>Tells the server who plays and how each level went. The server's replies configure the game.</summary>
public sealed partial class JsonManagerEvent : DDOLSingleton<JsonManagerEvent>
{
    const double AfterStart = .2;

    readonly LevelKey fileLevelName = new("playLevelData_json");
    Jsonlevel? levelData;
    double startTime;

    readonly string fileLoginName = "playLoginData_json" + GameManager.userNamePinyin; // a player who chooses another name logs in with it at the next start

    /// <summary>The record of the player's login. Null without a server.</summary>
    public Jsonlogin? loginData => Server.instance.Address == null ? null : field ??= LoadLogin();

    Jsonlogin LoadLogin()
    {
        if (JsonManager.LoadFromJsonDate<Jsonlogin>(fileLoginName) is { } known) return known;
        var login = new Jsonlogin { UsersIndex = $"{GameConfig.AppName}_{getUsersIndexInfo()}", AppCode = GameConfig.AppCode, UserType = GameConfig.UserType };
        JsonManager.SaveJsonDate(login, fileLoginName);
        return login;
    }

    static string getUsersIndexInfo() => $"{DateTime.Now:yyyyMMddHHmmss}_{GameRun.instance.Random.Next(1, 999):000}";

    // ---- the login

    /// <summary>Logs in once, soon after the start. Until the server replies, the other games are the ones it named last.</summary>
    public void init()
    {
        if (Server.instance.Address != null) checkOldMoreGamesShow();
        Routine.Start(this, async routine =>
        {
            await routine.Seconds(AfterStart);
            _ = Task.Run(Practise);
            await routine.Seconds(AfterStart);
            if (loginData is { } login) sendLoginData(login);
            else loginDataSendCallBack(false, OwnReply);
        });
    }

    /// <summary>Reading and writing these records takes long the first time. On another thread, nobody has to wait for it.</summary>
    static void Practise()
    {
        LevelList.LastOf(LevelList.AllRoomName[0]);
        JsonManager.Write(new Jsonlogin { Device = Machine.Describe() });
        JsonManager.Read<LoginGetData>(OwnReply);
    }

    void sendLoginData(Jsonlogin login)
    {
        var counted = JsonDataRecode.instance;
        (login.JsonVer, login.AppVer) = (GameConfig.JsonVer, GameConfig.AppVer);
        (login.UserLevel, login.UserStaus, login.UserCurrentHints) = (GetLogLev(), counted.UserStaus, QVData.instance.TipNum);
        (login.UserGetHints, login.UserUsedHint) = (counted.UserGetHints, counted.UserUsedHint);
        (login.InterstitialTime, login.RewardedTime, login.VideoTime) = (counted.InterstitialTime, counted.RewardedTime, counted.VideoTime);
        login.Device = Machine.Describe();
        Server.instance.Post("/appconfig/Velmo/", JsonManager.Write(login), loginDataSendCallBack);
    }

    static string GetLogLev() => string.Join('_', LevelList.AllRoomName.Reverse().Select(chapter => (OneGameInfoControl.Read(chapter)?.maxLev ?? 0) + 1));

    // ---- the report of a level

    /// <summary>Called when a level begins or continues.</summary>
    public void GetLevelData()
    {
        levelData = null;
        if (loginData is not { } login) return;
        levelData = JsonManager.LoadFromJsonDate<Jsonlevel>(fileLevelName.Open(QVData.instance.currentRoomName)) ?? new();
        (levelData.UsersIndex, levelData.AppCode, levelData.UserType) = (login.UsersIndex, login.AppCode, login.UserType);
        startPlay();
        saveLevelData();
    }

    void saveLevelData()
    {
        if (levelData != null && fileLevelName.Now is { } open) JsonManager.SaveJsonDate(levelData, open);
    }

    /// <summary>Starts counting the playing time.</summary>
    public void startPlay() => startTime = Clock.instance.Now;

    public void addLevelDuration()
    {
        if (levelData == null) return;
        CountTime();
        saveLevelData();
    }

    /// <summary>The whole seconds of game time since this mark.</summary>
    internal static int SecondsSince(double mark) => (int)(Clock.instance.Now - mark + .001); // the pictures of five seconds may add up to a little less

    void CountTime()
    {
        levelData!.LevelDuration += SecondsSince(startTime);
        startPlay();
    }

    /// <summary>Called when the player gains hints, in the level or between it and the previous one.</summary>
    public void getHints(string type, int v)
    {
        if (levelData is not { HintsGet: var hints }) return;
        hints.AllHints += v;
        var line = hints.GetList.Find(line => line.GetType == type);
        if (line == null) hints.GetList.Add(line = new() { GetType = type });
        line.Hint += v;
        saveLevelData();
    }

    public void addlevelHintUse(int num, string type)
    {
        if (levelData is not { HintsConsume: var hints }) return;
        hints.AllConsume += num;
        var line = hints.ConsumeList.Find(line => line.ConsumeType == type);
        if (line == null) hints.ConsumeList.Add(line = new() { ConsumeType = type });
        line.Hint += num;
        saveLevelData();
    }

    /// <summary>Called when the level is won.</summary>
    public void sendLevelData()
    {
        if (levelData is not { } level) return;
        var (player, counted) = (QVData.instance, JsonDataRecode.instance);
        CountTime();
        (level.JsonVer, level.AppVer) = (GameConfig.JsonVer, GameConfig.AppVer);
        (level.UserLevel, level.UserStaus, level.UserCurrentHints) = (LevelName, counted.UserStaus, player.TipNum);
        (level.UserGetHints, level.UserUsedHint) = (counted.UserGetHints, counted.UserUsedHint);
        (level.UserStars, level.UserGetStar) = (OneGameInfoControl.instance.oneGame.starCount, StarData.GetIsHave(player.curLevel) ? 1 : 0);
        (level.InterstitialTime, level.RewardedTime, level.VideoTime) = (counted.InterstitialTime, counted.RewardedTime, counted.VideoTime);
        (level.AdShow, level.AdClick) = (loginData!.AdShow, loginData.AdClick);
        level.Device = Machine.DescribeRun();
        Server.instance.Post("/appconfig/Velmo/LevelLog/", JsonManager.Write(level), levelDataSendCallBack);
        levelData = null;
    }

    /// <summary>The server's name for the current level.</summary>
    internal static string LevelName => $"{LevelList.JsonLevChap[QVData.instance.curChap]}{QVData.instance.curLevel + 1}";
}
