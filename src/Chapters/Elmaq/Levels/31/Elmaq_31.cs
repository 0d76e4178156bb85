// Level 31: Grandfather Tortoise can't sleep. A calm heart and an album full of family photos reveal the code of the nurse's box, and her key opens the ward.

using static Elmaq_31;
using static Elmaq_31_3;

sealed class Elmaq_31 : RoomPart        // the sickroom
{
    public const int FourPhoto = 0, FivePhoto = 1, TwoPhoto = 2, OnePhoto = 3, Badge = 4, Switch = 5, Album = 6, Key = 7, LetterSheet = 8, PatientFile = 9;

    static readonly ToolItem[] Items = Table(Row(FourPhoto), Row(FivePhoto), Row(TwoPhoto), Row(OnePhoto), Row(Badge), Row(Switch),
        Row(Album, window: "tool_0"), Row(Key), Row(LetterSheet, info: "item8Show"), Row(PatientFile, info: "item9Show"));

    NextButton next; Anim menkai;

    protected override void Init() => Solved(11, Goto[5], Sound("door.open"), Meanwhile(Play(menkai, Show(next))));
}

sealed class Elmaq_31_0 : RoomPart      // the clipboard at the foot of the bed, which turns round when the player comes near
{
    ClickButton GetMc0, GetMc1; SceneObject zhaoPian, dengJiBiao; Anim aniTurn;

    protected override void Init()
    {
        Pick(0, GetMc0, zhaoPian, FourPhoto);
        Pick(1, GetMc1, dengJiBiao, PatientFile,
            AtSight(Clue("Elmaq_31_GameInfo2"), If(() => CheckGameInfo("Elmaq_31_GameInfo3"), Clue("Elmaq_31_GameInfo0"))));
        Grown(Sound("wood.turn"), Meanwhile(Play(aniTurn)));
        Hidden(Set(() => aniTurn.Pose(0)));
        Unsaved(aniTurn);
    }
}

sealed class Elmaq_31_1 : RoomPart      // the nurse's trolley, with her badge, and a photo across the lock of her box
{
    ClickButton GetMc0, GetMc1, GetMc2; SceneObject huiZhang, zhaoPian, yaoShi; Anim kaiSuoAnim;

    protected override void Init()
    {
        Pick(0, GetMc0, huiZhang, Badge);
        Pick(1, GetMc1, zhaoPian, FivePhoto,
            Enable(Goto[0]), AtSight(Clue("Elmaq_31_GameInfo4"), If(() => CheckGameInfo("Elmaq_31_GameInfo5"), Clue("Elmaq_31_GameInfo1"))));
        Solved(2, Goto[0], Sound("box.open"), Play(kaiSuoAnim, Show(GetMc2)));
        Pick(3, GetMc2, yaoShi, Key);
    }
}

sealed class Elmaq_31_1_0 : RoomPart    // the box's lock: four wheels, for the letters of the photo as digits
{
    static readonly int[] letters = [7, 14, 12, 4];         // the letters in the photo, from left to right; A is 0
    static readonly int[] endDir = [2, 1, 5, 9];            // the digit of each letter, from the sheet in the album

    ClickButton[] clickBtn; SceneObject[] cubeObj;

    protected override void Init() =>
        Win(DigitWheels(clickBtn, cubeObj, height: 120, endDir, clue: "Elmaq_31_GameInfo1", sound: "kdb_31_gunlun").Quiet(), UseUp(LetterSheet));
}

sealed class Elmaq_31_2 : RoomPart      // the medicine cabinet, with a tired flower in front of its lock
{
    ClickButton flower, OpenBtn1, GetMc0; SceneObject kaiGuan, xiangCe; Anim kuWeiAnim, kaiGuiAnim;

    protected override void Init()
    {
        Press(0, flower, Sound("leaves"), Play(kuWeiAnim, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Badge, Sound("lock.click", .5), Sound("cupboard.open", 1), Play(kaiGuiAnim, Show(GetMc0)));
        Pick(2, GetMc0, kaiGuan, Switch,
            Take(Album, xiangCe), Hide(xiangCe), Clue("Elmaq_31_GameInfo3"), If(() => CheckGameInfo("Elmaq_31_GameInfo2"), Clue("Elmaq_31_GameInfo0")));
    }
}

sealed class Elmaq_31_3 : RoomPart      // the bay window, with a large picture on six panes
{
    public const int CurtainUp = 1;

