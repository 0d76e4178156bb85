using System.Numerics;
using Engine;

namespace Latchlight;

/// <summary>The pointer and its directions. Angles run as those of <see cref="QVTool.Math"/>.</summary>
public static class MathTool
{
    /// <summary>Where the pointer is seen from the middle of an object, from -180 to 180.</summary>
    public static float GetMouseAngle(SceneObject center) => GetTwoV2Angle(Vector2.Zero, QVTool.Mouse.GetMouseLocalPostion(center));

    public static Vector2 GetMouse2DPosi() => Finger.instance.Position;

    /// <summary>The direction from one place to another.</summary>
    public static float GetTwoV2Angle(Vector2 startV, Vector2 tarV) => MathF.Atan2(tarV.Y - startV.Y, tarV.X - startV.X) * QVTool.Math.Degrees;

    /// <summary>Which of the four ways a swipe goes. None and exact diagonals give 0,0.</summary>
    public static Vector2 GetDir(Vector2 delta)
    {
        var (across, down) = (MathF.Abs(delta.X), MathF.Abs(delta.Y));
        return across > down ? new(MathF.Sign(delta.X), 0) : down > across ? new(0, MathF.Sign(delta.Y)) : Vector2.Zero;
    }

    public static Vector2 GetRandomDir() => new Vector2[] { Vector2.UnitY, -Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX }[QVTool.Random.Range(0, 4)];

    /// <summary>The same direction, over -180 and up to 180.</summary>
    public static float RemapAngle180(float angle) => -QVTool.Math.StandardValue(-angle, -180, 180);
}
