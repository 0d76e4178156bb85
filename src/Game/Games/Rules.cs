namespace Latchlight;

/// <summary>The rules of a game, without its picture. Play, skip, search and tests share them.</summary>
/// <typeparam name="TState">The state of the board. Equal boards must be equal values.</typeparam>
public abstract class Rules<TState, TMove> where TState : notnull
{
    public abstract TState Start { get; }

    /// <summary>The possible moves, as far as a search needs them.</summary>
    public abstract IEnumerable<TMove> Moves(TState state);

    /// <summary>True if the player may make this move. Some rules allow players more than a search needs.</summary>
    public virtual bool Can(TState state, TMove move) => Moves(state).Contains(move);

    public abstract TState Apply(TState state, TMove move);
    public abstract bool Solved(TState state);

    /// <summary>Solved boards that the rules can name. Without them, a player who returns to a solved game waits until a search has found one.</summary>
    public virtual IEnumerable<TState> Goals => [];

    /// <summary>Returns the same state for all boards that differ only in which of several identical pieces lies where.
    /// A search then looks at only one of them.</summary>
    public virtual TState Alike(TState state) => state;

    /// <summary>The board, written the way a game's code writes it.</summary>
    public virtual string Text(TState state) => $"{state}";

    /// <summary>Moves that solve the game from here, or null. Rules that know a solution override this, and no search is needed.</summary>
    public virtual List<TMove>? SolutionFrom(TState from) => Search.SolutionFrom(this, from);
}
