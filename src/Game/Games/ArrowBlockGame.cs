using System.Numerics;

namespace Latchlight;

/// <summary>Sliding blocks with arrows. A press chooses a block, and the arrows beside it show where it can go. The player can also pull a block.</summary>
public abstract class ArrowBlockGame(RoomPart part, SlidingBlocks blocks) : BlockGame(part, blocks)
{
    IReadOnlyList<ClickButton> arrows = [];
    Choice choice = null!;

    /// <summary>The block that the player has chosen, or -1.</summary>
    protected int Chosen => choice.Piece;

    /// <summary>A tap only chooses a block. If it also moved the block, a player who then presses the arrow would send it back.</summary>
    protected override bool TapMoves => false;

    private protected override string? MissingCall => arrows.Count == 0 ? nameof(Slide) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="arrows">Up, right, down, left.</param>
    /// <inheritdoc cref="CellGame{TMove}.Lay"/>
    protected void Slide(ClickButton[] pieces, ClickButton[] arrows, string sound)
    {
        Slide(pieces, sound);
        this.arrows = arrows;
        choice = new(Part.Panel, _ =>
        {
            if (IsOpen) Look(Now);
        });
        foreach (var (i, piece) in pieces.Index())
            piece.onDown += () =>
            {
                if (IsOpen) choice.Set(i);
            };
        arrows.WhenPressed(side => Act((Chosen, (Side)side)));
    }

    protected override void Unchoose() => choice.Clear();

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        choice.Set(move.Piece);
        foreach (var arrow in arrows) arrow.Visible = false;
        base.Show(before, move, after, end);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, arrow) in arrows.Index())
        {
            var side = (Side)i;
            arrow.Visible = IsOn && !Rules.Solved(state) && Chosen >= 0 && Rules.Moves(state).Contains((Chosen, side));
            if (arrow.Visible) arrow.Position = PositionOf(Chosen, state[Chosen]) + CellSize * new Vector2(side.Offset.X, side.Offset.Y);
        }
    }
}
