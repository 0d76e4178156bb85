namespace Speed;

/// <summary>Compares measurements with their limits.</summary>
sealed class Table
{
    readonly List<(string Name, string Value, string Limit, bool IsGood)> rows = [];

    /// <summary>Adds a time and that of the plain work beside it, in milliseconds.</summary>
    public void Compare(string name, double time, double plain, double most) =>
        rows.Add((name, $"{time:0.0} ms = {time / plain:0.0} x {plain:0.00}", $"{most} x", time <= most * plain));

    public void Add(string name, double value, string unit, double most = double.PositiveInfinity) =>
        rows.Add((name, $"{value:0.##} {unit}", double.IsFinite(most) ? $"{most} {unit}" : "", value <= most));

    /// <returns>False if anything is over its limit.</returns>
    public bool Print()
    {
        foreach (var (name, value, limit, isGood) in rows)
            Console.WriteLine($"{name,-61}{value,-28}{(limit == "" ? "" : $"at most {limit}"),-18}{(isGood ? "" : "TOO MUCH")}");
        return rows.TrueForAll(row => row.IsGood);
    }
}
