using System.Runtime.InteropServices;
using Art;

namespace Desktop;

static partial class Memory
{
    const int LargestInHeap = 256 << 10, MapThreshold = -3; // M_MMAP_THRESHOLD

    static readonly bool isKept = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out _);

    /// <summary>Returns the memory of unused pictures to the system at once. Otherwise the C library of Linux soon keeps it, in pieces: some 12 MB more with each level.</summary>
    public static void GiveBack()
    {
        PictureMemory.GiveBack();
        if (isKept) SetOption(MapThreshold, LargestInHeap);
    }

    /// <summary>Returns smaller pieces, too, such as those that a level's painters used. That happens only on request.</summary>
    public static void GiveBackRest()
    {
        if (isKept) Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
