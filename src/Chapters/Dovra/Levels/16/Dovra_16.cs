// Level 16: the postwoman in the attic wants to take the first letter to the moon. Her mirror, once it is right, opens to a knife that frees the hatch.

using static Dovra_16;

sealed class Dovra_16 : RoomPart            // the attic: a pilot's seat lies on its side under a skylight
{
    public const int Knife = 0, Key = 1, Lever = 2, Badges = 3, WindKey = 5, Postcard = 6, Screwdriver = 7, MirrorPane = 8;
    public static readonly ItemPiece SunBadge = new(Badges, 2);

    static readonly ToolItem[] Items = Table(
        Row(Knife, uses: 2), Row(Key), Row(Lever), Row(Badges, pieces: 2), Row(Badges, pieces: 2),
        Row(WindKey), Row(Postcard), Row(Screwdriver), Row(MirrorPane));

    public const int HatchUnlocked = 3;

    ClickButton openBtn0_Chair, seat, tooHigh; Anim anim0_Chair, aniSeat; NextButton next;

    protected override void Init()
    {
        Press(0, openBtn0_Chair, Hide(tooHigh), Sound("wood.creak"), Sound("pvr_fuzhengyizi", .9), Play(anim0_Chair, Show(seat), Enable(Goto[0])));
        Answers(seat, aniSeat, "wood.creak");
        Answers(tooHigh, aniSeat, "wood.creak");        // the skylight is too high to reach, so the seat moves to show that it can help
        Step(HatchUnlocked, Show(next));       // the skylight can still be opened in close-up, and that view has an exit, too
    }
}

sealed class Dovra_16_0 : RoomPart          // the skylight: a space hatch behind a training net
{
    ClickButton getMc0_Handle, OpenBtn0; SceneObject mc0; Anim anim0_UseKnife, anim1_OpenWindow, aniCaught; NextButton next0;

    protected override void Init()
    {
        Pick(0, getMc0_Handle, mc0, Lever);
        Use(1, OpenBtn0, Knife, Sound("tape.rip", .3, .7, 1.1), Sound("cloth", 1.3), Play(anim0_UseKnife, Enable(Goto[0])))
            .Else(Sound("cloth"), Replay(aniCaught));       // bare hands only shake the net and the lever caught in it
        Solved(2, Goto[0], Sound("pvr_dakaitianchuang"), Meanwhile(Play(anim1_OpenWindow, Show(next0))));
    }
}

sealed class Dovra_16_0_0 : RoomPart        // the lock of the hatch
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .8), Play(anim0, Do<Dovra_16>(HatchUnlocked)));
}

sealed class Dovra_16_1 : RoomPart          // the cabinet, whose left door has lost its handle
{
    ClickButton OpenBtn0, GetMc1; SceneObject mc1; Anim anim0_OpenLeftWindow, anim1_OpenRightWindow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Lever, Sound("lock.click", .5), Sound("cupboard.open", 1.1), Play(anim0_OpenLeftWindow, Enable(Goto[1])));
        Solved(2, Goto[0], Sound("pvr_shugui"), Play(anim1_OpenRightWindow, Show(GetMc1)));
        Pick(3, GetMc1, mc1, Badges);
    }
}

sealed class Dovra_16_1_0 : RoomPart        // the lock of the right door: a number for each stamp
{
    static readonly int[] stampNumbers = [4, 7, 2];     // moon, star and rocket

    ClickButton[] clickPassword;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_16_GameInfo1", "Dovra_16_GameInfo2", "Dovra_16_GameInfo3"), Clue("Dovra_16_GameInfo0")));
        Win(Wheels(clickPassword, stampNumbers, clue: "Dovra_16_GameInfo0", sound: "click"));
    }
}

sealed class Dovra_16_1_1 : RoomPart        // behind the left door: the letter to the moon
{
    ClickButton GetMc0; SceneObject mc0;

    protected override void Init()
    {
        Shown(Clue("Dovra_16_GameInfo3"));
        Pick(1, GetMc0, mc0, SunBadge);
    }
}

sealed class Dovra_16_2 : RoomPart          // the drawer, with a board screwed across it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0_MoveBoard, anim1_OpenDoor;

    protected override void Init()
    {
        Use(0, OpenBtn0, Screwdriver, Sound("screw", .3), Sound("wood.creak", 1.3), Sound("pvr_banzituoluo", 2.3), Play(anim0_MoveBoard, Enable(Goto[0])));
        Solved(2, Goto[0], Sound("drawer.open"), Play(anim1_OpenDoor, Show(GetMc0)));
        Pick(3, GetMc0, mc0, WindKey);
    }
}

