/// <summary>The bones of a dragon, mixed up in the stone. Any two change places, and each glows in the print that it left.</summary>
/// <param name="start">The print on which each bone lies at first.</param>
sealed class Cedrin_11_HumanSkeletonClickGame(RoomPart part, int[] start) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    ClickButton[] bullet; SceneObject[] lightEffect; Anim[] lifts;

    protected override void Init() => Swap(bullet, "stone.tap", lift: lifts, seconds: .2);

    protected override void Look(Numbers state)
    {
        foreach (var (bone, light) in lightEffect.Index()) light.Active = state[bone] == bone;
    }
}
