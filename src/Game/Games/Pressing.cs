namespace Latchlight;

/// <summary>Buttons that a game or a lock of its own counts by their numbers.</summary>
public static class Pressing
{
    /// <summary>A press tells which one it was. They are silent: what comes of it is heard.</summary>
    public static void WhenPressed(this IEnumerable<ClickButton> buttons, Action<int> press)
    {
        foreach (var (i, button) in buttons.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => press(i);
        }
    }

    /// <summary>Things that a press turns on by one, the right button back, the mouse's wheel both ways: <c>~i</c> is a turn back, as <see cref="Counters"/> know it.</summary>
    public static void WhenTurned(this IReadOnlyList<ClickButton> buttons, Action<int> turn)
    {
        buttons.WhenPressed(turn);
        foreach (var (i, button) in buttons.Index()) button.onWheel += way => turn(way < 0 ? ~i : i);
    }
}
