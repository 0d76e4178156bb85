namespace Latchlight;

/// <summary>Starts what the whole game needs, once.</summary>
public sealed class QVManager : DDOLSingleton<QVManager>
{
    bool needInit = true;

    /// <summary>A level is being played.</summary>
    public bool isInGame { get; set; }

    public void init()
    {
        if (!needInit) return;
        needInit = false;
        QVData.instance.init();
        QVBase.instance.init();
        AudioManager.Main.init();
    }
}
