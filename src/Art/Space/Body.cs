using System.Numerics;

namespace Art;

/// <summary>A box, a drum or a ball of a <see cref="Model"/>. <see cref="Model.Arrange"/> computes where it appears.</summary>
public sealed class Body
{
    const float Touch = .5f; // bodies that overlap no more than this still count as side by side

    readonly Vector3 half;
    readonly Vector3[] axes = new Vector3[3]; // each half as long as the body

    internal Body(Node node, IReadOnlyList<Node> all)
    {
        Node = node;
        half = Model.Read(node, "solid") / 2;
        (Place, Turn) = (Model.Read(node, "place"), Model.Read(node, "turn"));
        Sides = [.. all.Where(part => part.Attributes.ContainsKey("side") && part.Parent == node).Select(part => new BodySide(part, half))];
    }

    public Node Node { get; }

    /// <summary>The middle of this body, counted from that of the whole object or of its carrier.</summary>
    public Vector3 Place { get; set; }

    /// <summary>Yaw, how far it looks up, and how it leans.</summary>
    public Vector3 Turn { get; set; }

    /// <summary>The body that this one moves with.</summary>
    public Body? Carrier { get; internal set; }

    /// <summary>All rotations about the middle of its carrier so far: a layer of a cube, a box that rolled over.</summary>
    public Matrix4x4 Rolled { get; set; } = Matrix4x4.Identity;

    public IReadOnlyList<BodySide> Sides { get; }

    /// <summary>Its middle, as the player sees it now.</summary>
    public Vector3 Middle { get; private set; }

    /// <summary>From its own coordinates to those of the whole object, however that is turned.</summary>
    public Matrix4x4 Frame => FrameAt(Place, Turn);

    /// <summary>The frame that the body would have at another place.</summary>
    internal Matrix4x4 FrameAt(Vector3 place, Vector3 turn) =>
        Model.Turn(turn) * Matrix4x4.CreateTranslation(place) * Rolled * (Carrier?.Frame ?? Matrix4x4.Identity);

    /// <summary>The distance from its middle to its farthest side.</summary>
    internal float Reaches => Math.Max(half.X, Math.Max(half.Y, half.Z));

    /// <summary>From now on this body moves with another one, or with the whole object. It stays where it is.</summary>
    public void HangOn(Body? carrier)
    {
        Matrix4x4.Invert(carrier?.Frame ?? Matrix4x4.Identity, out var inverse);
        Rolled *= (Carrier?.Frame ?? Matrix4x4.Identity) * inverse;
        Carrier = carrier;
    }

    /// <summary>True if this body moves with the other one, or is the other one.</summary>
    internal bool IsOn(Body other) => this == other || Carrier?.IsOn(other) == true;

    internal void Stand(Matrix4x4 view)
    {
        var frame = Frame * view;
        Middle = frame.Translation;
        for (int i = 0; i < 3; i++) axes[i] = Vector3.TransformNormal(i == 0 ? new(half.X, 0, 0) : i == 1 ? new(0, half.Y, 0) : new(0, 0, half.Z), frame);
        foreach (var side in Sides) side.Lie(frame, half);
    }

    /// <summary>True if this body must be drawn before the other one.</summary>
    internal bool IsBehind(Body other)
    {
        bool isBeside = false;
        if (Parts(this, other, 1) is { } first) return first;
        if (Parts(other, this, -1) is { } second) return second;
        return !isBeside && Middle.Z < other.Middle.Z - .01f;

        // If one body has a side with the other body wholly beyond it, that side decides.
        bool? Parts(Body one, Body two, int way)
        {
            foreach (var axis in one.axes)
            {
                float length = axis.Length();
                if (length == 0) continue;
                var normal = axis / length;
                float apart = Vector3.Dot(two.Middle - one.Middle, normal);
                if (MathF.Abs(apart) < length + two.Reach(normal) - Touch) continue;
                float towardsUs = normal.Z * MathF.Sign(apart) * way;
                if (MathF.Abs(towardsUs) > .001f) return towardsUs > 0;
                isBeside = true;
            }
            return null;
        }
    }

    /// <summary>True if neither covers any of the other, as the player sees them. A point, such as a hinge, covers nothing.</summary>
    internal bool IsClearOf(Body other) => half == default || other.half == default || axes.Concat(other.axes).Any(axis =>
    {
        var across = Vector3.Cross(axis, Vector3.UnitZ);
        return across != default && MathF.Abs(Vector3.Dot(other.Middle - Middle, across)) >= Reach(across) + other.Reach(across) - Touch * across.Length();
    });

    float Reach(Vector3 normal) => axes.Sum(axis => MathF.Abs(Vector3.Dot(axis, normal)));

    /// <summary>The middle of each side of a box, and the direction that it faces.</summary>
    internal IEnumerable<(Vector3 Middle, Vector3 Normal)> SeenSides =>
        from axis in axes
        from side in new[] { axis, -axis }
        select (Middle + side, Vector3.Normalize(side));

    /// <summary>The direction that the side faces which the player sees at a place.</summary>
    internal Vector3 SideAt(Vector2 place)
    {
        var (side, nearest) = (Vector3.UnitZ, float.MaxValue);
        foreach (var axis in axes)
        {
            float length = axis.LengthSquared(), along = axis.Z / length, at = Vector3.Dot(new Vector3(place, Middle.Z) - Middle, axis) / length;
            if (length == 0 || MathF.Abs(along) < 1e-6f) continue;
            float leaves = (MathF.Sign(along) - at) / along; // where the line to the player leaves the body through this side
            if (leaves < nearest) (nearest, side) = (leaves, Vector3.Normalize(axis) * MathF.Sign(along));
        }
        return side;
    }

    /// <summary>True if this body hides a place from the player.</summary>
    public bool Hides(Vector3 place)
    {
        float enter = 0, leave = float.MaxValue; // along the line from there to the player
        foreach (var axis in axes)
        {
            float length = axis.LengthSquared(), along = axis.Z / length, at = Vector3.Dot(place - Middle, axis) / length;
            if (length == 0) return false;
            if (MathF.Abs(along) < 1e-6f)
            {
                if (MathF.Abs(at) > 1) return false;
                continue;
            }
            float a = (-1 - at) / along, b = (1 - at) / along;
            (enter, leave) = (Math.Max(enter, Math.Min(a, b)), Math.Min(leave, Math.Max(a, b)));
        }
        return leave > enter + Touch;
    }
}
