namespace Latchlight;

/// <summary>The rules of a game without its picture. Play, skip, search and tests share them.</summary>
/// <typeparam name="TState">How the board stands. Equal boards are equal values.</typeparam>
public interface IRules<TState, TMove> where TState : notnull
{
    TState Start { get; }

    /// <summary>What can be done now.</summary>
    IEnumerable<TMove> Moves(TState state);

    /// <summary>The player may do this. It can be more than a search needs.</summary>
    bool Can(TState state, TMove move) => Moves(state).Contains(move);

    TState Apply(TState state, TMove move);
    bool Solved(TState state);

    /// <summary>One board for all that differ only in which of two equal pieces lies where: a search needs but one of them.</summary>
    TState Alike(TState state) => state;

    /// <summary>A board as the code of a game writes it.</summary>
    string Text(TState state) => $"{state}";

    /// <summary>Moves that solve it from here, or null. Rules that know a way need no search.</summary>
    List<TMove>? Way(TState from) => Search.Way(this, from);
}
