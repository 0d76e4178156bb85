// Level 11: a professor sleeps under his apple machine.
// Once its three missing apples are back and every apple lies in its own bowl, the machine lifts the door.

using static Dovra_11;

sealed class Dovra_11 : RoomPart            // the hall of falling things
{
    public const int Pliers = 0, Apples = 1, Scissors = 2;
    public static readonly ItemPiece SecondApple = new(Apples, 2), ThirdApple = new(Apples, 3);

    static readonly ToolItem[] Items = Table(Row(Pliers), Row(Apples, pieces: 3), Row(Scissors), Row(Apples, pieces: 3), Row(Apples, pieces: 3));

    public const int DoorLifted = 4;

    Anim kaimenAnim; NextButton next;

    protected override void Init() =>
        Step(DoorLifted,
            Hide(Goto[7]), Sound("openDoorSnd"), Sound("gears.long"), Sound("wood.tap", 1), Sound("hm", 1.3), Meanwhile(Play(kaimenAnim, Show(next))));
}

sealed class Dovra_11_0 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the professor's desk; the star is the bookmark in the thickest book

sealed class Dovra_11_0_0 : RoomPart        // six tests: on the last one, a pupil has drawn things that fall slowly
{
    const double FlipSeconds = .8;

    ClickButton openBtn0; Anim[] shijuanAnim; Anim shijuandaofangAnim;
    int clickCount;                         // sheets that have been turned over

    protected override void Init()
    {
        On(openBtn0, Sound("kdb_11_shijuan"), Move(Flip, () => { },
            If(() => clickCount == shijuanAnim.Length - 1,
                Clue("Dovra_11_GameInfo0"), If(() => CheckGameInfo("Dovra_11_GameInfo2"), Clue("Dovra_11_GameInfo4")), Finish(0)),
            If(() => clickCount == shijuanAnim.Length,
                Sound("paper.put"), Show(shijuandaofangAnim), Play(shijuandaofangAnim, Call(Restack)))));
        Hidden(Call(Restack));
    }

    Tween Flip()
    {
        var sheet = shijuanAnim[clickCount++];
        return Tween.Start(sheet, FlipSeconds, () => t => sheet.Time = t);
    }

    void Restack()
    {
        clickCount = 0;
        shijuandaofangAnim.Visible = false;
        foreach (var sheet in shijuanAnim) sheet.Pose(0);
    }
}

sealed class Dovra_11_0_1 : RoomPart        // the plan: things that fall fast, and the floor that each one passes
{
    Anim aniUnroll;

    protected override void Init()
    {
        Shown(Clue("Dovra_11_GameInfo1"), If(() => CheckGameInfo("Dovra_11_GameInfo3"), Clue("Dovra_11_GameInfo5")));
        Grown(Sound("scroll"), Meanwhile(Play(aniUnroll)));
        Hidden(Set(() => aniUnroll.Pose(0)));
    }
}

sealed class Dovra_11_1 : RoomPart          // the calendar: a year of an apple, and on the last page nine days
{
    ClickButton openBtn0, openBtn1; Anim[] starBookAnim;

    protected override void Init() =>
        LeafThrough(openBtn0, openBtn1, starBookAnim, "kdb_11_fanrili",
            Clue("Dovra_11_GameInfo2"), If(() => CheckGameInfo("Dovra_11_GameInfo0"), Clue("Dovra_11_GameInfo4")), Finish(0));
}

sealed class Dovra_11_2 : RoomPart          // the chest of drawers
{
    ClickButton getMc0; Anim choutiAnim; SceneObject jiandao;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("choutiStop"), Play(choutiAnim, Show(getMc0)));
        Pick(1, getMc0, jiandao, Scissors);
    }
}

sealed class Dovra_11_2_0 : RoomPart        // the four wheels of the chest, each under a thing that falls slowly
{
    static readonly int[] dayCode = [1, 3, 8, 4];           // the days of kite, feather, balloon and umbrella

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, dayCode, clue: "Dovra_11_GameInfo4", sound: "Click").Quiet());
}

