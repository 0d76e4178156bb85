namespace Latchlight;

/// <summary>The options of the title: sound, music, full screen, rating, credits, and the way out of the game.</summary>
public class OptionWinMenu : Window
{
    [FromDrawing] readonly InterfaceButton close = null!, sound = null!, music = null!, rate = null!, credits = null!, fill = null!, leave = null!;
    Producer? producer;

    public OptionWinMenu(Scene scene) : this(scene, "title-options") { }

    protected OptionWinMenu(Scene scene, string drawing) : base(scene, drawing,
        ("isSound", 1), ("isMusic", 1), ("fills", 0), ("rates", Outside.instance.HasShop ? 1 : 0), ("more", 0))
    {
        ClosesBeside = true;
        rate.Visible = Outside.instance.HasShop;
        close.onClick = Back;
        // Switch before the click plays: what was turned off is then silent, and what was turned on can be heard.
        sound.onClick = () => Switch(() => QVData.instance.setSound(true, true));
        music.onClick = () => Switch(() => QVData.instance.setBgMusic(true, true));
        sound.IsSilent = music.IsSilent = true;
        rate.onClick = () =>
        {
            Back();
            QVData.instance.gotoRateUs();
        };
        credits.onClick = () => (producer ??= new Producer(scene)).Show();
        fill.onClick = Outside.instance.SwitchFullScreen;
        leave.onClick = Outside.instance.Leave;
    }

    public virtual void show()
    {
        Outside.instance.ScreenChanged = ShowSwitches;
        ShowSwitches();
        Open();
    }

    void Switch(Action change)
    {
        change();
        ShowSwitches();
        AudioManager.instance.PlayUIClick();
    }

    void ShowSwitches()
    {
        if (!Exists) return;
        Panel.Set("fills", Outside.instance.FillsScreen ? 1 : 0);
        Panel.Set("isSound", QVData.instance.isSoundOn ? 1 : 0);
        Panel.Set("isMusic", QVData.instance.isBgMusicOn ? 1 : 0);
    }
}

/// <summary>The options in a level. They also contain the shop, a restart, and the way back to the title.</summary>
public sealed class OptionWin : OptionWinMenu
{
    [FromDrawing] readonly InterfaceButton shopping = null!, replay = null!, menu = null!, games = null!;

    public OptionWin(GameManager game) : base(game, "options")
    {
        shopping.onClick = () => Then(game.showShoopingWin);
        replay.onClick = () => Then(game.ShowRePlayWin);
        menu.onClick = () => Then(game.gotoMainMenu);
        games.onClick = () => Then(game.showMoreGameWin);
    }

    public override void show()
    {
        games.Visible = AsyncImageDownload.instance.HasGames;
        Panel.Set("more", games.Visible ? 1 : 0);
        base.show();
        if (games.Visible && AsyncImageDownload.instance.MoreGamesImg is { } picture) Lay(picture, games);
    }

    void Then(Action next)
    {
        Back();
        next();
    }
}
