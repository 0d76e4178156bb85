// Level 09: on midwinter night everybody wants something in return. In the end three badges start the toy train, and the fir tree opens.

using static Elmaq_09;

sealed class Elmaq_09 : RoomPart
{
    public const int RedBall = 0, Mallet = 1, CandyCane = 2, Scissors = 3, Badge = 5, GoldCoin = 7,
        OpenWalnut = 8, Walnut = 9, CrystalBall = 10, HintPaper = 12;
    public static readonly ItemPiece CaneFoot = new(CandyCane, 1), CaneHook = new(CandyCane, 2);
    public static readonly ItemPiece ChestBadge = new(Badge, 1), PresentBadge = new(Badge, 2), MusicBadge = new(Badge, 3);

    static readonly ToolItem[] Items = Table(
        Row(RedBall, window: "tool_0"), Row(Mallet), Row(CandyCane, pieces: 2), Row(Scissors, uses: 2),
        Row(Badge, pieces: 3), Row(Badge, pieces: 3), Row(Badge, pieces: 3),
        Row(GoldCoin), Row(OpenWalnut), Row(Walnut), Row(CrystalBall), Row(CandyCane, pieces: 2), Row(HintPaper, info: "item12Show"));

    Anim kaiMenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_09_bgm");
        Solved(5, Goto[7], Sound("openDoorSnd"), Meanwhile(Play(kaiMenAnim, Show(next))));
    }
}

sealed class Elmaq_09_0 : RoomPart      // the toy chest, whose wheels are blocked by the mallet
{
    ClickButton getMc0, getMc1, getMc2; SceneObject bangChui, tangGuo, jianDao, huiZhang_0, initPassWord, winPassWord; Anim kaiGaiAnim;

    protected override void Init()
    {
        Solved(2, Goto[0], Sound("kdb_09_kaimuhe"), Hide(initPassWord), Show(winPassWord), Play(kaiGaiAnim, Show(getMc2)));
        Pick(0, getMc0, bangChui, Mallet);
        Pick(1, getMc1, tangGuo, CaneFoot);
        Pick(3, getMc2, jianDao, Scissors, Take(ChestBadge, huiZhang_0), Hide(huiZhang_0));
    }
}

sealed class Elmaq_09_0_0 : RoomPart    // the chest's lock: five wheels for the ornaments on the paper. Their berries tell which one belongs in which window
{
    static readonly int[] answerValue = [3, 7, 1, 8, 5];
    static readonly int[] berries = [3, 1, 4, 2, 5];        // the number of berries on the sill of each window, and on the string of its ornament
    static readonly int[] onPaper = [2, 4, 0, 1, 3];        // the windows, in the order in which their ornaments hang on the paper

    ClickButton[] clickPassword, clickBack;

    protected override void Init() =>
        Win(Wheels(clickPassword, answerValue, clue: "Elmaq_09_GameInfo0", sound: "kdb_37_yuanpandianji").Back(clickBack).Quiet(),
            UseUp(HintPaper));
}

sealed class Elmaq_09_1 : RoomPart      // the tin hen, which lays a ball for a coin
{
    ClickButton openBtn0, getMc0; SceneObject hongQiu; Anim touBiAnim, aniHen;

    protected override void Init()
    {
        Use(0, openBtn0, GoldCoin, Sound("coin.in", .9), Sound("clockwork", 1.1), Sound("cork", 1.9), Play(touBiAnim, Show(getMc0)))
            .Else(Sound("clockwork"), Replay(aniHen));
        Pick(1, getMc0, hongQiu, RedBall);
    }
}

sealed class Elmaq_09_2 : RoomPart      // the drum, which hides a nut, and the nutcracker that opens it
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0, getMc1; SceneObject heTao, heTaoKai; Anim shiYongAnim, daGuAnim, yaoHeTaoAnim, heShangAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Mallet, Play(shiYongAnim, Hide(shiYongAnim), Show(daGuAnim, openBtn1)));
        Press(1, openBtn1, Sound("tom", .2, .65, 1.1), Play(daGuAnim, Show(getMc0)));
        Pick(2, getMc0, heTao, Walnut);
        Use(3, openBtn2, Walnut, Sound("crunch", 1.2), Play(yaoHeTaoAnim, Show(getMc1)));
        Pick(4, getMc1, heTaoKai, OpenWalnut, Hide(yaoHeTaoAnim), Show(heShangAnim), Play(heShangAnim));
    }
}

sealed class Elmaq_09_3 : RoomPart      // the mouse, which gives half a candy cane for a kernel
{
    ClickButton openBtn0, getMc0; SceneObject tangGuo; Anim useAnim, laoShuAnim, laoShuPaoAnim;

