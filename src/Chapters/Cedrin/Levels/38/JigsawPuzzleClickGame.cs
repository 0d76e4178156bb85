/// <summary>A painted garden in nine medallions. Neighbours can swap places.</summary>
sealed class JigsawPuzzleClickGame(RoomPart part) : SwappingGame(part, new Neighbours(3, Cedrin_38_9.medalsAtFirst))
{
    ClickButton[] bullet;

    protected override void Init() => Swap(bullet, "metal.drop", seconds: .2).Choice.Misfit = Misfit.ChangesNothing;
}
