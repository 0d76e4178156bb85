namespace Latchlight;

/// <summary>Leads from one scene to the next through a moment of darkness.</summary>
public sealed class LevelChanger : DDOLSingleton<LevelChanger>
{
    const double FadeSeconds = .3;

    readonly Shade cover = new(Compositor.Dark) { Layer = Layers.Cover, Visible = false, Alpha = 0, Shields = true };
    string? sceneName;

    /// <summary>The names to use with <see cref="FadeToScene"/>.</summary>
    static readonly Dictionary<string, Func<Scene>> scenes = new()
    {
        ["MainMenu"] = () => new MainMenu(),
        ["RoomChapter"] = () => new SelectChapterScene(),
        ["RoomSelect"] = () => new SelectLevelScene(),
        ["MoveAniScene"] = () => new MoveAniSence(),
        ["Main"] = () => new GameManager(),
        ["EndScene"] = () => new EndScene(),
        ["Login"] = () => new Login(),
    };

    public Scene? Current { get; private set; }

    /// <summary>True if the current scene is about to be replaced.</summary>
    public bool IsUnderWay => sceneName != null;

    /// <summary>True if the next scene isn't fully visible yet. Don't ask the clock instead: after a long ending, it counts the fade as background.</summary>
    public bool IsDark => cover.Visible;

    /// <summary>Hides all windows and messages, and the darkness between two scenes. Call this only for the last picture: at the next start, they would flash up in it.</summary>
    public void ShowSceneAlone()
    {
        foreach (var pane in Screen.instance.Panes.Where(pane => pane.Layer >= Layers.Window)) pane.Visible = false;
    }

    public void FadeToScene(string name)
    {
        bool isUnderWay = IsUnderWay;
        sceneName = name;
        if (isUnderWay) return;
        if (Current == null)
        {
            OnFadeComplete();
            return;
        }
        if (!Screen.instance.Panes.Contains(cover)) Screen.instance.Add(cover);
        cover.Visible = true;
        Fade(1).Then(OnFadeComplete);
    }

    Tween Fade(float to)
    {
        cover.StopTweens();
        return Tween.Start(cover, FadeSeconds, () =>
        {
            float from = cover.Alpha;
            return t => cover.Alpha = from + (to - from) * t;
        });
    }

    void OnFadeComplete()
    {
        string name = sceneName!;
        sceneName = null;
        Current?.End();
        Current = null;
        Current = scenes[name]();
        AudioManager.instance.ResetBGM();
        Current.Begin();
        if (cover.Visible && sceneName == null) Fade(0).Then(() => cover.Visible = false); // otherwise the scene itself has already led on to another one
    }
}
