/// <summary>An egg that warms each of six nests as it gets there. Two opposite nests are warm from the start, to show the aim.</summary>
sealed class DragRotationBallGame(RoomPart part) : GrooveGame(part, 0, 3)
{
    SceneObject[] endObj;

    protected override void Init() => Roll(stations: [0, 100, 235], "roosteregg.rolls", "roosteregg.disc");

    protected override void Mark(int nest, bool isWarm, bool isNew)
    {
        endObj[nest].Visible = isWarm;
        if (isNew) PlayNewSound("roosteregg.warms");
    }
}
