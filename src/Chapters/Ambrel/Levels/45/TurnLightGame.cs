/// <summary>Each switch changes a whole row or column of bulbs. The bulbs must match a little sign, and there are three signs, one after another.</summary>
sealed class TurnLightGame(RoomPart part) : PuzzleGame<(int Sign, int Lit), int>(part, new Switches())
{
    const int Side = 5;
    const double FromBulbToBulb = .06, LookSeconds = .9;

    static readonly string[] openings = ["10111 11111 01001 11110 10111", "11011 10101 01110 10101 11011", "10101 01010 10101 01010 10101"];
    static readonly string[] signs =
    [
        "00110 01110 00111 01111 11001",        // a walker with a hat
        "10001 00000 00100 00000 01110",        // a face
        "01110 10001 10001 10001 01110",        // a pie
    ];

    ClickButton[] xBtnArr;      // the switches of the columns
    ClickButton[] yBtnArr;      // the switches of the rows
    SceneObject[] levlightArr;                  // a lamp for each sign
    SceneObject[][] lightArr;       // the bulbs
    SceneObject[][] tarlightArr;    // the bulbs of the sign

    protected override void Init()
    {
        Solution = [0, 4, 7, 9, 0, 2, 4, 5, 7, 0, 1, 3, 4, 7];
        xBtnArr.WhenPressed(Act);
        yBtnArr.WhenPressed(row => Act(Side + row));
    }

    ClickButton SwitchOf(int move) => move < Side ? xBtnArr[move] : yBtnArr[move - Side];

    protected override Gesture GestureOf(int move) => SwitchOf(move);

    protected override void Sound(int move) => PlayNewSound("sarn_kaiguan");

    protected override (int Sign, int Lit) Again() => (Now.Sign, Read(openings[Now.Sign]));

    protected override void Draw((int Sign, int Lit) state)
    {
        int sign = Math.Min(state.Sign, signs.Length - 1);
        for (int i = 0; i < Side * Side; i++)
        {
            lightArr[i / Side][i % Side].Visible = IsLit(state.Lit, i);
            tarlightArr[i / Side][i % Side].Visible = IsLit(Read(signs[sign]), i);
        }
        foreach (var (i, lamp) in levlightArr.Index()) lamp.Visible = i <= state.Sign;
    }

    void Flip(int move)
    {
        foreach (var lever in SwitchOf(move).Children) lever.Visible = !lever.Visible;
    }

    protected override void DrawSolved()
    {
        if (!Rules.Solved(Now)) // the player has returned to the level, where the levers stand as at first
            foreach (int move in Moves) Flip(move);
        base.DrawSolved();
    }

    protected override void Show((int Sign, int Lit) before, int move, (int Sign, int Lit) after, Action end)
    {
        Flip(move);
        var clock = Clock.instance;
        for (int i = 0; i < Side; i++)
        {
            var bulb = move < Side ? lightArr[i][move] : lightArr[move - Side][i];
            clock.After(this, i * FromBulbToBulb, () => bulb.Visible = !bulb.Visible);
        }
        bool isNext = after.Sign > before.Sign && after.Sign < signs.Length;
        clock.After(this, Side * FromBulbToBulb, () =>
        {
            if (isNext) PlayNewSound("sarn_mofa2");
            clock.After(this, isNext ? LookSeconds : 0, () =>
            {
                Draw(after);
                end();
            });
        });
    }

    static bool IsLit(int lit, int bulb) => (lit >> bulb & 1) == 1;

    static int Read(string rows) => rows.Replace(" ", "").Index().Sum(bulb => bulb.Item == '1' ? 1 << bulb.Index : 0);

    /// <summary>Moves 0 to 4 switch columns, 5 to 9 switch rows.</summary>
    sealed class Switches : Rules<(int Sign, int Lit), int>
    {
        public override (int Sign, int Lit) Start => (0, Read(openings[0]));

        public override IEnumerable<int> Moves((int Sign, int Lit) state) => Enumerable.Range(0, Solved(state) ? 0 : 2 * Side);

        public override (int Sign, int Lit) Apply((int Sign, int Lit) state, int move)
        {
            int lit = state.Lit;
            for (int i = 0; i < Side; i++) lit ^= 1 << (move < Side ? i * Side + move : (move - Side) * Side + i);
            if (lit != Read(signs[state.Sign])) return (state.Sign, lit);
            int next = state.Sign + 1;
            return (next, next < signs.Length ? Read(openings[next]) : lit);
        }

        public override bool Solved((int Sign, int Lit) state) => state.Sign == signs.Length;
        public override IEnumerable<(int Sign, int Lit)> Goals => [(signs.Length, Read(signs[^1]))];
    }
}
