using GameSound;

namespace Engine;

/// <summary>One sound that can be played. <see cref="SoundMixer.Open"/> creates it. Times are in seconds.</summary>
/// <remarks>
/// The game's thread sets what it wants. The thread that mixes follows, with short fades so that nothing clicks.
/// Neither waits for the other.
/// </remarks>
public sealed class SoundSource
{
    const float Glide = 1 / (.004f * SoundWave.Rate);       // a change of loudness takes some 4 ms
    const float Yield = 1 / (.4f * SoundWave.Rate);         // how fast a tune fades to make room for another one, or to end
    const int End = SoundWave.Rate / 25;                    // a loop that is played only once fades out this many samples before its end

    readonly SoundMixer mixer;
    readonly Lazy<SoundWave> wave;
    readonly bool patient;
    volatile bool wanted, rewinding, fading;
    long at;                                                // in samples; keeps counting past the end while a loop goes on unheard
    float loudness;                                         // of what is heard right now
    float presence = 1;                                     // falls while another tune goes first

    internal SoundSource(SoundMixer mixer, Func<SoundWave> make, bool patient)
    {
        (this.mixer, this.patient) = (mixer, patient);
        wave = new(make);
        if (!patient) mixer.MadeAfter.ContinueWith(_ => wave.Value, TaskScheduler.Default);
    }

    public string Name { get; init; } = "";
    public bool Loop { get; set; }
    public bool Muted { get; set; }

    /// <summary>A melody. Only one is heard at a time: the others fall silent, and come back after it.</summary>
    public bool IsTune { get; init; }

    /// <summary>The background music. Any other tune goes first.</summary>
    public bool IsBackground { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>True for muted sounds, too.</summary>
    public bool Playing => wanted && !Ended;

    /// <summary>True once it has played to its end, where it stays until it is played again.</summary>
    public bool Ended => !Loop && !rewinding && Made is { } made && Volatile.Read(ref at) >= Count(made);

    /// <summary>0 while the sound is still being made.</summary>
    public double Length => Made?.Seconds ?? 0;

    public double Position
    {
        get
        {
            long now = rewinding ? 0 : Volatile.Read(ref at);
            if (now > 0 && Made is { } made) now = Loop ? now % Count(made) : Math.Min(now, Count(made));
            return now / (double)SoundWave.Rate;
        }
    }

    /// <summary>Plays from the start.</summary>
    public void Play()
    {
        Rewind();
        Resume();
    }

    /// <summary>Continues from where it is, or from the start if it has ended.</summary>
    public void Resume()
    {
        if (Ended) Rewind();
        if (!wanted || rewinding) mixer.Began?.Invoke(Name);
        wanted = true;
        mixer.Add(this);
    }

    public void Pause() => wanted = false;

    /// <summary>Returns to the start. A sound that plays goes on from there.</summary>
    public void Rewind() => rewinding = true;

    public void Stop()
    {
        Pause();
        Rewind();
    }

    /// <summary>Ends the sound for good, as slowly as tunes make room.</summary>
    public void FadeOut() => fading = true;

    internal bool Silent => !Playing && loudness == 0;
    internal bool IsLeading => IsTune && !IsBackground && !Muted && Volume > 0 && Playing;

    SoundWave? Made => patient || wave.IsValueCreated ? wave.Value : null;

    static int Count(SoundWave wave) => wave.Samples.Length / wave.Channels;

    internal void Advance(long samples)
    {
        if (fading) Pause();                                    // nobody hears it, so it needn't fade
        if (!wanted) return;
        Volatile.Write(ref at, samples + (rewinding ? 0 : at));
        rewinding = false;
    }

    /// <summary>Adds its next samples to a block.</summary>
    /// <param name="yields">Another tune goes first, so this one continues unheard.</param>
    internal void Mix(Span<float> block, bool yields)
    {
        if (Made is not { Samples.Length: > 0 } made) return;
        int count = Count(made), right = made.Channels - 1;
        long now = at;
        for (int i = 0; i < block.Length; i += 2, now++)
        {
            if (now >= count && Loop) now %= count;
            if (now >= count) loudness = 0;
            if (loudness == 0)
            {
                if (rewinding)
                {
                    Volatile.Write(ref at, now = 0);        // before the flag falls, or the game would see the old end
                    rewinding = false;
                }
                if (!wanted || now >= count) break;
            }

            bool ends = made.Loop && !Loop && count - now < End;
            float aim = Muted || rewinding || !wanted || ends ? 0 : Volume;
            bool begins = now == 0 && !Loop;                // such a sound fades in by itself, and a knock must start hard
            loudness = begins || Math.Abs(aim - loudness) < .001f ? aim : loudness + Glide * (aim - loudness);
            presence = Math.Clamp(presence + (yields || fading ? -Yield : Yield), 0, 1);
            int sample = (int)now * made.Channels;
            block[i] += presence * loudness * made.Samples[sample] / 32768;
            block[i + 1] += presence * loudness * made.Samples[sample + right] / 32768;
        }
        Volatile.Write(ref at, now);
        if (fading && presence == 0) Pause();
    }
}