    static readonly int[] paneStart = [1, 0, 4, 2, 5, 3];   // the place of each pane, row by row

    ClickButton GetMc0; SceneObject zhaoPian, knobs; SceneObject[] pictureGameObj; Anim chuangLianAnim, zhaoPianChuAnim; PhotoGraphGame game;

    public bool IsSolved => Did(2);

    /// <summary>True when the player has taken the photo and no longer needs the window.</summary>
    public bool IsDone => Did(3);

    protected override void Init()
    {
        game = new(this, paneStart);
        Step(CurtainUp,
            Toggle(chuangLianAnim), Set(() => game.IsToy = !Did(CurtainUp)),
            If(() => Did(CurtainUp), Sound("kdb_31_chuangliansheng")).Else(Sound("kdb_31_chuanglianjiang")),
            Ready(game), If(() => !Did(CurtainUp) && !IsSolved, Finish(0, actions: 0)));
        Host(2, game, Finish(0), Sound("kdb_31_mofazhaopian"), Hide(pictureGameObj), Hide(knobs), Play(zhaoPianChuAnim, Show(GetMc0)));
        Pick(3, GetMc0, zhaoPian, TwoPhoto);
        Unsaved(pictureGameObj);
    }
}

sealed class Elmaq_31_3_0 : RoomPart    // the switch of the curtain
{
    ClickButton OpenBtn0, OpenBtn1; SceneObject knob; Anim zhuangAnim, clickDown, aniPress;

    protected override void Init()
    {
        Use(0, OpenBtn0, Switch, Sound("lock.click", .6), Play(zhuangAnim, Show(knob, OpenBtn1)));
        Step(1, Toggle(clickDown));
        On(OpenBtn1, Do(1), Sound("kdb_31_kaiguan"),
            If(() => Did(1), Clue("Elmaq_31_GameInfo6"), Finish(1)).Else(
                If(() => !Other<Elmaq_31_3>().IsDone, Finish(1, actions: 0)),
                If(() => !Other<Elmaq_31_3>().IsSolved, Forget("Elmaq_31_GameInfo6"))),
            Play(aniPress, Close(), Do<Elmaq_31_3>(CurtainUp)));
        Unsaved(aniPress);
    }
}

sealed class Elmaq_31_4 : RoomPart      // the heart monitor: a code, then a curve over mountains and one over hills
{
    static readonly int[] winPassWord = [6, 9, 7, 4, 1];    // leaf, drop, shell, moon, bell
    static readonly int[] winPosY = [67, 85, 71, 95, 80, 89, 70, 66];
    static readonly int[] winPosY1 = [70, 79, 84, 80, 71, 68, 72, 80];

    ClickButton OpenBtn0, GetMc0, dead; ClickButton[] numberBtn; SceneObject xiaoguo, password, curve, mountains, hills, sleep, zhaoPian;
    SceneObject[] passwordRender, keyLights; Anim zhaoPianAnim;
    HolterGame awake, drowsy; Loop quick, slow;

    protected override void Init()
    {
        (quick, slow) = (Loop("kdb_31_game0"), Loop("kdb_31_game1"));
        (quick.IsOn, slow.IsOn) = (false, false);
        (awake, drowsy) = (new(this, winPosY), new(this, winPosY1));
        Press(0, OpenBtn0, Sound("kdb_31_xindaintukai"), Show(xiaoguo, password), Hide(dead), Enable(numberBtn));
        var code = Keys(numberBtn, passwordRender, winPassWord, clue: "Elmaq_31_GameInfo0", sound: "kdb_31_anniu")
            .Lights(keyLights).Wrong("kdb_31_cuowu").Quiet("kdb_31_zhengque").WinAfter(.6);
        Win(1, code, UseUp(PatientFile), Hide(password), Show(curve, mountains), Disable(numberBtn[0], numberBtn[9]), Ready(awake), Listen);
        Host(2, awake, Finish(2), Hide(mountains), Show(hills), Ready(drowsy), Listen);
        Host(4, drowsy,
            Finish(3), Sound("kdb_31_xintiaotingzhi"), Hide(curve, hills), Show(sleep), Disable(numberBtn), Listen, Play(zhaoPianAnim, Show(GetMc0)));
        Pick(3, GetMc0, zhaoPian, OnePhoto);
        Shown(Listen);
    }

