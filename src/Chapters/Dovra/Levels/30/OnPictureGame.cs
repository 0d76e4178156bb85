/// <summary>Eight tiles of a picture on the ledge under its frame. The last one that was touched shines, and two buttons turn it.</summary>
/// <param name="turned">How many quarters each is turned to the right at first.</param>
sealed class OnPictureGame(RoomPart part, int[] turned) : SnippetGame(part, turned)
{
    ClickButton[] clickBtn, rotateBtn; SceneObject[] gaoLiang;
    int clickIndex;

    /// <summary>The one that was missing. It is chosen at first, so that the buttons show at once what they do.</summary>
    public ClickButton LastTile => clickBtn[^1];

    protected override void Init()
    {
        foreach (var (i, tile) in clickBtn.Index()) tile.onDown += () => Choose(i);
        rotateBtn.WhenPressed(button =>
        {
            if (IsOpen && clickIndex >= 0) Act(Turned(clickIndex, button == 0 ? 1 : 3));
        });
        Choose(-1);
        Scatter(clickBtn, "piece.put");
    }

    protected override void Begin()
    {
        base.Begin();
        Choose(clickBtn.Length - 1);
    }

    void Choose(int tile) => gaoLiang.Only(clickIndex = tile);

    /// <summary>One that has settled is chosen no more.</summary>
    protected override void Look(Numbers state)
    {
        base.Look(state);
        if (clickIndex >= 0 && state[clickIndex] != Tray) Choose(-1);
    }

    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => quarters == 0 ? [] : [clickBtn[piece], .. Enumerable.Repeat<Gesture>(rotateBtn[0], quarters)];
}
