// Level 46: the moon ship flies on a kite's string. A tin robot mends its aerial, brings the dog home, and lends the player his spacesuit.

using static Elmaq_46;
using static Elmaq_46_6;
using static Elmaq_46_7;

sealed class Elmaq_46 : RoomPart
{
    public const int AirHose = 0, Wheel = 1, Calculator = 2, IdCard = 3, Battery = 4, Antenna = 5, Suit = 6;

    static readonly ToolItem[] Items = Table(
        Row(AirHose), Row(Wheel), Row(Calculator, window: "tool_0"), Row(IdCard, info: "item3Show"), Row(Battery), Row(Antenna), Row(Suit));

    public const int CupboardOpen = 2;

    /// <summary>A button on the ship's screen opens and shuts the charging cupboard.</summary>
    public bool IsCupboardOpen => Did(CupboardOpen);

    Anim tuicheAnim, kaimenAnim; SceneObject[] crateSpots;

    protected override void Init()
    {
        Shown(Call(() => Goto[0].PointAt(crateSpots[Other<Elmaq_46_0>().NextCrate].Position)));     // the lamp means one of three
        Step(CupboardOpen, Sound("kdb_46_kaimen"), Toggle(kaimenAnim));
        Solved(3, Goto[2], Sound("kdb_46_tuiche"), Play(tuicheAnim));
    }
}

sealed class Elmaq_46_0 : RoomPart      // three crates; things weigh little here, so the player can lift the big one
{
    const int Big = 2;
    const int PutDown = 2;              // a step of the walkthrough

    ClickButton[] openBtn; ClickButton raised, plate, getMc0, getMc1, getMc2; SceneObject chelunzi, lianjiexian, jinianka, jisuanqi;
    Anim[] kaigaiAnim; Anim kaigaiAnim_3;

    protected override void Init()
    {
        Unsaved([.. kaigaiAnim, getMc0, getMc1, openBtn[Big], raised, plate, Goto[0]]);      // all crates are shut when the player returns to the level
        foreach (var (i, crate) in openBtn[..Big].Index())
            On(crate, If(() => IsUp(i), Sound("kdb_46_guanxiangzi")).Else(Sound("kdb_46_xiangzi")), Toggle(kaigaiAnim[i]));
        foreach (var crate in new[] { openBtn[Big], raised })
            On(crate, If(() => IsUp(Big), Finish(PutDown), Sound("wood.thud", .7)).Else(Clue("Elmaq_46_GameInfo0"), Sound("whoosh")), Toggle(kaigaiAnim[Big]));
        On(plate, Finish(PutDown), Sound("wood.thud"), PutBack(kaigaiAnim[Big], Open<Elmaq_46_0_0>()));
        Pick(0, getMc0, chelunzi, Wheel);
        Pick(1, getMc1, lianjiexian, AirHose);
        Solved(2, Goto[0], Finish(PutDown), Disable(openBtn[Big]), Sound("kdb_46_xiangzi"), Play(kaigaiAnim_3, Show(getMc2)));
        Pick(3, getMc2, jinianka, IdCard, AtSight(Clue("Elmaq_46_GameInfo1")), Take(Calculator, jisuanqi), Hide(jisuanqi));
    }

    /// <summary>The first crate that still holds something.</summary>
    public int NextCrate => !Did(0) ? 0 : !Did(1) ? 1 : Big;

    bool IsUp(int crate) => kaigaiAnim[crate] is { Time: > 0, Speed: >= 0 };

    [HintMethod] Gesture DoHit(int which) => IsUp(Big) ? raised : openBtn[Big];
}

sealed class Elmaq_46_0_0 : RoomPart    // the big crate's wheels: the signs on the floor below it
{
    static readonly int[] crateCode = [13, 4, 15, 8];

    ClickButton[] clickPassword, back; SceneObject print;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_46_GameInfo0"), Show(print)));
        Win(Wheels(clickPassword, crateCode, clue: "Elmaq_46_GameInfo0", sound: "kdb_38_anxia").Back(back).Quiet());
    }
}

