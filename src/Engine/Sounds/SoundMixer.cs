using System.Diagnostics;
using GameSound;

namespace Engine;

/// <summary>
/// Plays and mixes sounds. An open sound device calls <see cref="Mix"/> from its own thread. Without one, <see cref="GameRun"/>
/// calls <see cref="Advance"/> instead. Everything else belongs to the game's thread.
/// </summary>
/// <param name="patient">
/// For tests: waits for a sound to be made when its length matters, so that only the test's clock decides when it ends.
/// Otherwise sounds are made on other threads, and no frame waits.
/// </param>
public sealed class SoundMixer(Task<SoundBank> bank, bool patient = false)
{
    const float Recovery = 1 - 1 / (.1f * SoundWave.Rate);  // how slowly the mix gets loud again: in a tenth of a second
    const float Fade = 1 / (.02f * SoundWave.Rate);         // how fast all sounds fall silent: those played to a beat must not run ahead of the clock

    volatile SoundSource[] sources = [];                    // replaced, never changed, because the device may be reading it
    float loudest = 1, presence = 1;
    double rest;

    public SoundMixer(SoundBank bank, bool patient = false) : this(Task.FromResult(bank), patient) { }

    public static SoundMixer instance => GameRun.instance.Sounds;

    /// <summary>No sound is made before this task is over. Making music keeps as many cores busy as the first picture needs.</summary>
    public Task MadeAfter { get; set; } = Task.CompletedTask;

    /// <summary>Silences the background music, even if no other tune plays.</summary>
    public bool MusicRests { get; set; }

    /// <summary>All sounds stand still. Later they continue from where they are.</summary>
    public bool Rests { get; set; }

    /// <summary>For tests: how long the game has waited for sounds so far. With a window it never waits.</summary>
    public TimeSpan Waited { get; private set; }

    /// <summary>Called with the name of each sound that begins.</summary>
    public Action<string>? Began { get; set; }

    /// <summary>A new sound, at its start and not yet playing. Null if the game has no sound of that name.</summary>
    public SoundSource? Open(string name, string chapter = "")
    {
        if (bank.Result.Has(name)) return new SoundSource(this, () => Make(name, chapter), patient) { Name = name, IsTune = bank.Result.IsTune(name) };
        Log.Warning($"There is no sound \"{name}\".");
        return null;
    }

    SoundWave Make(string name, string chapter)
    {
        long start = Stopwatch.GetTimestamp();
        try
        {
            return bank.Result.Get(name, chapter)!;
        }
        catch (Exception e) when (!patient)                 // nobody waits for that thread, so nobody else would report it
        {
            Log.Error($"The sound \"{name}\" can't be made: {e.Message}");
            return new SoundWave([], 1, false);
        }
        finally
        {
            if (patient) Waited += Stopwatch.GetElapsedTime(start);
        }
    }

    /// <summary>Frees the finished sounds. Those that play go on; the others are made again when they are next needed.</summary>
    public void Forget() => bank.Result.Forget();

    internal void Add(SoundSource source) => sources = [.. sources.Where(s => s != source && !s.Silent), source];

    /// <summary>Lets time pass while no device plays the sounds.</summary>
    public void Advance(double seconds)
    {
        rest += seconds * SoundWave.Rate;
        long samples = (long)rest;
        rest -= samples;
        foreach (var source in sources) source.Advance(samples);
    }

    /// <summary>Fills a block with the next samples: 44.1 kHz, left and right in turn, from -1 to 1.</summary>
    public void Mix(Span<float> block)
    {
        block.Clear();
        if (Rests && presence == 0) return;
        var playing = sources;
        SoundSource? tune = null;                               // the one that began last
        foreach (var source in playing)
            if (source.IsLeading) tune = source;
        foreach (var source in playing) source.Mix(block, yields: source.IsTune && source != tune && (tune != null || source.IsBackground && MusicRests));
        for (int i = 0; i < block.Length; i += 2)
        {
            // Many sounds at once may be too loud together. The whole mix gets quieter then, which sounds softer than cutting its peaks.
            loudest = Math.Max(1 + (loudest - 1) * Recovery, Math.Max(Math.Abs(block[i]), Math.Abs(block[i + 1])));
            presence = Math.Clamp(presence + (Rests ? -Fade : Fade), 0, 1);
            block[i] = presence * block[i] / loudest;
            block[i + 1] = presence * block[i + 1] / loudest;
        }
    }
}
