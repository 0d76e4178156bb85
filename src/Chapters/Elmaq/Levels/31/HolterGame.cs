using System.Numerics;
using SkiaSharp;

/// <summary>The curve of a heart, eight points on a line. A key or a tap chooses a point, the knob beside the screen lifts and lowers it, until all lie on the line behind them.</summary>
/// <param name="target">How high each point belongs, as the numbers under the knob say it.</param>
sealed class HolterGame(RoomPart part, int[] target) : PuzzleGame<Numbers, (int Point, int Height)>(part, new Curve(target))
{
    const int Lowest = 64, Highest = 97, Rest = 75;
    const int Near = 1;                 // a point that nearly fits settles
    const float Rise = 10;              // on the screen, for each number
    const double MoveSeconds = .3;

    ClickButton[] numberBtn, points; ClickButton sliderBlock; SceneObject[] tens, units, marks; Line trace;
    int tarIndex;

    protected override void Init()
    {
        HasWinSound = false;        // its music changes, and ends
        Lift(sliderBlock);
        foreach (var (i, point) in points.Index())
        {
            point.clickSnd = "none";
            numberBtn[i + 1].onDown += () => SetTarIndex(i);
            point.onDown += () => SetTarIndex(i);
            Lift(point);
        }
    }

    /// <summary>The knob can be pulled up and down, or the point itself: both are at one height.</summary>
    void Lift(BaseButton grip)
    {
        float x = grip.Home.X;
        grip.Carry(() => IsOpen, new SKRect(x, HeightOf(Highest), x, HeightOf(Lowest)), drop: LetGo, over: () =>
        {
            sliderBlock.Position = new(sliderBlock.Home.X, grip.Position.Y);
            Look(Now.With((tarIndex, Reading)));
        });
    }

    /// <summary>Where a number is on the screen, and beside it.</summary>
    float HeightOf(int number) => sliderBlock.Home.Y - (number - Rest) * Rise;

    int Reading => Rest + (int)MathF.Round((sliderBlock.Home.Y - sliderBlock.Position.Y) / Rise);

    void SetTarIndex(int point)
    {
        if (!IsOpen) return;
        tarIndex = point;
        Draw(Now);
    }

    void LetGo()
    {
        int height = Math.Abs(Reading - target[tarIndex]) <= Near ? target[tarIndex] : Reading;
        if (height == Now[tarIndex]) Draw(Now); else Act((tarIndex, height));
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

    protected override void Sound((int Point, int Height) move)
    {
        PlayNewSound(move.Height == target[move.Point] ? "latch" : "ui.click");
    }

    // The finger has brought it there but for the last bit; a shown solution brings it all the way.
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
            yield return Finger.instance.Position + sliderBlock.Seen(new(sliderBlock.Home.X, HeightOf(move.Height))) - sliderBlock.OnScreen;
        }
    }

    /// <summary>First the key of a point, then the knob.</summary>
    public override IEnumerable<Gesture> Way => Rules.Way(Now)!.SelectMany(move => (Gesture[])[numberBtn[move.Point + 1], GestureOf(move)]);

    /// <summary>Its state is the height of each point.</summary>
    sealed class Curve(int[] target) : IRules<Numbers, (int Point, int Height)>
    {
        public Numbers Start { get; } = new([.. target.Select(_ => Rest)]);

        public IEnumerable<(int Point, int Height)> Moves(Numbers state) =>
            from point in Enumerable.Range(0, state.Count)
            from height in Enumerable.Range(Lowest, Highest - Lowest + 1)
            where height != state[point]
            select (point, height);

        public Numbers Apply(Numbers state, (int Point, int Height) move) => state.With((move.Point, move.Height));
        public bool Solved(Numbers state) => state.AreAt(target);
        public List<(int Point, int Height)> Way(Numbers from) => [.. target.Index().Where(goal => from[goal.Index] != goal.Item)];
    }
}
