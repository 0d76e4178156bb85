/// <summary>The player rolls a ball that pushes out the sun's six rays.</summary>
sealed class DragRotationBallGame(RoomPart part) : GrooveGame(part)
{
    Anim[] endObj;

    protected override void Init() => Roll(stations: [0, 92, 198], "ball.roll", "gear.tick");

    protected override void Mark(int ray, bool isOut, bool isNew)
    {
        if (!isNew)
        {
            endObj[ray].Pose(isOut ? 1 : 0);
            return;
        }
        PlayNewSound("ray.out");
        endObj[ray].Play();
    }
}
