// Level 45: an iron toad holds the door shut and only listens to fireflies: a lit jar counts, a dark one doesn't.
// The right numbers open its eyes, and then the door.

using static BoxFront;
using static Elmaq_45;
using static Elmaq_45_3;
using static Elmaq_45_5;
using static Elmaq_45_6;
using static Elmaq_45_7;

sealed class Elmaq_45 : RoomPart
{
    public const int Screwdriver = 0, SwitchPlate = 1, WheelCase = 2, NumberWheels = 3, HalfWheels = 4,
        Nitrogen = 6, Tap = 7, EyeCard = 8, BladeWheel = 9, Badge = 10, DoorCard = 11;
    public static readonly ItemPiece OtherHalf = new(HalfWheels, 2);

    // The player gets the switch plate back from each solved box, and can also take it out before.
    static readonly ToolItem[] Items = Table(
        Row(Screwdriver), Row(SwitchPlate, given: 9), Row(WheelCase, window: "tool_1"), Row(NumberWheels),
        Row(HalfWheels, pieces: 2), Row(HalfWheels, pieces: 2),
        Row(Nitrogen), Row(Tap), Row(EyeCard), Row(BladeWheel), Row(Badge, window: "tool_0"), Row(DoorCard));

    // The badge: two rows of six jars, with a digit on either side. The third digit chooses the animal in the glass.
    public static readonly PerPlayer badgeNumbers = new([.. Enumerable.Range(32, 31)], count: 2);
    public static readonly PerPlayer badgeDigits = new([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], count: 3);
    static readonly PerPlayer rowA = new([1, 0, 0, 0, 0, 0], () => Jars(badgeNumbers[0]));
    static readonly PerPlayer rowB = new([1, 0, 0, 0, 0, 1], () => Jars(badgeNumbers[1]));

    public static readonly int[] heaps = [6, 9, 13, 11];        // the number of fireflies on each box
    public const int FirstPet = 17;     // the number of the first animal on the chart

    public static int[] TwoDigits(int number) => [number / 10, number % 10];

    /// <summary>The jars that are lit for a number: 1 or 0 for each.
    /// The last jar stands for one firefly, and each of the others for twice as many as the next.</summary>
    public static int[] Jars(int number, int count = 6) => [.. Enumerable.Range(0, count).Select(jar => number >> count - 1 - jar & 1)];

    Anim aniDoor; NextButton Next0;

    protected override void Init() =>
        Solved(13, Goto[7], Sound("toad.croaks", .2), Sound("iron.slide", .7), Sound("pvr_45_dakaiMen", 1.4), Meanwhile(Play(aniDoor, Show(Next0))));
}

/// <summary>A view that shows one half of a clue. The counting chart is the other half of each, and the player can see the halves in any order.</summary>
abstract class HalfClue(string half) : RoomPart
{
    protected const string Chart = "Elmaq_45_Mask0", BadgeSeen = "Elmaq_45_Mask2", AnimalSeen = "Elmaq_45_Mask3", HeapsSeen = "Elmaq_45_Mask5";

    protected override void Init() => Shown(Clue(half),
        If(() => CheckGameInfo(Chart, BadgeSeen), Clue("Elmaq_45_GameInfo0"), Clue("Elmaq_45_GameInfo6")),
        If(() => CheckGameInfo(Chart, AnimalSeen), Clue("Elmaq_45_GameInfo5")),
        If(() => CheckGameInfo(Chart, HeapsSeen),
            Clue("Elmaq_45_GameInfo1"), Clue("Elmaq_45_GameInfo2"), Clue("Elmaq_45_GameInfo3"), Clue("Elmaq_45_GameInfo4")));
}

sealed class Elmaq_45_0 : RoomPart      // the workbench, with a screwdriver in the vice
{
    ClickButton GetMc0, GetMc1, GetMc2; SceneObject Mc0, Mc1, Mc2; Anim anim0;

    protected override void Init()
    {
        On(GetMc0, Do(0));
        Step(0, Hide(GetMc0), Sound("pvr_45_nachuLuosidao"), Meanwhile(Play(anim0, Take(Screwdriver, Mc0), Hide(Mc0))));
        Pick(1, GetMc1, Mc1, Badge);
        Pick(2, GetMc2, Mc2, SwitchPlate);
    }
}

sealed class Elmaq_45_1() : HalfClue(Chart)             // the chart that shows how to count fireflies
{
    Anim anim0;

