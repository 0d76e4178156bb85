/// <summary>Wagons on four turntables in a ring. Each turntable shares a place with the next one.
/// The shed at each place shows a picture of its wagon, and lights up when that wagon is there. The game is won when all sheds are lit.</summary>
/// <param name="start">The place of each wagon at first.</param>
/// <param name="sheds">The wagon that belongs in each place.</param>
sealed class TurntableGame(RoomPart part, int[] start, int[] sheds)
    : TurningGame(part, new Turntables(start, [.. start.Select((_, wagon) => Array.IndexOf(sheds, wagon))], tables))
{
    // The places on each turntable, clockwise from its top: 0 to 7 lie round the outside, 8 to 11 between two turntables.
    static readonly int[][] tables = [[0, 8, 11, 7], [1, 2, 9, 8], [9, 3, 4, 10], [11, 10, 5, 6]];

    ClickButton[] baseButtons; ClickButton OpenBtn0; SceneObject[] parents, places, turntableClasses, showLights; SceneObject daoju1, daoju2;
    int shining;

    protected override void Init() => Turn(baseButtons, turntableClasses, places.Select(place => place.Home), "wisk_40_xuanzhuan", seconds: .4, discs: parents);

    protected override void Look(Numbers state)
    {
        int lit = 0;
        foreach (var (place, lamp) in showLights.Index())
        {
            lamp.Visible = state[sheds[place]] == place && IsThere(sheds[place]);
            if (lamp.Visible) lit++;
        }
        if (IsOn && !Rests && lit > shining) PlayNewSound("wisk_40_liangdeng");
        shining = lit;
        OpenBtn0.PointAt(turntableClasses[1].Position);
    }

    /// <summary>Two of the wagons are missing until the player has found them.</summary>
    bool IsThere(int wagon) => wagon switch { 1 => daoju1.Visible, 10 => daoju2.Visible, _ => true };
}
