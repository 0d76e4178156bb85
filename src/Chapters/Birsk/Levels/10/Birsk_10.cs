// Level 10: an old actor's ghost returns to his stage only for applause. A television in the front row can clap, but its cable and a tape are missing.

using System.Numerics;
using static Birsk_10;

sealed class Birsk_10 : RoomPart            // an empty stage
{
    public const int Tape = 0, Cable = 1, FanKey = 2, Switch = 4;

    static readonly ToolItem[] Items = Table(Row(Tape), Row(Cable), Row(FanKey), Row(3, given: 0), Row(Switch), Row(5, given: 0));

    public static readonly int[] scenes = [1, 0, 3, 2];             // the scene for each panel, told by his fan: 0 closed, 1 half open, 2 open, 3 thrown
    public static readonly int[] pinned = [1, 3, 0, 2];             // the scene on each photo; its gold corner shows which panel it belongs to
    public static readonly int[] tilesAtFirst = [3, 2, 0, 1];       // the place of each painted panel at first

    public const int RoomShut = 2;

    Anim aniEnd;

    protected override void Init()
    {
        Step(RoomShut, Disable(Goto[3]));
        Solved(6, Goto[6], Sound("applause", 0, 2.5), Sound("fan.opens", .8), Sound("ghost", 2), Sound("curtain", 5.2), Play(aniEnd, EndLevel()));
    }
}

sealed class Birsk_10_0 : RoomPart          // a poster of masks on cords
{
    Anim aniPoster;

    protected override void Init()
    {
        Shown(Clue("Birsk_10_GameInfo0"));
        Unveil(1, aniPoster, "scroll");
    }
}

sealed class Birsk_10_1 : RoomPart          // the costume chest
{
    ClickButton getMc0, getMc1; SceneObject mc0, mc1; Anim aniOpen;

    protected override void Init()
    {
        Pick(0, getMc0, mc0, Cable);
        Solved(1, Goto[0], Sound("openBoxSnd"), Play(aniOpen, Enable(getMc1)));
        Pick(2, getMc1, mc1, Switch);
    }
}

sealed class Birsk_10_1_0 : RoomPart        // the lock of the chest: the same masks slide on cords
{
    const int Knot = 110;                   // the distance between two knots
    public static readonly int[] heights = [2, 2, 1, 3];

    ClickButton[] btnArr, cords;

    protected override void Init() => Win(0, Sliders(btnArr, positions: 4, heights, clue: "Birsk_10_GameInfo0", sound: "bead").Rise(Knot).Along(cords).Quiet());
}

sealed class Birsk_10_2 : RoomPart          // the wind machine under four banners
{
    GetStarsButtonV2 GetStar;

    protected override void Init()
    {
        var wind = Loop("oldfanSnd", volume: 0);
        Solved(0, Goto[0], Clue("Birsk_10_GameInfo1"), Volume(wind, 1));
    }
}

sealed class Birsk_10_2_0 : RoomPart        // the hole for the wind machine's switch
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Switch, Sound("piece.put"), Sound("switch", .8), Play(an0)).Else(Refuse(), Sound("spark"), Replay(aniLack));
}

sealed class Birsk_10_3 : RoomPart          // the property room, whose door shuts again by itself
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim aniOpen, aniBox, aniShut;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("damumen"), Play(aniOpen, Enable(openBtn0)));
        Press(1, openBtn0, Sound("openBoxSnd"), Play(aniBox, Enable(getMc0)));
        Pick(2, getMc0, mc0, FanKey, Sound("damumen", .3), Play(aniShut), Do<Birsk_10>(RoomShut));
    }
}

sealed class Birsk_10_3_0 : RoomPart        // the lock of the property room: four drums with the pictures on the banners
{
    public static readonly int[] banners = [1, 1, 2, 3];
    public static readonly int[] hung = [3, 0, 1, 2];               // the drum that belongs to each banner, told by its stripes

    ClickButton[] btnArr; SceneObject[] strips;

    protected override void Init() =>
        Win(0, DigitWheels(btnArr, strips, height: 150, banners, clue: "Birsk_10_GameInfo1", sound: "sarn_chilun0", digits: 5).Quiet(), Sound("opendoorkdSnd"));
}

sealed class Birsk_10_4() : _Template_LookTips("Birsk_10_GameInfo2");     // photos of the actor's play

sealed class Birsk_10_5 : RoomPart          // the actor's wardrobe, with the same scenes on painted panels
{
    ClickButton[] itemArr; ClickButton getMc0; SceneObject mc0; Anim aniOpen, aniDrawer;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kaimumen"), Play(aniOpen, Enable(itemArr)));
        Win(1, Swap(itemArr, tilesAtFirst, [0, 1, 2, 3], clue: "Birsk_10_GameInfo2", sound: "piece.put", seconds: 1).Lands().Dealt().Quiet(),
            Sound("chouti"), Play(aniDrawer, Enable(getMc0)));
        Pick(2, getMc0, mc0, Tape);
    }
}

sealed class Birsk_10_5_0 : RoomPart        // the lock of the wardrobe
{
    ClickButton OpenBtn0; Anim an0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, FanKey, Sound("key.turn", .3), Sound("lock.open", .8), Play(an0)).Else(Refuse(), Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_10_6 : RoomPart          // the television
{
    ClickButton openBtn0, openBtn1; Anim aniTape, aniClap, aniLack;

    protected override void Init()
    {
        var snow = Loop("xuehuapin", volume: 0);
        Solved(0, Goto[0], Volume(snow, .5), If(() => Did(1), Enable(openBtn1)));
        Use(1, openBtn0, Tape, Sound("cassette"), Play(aniTape), If(() => Did(0), Enable(openBtn1))).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Press(3, openBtn1, Sound("kaiguanaaa"), Volume(snow, 0), Sound("applause", .4), Play(aniClap), Done());
    }
}

sealed class Birsk_10_6_0 : RoomPart        // the side of the television: a socket without a cable
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init()
    {
        var hum = Loop("fullESnd", volume: .4);
        Use(0, openBtn0, Cable, Volume(hum, 0), Sound("piece.snap", .3, .8), Sound("power.up", 1), Play(an0)).Else(Refuse(), Sound("spark"), Replay(aniLack));
    }
}
