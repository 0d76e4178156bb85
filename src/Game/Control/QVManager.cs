using Engine;

namespace Latchlight;

/// <summary>Starts what the whole game needs, once, and counts the time that is played.</summary>
public sealed class QVManager : DDOLSingleton<QVManager>
{
    const double updateInterval = 5;
    const int tarFrameRate = 30;

    bool needInit = true;
    int frames;
    double lastInterval;

    /// <summary>A level is being played.</summary>
    public bool isInGame { get; set; }

    /// <summary>Pictures a second: on average, and the lowest since the level began.</summary>
    public double fpsav { get; private set; } = tarFrameRate;
    public double minfps { get; private set; }

    static Clock Clock => Run.Current.Clock;

    public void init()
    {
        if (!needInit) return;
        needInit = false;
        QVData.instance.init();
        QVBase.instance.init();
        AudioManager.Main.init();
        lastInterval = Clock.RealNow;
    }

    /// <summary>A level has come into view.</summary>
    public void levelStart()
    {
        (frames, minfps, lastInterval) = (0, tarFrameRate, Clock.RealNow);
        Outside.instance.Reports.startPlay();
    }

    /// <summary>Called with each picture that is shown. Every five seconds it takes stock.</summary>
    public void CountFrame()
    {
        frames++;
        double passed = Clock.RealNow - lastInterval;
        if (passed < updateInterval) return;
        if (isInGame)
        {
            Outside.instance.Reports.addLevelDuration();
            GameManager.instance?.CheckcanShowAdMc();
        }
        double fps = frames / passed;
        minfps = Math.Min(minfps, fps);
        fpsav = (fps + fpsav) / 2;
        (frames, lastInterval) = (0, Clock.RealNow);
    }
}
