using System.Runtime.InteropServices;

namespace Art;

/// <summary>The threads that paint views. They let frames pass: else a picture on its way to the window would wait for them.</summary>
public static partial class Painters
{
    const int OneThread = 0, Myself = 0, Patience = 5;

    // One core is free for frames. They would often wait for a whole turn of a painter, however patient he is.
    static readonly TaskScheduler most = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    [ThreadStatic] static bool isPatient;

    /// <summary>A loop on all cores, or on as many as whoever runs it may use. Each core takes one after the other: in whole stretches, the last one may hold many large pictures.</summary>
    internal static void For(int count, Action<int> paint)
    {
        int next = -1;
        Parallel.For(0, Math.Min(count, Environment.ProcessorCount), new ParallelOptions { TaskScheduler = TaskScheduler.Current }, _ =>
        {
            StepBack();
            for (int i; (i = Interlocked.Increment(ref next)) < count;) paint(i);
        });
    }

    /// <summary>Something to be done meanwhile.</summary>
    /// <param name="isUrgent">The player waits for it: nothing else moves.</param>
    public static Task Run(Action paint, bool isUrgent = false) => Task.Factory.StartNew(() =>
    {
        StepBack();
        paint();
    }, CancellationToken.None, TaskCreationOptions.None, isUrgent ? TaskScheduler.Default : most);

    /// <summary>Nothing is to be painted for a while: frees what they keep to work with.</summary>
    public static void Rest() => Scratch<float>.LetGo();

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
