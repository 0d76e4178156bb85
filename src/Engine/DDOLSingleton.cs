namespace Engine;

/// <summary>A service of the running game. It is created when first asked for, and can be reached from anywhere.</summary>
public abstract class DDOLSingleton<T> : ILife where T : DDOLSingleton<T>, new()
{
    public static T instance => GameRun.instance.Service<T>();

    /// <summary>Always true: whatever a service started continues when a level or a menu ends.</summary>
    public bool Exists => true;
}
