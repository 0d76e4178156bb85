namespace Latchlight;

/// <summary>Provides films for the game. Every request is answered exactly once, even if there are no films.</summary>
public sealed class QVBase : DDOLSingleton<QVBase>
{
    bool needInit = true;

    public InterstitialAdController interAD { get; } = new();
    public RewardedAdController rewardAD { get; } = new();
    public RewardedInterstitialAdController rewardinterAD { get; } = new();

    /// <summary>True if films may be loaded.</summary>
    public bool HasStartLoad { get; private set; }

    /// <summary>Asks for the player's consent. Without it, no film is loaded or shown.</summary>
    public void init()
    {
        if (!needInit) return;
        needInit = false;
        var (consent, ads) = (Outside.instance.Consent, Outside.instance.Ads);
        consent.Ask(error =>
        {
            if (error != null) Log.Warning($"The game can't ask the player about films: {error}");
            if (consent.IsGiven) ads.Start(StartLoadAd);
        });
    }

    void StartLoadAd()
    {
        if (HasStartLoad) return;
        HasStartLoad = true;
        interAD.LoadAd();
        rewardAD.LoadAd();
        rewardinterAD.LoadAd();
        QVManager.instance.Measure();
    }

    public void ShowInterstitialAD(Action call) => interAD.ShowAd(call);
    public void ShowRewardedAd(Action _closeCall, Action _rewardCall) => rewardAD.ShowAd(_closeCall, _rewardCall);
    public void ShowRewardedInterstitialAd(Action _closeCall) => rewardinterAD.ShowAd(_closeCall);
}
