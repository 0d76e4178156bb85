/// <summary>Someone goes from place to place and must have been at each before the last one. Where no way leads on, everything begins anew.</summary>
/// <param name="from">For each way between two places its one end; the first place is number 0, the last one has the last number.</param>
/// <param name="to">Its other end.</param>
abstract class EachPlaceOnce(RoomPart part, int[] from, int[] to)
    : StrokeGame(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })], start: 0, end: to.Max(), oncePerPoint: true))
{
    const double Regret = 1.2; // he sees that there is no way on

    IReadOnlyList<SceneObject> sights = [], glows = [];
    SceneObject? walker;

    /// <summary>To be called once by each game.</summary>
    /// <param name="sights">What is seen of the places: those that he forgot tremble.</param>
    /// <param name="glows">Seen where he can go next.</param>
    protected void Lead(SceneObject walker, ClickButton[] places, SceneObject[] sights, SceneObject[] glows, string sound)
    {
        (this.walker, this.sights, this.glows) = (walker, sights, glows);
        Trace(places, [], sound, walker);
    }

    protected static bool WasAt(Strokes.Pen state, int place) => (state.Done >> place & 1) == 1;

    protected override void Look(Strokes.Pen state)
    {
        var next = IsOn ? Rules.Moves(state).ToHashSet() : [];
        foreach (var (i, glow) in glows.Index()) glow.Active = next.Contains(i);
    }

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        end();
        if (!IsOpen || Rules.Solved(after) || Rules.Moves(after).Any()) return;
        var gate = Hold();
        AudioManager.Main.PlayNewSound("ui.no");
        walker?.Shake();
        foreach (var forgotten in sights.Where((_, i) => !WasAt(after, i))) forgotten.Shake();
        Engine.Run.Current.Clock.After(this, Regret, () =>
        {
            gate.Dispose();
            ResetAll(false);
        });
    });
}
