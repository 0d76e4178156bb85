namespace Latchlight;

/// <summary>A walker must visit each place once before he reaches the last one, and can't go back.
/// When he is stuck or wants to the last place too early, the places he missed swell.
/// If he is stuck, he then returns to the first place and starts over.</summary>
/// <param name="from">One end of each path. The first place is number 0, and the last place has the highest number.</param>
/// <param name="to">The other end of each path.</param>
/// <param name="endWaits">The last place is closed until he has visited all others. Then he goes there by himself.</param>
/// <param name="oneWay">The number of one-way paths. They come last, and lead only from their first end to the other.</param>
public abstract class EachPlaceOnce(RoomPart part, int[] from, int[] to, bool endWaits = false, int oneWay = 0)
    : StrokeGame(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })], start: 0, end: to.Max(), oncePerPoint: true, endWaits, oneWay))
{
    const double LookSeconds = 1.8, ReturnSeconds = .8;
    const float Swelling = .4f;

    IReadOnlyList<SceneObject> sights = [], glows = [];
    [FromDrawing] Line? trail = null; // shows the path he took
    IReadOnlyList<ClickButton> places = [];
    readonly List<int> gone = [];

    private protected override string? MissingCall => places.Count == 0 ? nameof(Lead) : null;

    /// <summary>Call this once, in <c>Init</c>.</summary>
    /// <param name="sights">The visible places. Those he missed swell.</param>
    /// <param name="glows">Shine where he can go next.</param>
    /// <param name="seconds">How long he takes from one place to the next.</param>
    protected void Lead(SceneObject walker, ClickButton[] places, SceneObject[] sights, SceneObject[] glows, string sound, double seconds)
    {
        (this.places, this.sights, this.glows) = (places, sights, glows);
        Trace(places, [], sound, walker, seconds);
    }

    protected static bool WasAt(Strokes.Pen state, int place) => (state.Done >> place & 1) == 1;

    protected override void Look(Strokes.Pen state)
    {
        if (state == Rules.Start) gone.Clear();
        if (Rules.Solved(state) && gone.Count < places.Count - 1) gone.AddRange([0, .. Moves]); // the solved board was drawn at once, without the moves
        else if (!gone.Contains(state.Point)) gone.Add(state.Point);
        trail?.Join(gone.Select(place => places[place]));
        foreach (var (i, glow) in glows.Index()) glow.Visible = IsOn && Rules.Can(state, i);
    }

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        if (IsStuck)
        {
            After(LookSeconds, () => Go(0, ReturnSeconds).Then(() =>
            {
                ResetAll(false);
                end();
            }));
            return;
        }
        end();
        if (endWaits && IsOpen && !Rules.Solved(after) && Rules.Moves(after).Contains(places.Count - 1)) Act(places.Count - 1);
    });

    protected override void ShowStuck(Strokes.Pen state)
    {
        base.ShowStuck(state);
        PointToMissed(state);
    }

    protected override void Refuse(int place)
    {
        if (place < places.Count - 1)
        {
            base.Refuse(place);
            return;
        }
        PlayNewSound("ui.no");
        PointToMissed(Now);
    }

    /// <summary>The missed places swell three times, long enough for the player to see them all.</summary>
    void PointToMissed(Strokes.Pen state)
    {
        foreach (var missed in sights.SkipLast(1).Where((_, i) => !WasAt(state, i)))
        {
            missed.StopTweens();
            Tween.Start(missed, LookSeconds, () => t => missed.Scale = new(1 + Swelling * MathF.Abs(MathF.Sin(t * 3 * MathF.PI))));
        }
    }
}
