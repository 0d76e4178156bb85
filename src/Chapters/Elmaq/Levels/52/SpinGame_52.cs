/// <summary>Four rings that cross, with twelve things on them. A tap turns a ring by a quarter, with everything on it.
/// The game is won when each thing is on a place with its own picture.</summary>
/// <remarks>A place where two rings cross belongs to only one kind, whichever ring has brought the thing there.</remarks>
/// <param name="start">The place of each thing at first.
/// Places are numbered ring by ring from the left, clockwise, and things by the places where they belong.</param>
/// <param name="kinds">The kind of each thing, which is also the kind of its place.</param>
sealed class SpinGame_52(RoomPart part, int[] start, int[] kinds)
    : TurningGame(part, new Turntables(start, [.. Enumerable.Range(0, start.Length)], rings, kinds))
{
    static readonly int[][] rings = [[0, 1, 3, 2], [3, 4, 5, 9], [6, 2, 7, 8], [7, 9, 10, 11]];

    ClickButton[] baseButtons; SceneObject[] btnLights, showLights, arms, rims, spinCalsses;

    protected override void Init()
    {
        HasWinSound = false;        // the round door has its own sound
        Turn(baseButtons, spinCalsses, spinCalsses.Select(thing => thing.Home), "wisk_52_xuanzhuan", seconds: .4, discs: rims);
    }

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        var light = btnLights[Turntables.TableOf(move)];
        light.Visible = true;
        base.Show(before, move, after, () =>
        {
            light.Visible = false;
            end();
        });
    }

    /// <summary>The lamp of a kind shines, with the arms to its places, when the right things are on all of them.</summary>
    protected override void Look(Numbers state)
    {
        foreach (var (kind, lamp) in showLights.Index()) lamp.Visible = state.Index().All(thing => kinds[thing.Index] != kind || kinds[thing.Item] == kind);
        foreach (var (place, arm) in arms.Index()) arm.Visible = showLights[kinds[place]].Visible;
        Shining(showLights.Count(lamp => lamp.Visible), "wisk_52_gaoliang");
    }
}
