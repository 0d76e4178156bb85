using System.Numerics;

namespace Art;

/// <summary>A flat picture on a body: <c>side="front"</c>, <c>right back left top bottom</c>, or <c>"yaw up distance"</c> from its middle.
/// Round bodies have the sides <c>round</c>, <c>hem</c> and <c>ball</c>, which always face the player.</summary>
public sealed class BodySide
{
    const float Edge = .02f; // a side at a flatter angle is invisible

    static readonly Matrix3x2 Nowhere = new(0, 0, 0, 0, 0, 0);

    readonly string? kind;
    readonly Matrix4x4 lies;

    /// <param name="half">Half the size of its body.</param>
    internal BodySide(Node node, Vector3 half)
    {
        Node = node;
        kind = node.Attributes["side"] is "round" or "hem" or "ball" ? node.Attributes["side"] : null;
        if (kind != null) return;
        Vector3 way = node.Attributes["side"] switch
        {
            "front" => new(0, 0, half.Z),
            "right" => new(90, 0, half.X),
            "back" => new(180, 0, half.Z),
            "left" => new(270, 0, half.X),
            "top" => new(0, 90, half.Y),
            "bottom" => new(0, -90, half.Y),
            _ => Model.Read(node, "side"),
        };
        lies = Matrix4x4.CreateTranslation(0, 0, way.Z) * Model.Turn(new(way.X, way.Y, 0));
    }

    public Node Node { get; }

    /// <summary>The direction that it faces, on its body.</summary>
    public Vector3 Normal => new(lies.M31, lies.M32, lies.M33);

    /// <summary>From its drawing to the middle of its body, as the player sees it. A side that faces away has no size.</summary>
    public Matrix3x2 Flat { get; private set; }

    public Vector3 Light { get; private set; } = Vector3.One;

    internal void Lie(Matrix4x4 body, Vector3 half)
    {
        if (kind == "ball") Flat = Matrix3x2.Identity;
        else if (kind != null) GoRound(Vector3.TransformNormal(Vector3.UnitY, body), half.Y);
        else
        {
            var frame = lies * body;
            var normal = new Vector3(frame.M31, frame.M32, frame.M33);
            var middle = frame.Translation - body.Translation;
            Flat = normal.Z < Edge ? Nowhere : new(frame.M11, frame.M12, frame.M21, frame.M22, middle.X, middle.Y);
            Light = Model.LightOn(normal);
        }
    }

    // A drum shows a lit strip along its axis. At its far end, the rim looks out behind the strip.
    void GoRound(Vector3 axis, float half)
    {
        var along = new Vector2(axis.X, axis.Y);
        float length = along.Length();
        var way = length < Edge ? Vector2.UnitY : along / length;
        var across = new Vector2(way.Y, -way.X);
        if (Vector2.Dot(across, new(Model.ToLamp.X, Model.ToLamp.Y)) > 0) across = -across; // in the drawing, the bright side is on the left
        if (kind == "round") Flat = new(across.X, across.Y, along.X, along.Y, 0, 0);
        else
        {
            var end = along * (axis.Z > 0 ? -half : half);
            var deep = way * MathF.Abs(axis.Z);
            Flat = new(across.X, across.Y, deep.X, deep.Y, end.X, end.Y);
        }
    }
}
