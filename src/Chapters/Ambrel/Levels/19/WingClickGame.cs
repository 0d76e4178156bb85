using System.Numerics;

/// <summary>Six spots on a butterfly's wings. She looks at the one to press next. After a wrong press, all of them jump out again.</summary>
sealed class WingClickGame(RoomPart part) : PuzzleGame<int, int>(part, new Glances(glances[QVTool.Random.Range(0, glances.Length)]))
{
    static readonly int[][] glances = [[4, 0, 2, 5, 1, 3], [1, 5, 3, 0, 4, 2], [3, 2, 4, 1, 0, 5], [5, 1, 0, 3, 2, 4], [2, 4, 5, 0, 3, 1]];

    const double LookSeconds = .45, WrongSeconds = 1;
    const float Roll = 14;                  // how far her eyes can turn

    ClickButton[] gameButt; SceneObject[] shines; SceneObject pupils;

    protected override void Init() => gameButt.WhenPressed(Act);

    protected override Gesture GestureOf(int spot) => gameButt[spot];

    protected override void Sound(int spot) => PlayNewSound("tnf_sink");

    protected override void Draw(int pressed)
    {
        for (int i = 0; i < shines.Length; i++) shines[i].Visible = IsPressed(i, pressed);
        pupils.Position = Glance(pressed);
    }

    protected override void Show(int before, int spot, int after, Action end)
    {
        shines[spot].Visible = true;
        if (after > before)
        {
            pupils.MoveTo(Glance(after), LookSeconds).Then(end);
            return;
        }
        After(WrongSeconds, () =>
        {
            PlayNewSound("tnf_errorGemstone");
            Draw(after);
            foreach (var button in gameButt) button.Shake();
            end();
        });
    }

    bool IsPressed(int spot, int pressed) => Array.IndexOf(((Glances)Rules).Order, spot) < pressed;

    /// <summary>Where her eyes are: turned to the next spot, or straight ahead before and after the game.</summary>
    Vector2 Glance(int pressed)
    {
        if (!IsOn || pressed == gameButt.Length) return pupils.Home;
        var next = gameButt[((Glances)Rules).Order[pressed]];
        return pupils.Home + Roll * Vector2.Normalize(next.Home - pupils.Home);
    }

    /// <summary>How many spots have been pressed in the right order.</summary>
    sealed class Glances(int[] order) : Rules<int, int>
    {
        public int[] Order => order;
        public override int Start => 0;
        public override IEnumerable<int> Moves(int pressed) => order.Skip(pressed);
        public override int Apply(int pressed, int spot) => spot == order[pressed] ? pressed + 1 : 0;
        public override bool Solved(int pressed) => pressed == order.Length;
    }
}
