using System.Numerics;

namespace Engine;

// Pieces that keep turning about changing axes: the layers of a cube, a box that rolls over.
public sealed partial class Turned
{
    const float Stroke = 28; // units of the window that the finger must move to roll a piece

    static readonly Vector3[] sixWays = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    Action? stroke; // what a pull does, if the finger went down on a piece that rolls
    Func<Vector2, Action?> strokeAt = _ => null;

    /// <summary>Turns pieces together about an axis through the middle of the object that carries them. They stay that way.</summary>
    public Tween Roll(IEnumerable<SceneObject> pieces, Vector3 axis, float degrees, double seconds)
    {
        SceneObject[] all = [.. pieces];
        return Tween.Start(all[0], seconds, () =>
        {
            Matrix4x4[] from = [.. all.Select(piece => this[piece].Rolled)];
            return t =>
            {
                var turn = Matrix4x4.CreateFromAxisAngle(axis, degrees * t * MathF.PI / 180);
                for (int i = 0; i < all.Length; i++) this[all[i]].Rolled = from[i] * turn;
                Arrange();
            };
        });
    }

    /// <summary>Shows a piece with this rotation at once.</summary>
    public void Roll(SceneObject piece, Matrix4x4 now)
    {
        this[piece].Rolled = now;
        Arrange();
    }

    /// <summary>A stroke over one of these pieces asks to roll it, instead of turning the whole object. The pieces need no <c>hit</c>.</summary>
    /// <param name="may">A stroke counts only while this is true.</param>
    /// <param name="roll">Gets the piece, and the axis of the whole object about which the stroke would turn it.</param>
    /// <param name="ground">The side of the whole object on which the pieces roll. Without it, the side under the finger moves with the finger.</param>
    public void LetRoll(SceneObject[] pieces, Func<bool> may, Action<SceneObject, Vector3> roll, Vector3? ground = null) => strokeAt = place =>
    {
        if (PieceAt(place) is not { } piece || !pieces.Contains(piece)) return null;
        var side = ground is { } under ? -Seen(under) : this[piece].SideAt(place);
        return () =>
        {
            if (!may()) pulled = default;
            if (pulled.Length() < Stroke) return;
            var pull = FromScreen(pulled) - FromScreen(default);
            pulled = default;
            roll(piece, sixWays.MaxBy(axis => Vector2.Dot(pull, WayOf(side, axis))));
        };
    };

    Vector3 Seen(Vector3 way) => Vector3.TransformNormal(way, model.View);

    /// <summary>The frontmost piece at a place in the drawing.</summary>
    SceneObject? PieceAt(Vector2 place)
    {
        const float Behind = -1e4f;
        return model.Bodies.Select(body => pieces.GetValueOrDefault(body.Node))
            .LastOrDefault(piece => piece?.IsThere == true && this[piece].Hides(new(place, Behind)));
    }

    /// <summary>The direction in which a side appears to move when it turns about an axis. Zero if the side faces along the axis.</summary>
    Vector2 WayOf(Vector3 side, Vector3 axis)
    {
        var way = Vector3.Cross(Seen(axis), side);
        return way.Length() < .5f ? default : Vector2.Normalize(new(way.X, way.Y));
    }

    /// <summary>Finds a stroke that rolls one of these pieces about an axis. Returns its start and end in the window.</summary>
    /// <param name="ground">As in <see cref="LetRoll"/>.</param>
    public (Vector2 From, Vector2 To) StrokeFor(IEnumerable<SceneObject> pieces, Vector3 axis, Vector3? ground = null)
    {
        foreach (var piece in pieces)
            foreach (var (middle, normal) in this[piece].SeenSides.OrderByDescending(side => side.Normal.Z))
            {
                var way = WayOf(ground is { } under ? -Seen(under) : normal, axis);
                var place = new Vector2(middle.X, middle.Y);
                if (normal.Z <= 0 || way == default || PieceAt(place) != piece) continue;
                var from = ToScreen(place);
                return (from, from + Vector2.Normalize(ToScreen(way) - ToScreen(default)) * Stroke * 1.5f);
            }
        throw new InvalidOperationException($"{Name}: the player sees no side that a stroke could roll about {axis}.");
    }
}
