namespace Latchlight;

// The windows that the level screen opens. Each is made when it is first needed.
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

    /// <summary>The shop button offers a film for a hint, if one is due.</summary>
    public void CheckcanShowAdMc() => shoptoAd.ShowAd();

    /// <summary>The button leads to the shop again.</summary>
    public void AdToShop() => shoptoAd.NoAd();

    void onMainMenuClick()
    {
        if (!allCanClick) return;
        AudioManager.instance.PlayUIClick();
        bool isLed = pointer.Visible && !options.IsActive;
        RemoveTips();
        (optionWin ??= new OptionWin(this)).show();
        if (isLed) Clock.instance.When(this, () => !HasWindow, () => pointer.Visible = true); // a guide points only once
    }

    public void showShoopingWin()
    {
        RemoveTips();
        (shooping ??= new MyStore(this)).onShow(isInGame: true);
    }

    public void showMoreGameWin() => (moreGames ??= new MoreGames(this)).show();

    public void showRateUsWin() => (rateus ??= new RateUsWin(this)).show();

    public void ShowRePlayWin() => (replayWin ??= new RePlayWin(this)).show(LevelList.NumberOf(QVData.instance.Levels, curLevel), () =>
    {
        QVData.instance.replayTheLvl();
        rePlayCurLevel();
    });

    /// <summary>Where the guide speaks; null until it has said something.</summary>
    public MyDialogNewWin? dialogNew { get; private set; }

    ShowHideTextInfo? hideTxtObj;

    /// <summary>Some words stand over the room until the next press.</summary>
    public void ShowHidGameInfo(string key) => (hideTxtObj ??= new ShowHideTextInfo(this)).ShowNeedTipTxt(key);

    SaySomeShow? saySome;

    /// <summary>Someone says several lines, letter by letter.</summary>
    /// <param name="id">Which ones, in the level's texts.</param>
    public void Say(int id, Action endCall) => (saySome ??= new SaySomeShow(this)).show(id, endCall);

    /// <summary>The button that goes on while something is said, or that answers a question; null if nothing is.</summary>
    public BaseButton? Answer(bool agrees) => dialogNew?.Answer(agrees) ?? hideTxtObj?.Plate ?? saySome?.Next;

    /// <summary>The guide says a line; the action follows when the player goes on.</summary>
    /// <param name="no">What follows if the line is a question, and the player says no.</param>
    public void ShowDialog(int txtIndex, Action action, Action? no = null)
    {
        dialogNew ??= new MyDialogNewWin(this);
        dialogNew.show(txtIndex);
        (dialogNew.nextClick, dialogNew.noClick) = (action, no);
    }
}
