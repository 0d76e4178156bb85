using System.Numerics;

namespace Latchlight;

/// <summary>What follows a tap where the chosen piece can't go. Where pieces don't swap, a tap on another piece always chooses that one.</summary>
public enum Misfit
{
    IsChosen, // a place can't be chosen, so nothing changes there
    ChangesNothing, EndsChoice,
}

/// <summary>The piece that the player has tapped. It waits for another tap, which says where it goes. Leaving the view ends the choice.</summary>
public sealed class Choice
{
    const float LightSize = 50;

    readonly IReadOnlyList<BaseButton>? pieces;
    readonly BaseButton? board;
    readonly SceneObject? light;

    /// <summary>For games that show in their own way which piece is chosen.</summary>
    /// <param name="show">Called with the piece that is chosen now, or -1.</param>
    public Choice(Panel view, Action<int> show)
    {
        Changed = show;
        EndWhenLeft(view);
    }

    /// <param name="pieces">A chosen piece looks lifted.</param>
    /// <param name="board">Lies below all pieces, in the same group. If it contains a group "chosen", that shines behind the chosen piece.
    /// Draw it for a piece of size 50.</param>
    /// <param name="send">Called when the player taps the board, with the position.</param>
    public Choice(IReadOnlyList<BaseButton>? pieces = null, BaseButton? board = null, Action<Vector2>? send = null)
    {
        (this.pieces, this.board, light) = (pieces, board, board?.Find("chosen"));
        light?.Visible = false;
        board?.CanClick = false; // until a piece is chosen
        board?.onDown += () => send?.Invoke(board.FingerPlace);
        if ((board ?? pieces?[0])?.Panel is { } view) EndWhenLeft(view);
    }

    void EndWhenLeft(Panel view) => view.Left += () =>
    {
        if (Piece >= 0) Clear();
    };

    /// <summary>The number of the chosen piece, or -1.</summary>
    public int Piece { get; private set; } = -1;

    /// <summary>Called with the piece that is chosen now, or -1.</summary>
    public Action<int>? Changed { get; set; }

    public Misfit Misfit { get; set; }

    /// <summary>A second tap on the chosen piece changes nothing. By default, it ends the choice.</summary>
    public bool IgnoresSecondTap { get; set; }

    /// <summary>True if a tap on this piece ends the choice.</summary>
    public bool EndsAt(int piece) => piece == Piece && !IgnoresSecondTap;

    /// <summary>True if a chosen piece can wait for a second tap. Only a board can receive one.</summary>
    public bool CanWait => board != null;

    public void Clear() => Set(-1);

    /// <param name="place">Where the piece lies.</param>
    public void Set(int piece, Vector2 place = default, float size = LightSize)
    {
        Lift(false);
        Piece = piece;
        Lift(true);
        if (light != null && piece >= 0) (light.Position, light.Scale) = (place - board!.Position, new(size / LightSize));
        Changed?.Invoke(piece);
    }

    void Lift(bool isUp)
    {
        if (Piece < 0 || pieces == null) return;
        board?.CanClick = isUp;
        light?.Visible = isUp;
        pieces[Piece].IsInHand = isUp || Finger.instance.Held == pieces[Piece];
        pieces[Piece].Raise(pieces[Piece].IsInHand);
    }
}
