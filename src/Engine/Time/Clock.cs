namespace Engine;

/// <summary>The time of one game. The window advances it with each picture, a test by hand.</summary>
public sealed class Clock
{
    /// <summary>Levels count in frames, thirty a second, however often the display shows a picture.</summary>
    public const double Frame = 1 / 30.0;

    const double Noise = 1e-6, Film = 1 / 20.0; // Film: looping clips need no more pictures than this
    const double Lasting = 10; // seconds; whatever moves for longer without the player is background

    readonly List<Tween> tweens = [];
    readonly List<Anim> clips = [];
    readonly List<Wait> waits = [];
    int pictures; // shown while something moved
    double moving;
    double? cause; // when the movement began that is being advanced right now

    public static Clock instance => GameRun.instance.Clock;

    /// <summary>Seconds of game time since the start.</summary>
    public double Now { get; private set; }

    /// <summary>Time runs this many times faster, while the player waits for something long.</summary>
    public double Haste { get; set; } = 1;

    /// <summary>Seconds until something changes by itself: 0 while something moves, infinity if nothing is planned.</summary>
    public double NextChange
    {
        get
        {
            if (tweens.Exists(tween => !tween.Target.Rests) || clips.Exists(clip => clip.IsMoving && !clip.Rests)) return 0;
            double next = double.PositiveInfinity;
            foreach (var clip in clips) if (clip.Loops && clip.IsShown) next = Math.Min(next, Math.Max(Film, clip.Pause));
            foreach (var wait in waits.Where(wait => !wait.Owner.Rests)) next = Math.Min(next, wait.IsOver != null ? Frame : Math.Max(0, wait.Due - Now));
            return next;
        }
    }

    /// <summary>True if nothing moves except the background, such as a mouse that runs about.</summary>
    public bool IsAtRest => !tweens.Exists(tween => Counts(tween.Target, tween.Since)) && !clips.Exists(clip => clip.IsMoving && Counts(clip, clip.Since));

    /// <summary>True if something moves, or will happen soon, and ends by itself.</summary>
    public bool IsBusy => !IsAtRest || waits.Exists(wait => !wait.IsForPlayer && Counts(wait.Owner, wait.Since) && wait.Due < Now + Lasting);

    /// <summary>How many pictures a second the player has seen while something moved, since the last call. Null if nothing moved.</summary>
    public double? TakeRate()
    {
        double? rate = moving > 0 ? pictures / moving : null;
        (pictures, moving) = (0, 0);
        return rate;
    }

    bool Counts(ILife owner, double since) => !owner.Rests && Now - since < Lasting;

    /// <summary>A movement that starts at the end of another counts from the beginning of the first.
    /// That way a chain that never ends is recognised by its age.</summary>
    double Since => cause ?? Now;

    /// <summary>Whatever starts next counts from now on, not from what led to it. A story that goes on is no background, however long it takes.</summary>
    public void BeginAnew() => cause = null;

    public void Advance(double seconds)
    {
        if (seconds > 0 && NextChange == 0) (pictures, moving) = (pictures + 1, moving + seconds);
        for (double left = seconds * Haste; left > Noise; left -= Frame) Step(Math.Min(left, Frame));
    }

    void Step(double seconds)
    {
        Now += seconds;
        try
        {
            foreach (var clip in clips.Where(clip => !clip.Rests).ToArray()) clip.Advance(seconds);
            clips.RemoveAll(clip => !clip.Exists || !clip.IsMoving && !clip.Loops);

            // Anything that starts at the end of a tween begins with the next frame.
            foreach (var tween in tweens.Where(tween => !tween.Target.Rests).ToArray())
            {
                cause = tween.Since;
                tween.Advance(seconds);
            }
            tweens.RemoveAll(tween => tween.IsOver);

            foreach (var wait in waits.ToArray())
            {
                if (wait.Owner.Rests)
                {
                    wait.Due += seconds;
                    continue;
                }
                cause = wait.Since;
                if (wait.Owner.Exists && !wait.IsStopped && !(wait.IsOver?.Invoke() ?? wait.Due <= Now + Noise)) continue;
                waits.Remove(wait);
                if (wait.Owner.Exists && !wait.IsStopped) wait.Then();
            }
        }
        finally
        {
            cause = null;
        }
    }

    internal void Add(Tween tween)
    {
        tween.Since = Since;
        tweens.Add(tween);
    }

    internal void Add(Anim clip)
    {
        clip.Since = Since;
        if (!clips.Contains(clip)) clips.Add(clip);
    }

    public bool IsMoving(ILife target) => tweens.Exists(tween => tween.Target == target && !tween.IsOver);

    /// <summary>Leaves the object where it is. Actions that were to follow its tweens are dropped.</summary>
    public void StopTweens(ILife target)
    {
        foreach (var tween in tweens) if (tween.Target == target) tween.Stop();
    }

    /// <summary>Calls an action once, later: never before this call returns, and only if the owner still exists.</summary>
    public Wait After(ILife owner, double seconds, Action then) => Add(new Wait(owner, Now + Math.Max(seconds, Noise * 2), null, then));

    /// <summary>Calls an action as soon as the test is true, from the next frame on.</summary>
    public Wait When(ILife owner, Func<bool> isOver, Action then) => Add(new Wait(owner, 0, isOver, then));

    Wait Add(Wait wait)
    {
        wait.Since = Since;
        waits.Add(wait);
        return wait;
    }
}

/// <summary>An action that will be called later.</summary>
public sealed class Wait(ILife owner, double due, Func<bool>? isOver, Action then)
{
    internal ILife Owner => owner;
    internal double Due { get; set; } = due;
    internal Func<bool>? IsOver => isOver;
    internal Action Then => then;
    internal double Since { get; set; }
    internal bool IsStopped { get; private set; }

    /// <summary>True if this is time for the player to do something in. Hints and checks don't wait for its end.</summary>
    public bool IsForPlayer { get; set; }

    public void Stop() => IsStopped = true;
}
