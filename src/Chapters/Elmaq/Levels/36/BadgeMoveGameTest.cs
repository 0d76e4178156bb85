using System.Numerics;

/// <summary>A crow hops straight along the twigs of a treetop, as many steps as the pressed key has leaves. A leaf that points against the crow turns it back.
/// A wheel sends it where the wheel points, and turns on when the crow has left. A nest that points against the crow stops it, and an egg hatches there.
/// The game is won when all four eggs have hatched.</summary>
/// <param name="columns">The column of each point on the map. <paramref name="rows"/> holds its row, counted from the top.</param>
/// <param name="pointsDir">The direction of each point: 0 up, 1 left, 2 down, 3 right.</param>
/// <param name="typeIndex">The kind of each point: 0 a leaf, 1 a wheel, 2 a nest.</param>
/// <param name="number">The number of leaves on each key.</param>
/// <param name="slide">The sound of the crow's flight.</param>
sealed class BadgeMoveGameTest(RoomPart part, int[] columns, int[] rows, int[] pointsDir, int[] typeIndex, int[] number, Loop slide)
    : PuzzleGame<BadgeMoveGameTest.Flight, int>(part, new Treetop(columns, rows, pointsDir, typeIndex, number))
{
    const double HopSeconds = .15, QuickHop = .05, TurnSeconds = .2;

    ClickButton[] numBtns; Anim[] clickDownAnim;
    SceneObject huizhang;       // the crow
    SceneObject heading;        // the tip on the crow's rim that shows where it will fly
    SceneObject[] points, rotateArrow;  // rotateArrow: the arrows of the wheels
    Anim[] kaisuoAnim;                  // the egg that hatches in each nest

    Treetop Map => (Treetop)Rules;

    protected override void Init()
    {
        (Pace, WinAfter) = (.1, 1.4);
        slide.IsOn = false;
        ResetButton!.clickSnd = "kdb_36_chilunxuanzhuan";
        foreach (var (key, button) in numBtns.Index())
        {
            button.clickSnd = "kdb_36_shuziclick";
            button.onDown += () => Press(key);
        }
    }

    /// <param name="Way">The direction in which the crow looks.</param>
    /// <param name="Turned">Two bits for each wheel: how far it has turned.</param>
    /// <param name="Open">One bit for each nest whose egg has hatched.</param>
    public readonly record struct Flight(int Column, int Row, int Way, int Turned, int Open);

    protected override Gesture GestureOf(int key) => numBtns[key];

    void Press(int key)
    {
        if (!IsOn) return;
        clickDownAnim[key].Play(from: 0);
        numBtns[key].WhenLetGo(() => clickDownAnim[key].Pose(0));
        Act(key);
    }

    /// <summary>The position of a cell, calculated from two points that differ in both column and row.</summary>
    Vector2 PlaceOf((int Column, int Row) cell)
    {
        var (first, last) = (points[2].Home, points[6].Home);
        float across = (float)(cell.Column - columns[2]) / (columns[6] - columns[2]);
        float down = (float)(cell.Row - rows[2]) / (rows[6] - rows[2]);
        return first + (last - first) * new Vector2(across, down);
    }

    protected override void Sound(int key) { } // the crow makes its own sound as it hops

    protected override void Draw(Flight flight)
    {
        huizhang.StopTweens();
        huizhang.Position = PlaceOf((flight.Column, flight.Row));
        Head(flight);
        foreach (var (wheel, arrow) in rotateArrow.Index())
        {
            arrow.StopTweens();
            arrow.Rotation = -90 * Map.WayOf(flight, wheel);
        }
        foreach (var (nest, hatches) in kaisuoAnim.Index()) hatches.Pose(flight.Open >> nest & 1);
    }

    void Head(Flight flight)
    {
        heading.Visible = true;
        heading.Rotation = -90 * flight.Way;
    }

    protected override void Show(Flight before, int key, Flight after, Action end)
    {
        var cells = Map.Fly(before, key).Cells;
        double seconds = cells.Count * (IsOn ? HopSeconds : QuickHop);
        slide.IsOn = true;
        heading.Visible = false;
        huizhang.MoveAlong([.. cells.Select(PlaceOf)], seconds).Then(() =>
        {
            slide.IsOn = false;
            Head(after);
            if (after.Turned != before.Turned) PlayNewSound("kdb_36_arrowRotate");
            foreach (var (wheel, arrow) in rotateArrow.Index())
                if (Map.WayOf(before, wheel) != Map.WayOf(after, wheel)) arrow.TurnTo(-90 * Map.WayOf(after, wheel), TurnSeconds);
            foreach (var (nest, hatches) in kaisuoAnim.Index())
                if ((before.Open ^ after.Open) >> nest == 1)
                {
                    PlayNewSound("kdb_36_kaisuo");
                    hatches.Play(from: 0);
                }
            end();
        });
    }

    protected override void Unchoose() => slide.IsOn = false;

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        if (!isInstant) PlayNewSound("kdb_36_huizhang");
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) base.DrawSolved();      // otherwise the last egg is still hatching
    }

    sealed class Treetop(int[] columns, int[] rows, int[] pointsDir, int[] typeIndex, int[] number) : Rules<Flight, int>
    {
        const int Wheel = 1, Nest = 2, AllOpen = 15;

        static readonly (int Column, int Row)[] dirVec = [(0, -1), (-1, 0), (0, 1), (1, 0)];

        // The directions of each wheel, in order.
        static readonly int[][] arrowDirIndex = [[1, 2, 3], [0, 1, 2, 3], [0, 1], [0, 3], [0, 1, 2], [0, 2, 3], [2, 3, 0]];

        readonly int[] arrowIndex = PointsOf(Wheel, typeIndex), suoIndex = PointsOf(Nest, typeIndex);
        readonly Dictionary<(int, int), int> pointAt = columns.Zip(rows).Index().ToDictionary(point => point.Item, point => point.Index);

        static int[] PointsOf(int type, int[] typeIndex) => [.. typeIndex.Index().Where(point => point.Item == type).Select(point => point.Index)];

        public override Flight Start { get; } = new(columns[0], rows[0], pointsDir[0], 0, 0);

        public override IEnumerable<int> Moves(Flight flight) => Enumerable.Range(0, number.Length);
        public override Flight Apply(Flight flight, int key) => Fly(flight, key).After;
        public override bool Solved(Flight flight) => flight.Open == AllOpen;

        public int WayOf(Flight flight, int wheel) => arrowDirIndex[wheel][flight.Turned >> wheel * 2 & 3];

        int WheelAt((int, int) cell) => pointAt.TryGetValue(cell, out int point) ? Array.IndexOf(arrowIndex, point) : -1;

        /// <summary>Turns a wheel to its next direction.</summary>
        int Turn(int turned, int wheel)
        {
            int next = ((turned >> wheel * 2 & 3) + 1) % arrowDirIndex[wheel].Length;
            return turned & ~(3 << wheel * 2) | next << wheel * 2;
        }

        /// <summary>The cells that the crow hops to, and the state afterwards.</summary>
        public (Flight After, IReadOnlyList<(int Column, int Row)> Cells) Fly(Flight flight, int key)
        {
            List<(int Column, int Row)> cells = [];
            var leftWheels = new HashSet<int>();
            var (at, way, open) = ((flight.Column, flight.Row), flight.Way, flight.Open);
            for (int leaves = number[key]; leaves > 0; leaves--)
            {
                leftWheels.Add(WheelAt(at));
                at = (at.Column + dirVec[way].Column, at.Row + dirVec[way].Row);
                cells.Add(at);
                if (!pointAt.TryGetValue(at, out int point)) continue;
                bool isAgainst = PointsTo(point) == (way + 2) % 4;
                if (isAgainst && Array.IndexOf(suoIndex, point) is >= 0 and var nest)
                {
                    open |= 1 << nest;
                    break;
                }
                if (typeIndex[point] == Wheel || isAgainst) way = PointsTo(point);
            }
            if (pointAt.TryGetValue(at, out int end)) way = PointsTo(end);
            int turned = leftWheels.Where(wheel => wheel >= 0 && wheel != WheelAt(at)).Aggregate(flight.Turned, Turn);
            return (new(at.Column, at.Row, way, turned, open), cells);

            int PointsTo(int point) => typeIndex[point] == Wheel ? WayOf(flight, Array.IndexOf(arrowIndex, point)) : pointsDir[point];
        }
    }
}
