using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A named group of a drawing: something the game shows, hides, moves, turns or fades.</summary>
/// <remarks>Positions are in the coordinates of the parent. Rotation and scale are relative to the drawing.</remarks>
public class SceneObject : ILife
{
    const int Raised = 50;

    readonly List<SceneObject> children = [];
    Matrix3x2 drawn = Matrix3x2.Identity; // from its own coordinates to its parent's, as drawn
    bool isVisible = true;
    Vector2 position, tremor, scale = Vector2.One;
    SKColorF colour = new(1, 1, 1);
    Matrix3x2? flat;
    float rotation;
    int order, raised;

    public string Name { get; private set; } = "";
    public Panel Panel { get; private set; } = null!;
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    internal Node Node { get; private set; } = null!;

    /// <summary>For messages about mistakes: the file and the line that draw it.</summary>
    public string Written => Node.Written.Place;

    /// <summary>Called after each change of its look, if another drawing copies it.</summary>
    internal Action? Changed { get; set; }

    /// <summary>True once the game has moved it. Clips leave it alone from then on.</summary>
    internal bool IsPosed { get; private set; }

    /// <summary>Transforms its picture before it is put in place.</summary>
    internal virtual Matrix3x2 Lift => Matrix3x2.Identity;

    /// <summary>Objects with more height cover their neighbours.</summary>
    internal int Height => order + raised;

    /// <summary>The object in space that this is a piece of, if any.</summary>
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

    /// <summary>The mini-game that the drawing belongs to, if any. While it rests, so does this object.</summary>
    public ILife? Owner { get; set; }

    public bool Rests => (Owner ?? Parent)?.Rests == true;

    /// <summary>The object's own switch. The player sees it only if all its parents are on, too.</summary>
    public bool Visible
    {
        get => isVisible;
        set
        {
            if (isVisible == value) return;
            isVisible = value;
            Change();
        }
    }

    /// <summary>True if the object and all its parents are on, whether or not their drawing is on the screen.</summary>
    public bool IsThere => isVisible && Parent?.IsThere != false;

    /// <summary>True if it is there, and its drawing is on the screen.</summary>
    public bool IsShown => IsThere && Panel.IsShown;

    /// <summary>True if what the player sees at a place belongs to it.</summary>
    public bool Includes(Seen seen) => seen.Node?.IsIn(Node) == true;

    /// <summary>True for a page that takes turns with others. While another page is open, views from afar still show what is written on this one.</summary>
    public bool IsPage { get; set; }

    /// <summary>True if a clip fades it in. At the start it is there, but invisible.</summary>
    public bool IsFadedIn
    {
        get
        {
            for (var node = Node; node != null; node = node.Parent) if (node.Track?.FadesIn == true) return true;
            return false;
        }
    }

    /// <summary>True if the drawing copies this object from another one. The game must not switch it then.</summary>
    public bool IsTied => Array.Exists(SvgElement.Ties, tie => Says(tie) != null);

    /// <summary>Set this while something moves that hides or disables the object at the end.</summary>
    public bool WillGo { private get; set; }

    /// <summary>True while something takes it away. The player still sees it, but presses already reach what lies behind.</summary>
    public bool IsGoing => WillGo || Taker is { IsEnding: true } or { Time: 1 } || Parent?.IsGoing == true;

    /// <summary>The clip that takes it away, as its drawing says: <c>before="01.ani0"</c>.</summary>
    internal Anim? Taker { get; set; }

    /// <summary>If its drawing ties it to another object or a clip, says whether it will be there once everything has come to rest.</summary>
    internal Func<bool>? Follows { get; set; }

    /// <summary>True if it is there, or will be as soon as everything has come to rest.</summary>
    internal bool IsThereSoon => (isVisible || Follows?.Invoke() == true) && Parent?.IsThereSoon != false;

    public Vector2 Position
    {
        get => position;
        set
        {
            if (position != value) movedAt = Clock.instance.Now;
            Pose(ref position, value);
        }
    }

    /// <summary>True while the game moves it from place to place.</summary>
    internal bool IsOnItsWay => Clock.instance.Now - movedAt < 2 * Clock.Frame;
    double movedAt = double.NegativeInfinity;

    /// <summary>Call this when a movement is over. The object then lies there, even if that is on top of another one.</summary>
    internal void Arrive() => movedAt = double.NegativeInfinity;

    /// <summary>A passing offset from its position, while it trembles.</summary>
    internal Vector2 Tremor { get => tremor; set => Pose(ref tremor, value); }

