using System.Numerics;

/// <summary>Lamps for the joints of a glass animal. Each lamp lights up all tubes that end at its joint. The game is won when every tube shines.</summary>
/// <param name="tubes">The two joints of each tube. One lamp in each of the first six joints lights up all tubes.</param>
sealed class TrackLightGame_27(RoomPart part, (int From, int To)[] tubes, int joints) : PlacingGame(part, new Tubes(tubes, joints))
{
    const int Lamps = 6;
    const float Reach = 48;
    static readonly Vector2 tray = new(270, 66);            // how far a lamp may be from its own hollow and still count as over the tray

    ClickButton[] clickBtnS;        // the lamps
    ClickButton board;
    SceneObject[] mapTrans;         // the joints
    SceneObject[] faGuangRender;    // the light of each tube
    SceneObject[] shines;           // the light of each lamp
    SceneObject anniu;                                      // the button that powers the lamps

    protected override void Init()
    {
        (Solution, Pace, WinAfter, HasWinSound) = ([.. Enumerable.Range(0, Lamps).Select(i => (i, i))], .5, 1.2, false);     // the elephant trumpets instead
        Carry(clickBtnS, "kdb_27_fangzhiliang", board);
    }

    protected override Vector2 PositionOf(int joint) => mapTrans[joint].Position;

    /// <summary>The nearest joint if it is free, or the tray. Dropped anywhere else, a lamp goes back to where it was.</summary>
    protected override int PlaceUnder(int lamp)
    {
        var at = clickBtnS[lamp].Position;
        int nearest = Enumerable.Range(0, joints).MinBy(joint => Vector2.Distance(PositionOf(joint), at));
        if (Vector2.Distance(PositionOf(nearest), at) < Reach && Now.IndexOf(nearest) < 0) return nearest;
        var away = Vector2.Abs(at - clickBtnS[lamp].Home);
        return away.X < tray.X && away.Y < tray.Y ? Tray : Now[lamp];
    }

    protected override void Look(Numbers state)
    {
        foreach (var (tube, light) in faGuangRender.Index()) light.Visible = anniu.Visible && ((Tubes)Rules).Shines(state, tube);
        foreach (var (lamp, shine) in shines.Index()) shine.Visible = anniu.Visible && state[lamp] != Tray;
    }

    /// <summary>The state is the joint of each lamp.</summary>
    sealed class Tubes((int From, int To)[] tubes, int joints) : Rules<Numbers, (int Lamp, int Joint)>
    {
        public override Numbers Start { get; } = new([.. Enumerable.Repeat(Tray, Lamps)]);

        public bool Shines(Numbers state, int tube) => state.Contains(tubes[tube].From) || state.Contains(tubes[tube].To);

        public override IEnumerable<(int Lamp, int Joint)> Moves(Numbers state) =>
            from lamp in Enumerable.Range(0, Lamps)
            from joint in Enumerable.Range(Tray, joints + 1)
            where joint == Tray || state.IndexOf(joint) < 0
            select (lamp, joint);

        public override Numbers Apply(Numbers state, (int Lamp, int Joint) move) => state.With(move);
        public override bool Solved(Numbers state) => Enumerable.Range(0, tubes.Length).All(tube => Shines(state, tube));
    }
}
