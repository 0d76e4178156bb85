using System.Numerics;

namespace Latchlight;

/// <summary>Things that turn step by step. A tap turns them forward and the right mouse button back. A pull and the mouse wheel turn them both ways.</summary>
static class Stepping
{
    const float Hub = 20; // a finger that comes down closer to the middle than this goes round nothing

    /// <param name="may">True if the player can turn the thing now.</param>
    /// <param name="pull">Called with the finger's previous place in the window. Returns how many steps it has pulled since then, below 0 if back.</param>
    /// <param name="turn">Turns the thing by one step: 1 forward, -1 back.</param>
    public static void LetStep(this BaseButton thing, Func<bool> may, Func<Vector2, float> pull, Action<int> turn)
    {
        float pulled = 0;
        int turned = 0;
        var before = Vector2.Zero;
        Touch hand = null!;
        bool isSolid = thing.Whole != null; // a pull rotates the whole 3D object
        hand = new(thing, may, take: Take, pull: isSolid ? null : Follow, drop: () => { }, tap: () => turn(1), wheel: turn);

        void Take() => (pulled, turned, before) = (0, 0, Finger.instance.Start);

        void Follow()
        {
            if (hand.IsTap) return;
            var now = Finger.instance.Position;
            pulled += pull(before);
            before = now;
            for (int wanted = Touch.Notches(pulled, Vector2.Distance(Finger.instance.Start, now)); turned != wanted && may();)
            {
                int way = Math.Sign(wanted - turned);
                turned += way;
                turn(way);
            }
        }
    }

    /// <summary>How many degrees the finger has just pulled something clockwise around a middle.
    /// A thing that is held in its middle turns clockwise if it is pulled to the right or down.</summary>
    /// <param name="before">The finger's previous place in the window.</param>
    public static float PulledAround(SceneObject middle, Vector2 before)
    {
        var finger = Finger.instance;
        if (Vector2.Distance(middle.OnScreen, finger.Start) >= Hub) return Dials.TurnBy(middle, before);
        var way = finger.Position - before;
        return way.X + way.Y;
    }
}
