namespace Latchlight;

/// <summary>Keeps a film of one kind ready, shows it on request, and loads the next one.</summary>
/// <param name="isForHints">Whether the film earns hints.
/// After such a film, the next one is loaded only if the player can still earn hints, or when someone asks for it.</param>
public abstract class AdController(string id, string name, bool isForHints)
{
    const int reloadTime = 60, FirstPause = 120; // seconds

    IFilm? film;
    bool isLoadIng, hasLoad;
    int loadTime; // failed attempts in a row

    public bool GetCanShow() => hasLoad && film!.CanShow;

    public void LoadAd()
    {
        if (isLoadIng || hasLoad || !QVBase.instance.HasStartLoad) return;
        DestroyAd(); // the previous film was kept, because its reward may come late
        isLoadIng = true;
        Outside.instance.Ads.Load(id, (loaded, error) =>
        {
            (film, hasLoad, isLoadIng) = (loaded, loaded != null, false);
            if (hasLoad) loadTime = 0;
            else FailToLoad(error);
        });
    }

    void FailToLoad(string? error)
    {
        Log.Info($"{name} ad failed to load an ad with error : {error ?? "none"}");
        loadTime++;
        LoadAfter(loadTime * reloadTime + FirstPause);
    }

    void LoadAfter(int seconds) => Clock.instance.After(QVBase.instance, seconds, LoadAd);

    void DestroyAd()
    {
        film?.Destroy();
        (film, hasLoad) = (null, false);
    }

    /// <param name="closeCall">Called exactly once, whatever happens.</param>
    protected void Show(Action closeCall, Action rewardCall, Action? count = null)
    {
        if (!GetCanShow())
        {
            closeCall();
            if (!isForHints) return;
            DestroyAd();
            LoadAd();
            return;
        }
        count?.Invoke();
        bool isOver = false;
        film!.Show(End, error =>
        {
            Log.Warning($"{name} ad failed to open full screen content with error : {error}");
            End();
        }, rewardCall);

        void End()
        {
            if (isOver) return;
            (isOver, hasLoad) = (true, false);
            if (!isForHints || QVDailyManager.instance.canLoadRewardAd()) LoadAfter(reloadTime);
            closeCall();
        }
    }
}

/// <summary>Films between levels.</summary>
public sealed class InterstitialAdController() : AdController(GameConfig.IAd_ID, "Interstitial", isForHints: false)
{
    public void ShowAd(Action closeCall) => Show(closeCall, () => { }, JsonDataRecode.instance.addInAdTime);
}

/// <summary>Films that the player chooses to watch.</summary>
public sealed class RewardedAdController() : AdController(GameConfig.IMov_ID, "Rewarded", isForHints: true)
{
    public void ShowAd(Action closeCall, Action rewardCall) => Show(closeCall, rewardCall);
}

/// <summary>Films between levels that earn a hint in the next one.</summary>
public sealed class RewardedInterstitialAdController() : AdController(GameConfig.IIMov_ID, "Rewarded interstitial", isForHints: true)
{
    public void ShowAd(Action closeCall) =>
        Show(closeCall, () => GameManager.instance?.needShowNextLevelReward = true, JsonDataRecode.instance.addRewardAdTime);
}
