using System.Numerics;

namespace Latchlight;

/// <summary>The picture for <see cref="Rows"/>. The player pulls a piece, and its whole row or column moves along. Arrows can do this, too.</summary>
public abstract class ShiftingGame(RoomPart part, Rows rows) : PuzzleGame<Numbers, int>(part, rows)
{
    const double ShiftSeconds = .25;

    IReadOnlyList<ClickButton> pieces = [], arrows = [];
    GameBoard board = null!;
    string sound = "";

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Shift) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="sound">Plays with each shift.</param>
    /// <param name="arrows">One for each move: every row to the right and to the left, then every column down and up.
    /// If rows shift only one way, there is one for each row and column. Without arrows, the player pulls the pieces.</param>
    protected void Shift(ClickButton[] pieces, string sound, params ClickButton[] arrows)
    {
        Count(pieces, Start.Count);
        (this.pieces, board, this.sound, this.arrows) = (pieces, new(pieces[0], rows.Columns, pieces.Length / rows.Columns), sound, arrows);
        arrows.WhenPressed(Act);
        if (arrows.Length > 0) return;
        foreach (var piece in pieces) piece.clickSnd = "none";
        foreach (var (i, piece) in pieces.Index())
            piece.Swipe(board.CellSize, () => IsOpen, side =>
            {
                Act(rows.MoveOf(Now[i], side));
                return true;
            }, tap: piece.Shake, once: true);
    }

    protected override Gesture GestureOf(int move)
    {
        if (arrows.Count > 0) return arrows[move];
        return (from piece in Enumerable.Range(0, pieces.Count)
            from side in Enum.GetValues<Side>()
            where rows.MoveOf(Now[piece], side) == move
            select pieces[piece].Pull(side, board.CellSize)).First();
    }

    protected override void Sound(int move) => PlayNewSound(sound);

    protected override void Draw(Numbers state)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            (piece.Position, piece.Alpha) = (board[state[i]], 1);
        }
        Look(state);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int[] moved = [.. Enumerable.Range(0, pieces.Count).Where(i => before[i] != after[i])];
        var way = Enum.GetValues<Side>().First(side => rows.MoveOf(before[moved[0]], side) == move).Offset;
        var step = board.CellSize * new Vector2(way.X, way.Y);
        Tween.Start(pieces[moved[0]], ShiftSeconds, () => t =>
        {
            foreach (int i in moved)
            {
                Vector2 from = board[before[i]], to = board[after[i]];
                bool leaves = Vector2.Distance(from + step, to) > 1;
                pieces[i].Position = leaves && t > .5f ? to - step * (1 - t) : from + step * t;
                if (leaves) pieces[i].Alpha = Math.Abs(1 - 2 * t);
            }
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }
}
