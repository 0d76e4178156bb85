using System.Numerics;

namespace Latchlight;

/// <summary>Pieces that lie on the cells of a <see cref="GameBoard"/>. Each is drawn round the middle of all that it covers.</summary>
public abstract class CellGame<TMove>(RoomPart part, Cells cells) : PuzzleGame<Numbers, TMove>(part, (IRules<Numbers, TMove>)cells)
{
    IReadOnlyList<SceneObject> pieces = [];
    GameBoard board = null!;
    string sound = "";

    /// <summary>From one cell to the next.</summary>
    protected double SecondsPerCell { get; set; } = .12;

    protected float CellSize => board.CellSize;

    /// <param name="sound">Heard when one moves.</param>
    private protected void Lay(SceneObject[] pieces, string sound) => (this.pieces, board, this.sound) = (pieces, new(pieces[0], cells.Columns, cells.Rows), sound);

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
        }
        Look(state);
    }

    protected override void Show(Numbers before, TMove move, Numbers after, Action end) => Glide(before, after, () =>
    {
        Look(after);
        end();
    });

    /// <summary>Each goes straight to its cell; those that go far need longer.</summary>
    protected void Glide(Numbers before, Numbers after, Action end)
    {
        double longest = 0;
        foreach (var (i, piece) in pieces.Index())
        {
            if (before[i] == after[i]) continue;
            var to = PositionOf(i, after[i]);
            double seconds = SecondsPerCell * Math.Max(1, Vector2.Distance(PositionOf(i, before[i]), to) / CellSize);
            longest = Math.Max(longest, seconds);
            piece.MoveTo(to, seconds);
        }
        After(longest + Clock.Frame, end);
    }
}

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
    });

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

/// <summary>Figures that all walk at once, led by four arrows or by a finger that pulls at the board.</summary>
public abstract class WalkingGame(RoomPart part, WalkingFigures walkers) : CellGame<Side>(part, walkers)
{
    IReadOnlyList<ClickButton> arrows = [];

    /// <summary>To be called once by each game.</summary>
    /// <param name="arrows">Four buttons: up, right, down, left. Or one, the board, to pull at.</param>
    /// <inheritdoc cref="CellGame{TMove}.Lay"/>
    protected void Walk(SceneObject[] pieces, string sound, params ClickButton[] arrows)
    {
        Lay(pieces, sound);
        this.arrows = arrows;
        foreach (var (side, arrow) in arrows.Index())
        {
            arrow.clickSnd = "none";
            if (arrows.Length > 1) arrow.onDown += () => Act((Side)side);
            else arrow.Swipe(CellSize, () => IsOpen, way =>
            {
                Act(way);
                return false;
            });
        }
    }

    protected override Gesture GestureOf(Side side) => arrows.Count > 1 ? arrows[(int)side] : arrows[0].Pull(side, CellSize);

    // Who steps into a trap is seen there, before all go back.
    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        var reached = walkers.Walk(before, side);
        Glide(before, reached, () =>
        {
            if (!reached.Equals(after))
            {
                PlayNewSound("ui.wrong");
                Glide(reached, after, Stand);
            }
            else Stand();
        });

        void Stand()
        {
            Look(after);
            end();
        }
    }
}
