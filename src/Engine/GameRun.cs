using GameSound;

namespace Engine;

/// <summary>One running game, with its clock, screen, sounds and services.</summary>
/// <remarks>It belongs to the thread that created it. That way tests can play many games side by side.</remarks>
public sealed class GameRun : IDisposable
{
    [ThreadStatic] static GameRun? current;

    static readonly Task<SoundBank> sounds = Task.Run(() => new SoundBank()); // in the background: a game waits for it only at its first sound

    readonly Dictionary<Type, object> services = [];

    /// <param name="seed">Tests pass one. Chance then repeats itself, and sounds end when the test's clock says so.</param>
    public GameRun(Preferences preferences, int? seed = null)
    {
        Preferences = preferences;
        Random = seed is { } number ? new Random(number) : new Random();
        Finger = new Finger(Screen, Clock);
        Sounds = new SoundMixer(sounds, patient: seed != null);
        current = this;
    }

    /// <summary>The game that runs on this thread.</summary>
    public static GameRun instance => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public Clock Clock { get; } = new();
    public Screen Screen { get; } = new();
    public Finger Finger { get; }
    public Preferences Preferences { get; }
    public SoundMixer Sounds { get; }

    /// <summary>The source of chance. Tests replace it to see the same again.</summary>
    public Random Random { get; set; }

    /// <summary>True if a device plays the sounds. Otherwise they advance with the game's clock.</summary>
    public bool IsHeard { get; set; }

    /// <summary>True while the window is minimised. Time and sounds stand still until it is back.</summary>
    public bool IsAway { get; set => field = Sounds.Rests = value; }

    /// <summary>Nothing moves and the finger holds nothing, so there is time to paint what will be seen later.</summary>
    public bool IsCalm => Finger.Held == null && Clock.NextChange > 0;

    /// <summary>The English name of one of the seven languages.</summary>
    public string Language { get; set; } = "English";

    /// <summary>The game's only object of this type, created at the first call.</summary>
    public T Service<T>() where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known)) return (T)known;
        var made = new T();
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Lets time pass: first for the finger, then for clips, tweens and waits. Saves all results before the next picture.</summary>
    public void Advance(double seconds)
    {
        if (IsAway) seconds = 0;
        Finger.Update();
        if (!IsHeard) Sounds.Advance(seconds);
        Finger.Early.Watch(() => Clock.Advance(seconds));
        if (Finger.IsWaiting) Finger.Update(); // what the press waited for may have ended, and nothing else might wake the game
        Preferences.Commit();
    }

    public void Dispose()
    {
        Screen.Clear();
        Preferences.Commit();
        if (current == this) current = null;
    }
}
