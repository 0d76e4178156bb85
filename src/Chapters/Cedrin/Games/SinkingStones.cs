/// <summary>Someone crosses the water over stones that go under as soon as he leaves them. He must have stood on each before he is ashore.</summary>
/// <param name="from">For each way between two stones its one end; the first stone is number 0, the far bank the last number.</param>
/// <param name="to">Its other end.</param>
sealed class SinkingStones(RoomPart part, int[] from, int[] to)
    : StrokeGame(part, new Strokes([.. from.Zip(to, (one, other) => new[] { one, other })], start: 0, end: to.Max(), oncePerPoint: true))
{
    const double Regret = 1.2; // he sees that there is no way on

    ClickButton[] stones; SceneObject[] tops, glows; SceneObject hedgehog;

    protected override void Init() => Trace(stones, [], "stone.sinks", hedgehog);

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < tops.Length; i++) tops[i].Active = i == state.Point || (state.Done >> i & 1) == 0;
        var next = IsOn ? Rules.Moves(state).ToHashSet() : [];
        for (int i = 0; i < glows.Length; i++) glows[i].Active = next.Contains(i);
    }

    protected override void Show(Strokes.Pen before, int point, Strokes.Pen after, Action end) => base.Show(before, point, after, () =>
    {
        end();
        if (!IsOpen || Rules.Solved(after) || Rules.Moves(after).Any()) return;
        var gate = Hold();
        AudioManager.Main.PlayNewSound("ui.no");
        hedgehog.Shake();
        foreach (var dry in tops.Where((_, i) => (after.Done >> i & 1) == 0)) dry.Shake(); // these he forgot
        Engine.Run.Current.Clock.After(this, Regret, () =>
        {
            gate.Dispose();
            ResetAll(false);
        });
    });
}
