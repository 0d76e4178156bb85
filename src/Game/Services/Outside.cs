using Engine;

namespace Latchlight;

/// <summary>What lies outside the game itself: packs of levels, films, the shop. Until one is there, its plain form answers at once.</summary>
public sealed class Outside : DDOLSingleton<Outside>
{
    public IAssetPacks Packs { get; set; } = new AllPacks();
    public IConsent Consent { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();
    public IAdvertising Ads { get; set; } = GameConfig.isTestAd ? new MoniAds() : new NoFilms();

    /// <summary>Opens a page outside the game, where something can.</summary>
    public Action<string> OpenLink { get; set; } = link => Log.Info("No one opens " + link);

    /// <summary>The window fills the screen, or no longer does.</summary>
    public Action SwitchFullScreen { get; set; } = () => Log.Info("There is no window.");

    /// <summary>Ends the game.</summary>
    public Action Leave { get; set; } = () => Log.Info("No one ends the game.");

    /// <summary>Where games have their pages, without the id of a game. Empty: nobody is asked to rate this one, and no other is shown.</summary>
    public string Shop { get; set; } = GameConfig.Shop;

    public bool HasShop => Shop != "";

    /// <param name="appCode">The id of a game.</param>
    public void OpenShop(string appCode) => OpenLink(Shop + appCode);
}

/// <summary>Brings the levels that are not yet on the device.</summary>
public interface IAssetPacks
{
    /// <summary>What a level still needs. Null: it can be played.</summary>
    IAssetPack? Missing(int level);

    void LoadAssetBandle(int pack, Action then);
    void checkDownAssetPack(int level);
}

/// <summary>Some levels that can be fetched together.</summary>
public interface IAssetPack
{
    /// <summary>Their places in the chapter's list.</summary>
    (int First, int Last) Levels { get; }

    AssetPackInfoStatus Status { get; }

    /// <summary>In bytes, as soon as it is known.</summary>
    long Size { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    /// <summary>Asks how large it is, also after something went wrong. One that is already on its way goes on.</summary>
    void StartAssetPackSizeQuery();

    void StartDownload();

    /// <summary>It need not wait for a network that costs nothing.</summary>
    void AllowCellularData();
}

/// <summary>How far a pack is: its size is asked for; it can be fetched; that would cost the player something; it is on its way; it is there; something went wrong.</summary>
public enum AssetPackInfoStatus { Pending, NeedsDownload, NeedsPermission, Downloading, Ready, Error }

/// <summary>All levels are there.</summary>
public sealed class AllPacks : IAssetPacks
{
    public IAssetPack? Missing(int level) => null;
    public void LoadAssetBandle(int pack, Action then) => then();
    public void checkDownAssetPack(int level) { }
}

/// <summary>Whether the player wants films at all.</summary>
public interface IConsent
{
    /// <summary>Asks him, where he must be asked.</summary>
    /// <param name="answered">Gets what went wrong, or null.</param>
    void Ask(Action<string?> answered);

    /// <summary>Films may be asked for.</summary>
    bool IsGiven { get; }
}

/// <summary>Brings films. What it calls back, it calls on the game's thread.</summary>
public interface IAdvertising
{
    void Start(Action started);

    /// <param name="id">Which kind: one of the three in <see cref="GameConfig"/>.</param>
    /// <param name="loaded">Gets the film, or what went wrong, or neither.</param>
    void Load(string id, Action<IFilm?, string?> loaded);
}

/// <summary>A film that is there to be seen once.</summary>
public interface IFilm
{
    bool CanShow { get; }

    /// <param name="rewarded">The player has seen enough. It may come before or after the end.</param>
    void Show(Action closed, Action<string> failed, Action rewarded);

    void Destroy();
}

/// <summary>Nobody is asked, and no film is ever there.</summary>
public sealed class NoFilms : IConsent, IAdvertising
{
    public bool IsGiven => false;
    public void Ask(Action<string?> answered) => answered(null);
    public void Start(Action started) { }
    public void Load(string id, Action<IFilm?, string?> loaded) => loaded(null, null);
}
