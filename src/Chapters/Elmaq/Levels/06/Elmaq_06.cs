// Level 06: the tea chest needs its medals and its plan, and a toucan wants a pomegranate for one of the medals.
// The key in the chest rolls the round door aside.

using static Elmaq_06;

sealed class Elmaq_06 : RoomPart
{
    public const int Ladle = 0, Medal = 1, OpenPomegranate = 3, Shovel = 4, DoorKey = 5, Plan = 6, Pomegranate = 7;
    public static readonly ItemPiece OtherMedal = new(Medal, 2);

    public const string PlanPicture = "item7Show";

    static readonly ToolItem[] Items = Table(
        Row(Ladle), Row(Medal, pieces: 2), Row(Medal, pieces: 2), Row(OpenPomegranate),
        Row(Shovel, uses: 2), Row(DoorKey), Row(Plan, info: PlanPicture), Row(Pomegranate, window: "tool_0"));

    Anim kaiMenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_06_bgm");
        Loop("crickets.loop", volume: .5);
        Solved(4, Goto[6], Sound("openDoorSnd"), Meanwhile(Play(kaiMenAnim, Show(next))));
    }
}

sealed class Elmaq_06_0 : RoomPart      // the water basin, with a medal in it
{
    ClickButton getMc0, openBtn0; SceneObject shuiShao, wenZhang; Anim laoAnim, liangAnim;

    protected override void Init()
    {
        Pick(0, getMc0, shuiShao, Ladle);
        Use(1, openBtn0, Ladle, After(1.3, Hide(liangAnim)), Play(laoAnim, Take(Medal, wenZhang)));
    }
}

sealed class Elmaq_06_1 : RoomPart      // the tea table, with leaves under the four cups and the chest behind them
{
    ClickButton[] clickBtn; Anim[] beiZiAnim; OneAtATime cups;

    protected override void Init()
    {
        cups = OneAtATime(beiZiAnim, lifted => Goto[0].Visible = lifted < 0);       // a lifted cup is in front of the chest
        for (int i = 0; i < clickBtn.Length; i++)
            On(clickBtn[i], Sound("clay.put"), If(() => WalkthroughSteps.All(cup => cup.HasFinish), Clue("Elmaq_06_GameInfo0")), cups.Bring(i));
    }

    protected override BaseButton? OpenerOf(BaseButton hidden) => hidden == Goto[0] && cups.Now >= 0 ? clickBtn[cups.Now] : base.OpenerOf(hidden);
}

sealed class Elmaq_06_1_0 : RoomPart    // the tea chest: turn the medals until they lie as on the plan
{
    // The hollow of each medal: 0-3 above, 8-10 in the middle, 4-7 below.
    static readonly int[] initMapIndex = [1, 7, 6, 9, 2, 5, 3, 8];
    static readonly int[] tarMapIndex = [4, 3, 1, 6, 5, 2, 0, 7];
    static readonly int[] passIndex = [0, 2, 1, 1, 4, 5, 5, 4, 3, 3, 0, 1, 2, 5, 2, 5, 4];

    ClickButton openBtn0, openBtn1, getMc0; SceneObject[] rotateObj; SceneObject yaoShi, marks;
    Anim useAnim, useTiShiAnim, heZiKaiAnim, aniHollows, aniSlot, aniLocked;
    Elmaq_06_RotateChange game;

    protected override void Init()
    {
        game = new(this, initMapIndex, tarMapIndex) { Solution = passIndex };
        var begins = If(() => Did(0, 1), Ready(game));
        Use(0, openBtn0, Medal, Hide(marks), Play(useAnim, Hide(useAnim), Show(rotateObj[..2]), begins));
        Use(1, openBtn0, Plan, Show(openBtn1), Play(useTiShiAnim, begins))
            .Else(Sound("door.stuck"), Replay(aniLocked),       // the knobs are locked, and whatever is missing lights up
                If(() => !Did(0), Replay(aniHollows)), If(() => !Did(1), Replay(aniSlot)));
        On(openBtn1, Read(PlanPicture));     // the player can read the plan as soon as it is in place
        Host(2, game, Sound("kdb_06_kaiHezi"), Hide(openBtn1), Play(heZiKaiAnim, Show(getMc0)));
        Pick(3, getMc0, yaoShi, DoorKey);
    }
}

