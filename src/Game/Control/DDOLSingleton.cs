namespace Latchlight;

/// <summary>A service of the running game: made when first asked for, reached from anywhere, the same from then on.</summary>
public abstract class DDOLSingleton<T> : ILife where T : DDOLSingleton<T>, new()
{
    public static T instance => GameRun.instance.Service<T>();

    /// <summary>What it started goes on when a level or a menu ends.</summary>
    public bool Exists => true;
}
