/// <summary>One moment in the ride of a knight who gallops towards chimneys and jumps over them.</summary>
/// <remarks>Lengths are in units of the ride. <see cref="Speed"/> is the number of units per second.
/// A press lifts the knight for as long as it is held, up to a limit. He can jump once more in the air, but not as high.</remarks>
/// <param name="Time">Seconds since the start of the ride.</param>
/// <param name="Power">How fast he is rising.</param>
/// <param name="Jumps">The number of jumps left before he lands.</param>
/// <param name="Pressed">Seconds since the start of the press that is lifting him, or -1.</param>
readonly record struct KnightRide(float Time, float Height = 0, float Power = 0, int Jumps = KnightRide.MostJumps, float Pressed = -1)
{
    public const float Speed = 3, Length = 2.3f, Behind = 3;    // Length: of the horse. Behind: the distance behind the horse at which a chimney disappears
    public const float Longest = .4f;
    const int MostJumps = 2;
    const float Shortest = .1f, Least = 1, Most = 1.414f, FromGround = 1.75f, Lift = 2, Weight = .98f;

    public bool IsInTheAir => Height > 0 || Power != 0;
    public bool IsPressing => Pressed >= 0;
    public bool CanJump => Jumps > 0 && !IsPressing;

    public KnightRide Press() => CanJump ? Lifted(0) : this;

    KnightRide Lifted(float pressed)
    {
        float most = Jumps == MostJumps ? Most * FromGround : Most;
        return this with { Pressed = pressed, Power = most - pressed / Longest * (most - Least) };
    }

    public KnightRide After(float seconds, bool isHeld)
    {
        var ride = this with { Time = Time + seconds };
        if (!IsInTheAir) return ride;
        ride = ride with { Height = Height + seconds * Power * Lift, Power = Power - Lift * seconds * Weight };
        if (ride.Height < 0) return new(ride.Time);
        if (!IsPressing) return ride;
        float pressed = Pressed + seconds;
        return pressed > Longest || pressed >= Shortest && !isHeld ? ride with { Pressed = -1, Jumps = Jumps - 1, Power = Least } : ride.Lifted(pressed);
    }
}

/// <summary>The chimneys along the ride.</summary>
/// <param name="kinds">0 small, 1 medium, 2 big.</param>
/// <param name="tenths">When each chimney reaches the tail of the horse, in tenths of a second.</param>
sealed class KnightCourse(int[] kinds, int[] tenths)
{
    const float Step = 1 / 30f, Care = .1f;    // Care: the distance that a planned ride keeps from the chimneys
    const int Short = 3, Long = 11;             // the number of steps that a press is held

    static readonly float[] widths = [.9f, 1.5f, 1.85f], heights = [.6f, .83f, 1.43f];

    public int Count => kinds.Length;
    public float End => tenths[^1] / 10f + KnightRide.Behind / KnightRide.Speed;

    /// <summary>How far a chimney is behind the tail of the horse. Less than 0 while it is still ahead.</summary>
    public float PlaceOf(int chimney, float time) => (time - tenths[chimney] / 10f) * KnightRide.Speed;

    /// <summary>The chimney that the knight bumps into, or -1.</summary>
    public int Hit(KnightRide ride, float care = 0)
    {
        for (int i = 0; i < kinds.Length; i++)
        {
            float place = PlaceOf(i, ride.Time), height = heights[kinds[i]], width = widths[kinds[i]];
            float limit = place > 0 ? height / width * (width - place) : place > -KnightRide.Length - care && place < 0 ? height : 0;
            if (limit > 0 && ride.Height < limit + care) return i;
        }
        return -1;
    }

    /// <summary>The presses that bring the knight to the end: when each starts, and for how many steps it is held. Null if there is no way.</summary>
    public List<(float Time, int Steps)>? Way(KnightRide from)
    {
        HashSet<(int, int, int, int)> seen = [];
        List<(float Time, int Steps)> presses = [];
        return Leads(from) ? presses : null;

        bool Leads(KnightRide ride)
        {
            if (ride.Time >= End) return true;
            if (Hit(ride, Care) >= 0 || !seen.Add(Rounded(ride))) return false;
            if (Leads(ride.After(Step, false))) return true;
            if (!ride.CanJump) return false;
            foreach (int steps in (int[])[Long, Short])
            {
                var jump = ride.Press();
                for (int step = 0; jump.IsPressing && Hit(jump, Care) < 0; step++) jump = jump.After(Step, step < steps);
                if (jump.IsPressing || !Leads(jump)) continue;
                presses.Insert(0, (ride.Time, steps));
                return true;
            }
            return false;
        }

        // Rides that hardly differ count as the same.
        static (int Time, int Height, int Power, int Jumps) Rounded(KnightRide ride) =>
            ((int)MathF.Round(ride.Time / Step), (int)MathF.Round(ride.Height * 10), (int)MathF.Round(ride.Power * 8), ride.Jumps);
    }
}
