using System.Runtime.CompilerServices;
using Art;

namespace Engine;

/// <summary>Steps that happen one after another, written as an async method. It waits with the methods below and ends with its owner.</summary>
/// <remarks><c>Routine.Start(this, async routine => { foreach (var move in way) { Show(move); await routine.Seconds(.4); } })</c></remarks>
public sealed class Routine(ILife owner) : ILife
{
    bool isStopped;

    public bool Exists => !isStopped && owner.Exists;
    public bool Rests => owner.Rests;

    /// <summary>Ends the routine. It doesn't continue after the pause that it is in.</summary>
    public void Stop() => isStopped = true;

    public static Routine Start(ILife owner, Func<Routine, Task> steps)
    {
        var routine = new Routine(owner);
        steps(routine).ContinueWith(task => Tell(task.Exception!.InnerException!, owner),
            CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return routine;
    }

    // An error in a routine must not vanish with its task. The game can't go on without its drawings, so a mistake in one is thrown where the clock is advanced.
    static void Tell(Exception mistake, ILife owner)
    {
        if (mistake is ArtException) Clock.instance.After(owner, 0, () => throw mistake);
        else Log.Error(mistake.ToString());
    }

    public Pause Seconds(double seconds) => new(then => Clock.instance.After(this, seconds, then));
    public Pause Frame() => Seconds(Clock.Frame);
    public Pause Until(Func<bool> isOver) => new(then => Clock.instance.When(this, isOver, then));
    public Pause End(Tween tween) => new(then => tween.Then(then));

    /// <summary>A pause that a routine can await. The routine continues on the game's own thread.</summary>
    public readonly struct Pause(Action<Action> begin) : INotifyCompletion
    {
        public Pause GetAwaiter() => this;
        public bool IsCompleted => false;
        public void OnCompleted(Action then) => begin(then);
        public void GetResult() { }
    }
}
