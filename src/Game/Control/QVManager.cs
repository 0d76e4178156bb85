using Engine;

namespace Latchlight;

/// <summary>Starts what the whole game needs, once.</summary>
public sealed class QVManager : DDOLSingleton<QVManager>
{
    bool needInit = true;
    Panel? warning;

    /// <summary>A level is being played.</summary>
    public bool isInGame { get; set; }

    public void init()
    {
        if (!needInit) return;
        needInit = false;
        Run.Current.Preferences.Failing = Warn;
        QVData.instance.init();
        QVBase.instance.init();
        AudioManager.Main.init();
    }

    /// <summary>The window says that nothing is kept, for as long as that is so.</summary>
    void Warn(bool isFailing)
    {
        if (warning != null) Run.Current.Screen.Remove(warning);
        warning = isFailing ? Run.Current.Screen.Add(Interface.Panel("unsaved", Layers.Cover + 1)) : null;
        warning?.IsGhost = true;
    }
}
