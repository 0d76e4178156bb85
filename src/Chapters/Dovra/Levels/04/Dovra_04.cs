// Level 04: an ice sculptor's key is frozen into his own work. A fishing hook, warm water and a hammer remove one layer of ice each.

using static Dovra_04;

sealed class Dovra_04 : RoomPart            // the sculptor's cellar by the harbour
{
    public const int Key = 0, Scissors = 1, Hammer = 2, TinFish = 3, HalfStrip = 4, Syringe = 5, Rod = 6, Hook = 7, HookedRod = 8, Apple = 9;

    // The rod can be taken in two views.
    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Scissors), Row(Hammer), Row(TinFish), Row(HalfStrip, info: "item4Show"), Row(Syringe),
        Row(Rod, window: "tool_0", given: 2), Row(Hook), Row(HookedRod), Row(Apple));

    public const int RodTaken = 4;

    ClickButton getMc0; SceneObject yugan; Anim menAnim; NextButton next;

    protected override void Init()
    {
        Loop("sea.loop", volume: .4);
        Pick(RodTaken, getMc0, yugan, Rod);
        Solved(7, Goto[5], Sound("door.big"), Meanwhile(Play(menAnim, Show(next))));
    }
}

sealed class Dovra_04_0 : RoomPart          // the tool cabinet: half a strip of pictures under frost, and a hook in the drawer
{
    ClickButton openBtn0, getMc0, strip; SceneObject yugou; Anim choutiAnim, frostAnim;

    protected override void Init()
    {
        Unveil(2, frostAnim, "ice.thaw");
        Shown(Clue("Dovra_04_GameInfo1"), If(() => CheckGameInfo("Dovra_04_GameInfo2"), Clue("Dovra_04_GameInfo0")));
        On(strip, Sound("paper.put"), If(() => InHand(HalfStrip), Read("Dovra_04_GameInfo0")).Else(Refuse()));      // the other half fits
        Press(0, openBtn0, Sound("moveChouTi"), Play(choutiAnim, Show(getMc0)));
        Pick(1, getMc0, yugou, Hook);
    }
}

sealed class Dovra_04_1 : RoomPart          // the ice: each layer shows what removes it
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0, rod; SceneObject muyuObj, pingguo, _key; Anim jingziAnim_0, jingziAnim_1, jingziAnim_2, aniKnock;

    protected override void Init()
    {
        Effect[] knocks = [Sound("ice.knock"), Replay(aniKnock)];
        Use(0, openBtn0, HookedRod, Sound("fishing", .2), Sound("water.pour", 1.5), Play(jingziAnim_0, Take(TinFish, muyuObj), Hide(muyuObj), Show(openBtn1)))
            .Else(knocks);
        Use(1, openBtn1, Syringe, Sound("water.fill", .6), Sound("steam", 1.6), Play(jingziAnim_1, Take(Apple, pingguo), Hide(pingguo), Show(openBtn2)))
            .Else(knocks);
        Use(2, openBtn2, Hammer, Sound("ice.knock", .4), Sound("ice.knock", .9), Sound("ice.crack", 1.4), Play(jingziAnim_2, Show(getMc0))).Else(knocks);
        Pick(3, getMc0, _key, Key);
        On(rod, Take(Rod), Disable(rod), Do<Dovra_04>(RodTaken));     // the rod leans on the ice, so the player can take it here, too
    }
}

sealed class Dovra_04_2 : RoomPart          // the workbench: the tin fish opens one box, six animals open the other
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject jiandao, zhusheqi; Anim xiaoheziAnim, mimaxiangAnim;

    protected override void Init()
    {
        Use(0, openBtn0, TinFish, Sound("wood.tap", .5), Sound("box.open", .9), Play(xiaoheziAnim, Show(getMc0)));
        Pick(1, getMc0, jiandao, Scissors);
        Solved(2, Goto[0], Sound("kdb_04_mimaxiangkai"), Play(mimaxiangAnim, Show(getMc1)));
        Pick(3, getMc1, zhusheqi, Syringe);
    }
}

sealed class Dovra_04_2_0 : RoomPart        // the buttons of the second box: press the animals in the order of the whole strip
{
    static readonly int[] winData = [4, 1, 5, 0, 3, 2];     // whale, penguin, owl; seal, bear, fish

    ClickButton[] clickBtns; SceneObject[] xuanzhong, keyLights; Anim aniWrong;

    protected override void Init()
    {
        var buttons = Keys(clickBtns, xuanzhong, winData, clue: "Dovra_04_GameInfo0", sound: "kdb_14_anxia")
            .Lights(keyLights).Sink(10).Wrong(aniWrong, "ui.no").Fanfare();
        Win(buttons, UseUp(HalfStrip));
    }
}

sealed class Dovra_04_3 : RoomPart          // the polar bear, with the other half of the strip in its belly
{
    ClickButton openBtn0, getMc0; SceneObject mimatiao; Anim jiankaixiong; GetStarsButtonV2 star;    // the bear holds the star under its paw

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("kdb_04_jiankai", .3, .8, 1.3), Sound("cloth", 1.8), Play(jiankaixiong, Show(getMc0)));
        Pick(1, getMc0, mimatiao, HalfStrip, AtSight(Clue("Dovra_04_GameInfo2"), If(() => CheckGameInfo("Dovra_04_GameInfo1"), Clue("Dovra_04_GameInfo0"))));
    }
}

sealed class Dovra_04_4 : RoomPart          // the lolly machine, with a plate of fruit for a door
{
    ClickButton getMc0; SceneObject chuizi; Anim dakailuziAnim;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("safe.open"), Play(dakailuziAnim, Show(getMc0)));
        Pick(2, getMc0, chuizi, Hammer);
    }
}

sealed class Dovra_04_4_0 : RoomPart        // the plate of fruit
{
    // The hollows, measured from the middle of the plate, and the direction in which each hollow's sign lies.
    static readonly int[] hollowX = [3, -108, 107, -153, 150, 3, -216, 213, 3], hollowY = [-250, -172, -160, -55, -47, 47, 136, 136, -112];
    static readonly int[] signAt = [270, 238, 304, 200, 343, 90, 200, 340, 90];

    // Lemon, pear, cherry, orange, grapes, strawberry, apple, banana: the hollow of each at the start and in the solution.
    static readonly int[] initIndex = [1, 7, 2, 3, 4, 5, 8, 0], winDataIndex = [3, 1, 7, 8, 2, 0, 4, 5];

    // The fruit that slides in each move of the solution.
    static readonly int[] passIndex = [5, 3, 6, 4, 2, 7, 0, 6, 4, 2, 7, 0, 6, 4, 3, 1, 7, 2, 3, 5, 7, 2, 0, 6, 4, 5, 1, 0, 6, 4, 5, 1, 0, 7];

    ClickFruitSortGame game; ClickButton openBtn0; Anim useAppleAnim; SceneObject appleObj;

    protected override void Init()
    {
        game = new(this, initIndex, winDataIndex, passIndex);
        Use(0, openBtn0, Apple, Sound("kdb_04_yidong", .5), Play(useAppleAnim, Hide(useAppleAnim), Show(appleObj), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_04_5 : RoomPart          // the cellar door
{
    ClickButton openBtn0; Anim kiamenAnim;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .7), Play(kiamenAnim));
}

sealed class Dovra_04_tool_0 : RoomPart     // the rod, which needs the hook
{
    ClickButton openBtn0; SceneObject daoju; Anim zuheDaoju;

    protected override void Init() => Combine(openBtn0, zuheDaoju, daoju, Rod, with: Hook, into: HookedRod);
}
