using System.Buffers;

namespace Art;

/// <summary>Memory that painting needs for a moment, again and again.</summary>
static class Scratch<T>
{
    const int Longest = 1 << 26, Spare = 16;

    static ArrayPool<T> pool = New();

    /// <returns>At least so long, and not empty.</returns>
    public static T[] Rent(int length) => pool.Rent(length);

    public static void Return(T[] array) => pool.Return(array);

    /// <summary>All is painted for now.</summary>
    public static void LetGo() => pool = New();

    static ArrayPool<T> New() => ArrayPool<T>.Create(Longest, Spare);
}
