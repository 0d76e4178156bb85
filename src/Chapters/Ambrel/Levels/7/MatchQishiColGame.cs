/// <summary>Five panes of glass change places until their colours make a star. Its outline is scratched into the wheel.</summary>
sealed class MatchQishiColGame(RoomPart part) : SwappingGame(part, new Slots(pieces: 5))
{
    ClickButton[] itemArr;

    protected override void Init()
    {
        Deal();
        Swap(itemArr, "glass.put", seconds: .6);
    }
}
