namespace Engine;

/// <summary>A change over time. It reads its first value in its first frame, not at the call.</summary>
public sealed class Tween
{
    readonly double seconds;
    readonly Func<Action<float>> begin;
    readonly List<Action> then = [];
    Action<float>? change;
    Func<float, float> ease = Engine.Ease.InOut;
    double passed;

    /// <param name="begin">Reads the first value, and returns what shows a progress from 0 to 1.</param>
    internal Tween(ILife target, double seconds, Func<Action<float>> begin) => (Target, this.seconds, this.begin) = (target, seconds, begin);

    /// <summary>Starts any kind of change. It ends early if its target no longer exists.</summary>
    public static Tween Start(ILife target, double seconds, Func<Action<float>> begin)
    {
        var tween = new Tween(target, seconds, begin);
        Clock.instance.Add(tween);
        return tween;
    }

    internal ILife Target { get; }
    internal bool IsOver { get; private set; }
    internal double Since { get; set; }

    public Tween Ease(Func<float, float> ease)
    {
        this.ease = ease;
        return this;
    }

    public Tween Delay(double seconds)
    {
        passed = -seconds;
        return this;
    }

    /// <summary>Calls an action at the end, unless the target is gone by then or the tween was stopped.</summary>
    public Tween Then(Action action)
    {
        then.Add(action);
        return this;
    }

    public void Stop() => IsOver = true;

    internal void Advance(double time)
    {
        if (IsOver) return;
        if (!Target.Exists)
        {
            Stop();
            return;
        }
        passed += time;
        if (passed < 0) return;
        change ??= begin();
        float progress = passed >= seconds ? 1 : (float)(passed / seconds);
        change(progress >= 1 ? 1 : ease(progress));
        if (progress < 1) return;
        IsOver = true;
        (Target as SceneObject)?.Arrive();
        foreach (var action in then) action();
    }
}

/// <summary>How a change speeds up and slows down.</summary>
public static class Ease
{
    public static float Linear(float t) => t;
    public static float In(float t) => t * t;
    public static float Out(float t) => t * (2 - t);
    public static float InOut(float t) => t * t * (3 - 2 * t);
    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float OutQuart(float t) => 1 - InQuart(1 - t);
    public static float InQuart(float t) => t * t * t * t;
    public static float InOutCubic(float t) => t < .5f ? 4 * t * t * t : 1 - 4 * (1 - t) * (1 - t) * (1 - t);

    /// <summary>Goes a little too far, then back.</summary>
    public static float OutBack(float t) => 1 + (t - 1) * (t - 1) * (2.7f * t - 1);
}
