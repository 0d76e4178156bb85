/// <summary>A ball in tubes between places. Some places are bends.
/// They all turn by a quarter when the ball passes one of the flags: to the right if it moves right, back again if it moves left.</summary>
/// <remarks>A state holds the place of the ball, then the bends' quarter turns to the right.</remarks>
/// <param name="tubes">The directions in which each place leads at the start, as a sum: 1 up, 2 right, 4 down, 8 left.</param>
/// <param name="flags">Each flag stands between this place and the one to its right.</param>
sealed class TurningTubes(int[] tubes, int[] bends, int start, int end, int[] flags) : Rules<Numbers, Side>
{
    public const int Columns = 6;

    public override Numbers Start { get; } = new(start, 0);

    bool Leads(Numbers state, int place, Side side)
    {
        int quarters = bends[place] * state[1];
        return (tubes[place] >> ((int)side + 4 - quarters) % 4 & 1) == 1;
    }

    static int Next(int place, Side side) => place + side.Offset.X + Columns * side.Offset.Y;

    // All tubes end inside the board, but a turned bend may point outside.
    public override IEnumerable<Side> Moves(Numbers state)
    {
        return Enum.GetValues<Side>().Where(CanRoll);

        bool CanRoll(Side side)
        {
            int place = state[0], next = Next(place, side);
            bool isOnBoard = next >= 0 && next < tubes.Length && Math.Abs(next % Columns - place % Columns) < 2;
            var back = (Side)(((int)side + 2) % 4);
            return isOnBoard && Leads(state, place, side) && Leads(state, next, back);
        }
    }

    public override Numbers Apply(Numbers state, Side side) => new(Next(state[0], side), (state[1] + Turn(state, side) + 4) % 4);

    /// <summary>The flag that this move passes, or -1.</summary>
    public int Passed(Numbers state, Side side) => Array.IndexOf(flags, side switch { Side.Right => state[0], Side.Left => state[0] - 1, _ => -1 });

    /// <summary>1 if this move passes a flag to the right, -1 if it passes one to the left, 0 if it passes none.</summary>
    public int Turn(Numbers state, Side side) => Passed(state, side) < 0 ? 0 : side == Side.Right ? 1 : -1;

    public override bool Solved(Numbers state) => state[0] == end;
}

/// <summary>The dog's ball. The player pulls it through the tubes to the basket.</summary>
sealed class GameMoveLine40(RoomPart part, int[] tubes, int[] bends, int start, int end, int[] flags)
    : PuzzleGame<Numbers, Side>(part, new TurningTubes(tubes, bends, start, end, flags))
{
    const double RollSeconds = .14, TurnSeconds = .3;

    ClickButton butMove;                // the ball
    SceneObject[] tranRotateNodesR;     // the bends
    SceneObject goLight;                // the glow around the ball while it is held
    Anim[] aniFlag;
    GameBoard places;

    TurningTubes Tubes => (TurningTubes)Rules;

    protected override void Init()
    {
        (Pace, places) = (.05, new(butMove, TurningTubes.Columns, tubes.Length / TurningTubes.Columns));
        goLight.Visible = false;
        butMove.onDown += () =>
        {
            goLight.Visible = IsOn;
            butMove.WhenLetGo(() => goLight.Visible = false);
        };
        butMove.Swipe(places.CellSize, () => IsOpen, side =>
        {
            bool canGo = Rules.Moves(Now).Contains(side);       // cutting a corner doesn't count as a mistake
            if (canGo) Act(side);
            return canGo;
        }, tap: butMove.Shake);
    }

    protected override Gesture GestureOf(Side side) => butMove.Pull(side, places.CellSize);

    protected override void Sound(Side side) => PlayNewSound("piece.slide");

    protected override void Draw(Numbers state)
    {
        butMove.StopTweens();
        butMove.Position = places[state[0]];
        foreach (var bend in tranRotateNodesR)
        {
            bend.StopTweens();
            bend.Rotation = 90 * state[1];
        }
    }

    protected override void Show(Numbers before, Side side, Numbers after, Action end)
    {
        int turn = Tubes.Turn(before, side);
        var rolls = butMove.MoveTo(places[after[0]], RollSeconds);
        if (turn == 0)
        {
            rolls.Then(end);
            return;
        }
        PlayNewSound("gear.tick");
        aniFlag[Tubes.Passed(before, side)].Play(from: 0);
        foreach (var bend in tranRotateNodesR) bend.TurnBy(90 * turn, TurnSeconds);
        After(TurnSeconds + Clock.Frame, end);
    }
}
