/// <summary>Wagons on four turntables in a ring, each of which shares a place with the next. Beside each place is a shed with a wagon's picture: it lights up when such a one stands there. All must.</summary>
/// <param name="kinds">What each wagon carries.</param>
/// <param name="start">The place of each wagon at first.</param>
/// <param name="sheds">What belongs in each place.</param>
sealed class TurntableGame(RoomPart part, int[] kinds, int[] start, int[] sheds) : TurningGame(part, new Turntables(start, HomesOf(kinds, sheds), tables, kinds))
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
            int wagon = state.IndexOf(place);
            lamp.Active = kinds[wagon] == sheds[place] && IsThere(wagon);
            if (lamp.Active) lit++;
        }
        if (IsOn && !Rests && lit > shining) PlayNewSound("wisk_40_liangdeng");
        shining = lit;
        OpenBtn0.PointAt(turntableClasses[1].Position);
    }

    /// <summary>Two of the wagons are still to be found.</summary>
    bool IsThere(int wagon) => wagon switch { 1 => daoju1.Active, 10 => daoju2.Active, _ => true };

    static int[] HomesOf(int[] kinds, int[] sheds)
    {
        int[] homes = new int[kinds.Length];
        foreach (var (kind, wagons) in kinds.Index().GroupBy(wagon => wagon.Item, wagon => wagon.Index).Select(group => (group.Key, group)))
            foreach (var (wagon, place) in wagons.Zip(sheds.Index().Where(shed => shed.Item == kind))) homes[wagon] = place.Index;
        return homes;
    }
}
