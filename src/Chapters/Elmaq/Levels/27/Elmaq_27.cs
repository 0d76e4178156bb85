// Level 27: a petrol elephant has a broken trunk. With a new tip, his card and the right price, he fills the tank of the old car.

using static Elmaq_27;
using static Elmaq_27_5;
using static Elmaq_27_6;

sealed class Elmaq_27 : RoomPart
{
    public const int HorseshoeKey = 0, Wrench = 1, Crowbar = 2, RedButton = 3, TrunkTip = 4, FuelCard = 5, Notebook = 6, Page = 7, CarKey = 8;

    // The wrench loosens the trunk's tip and tightens it again.
    // The player pulls the car key out of each of the car's locks again.
    static readonly ToolItem[] Items = Table(
        Row(HorseshoeKey), Row(Wrench, uses: 2), Row(Crowbar), Row(RedButton), Row(TrunkTip), Row(FuelCard),
        Row(Notebook, window: "tool_0"), Row(Page, info: "item7Show"), Row(CarKey, given: 3));

    public const int CoachHouseOpen = 3;

    Anim chekumenAnim, kaicheAnim;

    public bool IsCoachHouseOpen => Did(CoachHouseOpen);

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Step(CoachHouseOpen, Sound("kdb_27_cangkumenkai"), Toggle(chekumenAnim));
        Solved(13, Goto[6], Hide(Goto[7]), Sound("engine.start"), Sound("duck", .9), Sound("elephant", 2.2), Play(kaicheAnim, EndLevel()));
    }
}

sealed class Elmaq_27_0 : RoomPart      // the boarded window, with a key beside it
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject yaoshi, anniu; Anim qiaokaiAnim, kaichuangAnim, aniKnock;

    protected override void Init()
    {
        Pick(2, getMc0, yaoshi, HorseshoeKey);
        Use(0, openBtn0, Crowbar, Sound("wood.creak", .2, .9, 1.6), Sound("wood.drop", 1.1, 1.8, 2.5), Play(qiaokaiAnim, Show(openBtn1)))
            .Else(Sound("wood.knock"), Replay(aniKnock));
        Press(1, openBtn1, Sound("kdb_27_kaichuang"), Play(kaichuangAnim, Show(getMc1)));
        Pick(3, getMc1, anniu, RedButton);
    }
}

sealed class Elmaq_27_1 : RoomPart      // the switch that opens and shuts the coach house door
{
    ClickButton openBtn0, openBtn1; Anim kaisuoAnim, anniuAnim, aniLid;

    protected override void Init()
    {
        Unsaved(anniuAnim);
        Use(0, openBtn0, HorseshoeKey, Sound("key.turn", .4), Sound("iron.cover", 1.2), Play(kaisuoAnim, Show(openBtn1)))
            .Else(Sound("iron.knock"), Replay(aniLid));
        On(openBtn1, Sound("kdb_27_cangkuclick"), Play(anniuAnim, Close(), Do<Elmaq_27>(CoachHouseOpen),
            If(() => Other<Elmaq_27>().IsCoachHouseOpen, Finish(1)).Else(If(() => !Other<Elmaq_27_2>().IsEmpty, Finish(1, actions: 0)))));
    }
}

sealed class Elmaq_27_2 : RoomPart      // inside the coach house: a horse and two tools
{
    ClickButton getMc0, getMc1; SceneObject qiaogun, banshou;

    public bool IsEmpty => Did(0, 1);

    protected override void Init()
    {
        Pick(0, getMc0, qiaogun, Crowbar);
        Pick(1, getMc1, banshou, Wrench);
    }
}

sealed class Elmaq_27_3 : RoomPart      // the price board, which the wind turns round
{
    Anim aniTurn;

    protected override void Init()
    {
        Unveil(0, aniTurn, "wood.creak.long");
        Shown(Clue("Elmaq_27_GameInfo2"), If(() => CheckGameInfo("Elmaq_27_GameInfo0"), Clue("Elmaq_27_GameInfo1")));
    }
}

