using System.Numerics;

/// <summary>The works of an alarm clock: tiles on four by four fields, a wheel on some of them. A wheel beside one that turns, turns too, the other way round.
/// It is won when all run in one chain, from the field beside the drive to that beside the bell.</summary>
/// <param name="start">The field of each tile, counted from the upper left. Those with a wheel come first.</param>
/// <param name="wheels">So many.</param>
sealed class AlarmClockGame(RoomPart part, int[] start, int wheels) : PuzzleGame<Numbers, int>(part, new Works(start, wheels))
{
    const int Side = 4;
    const float FieldSize = 124, HalfTooth = 15;
    static readonly int[][] lines = [[0, 1, 2, 3], [4, 5, 6, 7], [8, 9, 10, 11], [12, 13, 14, 15], [0, 4, 8, 12], [1, 5, 9, 13], [2, 6, 10, 14], [3, 7, 11, 15]];

    ClickButton[] baseButtons; ClickButton resetBtn;
    SceneObject[] still, ahead, back;       // each wheel at rest, and turning one way or the other
    SceneObject endStill, endTurns;

    readonly int[] fieldOf = [.. start];    // where each tile lies
    Rails rails;

    protected override void Init()
    {
        (ResetButton, WinAfter, HasWinSound) = (resetBtn, .7, false);
        foreach (var tile in baseButtons) tile.clickSnd = "none";
        var first = baseButtons[0].Home - PlaceOf(start[0]);
        rails = new(baseButtons, [.. Enumerable.Range(0, Side * Side).Select(field => first + PlaceOf(field))], [.. baseButtons.Select(_ => FieldSize / 2)],
            new Sites(lines, start), () => new([.. fieldOf]), () => IsOpen, (tile, _) => Act(fieldOf[tile]));
        Draw(Now);
        Wire();
    }

    Works Clock => (Works)Rules;

    static Vector2 PlaceOf(int field) => new Vector2(field % Side, field / Side) * FieldSize;

    protected override Gesture GestureOf(int field) => baseButtons[Array.IndexOf(fieldOf, field)];

    protected override void Sound(int field) => AudioManager.Main.PlayNewSound("wisk_13_fangkuai", false, null);

    protected override void Draw(Numbers state)
    {
        // One wheel is like the other: the first tile takes the first field that has one.
        foreach (var (tile, field) in Clock.FieldsWith(state, Works.Wheel).Concat(Clock.FieldsWith(state, Works.Plain)).Index()) fieldOf[tile] = field;
        rails.Draw(new([.. fieldOf]));
        Turn(state);
    }

    protected override void Show(Numbers before, int field, Numbers after, Action end)
    {
        int tile = Array.IndexOf(fieldOf, field), to = before.IndexOf(Works.Free);
        var stood = new Numbers([.. fieldOf]);
        fieldOf[tile] = to;
        if (before[field] == Works.Wheel) Turn(tile, isTurning: false);
        rails.Roll(stood, tile, to, () =>
        {
            Turn(after);
            end();
        });
    }

    void Turn(Numbers state)
    {
        var chain = Clock.Chain(state);
        for (int wheel = 0; wheel < still.Length; wheel++) Turn(wheel, chain.Contains(fieldOf[wheel]));
        endTurns.Active = Rules.Solved(state);
        endStill.Active = !endTurns.Active;
    }

    /// <summary>Neighbours turn against each other, half a tooth apart.</summary>
    void Turn(int wheel, bool isTurning)
    {
        bool isBack = (fieldOf[wheel] % Side + fieldOf[wheel] / Side) % 2 == 1;
        still[wheel].Active = !isTurning;
        still[wheel].Rotation = isBack ? HalfTooth : 0;
        ahead[wheel].Active = isTurning && !isBack;
        back[wheel].Active = isTurning && isBack;
    }

    /// <summary>What lies on each field. A move names the field whose tile slides to the free one.</summary>
    sealed class Works(int[] start, int wheels) : IRules<Numbers, int>
    {
        public const int Free = 0, Plain = 1, Wheel = 2;
        const int BesideDrive = Side * (Side - 1), BesideBell = Side - 1;

        public Numbers Start { get; } = new([.. Enumerable.Range(0, Side * Side).Select(field => Array.IndexOf(start, field) is var tile && tile < 0 ? Free : tile < wheels ? Wheel : Plain)]);

        public IEnumerable<int> Moves(Numbers state) => Beside(state.IndexOf(Free));
        public Numbers Apply(Numbers state, int field) => state.With((state.IndexOf(Free), state[field]), (field, Free));
        public bool Solved(Numbers state) => Chain(state) is var chain && chain.Count == wheels && chain.Contains(BesideBell);
        public IEnumerable<int> FieldsWith(Numbers state, int kind) => Enumerable.Range(0, Side * Side).Where(field => state[field] == kind);

        /// <summary>The fields whose wheels turn.</summary>
        public HashSet<int> Chain(Numbers state)
        {
            var turning = new HashSet<int>();
            Reach(BesideDrive);
            return turning;

            void Reach(int field)
            {
                if (state[field] != Wheel || !turning.Add(field)) return;
                foreach (int next in Beside(field)) Reach(next);
            }
        }

        static IEnumerable<int> Beside(int field) => Enumerable.Range(0, Side * Side).Where(other => Math.Abs(other % Side - field % Side) + Math.Abs(other / Side - field / Side) == 1);
    }
}