    protected override void Init()
    {
        base.Init();
        Unveil(0, anim0, "scroll");
    }
}

sealed class Elmaq_45_2() : HalfClue(HeapsSeen);        // four boxes, with a heap of fireflies on each

/// <summary>A box from the front.</summary>
abstract class BoxFront(ItemPiece item) : RoomPart
{
    public const int BoxOpened = 2;

    ClickButton GetMc0; SceneObject mc0; Anim anim0_Door;

    protected override void Init()
    {
        Step(BoxOpened, Hide(Goto[0]), Sound("pvr_45_dakaiTieguimen"), Play(anim0_Door, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, item);
    }
}

sealed class Elmaq_45_2_0() : BoxFront(EyeCard);
sealed class Elmaq_45_2_1() : BoxFront(HalfWheels);
sealed class Elmaq_45_2_2() : BoxFront(WheelCase);

sealed class Elmaq_45_2_3() : BoxFront(OtherHalf)       // behind the item is the socket of the door's engine
{
    ClickButton openBtn0UseCPU; SceneObject cpuObj; Anim anim1_CPURun, aniSocket;

    protected override void Init()
    {
        base.Init();
        Use(4, openBtn0UseCPU, BladeWheel,
            Sound("pvr_45_anzhuangdaopianchuliqi"), Sound("pvr_45_yunxingMenjinjiqi", .6), Show(cpuObj), Do<Elmaq_45_6>(DoorCardFree),
            Play(anim1_CPURun, Open<Elmaq_45_7>(), Do<Elmaq_45_7>(EngineRuns)))
            .Else(Sound("iron.knock"), Replay(aniSocket));
    }
}

/// <summary>The jars of a box. All four boxes share one plate of switches. While it is in this box, hints don't lead to the others.</summary>
abstract class SwitchPanel(int box, Effect opensBox) : RoomPart
{
    const int Plate = 0, Won = 1, PlateIsUsed = 5, PlateIsFree = 6, CountRight = 0;     // steps of the view; CountRight is one of the walkthrough

    ClickButton OpenBtn0, GetMc0; ClickButton[] switchBtns; SceneObject mc0, litJars; SceneObject[] counted; Anim aniSlot;

    static Effect[] InAll(int step) => [Do<Elmaq_45_2_0_0>(step), Do<Elmaq_45_2_1_0>(step), Do<Elmaq_45_2_2_0>(step), Do<Elmaq_45_2_3_0>(step)];
    static bool AllAreSolved => RoomManager.instance.Parts.OfType<SwitchPanel>().All(panel => panel.Did(Won));

    protected override void Init()
    {
        var switches = Wheels(switchBtns, Jars(heaps[box], count: 4), clue: $"Elmaq_45_GameInfo{box + 1}", sound: "pvr_45_bodongKaiguan").Quiet();
        void Count()
        {
            int sum = switches.Now.Aggregate((sum, jar) => sum * 2 + jar);
            foreach (var (i, firefly) in counted.Index()) firefly.Visible = i < sum;
        }
        void SwitchOff()
        {
            Array.Clear(switches.Now);
            foreach (var lever in switchBtns) lever.Children.Only(0);
            Count();
        }
        Start(Set(Count));
        switches.Turned(Set(Count));

        Step(Plate, Toggle(mc0, OpenBtn0), Set(SwitchOff));        // otherwise the switches would count without the plate
        Effect[] Fits() => [Sound("pvr_45_anzhuangKaiguanzu"), Do(Plate), .. InAll(PlateIsUsed), Finish(CountRight, actions: 1)];
        On(OpenBtn0, [Needs(SwitchPlate, Sound("iron.knock"), Replay(aniSlot)), .. Fits()]);
        Grown(If(() => InHand(SwitchPlate), [UseUp(SwitchPlate), .. Fits()]));    // a player who comes with the plate in hand wants to use it here
        On(GetMc0, [Sound("pvr_chaixiaMimazu"), Take(SwitchPlate, mc0), Do(Plate), .. InAll(PlateIsFree)]);
        Step(PlateIsUsed, If(() => !Did(Won), Finish(CountRight)));
        Step(PlateIsFree, If(() => !Did(Won), Finish(CountRight, actions: 0)));
        Win(Won, switches,
            [Hide(mc0), Show(litJars), Finish(CountRight), .. InAll(PlateIsFree), If(() => !AllAreSolved, Take(SwitchPlate, mc0)), Close(), opensBox]);
    }
}

sealed class Elmaq_45_2_0_0() : SwitchPanel(0, Do<Elmaq_45_2_0>(BoxOpened));
sealed class Elmaq_45_2_1_0() : SwitchPanel(1, Do<Elmaq_45_2_1>(BoxOpened));
sealed class Elmaq_45_2_2_0() : SwitchPanel(2, Do<Elmaq_45_2_2>(BoxOpened));
sealed class Elmaq_45_2_3_0() : SwitchPanel(3, Do<Elmaq_45_2_3>(BoxOpened));

sealed class Elmaq_45_3 : RoomPart      // the cabinet, with a plate over its lock and a net over half of its contents
{
    public const int NetOpen = 4;