sealed class Elmaq_46_1 : RoomPart      // the control desk
{
    protected override void Init() => Shown(If(() => Other<Elmaq_46_1_0>().IsLoggedIn, Open<Elmaq_46_1_0>()));
}

sealed class Elmaq_46_1_0 : RoomPart    // the desk's screen: five pages after the login; the last one sends out the robot
{
    const int LifePage = 0, AerialPage = 3, RobotPage = 4;
    const int CodeRight = 7, AtAerial = 8, DogHeard = 9, AtDog = 10;      // steps of this view
    const int LogIn = 0, MendAerial = 1, FetchDog = 2;     // steps of the walkthrough
    static readonly int[] idSigns = [11, 5, 12, 3], idDigits = [4, 6, 5, 3, 1];     // the signs on the card, and the digits that the calculator gives for them

    // The ship's back, field by field: 1 has a wall on its left, 2 below, 3 both.
    static readonly int[] hullWalls = [
        1, 2, 2, 0, 2, 2, 1, 0, 2, 2,
        1, 0, 1, 1, 0, 1, 2, 1, 1, 0,
        3, 1, 3, 2, 3, 0, 1, 1, 3, 1,
        1, 2, 0, 1, 0, 1, 0, 3, 0, 1,
        3, 0, 1, 3, 1, 1, 1, 1, 1, 1,
        1, 2, 3, 0, 3, 2, 1, 0, 1, 1,
        3, 2, 0, 3, 0, 3, 2, 1, 1, 1,
        1, 2, 1, 1, 1, 1, 0, 3, 1, 1,
        3, 0, 3, 0, 3, 2, 3, 0, 1, 1,
        3, 2, 2, 2, 2, 3, 2, 2, 3, 2];
    const int Hatch = 70, Aerial = 64, Dog = 67;           // fields; the way to the dog isn't the way back

    ClickButton openBtn0, delBtn, enterBtn, kaimenBtn, huichangBtn, checkInfoBtn; ClickButton[] clickBtns, codeBtns, selectbtn;
    SceneObject gantanhao, game0, selectBtns, maze; SceneObject[] loginShows, clickLights, passwordSprite, codeLights, pages, pageLights;
    Anim loginStartAnim, loginSuccessAnim, jianceBigAnim; RobotMazaGame game2, game3; Loop lifeSign;
    int page = -1;

    public bool IsLoggedIn => Did(1);

    bool IsRobotOut => Did(AtAerial) && !Did(AtDog);

