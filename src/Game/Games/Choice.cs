using System.Numerics;

namespace Latchlight;

/// <summary>The piece that the player has tapped. It stays lifted until a second tap says where it goes.</summary>
public sealed class Choice
{
    const float LightSize = 50;

    readonly IReadOnlyList<BaseButton> pieces;
    readonly BaseButton? board;
    readonly SceneObject? light;

    /// <param name="board">Lies below all pieces, in the same group. If it contains a group "chosen", that shines behind the chosen piece. Draw it for a piece of size 50.</param>
    /// <param name="send">Called at the second tap, with its position.</param>
    public Choice(IReadOnlyList<BaseButton> pieces, BaseButton? board, Action<Vector2> send)
    {
        (this.pieces, this.board) = (pieces, board);
        if (board == null) return;
        light = board.Find("chosen");
        light?.Active = false;
        board.CanClick = false; // until a piece is chosen
        board.onDown += () => send(board.FingerPlace);
    }

    /// <summary>The number of the chosen piece, or -1.</summary>
    public int Piece { get; private set; } = -1;

    /// <summary>True if a chosen piece can wait for a second tap. Only a board can receive one.</summary>
    public bool CanWait => board != null;

    public void Clear()
    {
        if (Piece < 0) return;
        Lift(false);
        Piece = -1;
        board?.CanClick = false;
        light?.Active = false;
    }

    /// <param name="place">Where the piece lies.</param>
    public void Set(int piece, Vector2 place, float size = LightSize)
    {
        Clear();
        Piece = piece;
        Lift(true);
        board?.CanClick = true;
        light?.Active = true;
        if (light != null) (light.Position, light.Scale) = (place, new(size / LightSize));
    }

    void Lift(bool isUp)
    {
        pieces[Piece].IsInHand = isUp || Finger.instance.Held == pieces[Piece];
        pieces[Piece].Raise(pieces[Piece].IsInHand);
    }
}
