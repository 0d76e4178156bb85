namespace Latchlight;

/// <summary>Where the game asks for films. Whoever asks is answered exactly once, also where there are none.</summary>
public sealed class QVBase : DDOLSingleton<QVBase>
{
    bool needInit = true, hasStarted;

    static IAdvertising Ads => Outside.instance.Ads;

    /// <summary>Asks for the player's consent. Without it no film is fetched or shown.</summary>
    public void init()
    {
        if (!needInit) return;
        needInit = false;
        Ads.Start(() => hasStarted = true);
    }

    public void ShowInterstitialAD(Action call) => Show(Film.Interstitial, call);
    public void ShowRewardedAd(Action _closeCall, Action _rewardCall) => Show(Film.Rewarded, _closeCall, _rewardCall);
    public void ShowRewardedInterstitialAd(Action _closeCall) => Show(Film.RewardedInterstitial, _closeCall);

    void Show(Film film, Action closed, Action? rewarded = null)
    {
        bool isOver = false;
        if (hasStarted) Ads.ShowAd(film, End, () => rewarded?.Invoke());
        else End();

        void End()
        {
            if (isOver) return;
            isOver = true;
            closed();
        }
    }
}
