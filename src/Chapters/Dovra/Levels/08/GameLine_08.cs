using System.Numerics;

/// <summary>The player pulls hot glass from peg to peg along two lines, each in one go and from either end.
/// The second line starts on the first, at its end or at a peg on its way.
/// If the player lets go too early, comes back to the start or bends anything else, both tubes melt.</summary>
/// <param name="board">The number of the board in the drawing.</param>
/// <param name="lines">The pegs under each line.</param>
sealed class GameLine_08(RoomPart part, int board, params int[][] lines) : PuzzleGame<GameLine_08.Glass, int>(part, new Bends(lines))
{
    const int Side = 4;
    const double MeltSeconds = .55, SwaySeconds = 1;
    const float Sway = 18;

    ClickButton[] pegs;
    Line[][] tubes;             // for each board: the cold glass along its lines
    Line hot;
    SceneObject drop;           // the soft end of the hot glass

    readonly List<int> pulled = [];     // the pegs under the hot glass

    Bends Lines => (Bends)Rules;

    protected override void Init()
    {
        Pace = 1;
        foreach (var (i, peg) in pegs.Index())
        {
            peg.clickSnd = "none";
            peg.onUp += () =>
            {
                if (!IsOn) return;              // both boards share the pegs
                if (pulled.Count > 1) Melt();
                else if (pulled.Contains(i)) ShowSoft(peg);
                else Let();                     // a line is complete
            };
        }
        pegs.PullThrough(Begin, (_, peg) => Bend(peg));
    }

    bool Begin(int peg)
    {
        if (!IsOpen) return false;
        pulled.Clear();
        pulled.Add(peg);
        DrawHot();
        PlayNewSound("fire.light");
        if (Lines.CanBegin(Now, peg)) return true;
        Melt();
        return false;
    }

    /// <summary>Glass runs from each peg to any peg next to it, and over each peg only once.
    /// Nothing tells whether it is right until a line is complete.</summary>
    bool Bend(int peg)
    {
        if (!IsOpen || pulled.Count == 0 || !AreNext(pulled[^1], peg) || Lines.IsCovered(Now, peg)) return false;
        bool isLoop = pulled.Count > 2 && peg == pulled[0];
        if (!isLoop && pulled.Contains(peg)) return false;
        pulled.Add(peg);
        DrawHot();
        PlayNewSound("glass.tap");
        if (Lines.Moves(Now).Where(stroke => Lines.Pegs(stroke).SequenceEqual(pulled)).ToList() is [int whole, ..])
        {
            pulled.RemoveRange(0, pulled.Count - 1);    // a player who keeps pulling starts the next line here
            Act(whole);
            if (Lines.Solved(Now)) Let();
        }
        else if (isLoop || Lines.IsEnd(Now, peg)) Melt();       // hot glass sticks to the end of a tube
        return true;
    }

    static bool AreNext(int one, int other) => Math.Max(Math.Abs(one % Side - other % Side), Math.Abs(one / Side - other / Side)) == 1;

    void Melt()
    {
        var gate = Hold();
        pulled.Clear();
        PlayNewSound("steam");
        Tween.Start(this, MeltSeconds, () => t => Fade(1 - t)).Then(() =>
        {
            Fade(1);
            if (!IsSolved) ResetAll(true);
            gate.Dispose();
        });
    }

    void Fade(float alpha)
    {
        foreach (var tube in tubes[board]) tube.Alpha = alpha;
        hot.Alpha = drop.Alpha = alpha;
    }

    void Let()
    {
        pulled.Clear();
        DrawHot();
    }

    // The player only tapped a peg. The soft glass sways round it, to show that it can be pulled.
    void ShowSoft(ClickButton peg)
    {
        Let();
        drop.Visible = true;
        var middle = peg.Position;
        Tween.Start(drop, SwaySeconds, () => t =>
        {
            float far = Sway * MathF.Sin(t * MathF.PI), angle = t * 4 * MathF.PI;
            drop.Position = middle + far * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }).Then(DrawHot);
    }

    void DrawHot()
    {
        drop.StopTweens();
        hot.Join(pulled.Count > 1 ? pulled.Select(peg => pegs[peg]) : []);
        drop.Visible = pulled.Count > 0;
        if (drop.Visible) drop.Position = pegs[pulled[^1]].Position;
    }

    protected override Gesture GestureOf(int stroke) => pegs.Through([.. Lines.Pegs(stroke)]);

    protected override void Sound(int stroke) => PlayNewSound("glass.clink");

    protected override void Draw(Glass state)
    {
        foreach (var (i, tube) in tubes[board].Index()) tube.Join((state.Done >> i & 1) == 1 ? lines[i].Select(peg => pegs[peg]) : []);
        DrawHot();
    }

    protected override void Unchoose() => pulled.Clear();

    /// <param name="Done">One bit for each tube that is bent.</param>
    /// <param name="Last">The stroke that bent the last tube, or -1.</param>
    public readonly record struct Glass(int Done, int Last);

    /// <summary>Stroke 2i follows line i from its start, stroke 2i + 1 from its end.</summary>
    sealed class Bends(int[][] lines) : Rules<Glass, int>
    {
        public override Glass Start => new(0, -1);

        public IEnumerable<int> Pegs(int stroke) => stroke % 2 == 0 ? lines[stroke / 2] : lines[stroke / 2].Reverse();

        /// <summary>The second tube can start anywhere on the first, except where that one started.</summary>
        public bool CanBegin(Glass glass, int peg) => glass.Last < 0 || Pegs(glass.Last).Skip(1).Contains(peg);

        /// <summary>True if the last tube runs over this peg. Its two ends are free.</summary>
        public bool IsCovered(Glass glass, int peg) => glass.Last >= 0 && !IsEnd(glass, peg) && Pegs(glass.Last).Contains(peg);

        public bool IsEnd(Glass glass, int peg) => glass.Last >= 0 && (peg == Pegs(glass.Last).First() || peg == Pegs(glass.Last).Last());

        public override IEnumerable<int> Moves(Glass glass) =>
            Enumerable.Range(0, lines.Length * 2).Where(stroke => (glass.Done >> stroke / 2 & 1) == 0 && CanBegin(glass, Pegs(stroke).First()));

        public override Glass Apply(Glass glass, int stroke) => new(glass.Done | 1 << stroke / 2, stroke);
        public override bool Solved(Glass glass) => glass.Done == (1 << lines.Length) - 1;
    }
}
