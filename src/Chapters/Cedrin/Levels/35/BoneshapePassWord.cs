/// <summary>Eight stones, each with half a beast, dark until the player presses them. The two halves of a beast stay lit, but only when the game is ready. Before that, the jar just laughs.</summary>
/// <param name="halves">The half on each stone: 0 to 3 the front of a beast, 4 to 7 its hind part.</param>
sealed class BoneshapePassWord(RoomPart part, int[] halves) : PuzzleGame<(int Found, int Chosen), int>(part, new BoneshapePassWord.Pairs(halves))
{
    const int Beasts = 4, None = -1;
    const double LookSeconds = 1;

    ClickButton[] stones; SceneObject[] lights, rings;

    protected override void Init() => stones.WhenPressed(Act);

    protected override Gesture GestureOf(int stone) => stones[stone];

    protected override void Sound(int stone) => PlayNewSound("cedrin_35_tiepian");

    protected override void Draw((int Found, int Chosen) state)
    {
        for (int i = 0; i < lights.Length; i++)
        {
            rings[i].Visible = Has(state.Found, halves[i]);
            lights[i].Visible = rings[i].Visible || state.Chosen == i;
        }
    }

    protected override void Show((int Found, int Chosen) before, int stone, (int Found, int Chosen) after, Action end)
    {
        if (before.Chosen is None || before.Chosen == stone)
        {
            Draw(after);
            end();
            return;
        }
        lights[stone].Visible = true;
        After(LookSeconds, () =>
        {
            if (!IsComplete) Now = after = Start;
            PlayNewSound(after.Found == before.Found ? "cedrin_35_eMo_xiao" : "cedrin_35_eMo_hou");
            Draw(after);
            if (after.Found == before.Found) foreach (int wrong in new[] { before.Chosen, stone }) stones[wrong].Shake();
            end();
        });
    }

    static bool Has(int found, int half) => (found >> half % Beasts & 1) != 0;

    /// <summary>The state: a bit for each complete beast, and the stone that is lit on its own.</summary>
    internal sealed class Pairs(int[] halves) : Rules<(int Found, int Chosen), int>
    {
        public override (int Found, int Chosen) Start => (0, None);
        public override IEnumerable<int> Moves((int Found, int Chosen) state) => Enumerable.Range(0, halves.Length).Where(stone => !Has(state.Found, halves[stone]));
        public override bool Solved((int Found, int Chosen) state) => state.Found == (1 << Beasts) - 1;

        public override (int Found, int Chosen) Apply((int Found, int Chosen) state, int stone) =>
            state.Chosen == None ? (state.Found, stone)
            : state.Chosen != stone && halves[stone] % Beasts == halves[state.Chosen] % Beasts ? (state.Found | 1 << halves[stone] % Beasts, None)
            : (state.Found, None);
    }
}
