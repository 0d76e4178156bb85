/// <summary>Five brushes under five strokes of paint. The player swaps them. Once all are under their own strokes, they have paint on their tips.</summary>
/// <param name="standing">The place where each brush starts.</param>
/// <param name="painted">The place of the stroke that each brush makes.</param>
sealed class BrushGame(RoomPart part, int[] standing, int[] painted) : SwappingGame(part, new Slots(standing, goal: painted))
{
    ClickButton[] games; SceneObject[] wet;

    protected override void Init()
    {
        HasWinSound = false;        // the opening box makes its own sound
        Swap(games, "tnf_brush", seconds: .2);
    }

    protected override void Look(Numbers state)
    {
        foreach (var tip in wet) tip.Visible = Rules.Solved(state);
    }
}
