namespace Latchlight;

/// <summary>Calls something once after a delay, even if the level has changed by then.</summary>
/// <remarks>For anything that belongs to a view, use <c>After(…)</c> in a row, or a <see cref="Routine"/>. Both end with the view.</remarks>
public sealed class DelayCall : DDOLSingleton<DelayCall>
{
    /// <param name="time">Seconds of game time. Even with 0, the call happens only after the current one.</param>
    public static void Call(Action call, double time = 0) => Clock.instance.After(instance, time, call);
}
