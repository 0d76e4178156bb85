// Level 39: light comes back to the zoo keeper's house. Mask, suit and air bottle dress the keeper on a slate, and the skunks' gate opens.

using static Elmaq_39;
using static Elmaq_39_0;
using static Elmaq_39_3;
using static Elmaq_39_6;

sealed class Elmaq_39 : RoomPart
{
    public const int Picture = 0, Pliers = 1, Mask = 2, TrunkKey = 3, Switch = 5, CallTable = 6, Suit = 7, AirBottle = 8, Slate = 9, Key = 10;
    public static readonly ItemPiece OtherHalf = new(TrunkKey, 2);

    static readonly ToolItem[] Items = Table(
        Row(Picture, info: "item0Show"), Row(Pliers), Row(Mask), Row(TrunkKey, pieces: 2), Row(TrunkKey, pieces: 2), Row(Switch),
        Row(CallTable, info: "item6Show"), Row(Suit), Row(AirBottle), Row(Slate, window: "tool_0"), Row(Key));

    public const int PowerBack = 3, GateOpened = 16;

    SceneObject night; Anim power, anim0; NextButton next;

    protected override void Init()
    {
        Step(PowerBack, Hide(night), Enable(Goto[1..6]), Sound("power.up"), Meanwhile(Play(power)));
        Step(GateOpened, Sound("wisk_39_kaisuo", .5), Sound("gate.open", 1), Meanwhile(Play(anim0, Show(next))));
    }
}

sealed class Elmaq_39_0 : RoomPart      // the fuse box
{
    public const int FusesSet = 1;

    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("wisk_39_kaisuo"), Sound("wisk_39_tieguimen", .8), Play(anim0, Enable(Goto[0])))
            .Else(Sound("iron.knock"), Replay(aniStuck));
        Step(FusesSet, Hide(Goto[0]));
    }
}

sealed class Elmaq_39_0_0 : RoomPart    // the brass arms in the fuse box: current must run through all of them
{
    // For each arm, the ones that it reaches to the left, below, to the right and above, or -1.
    static readonly int[] links =
    [
        -1, 12, -1, 1,   -1, -1, 2, -1,   1, -1, 3, -1,   2, 7, -1, -1,   -1, 9, 5, -1,   4, 10, 6, -1,   5, 11, -1, -1,
        -1, 14, 8, 3,   7, 15, 16, -1,   -1, -1, 10, 4,   9, 17, 11, 5,   10, 18, -1, 6,   -1, 20, 13, -1,   12, 21, 14, -1,
        13, 22, 15, 7,   14, 23, -1, 8,   -1, -1, 17, 9,   -1, 24, 18, 10,   17, 25, 19, 11,   18, 26, -1, -1,   -1, -1, 21, 12,
        20, -1, 22, 13,   21, -1, 23, 14,   22, -1, -1, 15,   -1, -1, 25, 17,   24, -1, 26, 18,   25, -1, -1, 19
    ];
    static readonly int[] armStart = [1, 2, 0, 0, 2, 2, 0, 0, 1, 3, 3, 2, 1, 2, 2, 0, 0, 3, 0, 1, 3, 3, 0, 0, 2, 2, 3];
    static readonly int[] armGoal = [3, 2, 2, 1, 2, 2, 1, 1, 2, 3, 0, 1, 1, 0, 0, 3, 2, 3, 2, 1, 2, 2, 2, 3, 0, 0, 0];

    // The position of each arm, also for the drawing.
    static readonly int[] armColumn = [0, 0, 1, 2, 4, 5, 6, 2, 3, 4, 5, 6, 0, 1, 2, 3, 4, 5, 6, 7, 0, 1, 2, 3, 5, 6, 7];
    static readonly int[] armRow = [1, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 2, 2, 3, 3, 3, 3, 3, 3, 3];

    ElectricBoxGame boxGame;

    protected override void Init()
    {
        boxGame = new(this, links, armStart, armGoal, armColumn);
        Host(boxGame, Open<Elmaq_39>(), Do<Elmaq_39>(PowerBack), Do<Elmaq_39_0>(FusesSet), Do<Elmaq_39_6>(CornerLit));
    }
}

sealed class Elmaq_39_1 : RoomPart      // four lockers, whose animals are the code for the slate
{
    ClickButton[] OpenBtn, GetMc; SceneObject[] Mc; Anim[] anims;

    protected override void Init()
    {
        Shown(Clue("Elmaq_39_GameInfo0"));
        foreach (var (i, item) in new[] { Picture, Pliers, Mask, TrunkKey }.Index())
        {
            int open = i * 2, take = open + 1;
            Step(open, Toggle(anims[i]));
            On(OpenBtn[i], If(() => !Did(open) || Did(take), Sound("wisk_39_tieguimen"), Do(open)));     // the player can shut an empty locker again
            Pick(take, GetMc[i], Mc[i], item, item == Picture ? [AtSight(Clue("Elmaq_39_GameInfo3"))] : []);
        }
    }
}

