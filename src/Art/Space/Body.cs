using System.Numerics;

namespace Art;

/// <summary>A box, a drum or a ball of a <see cref="Model"/>. Where it is seen, its <see cref="Model.Arrange"/> says.</summary>
public sealed class Body
{
    const float Touch = .5f; // so deep bodies may stand in each other and still be side by side

    readonly Vector3 half;
    readonly Vector3[] axes = new Vector3[3]; // each as long as half the body

    internal Body(Node node, IReadOnlyList<Node> all)
    {
        Node = node;
        half = Model.Read(node, "solid") / 2;
        (Place, Turn) = (Model.Read(node, "place"), Model.Read(node, "turn"));
        Sides = [.. all.Where(part => part.Attributes.ContainsKey("side") && part.Parent == node).Select(part => new BodySide(part, half))];
    }

    public Node Node { get; }

    /// <summary>The middle of this body, from that of the thing or of the body that carries it.</summary>
    public Vector3 Place { get; set; }

    /// <summary>Yaw, how far it looks up, and how it leans.</summary>
    public Vector3 Turn { get; set; }

    /// <summary>The body that this one moves with.</summary>
    public Body? Carrier { get; internal set; }

    /// <summary>How all that was turned since, round the middle of its carrier: a layer of a cube, a box that rolled over.</summary>
    public Matrix4x4 Rolled { get; set; } = Matrix4x4.Identity;

    public IReadOnlyList<BodySide> Sides { get; }

    /// <summary>As we see it now.</summary>
    public Vector3 Middle { get; private set; }

    /// <summary>In the thing itself, however that is turned.</summary>
    public Matrix4x4 Frame => FrameAt(Place, Turn);

    /// <summary>The frame if the body stood elsewhere.</summary>
    internal Matrix4x4 FrameAt(Vector3 place, Vector3 turn) => Model.Turn(turn) * Matrix4x4.CreateTranslation(place) * Rolled * (Carrier?.Frame ?? Matrix4x4.Identity);

    /// <summary>From its middle to its farthest side.</summary>
    internal float Reaches => Math.Max(half.X, Math.Max(half.Y, half.Z));

    /// <summary>From now on this body moves with another one, or with the whole thing. It stays where it is.</summary>
    public void HangOn(Body? carrier)
    {
        Matrix4x4.Invert(carrier?.Frame ?? Matrix4x4.Identity, out var inverse);
        Rolled *= (Carrier?.Frame ?? Matrix4x4.Identity) * inverse;
        Carrier = carrier;
    }

    /// <summary>This body moves with the other one, or is it.</summary>
    internal bool IsOn(Body other) => this == other || Carrier?.IsOn(other) == true;

    internal void Stand(Matrix4x4 view)
    {
        var frame = Frame * view;
        Middle = frame.Translation;
        for (int i = 0; i < 3; i++) axes[i] = Vector3.TransformNormal(i == 0 ? new(half.X, 0, 0) : i == 1 ? new(0, half.Y, 0) : new(0, 0, half.Z), frame);
        foreach (var side in Sides) side.Lie(frame, half);
    }

    /// <summary>This body must be drawn before the other one.</summary>
    internal bool IsBehind(Body other)
    {
        bool isBeside = false;
        if (Parts(this, other, 1) is { } first) return first;
        if (Parts(other, this, -1) is { } second) return second;
        return !isBeside && Middle.Z < other.Middle.Z - .01f;

        // A side of one body with the other one wholly beyond it decides.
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

    /// <summary>As we see them, neither covers anything of the other.</summary>
    internal bool IsClearOf(Body other) => axes.Concat(other.axes).Any(axis =>
    {
        var across = Vector3.Cross(axis, Vector3.UnitZ);
        return across != default && MathF.Abs(Vector3.Dot(other.Middle - Middle, across)) >= Reach(across) + other.Reach(across) - Touch * across.Length();
    });

    float Reach(Vector3 normal) => axes.Sum(axis => MathF.Abs(Vector3.Dot(axis, normal)));

    /// <summary>The middle of each side of a box, and where it looks.</summary>
    internal IEnumerable<(Vector3 Middle, Vector3 Normal)> SeenSides => axes.SelectMany(axis => new[] { axis, -axis }).Select(axis => (Middle + axis, Vector3.Normalize(axis)));

    /// <summary>Where the side looks that we see at a place.</summary>
    internal Vector3 SideAt(Vector2 place)
    {
        var (side, nearest) = (Vector3.UnitZ, float.MaxValue);
        foreach (var axis in axes)
        {
            float length = axis.LengthSquared(), along = axis.Z / length, at = Vector3.Dot(new Vector3(place, Middle.Z) - Middle, axis) / length;
            if (length == 0 || MathF.Abs(along) < 1e-6f) continue;
            float leaves = (MathF.Sign(along) - at) / along; // the way to us comes out of this side there
            if (leaves < nearest) (nearest, side) = (leaves, Vector3.Normalize(axis) * MathF.Sign(along));
        }
        return side;
    }

    /// <summary>This body hides what lies at a place as we see it.</summary>
    public bool Hides(Vector3 place)
    {
        float enter = 0, leave = float.MaxValue; // along the way from there to us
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
