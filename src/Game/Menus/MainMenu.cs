namespace Latchlight;

/// <summary>The title.</summary>
public sealed class MainMenu : Scene
{
    [FromDrawing] readonly InterfaceButton play = null!, options = null!, shop = null!, more = null!;
    OptionWinMenu? myoption;
    MyStore? myStore;
    MoreGames? myMoreGames;

    protected override void Open()
    {
        Add(Interface.Panel("title", Layers.Room, this));
        QVManager.instance.isInGame = false;
        play.onClick = onPlayGame;
        options.onClick = GoBack;
        shop.onClick = () => (myStore ??= new MyStore(this)).onShow(isInGame: false);
        more.onClick = () => MoreGames.show();
        ShowMoreGames();
        if (AsyncImageDownload.instance.IsReady) MoreGames.autoShow();
        if (GameConfig.isBaseTest) _ = new TestCorner(this);
    }

    /// <summary>From the title, Esc opens the options. They contain the way out of the game.</summary>
    protected override void GoBack() => (myoption ??= new OptionWinMenu(this)).show();

    MoreGames MoreGames => myMoreGames ??= new MoreGames(this);

    /// <summary>Shows the button for other games only if there are some.</summary>
    public void ShowMoreGames() => more.Visible = AsyncImageDownload.instance.HasGames;

    public void onPlayGame()
    {
        play.IsActive = shop.IsActive = more.IsActive = false;
        LevelChanger.instance.FadeToScene("RoomChapter");
    }
}
