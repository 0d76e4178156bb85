using System.Numerics;

/// <summary>Sixteen cloths with straight and slanting edges and a brass plate, for a pattern of sixteen by sixteen fields.</summary>
/// <param name="columns">The column of each piece's lower left corner in the finished pattern. The plate comes last.</param>
/// <param name="rows">The row of that corner, counted from below.</param>
sealed class HappyTangramGame(RoomPart part, int[] columns, int[] rows) : PlacingGame(part, new HappyTangramGame.Pattern(columns, rows))
{
    const float InTray = .6f;

    ClickButton[] nevesButt; ClickButton board;         // each piece is drawn around its middle
    GameBoard fields;

    protected override void Init()
    {
        (Pace, WinAfter) = (.25, .6);
        fields = new(nevesButt[0], Pattern.Size, Pattern.Size);
        Carry(nevesButt, "tnf_xifu", board);
    }

    protected override Vector2 PositionOf(int place) => fields.At((place % Pattern.Halves - 1) / 2f, Pattern.Size - (place / Pattern.Halves + 1) / 2f);

    protected override float SizeIn(int place) => place == Tray ? InTray : 1;

    /// <summary>The nearest place where the whole piece fits.</summary>
    protected override int PlaceUnder(int piece)
    {
        var free = Rules.Moves(Now).Where(move => move.Piece == piece && move.Place != Tray).Select(move => move.Place);
        return free.Where(place => FarFrom(place) < fields.CellSize * 1.2f).DefaultIfEmpty(Tray).MinBy(FarFrom);

        float FarFrom(int place) => Vector2.Distance(PositionOf(place), nevesButt[piece].Position);
    }

    /// <summary>The state holds the middle of each piece, counted in half fields, row by row from below.</summary>
    internal sealed class Pattern(int[] columns, int[] rows) : Rules<Numbers, (int Piece, int Place)>
    {
        public const int Size = 16, Halves = 2 * Size + 1;

        // The rows of each piece from the top, as in the finished pattern.
        static readonly string[] pieces =
        [
        ".....◢ ....◢■ ...◢■■ ..◢■■■ .◢■■■■ ◢■■■■■ ◥■■■■■ .◥■■■■",
        "■■■◤ ■■◤. ■■◣. ■■■◣",
        "◥■■■■■■◤ .◥■■■■◤. ..◥■■◤.. ...◥◤...",
        "◥■■■■◤ .◥■■◤. .◢■◤.. ◢■◤...",
        "■■■■◤ ■■■◤. ■■◤.. ■◤...",
        ".◢.. ◢■.. ■■◣. ■■■◣ ■■■■ ■■■■",
        "..◣... ..■◣.. ..■■◣. ..■■■◣ ..■■■■ ..■■■■ .◢■■■■ ◢■■■■■",
        "◥■■■ .◥■■ ..◥◤",
        "◥■■■■■◣. .◥■■■■■◣ ..◥■■■■◤ ...◥■■◤.",
        "■■◣. ■■■◣ ■■■■ ■■■■ ■■■■ ■■■■",
        "■■■■ ■■■■ ■■■■ ■■■■",
        "◣.. ■◣. ■■◣ ■■◤ ■◤. ◤..",
        "...◢■■■ ..◢■■■■ .◢■■■■◤ ◢■■■■◤.",
        ".◢ ◢■ ■■ ■■ ◥■ .◥",
        "...◢ ..◢■ .◢■■ ◢■■■ ..◥■ ...◥",
        "◣..◢ ■◣◢■ ■■■■ ■■■■",
        "◣... ■◣.. ■■◣. ■■■◣ ◥■■◤ .◥◤."
        ];

        // The covered quarters of a field: top 1, right 2, bottom 4, left 8.
        static readonly Dictionary<char, int> quarters = new() { ['■'] = 15, ['◥'] = 3, ['◣'] = 12, ['◤'] = 9, ['◢'] = 6 };

        static readonly (int X, int Y, int Quarters)[][] shapes = [.. pieces.Select(ShapeOf)];

        static (int X, int Y, int Quarters)[] ShapeOf(string piece) => [..
            from row in piece.Split(' ').Reverse().Index()
            from field in row.Item.Index()
            where quarters.ContainsKey(field.Item)
            select (field.Index, row.Index, quarters[field.Item])];

        public override Numbers Start { get; } = new([.. shapes.Select(_ => Tray)]);

        static int WidthOf(int piece) => shapes[piece].Max(field => field.X) + 1;
        static int HeightOf(int piece) => shapes[piece].Max(field => field.Y) + 1;

        /// <summary>The place of a piece whose lower left corner is in this field.</summary>
        static int PlaceOf(int piece, int field) => 2 * (field % Size) + WidthOf(piece) + (2 * (field / Size) + HeightOf(piece)) * Halves;
        static int FieldOf(int piece, int place) => (place % Halves - WidthOf(piece)) / 2 + (place / Halves - HeightOf(piece)) / 2 * Size;

        static void Lay((int X, int Y, int Quarters)[] shape, int field, int[] covered)
        {
            foreach (var (x, y, quarters) in shape) covered[field + x + y * Size] |= quarters;
        }

        static bool Fits((int X, int Y, int Quarters)[] shape, int field, int[] covered) => Array.TrueForAll(shape, part =>
            field % Size + part.X < Size && field / Size + part.Y < Size && (covered[field + part.X + part.Y * Size] & part.Quarters) == 0);

        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state)
        {
            for (int piece = 0; piece < shapes.Length; piece++)
            {
                yield return (piece, Tray);
                var covered = new int[Size * Size];
                for (int other = 0; other < shapes.Length; other++)
                    if (other != piece && state[other] != Tray) Lay(shapes[other], FieldOf(other, state[other]), covered);
                for (int field = 0; field < covered.Length; field++)
                    if (Fits(shapes[piece], field, covered)) yield return (piece, PlaceOf(piece, field));
            }
        }

        public override Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With(move);

        /// <summary>Together, the pieces are just as large as the pattern.</summary>
        public override bool Solved(Numbers state) => !state.Contains(Tray);

        /// <summary>Takes off the wrong pieces first.</summary>
        public override List<(int Piece, int Place)> SolutionFrom(Numbers from)
        {
            int GoalOf(int piece) => PlaceOf(piece, columns[piece] + rows[piece] * Size);
            int[] wrong = [.. Enumerable.Range(0, shapes.Length).Where(piece => from[piece] != GoalOf(piece))];
            return [.. wrong.Where(piece => from[piece] != Tray).Select(piece => (piece, Tray)), .. wrong.Select(piece => (piece, GoalOf(piece)))];
        }
    }
}