    protected override void Init()
    {
        var login = Keys(clickBtns, loginShows, idDigits, clue: "Elmaq_46_GameInfo1", sound: "kdb_46_pingmuanniu")
            .Lights(clickLights).Wrong("kdb_46_shurucuowu").Back(delBtn).Quiet("key.right");
        var code = Keys(codeBtns, passwordSprite, Elmaq_46_6_0_0.robotCode, clue: "Elmaq_46_GameInfo4", sound: "kdb_46_pingmuanniu")
            .Lights(codeLights).Wrong("kdb_46_shurucuowu").JudgeAfter(.5).WinAfter(.1).MayBeGuessed().Clear(selectbtn[RobotPage]);
        game2 = new(this, hullWalls, Hatch, Aerial, errand: 0) { Asks = Asks.Never };
        game3 = new(this, hullWalls, Aerial, Dog, errand: 1) { Asks = Asks.Never };

        lifeSign = Loop("kdb_46_zhixian", 0);
        Start(Set(Draw));
        Press(0, openBtn0, Sound("kdb_46_pingmuanniu"), Finish(LogIn, actions: 1), Hide(gantanhao), Sound("boot"), Play(loginStartAnim, Show(game0)));
        On(enterBtn, Try(login));
        Win(1, login, UseUp(IdCard), Finish(LogIn, actions: 2), Hide(game0), Play(loginSuccessAnim, Set(Draw)));

        foreach (var (i, button) in selectbtn.Index())
        {
            button.clickSnd = "none";
            On(button, Sound("kdb_46_pingmuanniu"), Do(2, i), If(() => !Did(CodeRight), Finish(MendAerial, actions: i == RobotPage ? 1 : 0)));
        }
        Step(2, chosen =>
        {
            page = chosen;
            Draw();
        });
        On(checkInfoBtn, Sound("scan"), Toggle(jianceBigAnim));
        On(kaimenBtn,
            Sound("kdb_46_pingmukaimen"),
            If(() => !Other<Elmaq_46>().IsCupboardOpen, Finish(LogIn)).Else(If(() => !Other<Elmaq_46_5>().IsEmpty, Finish(LogIn, actions: 2))),
            Open<Elmaq_46>(), Do<Elmaq_46>(CupboardOpen));

        Win(CodeRight, code, Finish(MendAerial, actions: 2), Set(Draw), Ready(game2));
        Host(AtAerial, game2, Finish(MendAerial), Do(2, AerialPage), Set(Draw), Do<Elmaq_46_6>(RobotOut), Open<Elmaq_46_7>(), Do<Elmaq_46_7>(AerialMended));
        On(huichangBtn, Sound("dog.bark"), Do(DogHeard));
        Step(DogHeard, Finish(FetchDog, actions: 1), Set(Draw), Ready(game3));
        Host(AtDog, game3, Finish(FetchDog), Set(Draw), Open<Elmaq_46_7>(), Do<Elmaq_46_7>(DogFetched));
    }

    /// <summary>Shows one of the pages, or the ship's back while the player plans a way.</summary>
    void Draw()
    {
        bool isPlanning = Did(CodeRight) && !Did(AtAerial) || Did(DogHeard) && !Did(AtDog);
        maze.Visible = isPlanning;
        selectBtns.Visible = IsLoggedIn && !isPlanning;
        pages.Only(isPlanning ? -1 : page);
        pageLights.Only(page);
        foreach (var (i, button) in selectbtn.Index()) button.CanClick = i != page;
        lifeSign.Volume = page == LifePage && !isPlanning ? .3 : 0;
        loginSuccessAnim.Visible = page < 0;
        selectbtn[RobotPage].Visible = !Did(CodeRight);
        huichangBtn.Visible = page == AerialPage && IsRobotOut && !Did(DogHeard);
        checkInfoBtn.Visible = jianceBigAnim.Visible = page == 1 && !isPlanning;
        jianceBigAnim.Pose(0);
    }

    /// <summary>Skips the login first, then the robot's code. A way over the hull is skipped only while the player plans it.</summary>
    public override void PassGame()
    {
        if (Locks.FirstOrDefault(shut => !shut.IsSolved) is { } shut) shut.Pass();
        else base.PassGame();
    }

    [HintMethod] Gesture DoKaiMenHit(int which) => kaimenBtn;

    [HintMethod]
    Gesture? ClickRobotGameHit(int which)
    {
        var next = !IsRobotOut ? selectbtn[RobotPage] : page == AerialPage ? huichangBtn : selectbtn[AerialPage];
        return next.IsWithinReach ? new(next) : null;       // the robot may still be asleep
    }
}

sealed class Elmaq_46_2 : RoomPart      // the luggage cart, which has lost a wheel
{
    ClickButton openBtn0, crate; Anim zhuanglunziAnim, aniWobble;

    protected override void Init()
    {
        Use(0, openBtn0, Wheel, Sound("wood.turn", .5), Sound("lock.click", 1.4), Play(zhuanglunziAnim)).Else(Sound("wood.creak"), Replay(aniWobble));
        On(crate, Open<Elmaq_46_0>());      // the crate with the wheel can be seen from here
    }
}

sealed class Elmaq_46_3 : RoomPart      // the gap behind the cart, where the robot's cabin loses its air
{
    ClickButton openBtn0; Anim shuqiAnim, aniPuff;

