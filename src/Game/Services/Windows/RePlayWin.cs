using Engine;

namespace Latchlight;

/// <summary>Asks before a level starts from its beginning.</summary>
public sealed class RePlayWin : Window
{
    readonly InterfaceButton yes = null!, no = null!;

    public RePlayWin(Scene scene) : base(scene, "replay", ("text", "")) => no.onClick = Back;

    /// <param name="level">The number that players see.</param>
    public void show(int level, Action agreed)
    {
        Panel.Set("text", string.Format(QVLocalization.instance.Phrase("Replay/Text"), level));
        yes.onClick = () =>
        {
            Back();
            agreed();
        };
        Open();
    }
}
