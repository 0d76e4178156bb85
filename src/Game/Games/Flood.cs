namespace Latchlight;

/// <summary>Foam, porridge or popcorn rises for half a minute, or a clock runs down.
/// If the player doesn't stop it in time, a clip shows what comes of it, and the level restarts from its beginning, without any items or clues.</summary>
/// <remarks>The flood pauses while a menu or another window of the game is open.</remarks>
/// <param name="end">The clip that plays when time is up.</param>
/// <param name="rising">The name of the rising group. Every drawing that contains it shows the flood.</param>
/// <param name="rise">Draws that group at a height from 0, the bottom, to 1, the top.</param>
/// <param name="sounds">The sounds of the end, each with its time in seconds.</param>
/// <param name="keep">The key that saves the elapsed time when the player leaves the level. Without a key, the flood starts over.</param>
public sealed class Flood(RoomPart room, Anim end, string rising, Action<SceneObject, float> rise, (string Name, double At)[] sounds,
    string? keep = null, double seconds = 30) : ILife
{
    const double KeepSeconds = 2, BackSeconds = .6;      // BackSeconds: until a close-up has closed

    /// <summary>Plays every two seconds, every second when twenty seconds are left, and twice a second in the last five.</summary>
    public string? Tick { get; init; }

    double spent, kept, sinceTick;
    bool isRunning, isOver;
    SceneObject[]? things;

    public bool Exists => !isOver && room.Exists;
    public bool Rests => GameManager.instance?.HasWindow == true;

    static Preferences Store => Preferences.instance;

    /// <summary>Starts the flood, unless it is already rising.</summary>
    public void Begin()
    {
        if (isRunning) return;
        isRunning = true;
        if (keep != null) spent = kept = Math.Clamp(Store.GetFloat(keep, 0), 0, seconds);
        if (isOver)
        {
            Draw();
            return;
        }
        double last = Clock.instance.Now;
        Clock.instance.When(this, () =>
        {
            double now = Clock.instance.Now;
            double passed = Math.Min(now - last, Clock.Frame); // time spent in a window doesn't count
            last = now;
            spent += passed;
            Sound(passed);
            Draw();
            if (keep != null && spent - kept > KeepSeconds) Store.SetFloat(keep, (float)(kept = spent));
            return spent >= seconds;
        }, Overflow).IsForPlayer = true;
    }

    void Draw()
    {
        things ??= [.. RoomManager.instance.Parts.Select(part => part.Panel.Find(rising)).OfType<SceneObject>()];
        float height = (float)Math.Clamp(spent / seconds, 0, 1);
        foreach (var thing in things) rise(thing, height);
    }

    void Sound(double passed)
    {
        sinceTick += passed;
        double left = seconds - spent;
        if (Tick == null || sinceTick < (left >= 20 ? 2 : left >= 5 ? 1 : .5)) return;
        sinceTick = 0;
        AudioManager.instance.PlayNewSound(Tick);
    }

    /// <summary>Takes this many seconds away from the player. If none are left, the flood is over at once.</summary>
    public void Hurry(double by) => spent = Math.Min(spent + by, seconds);

    /// <summary>Stops the flood for good, at its current height.</summary>
    public void Stop()
    {
        isOver = true;
        if (keep == null || !isRunning) return;
        spent = (float)spent;           // rounded like the saved value, so that the clock shows the same time when the player returns
        Store.SetFloat(keep, (float)spent);
        Draw();
    }

    /// <summary>Ends the level, after everything that still moves has come to rest.</summary>
    void Overflow()
    {
        Stop();
        var game = GameManager.instance!;
        Clock.instance.When(room, () => game.allCanClick && !game.HasWindow, () =>
        {
            game.Hold(room);
            QVData.instance.deleteOneLevelData(QVData.instance.curLevel); // already here, in case the player quits during the clip
            game.Views.BackToMainRoom();
            Clock.instance.After(room, BackSeconds, () =>
            {
                end.Visible = true;
                foreach (var (sound, at) in sounds) Clock.instance.After(room, at, () => AudioManager.instance.PlayNewSound(sound));
                QVPlayAn.playAn(end, game.LoadLevel);
            });
        });
    }
}