    protected override void Init() =>
        Use(1, openBtn0, AirHose, Sound("lock.click", 1), Sound("steam", 1.1), Play(shuqiAnim, Do<Elmaq_46_6>(LeakMended)))
            .Else(Sound("steam"), Replay(aniPuff));
}

sealed class Elmaq_46_4 : RoomPart      // a plug next to its socket
{
    ClickButton openBtn0; Anim lianxianAnim;

    public bool IsPlugged => Did(0);

    protected override void Init() => Press(0, openBtn0, Sound("kdb_46_lianjiexiantou", .8), Play(lianxianAnim));
}

sealed class Elmaq_46_5 : RoomPart      // the charging cupboard, with an antenna and a full battery
{
    ClickButton getMc1; SceneObject tianxian, dianchi, mandianAnim, meidian; Anim badianchiAnim;

    public bool IsEmpty => Did(0, 1);

    protected override void Init()
    {
        Solved(0, Goto[0],
            Hide(mandianAnim), Show(meidian), Sound("kdb_46_nachudianchi"), Meanwhile(Play(badianchiAnim, Take(Battery, dianchi), Hide(dianchi))));
        Pick(1, getMc1, tianxian, Antenna);
    }
}

sealed class Elmaq_46_5_0 : RoomPart    // the cupboard's wheels: an ordinary number, in the calculator's signs
{
    static readonly int[] chargerCode = [1, 14, 9, 11];    // 7835

    ClickButton[] clickPassword, back;

    protected override void Init()
    {
        Shown(Clue("Elmaq_46_GameInfo2"));
        Win(Wheels(clickPassword, chargerCode, clue: "Elmaq_46_GameInfo2", sound: "kdb_46_anniu").Back(back).MayBeGuessed().Quiet());
    }
}

sealed class Elmaq_46_6 : RoomPart      // the robot's cabin, with the hatch behind him
{
    public const int LeakMended = 0, RobotBack = 4, RobotOut = 7;

    ClickButton openBtn0, openBtn1, openBtn2; SceneObject yuhangfu; Anim kaimenAnim, tuoyuhangfuAnim, chuanyuhangfuAnim, zouAnim;
    GetStarsButtonV2 star;              // on the cabin's door

    protected override void Init()
    {
        var pressure = Loop("kdb_46_qiyaxunhuan", .4);
        Step(LeakMended, Volume(pressure, 0), Show(openBtn0));
        Step(1, Toggle(kaimenAnim));
        On(openBtn0, Sound("kdb_46_kaicangmen"), Do(1));
        Step(RobotOut, Hide(openBtn0), If(() => kaimenAnim.Time > 0, Do(1)));      // the robot goes out through the hatch
        Step(RobotBack, Show(openBtn0));
        Press(5, openBtn1, Sound("kdb_46_tuoyuhangfu"), Play(tuoyuhangfuAnim, Take(Suit, yuhangfu), Hide(yuhangfu), Show(openBtn2)));
        Use(6, openBtn2, Suit,
            Sound("kdb_46_tuoyuhangfu"), Sound("steam", 1.2), Play(chuanyuhangfuAnim, Sound("kdb_46_kaicangmen"), Sound("wind", 1), Play(zouAnim, EndLevel())));
    }
}

sealed class Elmaq_46_6_0 : RoomPart    // the sleeping robot, who needs an antenna, a battery and a plug
{
    ClickButton openBtn0, openBtn1; Anim fangtianxianAnim, dianchiAnim, chadianchiAnim, aniWake, aniNod;

