namespace Latchlight;

/// <summary>Counters for the server's reports, and settings that the server sends. Nearly all of them are saved, at every change.</summary>
public sealed class JsonDataRecode : DDOLSingleton<JsonDataRecode>
{
    const int AllChapters = 2;

    static Preferences Store => Preferences.instance;

    // ---- counted

    public int UserGetHints { get => Store.GetInt("UserGetHints", QVData.StartTipsNum); private set => Store.SetInt("UserGetHints", value); }
    public int UserUsedHint { get => Store.GetInt("UserUsedHint"); private set => Store.SetInt("UserUsedHint", value); }

    /// <summary>Films between levels.</summary>
    public int InterstitialTime { get => Store.GetInt("InterstitialTime"); private set => Store.SetInt("InterstitialTime", value); }

    /// <summary>Films that earn a hint.</summary>
    public int RewardedTime { get => Store.GetInt("RewardedTime"); private set => Store.SetInt("RewardedTime", value); }

    public void AddUseHint(int num)
    {
        UserUsedHint += num;
        JsonManagerEvent.instance.addlevelHintUse(num, num == 1 ? "step" : "game");
    }

    public void AddUseGetHint(int num) => UserGetHints += num;
    public void addInAdTime() => InterstitialTime++;
    public void addRewardAdTime() => RewardedTime++;

    // ---- switched

    /// <summary>The server's own status for the player. Each report sends it back.</summary>
    public int UserStaus { get => Store.GetInt("UserStaus"); private set => Store.SetInt("UserStaus", value); }

    /// <summary>How many films can still earn a hint.</summary>
    public int VideoTime { get => Store.GetInt("VideoTime"); private set => Store.SetInt("VideoTime", value); }

    int loginOpen { get => Store.GetInt("loginOpen"); set => Store.SetInt("loginOpen", value); }

    /// <summary>True if the strip shows all chapters. Once it has, it always will.</summary>
    public bool HasAllChapters => loginOpen == AllChapters;

    public void updateRewardAdTime(int v) => VideoTime = v;

    public void updateStatus(int status)
    {
        if (status != UserStaus) UserStaus = status;
    }

    public void CheckloginOpen(int num)
    {
        if (!HasAllChapters) loginOpen = num;
    }

    /// <summary>How many seconds the player has to decline a film between levels.</summary>
    public float CloseSecond { get; set; } = 2;

    /// <summary>True if films between levels can earn a hint.</summary>
    public bool needShowRewardIn { get; set; }

    // ---- other games

    const string initMoreGameImg = "More"; // means that there is no picture

    /// <summary>True if all pictures that are shown first are there.</summary>
    public bool hasReadyMoreGamesJson
    {
        get => SaveLocalData.GetBool("hasReadyMoreGamesJson", false);
        private set => SaveLocalData.SetBool("hasReadyMoreGamesJson", value);
    }

    string moreGameImgInfo { get => Store.GetText("moreGameImgInfo"); set => Store.SetText("moreGameImgInfo", value); }

    public void updateMoreGameInfo() => hasReadyMoreGamesJson = false;
    public void setReadyMoreGames() => hasReadyMoreGamesJson = true;
    public void setMoreGameImg(string moreGameImg) => moreGameImgInfo = moreGameImg;

    /// <summary>True if there is a picture for the button in the options.</summary>
    public bool needShowNewMoreGameImg() => moreGameImgInfo.Length > 1 && moreGameImgInfo != initMoreGameImg;
}
