using System.Numerics;

namespace Latchlight;

/// <summary>Shapes that the finger pulls onto a board: see <see cref="Packing"/>. One that finds no room goes back to where it was drawn.</summary>
public abstract class PackingGame(RoomPart part, Packing rules) : PlacingGame(part, rules)
{
    IReadOnlyList<ClickButton> pieces = [];
    GameBoard board = null!;

    /// <summary>To be called once by each game.</summary>
    /// <param name="pieces">Each drawn round the middle of the first field that it covers.</param>
    /// <param name="sound">Heard when one lies.</param>
    protected void Pack(ClickButton[] pieces, string sound)
    {
        (this.pieces, board) = (pieces, new(pieces[0], rules.Columns, rules.Rows));
        Solution = [.. rules.Solution];
        Carry(pieces, sound);
        foreach (var piece in pieces)
            piece.onDown += () =>
            {
                if (!IsOn) piece.Shake();       // some are missing
            };
    }

    protected override Vector2 PositionOf(int place) => board[place];

    /// <summary>The nearest field, if the whole shape fits there.</summary>
    protected override int PlaceUnder(int piece) => FieldUnder(piece) is >= 0 and var field && rules.Fits(Now, piece, field) ? field : Tray;

    int FieldUnder(int piece) => board.Nearest(pieces[piece].Position, reach: board.CellSize * .77f);

    /// <summary>A piece that lay on the board and was let go where it finds no room is refused, though it may go back.</summary>
    protected override void Sound((int Piece, int Place) move)
    {
        if (IsOn && move.Place == Tray && FieldUnder(move.Piece) >= 0) PlayNewSound("ui.no");
    }
}
