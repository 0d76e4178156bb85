namespace Latchlight;

/// <summary>A sound that belongs to a view: it is heard while the view is on top, over the music.</summary>
public sealed class Loop(string sound, float volume = 1)
{
    Sound? playing;
    bool isOn = true, isSeen;

    /// <summary>False keeps it silent: until something in the view has begun, or from now on.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Play();
        }
    }

    public void Show()
    {
        isSeen = true;
        Play();
    }

    public void Hide()
    {
        isSeen = false;
        Play();
    }

    void Play()
    {
        bool isHeard = isOn && isSeen;
        if (isHeard) playing ??= AudioManager.Main.NewSound(sound, true, null, true);
        playing?.setVolume(volume);
        if (playing != null && playing.playing != isHeard) playing.PlayOrPause(isHeard);
    }
}
