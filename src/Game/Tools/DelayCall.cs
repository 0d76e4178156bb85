namespace Latchlight;

/// <summary>Does something once, later, also if the level has changed by then.</summary>
/// <remarks>What belongs to a view ends with it when it is a row's <c>After(…)</c> or a <see cref="Routine"/>.</remarks>
public sealed class DelayCall : DDOLSingleton<DelayCall>
{
    /// <param name="time">Seconds of game time. Even with 0 it happens after this call.</param>
    public static void Call(Action call, double time = 0) => Clock.instance.After(instance, time, call);
}
