/// <summary>Seven boats and a winding canal. Each press sends one boat off, and all boats ahead of it sail on to their next mooring.
/// The order must be right, either as they leave or as they lie in the end.</summary>
/// <param name="order">The boats in the order of departure.</param>
sealed class Lev10LetterGame(RoomPart part, int[] order) : PuzzleGame<Numbers, int>(part, new Departures(order))
{
    const double SailSeconds = .8, WaitSeconds = .2, HomeSeconds = .5;

    ClickButton[] btnArr;       // the flags
    SceneObject[] lights;       // the lights around pressed flags
    SceneObject[] moveArr;      // the boats
    SceneObject[] ways;     // the way to each mooring from the one before; the first starts where the basin meets the canal

    protected override void Init()
    {
        HasWinSound = false;        // the sound of the board sliding away is enough
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int boat) => btnArr[boat];

    public override IEnumerable<Gesture> SolvingGestures =>
        Rules.SolutionFrom(Now) is { } rest ? rest.Select(GestureOf) : Moves.Select(GestureOf).Prepend(ResetButton!);

    protected override void Sound(int boat)
    {
        PlayNewSound("sarn_10anniu");
        PlayNewSound("boats.sail");
    }

    protected override void Draw(Numbers sent)
    {
        foreach (var (boat, picture) in moveArr.Index())
        {
            int at = sent.IndexOf(boat);
            picture.Position = at < 0 ? picture.Home : ways[sent.Count - 1 - at].WayAsDrawn()[^1];
            lights[boat].Visible = at >= 0;
        }
    }

    protected override void Show(Numbers before, int boat, Numbers after, Action end)
    {
        lights[boat].Visible = true;
        foreach (var (at, other) in after.Index()) moveArr[other].MoveAlong([moveArr[other].Position, .. ways[after.Count - 1 - at].WayAsDrawn()], SailSeconds);
        After(SailSeconds, () =>
        {
            if (after.Count < order.Length || Rules.Solved(after)) end();
            else After(WaitSeconds, () => ComeHome(end));
        });
    }

    void ComeHome(Action end)
    {
        PlayNewSound("ui.no");
        foreach (var picture in moveArr) picture.MoveTo(picture.Home, HomeSeconds);
        After(HomeSeconds, () =>
        {
            ResetAll(true);
            end();
        });
    }

    /// <summary>A state lists the boats that have left, in order.</summary>
    sealed class Departures(int[] order) : Rules<Numbers, int>
    {
        // For each mooring, from left to right, the departure that ends there.
        // Boats that lie there in the right order count, too: that player has also read the flags correctly.
        static readonly int[] row = [6, 3, 4, 5, 1, 2, 0];

        public override Numbers Start { get; } = new();

        public override IEnumerable<int> Moves(Numbers sent) => Enumerable.Range(0, order.Length).Except(sent);
        public override Numbers Apply(Numbers sent, int boat) => new([.. sent, boat]);

        /// <summary>The remaining boats in order, or null if a boat has left out of turn.</summary>
        public override List<int>? SolutionFrom(Numbers sent) => order.Take(sent.Count).SequenceEqual(sent) ? [.. order.Skip(sent.Count)] : null;

        public override bool Solved(Numbers sent)
        {
            if (sent.Count < order.Length) return false;
            return sent.SequenceEqual(order) || row.Select(turn => sent[turn]).SequenceEqual(order);
        }
    }
}
