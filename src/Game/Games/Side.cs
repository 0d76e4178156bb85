using System.Numerics;

namespace Latchlight;

/// <summary>The four ways on a board. Arrays of arrows are in this order.</summary>
public enum Side { Up, Right, Down, Left }

public static class Sides
{
    const float Near = .6f; // of the way, then it counts
    const double Patience = 1; // how long a thing that was let go may need for one step

    extension(Side side)
    {
        public Side Opposite => (Side)(((int)side + 2) % 4);
        public (int X, int Y) Way => side switch { Side.Up => (0, -1), Side.Right => (1, 0), Side.Down => (0, 1), _ => (-1, 0) };
    }

    /// <summary>The finger pulls a thing to a side, and perhaps on from there. A pull that ends early counts, too.</summary>
    /// <param name="far">From one call to the next.</param>
    /// <param name="may">Until then the finger waits.</param>
    /// <param name="go">False if it did not go there, or has not stopped after one step: the finger begins anew.</param>
    /// <param name="tap">The thing was not pulled.</param>
    /// <param name="once">The thing goes one step at a time, however far the finger pulls.</param>
    /// <param name="can">Where it can go. Pulled askew, it then begins on the way that is free.</param>
    /// <param name="straight">From its first step on it keeps to that line: a pull askew does not take it round a corner.</param>
    public static void Swipe(this BaseButton button, float far, Func<bool> may, Func<Side, bool> go, Action? tap = null, bool once = false, Func<Side, bool>? can = null, bool straight = false) =>
        button.Swipe(new Vector2(far), may, go, tap, once, can, straight);

    /// <inheritdoc cref="Swipe(BaseButton, float, Func{bool}, Func{Side, bool}, Action?, bool, Func{Side, bool}?, bool)"/>
    public static void Swipe(this BaseButton button, Vector2 far, Func<bool> may, Func<Side, bool> go, Action? tap = null, bool once = false, Func<Side, bool>? can = null, bool straight = false)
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
            if (Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) < least || once && hasGone || !may()) return false;
            var (across, along) = (way.X > 0 ? Side.Right : Side.Left, way.Y > 0 ? Side.Down : Side.Up);
            bool isAcross = Math.Abs(way.X) > Math.Abs(way.Y), isAskew = Math.Min(Math.Abs(way.X), Math.Abs(way.Y)) > Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) / 2;
            var side = isAcross ? across : along;
            if (isAskew && !hasGone && can != null && !can(side) && can(isAcross ? along : across)) side = isAcross ? along : across;
            hasGone = true;
            bool goesOn = go(side);
            if (goesOn && straight) line = side is Side.Left or Side.Right ? Vector2.UnitX : Vector2.UnitY;
            from = goesOn ? from + far * new Vector2(side.Way.X, side.Way.Y) : finger;
            return goesOn;
        }

        // The finger was quicker, and has let go: the thing still goes to there.
        void Follow(Vector2 finger)
        {
            double late = Clock.instance.Now + Patience;
            int beginnings = Finger.instance.Beginnings;
            Clock.instance.When(button, () => may() || Clock.instance.Now > late, () =>
            {
                if (!hand.IsHeld && Finger.instance.Beginnings == beginnings && Go(finger, Near)) Follow(finger);
            });
        }
    }

    /// <summary>The finger pulls a piece to a side, and on from there as long as it can go.</summary>
    /// <param name="straight">No further than to the next corner.</param>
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

    /// <summary>A figure that arrows lead also follows the finger that pulls it.</summary>
    public static void Lead(this ClickButton figure, float far, Func<bool> may, Action<Side> act)
    {
        figure.clickSnd = "none";
        figure.Swipe(far, may, side =>
        {
            act(side);
            return false;
        }, tap: figure.Shake);
    }

    /// <summary>The finger does that.</summary>
    public static Gesture Pull(this BaseButton button, Side side, float far) =>
        Gesture.To(button, button.Position + far * .8f * new Vector2(side.Way.X, side.Way.Y));
}
