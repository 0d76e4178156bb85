namespace Latchlight;

/// <summary>A chapter's first levels are always there. The others lie in packs of five, and one pack at a time is fetched.</summary>
public sealed class GameAssetPack : DDOLSingleton<GameAssetPack>
{
    const int LevelsOfPack = 5;

    int pack;
    string curPackName = "";
    IFetch? assetPackRequest;
    bool isAsking, isAllowed, hasFailed;

    static IDelivery Delivery => Outside.instance.Packs;
    static QVData Player => QVData.instance;

    /// <summary>The places of the pack's levels in the chapter's list.</summary>
    public (int First, int Last) Levels => (Math.Max(pack * LevelsOfPack, assetLoadLev), Math.Min((pack + 1) * LevelsOfPack, Player.Levels.Count) - 1);

    /// <summary>In bytes, as soon as it is known.</summary>
    public long? AssetPackSize { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => assetPackRequest?.Progress ?? 0;

    public AssetPackInfoStatus Status =>
        hasFailed ? AssetPackInfoStatus.Error
        : assetPackRequest is { } request ? request.WaitsForWiFi && !isAsking && !isAllowed ? AssetPackInfoStatus.NeedsPermission : AssetPackInfoStatus.Downloading
        : Delivery.IsDownloaded(curPackName) ? AssetPackInfoStatus.Ready
        : AssetPackSize == null ? AssetPackInfoStatus.Pending : AssetPackInfoStatus.NeedsDownload;

    // The first level of the chapter that lies in a pack.
    static int assetLoadLev => OneGameInfoControl.instance.curRoom == "Dovra" ? 5 : 2;

    static string NameOf(int pack) => $"pack{LevelList.JsonLevChap[Player.curChap]}{pack}";

    /// <summary>The level is there.</summary>
    public bool checkCanPlay(int level) => level < assetLoadLev || Delivery.IsDownloaded(NameOf(level / LevelsOfPack));

    /// <summary>The level is there, or its pack is now the one to fetch, and its size is asked for.</summary>
    public bool getReady(int level)
    {
        if (checkCanPlay(level)) return true;
        Choose(level);
        if (AssetPackSize == null) StartAssetPackSizeQuery(); // also of one on its way: it may cost the player something
        return false;
    }

    /// <summary>Fetches the next levels before the player comes to them.</summary>
    public void checkDownAssetPack(int level)
    {
        int missing = Enumerable.Range(level, LevelsOfPack + 1).FirstOrDefault(next => next < Player.Levels.Count && !checkCanPlay(next), -1);
        if (missing < 0) return;
        Choose(missing);
        StartDownload();
    }

    // One that is already on its way goes on.
    void Choose(int level)
    {
        string name = NameOf(level / LevelsOfPack);
        if (name == curPackName && assetPackRequest != null) return;
        assetPackRequest?.Cancel();
        (pack, curPackName, assetPackRequest, AssetPackSize, isAllowed, hasFailed) = (level / LevelsOfPack, name, null, null, false, false);
    }

    void StartAssetPackSizeQuery()
    {
        string asked = curPackName;
        Delivery.AskSize(asked, (size, error) =>
        {
            if (asked != curPackName) return;
            (AssetPackSize, hasFailed) = (size, size == null && assetPackRequest == null);
            if (size == null) Log.Warning($"The size of {asked} can't be learnt: {error}");
        });
    }

    public void StartDownload()
    {
        if (assetPackRequest != null) return;
        string fetched = curPackName;
        assetPackRequest = Delivery.Fetch(fetched, error =>
        {
            (assetPackRequest, hasFailed) = (null, error != null);
            if (hasFailed) Log.Warning($"{fetched} can't be fetched: {error}");
        });
    }

    /// <summary>Asks the player whether the pack may come over a network that costs him something.</summary>
    public void RequestCellularDataDownload()
    {
        if (isAsking) return;
        isAsking = true;
        Delivery.AskForCellularData(answer => (isAsking, isAllowed) = (false, answer));
    }

    /// <summary>A level can't be opened: its pack is fetched anew when it is next asked for.</summary>
    public void DelPack(int level)
    {
        if (level < assetLoadLev) return;
        string name = NameOf(level / LevelsOfPack);
        Delivery.Remove(name, error => Log.Warning($"{name} can't be removed: {error}"));
    }
}
