namespace Latchlight;

/// <summary>A sound that belongs to a view. It plays over the music while the view is open.</summary>
public sealed class Loop(string sound)
{
    Sound? playing;
    Tween? swelling;
    double volume = 1;
    bool isSeen;

    public string Name => sound;

    /// <summary>The sound pauses while a closer view is open.</summary>
    public bool IsOnlyHere { get; init; }

    /// <summary>From 0, silent, to 1.</summary>
    public double Volume
    {
        get => volume;
        set
        {
            swelling?.Stop();
            Set(value);
        }
    }

    /// <summary>False while the sound is turned off, even if its view is open.</summary>
    public bool IsOn { get => volume > 0; set => Volume = value ? 1 : 0; }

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

    /// <summary>Makes the sound gradually louder or softer.</summary>
    public void Swell(ILife owner, double to, double seconds)
    {
        swelling?.Stop();
        if (volume == to) return;
        double from = volume;
        swelling = Tween.Start(owner, seconds, () => t => Set(from + (to - from) * t));
    }

    void Set(double to)
    {
        volume = to;
        Play();
    }

    internal bool IsHeard => volume > 0 && isSeen;

    void Play()
    {
        if (IsHeard) playing ??= AudioManager.instance.NewSound(sound, true, null, true);
        playing?.setVolume((float)volume);
        if (playing != null && playing.playing != IsHeard) playing.PlayOrPause(IsHeard);
    }
}
