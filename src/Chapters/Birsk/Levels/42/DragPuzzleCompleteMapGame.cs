using System.Numerics;

/// <summary>A mosaic of a path up a mountain that lacks five stones. A tap turns one by a quarter, a pull brings it to its hollow; let go anywhere else, it goes back to where it lay.</summary>
sealed class DragPuzzleCompleteMapGame(RoomPart part) : SnippetGame(part, turned: [2, 3, 1, 2, 1], comesOff: true)
{
    ClickButton[] btns;

    protected override void Init() => Scatter(btns, "stone.tap");

    protected override Vector2 TrayOf(int piece) => btns[piece].Home;
    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
}
