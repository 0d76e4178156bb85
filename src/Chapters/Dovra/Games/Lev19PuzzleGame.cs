using System.Numerics;
using Engine;

/// <summary>Pieces of paper round the hollow that they fill. A tap turns one by a quarter, a pull moves it; where it lies upright and near its place it settles, and stays.</summary>
/// <param name="columns">Where the middle of each belongs, counted from the middle of the hollow.</param>
/// <param name="turned">So many quarters each is turned to the right at first.</param>
sealed class Lev19PuzzleGame(RoomPart part, int[] columns, int[] rows, int[] turned) : PlacingGame(part, new Snippets(turned))
{
    const float Reach = 80;             // across and down together
    const double TurnSeconds = .3;

    static readonly Vector2 middle = new(640, 360);

    ClickButton[] btnArr; ClickButton tipsBtn;
    Vector2[] lies = [];                // where the player left each

    protected override void Init()
    {
        (TipsButton, GameInfoName, Pace) = (tipsBtn, "Dovra_19_GameInfo6", .1);
        lies = [.. btnArr.Select(piece => piece.Home)];
        Carry(btnArr, "kdb_24_fangqizi");
    }

    protected override Vector2 PositionOf(int place) => middle + new Vector2(columns[place], rows[place]);
    protected override Vector2 TrayOf(int piece) => lies[piece];
    protected override void Over(int piece) => lies[piece] = btnArr[piece].Position;

    protected override int PlaceUnder(int piece) => Now[btnArr.Length + piece] == 0 && IsNear(piece) ? piece : Tray;

    bool IsNear(int piece)
    {
        var way = Vector2.Abs(btnArr[piece].Position - PositionOf(piece));
        return way.X + way.Y < Reach;
    }

    protected override (int Piece, int Place)? Tap(int piece) => (btnArr.Length + piece, (Now[btnArr.Length + piece] + 1) % Snippets.Turns);

    public override void ResetAll(bool isInstant)
    {
        foreach (var (i, piece) in btnArr.Index()) lies[i] = piece.Home;
        base.ResetAll(isInstant);
    }

    protected override void Draw(Numbers state)
    {
        base.Draw(state);
        foreach (var (i, piece) in btnArr.Index()) piece.Rotation = 90 * state[btnArr.Length + i];
    }

    /// <summary>What has settled lies under the others, and can't be taken up again.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (i, piece) in btnArr.Index()) (piece.CanClick, piece.Order) = (state[i] == Tray, state[i] == Tray ? 1 : 0);
    }

    protected override void Show(Numbers before, (int Piece, int Place) move, Numbers after, Action end)
    {
        int piece = move.Piece % btnArr.Length;
        bool isTurned = move.Piece != piece;
        if (isTurned)
        {
            AudioManager.Main.PlayClick();
            btnArr[piece].TurnTo(90 * after[move.Piece], TurnSeconds);
        }
        base.Show(before, (piece, after[piece]), after, end);
        if (isTurned && IsOn && PlaceUnder(piece) == piece) Act((piece, piece));
    }

    /// <summary>The finger taps a piece for each quarter, then pulls it to its place.</summary>
    public override IEnumerable<Gesture> Way => Rules.Way(Now)!.SelectMany(move => move.Piece < btnArr.Length ? [GestureOf(move)]
        : Enumerable.Repeat<Gesture>(btnArr[move.Piece - btnArr.Length], (Snippets.Turns - Now[move.Piece]) % Snippets.Turns));

    /// <summary>Its state is the place of each piece, its own or none, and after these how often each is turned to the right by a quarter.</summary>
    sealed class Snippets(int[] turned) : IRules<Numbers, (int Piece, int Place)>
    {
        public const int Turns = 4;

        public Numbers Start { get; } = new([.. turned.Select(_ => Tray), .. turned]);

        public IEnumerable<(int Piece, int Place)> Moves(Numbers state)
        {
            for (int piece = 0; piece < turned.Length; piece++)
            {
                if (state[piece] != Tray) continue;
                yield return (piece, Tray);
                if (state[turned.Length + piece] == 0) yield return (piece, piece);
                for (int turns = 0; turns < Turns; turns++) yield return (turned.Length + piece, turns);
            }
        }

        public Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With(move);

        public bool Solved(Numbers state) => !state.Take(turned.Length).Contains(Tray);

        public List<(int Piece, int Place)> Way(Numbers from) =>
            [.. Enumerable.Range(0, turned.Length).Where(piece => from[piece] == Tray).SelectMany(piece =>
                from[turned.Length + piece] == 0 ? ((int, int)[])[(piece, piece)] : [(turned.Length + piece, 0), (piece, piece)])];
    }
}
