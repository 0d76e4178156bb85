// Level 43: the tin bee sits on the last tile of the window shutter and gets up only for honey. The player presses a jar full with two combs and a crank.
// The bee flies up, and the shutter opens on a warm kitchen.

using static Ambrel_43;

sealed class Ambrel_43 : RoomPart            // a window box of tin flowers, high above the sleeping street
{
    public const int Pot = 0, Crank = 1, Cloth = 2, Can = 3, Comb = 4, Tile = 6, Honey = 7, OtherComb = 8, Leaf = 9, Knob = 10, Recipe = 11, HoneyPress = 12;

    // The unused row is a third comb that the player never finds.
    static readonly ToolItem[] Items = Table(
        Row(Pot, info: "item0Info"), Row(Crank), Row(Cloth, info: "item2Info"), Row(Can), Row(Comb), Row(5, given: 0), Row(Tile), Row(Honey, info: "item7Info"),
        Row(OtherComb), Row(Leaf), Row(Knob), Row(Recipe, info: "item11Show"), Row(HoneyPress, window: "tool_0"));

    public static readonly int[] dots = [3, 4, 1, 2, 4];                    // the dots of each ladybird, less one, from the top
    public static readonly int[] blooms = [0, 1, 1, 1, 1, 0, 0, 0, 1];      // 1 for each flower of the bed that is open
    public static readonly int[] guests = [2, 1, 3];                        // who is behind the pointed, the round and the square arch

    public const int ShutterOpened = 7;

    Anim an0; NextButton next;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .2);
        Step(ShutterOpened, Hide(Goto[6]), Sound("openDoorSnd"), Sound("bee.flies", 1.2), Meanwhile(Play(an0, Show(next))));
    }
}

sealed class Ambrel_43_0 : RoomPart          // the flower stand
{
    ClickButton getMc0; SceneObject crank; Anim an0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(2, getMc0, crank, Crank);
    }
}

sealed class Ambrel_43_0_0 : RoomPart        // the stand's four pots, each for one kind of flower
{
    ClickButton openBtn0; SceneObject fourth; Anim aniLack; MakeFolwerTogetGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Pot, Sound("clay.put"), Show(fourth), Ready(game)).Else(Sound("clay.put"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Ambrel_43_1 : RoomPart          // a dusty garden ball, somebody's knob, and the honey press
{
    ClickButton openBtn0, getMc0, openBtn1; SceneObject knob, press; Anim an0, aniLack;

    protected override void Init()
    {
        Pick(0, openBtn0, knob, Knob);
        Pick(1, getMc0, press, HoneyPress);
        Use(2, openBtn1, Cloth, Sound("wipe", .2), Sound("shine", 1.6), Play(an0, Show(Goto[0]), Clue("Ambrel_43_GameInfo0")))
            .Else(Refuse(), Sound("brush"), Replay(aniLack));
    }
}

sealed class Ambrel_43_1_0() : _Template_LookTips("Ambrel_43_GameInfo0");     // the insects' hotel, mirrored in the ball: left and right change sides

sealed class Ambrel_43_2 : RoomPart          // the seed cabinet, where a caterpillar holds the watering can
{
    ClickButton openBtn0, openBtn1, openBtn2; SceneObject can, res1; Anim an0, an1, aniDoor, aniNo, aniLack;

    protected override void Init()
    {
        Unveil(4, aniDoor, "cupboard.open");
        Shown(Clue("Ambrel_43_GameInfo1"));
        Use(1, openBtn0, Leaf, Sound("chew", .9), Meanwhile(Play(an0, Take(Can, can), Hide(can)))).Else(Refuse(), Sound("caterpillar.no"), Replay(aniNo));
        Use(2, openBtn1, Knob, Sound("screw", .2), Sound("sarn_chouti", 1), Meanwhile(Play(an1, Show(openBtn2))))
            .Else(Refuse(), Sound("drawer.stop"), Replay(aniLack));
        Pick(3, openBtn2, res1, Cloth);
    }
}

sealed class Ambrel_43_3 : RoomPart          // a thirsty bud, with five ladybirds under its loose leaf
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject leaf, comb; Anim an0, aniThirst;

    protected override void Init()
    {
        Pick(0, getMc0, leaf, Leaf, Clue("Ambrel_43_GameInfo2"));
        Use(1, openBtn0, Can, Sound("water.pour", .4), Sound("leaves", 1.8), Play(an0, Show(getMc1))).Else(Refuse(), Sound("leaves"), Replay(aniThirst));
        Pick(2, getMc1, comb, OtherComb);
    }
}

sealed class Ambrel_43_4 : RoomPart          // the honey box
{
    protected override void Init() => Solved(1, Goto[0]);
}

sealed class Ambrel_43_4_0 : RoomPart        // the lock of the honey box: five ladybirds on its door
{
    ClickButton[] btnArr; ClickButton openBtn0; SceneObject comb; Anim an0;

    protected override void Init()
    {
        Win(0, Wheels(btnArr, dots, clue: "Ambrel_43_GameInfo2", sound: "ladybird.clicks").Quiet().WinAfter(.8),
            Hide(btnArr), Sound("sarn_openBoxSnd"), Play(an0, Show(openBtn0)));
        Pick(1, openBtn0, comb, Comb, Done(stays: true));
    }
}

sealed class Ambrel_43_5 : RoomPart          // the bee
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim an0, aniNo;

    protected override void Init()
    {
        Use(0, openBtn0, Honey, Sound("drink", .8), Sound("bee.flies", 2.4), Play(an0, Show(openBtn1))).Else(Refuse(), Sound("bee.grumbles"), Replay(aniNo));
        Pick(1, openBtn1, res0, Tile);
    }
}

