namespace Latchlight;

/// <summary>What fills the window: the title, a strip of cards, the level screen. One replaces the other.</summary>
public abstract class Scene : ILife
{
    readonly List<Pane> panes = [];

    public bool Exists { get; private set; } = true;

    /// <summary>The scene stands and is about to be seen.</summary>
    protected abstract void Open();

    /// <summary>The scene is about to go.</summary>
    protected virtual void Close() { }

    /// <summary>The open windows, the topmost last.</summary>
    internal List<Window> Windows { get; } = [];

    /// <summary>Something stands over the scene and wants an answer.</summary>
    public bool HasWindow => Windows.Count > 0;

    /// <summary>Esc: the topmost window first, then what the scene itself does.</summary>
    public void Back()
    {
        if (Windows.Count > 0) Windows[^1].Back();
        else GoBack();
    }

    protected virtual void GoBack() { }

    /// <summary>What is said in short at its upper edge.</summary>
    public ShowTextInfo Toast => field ??= new ShowTextInfo(this);

    /// <summary>Puts something into the window that goes with the scene.</summary>
    protected internal T Add<T>(T pane) where T : Pane
    {
        panes.RemoveAll(other => !other.Exists); // else a long game would keep the pictures of all that came and went
        panes.Add(pane);
        return Screen.instance.Add(pane);
    }

    internal void Begin() => Open();

    internal void End()
    {
        Close();
        Exists = false;
        foreach (var pane in panes) Screen.instance.Remove(pane);
        Clock.instance.Haste = 1;
        (Finger.instance.Hurry, Finger.instance.Wheel, Finger.instance.Typed) = (null, null, null);
    }
}
