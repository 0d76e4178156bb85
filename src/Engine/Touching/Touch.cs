using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A finger that takes hold of an object, pulls or taps it, and lets go.
/// This class decides what counts as a pull or a tap, for everything that can be held.</summary>
/// <remarks>An object that is held looks a little larger. If something else takes the finger away, the object was let go, not tapped.</remarks>
public sealed class Touch
{
    /// <summary>In units of the window. A finger that has moved less only tapped; from there on, any pull counts.</summary>
    public const float Slip = 12;

    readonly BaseButton thing;
    readonly Func<bool>? may;
    readonly Action? take, drop, tap;
    Vector2 start; // where the finger came down
    Vector2 from; // where the finger took the object
    Vector2 way; // from there to the object's own position
    bool isWanted;
    int times;

    /// <param name="may">Says whether the object can be taken, tapped and turned now. A finger that comes too early gets hold of it as soon as it can.</param>
    /// <param name="take">Called when the finger takes the object.</param>
    /// <param name="pull">Called with each picture until the object is let go.</param>
    /// <param name="drop">Called when the object was pulled and let go.</param>
    /// <param name="tap">Called when the object was only tapped. Without this, a tap ends like a pull.</param>
    /// <param name="wheel">Called with each notch of the mouse wheel: 1 up, -1 down.</param>
    public Touch(BaseButton thing, Func<bool>? may = null, Action? take = null, Action? pull = null,
        Action? drop = null, Action? tap = null, Action<int>? wheel = null)
    {
        (this.thing, this.may, this.take, this.drop, this.tap) = (thing, may, take, drop, tap);
        thing.onDown += () =>
        {
            (isWanted, IsTap, start) = (true, true, thing.FingerPlace);
            int time = ++times;
            thing.WhenLetGo(() =>
            {
                if (time == times) End(isTap: false);
            });
            Take();
        };
        thing.onDrag += finger =>
        {
            IsTap &= Vector2.Distance(finger.Position, finger.Start) < Slip;
            Take();
            if (!IsHeld) return;
            pull?.Invoke();
            Before = finger.Position;
        };
        thing.onUp += () => End(IsTap);
        if (pull != null) thing.MayPull = () => CanTake;
        if (wheel != null) thing.onWheel += notch => Finger.instance.Early.WhenFree(this, () => wheel(notch));
    }

    public bool IsHeld { get; private set; }

    /// <summary>True until the object is pulled.</summary>
    public bool IsTap { get; private set; }

    /// <summary>True if taps are called at once, even during a movement. Otherwise they wait for its end, when the finger may be elsewhere.</summary>
    public bool TapsAtOnce { get; set; }

    /// <summary>Where the finger was in the window when it last pulled.</summary>
    public Vector2 Before { get; private set; }

    /// <summary>How far the object was pulled, in the coordinates of its position.</summary>
    public Vector2 Pulled => thing.FingerPlace - from;

    /// <summary>Where the object would be if it could go wherever the finger goes.</summary>
    public Vector2 Target => thing.FingerPlace + way;

    internal BaseButton Thing => thing;

    internal bool CanTake => may?.Invoke() != false;

    /// <summary>Moves the object with the finger, as far as there is room for its middle.</summary>
    public void Carry(SKRect room) => thing.Position = Vector2.Clamp(Target, new(room.Left, room.Top), new(room.Right, room.Bottom));

    /// <summary>Takes hold of the object again where it is now. After it has reached its limit, it turns back as soon as the finger does.</summary>
    public void Renew() => (from, way) = (thing.FingerPlace, thing.Position - thing.FingerPlace);

    /// <summary>The object slips out of the hand, and no action is called.</summary>
    public void Lose() => isWanted = IsHeld = thing.IsInHand = false;

    /// <summary>The notch on which an object comes to rest after it was pulled this many notches.
    /// Even a short pull counts, unless the finger was coming back.</summary>
    /// <param name="far">How far the finger moved, in the window.</param>
    public static int Notches(float by, float far)
    {
        int whole = (int)MathF.Round(by);
        return whole == 0 && far >= Slip && !Finger.instance.ComesBack ? Math.Sign(by) : whole;
    }

    void Take()
    {
        if (!isWanted || IsHeld || !CanTake) return;
        IsHeld = thing.IsInHand = true;
        Before = Finger.instance.Position;
        Renew();
        way += from - start; // a finger that came too early has already pulled
        take?.Invoke();
    }

    void End(bool isTap)
    {
        if (!isWanted) return;
        bool wasHeld = IsHeld;
        Lose();
        if (!isTap || tap == null)
        {
            if (wasHeld) drop?.Invoke();
        }
        else if (wasHeld || TapsAtOnce) tap();
        else Finger.instance.Early.WhenFree(this, () =>
        {
            bool isPressed = isWanted; // the finger is already down for the next tap
            isWanted = true;
            Take();
            if (!IsHeld) return;
            Lose();
            tap();
            isWanted = isPressed;
        });
    }
}
