using System.Runtime.InteropServices;
using Art;

namespace Desktop;

/// <summary>Returns memory to the system. The C library of Linux would keep it.</summary>
static partial class Memory
{
    const int LargestInHeap = 256 << 10, MapThreshold = -3; // M_MMAP_THRESHOLD

    static readonly bool isKept = OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out _);

    /// <summary>From now on, returns the memory of unused pictures at once. Otherwise the game would grow by some 12 MB with each level.</summary>
    public static void GiveBack()
    {
        PictureMemory.GiveBack();
        if (isKept) SetOption(MapThreshold, LargestInHeap);
    }

    /// <summary>Returns the smaller pieces as well, such as those that the painters of a level used. The library does that only on request.</summary>
    public static void GiveBackRest()
    {
        if (isKept) Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
