// Level 13: the mill's cat sleeps on the number that opens the floor. A mended alarm clock chases her off.

using System.Numerics;
using static Elmaq_13;
using static Elmaq_13_2;
using static Elmaq_13_5;

sealed class Elmaq_13 : RoomPart
{
    public const int Gem = 0, Gear = 1, Battery = 2, HintPaper = 3;

    static readonly ToolItem[] Items = Table(Row(Gem), Row(Gear), Row(Battery), Row(HintPaper, info: "item3Show"));

    public const int CatFled = 11;

    ClickButton OpenBtn0; NextButton next; SceneObject mao; Anim anim0, aniRun, aniStone;

    protected override void Init()
    {
        Loop("mill.sails");
        Press(0, OpenBtn0, Sound("curtain"), Play(anim0, Enable(Goto[7])));
        Step(CatFled, Hide(mao), Sound("wisk_13_mao", .2), Meanwhile(Play(aniRun)));
        Solved(12, Goto[7], Sound("stone.slide.long"), Meanwhile(Play(aniStone, Show(next))));
    }
}

sealed class Elmaq_13_0 : RoomPart      // a picture covered in flour
{
    ClickButton flour; Anim anim0;
    GetStarsButtonV2 star;              // behind its frame

    protected override void Init()
    {
        Shown(Clue("Elmaq_13_GameInfo0"));
        Press(1, flour, Sound("wind"), Play(anim0));
    }
}

sealed class Elmaq_13_1() : _Template_PickupItem(Gem);     // the sack with a tear

sealed class Elmaq_13_2 : RoomPart      // the wall box, whose front slides aside
{
    public const int FrontOpened = 2;

    static readonly Vector2 aside = new(-628, 0);

    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Step(FrontOpened, Set(() => Goto[0].Position = Goto[0].Home + aside), Sound("wood.slide"), Play(anim0, Enable(GetMc0)));
        Pick(0, GetMc0, Mc0, Gear);
    }
}

sealed class Elmaq_13_2_0 : RoomPart    // the front's lock: four gems, in the order in which the mice carry them
{
    static readonly int[] tarImgsIndex = [3, 2, 0, 1];      // the gem in each hollow
    static readonly int[] steps = [3, 0, 2, 1];             // the step on which each gem is carried

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject hong; Anim anim0;

    protected override void Init()
    {
        var gems = Swap(baseButtons, [0, 1, 2, 3], PlacesOf(tarImgsIndex), clue: "Elmaq_13_GameInfo0", sound: "wisk_13_baoshi").Quiet();
        Use(0, OpenBtn0, Gem, Sound("wisk_13_baoshi", .6), Play(anim0, Show(hong), Hide(anim0)));
        Win(1, gems, Clue("Elmaq_13_GameInfo2"), Close(), Do<Elmaq_13_2>(FrontOpened));
    }
}

sealed class Elmaq_13_3 : RoomPart      // the tool cupboard
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1; Anim anim0;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, HintPaper);
        Solved(3, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc1)));
        Pick(1, GetMc1, Mc1, Battery);
    }
}

sealed class Elmaq_13_3_0 : RoomPart    // the cupboard's lock: four mill wheels, set as on the plan that hangs upside down in the wall box
{
    static readonly int[] tarIconIndexs = [1, 3, 0, 2];     // the wheel where each picture belongs
    static readonly int[] tarRotateCounts = [2, 1, 3, 1];

    ClickButton OpenBtn0; SceneObject obj_1, icon; GearGame_13 gearGame;

    protected override void Init()
    {
        gearGame = new(this, tarIconIndexs, tarRotateCounts) { Asks = Asks.Never };
        Use(0, OpenBtn0, Gear, Sound("wisk_13_chilun1"), Show(obj_1, icon), Ready(gearGame));
        Host(1, gearGame, Clue("Elmaq_13_Mask1"));
    }
}

sealed class Elmaq_13_4 : RoomPart      // the alarm clock, which the player turns round, opens and gives a battery
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim anim0, anim1, anim2, aniRing;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("whoosh"), Play(anim0, Enable(OpenBtn1)));
        Press(1, OpenBtn1, Sound("box.open"), Play(anim1, Enable(OpenBtn2)));
        Use(2, OpenBtn2, Battery, Sound("lock.click", .6), Sound("clockwork", .8), Play(anim2, Enable(Goto[0])));
        Solved(3, Goto[0], Sound("wisk_13_naozhong"), Play(aniRing, Do<Elmaq_13_5>(CatGone), Close(), Do<Elmaq_13>(CatFled)));
    }
}

sealed class Elmaq_13_4_0 : RoomPart    // the clock's works
{
    static readonly int[] tileStart = [0, 1, 6, 8, 9, 11, 12, 2, 4, 5, 7, 10, 13, 14, 15];      // the field of each tile; the first seven carry a wheel

    AlarmClockGame clockGame;

    protected override void Init()
    {
        clockGame = new(this, tileStart, wheels: 7) { Solution = [(0, 1), (3, 4), (5, 10), (7, 7), (0, 2), (9, 1), (2, 5), (5, 6)] };
        Host(clockGame);
        Loop("wisk_13_chilun2");
        MusicRests();                       // so that the player hears only the works
        LoopRests("mill.sails");
    }
}

sealed class Elmaq_13_5 : RoomPart      // the cat's basket, with two digits on its cushion
{
    public const int CatGone = 1;

    ClickButton cat; SceneObject mao;

    protected override void Init()
    {
        Step(CatGone, Hide(cat, mao));
        Shown(If(() => Did(CatGone), Clue("Elmaq_13_Mask2"), Finish(0)));
    }
}

sealed class Elmaq_13_6 : RoomPart      // the pierced lamp, which throws a digit on the wall
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Press(0, OpenBtn0, Sound("lamp.on"), Play(anim0), Clue("Elmaq_13_Mask3"));
}

sealed class Elmaq_13_7 : RoomPart      // the millstone under the rug
{
    Anim anim0;

    protected override void Init() => Solved(0, Goto[0], Sound("stone.slide"), Play(anim0));     // it sinks; the player sees it roll aside in the room
}

sealed class Elmaq_13_7_0 : RoomPart    // the millstone's lock: four digits, for sack, wheat, cheese and moon
{
    static readonly int[] m_answerValue = [7, 2, 9, 4];

    ClickButton[] clickPassword, clickBack;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_13_Mask1", "Elmaq_13_Mask2", "Elmaq_13_Mask3"), Clue("Elmaq_13_GameInfo1")));
        Win(Wheels(clickPassword, m_answerValue, clue: "Elmaq_13_GameInfo1", sound: "wisk_mima").Back(clickBack).Quiet(),
            UseUp(HintPaper));
    }
}