sealed class Elmaq_39_2 : RoomPart      // the empty cage, with the radio's switch behind its mesh
{
    ClickButton OpenBtn0; SceneObject Mc0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Pliers, Sound("wire.cut", .3, .6, .9, 1.2), Play(anim0, Take(Switch, Mc0), Hide(Mc0))).Else(Sound("spring"), Replay(aniStuck));
}

sealed class Elmaq_39_3 : RoomPart      // the radio
{
    public const int AnswerPrinted = 2;

    ClickButton GetMc0, OpenBtn0; SceneObject Mc0; Anim anim0, strip;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, CallTable, Clue("Elmaq_39_GameInfo4"));
        Use(1, OpenBtn0, Switch, Sound("lock.click", .5), Sound("switch", 1), Play(anim0, Enable(Goto[0])));
        Step(AnswerPrinted, Clue("Elmaq_39_GameInfo2"), Sound("ticker", .1), Play(strip));
    }
}

sealed class Elmaq_39_3_0 : RoomPart    // the radio's key, which calls the animals of the picture as the table says
{
    static readonly int[] calledAnimals = [2, 0, 3, 1, 5];

    // The call of each animal in the table: 0 short, 1 long.
    static readonly int[] allCalls =
    [
        1, 1, 0, 0, 0,   1, 1, 1, 1, 0,   0, 0, 1, 1, 1,   0, 0, 0, 1, 1,
        0, 1, 0, 1, 0,   0, 0, 1, 0, 0,   1, 1, 0, 1, 1,   1, 0, 1, 0, 1
    ];
    static readonly int[] allTarIndex = [.. calledAnimals.SelectMany(animal => allCalls[(animal * 5)..(animal * 5 + 5)])];

    ClickButton baseBtn1, baseBtn2; SceneObject obj_01, obj_02, objBtn; SceneObject[] allShowImgs, wenhao, shuzi; Anim anim0;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_39_GameInfo3", "Elmaq_39_GameInfo4"), Clue("Elmaq_39_GameInfo1")));
        string[] voices = ["crab", "hm", "sheep", "quack", "snail.yes"];
        var calls = new CallLock(this, baseBtn2, baseBtn1, objBtn, obj_01, obj_02,
            allShowImgs, wenhao, shuzi, voices, allTarIndex, clue: "Elmaq_39_GameInfo1").Quiet();
        Win(0, calls, UseUp(Picture), UseUp(CallTable), Sound("wisk_39_di"), Play(anim0, Close(), Do<Elmaq_39_3>(AnswerPrinted)));
    }
}

sealed class Elmaq_39_4 : RoomPart      // the trunk with two keyholes
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject fhf; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, TrunkKey, Sound("wisk_39_kaisuo", .5), Sound("box.open", 1.1), Play(anim0, Enable(OpenBtn1)))
            .Else(Sound("iron.knock"), Replay(aniStuck));
        Pick(1, OpenBtn1, fhf, Suit);
    }
}

sealed class Elmaq_39_5 : RoomPart      // the feeding board
{
    ClickButton OpenBtn0, GetMc0; SceneObject Mc0, Mc0_1; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("wood.slide.long"), Play(anim0, Enable(Goto[0])));
        Solved(2, Goto[0], Sound("cupboard.open"), Play(anim1, Enable(GetMc0)));
        Pick(1, GetMc0, Mc0_1, OtherHalf, Take(AirBottle, Mc0), Hide(Mc0));
    }
}

sealed class Elmaq_39_5_0 : RoomPart    // the board's five signs: the food that each animal wishes for
{
    static readonly int[] tarImgIndex = [4, 1, 5, 2, 6];
    static readonly int[] windowOfCall = [3, 0, 4, 1, 2];   // the window of each animal, in the order in which the radio calls them

    ClickButton[] baseButtons;

    protected override void Init() => Win(Wheels(baseButtons, tarImgIndex, clue: "Elmaq_39_GameInfo2", sound: "wisk_password").Quiet());
}

sealed class Elmaq_39_6 : RoomPart      // the corner with the slate
{
    public const int CornerLit = 2;

    ClickButton GetMc0; SceneObject Mc0; Anim anim0;
    GetStarsButtonV2 star;              // in a boot, and visible only with the light on

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Slate);
        Step(CornerLit, Enable(star));
        Star(star, Sound("bounce"), anim0);
    }
}

sealed class Elmaq_39_6_0() : _Template_PickupItem(Key);     // the emergency lamp

sealed class Elmaq_39_Tool_0 : RoomPart // the slate: a lock, a map, and the keeper, who needs his things
{
    static readonly int[] tarPwdIndex = [4, 2, 6, 0];
    static readonly int[] lampOfLocker = [3, 1, 0, 2];      // the lamp to which the chalk line of each locker leads

