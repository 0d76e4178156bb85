/// <summary>Five paper houses on a hill change places, until they stand as the real ones do.</summary>
sealed class ChangePosGame(RoomPart part, int[] start, int[] goal) : SwappingGame(part, new Slots(start, goal))
{
    ClickButton[] openButtons;

    protected override void Init() => Swap(openButtons, "paper.put");
}
