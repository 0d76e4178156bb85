using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A finger on a thing: it takes hold of it, pulls it or only taps it, and lets go. What counts as which is said here, for all that is held.</summary>
/// <remarks>What is held is seen a little larger. If something else takes the finger away, the thing was let go, and not tapped.</remarks>
public sealed class Touch
{
    /// <summary>In the window: a finger that has moved less only tapped, and from there on any pull counts.</summary>
    public const float Slip = 12;

    const double Patience = .6; // how long a tap waits for the end of what still moves

    readonly BaseButton thing;
    readonly Func<bool>? may;
    readonly Action? take, drop, tap;
    Vector2 from, way; // where the finger took it; from there to the thing's own place
    bool isWanted;
    int times;

    /// <param name="may">The thing can be taken, tapped and turned now. A finger that comes too early gets hold of it as soon as it can.</param>
    /// <param name="take">The thing is in the hand.</param>
    /// <param name="pull">With each picture until it is let go.</param>
    /// <param name="drop">The thing was pulled, and let go.</param>
    /// <param name="tap">The thing was only tapped; without this, a tap ends as a pull does.</param>
    /// <param name="wheel">The mouse's wheel turns it by a notch: 1 up, -1 down.</param>
    public Touch(BaseButton thing, Func<bool>? may = null, Action? take = null, Action? pull = null, Action? drop = null, Action? tap = null, Action<int>? wheel = null)
    {
        (this.thing, this.may, this.take, this.drop, this.tap) = (thing, may, take, drop, tap);
        thing.onDown += () =>
        {
            (isWanted, IsTap) = (true, true);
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
        if (wheel != null) thing.onWheel += notch => Soon(() => wheel(notch));
    }

    public bool IsHeld { get; private set; }

    /// <summary>Until now it was not pulled.</summary>
    public bool IsTap { get; private set; }

    /// <summary>Where the finger was in the window when it last pulled.</summary>
    public Vector2 Before { get; private set; }

    /// <summary>How far the thing was pulled, in the same coordinates as its position.</summary>
    public Vector2 Way => thing.FingerPlace - from;

    /// <summary>Where it would lie if it went wherever the finger goes.</summary>
    public Vector2 Target => thing.FingerPlace + way;

    bool CanTake => may?.Invoke() != false;

    /// <summary>Lets it go with the finger, as far as there is room for its middle.</summary>
    public void Carry(SKRect room) => thing.Position = Vector2.Clamp(Target, new(room.Left, room.Top), new(room.Right, room.Bottom));

    /// <summary>The finger holds it where it is now: what came to its end turns back at once.</summary>
    public void Renew() => (from, way) = (thing.FingerPlace, thing.Position - thing.FingerPlace);

    /// <summary>The thing slips out of the hand, and nothing follows.</summary>
    public void Lose() => isWanted = IsHeld = thing.IsInHand = false;

    /// <summary>On which notch a thing comes to rest that was pulled by so many of them: a short pull counts, too.</summary>
    /// <param name="far">How far the finger went for that, in the window.</param>
    public static int Notches(float by, float far)
    {
        int whole = (int)MathF.Round(by);
        return whole == 0 && far >= Slip ? Math.Sign(by) : whole;
    }

    void Take()
    {
        if (!isWanted || IsHeld || !CanTake) return;
        IsHeld = thing.IsInHand = true;
        Before = Finger.instance.Position;
        Renew();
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
        else if (wasHeld) tap();
        else Soon(() =>
        {
            isWanted = true;
            Take();
            if (!IsHeld) return;
            Lose();
            tap();
        });
    }

    void Soon(Action then)
    {
        if (CanTake)
        {
            then();
            return;
        }
        var clock = Clock.instance;
        double late = clock.Now + Patience;
        clock.When(thing, () => CanTake || clock.Now > late, () =>
        {
            if (CanTake) then();
        });
    }
}
