using System.Numerics;

namespace Latchlight;

/// <summary>The four directions on a board. Arrays of arrows are in this order.</summary>
public enum Side { Up, Right, Down, Left }

public static class Sides
{
    const float Near = .6f; // the part of a step after which a pull counts
    const double Patience = 1; // how many seconds each step may take after the player has let go

    extension(Side side)
    {
        public Side Opposite => (Side)(((int)side + 2) % 4);
        public (int X, int Y) Offset => side switch { Side.Up => (0, -1), Side.Right => (1, 0), Side.Down => (0, 1), _ => (-1, 0) };
    }

    /// <summary>Lets the player pull an object to one side, and perhaps on from there. A pull that ends early counts, too.</summary>
    /// <param name="far">How far the player pulls for each step.</param>
    /// <param name="may">Whether the object can move now. Until then, the pull waits.</param>
    /// <param name="go">Moves the object. Returns true if it has gone one step and stopped there. Otherwise, the next step is measured from the finger.</param>
    /// <param name="tap">Called if the player only tapped the object.</param>
    /// <param name="once">The object moves only one step, however far the player pulls.</param>
    /// <param name="can">Whether the object can go to that side. A diagonal pull then starts in the direction that is free.</param>
    /// <param name="straight">After its first step, the object stays on that line. A diagonal pull doesn't take it round a corner.</param>
    public static void Swipe(this BaseButton button, float far, Func<bool> may, Func<Side, bool> go,
        Action? tap = null, bool once = false, Func<Side, bool>? can = null, bool straight = false) =>
        button.Swipe(new Vector2(far), may, go, tap, once, can, straight);

    /// <inheritdoc cref="Swipe(BaseButton, float, Func{bool}, Func{Side, bool}, Action?, bool, Func{Side, bool}?, bool)"/>
    public static void Swipe(this BaseButton button, Vector2 far, Func<bool> may, Func<Side, bool> go,
        Action? tap = null, bool once = false, Func<Side, bool>? can = null, bool straight = false)
    {
        Vector2 from = default, line = Vector2.One;
        bool hasGone = false;
        Touch hand = null!;
        hand = new(button, take: () => (from, line, hasGone) = (button.FingerPlace, Vector2.One, false), pull: () => Go(button.FingerPlace, Near), drop: () =>
        {
            if (hasGone) Follow(button.FingerPlace);
            else if (!hand.IsTap) Go(button.FingerPlace, 0);
        }, tap: tap);

        bool Go(Vector2 finger, float least)
        {
            var way = (finger - from) / far * line;
            var (x, y) = (Math.Abs(way.X), Math.Abs(way.Y));
            if (Math.Max(x, y) < least || once && hasGone || !may()) return false;
            var (across, along) = (way.X > 0 ? Side.Right : Side.Left, way.Y > 0 ? Side.Down : Side.Up);
            bool isAcross = x > y, isAskew = Math.Min(x, y) > Math.Max(x, y) / 2;
            var side = isAcross ? across : along;
            if (isAskew && !hasGone && can != null && !can(side) && can(isAcross ? along : across)) side = isAcross ? along : across;
            hasGone = true;
            bool goesOn = go(side);
            if (goesOn && straight) line = side is Side.Left or Side.Right ? Vector2.UnitX : Vector2.UnitY;
            from = goesOn ? from + far * new Vector2(side.Offset.X, side.Offset.Y) : finger;
            return goesOn;
        }

        // The player was faster than the object, and has let go. The object still follows to that point.
        void Follow(Vector2 finger)
        {
            double late = Clock.instance.Now + Patience;
            Clock.instance.When(button, () => may() || Clock.instance.Now > late, () =>
            {
                if (!hand.IsHeld && Go(finger, Near)) Follow(finger);
            });
        }
    }

    /// <summary>Lets the player pull a piece to one side, and on from there as long as it can go.</summary>
    /// <param name="straight">The piece stops at the next corner.</param>
    public static void PullAlong(this BaseButton piece, float far, Func<bool> may, Func<Side, bool> can, Action<Side> act, Action tap, bool straight = false)
    {
        bool hasGone = false;
        piece.onDown += () => hasGone = false;
        piece.Swipe(far, may, side =>
        {
            bool goes = can(side);
            if (goes || !hasGone) act(side);
            hasGone |= goes;
            return goes;
        }, tap, can: can, straight: straight);
    }

    /// <summary>Lets the player pull a figure that arrows also lead.</summary>
    public static void Lead(this ClickButton figure, float far, Func<bool> may, Action<Side> act)
    {
        figure.clickSnd = "none";
        figure.Swipe(far, may, side =>
        {
            act(side);
            return false;
        }, tap: figure.Shake);
    }

    /// <summary>The gesture that pulls a thing to one side.</summary>
    public static Gesture Pull(this BaseButton button, Side side, float far) =>
        Gesture.To(button, button.Position + far * .8f * new Vector2(side.Offset.X, side.Offset.Y));
}
