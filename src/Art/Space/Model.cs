using System.Numerics;

namespace Art;

/// <summary>An object that turns in space: a group with <c>turned="yaw pitch"</c>.
/// It holds bodies with <c>solid="width height depth"</c>, whose sides are flat pictures.</summary>
/// <remarks>Seen from so far away that nothing looks larger when it comes nearer.
/// x goes right, y down, z towards the player; all angles are in degrees.</remarks>
public sealed class Model
{
    const float Ambient = .32f, Lamp = .9f;
    internal static readonly Vector3 ToLamp = Vector3.Normalize(new(-.5f, -.75f, .8f)), Shade = new(.62f, .55f, .66f);

    Model(Node node, IReadOnlyList<Node> all)
    {
        Node = node;
        var angles = Read(node, "turned");
        (Yaw, Pitch) = (angles.X, angles.Y);
        Bodies = [.. all.Where(part => part.Attributes.ContainsKey("solid") && part.IsIn(node)).Select(part => new Body(part, all))];
        foreach (var body in Bodies)
            if (body.Node.Attributes.GetValueOrDefault("on") is { } carrier)
                body.Carrier = Bodies.FirstOrDefault(other => other.Node.Id == carrier && other != body)
                    ?? throw body.Node.Written.Error($"on=\"{carrier}\": '{node.Id}' has no body with this name.");
        Arrange();
    }

    internal static IEnumerable<Model> In(IReadOnlyList<Node> nodes) =>
        nodes.Where(node => node.Attributes.ContainsKey("turned")).Select(node => new Model(node, nodes));

    public Node Node { get; }

    /// <summary>Rotation to the right, as the finger pulls it.</summary>
    public float Yaw { get; set; }

    /// <summary>How far the player looks down on it.</summary>
    public float Pitch { get; set; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Body> Bodies { get; private set; }

    /// <summary>From the object's coordinates to the player's view. The object turns on its foot, from whatever height the player looks.</summary>
    internal Matrix4x4 View => Turn(new(Yaw, 0, 0)) * Turn(new(0, -Pitch, 0));

    /// <summary>Computes where everything appears now.</summary>
    public void Arrange()
    {
        var view = View;
        foreach (var body in Bodies) body.Stand(view);
        var left = Bodies.OrderBy(body => body.Middle.Z).ToList();
        var ordered = new List<Body>(left.Count);
        while (left.Count > 0)
        {
            // If they cover each other in a circle, ignore those that never overlap.
            var next = left.Find(body => !left.Exists(other => other != body && other.IsBehind(body)))
                ?? left.Find(body => !left.Exists(other => other != body && other.IsBehind(body) && !other.IsClearOf(body)))
                ?? left[0];
            left.Remove(next);
            ordered.Add(next);
        }
        Bodies = ordered;
    }

    /// <summary>Shows the object as drawn, for a stage without a game.</summary>
    internal void Pose(Stage stage)
    {
        for (int i = 0; i < Bodies.Count; i++)
        {
            var body = Bodies[i];
            stage.Raised[body.Node] = i + 1;
            stage.Poses[body.Node] = new(Matrix3x2.CreateTranslation(body.Middle.X, body.Middle.Y), 1);
            foreach (var side in body.Sides) stage.Poses[side.Node] = new(side.Flat, 1) { Tint = side.Light };
        }
    }

    /// <summary>Yaw, then how far it looks up, then how it leans.</summary>
    internal static Matrix4x4 Turn(Vector3 degrees)
    {
        var angles = degrees * (MathF.PI / 180);
        return Matrix4x4.CreateRotationZ(angles.Z) * Matrix4x4.CreateRotationX(angles.Y) * Matrix4x4.CreateRotationY(angles.X);
    }

    internal static Vector3 LightOn(Vector3 side) => Vector3.Lerp(Shade, Vector3.One, Math.Clamp(Ambient + Vector3.Dot(side, ToLamp) * Lamp, 0, 1));

    internal static Vector3 Read(Node node, string name)
    {
        float[] numbers = node.Numbers(name) ?? [];
        if (numbers.Length > 3) throw node.Written.Error($"{name}=\"{node.Attributes[name]}\" should be up to three numbers.");
        Array.Resize(ref numbers, 3);
        return new(numbers);
    }
}
