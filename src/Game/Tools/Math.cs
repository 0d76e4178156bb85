using System.Numerics;
using Engine;

namespace QVTool;

/// <summary>Angles, ranges and outlines.</summary>
/// <remarks>Angles are degrees and run as <see cref="SceneObject.Rotation"/> does: from the x axis to the y axis, clockwise on the screen.</remarks>
public static class Math
{
    internal const float Degrees = 180 / MathF.PI;

    /// <summary>The turn from one direction to another, from -360 to 360: it jumps where the directions cross the negative x axis.</summary>
    public static float AngleForDeltaVector2(Vector2 startVector, Vector2 endVector) =>
        (MathF.Atan2(endVector.Y, endVector.X) - MathF.Atan2(startVector.Y, startVector.X)) * Degrees;

    /// <summary>How far a line leans from the vertical, from -90 to 90. A level one has 90.</summary>
    public static float AngleForPosition(Vector2 startPosition, Vector2 endPosition)
    {
        var way = endPosition - startPosition;
        return way.Y == 0 ? 90 : MathF.Atan(way.X / way.Y) * Degrees;
    }

    /// <summary>Between two directions, from 0 to 180. Without a direction it is 0.</summary>
    public static float AngleForVector2(Vector2 startVector, Vector2 endVector)
    {
        float angle = MathF.Acos(Vector2.Dot(startVector, endVector) / (startVector.Length() * endVector.Length())) * Degrees;
        return float.IsNaN(angle) ? 0 : angle;
    }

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

    public static Vector2 ClampForVector(Vector2 startV2, Vector2 minV2, Vector2 maxV2) => Vector2.Min(Vector2.Max(startV2, minV2), maxV2);

    /// <summary>The point lies inside the outline: seen from it, the edges go round once.</summary>
    public static bool IsInitForPolygon(Vector2 point, IReadOnlyList<Vector2> polygonPosition)
    {
        float sum = 0;
        for (int i = 0; i < polygonPosition.Count; i++)
            sum += AngleForVector2(polygonPosition[i] - point, polygonPosition[(i + 1) % polygonPosition.Count] - point);
        return MathF.Abs(sum - 360) < .1f;
    }

    /// <summary>The corners are where these things stand.</summary>
    public static bool IsInitForPolygon(Vector2 point, IReadOnlyList<SceneObject> polygonObj) => IsInitForPolygon(point, [.. polygonObj.Select(corner => corner.Position)]);

    /// <summary>Sorts things by their numbers, and the numbers with them. Equal ones keep their order.</summary>
    public static T[] MappingBubbleSort<T>(T[] array, float[] value)
    {
        int[] order = [.. Enumerable.Range(0, value.Length).OrderBy(i => value[i])];
        ((T[])[.. order.Select(i => array[i])]).CopyTo(array, 0);
        ((float[])[.. order.Select(i => value[i])]).CopyTo(value, 0);
        return array;
    }
}