sealed class Elmaq_27_4 : RoomPart      // the electric box, with a spare trunk tip behind the glass elephant
{
    ClickButton getMc0; SceneObject qiangtou; Anim kaiguiAnim;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("kdb_27_guizikai"), Play(kaiguiAnim, Show(getMc0)));
        Pick(2, getMc0, qiangtou, TrunkTip, Meanwhile(Rewind(kaiguiAnim, Sound("kdb_27_guiziguan"))));
    }
}

sealed class Elmaq_27_4_0 : RoomPart    // the door of the box: a lamp in a joint lights up all glass tubes that end there
{
    // For the drawings: the positions of the joints, from the elephant's middle. The first six are the solution.
    static readonly int[] jointX = [-235, -170, -70, 235, 110, -30, -345, -160, 85, 325, 245, 40, -165, -75, 90, -250, -160];
    static readonly int[] jointY = [-80, 30, -125, -90, 85, 90, 120, -175, -165, 60, 200, 110, 200, 0, -45, 112, -75];

    // The two joints of each tube, in the order of the drawing.
    static readonly (int, int)[] tubes =
    [
        (0, 6), (1, 6), (0, 7), (7, 2), (2, 8), (8, 3), (3, 9), (3, 10), (10, 4), (4, 11), (11, 5), (5, 12), (12, 1),
        (2, 13), (1, 13), (5, 13), (2, 14), (3, 14), (4, 14), (5, 14), (1, 15), (0, 16)
    ];

    ClickButton openBtn0; SceneObject anniu, knob; Anim aniHole; TrackLightGame_27 game;

    protected override void Init()
    {
        game = new(this, tubes, jointX.Length) { MovesBeforeReady = true };
        Use(0, openBtn0, RedButton, Show(anniu, knob), Sound("button"), Sound("power.up", .3), Ready(game)).Else(Sound("glass.tap"), Replay(aniHole));
        Host(game, Sound("elephant"));
    }
}

sealed class Elmaq_27_5 : RoomPart      // the petrol elephant, whose trunk gets a new tip and is then his hose
{
    public const int PumpReady = 5, TrunkHungUp = 6, TrunkInCar = 9;
    const int HungBack = -1;

    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, openBtn4, openBtn5;
    Anim naqilaiAnim, ningkaiAnim, quqiangtouAnim, zhuangqiangtouAnim, guahuiquAnim, huanwankaijiAnim, quAnim, aniEars;

    /// <summary>True while the player holds the trunk.</summary>
    public bool IsHeld => Did(7) && !Did(TrunkInCar);

    protected override void Init()
    {
        Start(Show(openBtn0), Hide(openBtn1));
        Unsaved(openBtn0, openBtn1);

        // Until the nut is loose, the elephant lowers his trunk again when the player leaves.
        On(openBtn0, Finish(0), Hide(openBtn0), Sound("kdb_27_naqiqiangtou"), Play(naqilaiAnim, Show(openBtn1)),
            UntilLeft(If(() => !Did(1), Set(() => naqilaiAnim.Time = 0), Hide(openBtn1), Show(openBtn0))));
        Use(1, openBtn1, Wrench, Set(() => naqilaiAnim.Time = 1), Hide(openBtn0), Sound("kdb_27_quqiangtou", .3, 1), Play(ningkaiAnim, Show(openBtn2)));
        Press(2, openBtn2, Sound("cork", .4), Sound("metal.drop", 1.2), Play(quqiangtouAnim, Show(openBtn3)));
        Use(3, openBtn3, TrunkTip, Sound("piece.snap", 1), Play(zhuangqiangtouAnim, Show(openBtn4)));
        Use(4, openBtn4, Wrench,
            Sound("kdb_27_huanwankaiji1", .3, 1),
            Rewind(ningkaiAnim, Sound("kdb_27_naqiqiangtou"),
                Play(guahuiquAnim, Sound("power.up"), Sound("elephant", .7), Meanwhile(Play(huanwankaijiAnim, Show(Goto[0]), Replay(aniEars))))));

        Step(PumpReady, Show(openBtn5));
        On(openBtn5, Save(7), Finish(5), Clue("Elmaq_27_GameInfo3"), Hide(openBtn5), Sound("kdb_27_naqiqiangtou"), Play(quAnim));
        Step(7, held => (quAnim.Time, openBtn5.Visible) = held == HungBack ? (0, true) : (1, false));
        Shown(If(() => IsHeld,
            Save(7, HungBack), Finish(5, actions: 0), Forget("Elmaq_27_GameInfo3"),
            Sound("kdb_27_naqiqiangtou"), Meanwhile(Rewind(quAnim, Show(openBtn5)))));
        Step(TrunkInCar, Hide(openBtn5));
        Step(TrunkHungUp, Sound("elephant", .8), Rewind(quAnim, Replay(aniEars)));
    }
}

