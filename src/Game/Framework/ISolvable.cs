namespace Latchlight;

/// <summary>A lock or a mini-game: something in a view that can be solved, once.</summary>
public interface ISolvable
{
    bool IsSolved { get; }

    /// <summary>What a player would do to solve it from how it stands now. Each is asked for when the one before is done.</summary>
    IEnumerable<Gesture> Way { get; }

    /// <summary>What is half done is forgotten when its view is closed.</summary>
    bool IsForgetful => false;

    /// <summary>What tells how it is solved.</summary>
    IEnumerable<string> Clues { get; }

    /// <summary>Whoever knows the answer needs no clue. Else the right one does nothing until all its clues were seen.</summary>
    bool MayBeGuessed { get; }

    /// <summary>All that tells how it is solved was seen.</summary>
    sealed bool IsTold => Clues.All(clue => GameInfo.instance.checkGameInfo(clue, false));

    /// <summary>Shows the answer at once, takes no more presses and tells nobody.</summary>
    void EndState();
}
