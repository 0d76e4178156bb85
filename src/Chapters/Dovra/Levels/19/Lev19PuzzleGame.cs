/// <summary>Pieces of paper around the shape that they fill. A tap rotates a piece by a quarter turn.</summary>
/// <param name="turned">Each piece's quarter turns to the right at the start.</param>
sealed class Lev19PuzzleGame(RoomPart part, int[] turned) : SnippetGame(part, turned)
{
    ClickButton[] btnArr; ClickButton tipsBtn;

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, "Dovra_19_GameInfo6");
        Scatter(btnArr, "kdb_24_fangqizi");
    }

    protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
    protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btnArr[piece], quarters);
}
