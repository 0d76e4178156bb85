/// <summary>A box full of sweets. A knob turns the four sweets round it. The mint must reach the green corner, and never be beside a hot one.</summary>
sealed class ExchangeMazeGame : TurningGame
{
    public const int Hero = 0;
    const int FirstHot = 1, FirstPlain = 9;
    const int Side = 5;
    const int Corner = 4;
    const double BurnSeconds = 1;

    ClickButton[] cubes, knobs; SceneObject cubeRedLight;
    GameBoard cells;

    public ExchangeMazeGame(RoomPart part) : base(part, new Box()) => Solution = [4, 12, 12, 9, 9, 6, 6, 3, 3];

    protected override void Init()
    {
        HasWinSound = false;        // the opening cover makes its own sound
        cells = new(cubes[0], Side, Side);
        Turn(knobs, cubes, cells.Places, "wood.turn");
    }

    /// <summary>Knobs turn one way only. Otherwise the mint could slip past the hot ones.</summary>
    protected override void Press(int move)
    {
        if (move >= 0) base.Press(move);
        else if (IsOpen) base.Refuse(move);
    }

    /// <summary>Shows the turn, and what burns the mint. Then all sweets go back to their start.</summary>
    protected override void Refuse(int knob)
    {
        var hold = Hold();
        var after = Rules.Apply(Now, knob);
        Sound(knob);
        Show(Now, knob, after, () =>
        {
            PlayNewSound("match");
            cubeRedLight.Position = cells[Box.Burning(after)];
            cubeRedLight.Raise();
            QVMaster.showAndHide2DItem(cubeRedLight, BurnSeconds / 2);
            cubes[Hero].Shake();
            After(BurnSeconds, () =>
            {
                hold.Dispose();
                ResetAll(false);
            });
        });
    }

    sealed class Box() : Turntables(Ambrel_48_3_0.sweets, [], [.. Enumerable.Range(0, (Side - 1) * (Side - 1)).Select(Round)])
    {
        static int[] Round(int knob)
        {
            int first = knob / (Side - 1) * Side + knob % (Side - 1);
            return [first, first + 1, first + Side + 1, first + Side];
        }

        /// <summary>The place of a hot sweet beside the mint, or -1.</summary>
        public static int Burning(Numbers state) => state.Take(FirstPlain).Skip(FirstHot).FirstOrDefault(hot => Distance(hot, state[Hero]) == 1, -1);

        static int Distance(int one, int other) => Math.Abs(one % Side - other % Side) + Math.Abs(one / Side - other / Side);

        public override IEnumerable<int> Moves(Numbers state) => base.Moves(state).Where(knob => Can(state, knob));

        public override bool Can(Numbers state, int move) => Burning(Apply(state, move)) < 0;

        public override bool Solved(Numbers state) => state[Hero] == Corner;
    }
}
