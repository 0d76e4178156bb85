/// <summary>Five brushes under five strokes of paint. Whichever stands under its own stroke has its tip dipped in that colour.</summary>
/// <param name="standing">The place of each brush at first.</param>
/// <param name="painted">The place of the stroke that each brush makes.</param>
sealed class BrushGame(RoomPart part, int[] standing, int[] painted) : SwappingGame(part, new Slots(standing, goal: painted))
{
    ClickButton[] games; SceneObject[] wet;

    protected override void Init()
    {
        HasWinSound = false;        // the box is heard to open
        Swap(games, "tnf_brush", seconds: .2);
    }

    protected override void Look(Numbers state)
    {
        foreach (var (brush, tip) in wet.Index()) tip.Active = state[brush] == painted[brush];
    }
}
