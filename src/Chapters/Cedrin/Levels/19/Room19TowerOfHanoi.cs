/// <summary>Six shell rings on three sticks. No ring may rest on a smaller one. On the middle stick, they form a whole shell again.</summary>
sealed class Room19TowerOfHanoi : RodGame
{
    static readonly Rods rods = new(start: [4, 3, 2, 1, 0, 12], goal: [11, 10, 9, 8, 7, 6], count: 3, room: 6, bySize: true);

    SceneObject[] gunsGlowing;          // marks the sticks that can take the lifted ring

    public Room19TowerOfHanoi(RoomPart part) : base(part, rods, level: 46, ground: -24, above: -390) { }

    protected override void Init()
    {
        base.Init();
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_19_GameInfo2");
    }

    protected override void Lifted(int rod)
    {
        var open = rods.Moves(Now).Where(move => move.From == rod).Select(move => move.To).ToHashSet();
        foreach (var (i, glow) in gunsGlowing.Index()) glow.Visible = open.Contains(i);
    }
}
