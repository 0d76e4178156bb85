/// <summary>A relief on twelve stone plates. Any two can swap places. A plate in the right place gets a bright rim.</summary>
sealed class TabletStoneExchangeClickGame(RoomPart part, int[] atFirst) : SwappingGame(part, new Slots(atFirst, [.. Enumerable.Range(0, atFirst.Length)]))
{
    ClickButton[] bullet; SceneObject[] correctLightEffect;

    protected override void Init() => Swap(bullet, "tnf_shitouyidong", seconds: .7).Choice.IgnoresSecondTap = true;

    protected override void Look(Numbers slots)
    {
        foreach (var (plate, rim) in correctLightEffect.Index()) rim.Visible = slots[plate] == plate;
    }
}
