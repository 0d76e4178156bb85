/// <summary>Eight tiles of a picture on the ledge under its frame. The tile that was touched last shines, and two buttons rotate it.</summary>
/// <param name="turned">The quarter turns to the right of each tile at the start.</param>
sealed class OnPictureGame(RoomPart part, int[] turned) : SnippetGame(part, turned)
{
    ClickButton[] clickBtn, rotateBtn; SceneObject[] gaoLiang;
    int clickIndex;

    /// <summary>The tile that was missing. It is chosen at the start, so that the buttons have something to rotate.</summary>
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

    /// <summary>A tile that has reached its place is no longer chosen.</summary>
    protected override void Look(Numbers state)
    {
        base.Look(state);
        if (clickIndex >= 0 && state[clickIndex] != Tray) Choose(-1);
    }

    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => quarters == 0 ? [] : [clickBtn[piece], .. Enumerable.Repeat<Gesture>(rotateBtn[0], quarters)];
}
