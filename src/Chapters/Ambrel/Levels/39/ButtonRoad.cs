/// <summary>The road of buttons: a ring, and two short cuts that leave it and come back to it.</summary>
static class ButtonRoad
{
    public const int Start = 0;
    public const int ShortCut = 0, Along = 1;       // the ways at a fork, and the indexes of their arrows

    const int RingEnd = 31;                         // the ring continues from its end to its start
    const int ForkA = 21, ShortCutA = 32, EndA = 33, JoinA = 16;
    const int ForkB = 23, ShortCutB = 34, EndB = 36, JoinB = 29;

    /// <summary>A way from a fork to the end of the throw.</summary>
    /// <param name="Then">The way at the next fork, if the throw leads beyond it.</param>
    public sealed record Route(int Way, int Then, int[] Fields);

    public static bool IsFork(int field) => field is ForkA or ForkB;

    public static int Next(int field, int way) => (field, way) switch
    {
        (ForkA, ShortCut) => ShortCutA,
        (ForkB, ShortCut) => ShortCutB,
        (EndA, _) => JoinA,
        (EndB, _) => JoinB,
        (RingEnd, _) => Start,
        _ => field + 1,
    };

    /// <summary>All routes of this many steps from a fork, first the short cut. No throw leads past more than one other fork.</summary>
    public static IEnumerable<Route> RoutesFrom(int fork, int steps)
    {
        foreach (int way in (int[])[ShortCut, Along])
        {
            int[] fields = Stretch(fork, way, steps);
            if (fields.Length == steps) yield return new(way, Along, fields);
            else
                foreach (int then in (int[])[ShortCut, Along]) yield return new(way, then, [.. fields, .. Stretch(fields[^1], then, steps - fields.Length)]);
        }
    }

    /// <summary>The fields that a piece enters with this many steps, at most up to the next fork.</summary>
    static int[] Stretch(int field, int way, int steps)
    {
        List<int> fields = [Next(field, way)];
        while (fields.Count < steps && !IsFork(fields[^1])) fields.Add(Next(fields[^1], Along));
        return [.. fields];
    }
}
