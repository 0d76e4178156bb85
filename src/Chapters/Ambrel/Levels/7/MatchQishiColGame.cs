/// <summary>Five panes of glass. The player swaps two at a time until their colours make a star, whose outline is scratched into the wheel.</summary>
sealed class MatchQishiColGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 5))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal();
        Swap(itemArr, "glass.put");
    }
}
