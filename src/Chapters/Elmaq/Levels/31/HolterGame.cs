using System.Numerics;
using SkiaSharp;

/// <summary>The curve of a heart: eight points that must all lie on a dotted line. One drag across the screen draws the whole curve. A key or a tap chooses a single point, and the knob next to the screen raises and lowers it.</summary>
/// <param name="target">The right height of each point, in the numbers under the knob.</param>
sealed class HolterGame(RoomPart part, int[] target) : PuzzleGame<Numbers, (int Point, int Height)>(part, new Curve(target))
{
    const int Lowest = 64, Highest = 97, Rest = 75;
    const int Near = 1;                 // a point this close to its height snaps to it
    const int Swift = 3;                // the same for a point that the finger only passes
    const float Half = 48, Thin = 12;   // Half: from a point halfway to the next; Thin: this close sideways, the finger counts as over the point
    const float Rise = 10;              // the distance on the screen for one number
    const double MoveSeconds = .3;

    ClickButton[] numberBtn, points; ClickButton sliderBlock, sheet; SceneObject[] tens, units, marks, fits; Line trace;
    int tarIndex;       // the chosen point
    bool isDrawing;                     // the finger moves from point to point

    protected override void Init()
    {
        HasWinSound = false;        // the heartbeat changes, and ends
        float x = sliderBlock.Home.X;
        sliderBlock.Carry(() => IsOpen, new SKRect(x, HeightOf(Highest), x, HeightOf(Lowest)), drop: LetGo, over: () => Lift(sliderBlock.Position.Y));
        sheet.clickSnd = "none";
        LetDraw(sheet);
        foreach (var (i, point) in points.Index())
        {
            point.clickSnd = "none";
            numberBtn[i + 1].onDown += () => SetTarIndex(i);
            LetDraw(point);
        }
    }

    /// <summary>A point follows the finger up and down. When the finger moves on to the next points, it draws the curve through them.</summary>
    /// <param name="grip">A point, or the screen behind all points.</param>
    void LetDraw(BaseButton grip)
    {
        Vector2 pen = default;
        int passed = Rest;              // how high the finger last was over the first point
        Touch hand = null!;
        hand = new(grip, () => IsOpen, Take, Follow, Drop);

        void Take()
        {
            pen = grip.FingerPlace;
            SetTarIndex(Nearest());
            passed = NumberAt(pen.Y);
        }

        void Follow()
        {
            if (!IsOpen || hand.IsTap) return;
            var before = pen;
            pen = grip.FingerPlace;
            if (!isDrawing && Aside(pen, tarIndex) < Half)
            {
                Lift(pen.Y);
                if (Aside(pen, tarIndex) < Thin) passed = Reading;
                return;
            }
            if (!isDrawing)
            {
                isDrawing = true;
                Pass(tarIndex, passed);
            }
            float from = MathF.Min(before.X, pen.X), to = MathF.Max(before.X, pen.X);
            foreach (var (i, point) in points.Index().Where(point => point.Item.Home.X > from && point.Item.Home.X <= to))
            {
                Pass(i, NumberAt(float.Lerp(before.Y, pen.Y, (point.Home.X - before.X) / (pen.X - before.X))));
            }
        }

        void Drop()
        {
            if (isDrawing && Nearest() is var last && Now[last] != target[last] && Aside(pen, last) < Half / 2) Pass(last, NumberAt(pen.Y));
            LetGo();
        }

        int Nearest() => Enumerable.Range(0, points.Length).MinBy(i => Aside(pen, i));
    }

    float Aside(Vector2 pen, int point) => MathF.Abs(pen.X - points[point].Home.X);

    void Pass(int point, int height)
    {
        if (!IsOpen) return;            // the previous point was the last one
        tarIndex = point;
        Settle(height, Swift);
    }

    void Lift(float y)
    {
        sliderBlock.Position = new(sliderBlock.Home.X, HeightOf(NumberAt(y)));
        Look(Now.With((tarIndex, Reading)));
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
        if (!isDrawing) Settle(Reading, Near);
        isDrawing = false;
    }

    void Settle(int height, int near)
    {
        if (Math.Abs(height - target[tarIndex]) <= near) height = target[tarIndex];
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
        foreach (var (i, point) in points.Index())
        {
            (point.Position, point.Scale) = (new(point.Home.X, heights[i]), Vector2.One);
            fits[i].Active = Math.Abs(NumberAt(heights[i]) - target[i]) <= Near;
        }
        trace.Points = [.. points.Select(point => point.Position)];
        marks.Only(tarIndex);
        tens.Only(reading / 10);
        units.Only(reading % 10);
    }

    protected override void Sound((int Point, int Height) move)
    {
        PlayNewSound(move.Height == target[move.Point] ? "latch" : "ui.click");
    }

    // A dragged point is almost at its place already. A point in a shown solution moves all the way.
    protected override void Show(Numbers before, (int Point, int Height) move, Numbers after, Action end)
    {
        tarIndex = move.Point;
        if (isDrawing)                  // the finger is already at the next point
        {
            Draw(after);
            end();
            return;
        }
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
    public override IEnumerable<Gesture> Way => Rules.Way(Now)!.SelectMany(move => (Gesture[])[numberBtn[move.Point + 1], GestureOf(move)]);

    /// <summary>The state is the height of each point.</summary>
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
