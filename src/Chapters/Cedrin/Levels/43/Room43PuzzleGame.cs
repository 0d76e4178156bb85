using System.Numerics;

/// <summary>A torn map. The player rotates its six pieces by quarter turns and pulls them to their places.
/// The last one is there already, but upside down.</summary>
/// <param name="turned">The quarter turns to the right that each piece has at the start.</param>
sealed class Room43PuzzleGame(RoomPart part, int[] turned) : SnippetGame(part, turned, comesOff: true)
{
    ClickButton[] btns;

    protected override void Init() => Scatter(btns, "paper.put");

    /// <summary>A piece near its place slips onto it, whatever its rotation.</summary>
    protected override Vector2 TrayOf(int piece) => IsNear(piece, base.TrayOf(piece)) ? PositionOf(piece) : base.TrayOf(piece);

    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
}
