// Level 54: the crocodile has a toothache. Three pieces make up his golden tooth, and when all his teeth are in order, he takes his tail away from the door.

using static Elmaq_54;
using static Elmaq_54_4;

sealed class Elmaq_54 : RoomPart
{
    public const int Mouse = 0, Key = 1, Switch = 2, GoldTooth = 3, XRay = 6;
    public static readonly ItemPiece SecondPiece = new(GoldTooth, 2), ThirdPiece = new(GoldTooth, 3);

    static readonly ToolItem[] Items = Table(
        Row(Mouse), Row(Key), Row(Switch), Row(GoldTooth, pieces: 3), Row(GoldTooth, pieces: 3), Row(GoldTooth, pieces: 3), Row(XRay));

    public const int ClothPulled = 3;

    ClickButton tail, barred; Anim aniCloth, kaiMenAnim; NextButton next;

    protected override void Init()
    {
        Step(ClothPulled, Sound("cloth", .5), Meanwhile(Play(aniCloth)));
        Solved(12, Goto[8],
            Disable(tail), Disable(barred), Sound("shine", .3), Sound("crocodile.glad", .7), Sound("whoosh", 1.4), Sound("kdb_14_kaimenMain", 2.3),
            Play(kaiMenAnim, Show(next)));
    }
}

sealed class Elmaq_54_0 : RoomPart      // the cabinet with two doors
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1; SceneObject shuBiao, guangPian; Anim guiMenZuoAnim, guiMenYouAnim, aniJolt;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("kdb_54_guizizuokai"), Play(guiMenZuoAnim, Show(getMc0)));
        Pick(1, getMc0, shuBiao, Mouse);
        Use(2, openBtn1, Key, Sound("key.turn", .2), Sound("cupboard.open", .8), Play(guiMenYouAnim, Show(getMc1))).Else(Sound("door.stuck"), Replay(aniJolt));
        Pick(3, getMc1, guangPian, XRay);
    }
}

sealed class Elmaq_54_1 : RoomPart      // the reception desk, with a note stuck over the edge of the screen, and a computer without its mouse
{
    ClickButton[] tugs; Anim[] pulls;       // the note is stuck fast, and takes several tugs
    ClickButton openBtn1, openBtn2, openBtn3; Anim kanBianQianAnim, useShuBiaoAnim, aniPrint;

    protected override void Init()
    {
        var note = OneAtATime([kanBianQianAnim], now => openBtn2.Visible = now >= 0, isNear: true);
        for (int i = 0; i < 3; i++) Press(10 + i, tugs[i], Sound("tape.rip"), Play(pulls[i], Show(tugs[i + 1])));
        Press(0, tugs[3], Clue("Elmaq_54_GameInfo0"), Finish(0), Sound("tape.rip"), Sound("paper.put", 1.1), Play(pulls[3], Show(openBtn1)));
        On(openBtn1, note.Bring(0));
        On(openBtn2, note.PutBack());
        Use(3, openBtn3, Mouse, Sound("wood.tap", .3), Sound("power.up", .9), Play(useShuBiaoAnim, Show(Goto[0]))).Else(Sound("ui.no"), Replay(aniPrint));
    }
}

sealed class Elmaq_54_1_0 : RoomPart    // the computer's screen: five signs open the photo of a hippo
{
    static readonly int[] snackPwd = [3, 0, 8, 4, 1];
    static readonly int[] noteOrder = [4, 2, 5, 1, 3];      // the dots under the signs of the note, which give their order

    ClickButton openBtn0, openBtn1, endBtn, tuPianBtn, tuPianGuanBtn, note; ClickButton[] clickBtn; SceneObject[] passwordRender, lights;
    SceneObject tuPian; Anim sipnInAnim, jianPanAnim, tuPianAnim, wrong;

    protected override void Init()
    {
        var password = Keys(clickBtn, passwordRender, snackPwd, clue: "Elmaq_54_GameInfo0", sound: "kdb_54_dianjishubiao").Lights(lights).Wrong(wrong);
        On(note, Close());      // it is peeled off at the desk
        Press(0, openBtn0, Sound("kdb_54_dianjishubiao"), Play(sipnInAnim, Show(openBtn1)));
        Press(1, openBtn1, Sound("kdb_54_dianjishubiao"), Hide(openBtn1), Play(jianPanAnim, Enable(clickBtn), Enable(endBtn)));
        On(endBtn, If(() => password.IsBegun, Try(password)));
        Win(2, password, Sound("ui.unlock"), Disable(clickBtn), Disable(endBtn), Play(tuPianAnim, Show(tuPianBtn)));
        Step(3, Toggle(tuPian, tuPianGuanBtn));
        On(tuPianBtn, Clue("Elmaq_54_GameInfo1"), Sound("kdb_54_dianjishubiao"), Do(3), Finish(3));
        On(tuPianGuanBtn, Sound("kdb_54_dianjishubiao"), Do(3));
    }
}

sealed class Elmaq_54_2 : RoomPart      // the glass cabinet, with a tin hippo on top
{
    ClickButton getMc0; SceneObject item0; Anim kaiGuiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("moveChouTiWoodShort"), Play(kaiGuiAnim, Show(getMc0)));
        Pick(1, getMc0, item0, ThirdPiece);
    }
}

sealed class Elmaq_54_2_0 : RoomPart    // the cabinet's lock: the mugs, in the order of their owners
{
    static readonly int[] mugPwd = [2, 1, 3, 0];            // also the patients in their row, by their places on the poster

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, mugPwd, clue: "Elmaq_54_GameInfo3", sound: "kdb_38_anxia").Quiet());
}

