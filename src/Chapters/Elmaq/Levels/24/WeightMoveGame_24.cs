using System.Numerics;

/// <summary>A cross-section of a burrow, in a flat box. A tap turns a chamber by a quarter, and two buttons turn the whole box.
/// After each turn the pieces fall. The game is won when the hazelnut comes to rest in the pantry.</summary>
/// <param name="openSides">The open sides of each chamber at first, row by row: 1 up, 2 right, 4 down, 8 left, or a sum of them.</param>
/// <param name="places">The chambers of the nut, the berry and the carrots at first.</param>
/// <param name="pantry">The chamber where the nut belongs.</param>
/// <param name="passIndexs">A solution: the chambers to tap, with <see cref="Left"/> and <see cref="Right"/> for turns of the box.</param>
sealed class WeightMoveGame_24(RoomPart part, int[] openSides, int[] places, int pantry, int[] passIndexs)
    : PuzzleGame<WeightMoveGame_24.Burrow, int>(part, new Digging(openSides, places, pantry))
{
    public const int Left = Size * Size, Right = Left + 1;

    const int Size = 5;
    const int Nut = 0, FirstCarrot = 2;     // piece 1 is a berry; nut and berry are round and roll in any direction
    const double TurnSeconds = .5, FallSeconds = .022;     // a fall takes FallSeconds times the square root of its distance
    const float RoundSinks = 21, CarrotSinks = 9;   // how far below the middle of a chamber the pieces lie

    ClickButton butL, butR;
    SceneObject tranMapRotate;          // the box
    ClickButton[] lineItem_24s;         // the chambers
    SceneObject[] mapItems;             // the pieces in the chambers

    /// <param name="Down">The side of the box that is at the bottom: 0 its top as drawn, 1 the right side, 2 the bottom, 3 the left side.</param>
    /// <param name="Open">The open sides of each chamber, in the drawing's orientation.</param>
    /// <param name="Places">The chamber of each piece.</param>
    /// <param name="Lying">1 for a carrot that lies horizontally in the drawing's orientation.</param>
    public sealed record Burrow(int Down, Numbers Open, Numbers Places, Numbers Lying);

    protected override void Init()
    {
        (Solution, Pace, WinAfter, HasWinSound) = (passIndexs, .25, 1, false);      // the box makes its own sound when it opens
        LetTurn(lineItem_24s, Act);
        butL.onDown += () => Act(Left);
        butR.onDown += () => Act(Right);
    }

    protected override Gesture GestureOf(int move) => move switch { Left => butL, Right => butR, _ => lineItem_24s[move] };

    protected override void Sound(int move)
    {
        if (move < Left) PlayNewSound("yek24_Click");
    }

    protected override void Draw(Burrow burrow)
    {
        foreach (var thing in (SceneObject[])[tranMapRotate, .. lineItem_24s, .. mapItems]) thing.StopTweens();
        tranMapRotate.Rotation = 90 * (Rules.Start.Down - burrow.Down);
        foreach (var (i, chamber) in lineItem_24s.Index()) chamber.Rotation = 90 * Digging.Quarters(openSides[i], burrow.Open[i]);
        foreach (var (i, piece) in mapItems.Index()) (piece.Position, piece.Rotation) = (PlaceOf(burrow, i), 90 * burrow.Lying[i]);
    }

    protected override void Show(Burrow before, int move, Burrow after, Action end)
    {
        if (move >= Left) tranMapRotate.TurnBy(move == Left ? -90 : 90, TurnSeconds).Then(Fall);
        else
        {
            var (chamber, way) = Counters.Read(move);
            foreach (var (i, piece) in mapItems.Index())
                if (i >= FirstCarrot && before.Places[i] == chamber) piece.TurnBy(90 * way, TurnSeconds);
            lineItem_24s[chamber].TurnBy(90 * way, TurnSeconds).Then(Fall);
        }

        void Fall()
        {
            int falling = mapItems.Length;
            float[] ways = [.. mapItems.Select((piece, i) => Vector2.Distance(piece.Position, PlaceOf(after, i)))];
            if (ways.Max() > 1) PlayNewSound("yek24_GameItemMove");
            foreach (var (i, piece) in mapItems.Index())
                piece.MoveTo(PlaceOf(after, i), FallSeconds * Math.Sqrt(ways[i])).Ease(Ease.In).Then(() =>
                {
                    if (ways[i] > 1) PlayNewSound("yek24_MoveEnd");
                    if (--falling == 0) end();
                });
        }
    }

    Vector2 PlaceOf(Burrow burrow, int piece)
    {
        var (x, y) = Digging.Ways[burrow.Down];
        return lineItem_24s[burrow.Places[piece]].Position + new Vector2(x, y) * (piece < FirstCarrot ? RoundSinks : CarrotSinks);
    }

    sealed class Digging(int[] openSides, int[] places, int pantry) : Rules<Burrow, int>
    {
        const int Below = 2, Sides = 4;

        public static readonly (int X, int Y)[] Ways = [(0, -1), (1, 0), (0, 1), (-1, 0)];

        public override Burrow Start { get; } = new(Below, new(openSides), new(places), new(new int[places.Length]));

        public override IEnumerable<int> Moves(Burrow burrow) => Enumerable.Range(0, Right + 1);

        public override bool Solved(Burrow burrow) => burrow.Places[Nut] == pantry;

        public override bool Can(Burrow burrow, int move) => true;

        public override Burrow Apply(Burrow burrow, int move) => Fall(move switch
        {
            Left => burrow with { Down = (burrow.Down + 1) % Sides },
            Right => burrow with { Down = (burrow.Down + Sides - 1) % Sides },
            _ => Turn(burrow, move),
        });

        static Burrow Turn(Burrow burrow, int move)
        {
            var (chamber, way) = Counters.Read(move);
            return burrow with
            {
                Open = burrow.Open.With((chamber, Turned(burrow.Open[chamber], way))),
                Lying = new([.. burrow.Lying.Select((lies, piece) => piece >= FirstCarrot && burrow.Places[piece] == chamber ? 1 - lies : lies)]),
            };
        }

        /// <summary>The number of quarter turns between two states of a chamber.</summary>
        public static int Quarters(int from, int to)
        {
            int quarters = 0;
            for (; from != to; from = Turned(from, 1)) quarters++;
            return quarters;
        }

        static int Turned(int open, int way) => (way > 0 ? open << 1 | open >> Sides - 1 : open >> 1 | open << Sides - 1) & (1 << Sides) - 1;

        /// <summary>A chamber holds one piece. Carrots pass the narrow openings only lengthwise.</summary>
        Burrow Fall(Burrow burrow)
        {
            int[] now = [.. burrow.Places];
            for (int piece = 0; piece < now.Length; piece++)
            {
                int next = Beside(now[piece], Ways[burrow.Down]);
                if (next < 0 || now.Contains(next) || !IsOpen(now[piece], burrow.Down) || !IsOpen(next, (burrow.Down + Below) % Sides)) continue;
                if (piece >= FirstCarrot && burrow.Lying[piece] != burrow.Down % 2) continue;
                now[piece] = next;
                piece = -1;     // the move may have made room for another piece
            }
            return burrow with { Places = new(now) };

            bool IsOpen(int chamber, int side) => (burrow.Open[chamber] >> side & 1) == 1;
        }

        /// <summary>The next chamber in this direction, or -1 at the edge of the box.</summary>
        static int Beside(int chamber, (int X, int Y) way) =>
            chamber % Size + way.X is >= 0 and < Size and var x && chamber / Size + way.Y is >= 0 and < Size and var y ? x + y * Size : -1;
    }
}
