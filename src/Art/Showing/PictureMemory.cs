using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Art;

/// <summary>Empty memory for pictures, in large pages if possible. Linux provides small pages one by one, when each is first written.
/// Waiting for them can take longer than painting.</summary>
static unsafe partial class PictureMemory
{
    const long FirstBytes = 128 << 20, LargePage = 2 << 20;
    const int InLargePages = 14; // MADV_HUGEPAGE
    const int IsUnused = 4; // MADV_DONTNEED

    sealed record Piece(nint Start, nint Length);

    // The many small pictures of a first room don't fill a large page each. They share one piece of memory, which is used up once.
    static readonly nint first = OperatingSystem.IsLinux() ? (Allocate(FirstBytes + LargePage) + (nint)LargePage - 1) & -(nint)LargePage : 0;
    static readonly ConcurrentQueue<Piece> unused = [];
    static long taken;
    static volatile bool isTidy;

    public static nint Take(long bytes)
    {
        const long Step = 64;
        long needed = (bytes + Step - 1) & -Step;
        if (first == 0 || taken + needed > FirstBytes) return Allocate(bytes);
        long end = Interlocked.Add(ref taken, needed);
        return end <= FirstBytes ? first + (nint)(end - needed) : Allocate(bytes);
    }

    static nint Allocate(long bytes)
    {
        nint memory = (nint)NativeMemory.AllocZeroed((nuint)bytes);
        if (bytes >= LargePage && OperatingSystem.IsLinux()) Advise(memory, bytes, InLargePages);
        return memory;
    }

    static bool IsInFirst(nint memory) => first != 0 && memory >= first && memory < first + (nint)FirstBytes;

    /// <returns>Where the remaining bytes are now.</returns>
    public static nint Shrink(nint memory, long bytes, long kept)
    {
        if (!IsInFirst(memory)) return (nint)NativeMemory.Realloc((void*)memory, (nuint)kept);
        Return(memory + (nint)kept, bytes - kept);
        return memory;
    }

    public static void Return(nint memory, long bytes)
    {
        if (!IsInFirst(memory))
        {
            NativeMemory.Free((void*)memory);
            return;
        }
        unused.Enqueue(new(memory, (nint)bytes));
        if (isTidy) GiveBack();
    }

    /// <summary>Returns unused memory to the system, and from now on does so at once. Before the first room appears, that would take too long.</summary>
    public static void GiveBack()
    {
        isTidy = true;
        while (unused.TryDequeue(out var piece)) Advise(piece.Start, piece.Length, IsUnused);
    }

    static void Advise(nint memory, long bytes, int advice)
    {
        nint page = Environment.SystemPageSize, start = (memory + page - 1) & -page, end = (memory + (nint)bytes) & -page;
        if (end > start) _ = madvise(start, end - start, advice);
    }

    [LibraryImport("libc")]
    private static partial int madvise(nint start, nint length, int advice);
}
