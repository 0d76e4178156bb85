using Engine;

namespace Latchlight;

/// <summary>Where hints come from: stars that were found, a film, a rating.</summary>
public sealed class MyStore : Window
{
    readonly InterfaceButton close = null!, exchange = null!, rate = null!, video = null!;
    readonly SceneObject film = null!;
    readonly Anim gained = null!;
    bool isInGame;

    public MyStore(Scene scene) : base(scene, "shop", ("hints", 0), ("stars", 0), ("films", 0), ("rated", 0))
    {
        close.onClick = Back;
        exchange.onClick = OnChangeBtn;
        video.onClick = seeAdHintFun;
        rate.onClick = () =>
        {
            QVData.instance.gotoRateUs();
            Refresh();
            gained.Flash();
        };
    }

    public void onShow(bool isInGame)
    {
        this.isInGame = isInGame;
        Refresh();
        Open();
    }

    void Refresh()
    {
        Panel.Set("hints", QVData.instance.TipNum);
        Panel.Set("stars", QVData.instance.allStarCount);
        Panel.Set("rated", QVData.instance.hasRate ? 1 : 0);
        exchange.IsActive = QVData.instance.allStarCount >= QVData.StarsForHint;
        rate.IsActive = !QVData.instance.hasRate;
        bool hasFilm = Outside.instance.Ads.canShowFreeHint;
        Panel.Set("films", hasFilm ? 1 : 0);
        film.Active = hasFilm;
    }

    /// <summary>Three stars make a hint.</summary>
    public void OnChangeBtn()
    {
        int hints = QVData.instance.ChangeStars();
        if (hints < 1) return;
        Gain(hints, DataType.hide, "hide", "changestar", hints);
    }

    /// <summary>Nothing is used up unless a film really begins.</summary>
    public void seeAdHintFun()
    {
        var ads = Outside.instance.Ads;
        if (ads.canShowFreeHint)
        {
            ads.hasGetFreeHint();
            QVBase.instance.ShowRewardedAd(Refresh, () => Gain(1, DataType.rewardvideo, "rewardAd", "rewardshop", Run.Current.Preferences.GetInt("rewardshop") + 1));
        }
        Refresh();
    }

    // Outside a level, the next one reports it.
    void Gain(int hints, string type, string id, string key, int pending)
    {
        if (isInGame)
        {
            GetHintsMc.showGetNum(null, hints, type);
            JsonLevelManagerEvent.instance.getHint(id, type, hints); // the server expects it a second time, by this name
        }
        else
        {
            QVData.instance.addTip(hints, false, type);
            Run.Current.Preferences.SetInt(key, pending);
        }
        Refresh();
        gained.Flash();
    }
}
