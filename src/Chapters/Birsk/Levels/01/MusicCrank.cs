/// <summary>The crank of the music box: four turns open the gate on its front. It follows the finger; a tap turns it once round.</summary>
sealed class MusicCrank(RoomPart part) : TurnedGame(part, new Settings([0], [Ticks + 1], goal: [Ticks]))
{
    const int Round = 12, Ticks = 4 * Round;
    const float Opening = 105f / Ticks;

    Turned box; ClickButton handle2; SceneObject[] wings;

    protected override void Init()
    {
        var crank = Let(handle2, Ticks + 1, tick => new(lean: tick * 360 / Round), "sarn_chilun0");
        crank.Stride = Round;
        crank.Moved += tick =>
        {
            for (int i = 0; i < wings.Length; i++) box.Put(wings[i], new(yaw: (i == 0 ? -1 : 1) * Opening * tick));
        };
    }
}
