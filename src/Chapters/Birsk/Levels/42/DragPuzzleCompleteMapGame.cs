using System.Numerics;

/// <summary>A mosaic of a mountain path, with five stones missing. A tap turns a stone by a quarter, and a pull brings it to its hollow.
/// If the player lets go anywhere else, the stone returns to where it lay.</summary>
sealed class DragPuzzleCompleteMapGame(RoomPart part) : SnippetGame(part, turned: [2, 3, 1, 2, 1], comesOff: true)
{
    const float Hollow = 104;

    ClickButton[] btns;

    protected override void Init() => Scatter(btns, "stone.tap");

    protected override Vector2 TrayOf(int piece) => btns[piece].Home;
    protected override bool IsNear(int piece, Vector2 position) => Vector2.Distance(position, PositionOf(piece)) < Hollow / 2;   // two hollows lie side by side
    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
}
