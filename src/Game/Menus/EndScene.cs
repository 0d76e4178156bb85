namespace Latchlight;

/// <summary>Follows the last level of a chapter.</summary>
public sealed class EndScene : Scene
{
    [FromDrawing] readonly InterfaceButton menu = null!;

    protected override void Open()
    {
        var chapter = OneGameInfoControl.instance;
        Add(Interface.Panel($"end-{chapter.curRoom}", Layers.Room));
        Add(Interface.Panel("end", Layers.Room + 1, this, ("name", QVLocalization.instance.Phrase(chapter.curRoom + "/name")), ("stars", StarData.Count)));
        menu.IsSilent = true;
        menu.onClick = GoBack;
    }

    protected override void GoBack() => LevelChanger.instance.FadeToScene("MainMenu");
}
