/// <summary>The works of an alarm clock: tiles on four by four fields, some of them with a wheel.
/// A turning wheel turns the wheels next to it the other way round.
/// The game is won when all wheels turn in one chain, from the field next to the drive to the one next to the bell.</summary>
/// <param name="start">The field of each tile, counted from the upper left. The tiles with wheels come first.</param>
/// <param name="wheels">The number of tiles with wheels.</param>
sealed class AlarmClockGame(RoomPart part, int[] start, int wheels) : SlidingGame(part, new Works(start, wheels))
{
    const int Side = 4;
    const float HalfTooth = 15;

    ClickButton[] baseButtons;
    SceneObject[] still, ahead, back;       // each wheel at rest, and turning one way or the other
    SceneObject endStill, endTurns;

    protected override void Init()
    {
        (WinAfter, HasWinSound) = (.7, false);
        Slide(baseButtons, Side, Side, "wisk_13_fangkuai", seconds: .3, lands: false);
    }

    protected override void Look(Numbers state)
    {
        var chain = ((Works)Rules).Chain(state);
        for (int wheel = 0; wheel < wheels; wheel++) Turn(wheel, state[wheel], chain.Contains(state[wheel]));
        endTurns.Visible = Rules.Solved(state);
        endStill.Visible = !endTurns.Visible;
    }

    protected override void Show(Numbers before, (int Piece, int Site) move, Numbers after, Action end)
    {
        for (int wheel = 0; wheel < wheels; wheel++)
            if (after[wheel] != before[wheel]) Turn(wheel, before[wheel], isTurning: false);
        base.Show(before, move, after, end);
    }

    /// <summary>Neighbours turn in opposite directions, half a tooth apart.</summary>
    void Turn(int wheel, int field, bool isTurning)
    {
        bool isBack = (field % Side + field / Side) % 2 == 1;
        (still[wheel].Visible, still[wheel].Rotation) = (!isTurning, isBack ? HalfTooth : 0);
        ahead[wheel].Visible = isTurning && !isBack;
        back[wheel].Visible = isTurning && isBack;
    }

    sealed class Works(int[] start, int wheels) : TileField(Side, Side, start, kinds: [.. start.Select((_, tile) => tile < wheels ? 1 : 0)])
    {
        const int BesideDrive = Side * (Side - 1), BesideBell = Side - 1;

        public override bool Solved(Numbers state) => Chain(state) is var chain && chain.Count == wheels && chain.Contains(BesideBell);

        /// <summary>The fields whose wheels turn.</summary>
        public HashSet<int> Chain(Numbers state)
        {
            var turning = new HashSet<int>();
            Reach(BesideDrive);
            return turning;

            void Reach(int field)
            {
                if (state.IndexOf(field) is var tile && (tile < 0 || tile >= wheels) || !turning.Add(field)) return;
                for (int wheel = 0; wheel < wheels; wheel++)
                    if (Math.Abs(state[wheel] % Side - field % Side) + Math.Abs(state[wheel] / Side - field / Side) == 1) Reach(state[wheel]);
            }
        }
    }
}
