using System.Numerics;
using Art;

namespace Engine;

/// <summary>A wire, a thread, a stroke of chalk that the game draws. Its drawing says what it looks like, and shows it as long as the game gives no points.</summary>
public class Line : SceneObject
{
    IReadOnlyList<Vector2>? points;

    /// <summary>In its own coordinates: those of the drawing, unless its group was moved. Less than two draw nothing.</summary>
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

    internal override void StandLike(SceneObject other)
    {
        base.StandLike(other);
        if (other is Line { points: { } same } && same != points)
        {
            points = same;
            Change();
        }
    }
}
