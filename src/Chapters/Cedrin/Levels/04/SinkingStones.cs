/// <summary>Someone crosses the water over stones that go under as soon as he leaves them. He must have stood on each before he is ashore.</summary>
sealed class SinkingStones(RoomPart part, int[] from, int[] to) : EachPlaceOnce(part, from, to)
{
    ClickButton[] stones; SceneObject[] tops, glows; SceneObject hedgehog;

    protected override void Init() => Lead(hedgehog, stones, tops, glows, "stone.sinks");

    protected override void Look(Strokes.Pen state)
    {
        for (int i = 0; i < tops.Length; i++) tops[i].Active = i == state.Point || !WasAt(state, i);
        base.Look(state);
    }
}
