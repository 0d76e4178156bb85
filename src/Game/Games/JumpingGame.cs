using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that jump over each other until one is left.</summary>
/// <remarks>A tap chooses a piece and lights up the fields where it can jump. Pulling a piece needs no second tap.
/// The drawing needs the groups halo and lands0 to lands3.</remarks>
public abstract class JumpingGame(RoomPart part, Jumps rules) : PuzzleGame<Numbers, (int Piece, Side Side)>(part, rules)
{
    const double LeaveSeconds = .4;
    const int Nobody = -1;

    [FromDrawing] readonly ClickButton[] lands = null!; // the fields above, right, below and left where the chosen piece can jump
    [FromDrawing] readonly SceneObject halo = null!; // shines below the chosen piece
    IReadOnlyList<ClickButton> pieces = [];
    GameBoard board = null!;
    string sound = "";
    double seconds;
    Choice chosen = null!;

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Jump) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="sound">Plays with each jump.</param>
    /// <param name="seconds">How long a jump takes.</param>
    protected void Jump(ClickButton[] pieces, string sound, double seconds = .5)
    {
        (this.pieces, board, this.sound, this.seconds) = (pieces, new(pieces[0], rules.Columns, rules.Rows), sound, seconds);
        Pace = .15;
        chosen = new(Part.Panel, Mark);
        pieces.WhenPressed(Choose);
        lands.WhenPressed(side => Act((chosen.Piece, (Side)side)));
        foreach (var (i, piece) in pieces.Index())
            piece.Swipe(board.CellSize, () => IsOpen, side =>
            {
                Act((i, side));
                return false;
            }, once: true);
    }

    protected override Gesture GestureOf((int Piece, Side Side) move) => pieces[move.Piece].Pull(move.Side, board.CellSize);

    void Choose(int piece)
    {
        if (!IsOn) return;
        PlayNewSound("wood.tap");
        chosen.Set(piece);
        if (Array.Exists(lands, land => land.Visible)) return;
        pieces[piece].Shake();
        if (IsStuck) Beckon();
    }

    /// <summary>Lights the chosen piece and the fields where it can jump.</summary>
    void Mark(int piece)
    {
        halo.Visible = IsOn && piece != Nobody;
        if (halo.Visible) halo.Position = board[Now[piece]];
        foreach (var (i, land) in lands.Index())
        {
            var side = (Side)i;
            land.Visible = halo.Visible && Rules.Moves(Now).Contains((piece, side));
            if (land.Visible) land.Position = halo.Position + 2 * board.CellSize * new Vector2(side.Offset.X, side.Offset.Y);
        }
    }

    protected override void Draw(Numbers state)
    {
        chosen.Clear();
        foreach (var (i, piece) in pieces.Index())
        {
            piece.StopTweens();
            piece.Visible = state[i] != Jumps.Gone;
            (piece.Alpha, piece.Scale) = (1, Vector2.One);
            piece.Raise(false);
            if (piece.Visible) piece.Position = board[state[i]];
        }
        Look(state);
    }

    protected override void Sound((int Piece, Side Side) move) => PlayNewSound(sound);

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        chosen.Clear();
        var jumper = pieces[move.Piece];
        var jumped = pieces[rules.Jumped(before, move)];
        jumper.Raise();
        jumper.ScaleTo(new(1.3f), seconds / 2).Then(() => jumper.ScaleTo(Vector2.One, seconds / 2));
        Routine.Start(this, async routine =>
        {
            await routine.End(jumper.MoveTo(board[after[move.Piece]], seconds));
            jumper.Raise(false);
            jumped.FadeTo(0, LeaveSeconds);
            await routine.End(jumped.ScaleTo(new(.4f), LeaveSeconds)); // where it stands, so that it never passes over its neighbours
            Draw(after);
            if (!Rules.Solved(after)) chosen.Set(move.Piece); // it may jump again
            end();
        });
    }
}
