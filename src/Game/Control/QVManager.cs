namespace Latchlight;

/// <summary>Starts what the whole game needs, once.</summary>
public sealed class QVManager : DDOLSingleton<QVManager>
{
    const double MeasureSeconds = 5, TargetRate = 30;

    bool needInit = true;
    Panel? warning;
    Wait? measuring;

    /// <summary>A level is being played.</summary>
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

    /// <summary>Pictures a second while something moves: on average, and at worst in this level.</summary>
    public double fpsav { get; private set; } = TargetRate;
    public double minfps { get; private set; } = TargetRate;

    /// <summary>The level is there, and what was seen before it no longer counts.</summary>
    public void levelStart()
    {
        minfps = TargetRate;
        Clock.instance.TakeRate();
        JsonManagerEvent.instance.startPlay();
        Measure();
    }

    /// <summary>While a level is played its time counts, if there is a server to be told, and films for hints may come due. Else the game is left to rest.</summary>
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

    /// <summary>The window says that nothing is kept, for as long as that is so.</summary>
    void Warn(bool isFailing)
    {
        if (warning != null) Screen.instance.Remove(warning);
        warning = isFailing ? Screen.instance.Add(Interface.Panel("unsaved", Layers.Cover + 1)) : null;
        warning?.IsGhost = true;
    }
}
