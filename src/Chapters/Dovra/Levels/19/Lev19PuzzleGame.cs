/// <summary>Pieces of paper round the hollow that they fill. A tap turns one by a quarter.</summary>
/// <param name="turned">How many quarters each is turned to the right at first.</param>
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
