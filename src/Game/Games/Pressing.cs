namespace Latchlight;

/// <summary>For games and locks with code of their own: says which one of several buttons the player pressed.</summary>
public static class Pressing
{
    /// <summary>Calls <paramref name="press"/> with the number of the pressed button.
    /// The buttons are silent, because whatever they do makes the sound.</summary>
    public static void WhenPressed(this IEnumerable<ClickButton> buttons, Action<int> press)
    {
        foreach (var (i, button) in buttons.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => press(i);
        }
    }
}
