using System.Numerics;

namespace Latchlight;

/// <summary>SlidingBlocks that the finger pulls to a side. A tap does it too, where only one way is free.</summary>
public abstract class BlockGame(RoomPart part, SlidingBlocks blocks) : CellGame<(int Piece, Side Side)>(part, blocks)
{
    IReadOnlyList<SceneObject> pieces = [];
    ClickButton? underFinger = null; // the board, if that takes the finger; not called so, or it would get the group of that name

    protected virtual bool TapMoves => true;

    /// <summary>To be called once by each game.</summary>
    /// <inheritdoc cref="CellGame{TMove}.Lay"/>
    protected void Slide(ClickButton[] pieces, string sound)
    {
        Lay(pieces, sound);
        this.pieces = pieces;
        foreach (var (i, piece) in pieces.Index())
        {
            if (TapMoves) piece.clickSnd = "none"; // heard as it slides
            Let(piece, () => i);
        }
    }

    /// <summary>To be called once by a game whose pieces are too small for a finger: it presses the board, which lies over them, and means the nearest one.</summary>
    protected void Slide(SceneObject[] pieces, ClickButton board, string sound)
    {
        Lay(pieces, sound);
        (this.pieces, underFinger) = (pieces, board);
        board.clickSnd = "none";
        int held = 0;
        board.onDown += () => held = Enumerable.Range(0, pieces.Length).MinBy(piece => blocks.CellsOf(Now, piece).Min(cell => Vector2.DistanceSquared(PlaceOf(cell), board.FingerPlace)));
        Let(board, () => held);
    }

    void Let(ClickButton button, Func<int> piece) => button.PullAlong(CellSize, () => IsOpen, side => Rules.Moves(Now).Contains((piece(), side)), side => Act((piece(), side)), tap: () =>
    {
        if (!TapMoves || !IsOn) return;
        if (Rules.Moves(Now).Where(move => move.Piece == piece()).ToList() is [var only]) Act(only);
        else pieces[piece()].Shake();
    }, straight: true);

    protected override Gesture GestureOf((int Piece, Side Side) move)
    {
        if (underFinger == null) return ((ClickButton)pieces[move.Piece]).Pull(move.Side, CellSize);
        var from = PlaceOf(blocks.CellsOf(Now, move.Piece).First());
        return new(underFinger, [underFinger.Seen(from + .8f * CellSize * new Vector2(move.Side.Way.X, move.Side.Way.Y))]) { At = underFinger.Seen(from) };
    }

    protected override void Refuse((int Piece, Side Side) move)
    {
        PlayNewSound("ui.no");
        pieces[move.Piece].Shake();
    }
}
