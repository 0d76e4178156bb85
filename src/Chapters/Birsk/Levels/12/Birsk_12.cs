// Level 12: a storm has left the island in a mess. When the chimney is back on its hut, the player gets the wheel for the mill.
// The mill drives the saw, and the saw cuts the plank for the boat.

using static Birsk_12;
using static Birsk_12_4;

sealed class Birsk_12 : RoomPart            // the beach, with the town across the water
{
    public const int Axe = 0, Trunk = 1, Chimney = 2, Wheel = 3, Plank = 4, Hammer = 5;

    static readonly ToolItem[] Items = Table(Row(Axe), Row(Trunk), Row(Chimney), Row(Wheel), Row(Plank), Row(Hammer));

    public const int MillTurns = 6, BoatMended = 15, SailSet = 16;
    const float FlightSeconds = 22;         // how long a gull takes to carry the star past, again and again

    ClickButton exit; GetStarsButtonV2 star; SceneObject gull; Anim aniLamps, aniSail;

    protected override void Init()
    {
        MusicRests();                       // the player hears only the sea and the gulls
        Loop("sea.loop", volume: .5);
        Unsaved(gull);
        Clock.instance.When(gull, Fly, () => { }).IsForPlayer = true;
        Step(MillTurns, Sound("lanterns.rise"), Sound("gull", .8), Sound("gears", 2), Play(aniLamps, Do<Birsk_12_4>(SawRuns)));
        Step(BoatMended, Hide(Goto[6]), Show(exit));
        Press(SailSet, exit, Sound("sail.fills"), Sound("water.pour", 1.6), Play(aniSail, EndLevel()));
    }

    /// <returns>False, because the gull never stops.</returns>
    bool Fly()
    {
        if (!gull.IsShown) return false;        // the room's first picture isn't finished until everything in it stands still
        float way = (float)(Clock.instance.Now / FlightSeconds % 1);
        gull.Position = new(1400 - 1540 * way, 60 + 14 * MathF.Sin(way * 20));
        return false;
    }
}

sealed class Birsk_12_0 : RoomPart          // palms with loose leaves, shaken one after the other. The storm has snapped a fourth
{
    ClickButton OpenBtn3, GetMc0, GetMc1; ClickButton[] shake; SceneObject mc0, mc1; Anim[] fall; Anim anCut, aniLack;

    protected override void Init()
    {
        Press(0, shake[0], Hide(shake[0]), Sound("leaves"), Sound("wood.knock", .6), Meanwhile(Play(fall[0])), Enable(shake[1]));
        Press(1, shake[1], Hide(shake[1]), Sound("leaves"), Meanwhile(Play(fall[1])), Enable(shake[2]));
        Press(2, shake[2], Hide(shake[2]), Sound("leaves"), Sound("clay.put", .7), Play(fall[2], Show(GetMc0)));
        Pick(3, GetMc0, mc0, Chimney);
        Use(4, OpenBtn3, Axe, Sound("axe", .2, .8, 1.3), Sound("wood.knock", 2), Play(anCut, Show(GetMc1))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(5, GetMc1, mc1, Trunk);
    }
}

sealed class Birsk_12_1 : RoomPart          // the hut, which coughs through the hole in its roof
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim an0, aniCough;

    protected override void Init()
    {
        Use(0, OpenBtn0, Chimney, Sound("clay.put", .5), Sound("door.open", 1.8), Play(an0, Enable(GetMc0))).Else(Sound("cough"), Replay(aniCough));
        Pick(1, GetMc0, mc0, Wheel);
    }
}

sealed class Birsk_12_2 : RoomPart          // the chopping block
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init() => Pick(0, GetMc0, mc0, Axe);
}

sealed class Birsk_12_3 : RoomPart          // the mill: a bare hub with one pin
{
    ClickButton OpenBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Wheel, Clue("Birsk_12_GameInfo0"), Sound("piece.put", .5), Sound("wood.creak.long", .9), Play(an0, Close(), Do<Birsk_12>(MillTurns)))
            .Else(Sound("wood.creak"), Replay(aniLack));
}

sealed class Birsk_12_4 : RoomPart          // the sawmill. As long as it stands still, a gull thinks it is hers
{
    public const int SawRuns = 0;

    ClickButton OpenBtn0, GetMc0, gull; SceneObject mc0; Anim an1, aniPeck;

    protected override void Init()
    {
        var saw = Loop("pvr_jiqimada", volume: 0);
        Shown(If(() => CheckGameInfo("Birsk_12_GameInfo0"), Volume(saw, .4)));      // the saw runs once the mill turns
        On(gull, CantDo(), Sound("gull"), Replay(aniPeck));
        Step(SawRuns, Hide(gull), Show(OpenBtn0));
        Use(1, OpenBtn0, Trunk, Sound("wood.saw", .5, 1.6), Play(an1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Plank);
    }
}

sealed class Birsk_12_5 : RoomPart          // the grandchildren's car, up to its doors in sand
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("car.door"), Play(an0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Hammer);
    }
}

sealed class Birsk_12_6 : RoomPart          // the boat, with a plank missing
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim an0, an1, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Plank, Sound("piece.put", .6), Sound("wood.creak", 1), Play(an0, Show(OpenBtn1))).Else(Sound("wood.tap"), Replay(aniLack));
        Use(1, OpenBtn1, Hammer, Sound("hammer", .5, .9, 1.7, 2.1), Play(an1, Do<Birsk_12>(BoatMended), After(.5, Show(OpenBtn2))));
        On(OpenBtn2, Open<Birsk_12>(), Do<Birsk_12>(SailSet));
    }
}
