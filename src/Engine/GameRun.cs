using GameSound;

namespace Engine;

/// <summary>One running game and what it consists of.</summary>
/// <remarks>It belongs to the thread that made it: tests play many games side by side, each on a thread of its own.</remarks>
public sealed class GameRun : IDisposable
{
    [ThreadStatic] static GameRun? current;

    static readonly Task<SoundBank> sounds = Task.Run(() => new SoundBank()); // no game waits for it before its first sound

    readonly Dictionary<Type, object> services = [];

    /// <param name="seed">Tests name one: then chance repeats itself, and sounds end when the test's clock says so.</param>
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
    public Random Random { get; }

    /// <summary>A device plays the sounds. Else their time passes with the game's.</summary>
    public bool IsHeard { get; set; }

    /// <summary>The window is minimised: time and sounds stand still until it is back.</summary>
    public bool IsAway { get; set => field = Sounds.Rests = value; }

    /// <summary>Nothing moves, and the finger holds nothing: there is time for what is seen later.</summary>
    public bool IsCalm => Finger.Held == null && Clock.NextChange > 0;

    /// <summary>One of the seven, by its English name.</summary>
    public string Language { get; set; } = "English";

    /// <summary>The one object of this type, made when first asked for.</summary>
    public T Service<T>() where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known)) return (T)known;
        var made = new T();
        services[typeof(T)] = made;
        return made;
    }

    /// <summary>Lets time pass: first what the finger did, then clips, tweens and waits. What was to be kept is kept before the next picture.</summary>
    public void Advance(double seconds)
    {
        if (IsAway) seconds = 0;
        Finger.Update();
        if (!IsHeard) Sounds.Advance(seconds);
        Clock.Advance(seconds);
        if (Finger.IsWaiting) Finger.Update(); // what it waited for may have ended, and then nobody might wake the game
        Preferences.Commit();
    }

    public void Dispose()
    {
        Screen.Clear();
        Preferences.Commit();
        if (current == this) current = null;
    }
}