sealed class Dovra_16_2_0 : RoomPart        // the front of the drawer: suns belong around the sun, moons around the moon
{
    static readonly int[] hollowX = [-430, -340, -190, -340, -95, 0, 190, -190, 0, 95, 340, 190, 340, 430];
    static readonly int[] hollowY = [0, -150, -170, 150, 0, -150, -170, 170, 150, 0, -150, 170, 150, 0];
    static readonly int[] hollowKinds = [0, 0, 0, 0, 2, 2, 1, 0, 2, 2, 1, 1, 1, 1];     // the shape of each hollow: 0 sun, 1 moon, 2 round
    static readonly int[] firstHollows = [10, 5, 11, 12, 13, 3, 0, 1, 2, 8];           // five suns, then five moons

    ClickButton openBtn0; SceneObject[] missingObjs; Anim aniPut; Dovra_16_ChangeIconGame game;

    protected override void Init()
    {
        game = new(this, firstHollows);
        Use(0, openBtn0, Badges, Sound("coin", .5, .9), Play(aniPut, Show(missingObjs), Hide(aniPut), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_16_3 : RoomPart          // the tin hare: it opens its visor when it is wound up; the star is loose in its suit
{
    const int HopsForStar = 3;

    ClickButton OpenBtn0_OpenPumpkin, GetMc0, GetMc1, hare; SceneObject mc0, mc1_TipCard;
    Anim anim0, anim1_Jump, anim1_StarJump; GetStarsButtonV2 OpenBtn1_GetStar;
    int hops;

    protected override void Init()
    {
        Shown(Clue("Dovra_16_GameInfo1"));
        Use(0, OpenBtn0_OpenPumpkin, WindKey, Sound("gears", .5), Sound("robot.move", 1.7), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, MirrorPane);
        Pick(2, GetMc1, mc1_TipCard, Postcard);
        On(hare, Sound("pvr_nanguatiaoyue"), Replay(anim1_Jump));
        OpenBtn1_GetStar.delayCall = collect =>
        {
            hops++;
            Run([Sound("pvr_nanguatiaoyue"), Play(anim1_Jump, Set(() => anim1_Jump.Pose(0)),
                If(() => hops == HopsForStar, Sound("pvr_xingxingchuxian"), Play(anim1_StarJump, Hide(anim1_StarJump), Call(collect))))]);
        };
    }
}

sealed class Dovra_16_4 : RoomPart          // the telescope on a box with a mirror for a door
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Knife);
    }
}

sealed class Dovra_16_4_0 : RoomPart        // the mirror: it needs its missing pane, and the postcard with the picture to copy
{
    static readonly int[] paneX = [-132, 0, 132, -66, 66, -132, 0, 132, -66, 66, -132, 0, 132];
    static readonly int[] paneY = [-228, -228, -228, -114, -114, 0, 0, 0, 114, 114, 228, 228, 228];
    static readonly int[] paneCells = [1, 2, 0, 3, 4, 7, 5, 6, 8, 9, 11, 12, 10];       // the cell of each pane at the start
    static readonly int[] paneTurns = [5, 4, 0, 5, 2, 3, 0, 5, 4, 4, 0, 5, 3];          // the rotation of each pane at the start, in sixths

    ClickButton OpenBtn0, OpenBtn1; SceneObject objTipCard, missingGameObj; Dovra_16_RotationPuzzleGame game;

    protected override void Init()
    {
        game = new(this, paneCells, paneTurns);
        var begins = If(() => Did(2, 3), Ready(game));
        Use(2, OpenBtn1, Postcard, Sound("paper.put"), Show(objTipCard), begins);
        Use(3, OpenBtn0, MirrorPane, Sound("glass.tap"), Show(missingGameObj), begins);
        Host(1, game);
    }
}

sealed class Dovra_16_5 : RoomPart          // a parcel, tied up with cord from the net
{
    ClickButton OpenBtn0, GetMc0_Dirver, GetMc1_Key; SceneObject mc0, mc1; Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Dovra_16_GameInfo2"));
        Use(0, OpenBtn0, Knife, Sound("tape.rip", .4, .9), Sound("box.open", 1.3), Play(anim0, Show(GetMc1_Key)));
        Pick(1, GetMc1_Key, mc1, Key);
        Pick(2, GetMc0_Dirver, mc0, Screwdriver);
    }
}
