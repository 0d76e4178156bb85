namespace Latchlight;

/// <summary>Blocks on a board. A move slides one of them to a side.</summary>
/// <param name="start">See <see cref="Cells{TMove}"/>.</param>
/// <param name="isFar">A block slides until something stops it, not just one cell.</param>
/// <param name="isAlong">Long blocks slide only lengthwise.</param>
public class SlidingBlocks(string start, string goal = "", bool isFar = false, bool isAlong = false) : Cells<(int Piece, Side Side)>(start, goal)
{
    public override IEnumerable<(int Piece, Side Side)> Moves(Numbers state)
    {
        int[] board = Board(state);
        for (int piece = 0; piece < state.Count; piece++)
            for (var side = Side.Up; side <= Side.Left; side++)
                if ((!isAlong || LiesAlong(piece, side)) && CanGo(board, state, piece, side)) yield return (piece, side);
    }

    public override Numbers Apply(Numbers state, (int Piece, Side Side) move)
    {
        int[] board = Board(state);
        do state = state.With((move.Piece, Next(state[move.Piece], move.Side)));
        while (isFar && CanGo(board, state, move.Piece, move.Side));
        return state;
    }
}
