namespace Latchlight;

/// <summary>The bones of a skeleton, mixed up. Any two change places, and each glows where it belongs.</summary>
/// <param name="start">Whose place each bone has at first.</param>
/// <param name="sound">Heard when two lie.</param>
public class HumanSkeletonClickGame(RoomPart part, int[] start, string sound) : SwappingGame(part, new Slots(start, goal: [.. Enumerable.Range(0, start.Length)]))
{
    readonly ClickButton[] bullet = [];
    readonly SceneObject[] lightEffect = [];
    readonly Anim[]? lifts = null;

    protected override void Init() => Swap(bullet, sound, lift: lifts, seconds: .2);

    protected override void Look(Numbers state)
    {
        foreach (var (bone, light) in lightEffect.Index()) light.Active = state[bone] == bone;
    }
}
