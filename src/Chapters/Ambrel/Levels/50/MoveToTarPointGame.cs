using System.Numerics;

/// <summary>A caterpillar of nine beads. The player pulls it by its head or its tail, and it follows from cell to cell like a snake.
/// It must lie on the leaf, with its tail in the nest.</summary>
sealed class MoveToTarPointGame(RoomPart part) : PuzzleGame<Numbers, (bool IsHead, Side Side)>(part, new Board())
{
    const double StepSeconds = .1;
    const float SpinsOn = 4;    // how many beads begin or stop spinning in a second
    const float Whirl = 540;    // how many degrees a bead spins in a second

    ClickButton[] itemArr;      // the beads from head to tail
    SceneObject[] lightArr, whirlArr;
    SceneObject[] lineArr;      // what joins the beads
    GameBoard cells;
    bool isFromHead;                        // true if the player last held the head
    float spinning;                         // how many beads spin, counted from that end

    protected override void Init()
    {
        (Pace, cells) = (.05, new(itemArr[0], Board.Size, Board.Size));
        foreach (var (bead, isHead) in new[] { (itemArr[0], true), (itemArr[^1], false) })
        {
            bead.clickSnd = "none";
            bead.onDown += () => Spin(isHead);
            bead.Swipe(cells.CellSize, () => IsOpen, side =>
            {
                bool canGo = Rules.Moves(Now).Contains((isHead, side));
                Act((isHead, side));
                return canGo;
            });
        }
        foreach (var bead in itemArr[1..^1])
        {
            bead.clickSnd = "wood.tap";
            bead.onDown += () => // only its ends can be pulled
            {
                itemArr[0].Shake();
                itemArr[^1].Shake();
            };
        }
    }

    /// <summary>Makes one bead after another spin, starting at the held end. When the player lets go, they come to rest, the last one first.</summary>
    void Spin(bool isHead)
    {
        const float First = .1f;
        bool isMoving = spinning > 0;
        if (!isMoving || isHead != isFromHead) (isFromHead, spinning) = (isHead, First);
        if (!isMoving) MoveWhile(() => spinning > 0, passed =>
        {
            float on = itemArr[0].IsInHand || itemArr[^1].IsInHand ? SpinsOn : -SpinsOn;
            spinning = Math.Clamp(spinning + on * passed, 0, itemArr.Length);
            foreach (var (i, whirl) in whirlArr.Index())
            {
                int fromHeldEnd = isFromHead ? i : itemArr.Length - 1 - i;
                whirl.Rotation += Whirl * passed * Math.Clamp(spinning - fromHeldEnd, 0, 1);
            }
        });
    }

    /// <summary>Head and tail shake, because the player can pull either.</summary>
    protected override void Begin()
    {
        itemArr[0].Shake();
        itemArr[^1].Shake();
    }

    protected override Gesture GestureOf((bool IsHead, Side Side) move) => itemArr[move.IsHead ? 0 : ^1].Pull(move.Side, cells.CellSize);

    protected override void Sound((bool IsHead, Side Side) move) => PlayNewSound("wood.tap");

    protected override void Draw(Numbers state) => Lay(state, [.. state.Select(cell => cells[cell])]);

    protected override void Show(Numbers before, (bool IsHead, Side Side) move, Numbers after, Action end) =>
        Tween.Start(itemArr[0], StepSeconds, () => t => Lay(after, [.. before.Zip(after, (from, to) => Vector2.Lerp(cells[from], cells[to], t))])).Then(() =>
        {
            Draw(after);
            end();
        });

    void Lay(Numbers state, Vector2[] places)
    {
        foreach (var (i, line) in lineArr.Index())
        {
            var way = places[i + 1] - places[i];
            (line.Position, line.Rotation) = ((places[i] + places[i + 1]) / 2, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        }
        foreach (var (i, bead) in itemArr.Index()) (bead.Position, lightArr[i].Visible) = (places[i], Board.IsRight(state, i));
    }

    /// <summary>The state holds the cell of each bead.</summary>
    sealed class Board : Rules<Numbers, (bool IsHead, Side Side)>
    {
        public const int Size = 4;
        const int Nest = 12;            // the lower left cell

        public override Numbers Start { get; } = new(1, 2, 6, 10, 14, 15, 11, 7, 3);

        // An end can't even enter the cell that the other end is just leaving.
        public override IEnumerable<(bool IsHead, Side Side)> Moves(Numbers state) =>
            from isHead in new[] { true, false }
            from side in Enum.GetValues<Side>()
            where Next(state[isHead ? 0 : state.Count - 1], side) is >= 0 and var next && !state.Contains(next)
            select (isHead, side);

        public override Numbers Apply(Numbers state, (bool IsHead, Side Side) move) => move.IsHead
            ? new([Next(state[0], move.Side), .. state.SkipLast(1)])
            : new([.. state.Skip(1), Next(state[^1], move.Side)]);

        public override bool Solved(Numbers state) => Enumerable.Range(0, state.Count).All(bead => IsRight(state, bead));

        public static bool IsRight(Numbers state, int bead) => bead == state.Count - 1 ? state[bead] == Nest : state[bead] % Size < 3 && state[bead] / Size > 0;

        static int Next(int cell, Side side)
        {
            var (x, y) = (cell % Size + side.Offset.X, cell / Size + side.Offset.Y);
            return x is >= 0 and < Size && y is >= 0 and < Size ? x + y * Size : -1;
        }
    }
}
