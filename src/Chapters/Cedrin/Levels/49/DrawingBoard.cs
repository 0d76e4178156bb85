using System.Numerics;

/// <summary>A portrait in seven parts. A tap on a pot dips the brush, and taps on the parts paint them. The player can paint over any part.</summary>
/// <param name="right">The right pot for each part.</param>
sealed class DrawingBoard(RoomPart part, int[] right) : PuzzleGame<Numbers, int>(part, new DrawingBoard.Painting(right))
{
    const double FetchSeconds = .5, PaintSeconds = 1.6;
    const int Strokes = 5;

    // How far the brush moves to each side of a part's middle, and up and down.
    static readonly Vector2[] reach = [new(50, 24), new(68, 20), new(73, 73), new(40, 65), new(154, 16), new(65, 28), new(81, 15)];

    ClickButton[] paletteColor, canvasColorClick; SceneObject[][] canvasColors; SceneObject[] penClosor; SceneObject pen;

    protected override void Init()
    {
        Pace = .1;
        paletteColor.WhenPressed(Act);
        canvasColorClick.WhenPressed(region => Act(Painting.Pots + region));
    }

    protected override Gesture GestureOf(int move) => move < Painting.Pots ? paletteColor[move] : canvasColorClick[move - Painting.Pots];

    /// <summary>The brush is dry.</summary>
    protected override void Refuse(int move)
    {
        PlayNewSound("ui.no");
        pen.Shake();
    }

    protected override void Sound(int move)
    {
        if (move >= Painting.Pots) PlayNewSound("tnf_tuya");
    }

    /// <summary>The solved portrait, with a clean brush.</summary>
    protected override Numbers SolvedState => base.SolvedState.With((0, -1));

    protected override void Draw(Numbers state)
    {
        pen.StopTweens();
        pen.Position = pen.Home;
        penClosor.Only(state[0]);
        for (int region = 0; region < canvasColors.Length; region++)
        {
            canvasColors[region].Only(state[1 + region]);
            foreach (var colour in canvasColors[region]) colour.Alpha = 1;
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var target = pen.PositionAt(GestureOf(move).Button.Middle);
        if (move < Painting.Pots)
        {
            pen.MoveTo(target - new Vector2(0, 40), FetchSeconds).Then(() =>
            {
                PlayNewSound("drop");
                penClosor.Only(after[0]);
                pen.MoveTo(pen.Home, FetchSeconds);
                end();
            });
            return;
        }
        int region = move - Painting.Pots;
        var colour = canvasColors[region][after[0]];
        colour.Alpha = 0;
        colour.Visible = true;
        Tween.Start(pen, PaintSeconds, () => t =>
        {
            pen.Position = target + reach[region] * new Vector2(MathF.Sin(t * Strokes * MathF.Tau), 2 * t - 1);
            colour.Alpha = t;
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    /// <summary>The state holds the paint on the brush, then the paint on each part. -1 is none.</summary>
    sealed class Painting(int[] right) : Rules<Numbers, int>
    {
        public const int Pots = 6;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(-1, 1 + right.Length)]);

        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state[0] < 0 ? Pots : Pots + right.Length);
        public override Numbers Apply(Numbers state, int move) => move < Pots ? state.With((0, move)) : state.With((1 + move - Pots, state[0]));
        public override bool Solved(Numbers state) => state.Skip(1).SequenceEqual(right);

        /// <summary>Fetches each colour only once.</summary>
        public override List<int> SolutionFrom(Numbers from)
        {
            var wrong = Enumerable.Range(0, right.Length).Where(region => from[1 + region] != right[region]);
            return [.. wrong.GroupBy(region => right[region]).SelectMany(regions => regions.Select(region => Pots + region).Prepend(regions.Key))];
        }
    }
}
