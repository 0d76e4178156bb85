using System.Numerics;
using Engine;

/// <summary>Seven boats and a winding canal. Each press sends one in, and all before it sail on to their next mooring. Only the order of the presses counts.</summary>
/// <param name="order">The boats as they must leave.</param>
/// <param name="clue">Without it even the right order brings all home.</param>
sealed class Lev10LetterGame(RoomPart part, int[] order, string clue) : PuzzleGame<Numbers, int>(part, new Departures(order, clue))
{
    const double SailSeconds = .8, WaitSeconds = .5, HomeSeconds = .7;

    // The ways from mooring to mooring, on the model. The first begins where the basin meets the canal.
    static readonly Vector2[][] pointArr =
    [
        [new(118, 500), new(118, 237)],
        [new(137, 161), new(195, 112), new(290, 100), new(390, 112), new(470, 165), new(494, 237)],
        [new(477, 286), new(435, 298), new(384, 286), new(368, 237)],
        [new(353, 189), new(313, 177), new(268, 183), new(245, 237)],
        [new(262, 318), new(350, 380), new(556, 406), new(760, 380), new(850, 318), new(868, 237)],
        [new(850, 189), new(805, 177), new(760, 189), new(741, 237)],
        [new(725, 286), new(680, 298), new(634, 286), new(617, 237)],
    ];

    ClickButton[] btnArr; SceneObject[] lights, moveArr;        // the flags, what shines round a pressed one, and the boats

    protected override void Init() => btnArr.WhenPressed(Act);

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
            picture.Position = at < 0 ? picture.Home : pointArr[sent.Count - 1 - at][^1];
            lights[boat].Active = at >= 0;
        }
    }

    protected override void Show(Numbers before, int boat, Numbers after, Action end)
    {
        lights[boat].Active = true;
        foreach (var (at, other) in after.Index()) moveArr[other].MoveAlong([moveArr[other].Position, .. pointArr[after.Count - 1 - at]], SailSeconds);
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
    sealed class Departures(int[] order, string clue) : IRules<Numbers, int>
    {
        public Numbers Start { get; } = new();

        public IEnumerable<int> Moves(Numbers sent) => Enumerable.Range(0, order.Length).Except(sent);
        public Numbers Apply(Numbers sent, int boat) => new([.. sent, boat]);

        /// <summary>None, once a boat has left out of its turn.</summary>
        public List<int>? Way(Numbers sent) => order.Take(sent.Count).SequenceEqual(sent) ? [.. order.Skip(sent.Count)] : null;

        public bool Solved(Numbers sent) => sent.SequenceEqual(order) && GameInfo.instance.checkGameInfo(clue, false);
    }
}
