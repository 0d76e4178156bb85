/// <summary>Nine tiles, dark on one side and bright on the other. Each turns over together with two others, which its little plan marks.</summary>
sealed class FlopCardGame(RoomPart part) : PuzzleGame<Numbers, int>(part, new Counters(new int[9], [1, 1, 1, 1, 1, 1, 1, 1, 1], steps: 2, Links))
{
    static int[][] Links => [.. Enumerable.Range(0, 9).Select(tile => Enumerable.Range(0, 9).Select(other => Turns(tile, other) ? 1 : 0).ToArray())];

    static bool Turns(int tile, int other) => other == tile || Birsk_8.tileTakes[2 * tile] == other || Birsk_8.tileTakes[2 * tile + 1] == other;

    ClickButton[] btns; SceneObject[] bright;

    protected override void Init() => btns.WhenPressed(Act);
    protected override Gesture GestureOf(int tile) => btns[tile];
    protected override void Sound(int tile) => PlayNewSound("card");

    protected override void Draw(Numbers state)
    {
        foreach (var (tile, side) in bright.Index()) side.Visible = state[tile] == 1;
    }

    protected override void Show(Numbers before, int tile, Numbers after, Action end)
    {
        const double Half = .14;
        var turned = btns.Where((_, i) => before[i] != after[i]).ToArray();
        foreach (var card in turned) card.ScaleTo(new(.05f, 1), Half);
        After(Half, () =>
        {
            Draw(after);
            foreach (var card in turned) card.ScaleTo(new(1), Half);
            After(Half, end);
        });
    }
}
