// Level 54: at midnight a little flame jumps out of the museum's oldest lantern. Two things are missing from their cases.
// When both are back, the lamps go out, and only then can the player see the door, which shines in the dark.

using static Birsk_54;
using static Birsk_54_1;
using static Birsk_54_2;
using static Birsk_54_3;
using static LonelyCase;

sealed class Birsk_54 : RoomPart            // the museum's hall
{
    public const int Wagon = 0, ZitherString = 1, Bell = 2, OxLamp = 3, DarkOxLamp = 4;

    static readonly ToolItem[] Items = Table(Row(Wagon), Row(ZitherString), Row(Bell), Row(OxLamp), Row(DarkOxLamp, window: "tool_0"));

    public static readonly int[] drumstickLabel = [9, 3, 4, 7], bellLabel = [7, 5, 4, 2], frogLabel = [4, 8, 9, 5], wagonLabel = [3, 4, 7, 4];
    public static readonly int[] oxLampLabel = [3, 2, 4, 3];        // the number of dots that shine next to each string of the zither
    public static readonly int[] doorSigns = [0, 1, 2, 3];          // the signs from the drum, the wagon, the ox lamp and the tiles

    ClickButton openBtn0, openBtn1; Anim aniHello, aniFly, dark, aniBack, aniDoor;

    protected override void Init()
    {
        Music("hidelevBGM");
        FirstSeen(1, Sound("lightFly"), Meanwhile(Play(aniHello, Enable(openBtn0))));
        Press(2, openBtn0, Finish(0), Clue("Birsk_54_GameInfo3"), Sound("lightFly"), Play(aniFly, Do<Birsk_54_3>(FlameArrived)));
        Shown(If(() => !Did(5) && CheckGameInfo("Birsk_54_GameInfo5", "Birsk_54_GameInfo6"), Do(5)));
        Step(5,
            Clue("Birsk_54_GameInfo2"), Forget("Birsk_54_GameInfo3"), Hide(Goto[0]), Do<Birsk_54_1>(TilesShine), Do<Birsk_54_3>(LightsOut),
            Sound("museum.dark"), Play(dark, Sound("lightFly"), Play(aniBack, Show(openBtn1))));
        Press(4, openBtn1, Finish(1), Clue("Birsk_54_GameInfo4"), Sound("lightFly"), Play(aniDoor, Show(Goto[4]), Open<Birsk_54_4>()));
    }
}

sealed class Birsk_54_0 : RoomPart          // the great stand: an ox lamp and a zither
{
    ClickButton getMc0; SceneObject ox;

    protected override void Init() => Pick(0, getMc0, ox, DarkOxLamp);
}

sealed class Birsk_54_0_0 : RoomPart        // the zither, with a string missing; when mended, it shows the ox lamp's number
{
    ClickButton openBtn0; Anim an0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, ZitherString, Clue("Birsk_54_GameInfo14"), Sound("piece.snap"), Sound("tavu_guzheng", .9, 1.5, 2.1, 2.7), Play(an0))
            .Else(Sound("zither.dull"), Replay(aniLack));
}

sealed class Birsk_54_0_1 : _Template_EmptyRoom;       // a picture on the stand

sealed class Birsk_54_1 : RoomPart          // the restorer's table
{
    public const int TilesShine = 2;

    protected override void Init() => Step(TilesShine, Show(Goto[2]));
}

sealed class Birsk_54_1_0() : _Template_PickupItem(ZitherString);

sealed class Birsk_54_1_1() : _Template_PickupItem(Wagon);

sealed class Birsk_54_1_2 : RoomPart        // a box of tiles that shine in the dark
{
    ClickButton[] tiles; ClickButton helpBtn, helpImg; ThreeXiaoGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        RuleCard(helpBtn, helpImg);
        Host(0, game, Clue("Birsk_54_GameInfo8"));
        Unsaved(tiles);                     // the tiles are shuffled each time
    }
}

sealed class Birsk_54_1_3 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the restorer's photos

sealed class Birsk_54_2 : RoomPart          // the showcases
{
    public const int LampReturned = 1;

