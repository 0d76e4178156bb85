// Level 45: things in a lost property office wait for their missing parts. Those that are complete help with the codes that roll the great shelf apart.
// The tram waits behind it.

using static Dovra_45;

sealed class Dovra_45 : RoomPart            // the office under an arch of the tram line
{
    public const int Ticket = 0, ButtonTin = 1, TravelCase = 2, Teddies = 3, HalfStrip = 4, BowTie = 5, SmallKey = 6;

    static readonly ToolItem[] Items = Table(
        Row(Ticket, info: "item0Show"), Row(ButtonTin), Row(TravelCase, window: "tool_0"), Row(Teddies),
        Row(HalfStrip, info: "item4Show"), Row(BowTie), Row(SmallKey));

    ClickButton OpenBtn0; Anim anim0, aniTram; NextButton next;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("pvr_dakaijuanzhamen"), Play(anim0, Enable(Goto[3])));
        Solved(6, Goto[6], Sound("tram.bell", .2), Sound("door.slide", .6), Play(aniTram, Show(next)));
    }
}

sealed class Dovra_45_0 : RoomPart          // the umbrella stand; the shortest umbrella has the star on its tip
{
    ClickButton GetMc0; SceneObject mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(0, GetMc0, mc0, ButtonTin);
}

sealed class Dovra_45_1 : RoomPart          // the map of the trams; its lamp goes on when the player comes close
{
    Anim aniLamp;

    protected override void Init()
    {
        Unveil(0, aniLamp, "lamp.flicker");
        Shown(Clue("Dovra_45_GameInfo5"));
    }
}

sealed class Dovra_45_2 : RoomPart          // the locker: a label above, two teddies and a bow tie below
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0, butRead; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("pvr_45_dakaiTieguimen"), Clue("Dovra_45_GameInfo1"), Play(anim0, Show(butRead)));
        On(butRead, Read("Dovra_45_GameInfo1"));
        Use(1, OpenBtn1, SmallKey, Sound("unlock", .3), Sound("pvr_45_dakaiTieguimen", .8), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Teddies, Take(BowTie, mc1), Hide(mc1));
    }
}

sealed class Dovra_45_3 : RoomPart          // the counter, with a tray for buttons and a drawer below
{
    ClickButton GetMc0; SceneObject mc0, mc1; Anim anim1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, TravelCase, Take(SmallKey, mc1), Hide(mc1));
        Solved(1, Goto[0], Sound("drawer.open"), Play(anim1, Enable(GetMc0)));
    }
}

sealed class Dovra_45_3_0 : RoomPart        // the tray, where each button has its own hollow
{
    static readonly int[] curIndex = [14, 5, 10, 8, 3, 13, 2, 4, 1, 7, 0, 6, 9, 11];
    static readonly int[] passGameSteps =
        [5, 0, 12, 4, 3, 9, 13, 5, 0, 13, 8, 6, 3, 7, 4, 12, 13, 12, 9, 8, 11, 6, 10, 1, 2, 5, 0, 11, 10, 2, 0, 10, 7, 3, 2, 1, 0, 5, 10, 11];

    ClickButton OpenBtn0; SceneObject obj_07; Anim aniPour; ColorHomingGame homingGame;

    protected override void Init()
    {
        homingGame = new(this, curIndex, passGameSteps);
        Use(0, OpenBtn0, ButtonTin, Sound("bead", .5, .6, .7, .8, .9, 1, 1.1), Play(aniPour, Hide(aniPour), Show(obj_07), Ready(homingGame)));
        Host(homingGame);
    }
}

sealed class Dovra_45_4 : RoomPart          // a mannequin from a shop window, without tie and hat
{
    protected override void Init() => Solved(2, Goto[0], Show(Goto[1]), Open<Dovra_45_4_1>());
}

sealed class Dovra_45_4_0 : RoomPart        // the mannequin's hats; the right one only counts together with the bow tie
{
    static readonly int[] rightHat = [1];

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject obj_02; SceneObject[] worn; Anim[] anims;

    protected override void Init()
    {
        var hats = new TryOn(this, baseButtons, anims, worn, rightHat, "Dovra_45_GameInfo0", when: () => Did(0)).Quiet();
        Unsaved([.. worn, .. anims]);
        Use(0, OpenBtn0, BowTie, Sound("cloth"), Show(obj_02), Call(hats.Judge));
        Win(1, hats);
    }
}

