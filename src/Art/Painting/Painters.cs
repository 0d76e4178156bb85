using System.Runtime.InteropServices;

namespace Art;

/// <summary>The threads that paint views. They let frames pass: else a picture on its way to the window would wait for them.</summary>
public static partial class Painters
{
    const int OneThread = 0, Myself = 0, Patience = 5;

    [ThreadStatic] static bool isPatient;

    /// <summary>A loop on all cores.</summary>
    internal static void For(int count, Action<int> paint) => Parallel.For(0, count, i =>
    {
        StepBack();
        paint(i);
    });

    /// <summary>Something to be done meanwhile.</summary>
    public static Task Run(Action paint) => Task.Run(() =>
    {
        StepBack();
        paint();
    });

    /// <summary>Nothing is to be painted for a while: frees what they keep to work with.</summary>
    public static void Rest()
    {
        Scratch<byte>.LetGo();
        Scratch<float>.LetGo();
    }

    // A thread of the shared pool waits for more urgent ones from now on.
    static void StepBack()
    {
        var thread = Thread.CurrentThread;
        if (isPatient || !thread.IsThreadPoolThread) return;
        if (!OperatingSystem.IsLinux())
        {
            if (thread.Priority == ThreadPriority.Normal) thread.Priority = ThreadPriority.BelowNormal; // until its task is over
            return;
        }
        isPatient = true;
        Bands.Start(); // threads inherit what follows
        _ = setpriority(OneThread, Myself, Patience); // Thread.Priority does nothing there
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int kind, int who, int patience);
}
