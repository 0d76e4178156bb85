using System.Numerics;

/// <summary>A burning glass. Two rings of twenty marks set the width and the height of its spot of sunlight.
/// When the pale discs of both rings are at the top, the spot is a bright point.</summary>
sealed class baoshiGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new baoshiGame.Glass())
{
    const int Back = 0, On = 1;         // moves that turn the chosen ring one way or the other
    const int Other = 2;                // the move that chooses the other ring
    const int Width = 0, Height = 1;    // indexes of a state: how far each ring is turned
    const int Chosen = 2;               // index of a state: which ring is chosen
    const int Marks = 20;
    const float Narrowest = .07f;
    const double TurnSeconds = .4;

    ClickButton leftBtn, rightBtn, midBtn; SceneObject xuanzhuan, suofang, dianSprite, dengSprite; SceneObject[] panzi, chosen;

    protected override void Init() => new[] { leftBtn, rightBtn, midBtn }.WhenPressed(Act);

    /// <summary>Keeps the chosen ring.</summary>
    protected override Numbers Again() => Start.With((Chosen, Now[Chosen]));

    protected override Gesture GestureOf(int move) => move switch { Back => leftBtn, On => rightBtn, _ => midBtn };

    protected override void Sound(int move) => PlayNewSound(move == Other ? "switch" : "wood.turn");

    protected override void Draw(Numbers state) => Look(state[Width], state[Height], state[Chosen]);

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        int[] step = [0, 0, after[Chosen] - before[Chosen]];
        if (move != Other) step[before[Chosen]] = Glass.StepOf(move);
        Tween.Start(this, TurnSeconds, () => t => Look(before[Width] + step[0] * t, before[Height] + step[1] * t, before[Chosen] + step[2] * t)).Then(end);
    }

    void Look(float width, float height, float axis)
    {
        panzi[0].Rotation = width * 360 / Marks;
        panzi[1].Rotation = height * 360 / Marks;
        xuanzhuan.Rotation = axis * 90;
        for (int ring = 0; ring < chosen.Length; ring++) chosen[ring].Visible = MathF.Round(axis) == ring && !IsSolved;
        var (x, y) = (Gathered(width), Gathered(height));
        suofang.Scale = new Vector2(1 - (1 - Narrowest) * x, 1 - (1 - Narrowest) * y);
        dianSprite.Alpha = x * y * x * y;
        dengSprite.Alpha = (x + y) / 2;
    }

    /// <summary>1 when the pale disc is at the top, 0 when it is at the bottom.</summary>
    static float Gathered(float value) => 1 - MathF.Abs((value % Marks + Marks) % Marks - Marks / 2) / (Marks / 2);

    sealed class Glass : Rules<Numbers, int>
    {
        public override Numbers Start { get; } = new(0, 0, 0);

        public static int StepOf(int move) => move == Back ? -3 : 4;

        public override IEnumerable<int> Moves(Numbers state) => [Back, On, Other];

        public override Numbers Apply(Numbers state, int move) =>
            move == Other ? state.With((Chosen, 1 - state[Chosen])) : state.With((state[Chosen], (state[state[Chosen]] + StepOf(move) + Marks) % Marks));

        public override bool Solved(Numbers state) => state[Width] == Marks / 2 && state[Height] == Marks / 2;
    }
}
