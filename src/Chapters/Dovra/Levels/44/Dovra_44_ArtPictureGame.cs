using System.Numerics;

/// <summary>A picture with several fields, as many paints, and one brush. The player presses a paint and then the fields to fill.
/// Only the last paint of a field counts.</summary>
/// <param name="winColorIndex">The right paint for each field.</param>
sealed class Dovra_44_ArtPictureGame(RoomPart part, int[] winColorIndex) : PuzzleGame<Numbers, int>(part, new Dovra_44_ArtPictureGame.Painting(winColorIndex))
{
    const double ReachSeconds = .4, DipSeconds = .25, PaintSeconds = 1.4;
    const int Strokes = 4;
    const float StrokeWidth = 46, StrokeHeight = 40;

    ClickButton[] colorBoardBtns;       // the paints
    ClickButton[] pictureBtns;          // the fields
    SceneObject[][] pictureColorSP;     // each field in each paint
    SceneObject selectColor;            // the brush
    SceneObject[] penColor;             // the paint on the brush's tip

    int Paints => colorBoardBtns.Length;

    protected override void Init()
    {
        Pace = .1;
        colorBoardBtns.WhenPressed(Act);
        pictureBtns.WhenPressed(field => Act(Paints + field));
    }

    protected override Gesture GestureOf(int move) => move < Paints ? colorBoardBtns[move] : pictureBtns[move - Paints];

    protected override void Sound(int move) { } // the sound plays when the brush arrives

    protected override void Draw(Numbers state)
    {
        selectColor.StopTweens();
        selectColor.Visible = IsOn;
        selectColor.Position = selectColor.Home;
        Look(state);
    }

    protected override void Look(Numbers state)
    {
        for (int paint = 0; paint < Paints; paint++)
        {
            penColor[paint].Visible = state[^1] == paint;
            foreach (var (field, paints) in pictureColorSP.Index()) (paints[paint].Visible, paints[paint].Alpha) = (state[field] == paint, 1);
        }
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end) => Routine.Start(this, async routine =>
    {
        var place = GestureOf(move).Button.Home;
        await routine.End(selectColor.MoveTo(place, ReachSeconds));
        PlayNewSound(move < Paints ? "pvr_huabizhanyanse" : "pvr_tuyanse");
        if (move < Paints) await routine.Seconds(DipSeconds);
        Look(after);
        if (move >= Paints)
        {
            var wet = pictureColorSP[move - Paints][after[^1]];
            await routine.End(Tween.Start(selectColor, PaintSeconds, () => t =>
            {
                wet.Alpha = t;
                selectColor.Position = place + new Vector2(MathF.Sin(t * Strokes * MathF.Tau) * StrokeWidth, (t - .5f) * StrokeHeight);
            }));
        }
        await routine.End(selectColor.MoveTo(selectColor.Home, ReachSeconds));
        end();
    });

    /// <summary>A state holds the paint of each field, then the paint on the brush, or -1 for none.</summary>
    public sealed class Painting(int[] goal) : Rules<Numbers, int>
    {
        const int None = -1;

        public override Numbers Start { get; } = new([.. Enumerable.Repeat(None, goal.Length + 1)]);

        /// <summary>Without paint on the brush, the player can't press any field.</summary>
        public override IEnumerable<int> Moves(Numbers state) => Enumerable.Range(0, state[^1] == None ? goal.Length : 2 * goal.Length);

        public override Numbers Apply(Numbers state, int move) =>
            move < goal.Length ? state.With((goal.Length, move)) : state.With((move - goal.Length, state[^1]));

        public override bool Solved(Numbers state) => state.Take(goal.Length).SequenceEqual(goal);

        public override List<int>? SolutionFrom(Numbers from)
        {
            var way = new List<int>();
            int brush = from[^1];
            for (int field = 0; field < goal.Length; field++)
            {
                if (from[field] == goal[field]) continue;
                if (brush != goal[field]) way.Add(brush = goal[field]);
                way.Add(goal.Length + field);
            }
            return way;
        }
    }
}
