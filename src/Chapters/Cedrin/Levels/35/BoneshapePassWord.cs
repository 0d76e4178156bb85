/// <summary>Eight stones, each with half a beast, dark until the player presses them. The two halves of a beast always count, and the lid rumbles.
/// But they stay lit only once the player has seen the beasts in the book. Before that, the jar laughs, and they go dark again.</summary>
/// <param name="halves">The half on each stone: 0 to 3 the front of a beast, 4 to 7 its hind part.</param>
sealed class BoneshapePassWord(RoomPart part, int[] halves) : PuzzleGame<(int Found, int Chosen), int>(part, new BoneshapePassWord.Pairs(halves))
{
    const int Beasts = 4, None = -1;
    const double LookSeconds = 1;

    ClickButton[] stones; SceneObject[] lights, rings; Anim aniRumble;

    bool StayLit => IsSolved || ((ISolvable)this).IsTold;

    protected override void Init() => stones.WhenPressed(Act);

    protected override Gesture GestureOf(int stone) => stones[stone];

    protected override void Sound(int stone) => PlayNewSound("cedrin_35_tiepian");

    protected override void Judge()
    {
        base.Judge();
        if (!IsMoving) Draw(Now); // the player may have read the book since
    }

    protected override void Draw((int Found, int Chosen) state)
    {
        for (int i = 0; i < lights.Length; i++)
        {
            rings[i].Visible = StayLit && Has(state.Found, halves[i]);
            lights[i].Visible = rings[i].Visible || state.Chosen == i;
        }
    }

    protected override void Show((int Found, int Chosen) before, int stone, (int Found, int Chosen) after, Action end)
    {
        if (rings[stone].Visible) Now = after = before; // its beast is complete
        if (after == before || before.Chosen is None || before.Chosen == stone)
        {
            Rest();
            return;
        }
        lights[stone].Visible = true;
        After(LookSeconds, () =>
        {
            bool isRight = AreOne(halves, before.Chosen, stone);
            PlayNewSound(isRight && StayLit ? "cedrin_35_eMo_hou" : "cedrin_35_eMo_xiao");
            if (isRight) aniRumble.Play();
            else foreach (int wrong in new[] { before.Chosen, stone }) stones[wrong].Shake();
            if (isRight && !StayLit) After(LookSeconds, Rest);
            else Rest();
        });

        void Rest()
        {
            Draw(after);
            end();
        }
    }

    static bool Has(int found, int half) => (found >> half % Beasts & 1) != 0;

    static bool AreOne(int[] halves, int stone, int other) => stone != other && halves[stone] % Beasts == halves[other] % Beasts;

    /// <summary>The state: a bit for each complete beast, and the stone that is lit on its own.
    /// The stones of a complete beast may be dark, and can then be pressed again.</summary>
    internal sealed class Pairs(int[] halves) : Rules<(int Found, int Chosen), int>
    {
        public override (int Found, int Chosen) Start => (0, None);
        public override IEnumerable<int> Moves((int Found, int Chosen) state) => Enumerable.Range(0, halves.Length);
        public override bool Solved((int Found, int Chosen) state) => state.Found == (1 << Beasts) - 1;

        public override (int Found, int Chosen) Apply((int Found, int Chosen) state, int stone) =>
            state.Chosen == None ? (state.Found, stone)
            : AreOne(halves, state.Chosen, stone) ? (state.Found | 1 << halves[stone] % Beasts, None)
            : (state.Found, None);
    }
}
