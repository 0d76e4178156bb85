namespace Latchlight;

/// <summary>Starts everything that the whole game needs, once.</summary>
public sealed class QVManager : DDOLSingleton<QVManager>
{
    const double MeasureSeconds = 5, TargetRate = 30;

    bool needInit = true;
    Panel? warning;
    Wait? measuring;

    /// <summary>True if a level is being played.</summary>
    public bool isInGame { get; set; }

    public void init()
    {
        if (!needInit) return;
        needInit = false;
        Preferences.instance.Failing = Warn;
        QVData.instance.init();
        QVBase.instance.init();
        JsonManagerEvent.instance.init();
        AudioManager.instance.init();
    }

    /// <summary>Pictures per second while something moves: the average, and the lowest value in this level.</summary>
    public double fpsav { get; private set; } = TargetRate;
    public double minfps { get; private set; } = TargetRate;

    /// <summary>Called when a level is there. Whatever was measured before no longer counts.</summary>
    public void levelStart()
    {
        minfps = TargetRate;
        Clock.instance.TakeRate();
        JsonManagerEvent.instance.startPlay();
        Measure();
    }

    /// <summary>While a level is played, counts the time for the server's reports and checks whether a film for a hint is due.
    /// Without a server or films, no timer runs, so that the game can rest.</summary>
    internal void Measure()
    {
        measuring?.Stop();
        if (Server.instance.Address == null && !QVBase.instance.HasStartLoad) return;
        measuring = Clock.instance.After(this, MeasureSeconds, () =>
        {
            if (Clock.instance.TakeRate() is { } rate) (fpsav, minfps) = ((fpsav + rate) / 2, Math.Min(minfps, rate));
            if (!isInGame) return;
            JsonManagerEvent.instance.addLevelDuration();
            GameManager.instance?.CheckcanShowAdMc();
            Measure();
        });
    }

    /// <summary>Shows a warning in the window while nothing can be saved.</summary>
    void Warn(bool isFailing)
    {
        if (warning != null) Screen.instance.Remove(warning);
        warning = isFailing ? Screen.instance.Add(Interface.Panel("unsaved", Layers.Cover + 1)) : null;
        warning?.IsGhost = true;
    }
}
