using System.Numerics;

/// <summary>A penguin slides over floes on his belly until something stops him. Each floe carries him once, and he must cross them all.
/// If no way leads on, the game soon starts over.</summary>
sealed class AircraftMoveGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Floes(sea))
{
    const string sea = """
        . . . . . .
         . # . # .
        # . S . . .
         . # . . .
        . . . # . #
        """;

    const double SecondsPerFloe = .16;

    ClickButton[] btnArr;       // the arrows
    SceneObject feiji;          // the penguin
    SceneObject[] blockList;    // the floes
    SceneObject[] crossed;      // the stripes on the floes that the penguin has crossed
    GameBoard water;                                                            // a cell for each character of sea, including those between two floes

    Floes Sea => (Floes)Rules;

    protected override void Init()
    {
        StartsAnew = true;
        water = new(feiji, Sea.Places.Max(place => place.X) + 1, Sea.Places.Max(place => place.Y) + 1);
        foreach (var (i, floe) in blockList.Index()) floe.Position = PlaceOf(i);
        foreach (var (side, arrow) in btnArr.Index())
        {
            arrow.clickSnd = "none";
            arrow.onDown += () => Act(side);
        }
    }

    Vector2 PlaceOf(int floe) => water.At(Sea.Places[floe].X, Sea.Places[floe].Y);

    protected override Gesture GestureOf(int side) => btnArr[side];

    protected override void Sound(int side) => PlayNewSound("ice.slide");

    protected override void Draw(Numbers state)
    {
        feiji.Position = PlaceOf(state[0]);
        foreach (var (i, stripes) in crossed.Index()) stripes.Visible = Floes.WasOn(state, i);
        foreach (var (side, arrow) in btnArr.Index()) arrow.Visible = Rules.Moves(state).Contains(side);
    }

    protected override void Show(Numbers before, int side, Numbers after, Action end)
    {
        int[] way = [.. Sea.Way(before, side)];
        var ahead = PlaceOf(way[0]) - PlaceOf(before[0]);
        feiji.Rotation = MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI;
        foreach (var (i, floe) in way.Index()) After(SecondsPerFloe * (i + 1), () => crossed[floe].Visible = true);
        feiji.MoveTo(PlaceOf(way[^1]), SecondsPerFloe * way.Length).Then(() =>
        {
            Draw(after);
            if (!Rules.Solved(after) && !Rules.Moves(after).Any()) ShowLeft(after);
            end();
        });
    }

    /// <summary>If the penguin can't go on, the floes that he has not crossed tremble.</summary>
    void ShowLeft(Numbers state)
    {
        PlayNewSound("ui.wrong");
        foreach (var (i, floe) in blockList.Index())
            if (!Floes.WasOn(state, i)) floe.Shake();
    }

    /// <summary>A state is the penguin's floe, and a bit for each floe that he has crossed.</summary>
    sealed class Floes : Rules<Numbers, int>
    {
        /// <summary>Left down, right down, right, right up, left up, left.</summary>
        public static readonly (int X, int Y)[] Ways = [(-1, 1), (1, 1), (2, 0), (1, -1), (-1, -1), (-2, 0)];

        public Floes(string sea)
        {
            string[] lines = sea.ReplaceLineEndings("\n").Split('\n');
            Places =
            [..
                from y in Enumerable.Range(0, lines.Length)
                from x in Enumerable.Range(0, lines[y].Length)
                where lines[y][x] is '.' or 'S'
                select (x, y)
            ];
            int start = Array.FindIndex(Places, place => lines[place.Y][place.X] == 'S');
            Start = new(start, 1 << start);
        }

        public (int X, int Y)[] Places { get; }
        public override Numbers Start { get; }

        public static bool WasOn(Numbers state, int floe) => (state[1] >> floe & 1) == 1;

        /// <summary>The floes that the penguin slides over.</summary>
        public IEnumerable<int> Way(Numbers state, int side)
        {
            var (x, y) = Places[state[0]];
            while (true)
            {
                (x, y) = (x + Ways[side].X, y + Ways[side].Y);
                int next = Array.IndexOf(Places, (x, y));
                if (next < 0 || WasOn(state, next)) yield break;
                yield return next;
            }
        }

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Ways.Length).Where(side => Way(state, side).Any());

        public override Numbers Apply(Numbers state, int side)
        {
            int[] way = [.. Way(state, side)];
            return new(way[^1], way.Aggregate(state[1], (crossed, floe) => crossed | 1 << floe));
        }

        public override bool Solved(Numbers state) => state[1] == (1 << Places.Length) - 1;
    }
}
