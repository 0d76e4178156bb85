namespace Latchlight;

/// <summary>The mixed-up bones of a skeleton. The player can swap any two.</summary>
/// <param name="start">The place of each bone at the start. Every bone belongs in the place with its own number.</param>
/// <param name="sound">Plays when two bones have been swapped.</param>
public class HumanSkeletonClickGame(RoomPart part, int[] start, string sound)
    : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    [FromDrawing] readonly ClickButton[] bullet = null!;
    [FromDrawing] readonly Anim[]? lifts = null;

    protected override void Init() => Swap(bullet, sound, lift: lifts, seconds: .2);
}
