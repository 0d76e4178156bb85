using System.Numerics;

namespace QVTool;

/// <summary>Angles and ranges.</summary>
/// <remarks>Angles are in degrees and measured like <see cref="SceneObject.Rotation"/>: from the x axis to the y axis, clockwise on the screen.</remarks>
public static class Math
{
    internal const float Degrees = 180 / MathF.PI;

    /// <summary>The angle from one direction to another, from -360 to 360. It jumps where the directions cross the negative x axis.</summary>
    public static float AngleForDeltaVector2(Vector2 startVector, Vector2 endVector) =>
        (MathF.Atan2(endVector.Y, endVector.X) - MathF.Atan2(startVector.Y, startVector.X)) * Degrees;

    /// <summary>Brings a value into a range by adding or subtracting whole turns: in the range from 0 to 360, 370 becomes 10.
    /// The upper end itself becomes the lower end.</summary>
    public static float StandardValue(float array, float min, float max)
    {
        float low = MathF.Min(min, max), turn = MathF.Abs(max - min);
        if (turn == 0) return low;
        float value = array - turn * MathF.Floor((array - low) / turn);
        return value < low + turn ? MathF.Max(value, low) : low; // a value just below the range can be rounded up to its upper end
    }

    public static int StandardValue(int array, int min, int max)
    {
        int low = System.Math.Min(min, max), turn = System.Math.Abs(max - min);
        return turn == 0 ? low : low + ((array - low) % turn + turn) % turn;
    }
}
