namespace Latchlight;

/// <summary>The last level of a chapter is won.</summary>
public sealed class EndScene : Scene
{
    readonly InterfaceButton menu = null!;

    protected override void Open()
    {
        var chapter = OneGameInfoControl.instance;
        Add(Interface.Panel("end", Layers.Room, this, ("chapter", QVData.instance.curChap), ("name", QVLocalization.instance.Phrase(chapter.curRoom + "/name")),
            ("stars", StarData.Count)));
        menu.IsSilent = true;
        menu.onClick = GoBack;
    }

    protected override void GoBack() => LevelChanger.instance.FadeToScene("MainMenu");
}
