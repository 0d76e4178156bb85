using System.Collections;

namespace Latchlight;

/// <summary>A row of numbers that never changes: a board that others can be compared with.</summary>
public sealed class Numbers(params int[] values) : IReadOnlyList<int>, IEquatable<Numbers>
{
    readonly int hash = values.Aggregate(17, (sum, value) => sum * 31 + value);

    public int this[int index] => values[index];
    public int Count => values.Length;

    /// <summary>The same row with other numbers in some places.</summary>
    public Numbers With(params ReadOnlySpan<(int Place, int Value)> changes)
    {
        int[] changed = [.. values];
        foreach (var (place, value) in changes) changed[place] = value;
        return new(changed);
    }

    public int IndexOf(int value) => Array.IndexOf(values, value);
    public bool Equals(Numbers? other) => other != null && values.AsSpan().SequenceEqual(other.ToArray());
    public override bool Equals(object? other) => Equals(other as Numbers);
    public override int GetHashCode() => hash;
    public IEnumerator<int> GetEnumerator() => ((IEnumerable<int>)values).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    public override string ToString() => string.Join(' ', values);

    int[] ToArray() => values;
}