sealed class Dovra_45_4_1 : RoomPart        // the complete mannequin, who shows what is in his pocket
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        FirstSeen(1, Sound("paper.put", .3), Meanwhile(Play(anim0, Enable(GetMc0))));
        Pick(0, GetMc0, mc0, HalfStrip, AtSight(Clue("Dovra_45_GameInfo7")));
    }
}

sealed class Dovra_45_5 : RoomPart          // a toy tram stop under glass; the tram leaves once all passengers are seated
{
    Anim anim0;

    protected override void Init() => Solved(1, Goto[0], Sound("tram.bell"), Sound("train.toy", .5), Play(anim0, Clue("Dovra_45_GameInfo8")));
}

sealed class Dovra_45_5_0 : RoomPart        // the stop from above: flower beds, turnstiles, two seats
{
    static readonly int[] beds = [0, 2, 4, 7, 12, 13, 16, 21, 23], bears = [14, 25], seats = [1, 8], bars = [2, 3, 1, 1, 1, 3];

    ClickButton openBtn0; SceneObject moveObj; Anim putInBear; MoveBearToPoint game;

    protected override void Init()
    {
        game = new(this, beds, bears, seats, bars);
        Use(0, openBtn0, Teddies, Sound("cloth", .2), Sound("piece.put", 1.2, 1.4), Play(putInBear, Hide(putInBear), Show(moveObj), Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_45_6 : RoomPart          // the great shelf, with a lock on each wing
{
    SceneObject role, opera; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Show(role), Sound("lock.open"), If(() => Did(0, 1), Do(2)));
        Solved(1, Goto[1], Show(opera), Sound("lock.open"), If(() => Did(0, 1), Do(2)));
        Step(2, Sound("iron.slide", .4), Play(anim0), Done());
    }
}

sealed class Dovra_45_6_0 : RoomPart        // five stops along the line on the ticket
{
    static readonly int[] tarPwd5 = [5, 3, 8, 6, 2];        // 0 tree, 1 ship, 2 bell, 3 crown, 4 fish, 5 flower, 6 house, 7 cup, 8 anchor

    ClickButton[] baseButtons; SceneObject[] allShowImgs;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_45_GameInfo4", "Dovra_45_GameInfo5"), Clue("Dovra_45_GameInfo2")));
        Win(Keys(baseButtons, allShowImgs, tarPwd5, clue: "Dovra_45_GameInfo2", sound: "wisk_49_pwd").Wrong("wisk_allErr"),
            UseUp(Ticket), Sound("wisk_39_xianlutu"));
    }
}

sealed class Dovra_45_6_1 : RoomPart        // nine lost things, in the order of both halves of the strip
{
    static readonly int[] tarPwd9 = [5, 0, 3, 7, 1, 4, 0, 6, 2];    // 0 sock, 1 key, 2 spoon, 3 dummy, 4 kite, 5 glove, 6 fan, 7 bell, 8 drumsticks

    ClickButton clear; ClickButton[] baseButtons; SceneObject[] allShowImgs;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Dovra_45_GameInfo7", "Dovra_45_GameInfo8"), Clue("Dovra_45_GameInfo3")));
        Win(Keys(baseButtons, allShowImgs, tarPwd9, clue: "Dovra_45_GameInfo3", sound: "wisk_49_pwd").Wrong("wisk_allErr").Clear(clear),
            UseUp(HalfStrip), Sound("wisk_39_xianlutu"));
    }
}

sealed class Dovra_45_7 : RoomPart          // a poster under a forgotten coat
{
    Anim aniCoat;

    protected override void Init()
    {
        Unveil(0, aniCoat, "cloth");
        Shown(Clue("Dovra_45_GameInfo0"));
    }
}

sealed class Dovra_45_tool_0 : RoomPart     // the travel case, whose dials must match the label
{
    static readonly int[] endDir = [3, 7, 1, 8, 4];

    ClickButton GetMc0; ClickButton[] clickBtn; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, Dials(clickBtn, positions: 10, endDir, clue: "Dovra_45_GameInfo1", sound: "sarn_chilun0").PointsToTap().Quiet(),
            Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Ticket, AtSight(Clue("Dovra_45_GameInfo4")), UseUp(TravelCase), Close());
    }
}
