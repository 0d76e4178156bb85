// Level 46: the penguins in the freezer have forgotten the number of their door.
// The player thaws the locker, wins the computer's game of floes and fetches the light stone. Then the northern lights write the number on the ice.

using static Ambrel_46;

sealed class Ambrel_46 : RoomPart           // the ice cave
{
    public const int Bottle = 0, Pass = 1, Tin = 2, CoolBox = 3, LightStone = 4;

    static readonly ToolItem[] Items = Table(
        Row(Bottle), Row(Pass, info: "item1Show"), Row(Tin, window: "tool_0"), Row(CoolBox, window: "tool_1"), Row(LightStone));

    public static readonly int[] tin = [0, 3, 1, 2];                // the fish in the tin, from the left
    public static readonly int[] feeds = [7, 1, 3, 5];              // the number of each fish on the feeding plan
    public static readonly int[] owner = [3, 2, 0, 3, 1, 3, 0];     // the face on the pass, and the fish under it
    public static readonly int[] route = [2, 0, 1, 3];              // what the sledge passes, in order
    public static readonly int[] code = [9, 0, 6, 4];               // what the northern lights write

    Anim aniDoor; NextButton next;

    protected override void Init()
    {
        Loop("hum.loop", volume: .5);
        Solved(5, Goto[7], Sound("openDoorSnd"), Meanwhile(Play(aniDoor, Show(next))));
    }
}

sealed class Ambrel_46_0 : RoomPart         // a penguin, asleep beside his hot-water bottle
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Bottle);
}

sealed class Ambrel_46_1 : RoomPart         // the frozen locker
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Bottle, Sound("ice.melts"), Sound("locker.opens", 1.9), Play(an0, Show(openBtn1, Goto[0])))
            .Else(Refuse(), Sound("ice.knock"), Replay(aniLack));
        Pick(1, openBtn1, res0, Pass, Clue("Ambrel_46_GameInfo3"));
    }
}

sealed class Ambrel_46_1_0 : RoomPart       // the feeding plan inside the locker's door
{
    Anim aniRoll;

    protected override void Init()
    {
        Unveil(0, aniRoll, "scroll");
        Shown(Clue("Ambrel_46_GameInfo0"), If(() => CheckGameInfo("Ambrel_46_GameInfo1"), Clue("Ambrel_46_GameInfo2")));
    }
}

sealed class Ambrel_46_tool_0 : RoomPart    // the sardine tin, which rolls up its lid
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() =>
        Press(0, openBtn0,
            Clue("Ambrel_46_GameInfo1"), If(() => CheckGameInfo("Ambrel_46_GameInfo0"), Clue("Ambrel_46_GameInfo2")), Sound("can.open"), Play(an0));
}

sealed class Ambrel_46_3 : RoomPart         // the sledge map, rolled up
{
    Anim aniRoll;

    protected override void Init()
    {
        Unveil(0, aniRoll, "scroll");
        Shown(Clue("Ambrel_46_GameInfo5"), If(() => CheckGameInfo("Ambrel_46_GameInfo4"), Clue("Ambrel_46_GameInfo6")));
    }
}

sealed class Ambrel_46_4 : RoomPart         // the catch at the fishing hole
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Tin);
}

sealed class Ambrel_46_5 : RoomPart         // the computer under the snow
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Sound("snow.falls"), Play(an0, Show(Goto[0])));
}

sealed class Ambrel_46_5_0 : RoomPart       // the screen of the computer: first a login, then a game, then a picture
{
    ClickButton helpBtn, helpImg; ClickButton[] buttonArr; ClickButton backBtn, leftBtn, rightBtn;
    SceneObject[] faces, numArr; SceneObject cont, field, res0; AircraftMoveGame game;

    protected override void Init()
    {
        game = new(this);
        RuleCard(helpBtn, helpImg);
        int[] faceAndNumber = [owner[0], .. owner[1..].Select(fish => feeds[fish])];
        Win(0, new Login(this, buttonArr, backBtn, leftBtn, rightBtn, faces, numArr, faceAndNumber, "Ambrel_46_GameInfo3"),
            UseUp(Pass), Sound("sarn_diannaokaiji"), Hide(cont), Show(field), Ready(game));
        Host(1, game, Clue("Ambrel_46_GameInfo4"), If(() => CheckGameInfo("Ambrel_46_GameInfo5"), Clue("Ambrel_46_GameInfo6")), Hide(field), Show(res0));
    }
}

sealed class Ambrel_46_6 : RoomPart         // a tub of ice cream, with the cool box inside
{
    ClickButton getMc0; SceneObject mc0; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Enable(getMc0)));
        Pick(1, getMc0, mc0, CoolBox);
    }
}

sealed class Ambrel_46_6_0 : RoomPart       // the lock of the tub: four drums, which lie like fish in a tin
{
    static readonly int[] rations = [.. tin.Select(fish => feeds[fish])];

    ClickButton[] btnArr; SceneObject[] itemArr;

    protected override void Init() =>
        Win(0, DigitWheels(btnArr, itemArr, height: 240, rations, clue: "Ambrel_46_GameInfo2", sound: "sarn_chilun0").Quiet(), UseUp(Tin));
}

sealed class Ambrel_46_tool_1 : RoomPart    // the cool box: four keys under a flap, which shuts when the player puts the box away
{
    ClickButton openBtn0, openBtn1; ClickButton[] btnArr; SceneObject stone; Anim aniFlap, an0;

    protected override void Init()
    {
        Unsaved(aniFlap, openBtn0);
        On(openBtn0, Finish(0, actions: 1), Hide(openBtn0), Sound("box.open"), Play(aniFlap));
        Hidden(If(() => !Did(0), Set(() => aniFlap.Pose(0)), Show(openBtn0)));
        Win(0, Keys(btnArr, [], route, clue: "Ambrel_46_GameInfo6", sound: "elelocks").Sink(24).Behind(openBtn0),
            Finish(0, actions: 2), Hide(openBtn0), Sound("sarn_openBoxSnd"), Play(an0, Enable(openBtn1)));
        Pick(1, openBtn1, stone, LightStone, Finish(0), UseUp(CoolBox), Close());
    }
}

sealed class Ambrel_46_7 : RoomPart         // the keys of the freezer door
{
    ClickButton[] buttonArr; SceneObject[] numArr;

    protected override void Init() => Win(Keys(buttonArr, numArr, code, clue: "Ambrel_46_GameInfo7", sound: "elelocks"));
}

sealed class Ambrel_46_8 : RoomPart         // the sheet of ice
{
    ClickButton openBtn0; SceneObject stone; Anim an0, aniLack; MakeToLineGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        Use(0, openBtn0, LightStone, Sound("piece.snap"), Sound("shine", .3), Show(stone), Ready(game)).Else(Sound("ice.knock"), Replay(aniLack));
        Host(1, game, Clue("Ambrel_46_GameInfo7"), Sound("sarn_mofachang"), Play(an0));
    }
}
