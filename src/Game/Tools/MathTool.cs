using System.Numerics;

namespace Latchlight;

/// <summary>Directions from -180 to 180 degrees, measured like the angles of <see cref="QVTool.Math"/>.</summary>
public static class MathTool
{
    /// <summary>The direction from the middle of an object to the finger. It counts from the object's own rotation.</summary>
    public static float GetMouseAngle(SceneObject center) => GetTwoV2Angle(Vector2.Zero, center.FromScreen(Finger.instance.Position));

    /// <summary>The direction from one place to another.</summary>
    public static float GetTwoV2Angle(Vector2 startV, Vector2 tarV) => MathF.Atan2(tarV.Y - startV.Y, tarV.X - startV.X) * QVTool.Math.Degrees;
}
