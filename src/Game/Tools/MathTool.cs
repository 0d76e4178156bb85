using System.Numerics;

namespace Latchlight;

/// <summary>Directions, from -180 to 180. They run as the angles of <see cref="QVTool.Math"/>.</summary>
public static class MathTool
{
    /// <summary>Where the finger is seen from the middle of a thing. It turns with the thing.</summary>
    public static float GetMouseAngle(SceneObject center) => GetTwoV2Angle(Vector2.Zero, center.FromScreen(Finger.instance.Position));

    /// <summary>From one place to another.</summary>
    public static float GetTwoV2Angle(Vector2 startV, Vector2 tarV) => MathF.Atan2(tarV.Y - startV.Y, tarV.X - startV.X) * QVTool.Math.Degrees;
}
