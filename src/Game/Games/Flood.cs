namespace Latchlight;

/// <summary>Something rises for half a minute, or a clock runs down: foam, porridge, popcorn. Whoever does not stop it sees what comes of it, and begins the level anew, with the clues that he has seen.</summary>
/// <remarks>It waits while a menu or another window of the game lies over the level.</remarks>
/// <param name="end">What comes of the flood.</param>
/// <param name="rising">The group that rises, in each drawing that shows it.</param>
/// <param name="rise">Shows the flood, 0 at the bottom to 1 at the top.</param>
/// <param name="sounds">What is heard at the end, with the seconds.</param>
/// <param name="keep">Under this key the flood keeps its time when the player leaves the level; without one it begins anew.</param>
public sealed class Flood(RoomPart room, Anim end, string rising, Action<SceneObject, float> rise, (string Name, double At)[] sounds, string? keep = null, double seconds = 30) : ILife
{
    const double KeepSeconds = 2, BackSeconds = .6;      // until a close-up has shut

    /// <summary>A sound that is heard every other second, each one of the last twenty, and twice as often at the very end.</summary>
    public string? Tick { get; init; }

    /// <summary>Clues to numbers that chance draws: they are other ones afterwards.</summary>
    public string[] Stale { get; init; } = [];

    double spent, kept, sinceTick;
    bool isRunning, isOver;
    SceneObject[]? things;

    public bool Exists => !isOver && room.Exists;
    public bool Rests => GameManager.instance?.HasWindow == true;

    static Preferences Store => Preferences.instance;

    /// <summary>Lets the flood rise, if it does not yet.</summary>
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
            double passed = Math.Min(now - last, Clock.Frame); // what passed under a window does not count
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

    /// <summary>The player loses this many seconds. Without any left, the flood is over at once.</summary>
    public void Hurry(double by) => spent = Math.Min(spent + by, seconds);

    /// <summary>The flood stops for good, and stays as high as it is.</summary>
    public void Stop()
    {
        isOver = true;
        if (keep == null || !isRunning) return;
        spent = (float)spent;           // as it is kept: the clock shows the same when the level is entered again
        Store.SetFloat(keep, (float)spent);
        Draw();
    }

    /// <summary>What moves comes to its end first.</summary>
    void Overflow()
    {
        Stop();
        var game = GameManager.instance!;
        Clock.instance.When(room, () => game.allCanClick && !game.HasWindow, () =>
        {
            game.Hold(room);
            QVData.instance.deleteOneLevelData(QVData.instance.curLevel);
            game.Views.BackToMainRoom();
            Clock.instance.After(room, BackSeconds, () =>
            {
                end.Active = true;
                foreach (var (sound, at) in sounds) Clock.instance.After(room, at, () => AudioManager.instance.PlayNewSound(sound));
                QVPlayAn.playAn(end, () =>
                {
                    QVData.instance.deleteOneLevelData(QVData.instance.curLevel);
                    GameInfo.instance.Remember(QVData.instance.Levels[QVData.instance.curLevel].LevelName, Stale);
                    game.LoadLevel();
                });
            });
        });
    }
}