sealed class Ambrel_43_6 : RoomPart          // the roller shutter in front of the window
{
    ClickButton openBtn0; Anim an0;

    protected override void Init() => Press(0, openBtn0, Sound("sarn_tieliankai"), Sound("slats.roll", .5), Play(an0, Show(Goto[0])));
}

sealed class Ambrel_43_6_0 : RoomPart        // the nine tiles of the shutter, with the bee's one missing
{
    ClickButton openBtn0, helpBtn, helpImg; ClickButton[] itemArr; Anim aniLack; TurnNineRectPicGame game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true, Asks = Asks.Once };
        Use(0, openBtn0, Tile, Sound("piece.snap"), Show(itemArr[1]), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        RuleCard(helpBtn, helpImg);
        Host(1, game, Open<Ambrel_43>(), Do<Ambrel_43>(ShutterOpened));
    }
}

sealed class Ambrel_43_7 : RoomPart          // the insects' hotel
{
    ClickButton openBtn0; SceneObject recipe; Anim an0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_chouti"), Play(an0, Show(openBtn0)));
        Pick(1, openBtn0, recipe, Recipe);
    }
}

sealed class Ambrel_43_7_0 : RoomPart        // the three rooms of the hotel
{
    ClickButton[] btnArr;

    protected override void Init() => Win(0, Wheels(btnArr, guests, clue: "Ambrel_43_GameInfo0", sound: "guest.moves").Quiet());
}

sealed class Ambrel_43_8 : RoomPart          // a bed of nine tin flowers: a tap opens or shuts one
{
    ClickButton[] btnArr; ClickButton getMc0; SceneObject pot; Anim an0;

    protected override void Init()
    {
        Win(0, Wheels(btnArr, blooms, clue: "Ambrel_43_GameInfo1", sound: "tin.flower").Quiet().WinAfter(.8),
            Hide(btnArr), Sound("sarn_openBoxSnd"), Play(an0, Show(getMc0)));
        Pick(1, getMc0, pot, Pot);
    }
}

sealed class Ambrel_43_tool_0 : RoomPart     // the honey press: two combs first, then the crank
{
    ClickButton openBtn0, axle, openBtn1; SceneObject res2, res3, jar; Anim an0, aniLack, aniAxle;

    protected override void Init()
    {
        Use(0, openBtn0, Comb, Sound("piece.put"), Show(res2), If(() => Did(0, 1), Show(axle))).Else(Refuse(), Sound("wood.tap"), Replay(aniLack));
        Use(1, openBtn0, OtherComb, Sound("piece.put"), Show(res3), If(() => Did(0, 1), Show(axle)));
        Use(2, axle, Crank, Sound("honeypress.turns", .5), Sound("honey.runs", 1.4), UseUp(Recipe), Play(an0, Show(openBtn1)))
            .Else(Refuse(), Sound("iron.knock"), Replay(aniAxle));
        Pick(3, openBtn1, jar, Honey, UseUp(HoneyPress), Close());
    }
}
