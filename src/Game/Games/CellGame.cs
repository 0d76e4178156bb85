using System.Numerics;

namespace Latchlight;

/// <summary>A game whose pieces lie on the cells of a <see cref="GameBoard"/>. Draw each piece around the middle of the cells it covers.</summary>
public abstract class CellGame<TMove>(RoomPart part, Cells<TMove> cells) : PuzzleGame<Numbers, TMove>(part, cells)
{
    IReadOnlyList<SceneObject> pieces = [];
    GameBoard board = null!;
    string sound = "";

    /// <summary>How long a piece takes from one cell to the next.</summary>
    protected double SecondsPerCell { get; set; } = .12;

    /// <summary>For animals seen from the side: where the pieces look as drawn, 1 to the right, -1 to the left.
    /// One that goes the other way turns round until it arrives.</summary>
    protected int Faces { get; set; }

    protected float CellSize => board.CellSize;

    /// <param name="sound">Plays when a piece moves.</param>
    private protected void Lay(SceneObject[] pieces, string sound)
    {
        Count(pieces, Start.Count);
        (this.pieces, board, this.sound) = (pieces, new(pieces[0], cells.Columns, cells.Rows), sound);
    }

    /// <summary>The middle of a cell.</summary>
    protected Vector2 PlaceOf(int cell) => board[cell];

    protected Vector2 PositionOf(int piece, int cell)
    {
        var (x, y) = cells.MiddleOf(piece);
        return board.At(cell % cells.Columns + x, cell / cells.Columns + y);
    }

    protected override void Sound(TMove move) => PlayNewSound(sound);

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            piece.Position = PositionOf(i, state[i]);
            if (Faces != 0) piece.Scale = Vector2.One;
        }
        Look(state);
    }

    protected override void Show(Numbers before, TMove move, Numbers after, Action end) => Glide(before, after, () =>
    {
        Look(after);
        end();
    });

    /// <summary>Moves each piece straight to its new cell. Longer ways take longer.</summary>
    protected void Glide(Numbers before, Numbers after, Action end)
    {
        double longest = 0;
        foreach (var (i, piece) in pieces.Index())
        {
            if (before[i] == after[i]) continue;
            var to = PositionOf(i, after[i]);
            double seconds = SecondsPerCell * Math.Max(1, Vector2.Distance(PositionOf(i, before[i]), to) / CellSize);
            longest = Math.Max(longest, seconds);
            bool isBackwards = (to.X - PositionOf(i, before[i]).X) * Faces < 0;
            if (isBackwards) piece.Scale = new(-1, 1);
            var moves = piece.MoveTo(to, seconds);
            if (isBackwards) moves.Then(() => piece.Scale = Vector2.One);
        }
        After(longest + Clock.Frame, end);
    }
}
