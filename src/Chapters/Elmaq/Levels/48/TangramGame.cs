using System.Numerics;

/// <summary>Pieces that the player drags onto a board until it is full. If a piece can be turned, a tap does it.</summary>
abstract class TangramGame(RoomPart part, TangramTable table) : PlacingGame(part, table)
{
    const double TurnSeconds = .3;

    ClickButton[] btns;                 // each is drawn around the field that it turns around

    GameBoard Fields => field ??= new(btns[0], table.Size, table.Size);

    protected ClickButton[] Pieces => btns;

    /// <param name="board">Receives the second tap, which says where a tapped piece goes. Without it, a tap turns the piece.</param>
    protected void Carry(string sound, BaseButton? board = null)
    {
        (Pace, WinAfter) = (TurnSeconds, 1.2);      // gives the player time to look at the full board
        Carry(btns, sound, board);
        foreach (var piece in btns)
            piece.onDown += () =>
            {
                if (!IsOn) piece.Shake();       // something is still missing
            };
    }

    protected override Vector2 PositionOf(int place) => Fields[place];

    /// <summary>The nearest field, if there is room for the whole piece.</summary>
    protected override int PlaceUnder(int piece)
    {
        int nearest = Fields.Nearest(btns[piece].Position, reach: Fields.CellSize);
        return nearest >= 0 && table.Fits(Now, piece, nearest) ? nearest : piece == table.FixedOne ? Now[piece] : Tray;
    }

    float AngleOf(Numbers state, int piece) => -90 * state[btns.Length + piece];

    /// <summary>The player may have grabbed the piece while it was still turning.</summary>
    protected override void Over(int piece) => btns[piece].Rotation = AngleOf(Now, piece);

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        for (int piece = 0; piece < btns.Length; piece++) btns[piece].Rotation = AngleOf(state, piece);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        int piece = move.Piece % btns.Length;
        btns[piece].TurnTo(AngleOf(after, piece), TurnSeconds);
        base.Show(before, (piece, after[piece]), after, end);
    }

    /// <summary>A shown solution turns a piece in one go. With taps it takes one for each quarter.</summary>
    public override IEnumerable<Gesture> SolvingGestures => Rules.SolutionFrom(Now)!.SelectMany(move => move.Piece < btns.Length ? [GestureOf(move)]
        : Enumerable.Repeat<Gesture>(btns[move.Piece - btns.Length], (TangramTable.Turns - Now[move.Piece]) % TangramTable.Turns));
}

/// <summary>Panes of glass, single in some places and double in others, on a lid of seven by seven fields.
/// The game is won when each field is covered twice.</summary>
sealed class Elmaq_48_BoardTangramGame(RoomPart part) : TangramGame(part, panes)
{
    static readonly TangramTable panes = new(size: 7, layers: 2,
        ["111 222 222 222 222 222", "2... 2... 2222", "1111 1222 2222 .222 .222", "2", "222", "2221111 1111..."],
        pivots: new (int, int)[6], start: [4, 28, 7, TangramTable.Beside, 46, 0], turned: new int[6], goal: [7, 24, 3, 48, 45, 0], fixedOne: 5);

    ClickButton lid;

    protected override void Init()
    {
        HasWinSound = false;        // the safe makes its own sound when it opens
        Carry("pvr_18_48_fangzhiJimu", lid);
    }
}

/// <summary>Eleven pieces of coloured glass for a slanted window of six by six fields.</summary>
sealed class Elmaq_48_TangramGame(RoomPart part) : TangramGame(part, glass)
{
    static readonly TangramTable glass = new(size: 6, layers: 1,
        ["■◣ ■. ■.", "◥◣ ■■ .◥", "◥◣. .■■ ..◥", "◥■■ ..■", "■. ■. ■◣", "◣ ◥", "■.. ◥◣. .■◣", "■◣. .■. .◥◣", ".■ ◥■ .■", ".■. ◥■■", "■◣ ■◣ ◥."],
        pivots: [(0, 1), (0, 1), (1, 1), (1, 0), (0, 1), (0, 0), (1, 1), (1, 1), (1, 1), (1, 0), (0, 1)],
        start: [.. Enumerable.Repeat(TangramTable.Beside, 11)], turned: [1, 1, 3, 3, 1, 1, 3, 1, 1, 3, 1], goal: [6, 7, 9, 4, 24, 25, 26, 20, 23, 28, 21]);

    const float Reach = 110;            // from the field that a piece turns around to its farthest corner

    ClickButton sky;                    // the area behind the pieces
    int turned = -1;                    // the piece that was tapped last

    protected override void Init()
    {
        HasWinSound = false;        // the globe makes its own sound when it opens
        Carry("pvr_18_48_xuanzhuanBaoshi");
        foreach (var (i, piece) in Pieces.Index()) piece.onWheel += way => Act(Turned(i, way < 0 ? TangramTable.Turns - 1 : 1));
        sky.clickSnd = "none";
        sky.onDown += TurnOn;
    }

    protected override float SizeIn(int place) => place == Tray ? .85f : 1;

    protected override (int Piece, int Place)? Tap(int piece)
    {
        turned = piece;
        return Turned(piece, 1);
    }

    (int Piece, int Place) Turned(int piece, int quarters) => (Pieces.Length + piece, (Now[Pieces.Length + piece] + quarters) % TangramTable.Turns);

    /// <summary>A piece can turn away from under the finger. Another tap in the same spot still turns that piece.</summary>
    void TurnOn()
    {
        if (IsOn && turned >= 0 && Vector2.Distance(sky.FingerPlace, Pieces[turned].Position) < Reach && Tap(turned) is { } move) Act(move);
    }
}

/// <summary>A single piece without a board, just for fun. It stays wherever the player lets go of it, even in the air. Only a skip wins.</summary>
sealed class Elmaq_48_TangramGame2(RoomPart part) : TangramGame(part, loose)
{
    const string Hum = "shine";
    const double BackSeconds = .3;

    static readonly TangramTable loose = new(size: 0, layers: 1, ["■"],
        pivots: [(0, 0)], start: [TangramTable.Beside], turned: [0], goal: [TangramTable.Beside]);

    Vector2 hangs;

    protected override void Init()
    {
        IsToy = true;
        Carry(Hum);
        hangs = Pieces[0].Position;
    }

    protected override Vector2 TrayOf(int piece) => Pieces[piece].Position;
    protected override int PlaceUnder(int piece) => Tray;
    protected override void Draw(Numbers state) { }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        end(); // first: presses wait until then, and ButtonAt would find nothing
        var piece = Pieces[0];
        piece.Raise(false);
        // Under a button, the player couldn't pick it up again. In that case it flies back.
        bool canStay = Screen.instance.ButtonAt(piece.Middle) == piece;
        if (canStay) hangs = piece.Position;
        piece.Land(hangs, canStay ? 0 : BackSeconds, Hum);
    }
}
