using System.Numerics;
using Art;
using SkiaSharp;

namespace Engine;

/// <summary>A group that can be pressed. Its drawing says where: <c>hit="x y width height"</c> or <c>hit="M…Z"</c>.
/// <c>point="x y"</c> says where a hint points, if not to the middle.
/// With <c>pull="x y width height"</c> the finger can move it about in that area: a torch, a lens.</summary>
public class BaseButton : SceneObject
{
    SKRect area;
    SKPath? shape; // null if the whole area answers
    Vector2? point;
    bool isInHand;

    /// <summary>The finger went down on it.</summary>
    public event Action? onDown;

    /// <summary>The finger that went down on it was lifted, wherever it was by then.</summary>
    public event Action? onUp;

    /// <summary>Called with each picture while the finger holds it, the first and the last included.</summary>
    public event Action<Finger>? onDrag;

    /// <summary>The mouse wheel turned by one notch; up is 1.</summary>
    public event Action<int>? onWheel;

    /// <summary>False lets presses through to what lies behind.</summary>
    public bool CanClick { get; set; } = true;

    /// <summary>True if it is shown and takes presses. Something else may still cover it.</summary>
    public bool IsWithinReach => IsShown && CanClick && !IsGoing;

    /// <summary>False makes it take presses and do nothing.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Set this while something moves that shows or enables the button at the end: a drawer with an item in it, the door of an exit.</summary>
    public bool WillCome { private get; set; }

    /// <summary>True if the button can't be pressed yet, but soon will be. A press there waits for that, unless the player goes on to something else.</summary>
    public bool IsComing => !(CanClick && IsThere) && (WillCome || CanClick && IsThereSoon) && Says("answers") == null; // nobody waits for something that only answers

    /// <summary>The picture of the item, if a press only takes one. Null for all other buttons.</summary>
    public SceneObject? Item { get; set; }

    /// <summary>True if a press only takes an item. It may fly into the bar at any time, so an early press counts whatever the player does meanwhile.</summary>
    public bool IsItem => Item != null;

    /// <summary>True if a press that must wait means the place, and the piece that lies there by then.
    /// Set it for pieces that the player moves from place to place, and for the buttons of their places.</summary>
    public bool MeansPlace { get; set; }

    /// <summary>True for pieces that change places. Then even the second press of a quick pair means the piece that lies there by then.
    /// Elsewhere, that was a double click, and the player means no other piece.</summary>
    public bool ChangesPlaces { get; set; }

    /// <summary>True for pieces of the same kind: <c>tiles0</c> and <c>tiles7</c>.</summary>
    public bool IsLike(BaseButton other) => Panel == other.Panel && KindOf(Name) == KindOf(other.Name);

    static string KindOf(string name) => name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');

    /// <summary>True if a press ends everything that the player sees, like that of an exit. An early press waits until nothing moves any more.</summary>
    public bool LeadsAway { get; init; }

    /// <summary>Says whether the finger can pull it now. Null if it can only be pressed.</summary>
    public Func<bool>? MayPull { get; set; }

    /// <summary>True if the finger can pull it now, not only press it.</summary>
    public bool TakesPull => MayPull?.Invoke() == true;

    /// <summary>True while the finger holds it, or while it waits, chosen, for a second tap. It looks a little larger then.</summary>
    public bool IsInHand { get => isInHand; set => Pose(ref isInHand, value); }

    /// <summary>Enlarges it from its own middle while it is in the hand.</summary>
    internal override Matrix3x2 Lift
    {
        get
        {
            // In units in total, so that large things don't leap. Anything larger than Board is a place to pull at, not a thing.
            const float Grown = 14, Most = 1.12f, Board = 600;
            float size = Math.Max(area.Width, area.Height);
            if (!IsInHand || size is 0 or > Board) return Matrix3x2.Identity;
            return Matrix3x2.CreateScale(Math.Min(Most, 1 + Grown / size), area.Contains(0, 0) ? Vector2.Zero : Center);
        }
    }

    /// <summary>The name that hints use for it, if not its own: hint="OpenBtn0".</summary>
    public string? HintName => Says("hint");

    /// <summary>True if hints may use this name for it.
    /// Its own name doesn't count if the drawing gives it another one and uses this one for a neighbour.</summary>
    public bool IsCalled(string name)
    {
        return HintName == name || Name == name && (HintName == null || !IsNeighbourCalledThat());

        bool IsNeighbourCalledThat() => Panel.Objects.OfType<BaseButton>().Any(other => other.HintName == name);
    }

    public bool HasArea => !area.IsEmpty;

    /// <summary>Where a hint points: the middle of the area that answers, or the lock in a large door.</summary>
    public Vector2 Middle => ToScreen(point ?? Center);

    /// <summary>Where a hint points if it means this button and nothing in it.</summary>
    public virtual Vector2 OwnPlace => Middle;

    /// <summary>Where the middle will be when the button is at this position.</summary>
    public Vector2 MiddleAt(Vector2 position) => Middle + OnScreenAt(position) - OnScreen;

    /// <summary>Moves the point that a hint shows, in the button's own coordinates.</summary>
    public void PointAt(Vector2 place) => point = place;

    /// <summary>The middle of the area that answers, in its own coordinates.</summary>
    protected Vector2 Center => new(area.MidX, area.MidY);

    /// <param name="place">In the drawing.</param>
    public bool Covers(Vector2 place) =>
        Matrix3x2.Invert(ToView, out var inverse) && Answers(Vector2.Transform(place, inverse))
        && IsLit(place) && Whole?.Hides(this) != true;

