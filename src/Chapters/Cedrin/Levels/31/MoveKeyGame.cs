/// <summary>A tin egg in a garden. It slides until a hedge, a board or a swarm of bees stops it.
/// When it stops on a flower, some swarms fly away or come back.</summary>
/// <param name="plan">Seven rows of eleven cells; 1 is a hedge.</param>
/// <param name="hum">The sound of the swarms.</param>
sealed class MoveKeyGame(RoomPart part, int[] plan, Loop hum) : PuzzleGame<(int Cell, int Bees), int>(part, new MoveKeyGame.Garden(plan))
{
    const int Columns = 11;
    const int Home = 22; // the hollow, on the left edge of the third row
    const double SlideSeconds = .4, JoySeconds = 2, HumVolume = .3;

    static readonly int[] swarms = [3, 27, 33, 57, 71];
    static readonly int[] flowers = [0, 24, 54, 66];
    static readonly int[][] calls = [[2, 4], [0, 1], [1, 4], [3, 4]]; // the swarms that each flower sends away or calls back
    static readonly int[] boards = [8, 28, 68, 72]; // the egg stops on these cells

    ClickButton[] btns; // up, down, left, right. Each arrow is on the cell where the egg would stop
    SceneObject moveObj; // the egg
    SceneObject[] electricityObjs;      // the swarms
    SceneObject[] buttonDown;           // a ring around the flower that the egg is on
    GameBoard cells;

    public SceneObject Egg => moveObj;

    protected override void Init()
    {
        cells = new(moveObj, Columns, plan.Length / Columns);
        btns.WhenPressed(Act);
        WinAfter = JoySeconds;
    }

    protected override Gesture GestureOf(int way) => btns[way];

    protected override void Sound(int way) => PlayNewSound("piece.slide");

    protected override void Draw((int Cell, int Bees) state)
    {
        moveObj.Position = cells[state.Cell];
        hum.Volume = IsSolved || state.Bees == 0 ? 0 : HumVolume;
        for (int i = 0; i < electricityObjs.Length; i++) electricityObjs[i].Visible = (state.Bees >> i & 1) == 1;
        for (int i = 0; i < buttonDown.Length; i++) buttonDown[i].Visible = state.Cell == flowers[i];
        var ways = IsOn && !Rules.Solved(state) ? Rules.Moves(state).ToList() : [];
        for (int way = 0; way < btns.Length; way++)
        {
            btns[way].Visible = ways.Contains(way);
            btns[way].Position = cells[Rules.Apply(state, way).Cell];
        }
    }

    protected override void Show((int Cell, int Bees) before, int way, (int Cell, int Bees) after, Action end)
    {
        foreach (var arrow in btns) arrow.Visible = false;
        moveObj.MoveTo(cells[after.Cell], SlideSeconds).Then(() =>
        {
            if (after.Bees != before.Bees) PlayNewSound("bees.fly");
            if (Rules.Solved(after))
            {
                PlayNewSound("shine");
                moveObj.TurnBy(360, JoySeconds);
            }
            Draw(after);
            end();
        });
    }

    sealed class Garden(int[] plan) : Rules<(int Cell, int Bees), int>
    {
        static readonly (int Row, int Column)[] ways = [(-1, 0), (1, 0), (0, -1), (0, 1)];

        public override (int Cell, int Bees) Start => (plan.Length - 1, (1 << swarms.Length) - 1);

        public override IEnumerable<int> Moves((int Cell, int Bees) state) => Enumerable.Range(0, ways.Length).Where(way => Rest(state, way) != state.Cell);

        public override (int Cell, int Bees) Apply((int Cell, int Bees) state, int way)
        {
            int rest = Rest(state, way);
            int flower = rest == state.Cell ? -1 : Array.IndexOf(flowers, rest);
            return (rest, flower < 0 ? state.Bees : calls[flower].Aggregate(state.Bees, (bees, swarm) => bees ^ 1 << swarm));
        }

        public override bool Solved((int Cell, int Bees) state) => state.Cell == Home;

        int Rest((int Cell, int Bees) state, int way)
        {
            var (row, column) = (state.Cell / Columns, state.Cell % Columns);
            while (true)
            {
                var (nextRow, nextColumn) = (row + ways[way].Row, column + ways[way].Column);
                int next = nextRow * Columns + nextColumn;
                if (nextRow < 0 || nextColumn < 0 || nextColumn >= Columns || next >= plan.Length || plan[next] == 1) break;
                if (Array.IndexOf(swarms, next) is >= 0 and var swarm && (state.Bees >> swarm & 1) == 1) break;
                (row, column) = (nextRow, nextColumn);
                if (boards.Contains(next)) break;
            }
            return row * Columns + column;
        }
    }
}
