/// <summary>Curlers on four rods. A ring lights up when the curler with its sign is in it.</summary>
sealed class Room9TowerOfHanoi : RodGame
{
    readonly Rods rods;

    SceneObject[] complatedEffect;      // the light of each ring

    public Room9TowerOfHanoi(RoomPart part, Rods rods) : base(part, rods, level: 104, ground: 176, above: -250)
    {
        this.rods = rods;
        Solution = [(2, 3), (0, 2), (3, 2), (3, 2), (3, 0), (1, 3), (0, 3), (1, 3), (1, 3), (0, 1), (0, 1), (0, 1), (3, 0), (1, 3), (1, 0), (1, 0), (3, 1)];
    }

    protected override void Init()
    {
        base.Init();
        (TipsButton, GameInfoName) = (TipsBtn, "Cedrin_9_GameInfo2");
    }

    protected override void Look(Numbers state)
    {
        foreach (var (i, ring) in complatedEffect.Index()) ring.Visible = rods.IsRight(state, i);
    }

    protected override void Leave(int curler)
    {
        if (curler < complatedEffect.Length) complatedEffect[curler].Visible = false;
    }
}