    /// <summary>True if the button lies on an object, as a keyhole lies on its door.
    /// Of something behind the button, only the edges are visible there, or a gap.</summary>
    public bool IsOn(Thing thing)
    {
        const int Across = 5;
        const float Least = .3f;
        return Bounds.Grid(Across).Count(thing.IsAt) > Least * Across * Across;
    }

    /// <summary>True if the button's area covers a good part of an object's.</summary>
    public bool CoversMuchOf(Thing thing)
    {
        const float Much = .3f;
        return SizeOf(SKRect.Intersect(Bounds, thing.Area)) > Much * SizeOf(thing.Area);

        static float SizeOf(SKRect area) => area.Width * area.Height;
    }

    /// <summary>How far a place in the drawing is from the button's area.</summary>
    public float DistanceTo(Vector2 place) => Vector2.Distance(place, Vector2.Clamp(place, new(Bounds.Left, Bounds.Top), new(Bounds.Right, Bounds.Bottom)));

    /// <summary>True if the button answers somewhere within this distance of a place in the drawing.</summary>
    public bool IsNear(Vector2 place, float distance)
    {
        const int Rings = 3, Ways = 8;
        var around =
            from ring in Enumerable.Range(1, Rings)
            from way in Enumerable.Range(0, Ways)
            select place + Vector2.Transform(new(distance * ring / Rings, 0), Matrix3x2.CreateRotation(way * MathF.Tau / Ways));
        return Covers(place) || around.Any(Covers);
    }

    // Rounded, because a path reports points in its middle as outside if they are a millionth above or below one of its corners.
    protected bool Answers(Vector2 inside) => area.Contains(inside.X, inside.Y) && shape?.Contains(MathF.Round(inside.X, 2), MathF.Round(inside.Y, 2)) != false;

    /// <summary>True if the point="x y" of its drawing lies outside the area that answers.</summary>
    public bool IsMissed => point is { } place && !Answers(place);

    /// <summary>The area that answers, in the drawing's coordinates.</summary>
    public SKRect Bounds
    {
        get
        {
            var m = ToView;
            return new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(area);
        }
    }

    /// <summary>For a button in the dark: the torch that must be pulled over it before it can be seen and pressed.</summary>
    public SceneObject? Torch => Hole is { } hole ? Panel.Find(hole.Around.Id) : null;

    Hole? Hole
    {
        get
        {
            for (SceneObject? thing = this; thing != null; thing = thing.Parent)
                if (thing.Node.Hole is { } hole) return hole;
            return null;
        }
    }

    bool IsLit(Vector2 place) => Torch is not { } torch || torch.IsThere
        && Matrix3x2.Invert(torch.ToView, out var inverse) && Vector2.Transform(place, inverse).Length() <= Hole!.Radius;

    protected override void Start()
    {
        if (Numbers("pull") is [var left, var top, var across, var down]) LetPull(() => SKRect.Create(left, top, across, down));
        if (Says("hit") is not { } hit) return;
        if (hit.TrimStart().StartsWith('M')) area = (shape = SKPath.ParseSvgPathData(hit)).Bounds;
        else area = Numbers("hit") is [var x, var y, var width, var height] ? SKRect.Create(x, y, width, height) : default;
        if (Numbers("point") is { } middle) point = new(middle);
        else if (HasArea && !Answers(Center)) point = Inside(Answers);
    }

    /// <summary>A ring or a corner doesn't answer in its middle, so hints point to where it is broadest.</summary>
    /// <param name="answers">Says whether a place answers, in the button's own coordinates.</param>
    protected Vector2? Inside(Func<Vector2, bool> answers)
    {
        const int Steps = 9;
        float across = area.Width / Steps, down = area.Height / Steps;
        var places = area.Grid(Steps).Where(answers).ToList();
        return places.Count == 0 ? null : places.MaxBy(place => places.Count(other => AreBeside(place, other)));

        bool AreBeside(Vector2 one, Vector2 other) => Math.Abs(other.X - one.X) < 1.5f * across && Math.Abs(other.Y - one.Y) < 1.5f * down;
    }

    /// <summary>Lets the finger move it about: a lens, a cart on its rail, a bucket on its rope.</summary>
    /// <param name="room">The area for the button's middle, in the coordinates of <see cref="SceneObject.Position"/>.
    /// At its edge the button waits, and turns back as soon as the finger does.</param>
    /// <param name="may">Says whether the finger can take it now.</param>
    /// <param name="over">Called with each picture while it is held.</param>
    /// <param name="drop">Called when the button was pulled and let go.</param>
    /// <param name="tap">Called when the button was only tapped. Without this, a tap ends like a pull.</param>
    public Touch LetPull(Func<SKRect> room, Func<bool>? may = null, Action? over = null, Action? drop = null, Action? tap = null)
    {
        Touch hand = null!;
        return hand = new(this, may, take: this.StopTweens, pull: () =>
        {
            hand.Carry(room());
            hand.Renew();
            over?.Invoke();
        }, drop: drop, tap: tap);
    }

    /// <summary>Calls an action once, as soon as the finger no longer holds it, even if something else took the finger away.</summary>
    public void WhenLetGo(Action then) => Clock.instance.When(this, () => Finger.instance.Held != this, then);

    /// <summary>Presses it, wherever the finger is.</summary>
    public void Press()
    {
        Down();
        Up();
    }

    protected internal virtual void Down() => onDown?.Invoke();
    protected internal virtual void Up() => onUp?.Invoke();
    protected internal virtual void Drag(Finger finger) => onDrag?.Invoke(finger);

    internal bool HearsWheel => onWheel != null;
    internal void Turn(int notch) => onWheel?.Invoke(notch);
}