sealed class Elmaq_27_5_0 : RoomPart    // the reader in the elephant's belly: the card, its number, then gallons and price
{
    static readonly int[] cardCode = [3, 8, 1, 6];
    static readonly int[] gallons = [5, 0], price = [4, 9, 9];

    ClickButton openBtn0, delBtn, confirmBtn; ClickButton[] numSpriteBtn, cutSelectBtn;
    SceneObject qingchakaAnim, game1, game2, youqiangAnim, cursor, sumMinus; Anim chakaAnim, cuowuAnim;
    SceneObject[] passWordRender, light, countRender, priceRender, sumWhole, sumCent;

    protected override void Init()
    {
        Use(0, openBtn0, FuelCard, Hide(qingchakaAnim), Sound("card", .5), Sound("beep", 1.1), Play(chakaAnim, Show(game1)));

        var code = Keys(numSpriteBtn, passWordRender, cardCode, clue: "Elmaq_27_GameInfo0", sound: "kdb_27_passwordclick")
            .Lights(light).Wrong(cuowuAnim, "kdb_27_passwordcuowu").Back(delBtn).Quiet("kdb_27_passwordright");
        confirmBtn.clickSnd = "none";      // the sound plays only when all digits are entered
        On(confirmBtn, If(() => !code.IsSolved && !code.Now.Contains(-1), Sound("kdb_27_passwordclick"), Try(code)));
        Win(1, code, Hide(game1), Show(game2));

        var pump = new Elmaq_27_password1(this, numSpriteBtn, cutSelectBtn, delBtn, confirmBtn,
            [.. countRender, .. priceRender], cursor, [.. sumCent, .. sumWhole], sumMinus,
            answer: [.. gallons, .. price], clue: "Elmaq_27_GameInfo1", isOn: () => Did(1));
        Win(2, pump, UseUp(Page), Do<Elmaq_27_5>(PumpReady), Hide(game2), Show(youqiangAnim), Sound("elephant"));
    }
}

sealed class Elmaq_27_6 : RoomPart      // in the car: a glove box, an empty tank, the key
{
    public const int TankFull = 7;
    const int InLock = -1;
    const int TurnKey = 2, PullKey = 3;     // steps of the walkthrough

    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, getMc0, getMc1; SceneObject bijiben, jiayouka, qicheyaoshi;
    Anim dakaiAnim, ningyaoshiAnim, bayaoshiAnim, charuyaoshiAnim;
    GetStarsButtonV2 star;              // dangles from the mirror

