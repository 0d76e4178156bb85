/// <summary>A 3D radio. It plays when it is switched on, its aerial is up and its pointer is at the right station. The order doesn't matter.</summary>
sealed class RadioTuning(RoomPart part, Loop noise) : TurnedGame(part, new Settings([0, 0, 0], [2, 2, Stations], goal: [1, 1, Birsk_18.songStation]))
{
    const int Stations = 7;

    ClickButton power, rod, knob; SceneObject aerial, lamp, pointer; // the rod lies on the radio's lid or stands up

    protected override void Init()
    {
        HasWinSound = false;        // the radio plays the song instead
        Let(power, 2, on => new(yaw: on * 90), "switch");
        Let(aerial, 2, up => new(lean: up * 90 - 90), "iron.slide", rod);
        Let(knob, Stations, station => new(yaw: station * 40), "dial.tick").Moved += station => pointer.Position = new(station * 46 - 138, pointer.Position.Y);
    }

    protected override void Look(Numbers now)
    {
        lamp.Visible = now[0] == 1;
        noise.Volume = IsOn ? now[0] * (1 - .5 * now[1]) : 0;
    }
}
