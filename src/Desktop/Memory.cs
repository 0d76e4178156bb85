using System.Runtime.InteropServices;

namespace Desktop;

static partial class Memory
{
    const int LargestInHeap = 256 << 10, MapThreshold = -3; // M_MMAP_THRESHOLD

    /// <summary>Pictures that are no longer used go back to the system at once. Left alone, the C library of Linux soon keeps them, in pieces: some 12 MB more with each level.</summary>
    public static void GiveBack()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) && NativeLibrary.TryGetExport(library, "mallopt", out _)) SetOption(MapThreshold, LargestInHeap);
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
