using System.Numerics;

/// <summary>Sixteen cloths, cut straight or aslant, for a pattern of sixteen by sixteen fields. Only a small door in it stays free.</summary>
/// <param name="columns">Where the lower left corner of each lies in the finished pattern.</param>
/// <param name="rows">The same, counted from below.</param>
sealed class HappyTangramGame(RoomPart part, int[] columns, int[] rows) : PlacingGame(part, new HappyTangramGame.Pattern(columns, rows))
{
    const float FieldSize = 34, InTray = .6f;
    static readonly Vector2 corner = new(368, 632);     // the lower left one of the pattern

    ClickButton[] nevesButt; ClickButton board;         // each drawn from its lower left corner

    protected override void Init()
    {
        (Pace, WinAfter) = (.25, .6);
        Carry(nevesButt, "tnf_xifu", board);
    }

    protected override Vector2 PositionOf(int place) => corner + FieldSize * new Vector2(place % Pattern.Size, -place / Pattern.Size);

    protected override float SizeIn(int place) => place == Tray ? InTray : 1;

    /// <summary>The nearest place where the whole cloth finds room.</summary>
    protected override int PlaceUnder(int piece)
    {
        float FarFrom(int place) => Vector2.Distance(PositionOf(place), nevesButt[piece].Position);
        return Rules.Moves(Now).Where(move => move.Piece == piece && move.Place != Tray && FarFrom(move.Place) < FieldSize * 1.2f).Select(move => move.Place).DefaultIfEmpty(Tray).MinBy(place => place == Tray ? float.MaxValue : FarFrom(place));
    }

    protected override bool IsLost(Numbers state) => false;     // each cloth can be taken up again

    /// <summary>A board: the field of the lower left corner of each cloth, row by row from below.</summary>
    internal sealed class Pattern(int[] columns, int[] rows) : IRules<Numbers, (int Piece, int Place)>
    {
        public const int Size = 16;

        // From above, as they lie in the pattern.
        static readonly string[] cloths =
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
        "◣..◢ ■◣◢■ ■■■■ ■■■■"
        ];

        const string Door = "◣... ■◣.. ■■◣. ■■■◣ ◥■■◤ .◥◤.";
        const int DoorPlace = 4 + 10 * Size;

        // The quarters that a field has: above 1, right 2, below 4, left 8.
        static readonly Dictionary<char, int> quarters = new() { ['■'] = 15, ['◥'] = 3, ['◣'] = 12, ['◤'] = 9, ['◢'] = 6 };

        static readonly (int X, int Y, int Quarters)[][] shapes = [.. cloths.Select(ShapeOf)];

        static (int X, int Y, int Quarters)[] ShapeOf(string cloth) =>
            [.. from row in cloth.Split(' ').Reverse().Index() from field in row.Item.Index() where quarters.ContainsKey(field.Item) select (field.Index, row.Index, quarters[field.Item])];

        public Numbers Start { get; } = new([.. shapes.Select(_ => Tray)]);

        static void Lay((int X, int Y, int Quarters)[] shape, int place, int[] covered)
        {
            foreach (var (x, y, quarters) in shape) covered[place + x + y * Size] |= quarters;
        }

        static bool Fits((int X, int Y, int Quarters)[] shape, int place, int[] covered) => Array.TrueForAll(shape, field =>
            place % Size + field.X < Size && place / Size + field.Y < Size && (covered[place + field.X + field.Y * Size] & field.Quarters) == 0);

        public IEnumerable<(int Piece, int Place)> Moves(Numbers state)
        {
            for (int piece = 0; piece < shapes.Length; piece++)
            {
                yield return (piece, Tray);
                var covered = new int[Size * Size];
                Lay(ShapeOf(Door), DoorPlace, covered);
                for (int other = 0; other < shapes.Length; other++)
                    if (other != piece && state[other] != Tray) Lay(shapes[other], state[other], covered);
                for (int place = 0; place < covered.Length; place++)
                    if (Fits(shapes[piece], place, covered)) yield return (piece, place);
            }
        }

        public Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With(move);

        /// <summary>All of them together are just as large as the pattern.</summary>
        public bool Solved(Numbers state) => !state.Contains(Tray);

        /// <summary>What lies wrong is taken off first.</summary>
        public List<(int Piece, int Place)> Way(Numbers from)
        {
            int GoalOf(int piece) => columns[piece] + rows[piece] * Size;
            int[] wrong = [.. Enumerable.Range(0, shapes.Length).Where(piece => from[piece] != GoalOf(piece))];
            return [.. wrong.Where(piece => from[piece] != Tray).Select(piece => (piece, Tray)), .. wrong.Select(piece => (piece, GoalOf(piece)))];
        }
    }
}
