// Level 54: a storm has blown three windows out of the tower's light board. A plant grows through the wall, and its orange wins over a mouse.
// In the end, everybody looks out of the windows and waves.

using static Dovra_54;

sealed class Dovra_54 : RoomPart            // the clock tower, with an iron door between its calm and its stormy side
{
    public const int RoundParcel = 0, BoxParcel = 1, PlantFood = 2, Windows = 3, Seed = 4, Orange = 6, DialCard = 8,
        Knife = 9, MouseKey = 10, LampPane = 11, ChestKey = 12, HourCard = 13;
    public static readonly ItemPiece CabinetWindow = new(Windows, 2), LampWindow = new(Windows, 3);

    static readonly ToolItem[] Items = Table(
        Row(RoundParcel, window: "tool_0"), Row(BoxParcel, window: "tool_1"), Row(PlantFood, uses: 2), Row(Windows, pieces: 3),
        Row(Seed), Row(Windows, pieces: 3), Row(Orange), Row(Windows, pieces: 3),
        Row(DialCard, info: "GameInfo0"), Row(Knife), Row(MouseKey), Row(LampPane), Row(ChestKey), Row(HourCard, info: "GamePass1_0"));

    public const int SideChanged = 0, DoorAnswered = 1, LightBoardLit = 16;

    ClickButton toStorm, toCalm; Anim anim0_MoveRoom, anim5_PassGame; NextButton Next0;
    Loop birds, knocks, thunder;

    protected override void Init()
    {
        (birds, knocks, thunder) = (Loop("pvr_yangguangmingmei", .4), Loop("pvr_qiaomen", .5), Loop("pvr_shandianleiming", 0));
        Step(SideChanged, Sound("pvr_kaimen"), Sound("pvr_changjingjiehuan", .5), Sound("pvr_guanmen", 1.5), Toggle(anim0_MoveRoom), Call(Walk), Set(Listen));
        On(toStorm, Do(SideChanged));
        On(toCalm, Do(SideChanged));
        Step(DoorAnswered, Finish(0), Set(Listen));
        Step(LightBoardLit,
            Hide(toCalm), Hide(Goto[7..]), Sound("lights.run"), Sound("wood.creak.long", 2.5), Sound("towerbell", 6, 7.2, 8.4), Sound("applause", 6.4),
            Play(anim5_PassGame, Show(Next0)));
        Solved(18, Goto[0]);
    }

    /// <summary>Blocks presses until the old side is gone, because they aren't meant for the new one.</summary>
    void Walk()
    {
        var gate = Hold();
        Clock.instance.After(this, WalkSeconds, gate.Dispose);
    }

    double WalkSeconds => anim0_MoveRoom.Seconds + .1;

    /// <summary>Each side has its own sounds. The knocking stops once the player has opened the door.</summary>
    void Listen()
    {
        bool isStormy = Did(SideChanged);
        (birds.Volume, knocks.Volume, thunder.Volume) = (isStormy ? 0 : .4, isStormy || Did(DoorAnswered) ? 0 : .5, isStormy ? .8 : 0);
    }

    /// <summary>For hints: the first one is that somebody is at the door.</summary>
    [HintMethod]
    void DoHit(int which)
    {
        Run([Finish(0)]);
        if (Goto[0].IsWithinReach) PointAt(Goto[0]);
        else PointBy(toCalm, Goto[0]);
    }

    /// <summary>The hint lamp opens the iron door itself.</summary>
    protected override void PointBy(BaseButton opener, BaseButton hidden)
    {
        if (opener == toStorm || opener == toCalm) Run([Do(SideChanged), After(WalkSeconds, Call(() => PointAt(hidden)))]);
        else base.PointBy(opener, hidden);
    }

    /// <summary>The player finds weather, clock and round card in any order.
    /// The first two together give the digits, all three together give the pictures.</summary>
    public static Effect[] Learn(string part) =>
        [Clue(part), If(() => Knows(1, 2), Clue("Dovra_54_GameInfo2")), If(() => Knows(0, 1, 2), Clue("Dovra_54_GameInfo1"))];

    static bool Knows(params int[] parts) => parts.All(part => CheckGameInfo($"Dovra_54_GamePass1_{part}"));
}

sealed class Dovra_54_0 : RoomPart          // the outer door: a drone brings two parcels
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc1; Anim anim0, aniLeaves;

    protected override void Init()
    {
        Press(0, OpenBtn0, Do<Dovra_54>(DoorAnswered), Sound("pvr_kaimen"), Sound("drone", .6), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, RoundParcel, Take(BoxParcel, mc1), Hide(mc1), Sound("drone"), Play(aniLeaves), Done(stays: true));
    }
}

sealed class Dovra_54_1 : RoomPart          // the iron door, with a storm behind its glass
{
    ClickButton openBtn0;

