using System.Numerics;

/// <summary>Baskets roll back and forth on straight tracks, while a cart takes one of three lanes to a door.
/// All positions are calculated from the time.</summary>
/// <param name="tracks">Four numbers for each basket: x and y of both ends of its track.</param>
/// <param name="bends">The height at which the left and the right lane turn towards the middle.</param>
/// <param name="begin">The time at which the player finds the baskets. A cart that is sent at once hits one of them, whatever its lane.</param>
sealed class RollingBaskets(int[] tracks, int[] bends, double begin)
{
    public const int Lanes = 3;
    public const float DoorY = 112, StartY = 650;
    const float Middle = 640, LaneWidth = 300, Crash = 70;
    const double SecondsPerUnit = .005, QuarterTurn = .5, HalfTurn = 1;

    public int Count => tracks.Length / 4;
    public double Begin => begin;

    public static Vector2 StartOf(int lane) => new(Middle + (lane - 1) * LaneWidth, StartY);

    /// <summary>The position and rotation of a basket.</summary>
    public (Vector2 Place, float Turn) At(int basket, double time)
    {
        Vector2 from = new(tracks[basket * 4], tracks[basket * 4 + 1]), to = new(tracks[basket * 4 + 2], tracks[basket * 4 + 3]);
        double drive = (to - from).Length() * SecondsPerUnit, way = drive + HalfTurn, passed = time % (2 * way);
        if (passed >= way) (from, to, passed) = (to, from, passed - way);
        return (Vector2.Lerp(from, to, (float)Math.Min(1, passed / drive)), (float)Math.Max(0, (passed - drive) / HalfTurn) * 180);
    }

    /// <summary>The position of the cart at a time after its start. It stops at each corner to turn.</summary>
    public (Vector2 Place, float Turn, bool IsThere) Drive(int lane, double passed)
    {
        var place = StartOf(lane);
        float bend = lane == 1 ? DoorY : bends[lane / 2], side = (1 - lane) * 90;
        var door = new Vector2(Middle, DoorY);
        (Vector2 To, float Turn)[] way = lane == 1 ? [(door, 0)] : [(place with { Y = bend }, 0), (new(Middle, bend), side), (door, 0)];
        float turn = 0;
        foreach (var (to, heading) in way)
        {
            if (heading != turn)
            {
                if (passed < QuarterTurn) return (place, float.Lerp(turn, heading, (float)(passed / QuarterTurn)), false);
                passed -= QuarterTurn;
                turn = heading;
            }
            double drive = (to - place).Length() * SecondsPerUnit;
            if (passed < drive) return (Vector2.Lerp(place, to, (float)(passed / drive)), turn, false);
            passed -= drive;
            place = to;
        }
        return (place, turn, true);
    }

    public bool IsHit(Vector2 cart, double time)
    {
        for (int basket = 0; basket < Count; basket++) if (Vector2.Distance(At(basket, time).Place, cart) <= Crash) return true;
        return false;
    }

    /// <summary>True if a cart that starts now reaches the door.</summary>
    public bool IsFree(int lane, double time)
    {
        const double Step = 1 / 30.0;
        for (double passed = 0; ; passed += Step)
        {
            var cart = Drive(lane, passed);
            if (IsHit(cart.Place, time + passed)) return false;
            if (cart.IsThere) return true;
        }
    }
}
