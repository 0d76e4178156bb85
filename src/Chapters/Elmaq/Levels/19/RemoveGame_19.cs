using System.Numerics;

/// <summary>Numbers side by side. The player pushes a number onto its neighbour: equal numbers vanish, others become their sum.
/// When the first board is empty, a second one follows.</summary>
/// <param name="numbers">The numbers of the first board, then those of the second.</param>
/// <param name="cellX">The column of each number; <paramref name="cellY"/> is its row.</param>
/// <param name="passIndexs">A solution for each board: pairs of a number and the neighbour that it is pushed onto.</param>
sealed class RemoveGame_19(RoomPart part, int[] numbers, int[] cellX, int[] cellY, int[][] passIndexs) : PuzzleGame<Numbers, (int From, int To)>(part)
{
    const float Push = 60;              // how far the player must drag a number before it moves
    const double PushSeconds = .18, FadeSeconds = .4, NextBoardSeconds = .5, FlashSeconds = .2;

    ClickButton[] clickButtons; SceneObject[] tens, ones; // the numbers, and their digits
    Anim goAnimationTip;            // shows the first push
    SceneObject goResetLight;       // flashes at a restart

    int board;

    Board Cells => (Board)Rules;

    protected override void Init()
    {
        (WinAfter, Pace, HasWinSound) = (.5, .1, false);        // each empty board has its own sound
        Rules = From(new(numbers));
        Solution = [.. passIndexs.SelectMany(Pairs)];
        foreach (var (i, cell) in clickButtons.Index())
        {
            cell.clickSnd = "none";
            cell.onDown += () => goAnimationTip.Visible = false;
            cell.Swipe(Push, () => IsOpen, side =>
            {
                if (Cells.Beside(Now, i, side) is { } other) Act((i, other));
                else if (cell.Visible)
                {
                    PlayNewSound("ui.no");
                    cell.Shake();
                }
                return false;
            }, tap: () =>
            {
                if (IsOpen && cell.Visible) cell.Shake(); // reminds the player that numbers must be pushed
            });
        }
    }

    Board From(Numbers start) => new(start, cellX, cellY, firstOfSecond: passIndexs[0].Max() + 1);

    static IEnumerable<(int, int)> Pairs(int[] list) => list.Chunk(2).Select(pair => (pair[0], pair[1]));

    protected override Gesture GestureOf((int From, int To) push) => clickButtons[push.From].Pull(Cells.SideOf(push.From, push.To), Push);

    protected override void Sound((int From, int To) push) { } // the sound plays when the numbers meet

    protected override void Draw(Numbers state)
    {
        foreach (var (i, cell) in clickButtons.Index())
        {
            cell.StopTweens();
            (cell.Position, cell.Scale, cell.Alpha) = (cell.Home, Vector2.One, 1);
            cell.Visible = state[i] > 0 && Cells.IsOnSecond(i) == (board == 1);
            Write(i, state[i]);
        }
    }

    public override void ResetAll(bool isInstant)
    {
        bool isFresh = Now.Equals(Start);
        base.ResetAll(isInstant);
        if (isInstant || isFresh) return;
        goResetLight.StopTweens();
        (goResetLight.Visible, goResetLight.Alpha) = (true, 0);
        goResetLight.FadeTo(1, FlashSeconds).Then(() => goResetLight.FadeTo(0, FlashSeconds).Then(() => goResetLight.Visible = false));
    }

    void Write(int cell, int number)
    {
        const float Apart = 15, Small = .74f;       // two digits share a tile
        for (int digit = 0; digit < 10; digit++)
        {
            tens[cell].Children[digit].Visible = number > 9 && number / 10 == digit;
            ones[cell].Children[digit].Visible = number % 10 == digit;
        }
        tens[cell].Scale = ones[cell].Scale = new(number > 9 ? Small : 1);
        ones[cell].Position = new(number > 9 ? Apart : 0, 0);
    }

    protected override void Show(Numbers before, (int From, int To) push, Numbers after, Action end)
    {
        var (pushed, other) = (clickButtons[push.From], clickButtons[push.To]);
        pushed.Raise();
        pushed.MoveTo(other.Home, PushSeconds).Then(() =>
        {
            bool isPair = after[push.To] == 0;
            PlayNewSound(isPair ? "yek19_Game2" : "yek19_Game1");
            if (isPair) Vanish(other);
            else Write(push.To, after[push.To]);
            Vanish(pushed);
            After(FadeSeconds, () =>
            {
                pushed.Raise(false);
                Draw(after);
                if (board == 0 && IsOn && Cells.IsOnBoard(after, passIndexs[1][0])) Next(after, end);
                else end();
            });
        });
    }

    static void Vanish(ClickButton cell)
    {
        cell.ScaleTo(new(1.5f), FadeSeconds);
        cell.FadeTo(0, FadeSeconds);
    }

    /// <summary>Goes on from the empty first board to the second. From now on, a restart brings back only the second board.</summary>
    void Next(Numbers second, Action end)
    {
        board = 1;
        (Rules, Solution) = (From(second), [.. Pairs(passIndexs[1])]);
        Draw(second);
        PlayNewSound("yek19_GameWin");
        foreach (var cell in clickButtons.Where(cell => cell.Visible))
        {
            cell.Scale = Vector2.Zero;
            cell.ScaleTo(Vector2.One, NextBoardSeconds);
        }
        After(NextBoardSeconds, end);
    }

    /// <summary>A skip shows the solution of the current board only, and wins the game.</summary>
    public override void PassGame()
    {
        Solution = [.. Pairs(passIndexs[board])];
        base.PassGame();
    }

    protected override Numbers SolvedState => new(new int[numbers.Length]);

    /// <summary>The state holds the numbers. 0 means that a number is gone.</summary>
    sealed class Board(Numbers start, int[] x, int[] y, int firstOfSecond) : Rules<Numbers, (int From, int To)>
    {
        public override Numbers Start => start;

        public override IEnumerable<(int From, int To)> Moves(Numbers state) =>
            from one in Enumerable.Range(0, state.Count)
            from side in Enum.GetValues<Side>()
            let other = Beside(state, one, side)
            where state[one] > 0 && IsOnBoard(state, one) && other != null
            select (one, other.Value);

        public override Numbers Apply(Numbers state, (int From, int To) push) =>
            state.With((push.From, 0), (push.To, state[push.From] == state[push.To] ? 0 : state[push.From] + state[push.To]));

        public override bool Solved(Numbers state) => state.All(number => number == 0);

        public bool IsOnSecond(int cell) => cell >= firstOfSecond;

        /// <summary>True if the cell is on the current board. The second board appears when the first is empty.</summary>
        public bool IsOnBoard(Numbers state, int cell) => IsOnSecond(cell) == state.Take(firstOfSecond).All(number => number == 0);

        public int? Beside(Numbers state, int cell, Side side)
        {
            int other = Enumerable.Range(0, x.Length).FirstOrDefault(IsThere, -1);
            return other >= 0 && state[other] > 0 ? other : null;

            bool IsThere(int other) => IsOnSecond(other) == IsOnSecond(cell) && (x[other] - x[cell], y[other] - y[cell]) == side.Offset;
        }

        public Side SideOf(int cell, int other) => Enum.GetValues<Side>().First(side => (x[other] - x[cell], y[other] - y[cell]) == side.Offset);
    }
}