    protected override void Init() => On(openBtn0, Close(), Do<Dovra_54>(SideChanged));
}

sealed class Dovra_54_2 : RoomPart          // a chest, and on it a pot for a plant that likes storms
{
    ClickButton OpenBtn0_UseKey, GetMc0_Potion, OpenBtn1_Plant, OpenBtn2_UsePotion; SceneObject mc0, mc1, mc2;
    Anim anim0_UseKeyOpenDrawer, anim1_UseSeed, anim3_Grow, aniWantsSeed, aniWantsFood;

    protected override void Init()
    {
        Use(0, OpenBtn0_UseKey, ChestKey, Sound("key.turn", .4), Sound("drawer.open", 1), Play(anim0_UseKeyOpenDrawer, Enable(GetMc0_Potion)));
        Pick(1, GetMc0_Potion, mc0, PlantFood, Take(Windows, mc1), Take(DialCard, mc2), Hide(mc1, mc2), AtSight(Clue("Dovra_54_GameInfo0")));
        Use(3, OpenBtn1_Plant, Seed, Sound("sand", .3), Play(anim1_UseSeed, Enable(OpenBtn2_UsePotion))).Else(Sound("sand"), Replay(aniWantsSeed));
        Use(4, OpenBtn2_UsePotion, PlantFood, Sound("water.pour", .2), Sound("grows", 1), Play(anim3_Grow)).Else(Sound("sand"), Replay(aniWantsFood));
    }
}

sealed class Dovra_54_3 : RoomPart          // the safe
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("pvr_dakaibaoxiangui"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Seed);
    }
}

sealed class Dovra_54_3_0 : RoomPart        // the three dials of the safe
{
    static readonly int[] endPassWord = [7, 14, 3];

    ClickButton[] clickBtns;

    protected override void Init() => Win(Dials(clickBtns, positions: 20, endPassWord, clue: "Dovra_54_GameInfo0", sound: "sarn_chilun0"), UseUp(DialCard));
}

sealed class Dovra_54_4 : RoomPart          // the weather board, whose flaps go up when the player comes close
{
    static readonly int[] weatherRow = [3, 1, 0, 2];        // 0 sun, 1 cloud, 2 rain, 3 lightning

    Anim aniFlaps;

    protected override void Init()
    {
        Unveil(0, aniFlaps, "flaps");
        Shown(Learn("Dovra_54_GamePass1_1"));
    }
}

sealed class Dovra_54_5 : RoomPart          // a cabinet with one of the missing windows inside
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("pvr_dakaiguizi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, CabinetWindow);
    }
}

sealed class Dovra_54_5_0 : RoomPart        // the lock of the cabinet: the weather leads to an hour, and the hour to a picture
{
    // The pictures on the round card, clockwise from twelve. The wheels have the first eight kinds.
    static readonly int[] hourPictures = [8, 5, 1, 9, 6, 0, 10, 3, 7, 2, 11, 4];
    static readonly int[] cabinetPlaces = [2, 3, 1, 0];         // the place on the weather board for each wheel, which has as many dots
    static readonly int[] answerPictures = [.. cabinetPlaces.Select(place => hourPictures[Dovra_54_11_0.answerValue[place]])];

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerPictures, clue: "Dovra_54_GameInfo1", sound: "click"), UseUp(HourCard));
}

sealed class Dovra_54_6 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the window on the calm side, with a sun catcher

sealed class Dovra_54_7 : _Template_EmptyRoom;  // the light board

sealed class Dovra_54_7_0 : RoomPart        // the windows of the light board
{
    // One solution, like the house across the street.
    static readonly int[] storeys = [0, 8, 11, 19, 22, 12, 15, 23, 1, 9, 24, 2, 5, 13, 16, 6, 14, 17, 20, 3, 18, 21, 4, 7, 10];
    static readonly int[] blownOut = [2, 13, 20];

    ClickButton openBtn0; ClickButton[] _tranClikObjS; Anim anim_UseTool, aniGaps; Dovra_54_SwitchGame game;

    protected override void Init()
    {
        LoopRests("pvr_shandianleiming");
        game = new(this, storeys);
        Use(0, openBtn0, Windows,
            Sound("glass.tap", .25, .7, 1.1), Play(anim_UseTool, Hide(anim_UseTool), Show([.. blownOut.Select(window => _tranClikObjS[window])]), Ready(game)))
            .Else(Sound("glass.tap"), Replay(aniGaps));
        Host(1, game, After(.6, Open<Dovra_54>(), Do<Dovra_54>(LightBoardLit)));
    }
}

sealed class Dovra_54_8 : RoomPart          // the place where the plant comes out of the wall, into the storm
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim1_Grow, aniWantsFood;

    protected override void Init()
    {
        Use(1, OpenBtn0, PlantFood, Sound("water.pour", .2), Sound("grows", 1), Play(anim1_Grow, Enable(GetMc0))).Else(Sound("leaves"), Replay(aniWantsFood));
        Pick(2, GetMc0, mc0, Orange, Sound("leaves"));
    }
}