    /// <summary>While the heart beats too fast, its sound replaces the music.</summary>
    Effect Listen => Call(() =>
    {
        (quick.IsOn, slow.IsOn) = (Did(1) && !Did(2), Did(2) && !Did(4));
        MusicRests(quick.IsOn || slow.IsOn);
    });
}

sealed class Elmaq_31_5() : _Template_Next(Key, creaksAfter: 1.1);      // the lock of the ward door

sealed class Elmaq_31_tool_0 : RoomPart // the album, with five places for five photos
{
    // The photo in each place. It shows as many tortoises as there are eggs below the place. For the star, the stars above the place count instead.
    static readonly int[] winIndex = [4, 1, 3, 0, 2];
    static readonly int[] winIndex1 = [1, 4, 0, 2, 3];
    static readonly int[] initIndex = [0, 1, 2, 3, 4];      // the last photo is already in the album

    const int Closed = 0, Open = 1, AllThere = 5, InAlbum = 4;

    ClickButton OpenBtn0, OpenBtn1, GetMc0, leaf; ClickButton[] useBtn, clickBtn; SceneObject pages, sheet;
    Anim xiangCeAnim, moFaAnim, xingXingAnim; GetStarsButtonV2 star; Swap photos = null!;

    protected override void Init()
    {
        Step(6, isOpen => Lie(isOpen == Open));
        On(OpenBtn0, Save(6, Open), Finish(0), Hide(OpenBtn0), Sound("kdb_31_xiangcefanye"), Play(xiangCeAnim, Fade(null, pages, .6, Set(() => Lie(true)))));
        On(OpenBtn1,
            Save(6, Closed), If(() => !Did(8), Finish(0, actions: 0)), Hide(pages, OpenBtn1),
            Sound("kdb_37_heshangshuben"), PutBack(xiangCeAnim, Set(() => Lie(false))));

        photos = Swap(clickBtn, initIndex, PlacesOf(winIndex), sound: "page", seconds: .6).Loose().Quiet().Pace(1.5);
        Start(Hide(clickBtn[..InAlbum]), Disable(clickBtn));
        foreach (var (place, free) in useBtn.Index())
        {
            Step(place, photo => Stick(photo, place));
            On(free, Fitting(place));
        }
        Step(AllThere, Finish(1), Hide(leaf), Enable(clickBtn));
        Grown(If(() => Did(AllThere) && !Did(7), SolveThis()));
        Win(7, photos, Finish(2), Disable(clickBtn), Sound("kdb_31_xianxian"), Play(moFaAnim, Show(GetMc0)));
        Pick(8, GetMc0, sheet, LetterSheet,
            Enable(clickBtn), Clue("Elmaq_31_GameInfo5"), If(() => CheckGameInfo("Elmaq_31_GameInfo4"), Clue("Elmaq_31_GameInfo1")));
        Win(9, photos.Also(PlacesOf(winIndex1)).When(() => !StarIsTaken()).Quiet(),
            If(() => !StarIsTaken(), Sound("kdb_31_xianxian"), Play(xingXingAnim, Show(star))));
    }

    /// <summary>A place takes any photo that the player holds.</summary>
    Effect[] Fitting(int place) => Enumerable.Range(0, InAlbum).Aggregate(Array.Empty<Effect>(), (others, photo) =>
        [Needs(photo, others), Do(place, photo), Sound("kdb_31_tiezhaopian"),
            Call(() => Press(clickBtn[photo])), If(() => Did(0, 1, 2, 3), Do(AllThere), SolveThis())]);

    void Stick(int photo, int place)
    {
        photos.Put(photo, place);
        (clickBtn[photo].Visible, useBtn[place].Visible) = (true, false);
    }

    static void Press(SceneObject photo)
    {
        photo.Scale = new(1.3f);
        photo.ScaleTo(System.Numerics.Vector2.One, .3);
    }

    [HintMethod]
    void DoHit(int index)
    {
        int photo = Enumerable.Range(0, InAlbum).FirstOrDefault(photo => Has(photo), -1);
        if (photo < 0) GameManager.instance!.tipForBackBtn(); else PointAt(useBtn.First(free => free.Visible), photo);
    }

    void Lie(bool isOpen)
    {
        xiangCeAnim.Pose(isOpen ? 1 : 0);
        (pages.Visible, OpenBtn0.Visible, OpenBtn1.Visible) = (isOpen, !isOpen, isOpen);
    }
}
