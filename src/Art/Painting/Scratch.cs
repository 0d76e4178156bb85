using System.Buffers;

namespace Art;

/// <summary>Arrays that painting needs for a moment, again and again.</summary>
static class Scratch<T>
{
    const int Longest = 1 << 26, Spare = 16;

    static ArrayPool<T> pool = New();

    /// <returns>An array of at least this length, and never an empty one.</returns>
    public static T[] Rent(int length) => pool.Rent(length);

    public static void Return(T[] array) => pool.Return(array);

    /// <summary>Frees all arrays, when there is nothing left to paint.</summary>
    public static void Free() => pool = New();

    static ArrayPool<T> New() => ArrayPool<T>.Create(Longest, Spare);
}