    ClickButton place; Anim an0, aniPlace;

    protected override void Init()
    {
        On(place, Sound("stone.tap"), Replay(aniPlace), If(() => Inventory.instance.selectItemId is OxLamp or DarkOxLamp, NotYet()));
        Step(LampReturned, Sound("fangniuSnd"), Sound("fire.light", .8), Play(an0, After(2, Close())));
    }
}

sealed class Birsk_54_2_0 : RoomPart        // a drumstick that drums
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Clue("Birsk_54_GameInfo10"), Sound("tavu_qiaogu", .9, 1.3, 1.7), Play(an0));
}

/// <summary>An empty case whimpers until its thing is back. The desk must scan the thing first.</summary>
abstract class LonelyCase(string label, int thing) : RoomPart
{
    public const int ThingReturned = 0;

    ClickButton sad; Anim an0, aniSad;

    protected override void Init()
    {
        On(sad, Sound("case.sobs"), Replay(aniSad), If(() => Inventory.instance.selectItemId == thing, NotYet()));
        var whimpers = Loop("case.whimpers");
        Shown(Clue(label));
        Step(ThingReturned, Volume(whimpers, 0), Sound("heightTechSnd"), Sound("case.glad", 1), Play(an0));
    }
}

sealed class Birsk_54_2_1() : LonelyCase("Birsk_54_GameInfo11", Bell)        // the case of the bell
{
    ClickButton openBtn0; Anim aniLack;

    protected override void Init()
    {
        base.Init();
        // Once the desk is dark, the player puts the bell back by hand.
        Use(1, openBtn0, Bell, Clue("Birsk_54_GameInfo7"), Do(ThingReturned)).Else(Sound("case.sobs"), Replay(aniLack));
    }
}

sealed class Birsk_54_2_2 : RoomPart        // a frog in his bowl
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Clue("Birsk_54_GameInfo12"), Sound("frog.dives"), Play(an0));
}

sealed class Birsk_54_2_3() : LonelyCase("Birsk_54_GameInfo13", Wagon);       // the case of the toy wagon

sealed class Birsk_54_3 : RoomPart          // the museum's desk, with a plate that scans things
{
    static readonly int[] labelOf = [3, -1, 1, 4, -1];      // for each thing, the step of Birsk_54_3_0 that is done when the player types its number, or -1

    public const int FlameArrived = 3, LightsOut = 4;

    ClickButton openBtn0; SceneObject glow; SceneObject[] items; Anim an0, aniWrong, aniOut;

    static readonly (int Thing, int Step)[] scans = [(Wagon, 0), (OxLamp, 1), (Bell, 2)];

    static int Thing => Inventory.instance.selectItemId;
    bool IsAwaited => Waits && Thing >= 0 && Other<Birsk_54_3_0>().Did(labelOf[Thing]);

    /// <summary>The player has typed a number, and its thing hasn't been on the plate yet.</summary>
    bool Waits => Did(FlameArrived) && !Did(LightsOut) && scans.Any(scan => Other<Birsk_54_3_0>().Did(labelOf[scan.Thing]) && !Did(scan.Step));

    /// <summary>The plate takes nothing until it asks for something, and it never takes the string.</summary>
    bool IsScanned => Waits && Thing >= 0 && Thing != ZitherString;

