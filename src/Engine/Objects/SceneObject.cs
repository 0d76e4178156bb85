using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A named group of a drawing: something the game shows, hides, moves, turns or fades.</summary>
/// <remarks>Places are those of the drawing around it; turn and scale are counted from how it is drawn.</remarks>
public class SceneObject : ILife
{
    const int Raised = 50;

    readonly List<SceneObject> children = [];
    Matrix3x2 drawn = Matrix3x2.Identity; // to the parent that it was drawn in
    bool isActive = true;
    Vector2 position, tremor, scale = Vector2.One;
    SKColorF colour = new(1, 1, 1);
    Matrix3x2? flat;
    float rotation;
    int order;
    bool isRaised;

    public string Name { get; private set; } = "";
    public Panel Panel { get; private set; } = null!;
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    internal Node Node { get; private set; } = null!;

    /// <summary>Called with each change of how it stands: something in another drawing looks like it.</summary>
    internal Action? Changed { get; set; }

    /// <summary>The game placed it: its clip leaves it alone from then on.</summary>
    internal bool IsPosed { get; private set; }

    /// <summary>What its picture goes through before it is laid in its place.</summary>
    internal virtual Matrix3x2 Lift => Matrix3x2.Identity;

    /// <summary>How high it lies over what is drawn beside it.</summary>
    internal int Height => order + (isRaised ? Raised : 0);

    /// <summary>Of something that turns in space: this is the whole of it.</summary>
    public Turned? Whole
    {
        get
        {
            var around = Parent;
            while (around is not (null or Turned)) around = around.Parent;
            return (Turned?)around;
        }
    }

    /// <summary>False once its drawing has left the screen for good.</summary>
    public bool Exists => Panel.Exists;

    /// <summary>What this thing moves and rests with: a game that the drawing belongs to.</summary>
    public ILife? Owner { get; set; }

    public bool Rests => (Owner ?? Parent)?.Rests == true;

    /// <summary>The thing's own switch. It is seen only if all its parents are on, too.</summary>
    public bool Active
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            Change();
        }
    }

    /// <summary>The thing and all its parents are on, whether or not their drawing is on the screen.</summary>
    public bool IsThere => isActive && Parent?.IsThere != false;

    /// <summary>The drawing says that this thing looks like something in another one: the game does not switch it.</summary>
    public bool IsTied => Array.Exists(SvgElement.Ties, tie => Says(tie) != null);

    public bool IsShown => isActive && (Parent?.IsShown ?? Panel.IsShown);

    public Vector2 Position { get => position; set => Pose(ref position, value); }

    /// <summary>How far from its place it is seen just now.</summary>
    internal Vector2 Tremor { get => tremor; set => Pose(ref tremor, value); }

    /// <summary>Clockwise, in degrees.</summary>
    public float Rotation { get => rotation; set => Pose(ref rotation, value); }

    public Vector2 Scale { get => scale; set => Pose(ref scale, value); }

    /// <summary>0 is invisible, 1 as drawn.</summary>
    public float Alpha { get => colour.Alpha; set => Colour = colour.WithAlpha(value); }

    /// <summary>What its picture is multiplied by: white as drawn, grey darker, with alpha 0 invisible.</summary>
    public SKColorF Colour { get => colour; set => Pose(ref colour, value); }

    /// <summary>0 as drawn. Of things that are drawn beside each other, one with more lies over one with less.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            Change();
        }
    }

    /// <summary>Where it was drawn.</summary>
    public Vector2 Home => drawn.Translation;

    /// <summary>From its own coordinates to those of its parent.</summary>
    public Matrix3x2 ToParent
    {
        get
        {
            if (flat is { } lies) return lies;
            var shape = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(rotation * MathF.PI / 180) * drawn;
            shape.Translation = position + tremor;
            return shape;
        }
    }

    /// <summary>From its own coordinates to those of the whole drawing.</summary>
    public Matrix3x2 ToView => ToParent * (Parent?.ToView ?? Matrix3x2.Identity);

    /// <summary>Where its own 0,0 is seen in the window.</summary>
    public Vector2 OnScreen => ToScreen(Vector2.Zero);

    /// <summary>Where a place in its own coordinates is seen in the window.</summary>
    public Vector2 ToScreen(Vector2 place) => Panel.ToScreen(Vector2.Transform(place, ToView));

    /// <summary>A place in the window, in its own coordinates.</summary>
    public Vector2 FromScreen(Vector2 place) => Matrix3x2.Invert(ToView, out var inverse) ? Vector2.Transform(Panel.FromScreen(place), inverse) : Vector2.Zero;

    /// <summary>Where a place beside it, in the same coordinates as its position, is seen in the window.</summary>
    public Vector2 Seen(Vector2 place) => Parent?.ToScreen(place) ?? Panel.ToScreen(place);

    /// <summary>A place in the window, in the same coordinates as its position.</summary>
    public Vector2 Beside(Vector2 place) => Parent?.FromScreen(place) ?? Panel.FromScreen(place);

    /// <summary>Where the finger is, in the same coordinates as its position.</summary>
    public Vector2 FingerPlace => Beside(Finger.instance.Position);

    /// <summary>What its drawing says of it that is for the game, such as hint="GetMc0".</summary>
    public string? Says(string attribute) => Node.Attributes.GetValueOrDefault(attribute);

    /// <summary>A child by its name, or by a way like "lid/lock".</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? found = this;
        foreach (string name in path.Split('/')) found = found?.children.Find(child => child.Name == name);
        return found;
    }

    /// <summary>A side of something that turns in space: it lies as that says, whatever its own place and turn.</summary>
    internal void Lie(Matrix3x2 toParent, Vector3 light)
    {
        if (flat == toParent) return;
        (flat, colour, IsPosed) = (toParent, new(light.X, light.Y, light.Z, Alpha), true);
        Change();
    }

    /// <summary>Over what is drawn beside it, while it moves.</summary>
    public void Raise(bool isRaised = true)
    {
        this.isRaised = isRaised;
        Panel.Change();
    }

    /// <summary>Lies and turns as another thing that was drawn of the same, whatever the size and the place there.</summary>
    internal virtual void StandLike(SceneObject other)
    {
        if (order != other.order) Order = other.order;
        if (!other.IsPosed || !Matrix3x2.Invert(other.drawn, out var back)) return;
        Position = other.position == other.Home ? Home : Vector2.Transform(other.position, back * drawn);
        Rotation = other.rotation;
    }

    internal void Attach(Panel panel, Node node, SceneObject? parent)
    {
        (Panel, Name, Parent, isActive) = (panel, node.Id, parent, !node.Hidden);
        Draw(node);
        position = drawn.Translation;
        parent?.children.Add(this);
        Start();
    }

    /// <summary>The drawing was read anew. What the game did to this thing stays.</summary>
    internal void Draw(Node node)
    {
        var before = drawn.Translation;
        Node = node;
        if (IsPosed) return;
        // Groups between a thing and its parent that only a clip moves are no objects.
        drawn = Parent != null && Matrix3x2.Invert(Parent.Node.ToView, out var inverse) ? node.ToView * inverse : node.ToView;
        position += drawn.Translation - before;
    }

    /// <summary>Called once, when its drawing is read: the rest of the object is there.</summary>
    protected virtual void Start() { }

    private protected void Pose<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        IsPosed = true;
        Change();
    }

    protected void Change()
    {
        Panel.Change();
        Changed?.Invoke();
    }
}
