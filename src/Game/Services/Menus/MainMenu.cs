using Engine;

namespace Latchlight;

/// <summary>The title.</summary>
public sealed class MainMenu : Scene
{
    readonly InterfaceButton play = null!, options = null!, shop = null!;
    OptionWinMenu? myoption;
    MyStore? myStore;

    protected override void Open()
    {
        Add(Interface.Panel("title", Layers.Room, this));
        AudioManager.Main.ResetBGM();
        QVManager.instance.isInGame = false;
        play.onClick = onPlayGame;
        options.onClick = () => (myoption ??= new OptionWinMenu(this)).show();
        shop.onClick = () => (myStore ??= new MyStore(this)).onShow(isInGame: false);
        if (GameConfig.isBaseTest) _ = new TestCorner(this);
    }

    public void onPlayGame()
    {
        play.IsActive = shop.IsActive = false;
        LevelChanger.instance.FadeToScene("RoomChapter");
    }
}
