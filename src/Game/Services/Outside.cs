using Engine;

namespace Latchlight;

/// <summary>What lies outside the game itself: packs of levels, films, links. Until one is there, its plain form answers at once.</summary>
public sealed class Outside : DDOLSingleton<Outside>
{
    public IAssetPacks Packs { get; set; } = new AllPacks();
    public IAdvertising Ads { get; set; } = new NoAdvertising();

    /// <summary>Opens a page outside the game, where something can.</summary>
    public Action<string> OpenLink { get; set; } = link => Log.Info("No one opens " + link);
}

/// <summary>Brings the levels that are not yet on the device.</summary>
public interface IAssetPacks
{
    bool checkCanPlay(int level);
    void LoadAssetBandle(int pack, Action then);
    void checkDownAssetPack(int level);
}

/// <summary>All levels are there.</summary>
public sealed class AllPacks : IAssetPacks
{
    public bool checkCanPlay(int level) => true;
    public void LoadAssetBandle(int pack, Action then) => then();
    public void checkDownAssetPack(int level) { }
}

/// <summary>Films between levels and for hints.</summary>
public interface IAdvertising
{
    /// <summary>A film for a hint could be shown now.</summary>
    bool canShowFreeHint { get; }

    void hasGetFreeHint();

    /// <summary>Asks the player, and calls back if films may be fetched and shown.</summary>
    void Start(Action allowed);

    /// <summary>If none is ready, it counts as closed at once.</summary>
    void ShowAd(Film film, Action closed, Action rewarded);
}

/// <summary>Between levels; for a hint; between levels for a hint.</summary>
public enum Film { Interstitial, Rewarded, RewardedInterstitial }

/// <summary>No film is ever ready.</summary>
public sealed class NoAdvertising : IAdvertising
{
    public bool canShowFreeHint => false;
    public void hasGetFreeHint() { }
    public void Start(Action allowed) { }
    public void ShowAd(Film film, Action closed, Action rewarded) => closed();
}
