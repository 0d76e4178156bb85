/// <summary>A box of leaves, seen from above. The player moves logs and apples aside until the big hedgehog reaches the gap in the lower edge.</summary>
sealed class HuarongRoadGame(RoomPart part) : BlockGame(part, new SlidingBlocks(box, gap))
{
    const string box = """
        GAAI
        HAAJ
        CFKD
        CBED
        .BE.
        """;
    const string gap = """
        ....
        ....
        ....
        .AA.
        .AA.
        """;

    // Each piece, and the side to which it moves.
    const string solution = "CD DD FL JD KL JL DU DU ER JD JD KR KD AD GR GR HU FU CU HR FU CU BL JL KD AD GD HD FR CU BU IL DU EU JL KR AD";

    ClickButton[] baseButtons;

    protected override void Init()
    {
        Solution = [.. solution.Split(' ').Select(move => (move[0] - 'A', (Side)"URDL".IndexOf(move[1])))];
        Slide(baseButtons, "wisk_21_huarondao");
    }
}
