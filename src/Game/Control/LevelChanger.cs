namespace Latchlight;

/// <summary>Leads from one scene to the next through a moment of darkness.</summary>
public sealed class LevelChanger : DDOLSingleton<LevelChanger>
{
    internal const double FadeSeconds = .3;
    const string Title = "MainMenu";

    readonly Shade cover = new(Compositor.Dark) { Layer = Layers.Cover, Visible = false, Alpha = 0, Shields = true };
    string? sceneName;
    string currentName = Title;
    double begun; // when the current scene opened
    LevelFolder? level; // the latest one

    /// <summary>The names to use with <see cref="FadeToScene"/>.</summary>
    static readonly Dictionary<string, Func<Scene>> scenes = new()
    {
        [Title] = () => new MainMenu(),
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

    /// <summary>Hides all windows and messages, and the darkness between two scenes.
    /// Call this only for the last picture: at the next start, they would flash up in it.</summary>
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
        Fade(cover, 1).Then(OnFadeComplete);
    }

    /// <summary>True if the player has pressed something in this scene. A fault before that comes from the scene itself, and would only come back.</summary>
    bool IsPlayed => Finger.instance.PressedAt > begun;

    /// <summary>False if even the title fails by itself.</summary>
    public bool CanOpenAgain => IsPlayed || currentName != Title;

    /// <summary>After a fault, opens the scene again as it was last saved, or the title if that wouldn't help.
    /// Whatever the fault has left half done or shut is gone with the old scene.</summary>
    public void OpenAgain() => Change(IsPlayed ? sceneName ?? currentName : Title, QVData.instance.TakeBack);

    /// <summary>Frees the memory that the previous level needed.</summary>
    internal void Enter(LevelFolder next)
    {
        if (level != null && level != next)
        {
            level.Drawings.Forget(); // otherwise a long game would keep the drawings of all its levels
            SoundMixer.instance.Forget();
        }
        level = next;
    }

    /// <summary>Fades a cover in or out. The player can press what lies below once half of the cover has gone, and not before seeing it.</summary>
    internal static Tween Fade(Pane cover, float to)
    {
        cover.StopTweens();
        cover.IsGhost = false;
        return Tween.Start(cover, FadeSeconds, () =>
        {
            float from = cover.Alpha;
            return t =>
            {
                cover.Alpha = from + (to - from) * t;
                cover.IsGhost = to == 0 && t > .5f;
            };
        });
    }

    void OnFadeComplete() => Change(sceneName!);

    /// <param name="between">Called when the old scene has closed and saves nothing more.</param>
    void Change(string name, Action? between = null)
    {
        (currentName, sceneName, begun) = (name, null, Clock.instance.Now);
        Current?.End();
        Current = null;
        between?.Invoke();
        Current = scenes[name]();
        AudioManager.instance.ResetBGM();
        Current.Begin();
        if (cover.Visible && sceneName == null) Fade(cover, 0).Then(() => cover.Visible = false); // otherwise the scene itself has already led on to another one
    }
}
