using SkiaSharp;

namespace Latchlight;

/// <summary>Shows and hides things by fading them. A group fades as a whole.</summary>
public static class QVMaster
{
    public static readonly SKColorF hideCol = new(1, 1, 1, 0), showCol = new(1, 1, 1);

    /// <summary>Fades to its full look. It must be active to be seen; <see cref="show2DItemNeedHide"/> sees to that.</summary>
    /// <param name="time">0 shows it at once, in its own colours.</param>
    public static void show2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0 && call == null) obj.Colour = showCol;
        else obj.FadeTo(1, time).Then(() => call?.Invoke());
    }

    /// <summary>Switches it on and fades it in from nothing.</summary>
    public static void show2DItemNeedHide(SceneObject obj, double time, Action? call = null)
    {
        (obj.Active, obj.Alpha) = (true, 0);
        show2DItem(obj, time, call);
    }

    /// <summary>Fades out and is switched off.</summary>
    /// <param name="time">0 makes it invisible at once: it stays active, and nothing is called.</param>
    public static void hide2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0) obj.Colour = hideCol;
        else obj.FadeTo(0, time).Then(() =>
        {
            obj.Active = false;
            call?.Invoke();
        });
    }

    /// <summary>Lights up and goes out again, each in this time. One that was off is off again afterwards.</summary>
    public static void showAndHide2DItem(SceneObject obj, double time)
    {
        bool wasActive = obj.Active;
        obj.Active = true;
        obj.FadeTo(1, time).Then(() => obj.FadeTo(0, time).Then(() => obj.Active = wasActive));
    }

    /// <summary>Goes out and comes back, each in this time.</summary>
    public static void HideAndShow2DItem(SceneObject obj, double time) => obj.FadeTo(0, time).Then(() => obj.FadeTo(1, time));
}
