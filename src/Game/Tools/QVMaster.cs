using SkiaSharp;

namespace Latchlight;

/// <summary>Shows and hides objects by fading them. A group fades as a whole.</summary>
public static class QVMaster
{
    public static readonly SKColorF hideCol = new(1, 1, 1, 0), showCol = new(1, 1, 1);

    /// <summary>Fades an object in. A hidden object stays hidden; for that, use <see cref="show2DItemNeedHide"/>.</summary>
    /// <param name="time">0 shows the object at once, in its own colours.</param>
    public static void show2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0 && call == null) obj.Colour = showCol;
        else obj.FadeTo(1, time).Then(() => call?.Invoke());
    }

    /// <summary>Shows a hidden object: fades it in from nothing.</summary>
    public static void show2DItemNeedHide(SceneObject obj, double time, Action? call = null)
    {
        (obj.Visible, obj.Alpha) = (true, 0);
        show2DItem(obj, time, call);
    }

    /// <summary>Fades an object out and then hides it.</summary>
    /// <param name="time">0 makes the object transparent at once. It then doesn't count as hidden, and nothing is called.</param>
    public static void hide2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0) obj.Colour = hideCol;
        else obj.FadeTo(0, time).Then(() =>
        {
            obj.Visible = false;
            call?.Invoke();
        });
    }

    /// <summary>Fades an object in and out again, each in this time. A hidden object is hidden again afterwards.</summary>
    public static void showAndHide2DItem(SceneObject obj, double time)
    {
        bool wasVisible = obj.Visible;
        obj.Visible = true;
        obj.FadeTo(1, time).Then(() => obj.FadeTo(0, time).Then(() => obj.Visible = wasVisible));
    }

    /// <summary>Fades an object out and in again, each in this time.</summary>
    public static void HideAndShow2DItem(SceneObject obj, double time) => obj.FadeTo(0, time).Then(() => obj.FadeTo(1, time));
}
