/// <summary>Shutters turn round the lamp on the ox's back. The pictures on four knobs are visible only in its light, and the player turns them upright.</summary>
sealed class OxLampGame(RoomPart part) : TurnedGame(part, new Settings([ToSide, .. Askew()], [Ways, 4, 4, 4, 4], goal: [ToKnobs, 0, 0, 0, 0]))
{
    const int Ways = 8, ToSide = 6, ToKnobs = 4;        // at first the light is visible, but it misses the knobs

    SceneObject shutters, beam; ClickButton cap; ClickButton[] knobs; SceneObject[] pictures;

    static int[] Askew() => [.. Enumerable.Range(0, 4).Select(_ => QVTool.Random.Range(1, 4))];

    protected override void Init()
    {
        HasWinSound = false;        // the ox makes its own sound when it opens
        Let(shutters, Ways, way => new(yaw: way * 360f / Ways), "tieguimen", cap);
        foreach (var knob in knobs) Let(knob, 4, quarter => new(yaw: quarter * 90), "dial.tick");
    }

    protected override void Look(Numbers now)
    {
        beam.Active = now[0] == ToKnobs;
        foreach (var picture in pictures) picture.Active = beam.Active;
    }
}
