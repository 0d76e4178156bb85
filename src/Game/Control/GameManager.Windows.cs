namespace Latchlight;

// The windows that the level screen opens. Each is created when it is first needed.
public sealed partial class GameManager
{
    OptionWin? optionWin;
    RePlayWin? replayWin;
    RateUsWin? rateus;
    MyStore? shooping;
    SeeAdResInfo? seeAdRes;
    CheckSeeAd? checkseeAd;
    MoreGames? moreGames;
    ShopToAdMc shoptoAd = null!;

    void OnShoopingClick()
    {
        if (!allCanClick) return;
        AudioManager.instance.PlayUIClick();
        if (shoptoAd.type == 0) showShoopingWin();
        else showSeeAdRes();
    }

    public void showSeeAdRes() => (seeAdRes ??= new SeeAdResInfo(this)).showRes();

    /// <summary>Lets the shop button offer a film for a hint, if one is due.</summary>
    public void CheckcanShowAdMc() => shoptoAd.ShowAd();

    /// <summary>Makes the button lead to the shop again.</summary>
    public void AdToShop() => shoptoAd.NoAd();

    void onMainMenuClick()
    {
        if (!allCanClick) return;
        AudioManager.instance.PlayUIClick();
        HideHand();
        (optionWin ??= new OptionWin(this)).show();
    }

    /// <summary>Hides the hand that points until all windows are closed again.</summary>
    void HideHand()
    {
        if (!pointer.Visible) return;
        RemoveTips();
        Clock.instance.When(this, () => !HasWindow, () => pointer.Visible = true);
    }

    public void showShoopingWin()
    {
        HideHand();
        (shooping ??= new MyStore(this)).onShow(isInGame: true);
    }

    public void showMoreGameWin() => (moreGames ??= new MoreGames(this)).show();

    public void showRateUsWin() => (rateus ??= new RateUsWin(this)).show();

    public void ShowRePlayWin() => (replayWin ??= new RePlayWin(this)).show(LevelList.NumberOf(QVData.instance.Levels, curLevel), () =>
    {
        QVData.instance.replayTheLvl();
        rePlayCurLevel();
    });

    /// <summary>The window in which the guide speaks, or null if it hasn't said anything yet.</summary>
    public MyDialogNewWin? dialogNew { get; private set; }

    ShowHideTextInfo? hideTxtObj;

    /// <summary>Shows a text over the room until the next press.</summary>
    public void ShowHidGameInfo(string key) => (hideTxtObj ??= new ShowHideTextInfo(this)).ShowNeedTipTxt(key);

    SaySomeShow? saySome;

    /// <summary>Lets someone say several lines, letter by letter.</summary>
    /// <param name="id">The number of these lines in the level's texts.</param>
    public void Say(int id, Action endCall) => (saySome ??= new SaySomeShow(this)).show(id, endCall);

    /// <summary>The button that continues a speech or answers a question. Null while nobody is speaking.</summary>
    public BaseButton? Answer(bool agrees) => dialogNew?.Answer(agrees) ?? hideTxtObj?.Plate ?? saySome?.Next;

    /// <summary>Lets the guide say a line. The action follows when the player continues.</summary>
    /// <param name="no">What follows if the line is a question and the player says no.</param>
    public void ShowDialog(int txtIndex, Action action, Action? no = null)
    {
        dialogNew ??= new MyDialogNewWin(this);
        dialogNew.show(txtIndex);
        (dialogNew.nextClick, dialogNew.noClick) = (action, no);
    }
}
