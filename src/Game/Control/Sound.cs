namespace Latchlight;

/// <summary>A sound that is playing or ready to play. If the game has no clip for it, it stays silent.</summary>
public sealed class Sound(string name, SoundSource? source, Action<Sound>? callback)
{
    SoundSource? source = source;

    public string sndname => name;
    public bool loop { get; init; }

    internal bool IsTune => source?.IsTune == true;

    /// <summary>True if someone waits for its end.</summary>
    internal bool IsAwaited => callback != null;
    internal double Started { get; } = Clock.instance.Now;

    /// <summary>Careful: setting this to true pauses a sound that is already playing.</summary>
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

    /// <summary>Ends the sound for good. Whoever waits for its end is told once.</summary>
    public void Finish() => End(source => source.Stop());

    /// <summary>Fades the music out and ends it for good.</summary>
    public void FadeOut() => End(source => source.FadeOut());

    void End(Action<SoundSource> end)
    {
        if (source is not { } ended) return;
        source = null;
        end(ended);
        callback?.Invoke(this);
    }

    /// <summary>Makes this the background music, which gives way to every other tune.</summary>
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
