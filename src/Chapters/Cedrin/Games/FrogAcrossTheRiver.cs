/// <summary>Three hares and three hedgehogs pass each other on seven stones. Each only goes forward: to the next stone, or over one other.</summary>
sealed class FrogAcrossTheRiver(RoomPart part) : SlidingGame(part, new NarrowBridge())
{
    ClickButton[] btns; SceneObject[] stones;

    protected override void Init() => Slide(btns, stones.Select(stone => stone.Position), sizes: [56], "stone.tap");

    /// <summary>The stones from the left. Lines join those beside each other, and those with one between them.</summary>
    sealed class NarrowBridge() : Sites([[0, 1, 2, 3, 4, 5, 6], [0, 2, 4, 6], [1, 3, 5]], start: [0, 1, 2, 4, 5, 6], goal: [4, 5, 6, 0, 1, 2], kinds: [1, 1, 1, 2, 2, 2])
    {
        const int Hares = 3;

        protected override bool IsOpen(Numbers state, int piece, int from, int to) => from == state[piece] && to > from == piece < Hares;
    }
}
