using System.Numerics;

namespace Latchlight;

/// <summary>Sliding blocks that the player pulls to one side. A tap moves a block, too, if it can go only one way.</summary>
public abstract class BlockGame(RoomPart part, SlidingBlocks blocks) : CellGame<(int Piece, Side Side)>(part, blocks)
{
    IReadOnlyList<SceneObject> pieces = [];
    ClickButton? board; // if the player presses that instead of the pieces

    protected virtual bool TapMoves => true;

    private protected override string? MissingCall => pieces.Count == 0 ? nameof(Slide) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <inheritdoc cref="CellGame{TMove}.Lay"/>
    protected void Slide(ClickButton[] pieces, string sound)
    {
        Lay(pieces, sound);
        this.pieces = pieces;
        foreach (var (i, piece) in pieces.Index())
        {
            if (TapMoves) piece.clickSnd = "none"; // the slide makes the sound
            Let(piece, () => i);
        }
    }

    /// <summary>For pieces too small for a finger: the player presses the board above them, which moves the nearest one.
    /// Call this once, in <c>Init</c>.</summary>
    protected void Slide(SceneObject[] pieces, ClickButton board, string sound)
    {
        Lay(pieces, sound);
        (this.pieces, this.board) = (pieces, board);
        board.clickSnd = "none";
        int held = 0;
        board.onDown += () => held = Enumerable.Range(0, pieces.Length).MinBy(FromFinger);
        Let(board, () => held);

        float FromFinger(int piece) => blocks.CellsOf(Now, piece).Min(cell => Vector2.DistanceSquared(PlaceOf(cell), board.FingerPlace));
    }

    void Let(ClickButton button, Func<int> piece)
    {
        button.PullAlong(CellSize, () => IsOpen, CanGo, side => Act((piece(), side)), Tap, straight: true);

        bool CanGo(Side side) => Rules.Moves(Now).Contains((piece(), side));

        void Tap()
        {
            if (!TapMoves || !IsOn) return;
            if (Rules.Moves(Now).Where(move => move.Piece == piece()).ToList() is [var only]) Act(only);
            else pieces[piece()].Shake();
        }
    }

    protected override Gesture GestureOf((int Piece, Side Side) move)
    {
        if (board == null) return ((ClickButton)pieces[move.Piece]).Pull(move.Side, CellSize);
        var from = PlaceOf(blocks.CellsOf(Now, move.Piece).First());
        var to = from + .8f * CellSize * new Vector2(move.Side.Offset.X, move.Side.Offset.Y);
        return new(board, [board.OnScreenAt(to)]) { At = board.OnScreenAt(from) };
    }

    protected override void Refuse((int Piece, Side Side) move)
    {
        PlayNewSound("ui.no");
        pieces[move.Piece].Shake();
    }
}