    protected override void Init()
    {
        Use(0, openBtn0, OpenWalnut, Play(useAnim, Hide(useAnim), Show(laoShuAnim), Play(laoShuAnim, Show(getMc0)))).Else(Sound("kdb_37_laoshu"));
        Pick(1, getMc0, tangGuo, CaneHook, Hide(laoShuAnim), Show(laoShuPaoAnim), Sound("kdb_37_laoshu"), Play(laoShuPaoAnim));
    }
}

sealed class Elmaq_09_4 : RoomPart      // the wooden bear, who pays for a whole candy cane
{
    ClickButton openBtn0, getMc0; SceneObject jinBi; Anim putInAnim, aniBear;
    GetStarsButtonV2 star;              // among the twigs of the garland

    protected override void Init()
    {
        Use(0, openBtn0, CandyCane, Sound("clockwork", 1.2), Sound("coin", 2.3), Play(putInAnim, Show(getMc0))).Else(Sound("hm"), Replay(aniBear));
        Pick(1, getMc0, jinBi, GoldCoin);
    }
}

sealed class Elmaq_09_5 : RoomPart      // the present with two ribbons
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject huiZhang_1, shuiJingQiu; Anim liwuheAnim_0, liwuheAnim_1;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", .5), Play(liwuheAnim_0, Show(getMc0)));
        Pick(1, getMc0, huiZhang_1, PresentBadge);
        Use(2, openBtn1, Scissors, Sound("scissors", .5), Play(liwuheAnim_1, Show(getMc1)));
        Pick(3, getMc1, shuiJingQiu, CrystalBall);
    }
}

sealed class Elmaq_09_6 : RoomPart      // the music box, whose ball is missing
{
    ClickButton openBtn0, getMc0; SceneObject huiZhang_2; Anim qiuAnim;

    protected override void Init()
    {
        Use(0, openBtn0, CrystalBall, Sound("musicbox.tune", 1), Play(qiuAnim, Show(getMc0)));
        Pick(1, getMc0, huiZhang_2, MusicBadge);
    }
}

sealed class Elmaq_09_7 : RoomPart      // the railway around the tree
{
    // The piece of track on each badge.
    // The hollow of the same number needs the same piece: 0 left-right, 1 up-down, 2 left-down, 3 right-down, 4 left-up, 5 right-up.
    static readonly int[] initTypeIndex = [4, 2, 5, 0, 2, 5, 3, 0, 3, 4, 1, 4, 2, 1];
    static readonly int[] moveIndex = [28, 0, 26, 4, 3, 5, 6, 27, 29, 12, 9, 7, 8, 11, 30];

    // For the drawings: the positions of the hollows, ponds and stops in half fields, and the badge in each place of the tray.
    // The last three are the ones that the player finds.
    static readonly int[] slotX = [4, 6, 6, 2, 4, 0, 0, 20, 18, 22, 16, 18, 22, 16, 2, 4, 6, 6, 0, 2, 20, 18, 20, 22, 20, 22, 4, 16, 2, 19, 11];
    static readonly int[] slotY = [8, 6, 8, 4, 4, 4, 0, 4, 4, 4, 2, 8, 0, 4, 2, 2, 2, 4, 6, 6, 2, 2, 6, 6, 8, 8, 6, 0, 8, 0, 8];
    static readonly int[] tray = [6, 11, 3, 9, 1, 13, 8, 5, 12, 2, 10, 0, 7, 4];
    const int Places = 26;

    ClickButton openBtn0; ClickButton[] starts; SceneObject[] mapTrans; SceneObject startObj, moveSdlr, huiZhang_0, huiZhang_1;
    Anim fangHuiZhangAnim, bellAnim, aniTrain, aniTray; DragMoveGame_09 game;

    protected override void Init()
    {
        game = new(this, initTypeIndex, Places);
        var train = new ToyTrain(moveSdlr, [.. moveIndex.Select(stop => mapTrans[stop])], [huiZhang_0, huiZhang_1]);
        Use(0, openBtn0, Badge, Play(fangHuiZhangAnim, Hide(fangHuiZhangAnim), Show(startObj), Ready(game))).Else(Replay(aniTray));
        foreach (var start in starts) On(start, Sound("train.toy"), Replay(aniTrain));      // the engine and the two signals
        Host(game, Move(train.Drive, () => { }, Sound("bell"), Play(bellAnim)));
    }
}

sealed class Elmaq_09_tool_0 : RoomPart // the red ball, which opens
{
    ClickButton openBtn0, getMc0; SceneObject tiShiZhi; Anim openAnim;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("cork"), Play(openAnim, Show(getMc0)));
        Pick(1, getMc0, tiShiZhi, HintPaper, UseUp(RedBall), Clue("Elmaq_09_GameInfo0"), Close());
    }
}
