using System.Numerics;

/// <summary>Marbles run down over fifteen flaps into six carts.
/// A tap on a flap makes it lean the other way, and a tap on a funnel releases a marble of its kind.</summary>
sealed class BallInCarGame(RoomPart part, int[] wanted) : PuzzleGame<Numbers, int>(part, new BallInCarGame.Board(wanted))
{
    const double RowSeconds = .5, LeanSeconds = .2;
    const float Lean = 34, Above = 24;      // makes the marble roll on the flaps, not through them

    SceneObject ball; ClickButton[] rotArr, clickArr; SceneObject[] imgArr, lightArr, carts;

    protected override void Init()
    {
        rotArr.WhenPressed(Act);
        clickArr.WhenPressed(kind => Act(Board.Flaps + kind));
    }

    protected override Gesture GestureOf(int move) => move < Board.Flaps ? rotArr[move] : clickArr[move - Board.Flaps];

    protected override void Sound(int move) => PlayNewSound(move < Board.Flaps ? "wood.tap" : "sarn_qiuqiu");

    protected override bool IsRun(int move) => move >= Board.Flaps;

    protected override void Draw(Numbers state)
    {
        ball.Visible = false;
        for (int flap = 0; flap < Board.Flaps; flap++) rotArr[flap].Rotation = state[flap] * Lean;
        for (int cart = 0; cart < lightArr.Length; cart++) lightArr[cart].Visible = state[Board.Flaps + cart] == 1;
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        if (move < Board.Flaps)
            Tween.Start(rotArr[move], LeanSeconds, () => t => rotArr[move].Rotation = (before[move] + (after[move] - before[move]) * t) * Lean).Then(end);
        else
            Routine.Start(this, async routine =>
            {
                int kind = move - Board.Flaps;
                var (flaps, cart) = Board.Roll(before, kind);
                ball.Position = clickArr[kind].Position;
                ball.Visible = true;
                for (int i = 0; i < imgArr.Length; i++) imgArr[i].Visible = i == kind;
                foreach (int flap in flaps)
                {
                    await routine.End(ball.MoveTo(rotArr[flap].Position - new Vector2(0, Above), RowSeconds));
                    PlayNewSound("sarn_qiuqiu");
                }
                await routine.End(ball.MoveTo(carts[cart].Position, RowSeconds));
                bool isRight = before[Board.Flaps + cart] != after[Board.Flaps + cart];
                PlayNewSound(isRight ? "ui.right" : "wood.tap");
                if (!isRight) carts[cart].Shake();
                Draw(after);
                end();
            });
    }

    /// <summary>For each flap, -1 if it leans left and 1 if it leans right. Then for each cart, 1 if its lamp is lit.</summary>
    internal sealed class Board(int[] wanted) : Rules<Numbers, int>
    {
        public const int Flaps = 15, Kinds = 3;
        const int LastRow = 10;             // the first flap in the last row

        static readonly int[] columns = [1, 3, 5, 2, 4, 6, 1, 3, 5, 7, 0, 2, 4, 6, 8];
        static readonly int[] rows = [0, 0, 0, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 3];
        static readonly int[] riveted = [0, 14];    // these two always lean inwards, because there is no flap or cart beyond them

        public override Numbers Start { get; } = new([1, .. Enumerable.Repeat(-1, Flaps - 1), .. wanted.Select(_ => 0)]);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, Flaps + Kinds).Except(riveted);

        public override Numbers Apply(Numbers state, int move)
        {
            if (move < Flaps) return state.With((move, -state[move]));
            int cart = Roll(state, move - Flaps).Cart;
            return wanted[cart] == move - Flaps ? state.With((Flaps + cart, 1)) : state;
        }

        public override bool Solved(Numbers state) => state.Skip(Flaps).All(lamp => lamp == 1);

        /// <summary>The path of a marble: one flap in each row, then a cart.</summary>
        public static (List<int> Flaps, int Cart) Roll(Numbers state, int kind)
        {
            List<int> run = [kind];
            while (run[^1] < LastRow)
            {
                int flap = run[^1];
                run.Add(Enumerable.Range(0, Flaps).First(next => rows[next] == rows[flap] + 1 && columns[next] == columns[flap] + state[flap]));
            }
            return (run, columns[run[^1]] / 2 + 1 + state[run[^1]]);
        }

        /// <summary>Always continues with the marble that needs the fewest flaps turned.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            List<int> way = [];
            while (!Solved(from))
            {
                var runs = Enumerable.Range(0, Kinds).SelectMany(kind => Turns(from, kind).Select(turns => (int[])[.. turns, Flaps + kind]));
                var next = runs.Where(moves => Lights(from, moves)).MinBy(moves => moves.Length)!;
                way.AddRange(next);
                from = next.Aggregate(from, Apply);
            }
            return way;
        }

        bool Lights(Numbers from, int[] moves) => moves.Aggregate(from, Apply).Skip(Flaps).Sum() > from.Skip(Flaps).Sum();

        /// <summary>The flaps to turn, for each path that a marble can take.</summary>
        static IEnumerable<int[]> Turns(Numbers state, int kind)
        {
            return From(state, 0, []);

            IEnumerable<int[]> From(Numbers now, int row, int[] turned)
            {
                if (row == 4) return [turned];
                int flap = Roll(now, kind).Flaps[row];
                var straight = From(now, row + 1, turned);
                return riveted.Contains(flap) ? straight : straight.Concat(From(now.With((flap, -now[flap])), row + 1, [.. turned, flap]));
            }
        }
    }
}
