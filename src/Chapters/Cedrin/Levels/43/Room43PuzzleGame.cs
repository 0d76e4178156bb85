/// <summary>A torn map. Five pieces are turned by quarters and pulled to the sixth, which lies where it belongs.</summary>
/// <param name="turned">So many quarters each is turned to the right at first.</param>
sealed class Room43PuzzleGame(RoomPart part, int[] turned) : SnippetGame(part, turned)
{
    ClickButton[] btns;

    protected override void Init() => Scatter(btns, "paper.put");

    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
}
