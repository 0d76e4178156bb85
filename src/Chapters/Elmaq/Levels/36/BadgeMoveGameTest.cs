using System.Numerics;

/// <summary>A crow hops about on the twigs of a treetop, as many steps as the pressed key has leaves, and straight on. A leaf that points against it turns it back; a wheel sends it where it points, and turns on when the crow has left it. A nest that points against it stops it, and an egg hatches there. All four must hatch.</summary>
/// <param name="columns">For each point of the map its column; <paramref name="rows"/> its row, counted from above.</param>
/// <param name="pointsDir">Where each points: 0 up, 1 left, 2 down, 3 right.</param>
/// <param name="typeIndex">What each is: 0 a leaf, 1 a wheel, 2 a nest.</param>
/// <param name="number">The leaves of each key.</param>
/// <param name="slide">Heard while the crow is on its way.</param>
sealed class BadgeMoveGameTest(RoomPart part, int[] columns, int[] rows, int[] pointsDir, int[] typeIndex, int[] number, Loop slide)
    : PuzzleGame<BadgeMoveGameTest.Flight, int>(part, new Treetop(columns, rows, pointsDir, typeIndex, number))
{
    const double HopSeconds = .15, QuickHop = .05, TurnSeconds = .2;

    ClickButton[] numBtns; Anim[] clickDownAnim;
    SceneObject huizhang, heading;      // the crow; a tip on its rim, where it will fly
    SceneObject[] points, rotateArrow;  // rotateArrow: of the wheels
    Anim[] kaisuoAnim;                  // in each nest somebody hatches
    SceneObject[] steps;                // leaves that light the way of a key that is held down
    SceneObject landing;
    SceneObject[] prints;               // of its feet

    readonly List<(int Column, int Row)> landed = [];   // where it was in vain, since an egg has hatched

    Treetop Map => (Treetop)Rules;

    protected override void Init()
    {
        (Pace, WinAfter) = (.1, 1.4);
        slide.IsOn = false;
        ResetButton!.clickSnd = "kdb_36_chilunxuanzhuan";
        foreach (var (key, button) in numBtns.Index())
        {
            button.clickSnd = "kdb_36_shuziclick";
            button.onDown += () => Touch(key);
        }
        ShowWay([]);
    }

    /// <param name="Way">Where the crow looks.</param>
    /// <param name="Turned">Two bits for each wheel: how far it has turned.</param>
    /// <param name="Open">A bit for each nest that the crow has come to.</param>
    public readonly record struct Flight(int Column, int Row, int Way, int Turned, int Open);

    protected override Gesture GestureOf(int key) => numBtns[key];

    /// <summary>The way is lit as long as the finger is down. Whoever lets go beside the key has only looked.</summary>
    void Touch(int key)
    {
        if (!IsOn) return;
        clickDownAnim[key].Play(from: 0);
        if (IsOpen) ShowWay(Map.Fly(Now, key).Cells);
        numBtns[key].WhenLetGo(() =>
        {
            clickDownAnim[key].Pose(0);
            if (IsOpen) ShowWay([]);
            if (numBtns[key].Covers(numBtns[key].Panel.FromScreen(Finger.instance.Position))) Act(key);
        });
    }

    void ShowWay(IReadOnlyList<(int Column, int Row)> cells)
    {
        Mark(steps, [.. cells.SkipLast(1)]);
        Mark([landing], [.. cells.TakeLast(1)]);
    }

    void Mark(SceneObject[] marks, IReadOnlyList<(int Column, int Row)> cells)
    {
        foreach (var (i, mark) in marks.Index())
        {
            mark.Active = i < cells.Count;
            if (mark.Active) mark.Position = PlaceOf(cells[i]);
        }
    }

    void LeavePrints(Flight before, Flight after)
    {
        if (after.Open != before.Open) landed.Clear();
        else if (!landed.Contains((before.Column, before.Row))) landed.Add((before.Column, before.Row));
        Mark(prints, landed);
    }

    /// <summary>The first two points that differ in both tell how large a cell is.</summary>
    Vector2 PlaceOf((int Column, int Row) cell)
    {
        var (first, last) = (points[2].Home, points[6].Home);
        return first + (last - first) * new Vector2((float)(cell.Column - columns[2]) / (columns[6] - columns[2]), (float)(cell.Row - rows[2]) / (rows[6] - rows[2]));
    }

    protected override void Sound(int key) { } // the crow is heard as it hops

    protected override void Draw(Flight flight)
    {
        landed.Clear();
        Mark(prints, landed);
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
        heading.Active = true;
        heading.Rotation = -90 * flight.Way;
    }

    protected override void Show(Flight before, int key, Flight after, Action end)
    {
        var cells = Map.Fly(before, key).Cells;
        double seconds = cells.Count * (IsOn ? HopSeconds : QuickHop);
        if (IsOn) ShowWay(cells);       // so a quick tap, too, tells that a key shows it
        slide.IsOn = true;
        heading.Active = false;
        LeavePrints(before, after);
        huizhang.MoveAlong([.. cells.Select(PlaceOf)], seconds).Then(() =>
        {
            slide.IsOn = false;
            ShowWay([]);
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

    protected override void Unchoose()
    {
        slide.IsOn = false;
        ShowWay([]);
    }

    public override void ResetAll(bool isInstant)
    {
        base.ResetAll(isInstant);
        if (!isInstant) PlayNewSound("kdb_36_huizhang");
    }

    protected override void DrawSolved()
    {
        ShowWay([]);
        if (!Rules.Solved(Now)) base.DrawSolved();      // else the last one still hatches
    }

    sealed class Treetop(int[] columns, int[] rows, int[] pointsDir, int[] typeIndex, int[] number) : IRules<Flight, int>
    {
        const int Wheel = 1, Nest = 2, AllOpen = 15;

        static readonly (int Column, int Row)[] dirVec = [(0, -1), (-1, 0), (0, 1), (1, 0)];
        static readonly int[][] arrowDirIndex = [[1, 2, 3], [0, 1, 2, 3], [0, 1], [0, 3], [0, 1, 2], [0, 2, 3], [2, 3, 0]];     // where each wheel can point, one after the other

        readonly int[] arrowIndex = PointsOf(Wheel, typeIndex), suoIndex = PointsOf(Nest, typeIndex);
        readonly Dictionary<(int, int), int> pointAt = columns.Zip(rows).Index().ToDictionary(point => point.Item, point => point.Index);

        static int[] PointsOf(int type, int[] typeIndex) => [.. typeIndex.Index().Where(point => point.Item == type).Select(point => point.Index)];

        public Flight Start { get; } = new(columns[0], rows[0], pointsDir[0], 0, 0);

        public IEnumerable<int> Moves(Flight flight) => Enumerable.Range(0, number.Length);
        public Flight Apply(Flight flight, int key) => Fly(flight, key).After;
        public bool Solved(Flight flight) => flight.Open == AllOpen;

        public int WayOf(Flight flight, int wheel) => arrowDirIndex[wheel][flight.Turned >> wheel * 2 & 3];

        int WheelAt((int, int) cell) => pointAt.TryGetValue(cell, out int point) ? Array.IndexOf(arrowIndex, point) : -1;

        /// <summary>The wheel points on to its next side.</summary>
        int Turn(int turned, int wheel)
        {
            int next = ((turned >> wheel * 2 & 3) + 1) % arrowDirIndex[wheel].Length;
            return turned & ~(3 << wheel * 2) | next << wheel * 2;
        }

        /// <summary>The cells that the crow hops to, and what comes of it.</summary>
        public (Flight After, IReadOnlyList<(int Column, int Row)> Cells) Fly(Flight flight, int key)
        {
            List<(int Column, int Row)> cells = [];
            var left = new HashSet<int>();
            var (at, way, open) = ((flight.Column, flight.Row), flight.Way, flight.Open);
            for (int leaves = number[key]; leaves > 0; leaves--)
            {
                left.Add(WheelAt(at));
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
            int turned = left.Where(wheel => wheel >= 0 && wheel != WheelAt(at)).Aggregate(flight.Turned, Turn);
            return (new(at.Column, at.Row, way, turned, open), cells);

            int PointsTo(int point) => typeIndex[point] == Wheel ? WayOf(flight, Array.IndexOf(arrowIndex, point)) : pointsDir[point];
        }
    }
}