    protected override void Init()
    {
        var warning = Loop("kdb_46_dianliangbuzu", .4);
        var wakes = If(() => Did(1, 2) && Other<Elmaq_46_4>().IsPlugged, Sound("robot.happy"), Replay(aniWake), Replay(aniNod));
        Solved(0, Goto[0], Clue("Elmaq_46_GameInfo4"), Sound("kdb_46_nachudianchi"), Play(dianchiAnim, Show(openBtn1)));
        Use(1, openBtn0, Antenna, Sound("screw", .7), Play(fangtianxianAnim, wakes)).Else(Sound("iron.knock"), Replay(aniNod));
        Use(2, openBtn1, Battery, Sound("lock.click", 1.1), Play(chadianchiAnim, Volume(warning, 0), Sound("kdb_46_dianliangchongzu"), wakes));
    }
}

sealed class Elmaq_46_6_0_0 : RoomPart  // four wheels over the robot's old battery
{
    public static readonly int[] robotCode = [2, 5, 10, 12];       // 9644

    ClickButton[] clickPassword, back;

    protected override void Init()
    {
        Shown(Clue("Elmaq_46_GameInfo3"));
        Win(Wheels(clickPassword, robotCode, clue: "Elmaq_46_GameInfo3", sound: "kdb_46_anniu").Back(back).MayBeGuessed().Quiet());
    }
}

sealed class Elmaq_46_7 : RoomPart      // the large porthole: the robot mends the aerial, and fetches the dog
{
    public const int AerialMended = 0, DogFetched = 1;

    SceneObject waitRobot, yuhangAnim; Anim xiuliAnim, jiurenAnim;

    protected override void Init()
    {
        Step(AerialMended, Sound("hammer", 1.1, 1.4, 1.7), Sound("kdb_46_xiuliwifi", 2.2), Play(xiuliAnim, Open<Elmaq_46_1_0>()));
        Step(DogFetched,
            Hide(waitRobot, yuhangAnim), Show(jiurenAnim), Sound("rocket"), Sound("dog.bark", 1.700),
            Play(jiurenAnim, Sound("kdb_46_kaimen"), Do<Elmaq_46_6>(RobotBack), Open<Elmaq_46_6>()));
    }
}

sealed class Elmaq_46_tool_0 : RoomPart // the calculator: a number typed in digits appears below in signs, and the other way round
{
    const int Digits = 10, Signs = 16, Most = 12;

    ClickButton[] numBtns; ClickButton delBtn, CutBtn; SceneObject[] entry, result, labels, numLights; SceneObject animalsOff; Anim qiehuanAnim;
    long number; int typed; bool inSigns, isNew;

    protected override void Init()
    {
        foreach (var (i, key) in numBtns.Index())
        {
            key.clickSnd = "none";
            On(key, If(() => isNew || !IsFull, Sound("kdb_46_jisuanqianniu"), Call(() => Type(i))));
        }
        CutBtn.clickSnd = "none";
        On(delBtn, Call(Clear));
        On(CutBtn, Sound("kdb_46_jisuanqiqiehuan"), Toggle(qiehuanAnim), Call(() =>
        {
            inSigns = !inSigns;
            isNew = true;
            Draw();
        }));
        Start(Set(Draw));
    }

    bool IsFull => typed == Most || number >= 100_000_000_000;      // there are no more windows

    void Type(int digit)
    {
        if (isNew) Clear();
        QVMaster.showAndHide2DItem(numLights[digit], .2);
        number = number * (inSigns ? Signs : Digits) + digit;
        typed++;
        Draw();
    }

    void Clear()
    {
        (number, typed, isNew) = (0, 0, false);
        Draw();
    }

    void Draw()
    {
        Write(entry, inSigns ? Signs : Digits);
        Write(result, inSigns ? Digits : Signs);
        labels.Only(inSigns ? 1 : 0);
        animalsOff.Visible = !inSigns;
        foreach (var animal in numBtns[Digits..]) animal.CanClick = inSigns;
    }

    // The last digit is on the right.
    void Write(SceneObject[] windows, int signs)
    {
        long rest = number;
        foreach (var (i, window) in windows.Index())
        {
            window.Children.Only(rest > 0 || i == 0 ? (int)(rest % signs) : -1);
            rest /= signs;
        }
    }
}