    protected override void Init()
    {
        Press(2, openBtn1, Sound("kdb_27_qichehezikai"), Play(dakaiAnim, Show(getMc1)));
        Pick(3, getMc1, bijiben, Notebook, Take(FuelCard, jiayouka), Hide(jiayouka), Sound("kdb_27_qicheheziguan"), Rewind(dakaiAnim));

        // The engine coughs, and only then does the key come out. If the player puts the key back too early, the engine coughs again.
        Start(Hide(getMc0, openBtn2));
        Unsaved(openBtn0, getMc0, ningyaoshiAnim);
        On(openBtn0, Finish(TurnKey), Hide(openBtn0), Sound("kdb_27_ningyaoshi"), Sound("engine.cough", .3), Play(ningyaoshiAnim, Show(getMc0)));
        On(getMc0, Save(6), Finish(PullKey), Hide(getMc0), Sound("kdb_27_bayaoshi"), Play(bayaoshiAnim, Take(CarKey, bayaoshiAnim), Show(openBtn2)));
        Step(6, place => (bayaoshiAnim.Time, openBtn0.Visible, openBtn2.Visible) = place == InLock ? (0, true, false) : (1, false, true));
        On(openBtn2, Needs(CarKey), Save(6, InLock), Finish(TurnKey, actions: 0), Finish(PullKey, actions: 0), Hide(openBtn2), Sound("key.in"),
            Rewind(bayaoshiAnim, Sound("engine.cough", .3), Play(ningyaoshiAnim, Set(() => ningyaoshiAnim.Time = 0), Show(openBtn0))));

        Step(TankFull, Hide(openBtn2), Show(openBtn3));
        Use(5, openBtn3, CarKey, Sound("key.in"), Sound("kdb_27_chayaoshitongguan", .8), Play(charuyaoshiAnim), Done());
    }
}

sealed class Elmaq_27_7 : RoomPart      // the car's fuel flap, where the elephant fills the tank
{
    const int Shut = -1;

    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, trunk; SceneObject keyObj, waits; Anim kaiyoumenAnim, jiayouAnim, bayouqiangAnim, aniLocked;

    protected override void Init()
    {
        var drinks = Loop("kdb_27_jiayoustart", volume: 0);
        Start(Hide(openBtn1));
        Shown(If(() => Other<Elmaq_27_5>().IsHeld, Finish(1, actions: 1)));

        Step(5, isOpen => (kaiyoumenAnim.Time, openBtn0.Visible, openBtn1.Visible) = isOpen == Shut ? (0, true, false) : (1, false, true));
        On(openBtn0,
            Needs(CarKey, Sound("iron.knock"), Replay(aniLocked)), Save(5), Finish(0), Hide(openBtn0), Set(() => keyObj.Visible = true),
            Sound("key.turn", .4), Sound("car.door", 1.1), Play(kaiyoumenAnim, Show(openBtn1)));
        On(openBtn1, If(() => Other<Elmaq_27_5>().IsHeld, Do(1)).Else(
            Save(5, Shut), Finish(0, actions: 0), Take(CarKey, keyObj), Hide(openBtn1, keyObj),
            Sound("kdb_27_guanyouxiang"), PutBack(kaiyoumenAnim, Show(openBtn0))));

        On(trunk, If(() => openBtn1.Visible, Do(1)).Else(Sound("iron.knock"), Replay(aniLocked)));

        Step(1,
            Finish(1), Hide(openBtn1, waits), Do<Elmaq_27_5>(TrunkInCar), Sound("iron.knock", .7), Volume(drinks, 1, .6),
            Play(jiayouAnim, Volume(drinks, 0, .3), Show(openBtn2)));
        Press(3, openBtn2, Sound("kdb_27_jiayouend"), Play(bayouqiangAnim, Show(openBtn3), Open<Elmaq_27_5>(), Do<Elmaq_27_5>(TrunkHungUp)));
        Step(4, Do<Elmaq_27_6>(TankFull), Hide(openBtn3, keyObj), Sound("kdb_27_guanyouxiang"), PutBack(kaiyoumenAnim));
        On(openBtn3, Take(CarKey, keyObj), Do(4));
    }
}

sealed class Elmaq_27_tool_0 : RoomPart // the notebook, with a loose page
{
    ClickButton openBtn0; SceneObject page; Anim dakaibijiAnim;

    protected override void Init() =>
        Press(0, openBtn0,
            Clue("Elmaq_27_GameInfo0"), If(() => CheckGameInfo("Elmaq_27_GameInfo2"), Clue("Elmaq_27_GameInfo1")), UseUp(Notebook), Sound("kdb_37_fanshu"),
            Play(dakaibijiAnim, Take(Page, page), Close()));
}
