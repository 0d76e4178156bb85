namespace Latchlight;

/// <summary>The rules of a game, without its picture. Play, skip, search and tests share them.</summary>
/// <typeparam name="TState">The state of the board. Equal boards must be equal values.</typeparam>
public interface IRules<TState, TMove> where TState : notnull
{
    TState Start { get; }

    /// <summary>The possible moves, as far as a search needs them.</summary>
    IEnumerable<TMove> Moves(TState state);

    /// <summary>True if the player may make this move. Some rules allow players more than a search needs.</summary>
    bool Can(TState state, TMove move) => Moves(state).Contains(move);

    TState Apply(TState state, TMove move);
    bool Solved(TState state);

    /// <summary>Returns the same state for all boards that differ only in which of several identical pieces lies where. A search then looks at only one of them.</summary>
    TState Alike(TState state) => state;

    /// <summary>The board, written the way a game's code writes it.</summary>
    string Text(TState state) => $"{state}";

    /// <summary>Moves that solve the game from here, or null. Rules that know a solution override this, and no search is needed.</summary>
    List<TMove>? Way(TState from) => Search.Way(this, from);
}