sealed class Elmaq_06_2 : RoomPart      // the pomegranate tree
{
    ClickButton openBtn0; SceneObject shiLiuObj; Anim shiLiuAnim, zhaiAnim;

    protected override void Init() =>
        Press(0, openBtn0, Sound("kdb_06_zhaishiliu"), Hide(shiLiuAnim), Show(shiLiuObj), Play(zhaiAnim, Take(Pomegranate, shiLiuObj)));
}

sealed class Elmaq_06_3 : RoomPart      // the seed box
{
    ClickButton getMc0; ClickButton[] seeds; SceneObject chanZi; Anim kaiGaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_09_kaimuhe"), Play(kaiGaiAnim, Show([getMc0, .. seeds])));
        Pick(1, getMc0, chanZi, Shovel);
    }
}

sealed class Elmaq_06_3_0 : RoomPart    // the lock of the box: four dials that must point like the tea leaves
{
    static readonly int[] handIndex = [5, 0, 2, 7];     // eighths of a turn, clockwise from above

    ClickButton diBtn; ClickButton[] clickBtn, rotateBtn; SceneObject[] rotateObj, connectObj; Anim[] fangDaAnim;

    protected override void Init()
    {
        var near = OneAtATime(fangDaAnim, dial =>
        {
            diBtn.Visible = dial >= 0;
            rotateBtn.Only(dial);
        }, isNear: true);
        for (int i = 0; i < clickBtn.Length; i++) On(clickBtn[i], near.Bring(i));
        On(diBtn, near.PutBack());

        var dials = Dials(rotateBtn, positions: 8, handIndex, clue: "Elmaq_06_GameInfo0", sound: "kdb_06_zhuanlun")
            .Tick(25)
            .Look((dial, angle) => rotateObj[dial].Rotation = connectObj[dial].Rotation = angle).PointsToTap()
            .Reach(dial => near.Now < 0 ? [clickBtn[dial]] : [diBtn, clickBtn[dial]]).Quiet();
        Win(0, dials, Disable(clickBtn), near.PutBack());
    }
}

sealed class Elmaq_06_4 : RoomPart      // the flower bed, with the star in one mound and the plan in the other
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject tiShiZhi; Anim chanTuXing, chanTuZhi; GetStarsButtonV2 star;

    protected override void Init()
    {
        Start(If(() => !star.CanShow, Hide(chanTuXing, openBtn0)));     // a star found earlier leaves nothing to dig for
        Use(0, openBtn0, Shovel, Play(chanTuXing, Enable(star)));
        // Without the star's mound, the shovel isn't needed again.
        Use(1, openBtn1, Shovel, If(() => !star.CanShow && Has(Shovel), UseUp(Shovel)), Play(chanTuZhi, Show(getMc0)));
        Pick(2, getMc0, tiShiZhi, Plan, Clue("Elmaq_06_GameInfo1"));
    }
}

sealed class Elmaq_06_5 : RoomPart      // the toucan, who gives his medal for an opened pomegranate
{
    ClickButton openBtn0; SceneObject daoJu; Anim yinWuAnim, weiShiAnim, aniNo;

    protected override void Init()
    {
        var call = Loop("kdb_06_niaojiao");
        Use(0, openBtn0, OpenPomegranate,
            Set(() => call.IsOn = false), Sound("kdb_06_weishi"), Hide(yinWuAnim), Show(weiShiAnim), Play(weiShiAnim, Take(OtherMedal, daoJu)))
            .Else(If(() => InHand(Pomegranate), NotYet()).Else(CantDo()), Sound("parrot"), Replay(aniNo));
    }
}

sealed class Elmaq_06_6 : RoomPart      // the lock of the round door
{
    ClickButton openBtn0; Anim kaiMenAnim;

    protected override void Init() => Use(0, openBtn0, DoorKey, Play(kaiMenAnim));
}

sealed class Elmaq_06_tool_0 : RoomPart     // the pomegranate, which breaks open
{
    ClickButton openBtn0; Anim shiLiuAnim;

    protected override void Init() =>
        Press(0, openBtn0, Sound("kdb_06_dakaishiliu"), Play(shiLiuAnim, Take(OpenPomegranate, shiLiuAnim), Close()), UseUp(Pomegranate));
}
