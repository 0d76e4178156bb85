using SkiaSharp;

namespace Latchlight;

/// <summary>Shows and hides objects by fading them. A group fades as a whole.</summary>
public static class QVMaster
{
    public static readonly SKColorF hideCol = new(1, 1, 1, 0), showCol = new(1, 1, 1);

    /// <summary>Fades an object in. An inactive object stays invisible; for that, use <see cref="show2DItemNeedHide"/>.</summary>
    /// <param name="time">0 shows the object at once, in its own colours.</param>
    public static void show2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0 && call == null) obj.Colour = showCol;
        else obj.FadeTo(1, time).Then(() => call?.Invoke());
    }

    /// <summary>Activates an object and fades it in from nothing.</summary>
    public static void show2DItemNeedHide(SceneObject obj, double time, Action? call = null)
    {
        (obj.Active, obj.Alpha) = (true, 0);
        show2DItem(obj, time, call);
    }

    /// <summary>Fades an object out and then deactivates it.</summary>
    /// <param name="time">0 makes the object invisible at once. It then stays active, and nothing is called.</param>
    public static void hide2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0) obj.Colour = hideCol;
        else obj.FadeTo(0, time).Then(() =>
        {
            obj.Active = false;
            call?.Invoke();
        });
    }

    /// <summary>Fades an object in and out again, each in this time. An inactive object is inactive again afterwards.</summary>
    public static void showAndHide2DItem(SceneObject obj, double time)
    {
        bool wasActive = obj.Active;
        obj.Active = true;
        obj.FadeTo(1, time).Then(() => obj.FadeTo(0, time).Then(() => obj.Active = wasActive));
    }

    /// <summary>Fades an object out and in again, each in this time.</summary>
    public static void HideAndShow2DItem(SceneObject obj, double time) => obj.FadeTo(0, time).Then(() => obj.FadeTo(1, time));
}
