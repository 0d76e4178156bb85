/// <summary>Five paper houses on a hill. Two at a time swap places until they stand like the real ones.</summary>
sealed class ChangePosGame(RoomPart part, int[] start, int[] goal) : SwappingGame(part, new Slots(start, goal))
{
    ClickButton[] openButtons;

    protected override void Init() => Swap(openButtons, "paper.put");
}
