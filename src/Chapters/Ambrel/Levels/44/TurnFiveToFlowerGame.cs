/// <summary>Five petals round a sixth. Each of four knobs moves two neighbours and the middle petal on by one place.
/// The golden butterfly painted across all of them must be whole.</summary>
sealed class TurnFiveToFlowerGame(RoomPart part)
    : TurningGame(part, new Turntables([.. Ambrel_44_10.petals], goal: [0, 1, 2, 3, 4, 5], tables: [[4, 0, 5], [0, 1, 5], [1, 2, 5], [3, 4, 5]]))
{
    const double TurnSeconds = .5;

    ClickButton[] btnArr; SceneObject[] itemArr, places; SceneObject hollow; ClickButton openBtn0;

    protected override void Init()
    {
        Deal();
        Turn(btnArr, itemArr, places.Select(place => place.Position), "cloth", TurnSeconds);
    }

    /// <summary>The button returns to the order that the player began with. A new one would cost them their place after one wrong press.</summary>
    protected override Numbers Again() => Start;

    protected override void Look(Numbers state) => FollowHollow();

    protected override void Show(Numbers before, int move, Numbers after, Action end)
    {
        base.Show(before, move, after, end);
        Tween.Start(hollow, TurnSeconds, () => _ => FollowHollow());
    }

    /// <summary>The hollow of the missing petal moves like the other petals.</summary>
    void FollowHollow() => hollow.Position = openBtn0.Position = itemArr[0].Position;
}
