namespace Engine;

/// <summary>What tweens, routines and delayed calls belong to. They end with it.</summary>
public interface ILife
{
    bool Exists { get; }

    /// <summary>Time stands still for what belongs to this, and goes on later from where it was.</summary>
    bool Rests => false;
}
