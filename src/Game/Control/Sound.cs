namespace Latchlight;

/// <summary>A sound that was started or is ready to be. One that the game has no clip for stays silent.</summary>
public sealed class Sound(string name, SoundSource? source, Action<Sound>? callback)
{
    SoundSource? source = source;

    public string sndname => name;
    public bool loop { get; init; }

    internal bool IsTune => source?.IsTune == true;

    /// <summary>Someone waits for its end.</summary>
    internal bool IsAwaited => callback != null;
    internal double Started { get; } = Clock.instance.Now;

    /// <summary>Writing true to a sound that plays pauses it.</summary>
    public bool playing
    {
        get => source?.Playing == true;
        set => PlayOrPause(value);
    }

    /// <summary>From 0 to 1.</summary>
    public double progress => source is not { Length: > 0 } made ? 0 : made.Ended ? 1 : made.Position / made.Length;

    public bool finished => source == null || !loop && source.Ended;

    public void PlayOrPause(bool play)
    {
        if (play && !playing) source?.Resume();
        else source?.Pause();
    }

    /// <summary>Ends the sound for good. Whoever waits for it hears so, once.</summary>
    public void Finish() => End(source => source.Stop());

    /// <summary>Ends music for good, gently.</summary>
    public void FadeOut() => End(source => source.FadeOut());

    void End(Action<SoundSource> end)
    {
        if (source is not { } ended) return;
        source = null;
        end(ended);
        callback?.Invoke(this);
    }

    /// <summary>This is the music behind all else, and makes room for every tune.</summary>
    internal void StayBehind() => source?.IsBackground = true;

    public void Mute(bool v)
    {
        if (source != null) source.Muted = v;
    }

    public void setVolume(float setV)
    {
        if (source != null) source.Volume = setV;
    }

    public void Reset() => source?.Rewind();
}
