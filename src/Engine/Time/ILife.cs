namespace Engine;

/// <summary>The owner of tweens, routines and delayed calls. They end with it.</summary>
public interface ILife
{
    bool Exists { get; }

    /// <summary>While this is true, time stands still for everything that belongs to the owner. Later it goes on from there.</summary>
    bool Rests => false;
}
