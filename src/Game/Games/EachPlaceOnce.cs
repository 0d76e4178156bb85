namespace Latchlight;

/// <summary>Someone goes from place to place and must have been at each before the last one. Where no way leads on, the places that he forgot tremble, and he can go back.</summary>
/// <param name="from">For each way between two places its one end; the first place is number 0, the last one has the last number.</param>
/// <param name="to">For each way its other end.</param>
/// <param name="endWaits">The last place is shut until all others are done; then the way there goes by itself.</param>
/// <param name="oneWay">How many ways, the last ones, lead only there and not back.</param>
public abstract class EachPlaceOnce(RoomPart part, int[] from, int[] to, bool endWaits = false, int oneWay = 0)
    : StrokeGame(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })], start: 0, end: to.Max(), oncePerPoint: true, endWaits, oneWay))
{
    const float BackLight = .5f;

    IReadOnlyList<SceneObject> sights = [], glows = [];
    Line? trail = null; // the group of that name, if there is one: it shows the way that he went
    IReadOnlyList<ClickButton> places = [];
    readonly List<int> gone = [];

    /// <summary>To be called once by each game.</summary>
    /// <param name="sights">What is seen of the places: those that he forgot tremble.</param>
    /// <param name="glows">Seen where he can go next, and paler where he came from.</param>
    /// <param name="seconds">From place to place.</param>
    protected void Lead(SceneObject walker, ClickButton[] places, SceneObject[] sights, SceneObject[] glows, string sound, double seconds)
    {
        (this.places, this.sights, this.glows) = (places, sights, glows);
        Trace(places, [], sound, walker, seconds);
    }

    protected static bool WasAt(Strokes.Pen state, int place) => (state.Done >> place & 1) == 1;

    protected override void Look(Strokes.Pen state)
    {
        if (state == Rules.Start) gone.Clear();
        if (Rules.Solved(state) && gone.Count < places.Count - 1) gone.AddRange([0, .. Moves]); // shown at once
        else if (gone.Contains(state.Point)) gone.RemoveRange(gone.IndexOf(state.Point) + 1, gone.Count - gone.IndexOf(state.Point) - 1);
        else gone.Add(state.Point);
        trail?.Join(gone.Select(place => places[place]));
        foreach (var (i, glow) in glows.Index()) (glow.Active, glow.Alpha) = (IsOn && CanGo(i), IsWayBack(i) ? BackLight : 1);
    }

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        end();
        if (endWaits && IsOpen && !Rules.Solved(after) && Rules.Moves(after).Contains(places.Count - 1)) Act(places.Count - 1);
    });

    protected override void ShowStuck(Strokes.Pen state)
    {
        base.ShowStuck(state);
        foreach (var forgotten in sights.Where((_, i) => !WasAt(state, i))) forgotten.Shake();
    }
}