    ClickButton OpenBtn0, OpenBtn1, GetMc0, GetMc1; SceneObject mc0, mc1, mc2, onLock; Anim anim0, anim4, anim5, aniHandle;
    GetStarsButtonV2 star;              // behind the net

    public bool IsNetOpen => Did(NetOpen);
    public bool IsEmpty => Did(5);

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw", 0, .5, 1, 1.5), Sound("pvr_45_naxiaTieban", 2.1), Play(anim0, Enable(OpenBtn1)))
            .Else(Sound("iron.knock"), Replay(aniHandle));
        Use(1, OpenBtn1, NumberWheels, Sound("pvr_45_anzhuangMimacilunzu"), Show(onLock), Enable(Goto[0])).Else(Sound("iron.knock"), Replay(aniHandle));
        Solved(2, Goto[0], Sound("pvr_45_dakaiTieguimen"), Play(anim4, Enable(GetMc0)));
        Pick(3, GetMc0, mc0, Nitrogen, Take(Tap, mc1), Hide(mc1));
        Step(NetOpen, Toggle(anim5), Sound("pvr_dakaiTiewang", .4), If(() => IsNetOpen, Enable(GetMc1, star)).Else(Disable(GetMc1, star)));
        Pick(5, GetMc1, mc2, BladeWheel);
    }
}

sealed class Elmaq_45_3_0 : RoomPart    // the cabinet's wheels: a digit of the badge, then the numbers of its two rows of jars
{
    static readonly PerPlayer wheelCode = new([0, 3, 2, 3, 3], () => [badgeDigits[0], .. TwoDigits(badgeNumbers[0]), .. TwoDigits(badgeNumbers[1])]);

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() => Win(DigitWheels(clickBtn, cubeObj, height: 150, wheelCode, clue: "Elmaq_45_GameInfo0", sound: "sarn_chilun0"));
}

sealed class Elmaq_45_4 : RoomPart      // the toad's cheek, which hisses until its tap is back
{
    ClickButton OpenBtn0; Anim anim0, aniSpray;

    public bool HasTap => Did(1);

    protected override void Init()
    {
        Grown(If(() => !HasTap, Sound("pvr_45_penqi"), Replay(aniSpray)));
        Use(1, OpenBtn0, Tap, Sound("screw", .6), Play(anim0), If(() => Other<Elmaq_45_5>().HasTank, Do<Elmaq_45_5>(LampLit)))
            .Else(Sound("pvr_45_penqi"), Replay(aniSpray));
    }
}

sealed class Elmaq_45_5 : RoomPart      // the toad's throat: a lamp that needs cold, and six jars with a secret order. Frost grows under each right jar
{
    public const int LampLit = 1;

    static readonly PerPlayer jarOrder = new([2, 4, 1, 5, 3]);      // the jars after the one at the top, counted clockwise

    ClickButton openBtn0, openBtn1Click; SceneObject lightObj; Anim anim0; Elmaq_45_MemoryRotationGame game;

    public bool HasTank => Did(0);

    protected override void Init()
    {
        game = new(this, jarOrder);
        Use(0, openBtn0, Nitrogen,
            Sound("ice.crack", .8), Enable(openBtn1Click), Play(anim0, If(() => Other<Elmaq_45_4>().HasTap, Do(LampLit)).Else(Open<Elmaq_45_4>())));
        On(openBtn1Click, Sound("lamp.flicker"), Open<Elmaq_45_4>());
        Step(LampLit, Hide(openBtn1Click), Sound("pvr_45_dianliangDeng"), Show(lightObj), Ready(game));
        Host(2, game, Open<Elmaq_45_6>(), Do<Elmaq_45_6>(EyeOpened));
    }
}

