using System.Numerics;
using Art;

namespace Engine;

/// <summary>A wire, a thread or a stroke of chalk that the game draws.
/// Its drawing defines the look, and is shown as it is until the game sets points.</summary>
public class Line : SceneObject
{
    IReadOnlyList<Vector2>? points;

    /// <summary>In the line's own coordinates: those of the drawing, unless its group was moved. Fewer than two points draw nothing.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get => points ?? [];
        set
        {
            points = [.. value];
            Change();
        }
    }

    internal void Draw(Stage stage)
    {
        if (points != null) stage.Lines[Node] = points;
    }

    internal override void StandLike(SceneObject other, Vector2 there, Vector2 here)
    {
        base.StandLike(other, there, here);
        if (other is Line { points: { } same } && same != points)
        {
            points = same;
            Change();
        }
    }
}