    // The points of the map, and where the arrows lead from each: up, down, right, left with the bridges up, then the same with the bridges down.
    static readonly int[] mapX =
    [
        -458, -458, -370, -370, -308, -458, -194, -194, -106, -282, -282, 264, 176, 176, 176, 88, 88, -18, 264, 264, -18, -18,
        -18, 105, -194, -194, -247, -247, -106, -106, -370, -194, -194, -106, -106, -18, -370, -370, -458, 88, 264, 35, -194, -528
    ];
    static readonly int[] mapY =
    [
        0, 66, 66, 132, 132, 132, -264, -198, -198, -198, -132, 132, 132, -198, -66, -66, -132, -132, -66, 0, 0, 66,
        198, 198, 198, 132, 132, 66, 66, 0, 0, 0, -66, -66, -132, -198, -132, -66, -66, -198, -198, -132, 264, 132
    ];
    static readonly int[] routes =
    [
        -1, 1, -1, -1, -1, -1, -1, -1,   0, 5, 2, -1, -1, -1, -1, -1,   -1, 3, -1, 1, 30, -1, 27, -1,   2, -1, 4, -1, -1, -1, -1, -1,
        -1, -1, -1, 3, -1, -1, -1, -1,   1, -1, -1, 43, -1, -1, -1, -1,   42, 7, -1, -1, -1, -1, -1, -1,   6, -1, 8, 9, -1, -1, -1, -1,
        -1, -1, -1, 7, -1, 34, 35, -1,   -1, 10, 7, -1, -1, -1, -1, -1,   9, -1, -1, -1, -1, -1, -1, 36,   -1, -1, 43, 12, -1, -1, -1, -1,
        -1, -1, 11, -1, -1, -1, -1, -1,   -1, 14, -1, -1, -1, -1, 40, 39,   13, -1, -1, 15, -1, -1, -1, -1,   16, -1, 14, -1, -1, -1, -1, -1,
        -1, 15, -1, 17, -1, -1, -1, -1,   -1, -1, 16, -1, -1, -1, -1, 34,   -1, 19, -1, -1, -1, -1, -1, -1,   18, -1, -1, 20, -1, -1, -1, -1,
        -1, 21, 19, -1, -1, -1, -1, -1,   20, 22, -1, 28, -1, -1, -1, -1,   21, -1, 23, 24, -1, -1, -1, -1,   -1, -1, -1, 22, -1, -1, -1, -1,
        -1, 42, 22, -1, 25, -1, -1, -1,   -1, -1, -1, -1, -1, 24, -1, 26,   -1, -1, -1, -1, 27, -1, 25, -1,   -1, -1, -1, -1, -1, 26, 28, 2,
        -1, -1, 21, -1, 29, -1, -1, 27,   -1, -1, -1, -1, -1, 28, -1, -1,   -1, -1, -1, -1, -1, 2, 31, -1,   -1, -1, -1, -1, 32, -1, -1, 30,
        -1, -1, -1, -1, -1, 31, 33, -1,   -1, -1, -1, -1, 34, -1, -1, 32,   -1, -1, -1, -1, 8, 33, 17, -1,   -1, -1, -1, -1, -1, -1, -1, 8,
        -1, -1, -1, -1, -1, 37, 10, -1,   -1, -1, -1, -1, 36, -1, -1, 38,   -1, -1, -1, -1, -1, -1, 37, -1,   -1, -1, -1, -1, -1, -1, 13, -1,
        -1, -1, -1, -1, -1, -1, -1, -1,   -1, -1, 16, 17, -1, -1, -1, -1,   24, 6, -1, -1, -1, -1, -1, -1,   -1, -1, 5, 11, -1, -1, -1, -1
    ];

    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; ClickButton[] keys; SceneObject obj_01, obj_02, obj_03;
    SceneObject[] pwdLights, keyLights; Anim anim0, anim1, anim2, anim3;
    TabletGame tabletGame;

    protected override void Init()
    {
        tabletGame = new(this, routes);
        Win(0, Keys(keys, pwdLights, tarPwdIndex, clue: "Elmaq_39_GameInfo0", sound: "wisk_39_mima").Lights(keyLights).Wrong("wisk_Error"),
            Sound("wisk_39_di"), Hide(obj_01), Show(obj_02), Ready(tabletGame));
        Host(1, tabletGame, Hide(obj_02), Show(obj_03));
        var dressed = If(() => Did(2, 3, 4), UseUp(Slate), Sound("wisk_39_ha"), Play(anim0, Close(), Do<Elmaq_39>(GateOpened)));
        Use(2, OpenBtn0, Mask, Sound("cloth"), Play(anim1, dressed));
        Use(3, OpenBtn1, Suit, Sound("cloth"), Play(anim2, dressed));
        Use(4, OpenBtn2, AirBottle, Sound("latch", .2), Play(anim3, dressed));
    }
}
