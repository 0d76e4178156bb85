/// <summary>An egg that warms each of six nests it comes to.</summary>
sealed class DragRotationBallGame(RoomPart part) : GrooveGame(part)
{
    SceneObject[] endObj;

    protected override void Init() => Roll(stations: [0, 100, 235], "roosteregg.rolls", "roosteregg.disc");

    protected override void Mark(int nest, bool isWarm, bool isNew)
    {
        endObj[nest].Active = isWarm;
        if (isNew) PlayNewSound("roosteregg.warms");
    }
}