sealed class Elmaq_45_6 : RoomPart      // the toad's right eye: a card, a code, and then a menu
{
    public const int EyeOpened = 0, DoorCardFree = 4;
    const int Net = 2;                  // a step of the walkthrough
    static readonly PerPlayer eyeCode = new([3, 2, 3, 3, 1], () => [.. TwoDigits(badgeNumbers[0]), .. TwoDigits(badgeNumbers[1]), badgeDigits[1]]);

    ClickButton openBtnUseCard, clearObjBtn, openBtn1SelectedCPU, openBtn2DoorCard; ClickButton[] numberObjBtn; SceneObject[] passNumberSP, numberLightObj;
    SceneObject keyboard, options, chosen, padlock, mc11; Anim anim0_OpenScene, anim2_UseCard, anim4_Error, aniDoorCard;

    protected override void Init()
    {
        Step(EyeOpened, Sound("pvr_45_chuxianQuanxipinmu"), Play(anim0_OpenScene, Enable(openBtnUseCard)));
        Use(1, openBtnUseCard, EyeCard,
            Sound("pvr_45_charumenjinka"), Sound("pvr_45_shibieRenlian", .8), Play(anim2_UseCard, Sound("pvr_45_qiehuanShuzijianpan"), Show(keyboard)))
            .Else(Sound("pvr_45_tishiCuowu"));
        var code = Keys(numberObjBtn, passNumberSP, eyeCode, clue: "Elmaq_45_GameInfo6", sound: "pvr_45_dianjiShuzipananniu")
            .Lights(numberLightObj).Wrong(anim4_Error, "pvr_45_tishiCuowu").Clear(clearObjBtn);
        Win(2, code, UseUp(Badge), Sound("pvr_45_shuruMimaZhengque"), Hide(keyboard), Show(options));
        On(openBtn1SelectedCPU,
            Sound("pvr_45_dianjiShuzipananniu"),
            If(() => !Other<Elmaq_45_3>().IsNetOpen || Other<Elmaq_45_3>().IsEmpty, Finish(Net)).Else(Finish(Net, actions: 0)),
            Fade(null, chosen, .25, Fade(chosen, null, .25, Open<Elmaq_45_3>(), Do<Elmaq_45_3>(NetOpen))));
        Step(DoorCardFree, Hide(padlock), Enable(openBtn2DoorCard));
        On(openBtn2DoorCard, Do(5));
        Step(5,
            Hide(openBtn2DoorCard), Sound("pvr_45_dianjiShuzipananniu"), Sound("pvr_45_charumenjinka", .8),
            Play(aniDoorCard, Take(DoorCard, mc11), Hide(mc11)));
    }
}

sealed class Elmaq_45_7 : RoomPart      // the door's lock: the number of the animal in the glass, set in jars
{
    public const int EngineRuns = 0;

    static readonly PerPlayer doorCode = new([0, 1, 0, 0, 1, 1], () => Jars(FirstPet + badgeDigits[2]));

    ClickButton openBtn0_UseCard; ClickButton[] btns; SceneObject running, switches; Anim anim_UseCard, anim_Error;

    protected override void Init()
    {
        Step(EngineRuns, Sound("pvr_45_yunxingMenjinjiqi"), Show(running));
        Use(1, openBtn0_UseCard, DoorCard, Sound("pvr_45_charumenjinka", .3), Sound("wood.slide", .9), Play(anim_UseCard, Show(switches)))
            .Else(Sound("pvr_45_tishiCuowu"), Replay(anim_Error));
        Win(Wheels(btns, doorCode, clue: "Elmaq_45_GameInfo5", sound: "pvr_45_dianjiShuzipananniu").Quiet("pvr_45_zhengqueMenjin"));
    }
}

sealed class Elmaq_45_8() : HalfClue(AnimalSeen)        // a little glass, clouded by steam
{
    Anim anim0;

    protected override void Init()
    {
        base.Init();
        Unveil(0, anim0, "wipe");
    }
}

sealed class Elmaq_45_tool_0() : HalfClue(BadgeSeen);

sealed class Elmaq_45_tool_1 : RoomPart // the lock case, and the two halves of its wheels
{
    ClickButton OpenBtn0; SceneObject result; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, result, WheelCase, HalfWheels, into: NumberWheels).Else(Refuse(), Sound("iron.knock"));
}
