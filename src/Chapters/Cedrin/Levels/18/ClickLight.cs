using System.Numerics;

/// <summary>Two beams of light among mirrors. A tap rotates a mirror by a quarter turn. One beam must reach the sun, the other the moon.</summary>
/// <param name="columns">The column of each mirror. The first mirror has two sides and serves both beams. The last ones serve neither.</param>
/// <param name="rows">The row of each mirror.</param>
sealed class ClickLight(RoomPart part, int[] columns, int[] rows) : PuzzleGame<Numbers, int>(part, new ClickLight.Mirrors(columns, rows))
{
    const int Width = 7, Height = 4;
    const float Rim = .37f;         // in cells, from the middle of a mirror to its edge
    const float Overhang = .25f;    // in cells, how far the light shows beyond the wall
    const double TurnSeconds = .35;

    static readonly int[] WinNumSAll = [0, 2, 0, 1, 1, 3, 2, 0, 3, 2, 0, 1, 2];
    static readonly Vector2[] ways = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];       // up, right, down, left

    ClickButton[] tiles;
    Line[] rays;
    SceneObject[] lit;      // the sun, the moon
    GameBoard cells;

    protected override void Init()
    {
        cells = new(tiles[0], Width, Height);
        Deal();
        LetTurn(tiles, Act);
        Pace = .3;
        (WinAfter, HasWinSound) = (1.4, false);     // so that the player hears the hatch open
    }

    protected override Gesture GestureOf(int tile) => tiles[tile];
    protected override void Sound(int tile) => PlayNewSound("piece.put");

    protected override void Draw(Numbers state)
    {
        for (int tile = 0; tile < tiles.Length; tile++) tiles[tile].Rotation = state[tile] * 90;
        Shine(state);
    }

    // While a mirror turns, the light ends at it.
    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (tile, way) = Counters.Read(move);
        Shine(after, tile);
        tiles[tile].TurnBy(90 * way, TurnSeconds).Then(() =>
        {
            if (Shine(after)) PlayNewSound("shine");
            end();
        });
    }

    /// <summary>Draws the beams. True if a sign lights up that was dark.</summary>
    bool Shine(Numbers state, int turning = -1)
    {
        bool[] areLit = new bool[lit.Length];
        for (int ray = 0; ray < rays.Length; ray++)
        {
            var beam = ((Mirrors)Rules).Beam(state, ray, turning);
            rays[ray].Points = [.. beam.Points.Select(point => cells.At(point.X, point.Y))];
            if (beam.Sign >= 0) areLit[beam.Sign] = true;
        }
        bool isNew = false;
        for (int sign = 0; sign < lit.Length; sign++)
        {
            isNew |= areLit[sign] && !lit[sign].Visible;
            lit[sign].Visible = areLit[sign];
        }
        return isNew;
    }

    /// <summary>The number of quarter turns of each mirror.
    /// At 0, a mirror reflects light from below to the right, and the two-sided one leans to the left.</summary>
    sealed class Mirrors(int[] columns, int[] rows) : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(WinNumSAll);
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, columns.Length);
        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            var (tile, way) = Counters.Read(move);
            return state.With((tile, (state[tile] + way + 4) % 4));
        }

        public override bool Solved(Numbers state) => Beam(state, 0).Sign + Beam(state, 1).Sign == 1 && Beam(state, 0).Sign >= 0 && Beam(state, 1).Sign >= 0;

        /// <summary>Sets one mirror after the other, until the light reaches both signs.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            List<int> way = [];
            for (int tile = 0; !Solved(from);)
            {
                if ((WinNumSAll[tile] - from[tile]) % (tile == 0 ? 2 : 4) == 0)
                {
                    tile++;
                    continue;
                }
                way.Add(tile);
                from = Apply(from, tile);
            }
            return way;
        }

        /// <summary>The path of a beam from the lamp, in cells, and the sign that it reaches: 0 the sun, 1 the moon, -1 none.</summary>
        public (List<Vector2> Points, int Sign) Beam(Numbers state, int ray, int turning = -1)
        {
            int column = 0, row = ray == 0 ? 1 : 3, way = 1;
            List<Vector2> points = [new(-.5f - Overhang, row)];
            for (int steps = 0; steps < 2 * Width * Height; steps++)
            {
                if (column is < 0 or >= Width || row is < 0 or >= Height)
                {
                    int sign = column < Width ? -1 : row == 0 ? 0 : row == Height - 1 ? 1 : -1;
                    points.Add(new Vector2(column, row) - ways[way] * (.5f - (sign >= 0 ? Overhang : 0)));
                    return (points, sign);
                }
                int tile = Enumerable.Range(0, columns.Length).FirstOrDefault(i => columns[i] == column && rows[i] == row, -1);
                if (tile >= 0)
                {
                    int next = tile == turning ? -1 : Reflected(tile == 0, state[tile], way);
                    if (next < 0)
                    {
                        points.Add(new Vector2(column, row) - ways[way] * Rim);
                        return (points, -1);
                    }
                    points.Add(new(column, row));
                    way = next;
                }
                (column, row) = (column + (int)ways[way].X, row + (int)ways[way].Y);
            }
            return (points, -1);
        }

        /// <summary>The direction of the light after the mirror, or -1 if it hits the back.</summary>
        static int Reflected(bool isDouble, int turn, int way)
        {
            if (isDouble) return turn % 2 == 0 ? 3 - way : way ^ 1;
            int from = (way + 2) % 4, right = (1 + turn) % 4, below = (2 + turn) % 4;
            return from == right ? below : from == below ? right : -1;
        }
    }
}
