namespace Latchlight;

/// <summary>A lock or a mini-game: something in a view that can be solved, once.</summary>
public interface ISolvable
{
    bool IsSolved { get; }

    /// <summary>Shows the answer at once, takes no more presses and tells nobody.</summary>
    void EndState();
}
