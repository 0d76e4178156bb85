using System.Collections;

namespace Latchlight;

/// <summary>A list of numbers that never changes. It serves as the state of a board, because equal lists compare as equal.</summary>
public sealed class Numbers(params int[] values) : IReadOnlyList<int>, IEquatable<Numbers>
{
    readonly int hash = values.Aggregate(17, (sum, value) => sum * 31 + value);

    public int this[int index] => values[index];
    public int Count => values.Length;

    /// <summary>The same list with some numbers replaced.</summary>
    public Numbers With(params ReadOnlySpan<(int Place, int Value)> changes)
    {
        int[] changed = [.. values];
        foreach (var (place, value) in changes) changed[place] = value;
        return new(changed);
    }

    /// <summary>True if both lists have the same numbers in these places.</summary>
    public bool Shares(Numbers other, params ReadOnlySpan<int> places)
    {
        foreach (int place in places) if (values[place] != other[place]) return false;
        return true;
    }

    /// <summary>True if each piece is at its goal, or at the goal of an identical piece.</summary>
    /// <param name="kinds">The kind of each piece, if some are identical.</param>
    public bool AreAt(IReadOnlyList<int> goal, IReadOnlyList<int>? kinds = null)
    {
        for (int piece = 0; piece < values.Length; piece++)
            if (values[piece] != goal[piece] && !IsWhereTwinBelongs(piece)) return false;
        return true;

        bool IsWhereTwinBelongs(int piece) => kinds != null && goal.Index().Any(other => other.Item == values[piece] && kinds[other.Index] == kinds[piece]);
    }

    /// <summary>Returns the same list for all boards that differ only in which of several identical pieces lies where.</summary>
    public Numbers Alike(IReadOnlyList<int>? kinds) => kinds == null ? this
        : new([.. values.Index().OrderBy(piece => kinds[piece.Index]).ThenBy(piece => piece.Item).Select(piece => piece.Item)]);

    public int IndexOf(int value) => Array.IndexOf(values, value);
    public bool Equals(Numbers? other) => other != null && values.AsSpan().SequenceEqual(other.Values);
    public override bool Equals(object? other) => Equals(other as Numbers);
    public override int GetHashCode() => hash;
    public IEnumerator<int> GetEnumerator() => ((IEnumerable<int>)values).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    public override string ToString() => string.Join(' ', values);

    int[] Values => values;
}
