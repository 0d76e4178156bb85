using System.Numerics;
using Engine;

/// <summary>Eight cats and eight mice on a board; the first mouse is missing until the player brings her.</summary>
/// <remarks>A tap chooses a figure and shows where it can jump; who pulls it needs no second tap.</remarks>
sealed class ChessGame(RoomPart part) : PuzzleGame<Numbers, (int Piece, Side Side)>(part, new CatsAndMice(board))
{
    const string board = """
        ...m..
        .cmcm.
        c...cm
        m.mc.c
        .mcmc.
        ......
        """;
    const float Cell = 88;
    const double JumpSeconds = .5, LeaveSeconds = .4;
    const int Nobody = -1;

    static readonly Vector2 first = new(-2.5f * Cell);
    static readonly Vector2 aside = new(0, 105);

    ClickButton[] pieces, lands; SceneObject halo;      // lands: the fields above, right, below and left where the chosen one can jump
    int chosen = Nobody;
    bool isWhole;

    protected override void Init()
    {
        Pace = .15;
        pieces.WhenPressed(Choose);
        lands.WhenPressed(side => Act((chosen, (Side)side)));
        foreach (var (i, piece) in pieces.Index())
            piece.Swipe(Cell, () => IsOpen, side =>
            {
                Act((i, side));
                return false;
            });
    }

    static Vector2 PositionOf(int field) => first + Cell * new Vector2(field % CatsAndMice.Columns, field / CatsAndMice.Columns);

    protected override Gesture GestureOf((int Piece, Side Side) move) => pieces[move.Piece].Pull(move.Side, Cell);

    void Choose(int piece)
    {
        if (!IsOpen) return;
        AudioManager.Main.PlayNewSound("wood.tap");
        chosen = piece;
        Mark();
        if (!Array.Exists(lands, land => land.Active)) pieces[piece].Shake();
    }

    void Mark()
    {
        halo.Active = IsOn && chosen != Nobody;
        if (halo.Active) halo.Position = PositionOf(Now[chosen]);
        foreach (var (i, land) in lands.Index())
        {
            var side = (Side)i;
            land.Active = halo.Active && Rules.Moves(Now).Contains((chosen, side));
            if (land.Active) land.Position = halo.Position + 2 * Cell * new Vector2(side.Way.X, side.Way.Y);
        }
    }

    protected override void Begin()
    {
        isWhole = true;
        base.Begin();
    }

    protected override void DrawSolved()
    {
        isWhole = true;
        base.DrawSolved();
    }

    protected override void Draw(Numbers state)
    {
        chosen = Nobody;
        foreach (var (i, piece) in pieces.Index())
        {
            Run.Current.Clock.StopTweens(piece);
            piece.Active = state[i] != CatsAndMice.Gone && (isWhole || i > 0);
            (piece.Alpha, piece.Scale) = (1, Vector2.One);
            piece.Raise(false);
            if (piece.Active) piece.Position = PositionOf(state[i]);
        }
        Mark();
    }

    protected override void Sound((int Piece, Side Side) move) => AudioManager.Main.PlayNewSound("quanji");

    protected override void Show(Numbers before, (int Piece, Side Side) move, Numbers after, Action end)
    {
        chosen = Nobody;
        Mark();
        var jumper = pieces[move.Piece];
        var jumped = pieces[((CatsAndMice)Rules).Jumped(before, move)];
        jumper.Raise();
        jumper.ScaleTo(new(1.3f), JumpSeconds / 2).Then(() => jumper.ScaleTo(Vector2.One, JumpSeconds / 2));
        Routine.Start(this, async routine =>
        {
            await routine.End(jumper.MoveTo(PositionOf(after[move.Piece]), JumpSeconds));
            jumper.Raise(false);
            jumped.FadeTo(0, LeaveSeconds);
            await routine.End(jumped.MoveBy(aside, LeaveSeconds));
            Draw(after);
            if (!Rules.Solved(after) && Rules.Moves(after).Any(next => next.Piece == move.Piece)) chosen = move.Piece; // it can jump on
            Mark();
            end();
        });
    }
}
