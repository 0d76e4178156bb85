/// <summary>The crank of the music box: four turns open the gate on its front.</summary>
sealed class MusicCrank(RoomPart part) : CrankGame(part, turns: 4, "sarn_chilun0")
{
    const float Opening = 105;

    Turned box; SceneObject[] wings;

    protected override void Wind(float done)
    {
        for (int i = 0; i < wings.Length; i++) box.Put(wings[i], new(yaw: (i == 0 ? -1 : 1) * Opening * done));
    }
}
