using System.Numerics;

/// <summary>Rows of drawings on a blackboard. Each row has one ring, and the chalk draws it around the drawing that was tapped last.</summary>
sealed class ChalkRings : Lock
{
    const double WaySeconds = .3, RingSeconds = .5;
    static readonly Vector2 ringSize = new(90, 51);

    readonly ClickButton[] drawings;
    readonly Anim[] rings;
    readonly SceneObject chalk;

    /// <param name="drawings">The drawings, row by row. All rows have the same length.</param>
    /// <param name="rings">One ring for each row. Its clip draws it.</param>
    /// <param name="answer">The drawing in each row that needs the ring.</param>
    public ChalkRings(RoomPart part, ClickButton[] drawings, Anim[] rings, SceneObject chalk, int[] answer)
        : base(part, [.. answer.Select(_ => -1)], answer, clue: null)
    {
        (this.drawings, this.rings, this.chalk) = (drawings, rings, chalk);
        foreach (var (i, drawing) in drawings.Index())
        {
            drawing.clickSnd = "none";
            drawing.onDown += () => Ring(i);
        }
        Draw();
    }

    protected override IEnumerable<Gesture> GesturesFor(int[] answer) => answer.Except(Now).Select(drawing => (Gesture)drawings[drawing]);

    void Ring(int drawing)
    {
        int row = drawing / (drawings.Length / rings.Length);
        if (IsSolved || Now[row] == drawing) return;
        Now[row] = drawing;
        var middle = drawings[drawing].Position;
        Turn(end =>
        {
            rings[row].Visible = false;
            chalk.MoveTo(OnRing(0), WaySeconds).Then(() =>
            {
                Play("kdb_03_fenbi");
                (rings[row].Position, rings[row].Visible) = (middle, true);
                Tween.Start(chalk, RingSeconds, () => DrawRing).Ease(Ease.Linear).Then(() => chalk.MoveTo(chalk.Home, WaySeconds).Then(end));
            });
        });

        void DrawRing(float part) => (chalk.Position, rings[row].Time) = (OnRing(part), part);

        Vector2 OnRing(float part)
        {
            var (y, x) = MathF.SinCos((part - .25f) * MathF.Tau);
            return middle + ringSize * new Vector2(x, y);
        }
    }

    protected override void Draw()
    {
        chalk.Position = chalk.Home;
        foreach (var (row, ring) in rings.Index())
        {
            ring.Visible = Now[row] >= 0;
            ring.Pose(1);
            if (ring.Visible) ring.Position = drawings[Now[row]].Position;
        }
    }
}
