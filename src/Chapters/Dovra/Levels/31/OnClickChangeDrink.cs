/// <summary>Drinks on shelves that are connected by pipes. Two drinks at a time swap places. No pipe may join two drinks of the same kind.</summary>
/// <param name="drinkType">The kind of each drink. At the start, each drink is on the shelf with its own number.</param>
/// <param name="from">The shelf at one end of each pipe.</param>
/// <param name="to">The shelf at the other end.</param>
/// <param name="clue">The clue that saves the player's solution, because there are several.</param>
sealed class OnClickChangeDrink(RoomPart part, int[] drinkType, int[] from, int[] to, string clue) : SwappingGame(part, new Shelves(drinkType, from, to))
{
    ClickButton[] changeObj; Anim[] chosen; ClickButton tipsBtn;

    /// <summary>The shelf of each drink, as text.</summary>
    public string Places => string.Join(',', Now);

    protected override void Init()
    {
        (TipsButton, GameInfoName) = (tipsBtn, clue);
        Solution = [(0, 5), (2, 8), (4, 11), (1, 6), (1, 10)];
        Swap(changeObj, "kdb_24_fangqizi", lift: chosen, seconds: .6);
    }

    protected override Numbers SolvedState => Rules.Solved(Now) ? Now : Kept() ?? base.SolvedState;

    Numbers? Kept()
    {
        int[] places = [.. (GameInfo.instance.GetInfoValue(clue) ?? "").Split(',').Select(text => int.TryParse(text, out int place) ? place : -1)];
        if (!places.Order().SequenceEqual(Rules.Start)) return null;
        var state = new Numbers(places);
        return Rules.Solved(state) ? state : null;
    }

    sealed class Shelves(int[] drinkType, int[] from, int[] to)
        : Slots([.. Enumerable.Range(0, drinkType.Length)], goal: [5, 10, 8, 3, 11, 0, 1, 7, 2, 9, 6, 4, 12, 13])
    {
        public override bool Solved(Numbers state) => from.Zip(to).All(pipe => drinkType[state.IndexOf(pipe.First)] != drinkType[state.IndexOf(pipe.Second)]);
    }
}
