using System.Numerics;

/// <summary>A torn map. Five pieces are turned by quarters and pulled to the sixth, which lies where it belongs.</summary>
/// <param name="turned">How many quarters each is turned to the right at first.</param>
sealed class Room43PuzzleGame(RoomPart part, int[] turned) : SnippetGame(part, turned, comesOff: true)
{
    ClickButton[] btns;

    protected override void Init() => Scatter(btns, "paper.put");

    /// <summary>Near its place it slips onto it, however it is turned.</summary>
    protected override Vector2 TrayOf(int piece) => IsNear(piece, base.TrayOf(piece)) ? PositionOf(piece) : base.TrayOf(piece);

    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
}
