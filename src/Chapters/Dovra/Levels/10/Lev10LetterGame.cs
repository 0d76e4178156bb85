/// <summary>Seven boats and a winding canal. Each press sends one in, and all before it sail on to their next mooring. Their order counts, as they leave or as they lie there in the end.</summary>
/// <param name="order">The boats as they must leave.</param>
sealed class Lev10LetterGame(RoomPart part, int[] order) : PuzzleGame<Numbers, int>(part, new Departures(order))
{
    const double SailSeconds = .8, WaitSeconds = .2, HomeSeconds = .5;

    ClickButton[] btnArr; SceneObject[] lights, moveArr;        // the flags, what shines round a pressed one, and the boats
    SceneObject[] ways;     // from mooring to mooring; the first begins where the basin meets the canal

    protected override void Init()
    {
        HasWinSound = false;        // the board is heard to slide away
        btnArr.WhenPressed(Act);
    }

    protected override Gesture GestureOf(int boat) => btnArr[boat];

    public override IEnumerable<Gesture> Way => Rules.Way(Now) is { } rest ? rest.Select(GestureOf) : Moves.Select(GestureOf).Prepend(ResetButton!);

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
            lights[boat].Active = at >= 0;
        }
    }

    protected override void Show(Numbers before, int boat, Numbers after, Action end)
    {
        lights[boat].Active = true;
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

    /// <summary>Its state is the boats that have left, the first one first.</summary>
    sealed class Departures(int[] order) : IRules<Numbers, int>
    {
        // Who comes to which mooring, from left to right: whoever lines the flags up there as they stand on the computer has read them, too.
        static readonly int[] row = [6, 3, 4, 5, 1, 2, 0];

        public Numbers Start { get; } = new();

        public IEnumerable<int> Moves(Numbers sent) => Enumerable.Range(0, order.Length).Except(sent);
        public Numbers Apply(Numbers sent, int boat) => new([.. sent, boat]);

        /// <summary>None, once a boat has left out of its turn.</summary>
        public List<int>? Way(Numbers sent) => order.Take(sent.Count).SequenceEqual(sent) ? [.. order.Skip(sent.Count)] : null;

        public bool Solved(Numbers sent) => sent.SequenceEqual(order) || sent.Count == order.Length && row.Select(turn => sent[turn]).SequenceEqual(order);
    }
}
