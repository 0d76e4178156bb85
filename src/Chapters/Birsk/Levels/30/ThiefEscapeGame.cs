using System.Numerics;

/// <summary>A cat with a stolen fish wants to leave a kitchen, past six cooks.
/// All of them move one step at a time, and a step along a folding screen turns the screen by a quarter.
/// A cook next to the cat takes the fish back if there is no screen between them, and everyone returns to the start.</summary>
sealed class ThiefEscapeGame(RoomPart part) : SlidingGame(part, new ThiefEscapeGame.Kitchen())
{
    const int Columns = 4, Rows = 3, Cat = 6, PieceSize = 40;
    const double TurnSeconds = .25, CaughtSeconds = 1.2, BackSeconds = .6, LookSeconds = .8;

    ClickButton[] baseButtons;              // six cooks, then the cat
    ClickButton floor, screens;             // the latter takes presses between the pieces
    SceneObject[] obstacleBaseButtons, pointObjects;
    SceneObject fish;                       // in the cat's mouth

    Kitchen Room => (Kitchen)Rules;

    protected override void Init()
    {
        Solution = [(3, 10), (1, 2), (3, 11), (2, 6), (2, 10), (4, 3), (6, 4), (6, 5), (6, 6), (6, 7), (6, 13)];
        Slide(baseButtons, pointObjects.Select(point => point.Home), [PieceSize], "wood.tap", floor, pointObjects);
        screens.clickSnd = "wood.creak";
        screens.onDown += ShowWhoTurns;
        Demonstration = StepAndBack;
    }

    /// <summary>After a press on a screen, the cooks who can turn it hop.</summary>
    void ShowWhoTurns()
    {
        if (!IsOpen) return;
        int cell = Enumerable.Range(0, obstacleBaseButtons.Length).MinBy(cell => Vector2.Distance(obstacleBaseButtons[cell].Position, screens.FingerPlace));
        foreach (int piece in Rules.Moves(Now).Where(TurnsScreen).Select(move => move.Piece).Distinct()) baseButtons[piece].Hop(0);

        bool TurnsScreen((int Piece, int Site) move) => Room.TurnOf(Rules.Apply(Now, move), cell) != Room.TurnOf(Now, cell);
    }