    protected override void Init()
    {
        var hum = Loop("scan.loop", 0, onlyHere: true);
        Start(Hide(items));
        Shown(Volume(hum, 0), If(() => Waits, Volume(hum, .5)));
        Step(FlameArrived, Show(glow), Enable(openBtn0, Goto[0]));
        Step(LightsOut, Hide(glow), Disable(Goto[0]));
        On(openBtn0,
            If(() => Did(LightsOut), Sound("switch"), Replay(aniOut)),
            If(() => !Did(LightsOut) && !IsScanned, Sound("glass.tap"), If(() => scans.Any(scan => scan.Thing == Thing), NotYet())),
            If(() => IsScanned && !IsAwaited,
                Call(() => items.Only(Thing)), Sound("saomiaoSnd", 0, 1.5), Volume(hum, 0),
                Play(aniWrong, Sound("fangcuoSnd"), Hide(items), If(() => Waits, Volume(hum, .5)))),
            If(() => IsAwaited && Thing == Wagon, Needs(Wagon), Do(0)),
            If(() => IsAwaited && Thing == OxLamp, Needs(OxLamp), Do(1)),
            If(() => IsAwaited && Thing == Bell, Needs(Bell), Do(2)));
        Unsaved(aniWrong);
        Step(0, [Finish(0), Clue("Birsk_54_GameInfo5"), .. Scan(Wagon, Open<Birsk_54_2_3>(), Do<Birsk_54_2_3>(ThingReturned))]);
        Step(1, [Finish(1), Clue("Birsk_54_GameInfo6"), .. Scan(OxLamp, Open<Birsk_54_2>(), Do<Birsk_54_2>(LampReturned))]);
        Step(2, [Clue("Birsk_54_GameInfo7"), .. Scan(Bell, Open<Birsk_54_2_1>(), Do<Birsk_54_2_1>(ThingReturned))]);
    }

    Effect[] Scan(int thing, params Effect[] then) =>
        [Show(items[thing]), Sound("saomiaoSnd", 0, 1.5), Play(an0, [Sound("fangduiSnd"), Hide(items[thing]), .. then])];
}

sealed class Birsk_54_3_0 : RoomPart        // the keys of the desk: the number on a label brings up its thing, in its case or missing
{
    ClickButton[] numBtns; SceneObject[] inputSprite, items; Anim[] aniFound; Anim wenhao;

    protected override void Init()
    {
        var keys = Keys(numBtns, inputSprite, drumstickLabel, clue: "Birsk_54_GameInfo10", sound: "mimadi")
            .Wrong(wenhao, "yiwenSnd").JudgeAfter(.8).WinAfter(.2).Anew();
        Win(0, keys, Found(0));
        Win(1, keys.Also(bellLabel, "Birsk_54_GameInfo11"), Found(1));
        Win(2, keys.Also(frogLabel, "Birsk_54_GameInfo12"), Found(2));
        Win(3, keys.Also(wagonLabel, "Birsk_54_GameInfo13"), [Clue("Birsk_54_GameInfo50"), .. Found(3)]);
        Win(4, keys.Also(oxLampLabel, "Birsk_54_GameInfo14"), [Clue("Birsk_54_GameInfo60"), .. Found(4)]);
    }

    Effect[] Found(int thing) => [Sound("xianshiImg"), Show(items[thing]), Play(aniFound[thing], Close())];
}

sealed class Birsk_54_4 : RoomPart          // the stone door: the player presses four of its eight signs
{
    ClickButton[] btns; SceneObject[] lights, lamps; Anim doorAni, aniWrong; NextButton next;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Birsk_54_GameInfo5", "Birsk_54_GameInfo6", "Birsk_54_GameInfo8", "Birsk_54_GameInfo10"), Clue("Birsk_54_GameInfo1")));
        var signs = Keys(btns, [], doorSigns, clue: "Birsk_54_GameInfo1", sound: "pressStone")
            .Lights(lights).AnyOrder().Stay().Wrong(aniWrong, "pressStone4").JudgeAfter(1);
        signs.Changed += () =>
        {
            foreach (var (i, lamp) in lamps.Index()) lamp.Visible = i < signs.Now.Count(sign => sign >= 0);
        };
        Win(1, signs, Sound("gameWin"), Sound("stone.door"), Play(doorAni, Show(next)));
    }
}

sealed class Birsk_54_tool_0 : RoomPart     // the ox lamp in 3D
{
    Turned lamp; ClickButton getMc0; SceneObject flank; OxLampGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Host(0, game, Face(lamp, yaw: -14, pitch: 8, Sound("tiexiang"), Shift(flank, new(up: -165), Show(getMc0))));
        Pick(1, getMc0, Bell, Take(OxLamp), UseUp(DarkOxLamp), BackAway(lamp));
    }
}
