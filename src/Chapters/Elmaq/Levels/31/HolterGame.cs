using System.Numerics;
using SkiaSharp;

/// <summary>The curve of a heart: eight points that must all lie on a dotted line, or very near.
/// A key or a tap chooses a point, and the knob next to the screen raises and lowers it.</summary>
/// <param name="target">The right height of each point, in the numbers under the knob.</param>
sealed class HolterGame(RoomPart part, int[] target) : PuzzleGame<Numbers, (int Point, int Height)>(part, new Curve(target))
{
    const int Lowest = 64, Highest = 97, Rest = 75;
    const int Near = 1;                 // a point may be this far from its right height
    const float Rise = 10;              // the distance on the screen for one number
    const double MoveSeconds = .3;

    ClickButton[] numberBtn, points; ClickButton sliderBlock; SceneObject[] tens, units, marks; Line trace;
    int tarIndex;       // the chosen point

    protected override void Init()
    {
        HasWinSound = false;        // the heartbeat changes, and ends
        LetLift(sliderBlock);
        foreach (var (i, point) in points.Index())
        {
            point.clickSnd = "none";
            numberBtn[i + 1].onDown += () => SetTarIndex(i);
            point.onDown += () => SetTarIndex(i);
            LetLift(point);
        }
    }

    /// <summary>The player can drag the knob up and down, or the chosen point itself.</summary>
    void LetLift(BaseButton grip)
    {
        float x = grip.Home.X;
        grip.Carry(() => IsOpen, new SKRect(x, HeightOf(Highest), x, HeightOf(Lowest)), drop: LetGo, over: () =>
        {
            sliderBlock.Position = new(sliderBlock.Home.X, grip.Position.Y);
            Look(Now.With((tarIndex, Reading)));
        });
    }

    /// <summary>The position of a number on the screen, and on the scale next to it.</summary>
    float HeightOf(int number) => sliderBlock.Home.Y - (number - Rest) * Rise;

    int NumberAt(float y) => Math.Clamp(Rest + (int)MathF.Round((sliderBlock.Home.Y - y) / Rise), Lowest, Highest);

    int Reading => NumberAt(sliderBlock.Position.Y);

    void SetTarIndex(int point)
    {
        if (!IsOpen) return;
        tarIndex = point;
        Draw(Now);
    }

    void LetGo()
    {
        if (Reading == Now[tarIndex]) Draw(Now); else Act((tarIndex, Reading));
    }

    protected override void Begin()
    {
        tarIndex = 0;
        Draw(Now);
    }

    protected override void Unchoose() => tarIndex = 0;

    protected override void Draw(Numbers state)
    {
        sliderBlock.StopTweens();
        (sliderBlock.Position, sliderBlock.Scale) = (new(sliderBlock.Home.X, HeightOf(state[tarIndex])), Vector2.One);
        Look(state);
    }

    protected override void Look(Numbers state) => Look([.. state.Select(HeightOf)], state[tarIndex]);

    void Look(float[] heights, int reading)
    {
        foreach (var (i, point) in points.Index()) (point.Position, point.Scale) = (new(point.Home.X, heights[i]), Vector2.One);
        trace.Points = [.. points.Select(point => point.Position)];
        marks.Only(tarIndex);
        tens.Only(reading / 10);
        units.Only(reading % 10);
    }

    protected override void Sound((int Point, int Height) move) => PlayNewSound("ui.click");

    // A dragged point is almost at its place already. A point in a shown solution moves all the way.
    protected override void Show(Numbers before, (int Point, int Height) move, Numbers after, Action end)
    {
        tarIndex = move.Point;
        float[] heights = [.. before.Select(HeightOf)];
        float from = points[tarIndex].Position.Y, to = HeightOf(move.Height);
        Tween.Start(points[tarIndex], MoveSeconds, () => t =>
        {
            heights[tarIndex] = from + (to - from) * t;
            sliderBlock.Position = new(sliderBlock.Home.X, heights[tarIndex]);
            Look(heights, move.Height);
        }).Then(() =>
        {
            Draw(after);
            end();
        });
    }

    protected override Gesture GestureOf((int Point, int Height) move)
    {
        return new(sliderBlock, Pulled());

        IEnumerable<Vector2> Pulled()
        {
            yield return Finger.instance.Position + sliderBlock.OnScreenAt(new(sliderBlock.Home.X, HeightOf(move.Height))) - sliderBlock.OnScreen;
        }
    }

    /// <summary>Presses the key of each point, then moves the knob.</summary>
    public override IEnumerable<Gesture> SolvingGestures =>
        Rules.SolutionFrom(Now)!.SelectMany(move => (Gesture[])[numberBtn[move.Point + 1], GestureOf(move)]);

    /// <summary>The state is the height of each point.</summary>
    sealed class Curve(int[] target) : Rules<Numbers, (int Point, int Height)>
    {
        public override Numbers Start { get; } = new([.. target.Select(_ => Rest)]);

        public override IEnumerable<(int Point, int Height)> Moves(Numbers state) =>
            from point in Enumerable.Range(0, state.Count)
            from height in Enumerable.Range(Lowest, Highest - Lowest + 1)
            where height != state[point]
            select (point, height);

        public override Numbers Apply(Numbers state, (int Point, int Height) move) => state.With((move.Point, move.Height));
        public override bool Solved(Numbers state) => state.Index().All(point => IsNear(point.Index, point.Item));
        public override List<(int Point, int Height)> SolutionFrom(Numbers from) => [.. target.Index().Where(goal => !IsNear(goal.Index, from[goal.Index]))];

        bool IsNear(int point, int height) => Math.Abs(height - target[point]) <= Near;
    }
}
