using System.Numerics;

/// <summary>Eight tiles of a picture on the ledge under its frame. The tile that was touched last shines, and two buttons rotate it.
/// In the frame a tile stays where it is dropped, anywhere else it returns to the ledge.</summary>
/// <param name="turned">The quarter turns to the right of each tile at the start.</param>
sealed class OnPictureGame(RoomPart part, int[] turned) : SnippetGame(part, turned)
{
    const float Reach = 50;                         // less than half a tile, so that no tile slips home from its neighbour's place
    static readonly Vector2 overhang = new(30);     // how far a tile may stick out of the picture

    ClickButton[] clickBtn, rotateBtn; SceneObject[] gaoLiang;
    int clickIndex;

    /// <summary>The tile that was missing.</summary>
    public ClickButton LastTile => clickBtn[^1];

    protected override void Init()
    {
        foreach (var (i, tile) in clickBtn.Index()) tile.onDown += () =>
        {
            if (IsOn) Choose(i);
        };
        rotateBtn.WhenPressed(button =>
        {
            if (clickIndex < 0) Offer();
            else if (IsOpen) Act(Turned(clickIndex, button == 0 ? 1 : 3));
        });
        Choose(-1);
        Scatter(clickBtn, "piece.put");
    }

    protected override bool IsNear(int tile, Vector2 position) => Vector2.Distance(position, PositionOf(tile)) < Reach;

    protected override Vector2 TrayOf(int tile)
    {
        var left = base.TrayOf(tile);
        return left == Vector2.Clamp(left, PositionOf(0) - overhang, PositionOf(clickBtn.Length - 1) + overhang) ? left : clickBtn[tile].Home;
    }

    void Choose(int tile) => gaoLiang.Only(clickIndex = tile);

    /// <summary>A tile that has reached its place is no longer chosen.</summary>
    protected override void Look(Numbers state)
    {
        base.Look(state);
        if (clickIndex >= 0 && state[clickIndex] != Tray) Choose(-1);
    }

    protected override IEnumerable<Gesture> Turning(int piece, int quarters) =>
        quarters == 0 ? [] : [clickBtn[piece], .. Enumerable.Repeat<Gesture>(rotateBtn[0], quarters)];
}
