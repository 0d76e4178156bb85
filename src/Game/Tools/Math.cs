using System.Numerics;

namespace QVTool;

/// <summary>Angles and ranges.</summary>
/// <remarks>Angles are degrees and run as <see cref="SceneObject.Rotation"/> does: from the x axis to the y axis, clockwise on the screen.</remarks>
public static class Math
{
    internal const float Degrees = 180 / MathF.PI;

    /// <summary>The turn from one direction to another, from -360 to 360: it jumps where the directions cross the negative x axis.</summary>
    public static float AngleForDeltaVector2(Vector2 startVector, Vector2 endVector) =>
        (MathF.Atan2(endVector.Y, endVector.X) - MathF.Atan2(startVector.Y, startVector.X)) * Degrees;

    /// <summary>Brings a value into a range by whole turns: 370 in 0 to 360 is 10. The upper end belongs to the next turn.</summary>
    public static float StandardValue(float array, float min, float max)
    {
        float low = MathF.Min(min, max), turn = MathF.Abs(max - min);
        if (turn == 0) return low;
        float value = array - turn * MathF.Floor((array - low) / turn);
        return value < low + turn ? MathF.Max(value, low) : low; // a hair below the range is rounded to its end
    }

    public static int StandardValue(int array, int min, int max)
    {
        int low = System.Math.Min(min, max), turn = System.Math.Abs(max - min);
        return turn == 0 ? low : low + ((array - low) % turn + turn) % turn;
    }
}
