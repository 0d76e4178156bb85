/// <summary>An egg that warms each of six nests it comes to. Two opposite ones are warm already, and show what is wanted.</summary>
sealed class DragRotationBallGame(RoomPart part) : GrooveGame(part, 0, 3)
{
    SceneObject[] endObj;

    protected override void Init() => Roll(stations: [0, 100, 235], "roosteregg.rolls", "roosteregg.disc");

    protected override void Mark(int nest, bool isWarm, bool isNew)
    {
        endObj[nest].Active = isWarm;
        if (isNew) PlayNewSound("roosteregg.warms");
    }
}
