using Engine;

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
}
