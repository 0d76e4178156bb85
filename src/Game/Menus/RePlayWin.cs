namespace Latchlight;

/// <summary>Asks the player before a level restarts from its beginning.</summary>
public sealed class RePlayWin : Window
{
    [FromDrawing] readonly InterfaceButton yes = null!, no = null!;

    public RePlayWin(Scene scene) : base(scene, "replay", ("text", ""), ("isBegun", 1)) => no.onClick = Back;

    /// <param name="level">The level's number, as players know it.</param>
    public void show(int level, Action agreed)
    {
        var levels = QVData.instance.Levels;
        bool isBegun = Enumerable.Range(0, levels.Count).Any(place => LevelList.NumberOf(levels, place) == level && QVData.instance.HasBegun(place));
        Panel.Set("text", string.Format(QVLocalization.instance.Phrase("Replay/Text"), level));
        Panel.Set("isBegun", isBegun ? 1 : 0);
        yes.onClick = () =>
        {
            Back();
            agreed();
        };
        Open();
    }
}
