using System.Numerics;

/// <summary>Six cabins hang round the hub of a wheel, and there are six hooks on the rim. A press swings a cabin out to the hook that faces it, or back in.
/// Then the rim turns on by one hook. Arrows show which cabins can move, and where to.</summary>
sealed class FerrisWheelGame(RoomPart part) : PuzzleGame<(Numbers Cabins, int Turned), int>(part, new FerrisWheel())
{
    const float FromHubToPeg = 118, FromHubToHook = 250;
    const double SwingSeconds = .4, TurnSeconds = .7;

    ClickButton[] clickBtns; SceneObject[] cabins, folded, open, ways; SceneObject ring;

    protected override void Init() => clickBtns.WhenPressed(Act);

    protected override Gesture GestureOf(int peg) => clickBtns[peg];

    protected override void Sound(int peg) => PlayNewSound("cabin.swings");

    protected override void Refuse(int peg)
    {
        PlayNewSound("ui.no");
        foreach (var (cabin, place) in Now.Cabins.Index())
            if (place == peg || place == FerrisWheel.HookAt(peg, Now.Turned)) cabins[cabin].Shake();
    }

    protected override void Draw((Numbers Cabins, int Turned) state)
    {
        Unfold(state.Cabins);
        Turn(state.Cabins, state.Turned);
        Point(state);
    }

    void Point((Numbers Cabins, int Turned) state)
    {
        foreach (var (peg, way) in ways.Index())
        {
            way.Visible = IsOn && Rules.Can(state, peg);
            way.Rotation = state.Cabins.Contains(peg) ? 0 : 180;
        }
    }

    protected override void Show((Numbers Cabins, int Turned) before, int peg, (Numbers Cabins, int Turned) after, Action end)
    {
        foreach (var way in ways) way.Visible = false;
        int moved = Enumerable.Range(0, cabins.Length).First(cabin => before.Cabins[cabin] != after.Cabins[cabin]);
        Vector2 from = PlaceOf(before.Cabins[moved], before.Turned), to = PlaceOf(after.Cabins[moved], before.Turned);
        Tween.Start(this, SwingSeconds, () => t => cabins[moved].Position = Vector2.Lerp(from, to, t)).Then(() =>
        {
            Unfold(after.Cabins);
            PlayNewSound("rim.turns");
            Tween.Start(this, TurnSeconds, () => t => Turn(after.Cabins, before.Turned - t)).Then(() =>
            {
                Point(after);
                end();
            });
        });
    }

    void Unfold(Numbers places)
    {
        foreach (var (cabin, place) in places.Index()) folded[cabin].Visible = !(open[cabin].Visible = FerrisWheel.IsHook(place));
    }

    void Turn(Numbers places, float turned)
    {
        ring.Rotation = turned * 360 / FerrisWheel.Places;
        foreach (var (cabin, place) in places.Index()) cabins[cabin].Position = PlaceOf(place, turned);
    }

    static Vector2 PlaceOf(int place, float turned)
    {
        bool isHook = FerrisWheel.IsHook(place);
        return new Vector2(0, isHook ? -FromHubToHook : -FromHubToPeg).Turned((place + (isHook ? turned : 0)) * 360 / FerrisWheel.Places);
    }
}

/// <summary>The place of each cabin: a peg round the hub (0 to 5) or a hook on the rim (6 to 11). Then the number of places that the rim has turned.</summary>
sealed class FerrisWheel : Rules<(Numbers Cabins, int Turned), int>
{
    public const int Places = 6;

    public override (Numbers Cabins, int Turned) Start { get; } = (new(0, 1, 2, 3, 4, 5), 0);

    public static bool IsHook(int place) => place >= Places;

    /// <summary>The hook that faces a peg.</summary>
    public static int HookAt(int peg, int turned) => Places + (peg - turned + Places) % Places;

    public override IEnumerable<int> Moves((Numbers Cabins, int Turned) state) =>
        Enumerable.Range(0, Places).Where(peg => state.Cabins.Contains(peg) != state.Cabins.Contains(HookAt(peg, state.Turned)));

    public override (Numbers Cabins, int Turned) Apply((Numbers Cabins, int Turned) state, int peg)
    {
        int hook = HookAt(peg, state.Turned);
        var (from, to) = state.Cabins.Contains(peg) ? (peg, hook) : (hook, peg);
        return (state.Cabins.With((state.Cabins.IndexOf(from), to)), (state.Turned + Places - 1) % Places);
    }

    public override bool Solved((Numbers Cabins, int Turned) state) => state.Cabins.All(IsHook);

    public override (Numbers Cabins, int Turned) Alike((Numbers Cabins, int Turned) state) => (new([.. state.Cabins.Order()]), state.Turned);
}
