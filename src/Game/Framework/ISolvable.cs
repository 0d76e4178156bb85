namespace Latchlight;

/// <summary>A lock or a mini-game: something in a view that the player can solve once.</summary>
public interface ISolvable
{
    bool IsSolved { get; }

    /// <summary>The effects that run when the player has solved the puzzle.</summary>
    Effect[] Row { get; set; }

    /// <summary>The gestures that solve the puzzle from its current state. Ask for each one only after the previous one is done.</summary>
    IEnumerable<Gesture> SolvingGestures { get; }

    /// <summary>True if the player loses something when the view closes: a half-solved puzzle starts over, or a chosen piece is put down.</summary>
    bool IsForgetful => false;

    /// <summary>The clues that tell the answer.</summary>
    IEnumerable<string> Clues { get; }

    /// <summary>True if the answer works without its clues. Otherwise it does nothing until the player has seen them all.</summary>
    bool MayBeGuessed { get; }

    /// <summary>True if the player has seen all clues.</summary>
    sealed bool IsTold => Clues.All(clue => GameInfo.instance.checkGameInfo(clue, false));

    /// <summary>Shows the answer at once and takes no more presses. Doesn't report a win.</summary>
    void EndState();
}
