namespace Latchlight;

/// <summary>Where the player gets hints: for stars, for a rating, or for a film. Below that, it shows another game.</summary>
public sealed class MyStore : Window
{
    [FromDrawing] readonly InterfaceButton close = null!, exchange = null!, rate = null!, video = null!, adclose = null!;
    [FromDrawing] readonly GotoUrl moreGameImg = null!;
    [FromDrawing] readonly SceneObject rating = null!, film = null!;
    [FromDrawing] readonly Anim gained = null!;
    bool isInGame;

    public MyStore(Scene scene) : base(scene, "shop", ("hints", 0), ("stars", 0), ("seen", 0), ("rates", 0), ("films", 0), ("more", 0), ("banner", 0))
    {
        ClosesBeside = true;
        close.onClick = Back;
        exchange.onClick = OnChangeBtn;
        video.onClick = seeAdHintFun;
        adclose.onClick = OnCloseAD;
        rate.onClick = () =>
        {
            bool isFirst = !QVData.instance.hasRate;
            QVData.instance.gotoRateUs();
            Refresh();
            if (isFirst) gained.Flash();
        };
    }

    static bool HasFilm => QVDailyManager.instance.canShowFreeHint && QVBase.instance.rewardAD.GetCanShow();

    public void onShow(bool isInGame)
    {
        this.isInGame = isInGame;
        // Offers stay until the window is closed.
        var banner = AsyncImageDownload.instance.TakeBanner();
        (rating.Visible, film.Visible, moreGameImg.Visible, adclose.Visible) = (Outside.instance.HasShop, HasFilm, banner != null, banner != null);
        int rates = rating.Visible ? 1 : 0, films = film.Visible ? 1 : 0;
        Panel.Set("rates", rates);
        Panel.Set("films", films);
        Panel.Set("more", Math.Max(0, rates + films - 1));
        Panel.Set("banner", banner != null ? 1 : 0);
        Refresh();
        Open();
        if (banner == null) return;
        Lay(AsyncImageDownload.BannerOf(banner).File, moreGameImg);
        moreGameImg.setId(banner.Appcode!);
    }

    void Refresh()
    {
        Panel.Set("hints", QVData.instance.TipNum);
        Panel.Set("stars", QVData.instance.allStarCount);
        Panel.Set("seen", HasFilm ? 0 : 1);
        exchange.IsActive = QVData.instance.allStarCount >= QVData.StarsForHint;
        video.IsActive = HasFilm;
    }

    /// <summary>Exchanges stars for hints, three for each.</summary>
    public void OnChangeBtn()
    {
        int hints = QVData.instance.ChangeStars();
        if (hints < 1) return;
        Gain(hints, DataType.hide, "hide", "changestar", hints);
    }

    /// <summary>Shows a film for a hint. The offer is used up only if a film really begins.</summary>
    public void seeAdHintFun()
    {
        if (!HasFilm) return;
        QVDailyManager.instance.hasGetFreeHint();
        QVBase.instance.ShowRewardedAd(Refresh, () => Gain(1, DataType.rewardvideo, "rewardAd", "rewardshop", Preferences.instance.GetInt("rewardshop") + 1));
        GameManager.instance?.AdToShop();
        Refresh();
    }

    void OnCloseAD()
    {
        Clear();
        moreGameImg.Visible = adclose.Visible = false;
        Panel.Set("banner", 0);
        Place();
    }

    // Hints gained outside a level are reported with the next one.
    void Gain(int hints, string type, string id, string key, int pending)
    {
        if (isInGame)
        {
            GetHintsMc.showGetNum(null, hints, type);
            JsonLevelManagerEvent.instance.getHint(id, type, hints); // the server expects a second report, with this name
        }
        else
        {
            QVData.instance.addTip(hints, false, type);
            Preferences.instance.SetInt(key, pending);
        }
        Refresh();
        gained.Flash();
    }
}