sealed class Dovra_11_3 : RoomPart          // the windowsill: things that fall fast in a row, and an apple
{
    ClickButton getMc0; SceneObject apple;

    protected override void Init()
    {
        Shown(Clue("Dovra_11_GameInfo3"), If(() => CheckGameInfo("Dovra_11_GameInfo1"), Clue("Dovra_11_GameInfo5")));
        Pick(1, getMc0, apple, Apples);
    }
}

sealed class Dovra_11_4 : RoomPart          // the suitcase
{
    ClickButton getMc0; Anim xinglixiangAnim; SceneObject apple_1;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_11_xiangzi"), Play(xinglixiangAnim, Show(getMc0)));
        Pick(1, getMc0, apple_1, SecondApple);
    }
}

sealed class Dovra_11_4_0 : RoomPart        // the four slides of the suitcase, each beside a tower with four floors
{
    const int Floors = 4, Top = Floors - 1;
    const float FloorHeight = 75.44f;
    static readonly int[] floors = [2, 3, 0, 1];            // of ball, shell, key and spoon

    ClickButton[] clickBtn, towers; SceneObject[] xuanzhong;

    protected override void Init()
    {
        foreach (var (i, slide) in clickBtn.Index()) On(slide, Call(() => Light(i)));
        Win(Sliders(clickBtn, Floors, floors, start: [Top, Top, Top, Top], clue: "Dovra_11_GameInfo5", sound: "wood.slide")
            .Rise(FloorHeight).Along(towers).Look(Slide).Quiet());
    }

    /// <summary>Lights the slide while the finger holds it.</summary>
    void Light(int slide)
    {
        xuanzhong[slide].Visible = true;
        clickBtn[slide].WhenLetGo(() => xuanzhong[slide].Visible = false);
    }

    void Slide(int slide, float height) => clickBtn[slide].Position = clickBtn[slide].Home + new System.Numerics.Vector2(0, Top * FloorHeight - height);
}

sealed class Dovra_11_5 : RoomPart          // the parcel
{
    ClickButton openBtn0, getMc0; Anim zhixiangAnim; SceneObject qianzi;

    protected override void Init()
    {
        Use(0, openBtn0, Scissors, Sound("scissors", .2, .45), Sound("paper.tear", 1), Play(zhixiangAnim, Show(getMc0)));
        Pick(1, getMc0, qianzi, Pliers);
    }
}

sealed class Dovra_11_6 : RoomPart          // the tin box
{
    ClickButton openBtn0, getMc0; Anim tiepixiangAnim; SceneObject apple_2;

    protected override void Init()
    {
        Use(0, openBtn0, Pliers, Sound("wire.cut", .2, .5), Sound("can.open", .9), Sound("iron.knock", 1.9), Play(tiepixiangAnim, Show(getMc0)));
        Pick(1, getMc0, apple_2, ThirdApple);
    }
}

sealed class Dovra_11_7 : RoomPart          // the tray under the machine, which throws its apples up into the bowls
{
    ClickButton openBtn0; Anim putInAppleAnim;

    protected override void Init() =>
        Use(0, openBtn0, Apples, Sound("wood.tap", .1, .35, .6), Sound("spring", 1.4, 1.7, 2), Sound("latch", 2.7), Play(putInAppleAnim, Show(Goto[0])));
}

sealed class Dovra_11_7_0 : RoomPart        // the machine
{
    // The apple for each bowl: 0 bite, 1 worm, 2 two leaves, 3 star, 4 stripe, 5 plaster, 6 heart.
    static readonly int[] bowlMarks = [1, 6, 3, 4, 2, 0, 5];

    OnClickDoMoveChangeGame game;

    protected override void Init()
    {
        game = new(this, bowlMarks);
        Host(0, game, After(1, Open<Dovra_11>(), Do<Dovra_11>(DoorLifted)));
    }
}