sealed class Elmaq_54_2_1 : RoomPart    // the hippo, who bites on the key until the player presses the five teeth from the photo, which is upside down
{
    static readonly int[] toothPwd = [1, 4, 5, 6, 8];       // 0 to 4 above, 5 to 9 below

    ClickButton[] clickBtn; SceneObject[] lights; ClickButton getMc0; SceneObject yaoShi; Anim kaiZuiAnim, offAndOpenAnim;

    protected override void Init()
    {
        var teeth = Keys(clickBtn, [], toothPwd, clue: "Elmaq_54_GameInfo1", sound: "kdb_54_yachianxia")
            .Lights(lights).AnyOrder().Stay().Wrong(offAndOpenAnim, "wood.block").JudgeAfter(.5).WinAfter(.1);
        Win(0, teeth, Disable(clickBtn), Sound("box.open"), Play(kaiZuiAnim, Show(getMc0)));
        Pick(1, getMc0, yaoShi, Key);
    }
}

sealed class Elmaq_54_3 : RoomPart      // the shelf
{
    ClickButton getMc0, getMc1; SceneObject item1, dengKaiGuan;

    protected override void Init()
    {
        Pick(0, getMc0, item1, GoldTooth);
        Pick(1, getMc1, dengKaiGuan, Switch);
    }
}

sealed class Elmaq_54_4 : RoomPart      // the waiting table: white teeth against brown ones, and four patients under the board
{
    public const int BoardUncovered = 0;

    ToothMoveGame_54 game; SceneObject gameJieMian, tiShiJieMian;

    protected override void Init()
    {
        game = new(this);
        Step(BoardUncovered, Ready(game));
        Host(1, game,
            Clue("Elmaq_54_GameInfo5"), If(() => CheckGameInfo("Elmaq_54_GameInfo4"), Clue("Elmaq_54_GameInfo3")), Fade(gameJieMian, tiShiJieMian, 1));
    }
}

sealed class Elmaq_54_5 : RoomPart      // the poster: each patient has his own mug
{
    GetStarsButtonV2 star;              // one end of its roller
    Anim aniRoll;

    protected override void Init()
    {
        Unveil(0, aniRoll, "paper.put");
        Shown(Clue("Elmaq_54_GameInfo4"), If(() => CheckGameInfo("Elmaq_54_GameInfo5"), Clue("Elmaq_54_GameInfo3")));
    }
}

sealed class Elmaq_54_6 : RoomPart      // the little safe, whose door pulls the cloth off the board game
{
    static readonly int[] safePwd = [4, 7, 2, 9];

    ClickButton[] clickBtn; SceneObject[] shows, lights; ClickButton clickBtnEnter, getMc0; SceneObject item2; Anim anGeAnim, wrong;

    protected override void Init()
    {
        var code = Keys(clickBtn, shows, safePwd, clue: "Elmaq_54_GameInfo2", sound: "kdb_31_anniu")
            .Lights(lights).AtOnce().Wrong(null).Wrong(wrong).Anew();     // wrong digits go out without a sound
        clickBtnEnter.clickSnd = "kdb_31_anniu";        // like all keys
        On(clickBtnEnter, If(() => code.IsBegun, Try(code)));
        Win(0, code,
            Do<Elmaq_54_4>(BoardUncovered), Hide(clickBtn), Hide(clickBtnEnter), Sound("kdb_54_dakaiange"), UntilLeft(Do<Elmaq_54>(ClothPulled)),
            Play(anGeAnim, Show(getMc0)));
        Pick(1, getMc0, item2, SecondPiece);
    }
}

sealed class Elmaq_54_7 : RoomPart      // the light box: the fillings on an X-ray are digits
{
    ClickButton openBtn0, openBtn1; Anim fangGuangPianAnim, fangAnNiuAnim, seeAnim;

    protected override void Init()
    {
        Use(0, openBtn0, XRay, Sound("kdb_54_kanguangpian"), Play(fangGuangPianAnim, Shine()));
        Use(1, openBtn1, Switch, Sound("lock.click", .4), Sound("lamp.on", .8), Play(fangAnNiuAnim, Shine()));
    }

    Effect Shine() => If(() => Did(0, 1), Clue("Elmaq_54_GameInfo2"), Play(seeAnim));
}

sealed class Elmaq_54_8 : RoomPart      // the crocodile's mouth
{
    // Also used by the drawing: the positions of the eleven sockets, the last one on the tongue, and the socket of each tooth at first.
    static readonly int[] mouthX = [640, 818, 932, 932, 818, 640, 462, 348, 348, 462, 640], mouthY = [234, 258, 342, 466, 550, 572, 550, 466, 342, 258, 404];
    static readonly int[] toothCell = [1, 4, 9, 2, 3, 0, 8, 5, 6, 7];

    ClickButton openBtn0; SceneObject gold; Anim useAnim, aniOuch; ClickMoveGame_54 game;

    protected override void Init()
    {
        game = new(this, toothCell, mouthX, mouthY);
        Use(0, openBtn0, GoldTooth, Sound("whoosh"), Sound("piece.put", 1.1), Play(useAnim, Hide(useAnim), Show(gold), Ready(game)))
            .Else(Sound("crocodile.ouch"), Replay(aniOuch));
        Host(game);
    }
}
