using System.Runtime.InteropServices;
using Art;

namespace Desktop;

static partial class Memory
{
    const int LargestInHeap = 256 << 10, MapThreshold = -3; // M_MMAP_THRESHOLD

    static readonly bool isKept = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out _);

    /// <summary>Pictures that are no longer used go back to the system at once. Left alone, the C library of Linux soon keeps them, in pieces: some 12 MB more with each level.</summary>
    public static void GiveBack()
    {
        PictureMemory.GiveBack();
        if (isKept) SetOption(MapThreshold, LargestInHeap);
    }

    /// <summary>Smaller things do so only when asked: what the painters of a level worked with.</summary>
    public static void GiveBackRest()
    {
        if (isKept) Trim(0);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint kept);
}
