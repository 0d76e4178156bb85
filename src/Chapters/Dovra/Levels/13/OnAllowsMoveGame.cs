/// <summary>A tin guard on nine fields must reach his tower. Five turnstiles stand at corners of fields.
/// The guard pushes their bars on when he comes in, and they close behind him when he leaves.</summary>
sealed class OnAllowsMoveGame(RoomPart part) : PuzzleGame<Numbers, Side>(part, new OnAllowsMoveGame.BarredFields())
{
    const double StepSeconds = .8;

    ClickButton[] dirBtn;       // up, right, down, left
    ClickButton shibing;        // the guard
    SceneObject dirGaoLiang; SceneObject[] henganObj;
    Anim[] shan;        // a bar flashes if the guard can't go there
    Anim zhangai;       // the wall flashes if the guard can't go there
    GameBoard fields;

    protected override void Init()
    {
        fields = new(shibing, BarredFields.Size, BarredFields.Size);
        foreach (var (side, arrow) in dirBtn.Index())
        {
            arrow.clickSnd = "none";
            arrow.onDown += () => Act((Side)side);
        }
        shibing.Lead(fields.CellSize, () => IsOpen, Act);
    }

    protected override Gesture GestureOf(Side side) => dirBtn[(int)side];

    protected override void Sound(Side side)
    {
        PlayNewSound("kdb_03_anniu");
        PlayNewSound("moveStonLight");
    }

    protected override void Draw(Numbers state)
    {
        shibing.StopTweens();
        shibing.Position = fields[state[0]];
        foreach (var (i, bar) in henganObj.Index())
        {
            bar.StopTweens();
            bar.Rotation = BarredFields.AngleOf(state, i);
        }
        dirGaoLiang.Visible = false;
    }

    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        (dirGaoLiang.Visible, dirGaoLiang.Position) = (true, dirBtn[(int)side].Position);
        shibing.MoveTo(fields[after[0]], StepSeconds);
        foreach (var (i, bar) in henganObj.Index())
            if (BarredFields.AngleOf(after, i) is var angle && angle != bar.Rotation) bar.TurnTo(angle, StepSeconds);
        After(StepSeconds + Clock.Frame, () =>
        {
            Draw(after);
            end();
        });
    }

    protected override void Refuse(Side side)
    {
        PlayNewSound("kdb_03_anniu");
        PlayNewSound("ui.no");
        if (BarredFields.BarBefore(Now, side) is { } bar) shan[bar].Flash();
        else if (BarredFields.IsWall(Now[0], side)) zhangai.Flash();
        else dirBtn[(int)side].Shake();
    }

    /// <summary>A state holds the guard's field, then for each bar whether it is on the first or the second side of its field.</summary>
    public sealed class BarredFields : Rules<Numbers, Side>
    {
        public const int Size = 3;
        const int Home = 8, BeforeWall = 7;

        // A bar lies on one of two sides of its field and turns about the corner between them.
        static readonly (int Field, Side[] Sides)[] bars =
            [(3, [Side.Up, Side.Left]), (4, [Side.Up, Side.Left]), (6, [Side.Up, Side.Left]), (2, [Side.Down, Side.Left]), (4, [Side.Right, Side.Down])];

        public override Numbers Start { get; } = new(0, 0, 0, 0, 1, 0);

        public override bool Solved(Numbers state) => state[0] == Home;

        public override IEnumerable<Side> Moves(Numbers state) =>
            Enum.GetValues<Side>().Where(side => Next(state[0], side) >= 0 && !IsWall(state[0], side) && BarBefore(state, side) == null);

        public override Numbers Apply(Numbers state, Side side)
        {
            int from = state[0], to = Next(from, side);
            foreach (var (i, bar) in bars.Index())
            {
                int crossed = Array.IndexOf(bar.Sides, from == bar.Field ? side : Opposite(side));
                if (crossed < 0) continue;
                if (from == bar.Field) state = state.With((i + 1, crossed));                                            // the bar closes behind the guard
                else if (to == bar.Field && state[i + 1] == crossed) state = state.With((i + 1, 1 - crossed));          // the guard pushes the bar on
            }
            return state.With((0, to));
        }

        /// <summary>The bar that blocks the guard's way to this side, or null.</summary>
        public static int? BarBefore(Numbers state, Side side)
        {
            foreach (var (i, bar) in bars.Index()) if (state[0] == bar.Field && bar.Sides[state[i + 1]] == side && Next(state[0], side) >= 0) return i;
            return null;
        }

        public static bool IsWall(int field, Side side) => field == BeforeWall && side == Side.Right;

        /// <summary>The angle at which a bar is drawn. At 0 it points to the right of its corner.</summary>
        public static float AngleOf(Numbers state, int bar) => 90 * ((int)Opposite(bars[bar].Sides[1 - state[bar + 1]]) - (int)Side.Right);

        static Side Opposite(Side side) => (Side)(((int)side + 2) % 4);

        /// <summary>The neighbouring field on one side, or -1 beyond the edge.</summary>
        static int Next(int field, Side side)
        {
            var (right, down) = side.Offset;
            int x = field % Size + right, y = field / Size + down;
            return x is >= 0 and < Size && y is >= 0 and < Size ? x + y * Size : -1;
        }
    }
}
