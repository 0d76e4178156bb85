using System.Numerics;
using Engine;
using SkiaSharp;

namespace Latchlight;

/// <summary>Shows and hides things by fading them.</summary>
/// <remarks>A group fades as a whole. Whatever is hidden at once stays active; what fades out is switched off at its end.</remarks>
public static class QVMaster
{
    public const float hideAlpha = 0;

    public static readonly SKColorF hideCol = new(1, 1, 1, 0), halfCol = new(1, 1, 1, .12f), showCol = new(1, 1, 1), huiCol = new(.55f, .55f, .55f),
        txtCol0 = new(.93f, .871f, .465f), txtCol1 = new(.3f, .285f, .168f);

    // ---- in

    /// <summary>Fades to its full look. It must be active to be seen; <see cref="show2DItemNeedHide"/> sees to that.</summary>
    /// <param name="time">0 shows it at once, in its own colours.</param>
    public static void show2DItem(SceneObject obj, double time, Action? call = null)
    {
        if (time == 0 && call == null) obj.Colour = showCol;
        else show2DItem(obj, 1, time, call);
    }

    /// <param name="value">How opaque it becomes.</param>
    public static void show2DItem(SceneObject obj, float value, double time, Action? call = null) => obj.FadeTo(value, time).Then(() => call?.Invoke());

    /// <summary>Switches it on and fades it in from nothing.</summary>
    public static void show2DItemNeedHide(SceneObject obj, double time, Action? call = null, float alpha = 1)
    {
        (obj.Active, obj.Alpha) = (true, hideAlpha);
        show2DItem(obj, alpha, time, call);
    }

    /// <summary>Fades a group in from nothing.</summary>
    public static void showObj(SceneObject cont, double time)
    {
        cont.Alpha = hideAlpha;
        cont.FadeTo(1, time);
    }

    /// <summary>Fades a group in from nothing to how it looks now.</summary>
    public static void showPopAn(SceneObject cont, double time)
    {
        float alpha = cont.Alpha;
        cont.Alpha = hideAlpha;
        cont.FadeTo(alpha, time);
    }

    // ---- out

    /// <summary>Fades out and is switched off.</summary>
    /// <param name="time">0 makes it invisible at once: it stays active, and nothing is called.</param>
    /// <returns>How opaque it was.</returns>
    public static float hide2DItem(SceneObject obj, double time, Action? call = null)
    {
        float alpha = obj.Alpha;
        if (time == 0) obj.Colour = hideCol;
        else obj.FadeTo(0, time).Then(() =>
        {
            obj.Active = false;
            call?.Invoke();
        });
        return alpha;
    }

    public static void hideCont(SceneObject cont, double time) => hide2DItem(cont, time);

    /// <summary>Fades out and stays active.</summary>
    public static void hideObj(SceneObject cont, double time) => cont.FadeTo(0, time);

    public static void hideContUI(SceneObject cont, double time) => hideObj(cont, time);

    // ---- flash and blink

    /// <summary>Lights up and goes out again, each in this time. One that was off is off again afterwards.</summary>
    public static void showAndHide2DItem(SceneObject obj, double time, Action? call = null)
    {
        bool wasActive = obj.Active;
        obj.Active = true;
        obj.FadeTo(1, time).Then(() => obj.FadeTo(0, time).Then(() =>
        {
            if (!wasActive) obj.Active = false;
            call?.Invoke();
        }));
    }

    /// <summary>Goes out and comes back, each in this time.</summary>
    public static void HideAndShow2DItem(SceneObject obj, double time, Action? call = null) =>
        obj.FadeTo(0, time).Then(() => obj.FadeTo(1, time).Then(() => call?.Invoke()));

    // ---- colours and order

    public static SKColorF ChangeAlpha(SKColorF color, float alpha) => color.WithAlpha(alpha);
    public static void SetColorAlpha(ref SKColorF col, float alpha) => col = col.WithAlpha(alpha);
    public static void SetColorAlpha(SceneObject obj, float alpha) => obj.Alpha = alpha;
    public static void SetOrder(SceneObject obj, int index) => obj.Order = index;

    // ---- places

    public static void ResetTransform(SceneObject transform) => (transform.Position, transform.Scale, transform.Rotation) = (Vector2.Zero, Vector2.One, 0);

    /// <summary>A place in the window, in the coordinates of an object.</summary>
    /// <returns>False if the object is too flat to have any.</returns>
    public static bool WorldToUILocal(Vector2 worldPos, SceneObject parent, out Vector2 uiLocal)
    {
        uiLocal = parent.FromScreen(worldPos);
        return parent.ToView.GetDeterminant() != 0;
    }

    /// <summary>From the first direction to the second, from -180 to 180 degrees, as <see cref="SceneObject.Rotation"/> counts them.</summary>
    public static float AngleSigned(Vector2 v1, Vector2 v2) => MathF.Atan2(v1.X * v2.Y - v1.Y * v2.X, Vector2.Dot(v1, v2)) * QVTool.Math.Degrees;
}