    /// <summary>Clockwise, in degrees.</summary>
    public float Rotation { get => rotation; set => Pose(ref rotation, value); }

    public Vector2 Scale { get => scale; set => Pose(ref scale, value); }

    /// <summary>0 is invisible, 1 as drawn.</summary>
    public float Alpha { get => colour.Alpha; set => Colour = colour.WithAlpha(value); }

    /// <summary>Multiplies its picture: white leaves it as drawn, grey makes it darker, alpha 0 makes it invisible.</summary>
    public SKColorF Colour { get => colour; set => Pose(ref colour, value); }

    /// <summary>Objects with a higher order cover their neighbours. Those with 0 or less stay as drawn, so number a pile from 1 up.</summary>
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

    /// <summary>Where its own 0,0 appears in the window.</summary>
    public Vector2 OnScreen => ToScreen(Vector2.Zero);

    /// <summary>Converts a place from its own coordinates to the window's.</summary>
    public Vector2 ToScreen(Vector2 place) => Panel.ToScreen(Vector2.Transform(place, ToView));

    /// <summary>Converts a place from the window's coordinates to its own.</summary>
    public Vector2 FromScreen(Vector2 place) => Matrix3x2.Invert(ToView, out var inverse) ? Vector2.Transform(Panel.FromScreen(place), inverse) : Vector2.Zero;

    /// <summary>Where the object's 0,0 would appear in the window if it had this position.</summary>
    public Vector2 OnScreenAt(Vector2 position) => Parent?.ToScreen(position) ?? Panel.ToScreen(position);

    /// <summary>The position that the object must have for its 0,0 to appear at this place in the window.</summary>
    public Vector2 PositionAt(Vector2 onScreen) => Parent?.FromScreen(onScreen) ?? Panel.FromScreen(onScreen);

    /// <summary>Where the finger is, in the coordinates of <see cref="Position"/>.</summary>
    public Vector2 FingerPlace => PositionAt(Finger.instance.Position);

    /// <summary>An attribute that its drawing sets for the game, such as hint="GetMc0".</summary>
    public string? Says(string attribute) => Node.Attributes.GetValueOrDefault(attribute);

    /// <summary>The numbers of such an attribute, such as way="0 0 190 0". Null if its drawing doesn't set it.</summary>
    public float[]? Numbers(string attribute) => Node.Numbers(attribute);

    /// <summary>Finds a child by its name, or by a path like "lid/lock".</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? found = this;
        foreach (string name in path.Split('/')) found = found?.children.Find(child => child.Name == name);
        return found;
    }

    /// <summary>Places a side of something that turns in space. This overrides the side's own position and rotation.</summary>
    internal void Lie(Matrix3x2 toParent, Vector3 light)
    {
        if (flat == toParent) return;
        (flat, colour, IsPosed) = (toParent, new(light.X, light.Y, light.Z, Alpha), true);
        Change();
    }

    /// <summary>Draws it in front of its neighbours while it moves.</summary>
    /// <param name="isTop">Also in front of others that are raised.</param>
    public void Raise(bool isRaised = true, bool isTop = false)
    {
        raised = !isRaised ? 0 : isTop ? 2 * Raised : Raised;
        Panel.Change();
    }

    /// <summary>Copies the position and rotation of the same object in another drawing, scaled to this one.</summary>
    /// <param name="there">A place near the other object.</param>
    /// <param name="here">The same place in this drawing.</param>
    internal virtual void StandLike(SceneObject other, Vector2 there, Vector2 here)
    {
        if (order != other.order) Order = other.order;
        if (!other.IsPosed || !Matrix3x2.Invert(other.drawn, out var back)) return;
        Position = here + Vector2.TransformNormal(other.position - there, back * drawn);
        Rotation = other.rotation;
    }

    internal void Attach(Panel panel, Node node, SceneObject? parent)
    {
        (Panel, Name, Parent, isVisible) = (panel, node.Id, parent, !node.Hidden);
        Draw(node);
        position = drawn.Translation;
        parent?.children.Add(this);
        Start();
    }

    /// <summary>Takes over a drawing that was read again. What the game did to this object stays.</summary>
    internal void Draw(Node node)
    {
        var before = drawn.Translation;
        Node = node;
        if (IsPosed) return;
        // Groups without a name that only a clip moves aren't objects, but may lie between an object and its parent.
        drawn = Parent != null && Matrix3x2.Invert(Parent.Node.ToView, out var inverse) ? node.ToView * inverse : node.ToView;
        position += drawn.Translation - before;
    }

    /// <summary>Called once, when the object has its drawing and its parent.</summary>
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
