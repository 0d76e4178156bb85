/// <summary>Brass arms in a fuse box. Current runs to whatever an arm points at, and a tap turns an arm by a quarter.
/// The game is won when the current runs through all arms, and the last one passes it to the two lamps.</summary>
/// <param name="links">For each arm, the ones that it reaches when it points left, down, right and up, or -1.</param>
/// <param name="start">The number of quarter turns of each arm at first.</param>
/// <param name="goal">The number of quarter turns of each arm in one solution. Others count as well.</param>
/// <param name="columns">The column of each arm. There is a lamp under each column.</param>
sealed class ElectricBoxGame(RoomPart part, int[] links, int[] start, int[] goal, int[] columns)
    : PuzzleGame<Numbers, int>(part, new Circuit(links, start, goal))
{
    const double TurnSeconds = .2;

    ClickButton[] baseButtons; SceneObject selectLight; SceneObject[] glows, showLights, winLights; Anim lightning;

    protected override void Init()
    {
        (Pace, WinAfter) = (.25, 1.2);
        selectLight.Visible = false;
        LetTurn(baseButtons, Act, _ => -90);
    }

    protected override Gesture GestureOf(int arm) => baseButtons[arm];

    protected override void Sound(int arm) => PlayNewSound("wisk_39_xuanzhuan");

    protected override void Draw(Numbers state)
    {
        for (int i = 0; i < baseButtons.Length; i++) baseButtons[i].Rotation = state[i] * -90;
        Light(state);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var (arm, way) = Counters.Read(move);
        selectLight.Visible = IsOn;
        selectLight.Position = baseButtons[arm].Home;
        baseButtons[arm].TurnBy(-90 * way, TurnSeconds).Then(() =>
        {
            Draw(after);
            var circuit = (Circuit)Rules;
            if (circuit.Lit(after).Count > circuit.Lit(before).Count) PlayNewSound("wisk_39_dianchi");
            if (Rules.Solved(after))
            {
                selectLight.Visible = false;
                PlayNewSound("wisk_39_shandian");
                lightning.Play(from: 0);
            }
            end();
        });
    }

    void Light(Numbers state)
    {
        var lit = ((Circuit)Rules).Lit(state);
        for (int i = 0; i < glows.Length; i++) glows[i].Visible = lit.Contains(i);
        for (int column = 0; column < showLights.Length; column++) showLights[column].Visible = IsLit(column);
        foreach (var lamp in winLights) lamp.Visible = Rules.Solved(state);

        bool IsLit(int column) => columns.Index().All(arm => arm.Item != column || lit.Contains(arm.Index));
    }

    /// <summary>The state is the number of quarter turns of each arm.</summary>
    sealed class Circuit(int[] links, int[] start, int[] goal) : Rules<Numbers, int>
    {
        const int Sides = 4, Last = 24;

        public override Numbers Start { get; } = new(start);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, start.Length);

        public override bool Can(Numbers state, int move) => true;

        public override Numbers Apply(Numbers state, int move)
        {
            var (arm, way) = Counters.Read(move);
            return state.With((arm, (state[arm] + way + Sides) % Sides));
        }

        public override bool Solved(Numbers state) => state[Last] == 0 && Lit(state).Count == start.Length;

        /// <summary>The arms that have current, in the order in which it runs through them.</summary>
        public List<int> Lit(Numbers state)
        {
            var lit = new List<int>();
            for (int arm = 0; arm >= 0 && !lit.Contains(arm); arm = links[arm * Sides + state[arm]]) lit.Add(arm);
            return lit;
        }

        /// <summary>The solution follows the current, starting at the plug.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            return [.. Lit(new(goal)).SelectMany(arm => Enumerable.Repeat(arm, TurnsOf(arm)))];

            int TurnsOf(int arm) => (goal[arm] - from[arm] + Sides) % Sides;
        }
    }
}
