namespace Latchlight;

// Other games: which ones the server wants to show, and how often the player has seen and tapped each.
public sealed partial class JsonManagerEvent
{
    const string fileMoreGamesName = "playMoreGamesData_json";

    /// <summary>What the server said last.</summary>
    public MoreGamesShow? moreGamesShowData { get => field ??= JsonManager.LoadFromJsonDate<MoreGamesShow>(fileMoreGamesName); private set; }

    void updateMoreGame(MoreGamesShow? nowData)
    {
        if (nowData == null || !checkMoreGameDataUpdate(nowData))
        {
            checkOldMoreGamesShow();
            return;
        }
        moreGamesShowData = nowData;
        JsonManager.SaveJsonDate(nowData, fileMoreGamesName);
        AsyncImageDownload.instance.checkMoreGameInfo(nowData, needUpdate: true);
    }

    /// <summary>The server names no other games, or the same as before. Its last answer still counts.</summary>
    void checkOldMoreGamesShow()
    {
        if (moreGamesShowData != null) AsyncImageDownload.instance.checkMoreGameInfo(moreGamesShowData, needUpdate: false);
    }

    /// <summary>True if the server names other games or pictures than before.</summary>
    bool checkMoreGameDataUpdate(MoreGamesShow nowData)
    {
        if (moreGamesShowData is not { BigAd: { } oldBig, AdList: { } oldList }) return true;
        var big = Need(nowData.BigAd);
        if ((big.AppImg, big.Appcode, big.MoreGamesImg) != (oldBig.AppImg, oldBig.Appcode, oldBig.MoreGamesImg)) return true;
        return nowData.AdList is { } list && !list.Select(Names).SequenceEqual(oldList.Select(Names));

        static (string?, string?) Names(AdList? game) => (game?.AppImg, game?.Appcode);
    }

    /// <param name="adtype">Where the game was shown: one of the places in <see cref="DataType"/>.</param>
    public void adShow(string appcode, string adtype)
    {
        if (levelData != null) addAdShow(appcode, adtype, levelData.AdShowLevel);
        if (loginData != null) addAdShow(appcode, adtype, loginData.AdShow);
        SaveCounts();
    }

    public void adClick(string appcode, string adtype)
    {
        if (levelData != null) addAdClick(appcode, adtype, levelData.AdClickLevel);
        if (loginData != null) addAdClick(appcode, adtype, loginData.AdClick);
        SaveCounts();
    }

    public int GetAdShowTime(string appcode, string type) =>
        loginData?.AdShow.Find(game => game.Appcode == appcode)?.ShowList.Find(place => place.Adtype == type)?.Showtime ?? 0;

    public int GetAdClickTime(string appcode) => loginData?.AdClick.Find(game => game.Appcode == appcode)?.AllClick ?? 0;

    void SaveCounts()
    {
        saveLevelData();
        if (loginData != null) JsonManager.SaveJsonDate(loginData, fileLoginName);
    }

    static void addAdShow(string appcode, string adtype, List<AdShow> list)
    {
        var game = list.Find(game => game.Appcode == appcode);
        if (game == null) list.Add(game = new() { Appcode = appcode });
        var place = game.ShowList.Find(place => place.Adtype == adtype);
        if (place == null) game.ShowList.Add(place = new() { Adtype = adtype });
        game.AllShow++;
        place.Showtime++;
    }

    static void addAdClick(string appcode, string adtype, List<AdClick> list)
    {
        var game = list.Find(game => game.Appcode == appcode);
        if (game == null) list.Add(game = new() { Appcode = appcode });
        var place = game.ClickList.Find(place => place.Adtype == adtype);
        if (place == null) game.ClickList.Add(place = new() { Adtype = adtype });
        game.AllClick++;
        place.Clicktime++;
    }
}
