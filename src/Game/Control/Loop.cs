namespace Latchlight;

/// <summary>A sound that belongs to a view: it is heard while the view is on top, over the music.</summary>
public sealed class Loop(string sound)
{
    Sound? playing;

    /// <summary>False keeps it silent until something in the view has begun.</summary>
    public bool IsOn { get; set; } = true;

    public void Show()
    {
        if (!IsOn) return;
        playing ??= AudioManager.Main.NewSound(sound, true, null, true);
        if (!playing.playing) playing.PlayOrPause(true);
    }

    public void Hide() => playing?.PlayOrPause(false);
}
