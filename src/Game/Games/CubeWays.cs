using System.Numerics;

namespace Latchlight;

/// <summary>The 24 orientations of a cube, numbered for the rules of a game: a box that rolls over, or the small cubes of a large one.
/// 0 is the orientation in the drawing.</summary>
public static class CubeWays
{
    static readonly List<Matrix4x4> ways = Find();

    static List<Matrix4x4> Find()
    {
        List<Matrix4x4> found = [Matrix4x4.Identity];
        for (int i = 0; i < found.Count; i++)
            foreach (var axis in new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ })
                if (found[i] * Quarter(axis) is var next && !found.Contains(next)) found.Add(next);
        return found;
    }

    static Matrix4x4 Quarter(Vector3 axis)
    {
        var quarter = Matrix4x4.CreateFromAxisAngle(axis, MathF.PI / 2);
        for (int row = 0; row < 4; row++)
            for (int column = 0; column < 4; column++) quarter[row, column] = MathF.Round(quarter[row, column]);
        return quarter;
    }

    /// <summary>The rotation to pass to <c>Turned.Roll(piece, CubeWays.Of(now))</c>.</summary>
    public static Matrix4x4 Of(int way) => ways[way];

    /// <summary>The orientation after a quarter turn about an axis. The axis doesn't turn with the cube.</summary>
    public static int Roll(int way, Vector3 axis) => ways.IndexOf(ways[way] * Quarter(axis));

    /// <summary>Where a point or a side of the drawn cube is now.</summary>
    public static Vector3 Now(int way, Vector3 drawn) => Vector3.Transform(drawn, ways[way]);
}
