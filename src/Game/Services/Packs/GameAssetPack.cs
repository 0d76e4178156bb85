namespace Latchlight;

/// <summary>A chapter's first levels are always installed. The others come in packs of five, which are downloaded one at a time.</summary>
public sealed class GameAssetPack : DDOLSingleton<GameAssetPack>
{
    const int LevelsOfPack = 5;

    int pack;
    string curPackName = "";
    IFetch? assetPackRequest;
    bool isAsking, isAllowed, hasFailed;

    static IDelivery Delivery => Outside.instance.Packs;
    static QVData Player => QVData.instance;

    /// <summary>The positions of the pack's levels in the chapter's list.</summary>
    public (int First, int Last) Levels => (Math.Max(pack * LevelsOfPack, assetLoadLev), Math.Min((pack + 1) * LevelsOfPack, Player.Levels.Count) - 1);

    /// <summary>The size in bytes, once it is known.</summary>
    public long? AssetPackSize { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => assetPackRequest?.Progress ?? 0;

    public AssetPackInfoStatus Status =>
        hasFailed ? AssetPackInfoStatus.Error
        : assetPackRequest is { WaitsForWiFi: true } && !isAsking && !isAllowed ? AssetPackInfoStatus.NeedsPermission
        : assetPackRequest != null ? AssetPackInfoStatus.Downloading
        : Delivery.IsDownloaded(curPackName) ? AssetPackInfoStatus.Ready
        : AssetPackSize == null ? AssetPackInfoStatus.Pending : AssetPackInfoStatus.NeedsDownload;

    // The chapter's first level that comes in a pack.
    static int assetLoadLev => OneGameInfoControl.instance.Chapter.LevelsInstalled;

    static string NameOf(int pack) => $"pack{LevelList.JsonLevChap[Player.curChap]}{pack}";

    /// <summary>True if the level is installed.</summary>
    public bool checkCanPlay(int level) => level < assetLoadLev || Delivery.IsDownloaded(NameOf(level / LevelsOfPack));

    /// <summary>True if the level is installed. If not, its pack becomes the one to download, and its size is asked for.</summary>
    public bool getReady(int level)
    {
        if (checkCanPlay(level)) return true;
        Choose(level);
        if (AssetPackSize == null) StartAssetPackSizeQuery(); // even if it is already being downloaded, because that may cost the player money
        return false;
    }

    /// <summary>Downloads the next levels before the player reaches them.</summary>
    public void checkDownAssetPack(int level)
    {
        int missing = Enumerable.Range(level, LevelsOfPack + 1).FirstOrDefault(next => next < Player.Levels.Count && !checkCanPlay(next), -1);
        if (missing < 0) return;
        Choose(missing);
        StartDownload();
    }

    // If the pack is already being downloaded, the download continues.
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
            if (size == null) Log.Warning($"The size of {asked} is unknown: {error}");
        });
    }

    public void StartDownload()
    {
        if (assetPackRequest != null) return;
        string fetched = curPackName;
        assetPackRequest = Delivery.Fetch(fetched, error =>
        {
            (assetPackRequest, hasFailed) = (null, error != null);
            if (hasFailed) Log.Warning($"{fetched} can't be downloaded: {error}");
        });
    }

    /// <summary>Asks the player whether the pack may use a network that costs money.</summary>
    public void RequestCellularDataDownload()
    {
        isAsking = true;
        Delivery.AskForCellularData(answer => (isAsking, isAllowed) = (false, answer));
    }

    /// <summary>Removes the pack of a level that can't be opened. The next time the level is needed, its pack is downloaded again.</summary>
    public void DelPack(int level)
    {
        if (level < assetLoadLev) return;
        string name = NameOf(level / LevelsOfPack);
        Delivery.Remove(name, error => Log.Warning($"{name} can't be removed: {error}"));
    }
}
