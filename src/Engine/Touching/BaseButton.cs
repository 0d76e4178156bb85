using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>What can be pressed: a group whose drawing says where it answers, <c>hit="x y width height"</c> or <c>hit="M…Z"</c>, and perhaps where its middle is for the eye, <c>point="x y"</c>.
/// With <c>pull="x y width height"</c> the finger pulls it about there: a torch, a lens.</summary>
public class BaseButton : SceneObject
{
    SKRect area;
    SKPath? shape; // null: all of the area
    Vector2? point;
    bool isInHand;

    /// <summary>The finger went down on it.</summary>
    public event Action? onDown;

    /// <summary>The finger that went down on it has left the glass, wherever that was.</summary>
    public event Action? onUp;

    /// <summary>With each picture while the finger holds it, the first and the last included.</summary>
    public event Action<Finger>? onDrag;

    /// <summary>The mouse's wheel turns it, by one notch at a time; up is 1.</summary>
    public event Action<int>? onWheel;

    /// <summary>False lets a press through to what lies behind.</summary>
    public bool CanClick { get; set; } = true;

    /// <summary>The player sees it, and a press would reach it.</summary>
    public bool IsWithinReach => IsShown && CanClick;

    /// <summary>False takes the press and does nothing.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Asked by the pointer. Null: it is only pressed.</summary>
    public Func<bool>? MayPull { get; set; }

    /// <summary>The finger can pull it now, not only press it.</summary>
    public bool TakesPull => MayPull?.Invoke() == true;

    /// <summary>The finger holds it, or it waits, chosen, for a second tap: it is seen a little larger.</summary>
    public bool IsInHand { get => isInHand; set => Pose(ref isInHand, value); }

    /// <summary>How that enlarges it, round its own middle.</summary>
    internal override Matrix3x2 Lift
    {
        get
        {
            const float Grown = 14, Most = 1.12f, Board = 600; // units altogether, so that large things do not leap; what is larger still is no thing, but a place to pull at
            float size = Math.Max(area.Width, area.Height);
            if (!IsInHand || size is 0 or > Board) return Matrix3x2.Identity;
            return Matrix3x2.CreateScale(Math.Min(Most, 1 + Grown / size), area.Contains(0, 0) ? Vector2.Zero : Center);
        }
    }

    /// <summary>What hints call it, if not by its own name: hint="OpenBtn0".</summary>
    public string? HintName => Says("hint");

    /// <summary>Hints may call it so. Its own name steps back where the drawing gives it another one and calls its neighbour so.</summary>
    public bool IsCalled(string name) => HintName == name || Name == name && (HintName == null || !Panel.Objects.OfType<BaseButton>().Any(other => other.HintName == name));

    public bool HasArea => !area.IsEmpty;

    /// <summary>Where the hint's hand points: the middle of where the button answers, or the lock in a large door.</summary>
    public Vector2 Middle => ToScreen(point ?? Center);

    /// <summary>What is meant in a large button has moved: the hand points there now, in its own coordinates.</summary>
    public void PointAt(Vector2 place) => point = place;

    /// <summary>The middle of where it answers, in its own coordinates.</summary>
    protected Vector2 Center => new(area.MidX, area.MidY);

    /// <param name="place">In the drawing.</param>
    public bool Covers(Vector2 place) => Matrix3x2.Invert(ToView, out var inverse) && Answers(Vector2.Transform(place, inverse)) && IsLit(place) && Whole?.Hides(this) != true;

    // Rounded: a millionth above or below one of its corners, a path says of points in its middle that they lie outside.
    bool Answers(Vector2 inside) => area.Contains(inside.X, inside.Y) && shape?.Contains(MathF.Round(inside.X, 2), MathF.Round(inside.Y, 2)) != false;

    /// <summary>The point="x y" of its drawing lies outside the area that answers.</summary>
    public bool IsMissed => point is { } place && !Answers(place);

    /// <summary>Where it answers, in its drawing.</summary>
    public SKRect Bounds
    {
        get
        {
            var m = ToView;
            return new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1).MapRect(area);
        }
    }

    /// <summary>In the dark: the torch that must be pulled there before it can be seen and pressed.</summary>
    public SceneObject? Torch => Beam is [var name, ..] ? Panel.Find(name) : null;

    // through="torch 110 40"
    string[]? Beam
    {
        get
        {
            for (SceneObject? thing = this; thing != null; thing = thing.Parent)
                if (thing.Says("through") is { } beam) return beam.Split(' ');
            return null;
        }
    }

    bool IsLit(Vector2 place) => Torch is not { } torch || torch.IsThere
        && Matrix3x2.Invert(torch.ToView, out var inverse) && Vector2.Transform(place, inverse).Length() <= Numbers(Beam![1])[0];

    protected override void Start()
    {
        if (Says("pull") is { } room && Numbers(room) is [var left, var top, var across, var down]) LetPull(() => SKRect.Create(left, top, across, down));
        if (Says("hit") is not { } hit) return;
        if (hit.TrimStart().StartsWith('M')) area = (shape = SKPath.ParseSvgPathData(hit)).Bounds;
        else area = Numbers(hit) is [var x, var y, var width, var height] ? SKRect.Create(x, y, width, height) : default;
        if (Says("point") is { } middle) point = new(Numbers(middle));
        else if (HasArea && !Answers(Center)) point = Inside();
    }

    /// <summary>A ring or a corner does not answer in its middle: there the hand points at where it is broadest.</summary>
    Vector2? Inside()
    {
        const int Steps = 9;
        float across = area.Width / Steps, down = area.Height / Steps;
        var places = (from x in Enumerable.Range(0, Steps) from y in Enumerable.Range(0, Steps) select new Vector2(area.Left + (x + .5f) * across, area.Top + (y + .5f) * down)).Where(Answers).ToList();
        return places.Count == 0 ? null : places.MaxBy(place => places.Count(other => Math.Abs(other.X - place.X) < 1.5f * across && Math.Abs(other.Y - place.Y) < 1.5f * down));
    }

    /// <summary>The finger pulls it about: a lens, a cart on its rail, a bucket on its rope.</summary>
    /// <param name="room">What the button's middle does not leave, in the same coordinates as its position. From its edge it turns back at once.</param>
    /// <param name="may">Asked when the finger touches the button.</param>
    /// <param name="over">With each picture while it is held.</param>
    /// <param name="drop">The button was pulled, and let go.</param>
    /// <param name="tap">The button was only tapped; without this, a tap ends as a pull does.</param>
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

    static float[] Numbers(string text) => [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    /// <summary>Does something once, as soon as the finger no longer holds it: also when something else took the finger away.</summary>
    public void WhenLetGo(Action then) => Clock.instance.When(this, () => Finger.instance.Held != this, then);

    protected internal virtual void Down() => onDown?.Invoke();
    protected internal virtual void Up() => onUp?.Invoke();
    protected internal virtual void Drag(Finger finger) => onDrag?.Invoke(finger);

    internal bool HearsWheel => onWheel != null;
    internal void Turn(int notch) => onWheel?.Invoke(notch);
}
