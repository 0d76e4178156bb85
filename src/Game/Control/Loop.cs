namespace Latchlight;

/// <summary>A sound that belongs to a view: it is heard while the view is on top, over the music.</summary>
public sealed class Loop(string sound)
{
    Sound? playing;
    bool isOn = true;

    /// <summary>False keeps it silent: until something in the view has begun, or from now on.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            if (!isOn) Hide();
        }
    }

    public void Show()
    {
        if (!IsOn) return;
        playing ??= AudioManager.Main.NewSound(sound, true, null, true);
        if (!playing.playing) playing.PlayOrPause(true);
    }

    public void Hide() => playing?.PlayOrPause(false);
}
