using System.Runtime.InteropServices;

namespace Art;

/// <summary>The threads that paint views. They let frames go first, or a picture on its way to the window would wait for them.</summary>
public static partial class Painters
{
    const int OneThread = 0, Myself = 0, Patience = 5;

    // One core stays free for frames. Otherwise frames would often wait until a painter's time slice is over, however low its priority.
    static readonly TaskScheduler most =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    [ThreadStatic] static bool isPatient;

    /// <summary>Runs a loop on all cores, or on as many as the caller may use. Each core takes one item after another.
    /// If each took a whole range, the last range might hold many large pictures.</summary>
    internal static void For(int count, Action<int> paint)
    {
        int next = -1;
        Parallel.For(0, Math.Min(count, Environment.ProcessorCount), new ParallelOptions { TaskScheduler = TaskScheduler.Current }, _ =>
        {
            StepBack();
            for (int i; (i = Interlocked.Increment(ref next)) < count;) paint(i);
        });
    }

    /// <summary>Does something in the background.</summary>
    /// <param name="isUrgent">True if the player is waiting for it and nothing else moves.</param>
    public static Task Run(Action paint, bool isUrgent = false) => Task.Factory.StartNew(() =>
    {
        StepBack();
        paint();
    }, CancellationToken.None, TaskCreationOptions.None, isUrgent ? TaskScheduler.Default : most);

    /// <summary>Frees the memory that painters work with. Call this when there is nothing to paint for a while.</summary>
    public static void Rest() => Scratch<float>.Free();

    // From now on, a thread of the shared pool lets more urgent ones go first.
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
        Bands.Start(); // first, because new threads inherit the priority
        _ = setpriority(OneThread, Myself, Patience); // Thread.Priority does nothing on Linux
    }

    [LibraryImport("libc")]
    private static partial int setpriority(int kind, int who, int patience);
}
