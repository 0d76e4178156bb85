using System.Numerics;

namespace Latchlight;

/// <summary>The player puts shapes on a board: see <see cref="Packing"/>. A shape that doesn't fit returns to where it was drawn.</summary>
public abstract class PackingGame(RoomPart part, Packing rules) : PlacingGame(part, rules)
{
    IReadOnlyList<ClickButton> pieces = [];
    GameBoard board = null!;

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Pack) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="pieces">Draw each one around the middle of the first field that it covers.</param>
    /// <param name="sound">Plays when a piece has landed.</param>
    /// <param name="ground">Lies under all pieces and receives the second tap, which says where a tapped piece goes.</param>
    protected void Pack(ClickButton[] pieces, string sound, ClickButton? ground = null)
    {
        (this.pieces, board) = (pieces, new(pieces[0], rules.Columns, rules.Rows));
        Carry(pieces, sound, ground);
        foreach (var piece in pieces)
            piece.onDown += () =>
            {
                if (!IsOn) piece.Shake();       // some pieces are still missing
            };
    }

    protected override Vector2 PositionOf(int place) => board[place];

    /// <summary>The nearest field, if the whole shape fits there.</summary>
    protected override int PlaceUnder(int piece) => FieldUnder(piece) is >= 0 and var field && rules.Fits(Now, piece, field) ? field : Tray;

    /// <summary>The player can tap any field that the shape can cover. The middle of the shape then lies as close to the tap as possible.</summary>
    protected override int PlaceAt(int piece, Vector2 tap)
    {
        int field = board.Nearest(tap, reach: board.CellSize * .77f);
        if (field < 0) return Tray;
        return Enumerable.Range(0, rules.Columns * rules.Rows).Where(place => rules.Covered(piece, place).Contains(field) && rules.Fits(Now, piece, place))
            .OrderBy(place => Vector2.Distance(MiddleOf(piece, place), tap)).FirstOrDefault(Nowhere);
    }

    Vector2 MiddleOf(int piece, int place)
    {
        Vector2[] fields = [.. rules.Covered(piece, place).Select(field => board[field])];
        return fields.Aggregate(Vector2.Add) / fields.Length;
    }

    int FieldUnder(int piece) => board.Nearest(pieces[piece].Position, reach: board.CellSize * .77f);

    /// <summary>A piece that doesn't fit where the player drops it goes back to the tray. The rules allow that move, but it sounds like a refusal.</summary>
    protected override void Sound((int Piece, int Place) move)
    {
        if (IsOn && move.Place == Tray && FieldUnder(move.Piece) >= 0) PlayNewSound("ui.no");
    }
}
