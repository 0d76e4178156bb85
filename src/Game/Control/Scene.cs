namespace Latchlight;

/// <summary>Whatever fills the window: the title, a strip of cards, the level screen. There is only one at a time.</summary>
public abstract class Scene : ILife
{
    readonly List<Pane> panes = [];

    public bool Exists { get; private set; } = true;

    /// <summary>Called when the scene is ready and about to appear.</summary>
    protected abstract void Open();

    /// <summary>Called when the scene is about to disappear.</summary>
    protected virtual void Close() { }

    /// <summary>The open windows, with the topmost last.</summary>
    internal List<Window> Windows { get; } = [];

    /// <summary>True if a window over the scene is waiting for an answer.</summary>
    public bool HasWindow => Windows.Count > 0;

    /// <summary>Called for Esc. Closes the topmost window, or does what the scene itself wants.</summary>
    public void Back()
    {
        if (Windows.Count > 0) Windows[^1].Back();
        else GoBack();
    }

    protected virtual void GoBack() { }

    /// <summary>Short messages at the upper edge.</summary>
    public ShowTextInfo Toast => field ??= new ShowTextInfo(this);

    /// <summary>Adds something to the window that disappears together with the scene.</summary>
    protected internal T Add<T>(T pane) where T : Pane
    {
        panes.RemoveAll(other => !other.Exists); // otherwise a long game would keep the pictures of everything that has come and gone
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