    /// <summary>A player can't know that a step along a screen turns it. So a cook shows it, and goes back.</summary>
    async Task StepAndBack(Routine routine)
    {
        var (cook, site) = Solution![0];
        Numbers before = Now, after = Rules.Apply(before, (cook, site));
        await routine.Seconds(LookSeconds);
        Show(before, (cook, site), after, () => { });
        await routine.Seconds(LookSeconds);
        Show(after, (cook, before[cook]), before, () => { });
        await routine.Seconds(LookSeconds);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (cell, screen) in obstacleBaseButtons.Index()) screen.Rotation = 90 * Room.TurnOf(state, cell);
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        foreach (var (cell, screen) in obstacleBaseButtons.Index())
        {
            if (Room.TurnOf(before, cell) == Room.TurnOf(after, cell)) continue;
            float from = screen.Rotation, by = Room.TurnOf(after, cell) == (Room.TurnOf(before, cell) + 1) % 4 ? 90 : -90;
            PlayNewSound("wood.creak");
            Tween.Start(screen, TurnSeconds, () => t => screen.Rotation = from + by * t);
        }
        base.Show(before, move, after, () =>
        {
            if (Room.CatcherIn(after) is not (>= 0 and var cook)) end();
            else Catch(cook, end);
        });
    }

    void Catch(int cook, Action end)
    {
        PlayNewSound("cat.caught");
        baseButtons[cook].Hop(0);
        baseButtons[Cat].Shake();
        fish.LeapTo(fish.Home + baseButtons[cook].Position - baseButtons[Cat].Position, CaughtSeconds / 2, 40);
        After(CaughtSeconds, () =>
        {
            fish.Position = fish.Home;
            foreach (var piece in baseButtons) piece.MoveTo(piece.Home, BackSeconds);
            foreach (var screen in obstacleBaseButtons) screen.TurnTo(0, BackSeconds);
            After(BackSeconds, () =>
            {
                ResetAll(false);
                end();
            });
        });
    }

    /// <summary>Twelve points in three rows, with the cat's door on the left and the way out on the right.
    /// A board holds the place of each piece, then the position of each screen.</summary>
    /// <remarks>A screen covers two adjoining sides of its cell. Sides and corners count clockwise: side 0 is the upper one, from corner 0 to corner 1.
    /// In turn t, the screen covers side t and the one before it.</remarks>
    public sealed class Kitchen() : Sites([.. Grid(Columns, Rows), [In, 4], [7, Out]], start, kinds: [0, 0, 0, 0, 0, 0, 1, 2, 3, 4, 5, 6, 7])
    {
        const int In = 12, Out = 13, Cells = 6, CellsInRow = Columns - 1;
        const int Quarters = 100;           // added to a screen's turn, so that it can't be mistaken for a point

        static readonly int[] start = [1, 3, 5, 6, 7, 9, In];

        public override Numbers Start { get; } = new([.. start, .. Enumerable.Repeat(Quarters, Cells)]);

        public override bool Solved(Numbers state) => state[Cat] == Out;

        public int TurnOf(Numbers state, int cell) => state[Pieces + cell] - Quarters;

        /// <summary>The cook who takes the fish back, or -1.</summary>
        public int CatcherIn(Numbers state)
        {
            return NeighboursOf(state[Cat]).Select(state.IndexOf).FirstOrDefault(CanReach, -1);

            bool CanReach(int cook) => cook >= 0 && ScreenOn(state, state[Cat], state[cook]) == null;
        }

        protected override bool CanPass(Numbers state, int piece, int from, int to)
        {
            bool isOneStep = from == state[piece], isDoor = to >= In;
            if (!isOneStep || isDoor && piece != Cat || CatcherIn(state) >= 0) return false;
            return ScreenOn(state, from, to) is not { } screen || CanTurn(state, screen.Cell, screen.By);
        }

        public override Numbers Apply(Numbers state, (int Piece, int Site) move)
        {
            var after = base.Apply(state, move);
            if (ScreenOn(state, state[move.Piece], move.Site) is not var (cell, by)) return after;
            return after.With((Pieces + cell, Quarters + (TurnOf(state, cell) + by) % 4));
        }

        /// <summary>The screen on the line between two points, and how many quarters a step there turns it.</summary>
        (int Cell, int By)? ScreenOn(Numbers state, int from, int to)
        {
            for (int cell = 0; cell < Cells; cell++)
                for (int side = 0; side < 4; side++)
                {
                    if (!Covers(state, cell, side)) continue;
                    int first = Corner(cell, side), second = Corner(cell, side + 1);
                    if ((from, to) == (first, second)) return (cell, 1);
                    if ((from, to) == (second, first)) return (cell, 3);
                }
            return null;
        }

        /// <summary>Neither a piece nor another screen is in the way.</summary>
        bool CanTurn(Numbers state, int cell, int by)
        {
            int turn = (TurnOf(state, cell) + by) % 4, newSide = by == 1 ? turn : (turn + 3) % 4;
            return state.IndexOf(Corner(cell, turn)) < 0 && !(Beyond(cell, newSide) is { } other && Covers(state, other, (newSide + 2) % 4));
        }

        bool Covers(Numbers state, int cell, int side) => TurnOf(state, cell) is var turn && (side == turn || side == (turn + 3) % 4);

        static int Corner(int cell, int corner)
        {
            int upperLeft = cell / CellsInRow * Columns + cell % CellsInRow;
            return upperLeft + (corner % 4) switch { 0 => 0, 1 => 1, 2 => Columns + 1, _ => Columns };
        }

        static int? Beyond(int cell, int side) => side switch
        {
            0 when cell >= CellsInRow => cell - CellsInRow,
            1 when cell % CellsInRow < CellsInRow - 1 => cell + 1,
            2 when cell < CellsInRow => cell + CellsInRow,
            3 when cell % CellsInRow > 0 => cell - 1,
            _ => null,
        };
    }
}
