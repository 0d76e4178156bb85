using System.Numerics;

/// <summary>A burrow cut open, in a flat box. A tap turns one chamber by a quarter, two buttons turn the whole box; then everything falls. It is won when the hazelnut comes to rest in the pantry.</summary>
/// <param name="openSides">Where each chamber is open at first, row by row: 1 up, 2 right, 4 down, 8 left, or a sum of them.</param>
/// <param name="places">The chambers where nut, berry and carrots lie at first.</param>
/// <param name="pantry">The chamber where the nut belongs.</param>
/// <param name="passIndexs">What solves it: chambers to be tapped, then <see cref="Left"/> and <see cref="Right"/> for the box.</param>
sealed class WeightMoveGame_24(RoomPart part, int[] openSides, int[] places, int pantry, int[] passIndexs)
    : PuzzleGame<WeightMoveGame_24.Burrow, int>(part, new Digging(openSides, places, pantry))
{
    public const int Left = Size * Size, Right = Left + 1;

    const int Size = 5;
    const int Nut = 0, FirstCarrot = 2;     // between them a berry: both are round, and roll any way
    const double TurnSeconds = .5, FallSeconds = .022;     // the last for the root of each unit of the way
    const float RoundSinks = 21, CarrotSinks = 9;   // how far below the middle of a chamber they lie

    ClickButton butL, butR;
    SceneObject tranMapRotate;          // the box
    ClickButton[] lineItem_24s;         // its chambers
    SceneObject[] mapItems;             // what lies in them

    /// <param name="Down">Which side of the box is below: 0 its upper one, 1 the right, 2 the lower, 3 the left.</param>
    /// <param name="Open">The open sides of each chamber, as the box is drawn.</param>
    /// <param name="Places">The chamber of each piece.</param>
    /// <param name="Lying">1 for a carrot that lies across the box as it is drawn.</param>
    public sealed record Burrow(int Down, Numbers Open, Numbers Places, Numbers Lying);

    protected override void Init()
    {
        (Solution, Pace, WinAfter, HasWinSound) = (passIndexs, .25, 1, false);      // the box is heard to open
        foreach (var (chamber, button) in lineItem_24s.Index())
        {
            button.clickSnd = "none";
            button.onDown += () => Act(chamber);
        }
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
            foreach (var (i, piece) in mapItems.Index())
                if (i >= FirstCarrot && before.Places[i] == move) piece.TurnBy(90, TurnSeconds);
            lineItem_24s[move].TurnBy(90, TurnSeconds).Then(Fall);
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

    sealed class Digging(int[] openSides, int[] places, int pantry) : IRules<Burrow, int>
    {
        const int Below = 2, Sides = 4;

        public static readonly (int X, int Y)[] Ways = [(0, -1), (1, 0), (0, 1), (-1, 0)];

        public Burrow Start { get; } = new(Below, new(openSides), new(places), new(new int[places.Length]));

        public IEnumerable<int> Moves(Burrow burrow) => Enumerable.Range(0, Right + 1);

        public bool Solved(Burrow burrow) => burrow.Places[Nut] == pantry;

        public Burrow Apply(Burrow burrow, int move) => Fall(move switch
        {
            Left => burrow with { Down = (burrow.Down + 1) % Sides },
            Right => burrow with { Down = (burrow.Down + Sides - 1) % Sides },
            _ => burrow with
            {
                Open = burrow.Open.With((move, Turned(burrow.Open[move]))),
                Lying = new([.. burrow.Lying.Select((lies, piece) => piece >= FirstCarrot && burrow.Places[piece] == move ? 1 - lies : lies)]),
            },
        });

        /// <summary>By how many quarters a chamber has turned.</summary>
        public static int Quarters(int from, int to)
        {
            int quarters = 0;
            for (; from != to; from = Turned(from)) quarters++;
            return quarters;
        }

        static int Turned(int open) => (open << 1 | open >> Sides - 1) & (1 << Sides) - 1;

        /// <summary>One piece fits into a chamber. Through the narrow ways a carrot goes only lengthwise.</summary>
        Burrow Fall(Burrow burrow)
        {
            int[] now = [.. burrow.Places];
            for (int piece = 0; piece < now.Length; piece++)
            {
                int next = Beside(now[piece], Ways[burrow.Down]);
                if (next < 0 || now.Contains(next) || !IsOpen(now[piece], burrow.Down) || !IsOpen(next, (burrow.Down + Below) % Sides)) continue;
                if (piece >= FirstCarrot && burrow.Lying[piece] != burrow.Down % 2) continue;
                now[piece] = next;
                piece = -1;     // it may have made room for another one
            }
            return burrow with { Places = new(now) };

            bool IsOpen(int chamber, int side) => (burrow.Open[chamber] >> side & 1) == 1;
        }

        /// <summary>The next chamber that way, or -1 at the edge of the box.</summary>
        static int Beside(int chamber, (int X, int Y) way) =>
            chamber % Size + way.X is >= 0 and < Size and var x && chamber / Size + way.Y is >= 0 and < Size and var y ? x + y * Size : -1;
    }
}