sealed class Dovra_54_9 : RoomPart          // the tower's lamp, with one of the missing windows behind its glass
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("lamp.on"), Sound("pvr_dakaibaoxiangui", .6), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, LampWindow);
    }
}

sealed class Dovra_54_9_0 : RoomPart        // the panes of the lamp, one of them missing
{
    const int Missing = 4;

    // Half a sign for each edge of each pane, starting at the upper edge. There are eleven signs, each on three or four panes.
    static readonly int[] checkArrowValue =
    [
        7, 1, 10, 9, 8, 2,
        8, 1, 10, 7, 4, 9,
        7, 3, 11, 6, 1, 10,
        9, 2, 5, 6, 3, 11,
        6, 3, 4, 8, 5, 10,
        8, 5, 11, 7, 1, 4,
        6, 5, 9, 2, 3, 11,
    ];

    ClickButton openBtn0; ClickButton[] _tranClikObjS; Anim anim0_UseTool, aniGap; Dovra_54_SwitchHexagonGame game;

    protected override void Init()
    {
        LoopRests("pvr_shandianleiming");
        game = new(this, checkArrowValue);
        Use(0, openBtn0, LampPane, Sound("glass.tap", .3), Play(anim0_UseTool, Hide(anim0_UseTool), Show(_tranClikObjS[Missing]), Ready(game)))
            .Else(Sound("glass.tap"), Replay(aniGap));
        Host(1, game);
    }
}

sealed class Dovra_54_10 : RoomPart         // the clock face from behind, where lightning shows the weather
{
    ClickButton getMc0_GetKnife; SceneObject mc0; Anim aniSigns;

    protected override void Init()
    {
        Unveil(1, aniSigns, "thunder");
        Shown(Learn("Dovra_54_GamePass1_2"));
        Pick(0, getMc0_GetKnife, mc0, Knife, Sound("wood.tap"));
    }
}

sealed class Dovra_54_11 : RoomPart         // a mouse in front of her hole, and her locked flap
{
    ClickButton OpenBtn0, GetMc0, GetMc1_GameTool, flap; SceneObject mc0, mc1; Anim aniPoints, aniGuards, aniKey, anim1_MouseEatAndRun, anim2_OpenDarkGrid;

    protected override void Init()
    {
        Effect Squeaks(params Effect[] how) => If(() => !aniPoints.IsPlaying, [.. how, Sound("pvr_laoshujiaosheng"), Replay(aniPoints)]);
        Use(0, OpenBtn0, Orange, Sound("pvr_laoshujiaosheng", .5), Sound("whoosh", 1.7), Play(anim1_MouseEatAndRun, Enable(GetMc0))).Else(Squeaks(CantDo()));
        // The mouse leaps in front of her flap. Once she is gone, her key hops.
        On(flap, If(() => Did(0), Refuse(), Sound("key.turn"), Replay(aniKey)).Else(Squeaks(Refuse(), Replay(aniGuards))));
        Pick(1, GetMc0, mc0, MouseKey, Enable(Goto[0]));
        Solved(2, Goto[0], Hide(flap), Sound("pvr_dakaiguizi"), Play(anim2_OpenDarkGrid, Enable(GetMc1_GameTool)));
        Pick(3, GetMc1_GameTool, mc1, LampPane);
    }
}

sealed class Dovra_54_11_0 : RoomPart       // the four digits of the flap: the weather signs of the board stand beside numbers on the clock
{
    public static readonly int[] answerValue = [7, 4, 2, 9];     // the hour beside each sign, in the order of the weather board

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_54_GameInfo2", sound: "click"));
}

sealed class Dovra_54_12 : _Template_EmptyRoom; // the side window; in the house across the street, three storeys are complete

sealed class Dovra_54_13 : RoomPart         // the iron door from behind, with a warm light in its glass
{
    ClickButton openBtn0;

    protected override void Init() => On(openBtn0, Close(), Do<Dovra_54>(SideChanged));
}

sealed class Dovra_54_tool_0 : RoomPart     // a round parcel with a lock for the mouse's key; the card inside is a clock
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, MouseKey,
            [UseUp(RoundParcel), .. Learn("Dovra_54_GamePass1_0"), Sound("key.turn", .4), Sound("box.open", 1.1), Play(anim0, Take(HourCard, mc0), Close())])
            .Else(Refuse(), Sound("door.stuck"));
}

sealed class Dovra_54_tool_1 : RoomPart     // a parcel with too many knots for bare hands
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("scissors", .5), Sound("box.open", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, ChestKey, UseUp(BoxParcel), Close());
    }
}
