using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Steps that happen one after another, written as an async method. It waits with the methods below and ends with its owner.</summary>
/// <remarks><c>Routine.Start(this, async routine => { foreach (var move in way) { Show(move); await routine.Seconds(.4); } })</c></remarks>
public sealed class Routine(ILife owner) : ILife
{
    Task steps = Task.CompletedTask;
    bool isStopped;

    public bool Exists => !isStopped && owner.Exists;
    public bool Rests => owner.Rests;

    /// <summary>Ends the routine. It doesn't continue after the pause that it is in.</summary>
    public void Stop() => isStopped = true;

    public static Routine Start(ILife owner, Func<Routine, Task> steps)
    {
        var routine = new Routine(owner);
        routine.GoOn(() => routine.steps = steps(routine));
        return routine;
    }

    /// <summary>Runs the steps up to the next pause.
    /// An error in them would vanish with their task, so it is thrown here: no fault of a routine may go unnoticed.</summary>
    void GoOn(Action next)
    {
        next();
        if (steps.IsCompleted) steps.GetAwaiter().GetResult();
    }

    public Pause Seconds(double seconds) => new(then => Clock.instance.After(this, seconds, () => GoOn(then)));
    public Pause Frame() => Seconds(Clock.Frame);
    public Pause Until(Func<bool> isOver) => new(then => Clock.instance.When(this, isOver, () => GoOn(then)));
    public Pause End(Tween tween) => new(then => tween.Then(() => GoOn(then)));

    /// <summary>A pause that a routine can await. The routine continues on the game's own thread.</summary>
    public readonly struct Pause(Action<Action> begin) : INotifyCompletion
    {
        public Pause GetAwaiter() => this;
        public bool IsCompleted => false;
        public void OnCompleted(Action then) => begin(then);
        public void GetResult() { }
    }
}
