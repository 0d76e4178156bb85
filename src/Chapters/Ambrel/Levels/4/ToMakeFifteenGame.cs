/// <summary>Nine number plates on a big wheel. The player swaps two at a time until all facing plates make ten.</summary>
/// <remarks>There are many solutions. The notebook keeps the one that the player has made.</remarks>
sealed class ToMakeFifteenGame(RoomPart part) : SwappingGame(part, new Pairs())
{
    ClickButton[] itemArr;

    /// <summary>The number at each place, clockwise from the top. The hub comes fifth.</summary>
    public string Layout => string.Concat(Enumerable.Range(0, Now.Count).Select(place => Now.IndexOf(place) + 1));

    // The drawing has the plates in the order of their places.
    protected override void Init() => Swap(itemArr, "piece.put", places: [.. itemArr.Select(plate => plate.Home)]);

    protected override Numbers SolvedState => Rules.Solved(Now) ? Now : Kept() ?? base.SolvedState;

    Numbers? Kept()
    {
        string layout = GameInfo.instance.GetInfoValue("Ambrel_4_RadInfo0") ?? "";
        var state = new Numbers([.. Rules.Start.Select((_, plate) => layout.IndexOf((char)('1' + plate)))]);
        return !state.Contains(-1) && Rules.Solved(state) ? state : null;
    }

    /// <summary>The plates start in the order of their numbers. No two facing ones make ten then.</summary>
    sealed class Pairs() : Slots(start: [0, 1, 2, 3, 4, 5, 6, 7, 8], goal: [0, 1, 2, 3, 4, 8, 7, 6, 5])
    {
        const int Across = 5;        // from a place to the one facing it

        public override bool Solved(Numbers state) => Enumerable.Range(0, 4).All(place => state.IndexOf(place) + 1 + state.IndexOf(place + Across) + 1 == 10);
    }
}
