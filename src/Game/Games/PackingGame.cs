using System.Numerics;

namespace Latchlight;

/// <summary>The player puts shapes on a board: see <see cref="Packing"/>. A shape that doesn't fit returns to where it was drawn.</summary>
public abstract class PackingGame(RoomPart part, Packing rules) : PlacingGame(part, rules)
{
    IReadOnlyList<ClickButton> pieces = [];
    GameBoard board = null!;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="pieces">Draw each one around the middle of the first field that it covers.</param>
    /// <param name="sound">Plays when a piece has landed.</param>
    protected void Pack(ClickButton[] pieces, string sound)
    {
        (this.pieces, board) = (pieces, new(pieces[0], rules.Columns, rules.Rows));
        Solution = [.. rules.Solution];
        Carry(pieces, sound);
        foreach (var piece in pieces)
            piece.onDown += () =>
            {
                if (!IsOn) piece.Shake();       // some pieces are still missing
            };
    }

    protected override Vector2 PositionOf(int place) => board[place];

    /// <summary>The nearest field, if the whole shape fits there.</summary>
    protected override int PlaceUnder(int piece) => FieldUnder(piece) is >= 0 and var field && rules.Fits(Now, piece, field) ? field : Tray;

    int FieldUnder(int piece) => board.Nearest(pieces[piece].Position, reach: board.CellSize * .77f);

    /// <summary>A piece that doesn't fit where the player drops it goes back to the tray. The rules allow that move, but it sounds like a refusal.</summary>
    protected override void Sound((int Piece, int Place) move)
    {
        if (IsOn && move.Place == Tray && FieldUnder(move.Piece) >= 0) PlayNewSound("ui.no");
    }
}
