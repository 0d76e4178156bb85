namespace Latchlight;

/// <summary>Lets testers say who they are, and shows whether files can be saved here.</summary>
public sealed class Login : Scene
{
    [FromDrawing] readonly InterfaceButton playBtn = null!;
    [FromDrawing] readonly InterfaceButton[] parts = null!, names = null!;

    static DropDownGet Testers => DropDownGet.instance;

    protected override void Open()
    {
        var panel = Add(Interface.Panel("login", Layers.Room, this, [("files", LoadSaveCheck.Check()), .. Choice()]));
        playBtn.onClick = GoBack;
        foreach (var (i, part) in parts.Index()) part.onClick = () => Choose(() => Testers.OnChangePart(i));
        foreach (var (i, name) in names.Index()) name.onClick = () => Choose(() => Testers.OnChangeName(i));

        void Choose(Action change)
        {
            change();
            foreach (var (name, value) in Choice()) panel.Set(name, value);
        }
    }

    static (string, object)[] Choice() =>
    [
        ("part", Testers.partindex),
        ("name", Testers.nameindex),
        .. DropDownGet.nameArr[Testers.partindex].Select((name, i) => ($"name{i}", (object)name)),
        .. DropDownGet.partArr.Select((part, i) => ($"part{i}", (object)part)),
    ];

    protected override void GoBack() => LevelChanger.instance.FadeToScene("MainMenu");
}
