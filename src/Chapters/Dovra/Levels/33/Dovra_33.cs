// Level 33: an old roller disco has no power. A fuse, a bulb and a lever bring back the last dance of two old skaters, and a door opens in the mirror wall.

using static Dovra_33;
using static Dovra_33_2;

sealed class Dovra_33 : RoomPart            // the hall
{
    public const int Badge = 0, Fuse = 1, Bulb = 2, Screwdriver = 3, Lever = 4;

    static readonly ToolItem[] Items = Table(Row(Badge), Row(Fuse), Row(Bulb), Row(Screwdriver), Row(Lever));

    public const int LastDancePlayed = 1, PowerBack = 9;

    Anim dengguangAnim, cangmenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_33_bg");
        Step(PowerBack, Sound("power.up"), Play(dengguangAnim, Show(Goto[0]), Open<Dovra_33_0>()));
        Step(LastDancePlayed,
            Hide(Goto[6]), Sound("lastdance"), Sound("glass.tap", [.. Enumerable.Range(0, 15).Select(tile => 1.7 + tile * .14)]), Sound("kdb_33_kaimen", 4),
            Meanwhile(Play(cangmenAnim, Show(next))));
    }
}

sealed class Dovra_33_0 : RoomPart          // the music desk
{
    static readonly int[] danceSteps = [4, 7, 2, 6, 1, 3];

    ClickButton openBtn0, openBtn1, again; ClickButton[] clickPassword; Anim fangkaiguanAnim, openKaiguanAnim, zhizhenAnim;

    protected override void Init()
    {
        var chimes = Sound("dancer.lit", [.. danceSteps.Select(dancer => .2 + dancer * .39)]);      // one chime for each dancer that the hand reaches
        Use(0, openBtn0, Lever, Sound("kdb_33_chazuo", .7), Play(fangkaiguanAnim), Show(openBtn1));
        Press(1, openBtn1,
            Clue("Dovra_33_GameInfo0"), Hide(fangkaiguanAnim), Show(openKaiguanAnim), Sound("kdb_33_yibiaopan"),
            Play(openKaiguanAnim, chimes, Play(zhizhenAnim, Show(again))));
        On(again, chimes, Meanwhile(Play(zhizhenAnim)));
        Win(2, Wheels(clickPassword, danceSteps, clue: "Dovra_33_GameInfo0", sound: "kdb_33_anniu").Quiet(), Close(), Do<Dovra_33>(LastDancePlayed));
    }
}

sealed class Dovra_33_1 : RoomPart          // the round lid, which rolls aside once it has its badge
{
    ClickButton openBtn0, getMc0; SceneObject shandian; Anim gaiziAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Badge, Clue("Dovra_33_GameInfo1"), Sound("kdb_33_chazuo", .9), Sound("skates.turn", 1.2), Play(gaiziAnim), Show(getMc0));
        Pick(1, getMc0, shandian, Fuse);
    }
}

sealed class Dovra_33_2 : RoomPart          // the power box, with three cubes on its lid
{
    static readonly int[] boxPictures = [2, 0, 1];          // note, ball and lamp

    public const int LampsLit = 3;

    ClickButton openBtn0; ClickButton[] passwordObj; SceneObject shandianlv, asleep; Anim shandianAnim, gaiziAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Fuse, Sound("kdb_33_chazuo", .6), Sound("kdb_33_shandian", .8), Play(shandianAnim, Hide(shandianAnim, asleep), Show(shandianlv)));
        Win(1, Swap(passwordObj, [0, 1, 2], PlacesOf(boxPictures), clue: "Dovra_33_GameInfo1", sound: "spark", seconds: .6).Quiet(),
            Hide(passwordObj), Sound("kdb_33_kaidianxiang"), Play(gaiziAnim, Show(Goto[0])));
        Step(LampsLit, Hide(Goto[0]));
    }
}

sealed class Dovra_33_2_0 : RoomPart        // the lamps in the power box
{
    static readonly int[] lampSums = [9, 11, 8];

    ClickButton openBtn0; ClickButton[] dengBtns; Anim shiyongdengAnim; ClickLightNumberGame game;

    protected override void Init()
    {
        game = new(this, lampSums);
        Loop("kdb_33_dianliu", .5);
        Use(0, openBtn0, Bulb, Sound("kdb_33_dengpao", .8), Play(shiyongdengAnim, Hide(shiyongdengAnim), Show(dengBtns[3]), Ready(game)));
        Host(1, game, After(1, Do<Dovra_33_2>(LampsLit), Open<Dovra_33>(), Do<Dovra_33>(PowerBack)));
    }
}

sealed class Dovra_33_3 : RoomPart          // the shelf of spares
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject dengpao, kaiguan; Anim luosiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, dengpao, Bulb);
        Use(1, openBtn0, Screwdriver, Sound("screw", .6, 1.3), Play(luosiAnim), Show(getMc1));
        Pick(2, getMc1, kaiguan, Lever);
    }
}

sealed class Dovra_33_4 : RoomPart          // the slide projector, with a feather stuck to its lens
{
    const int Taps = 3;                 // taps until the feather comes off

    ClickButton openBtn0, push; Anim mimaAnim, clickxingAnim, chuxianAnim, aniPush; GetStarsButtonV2 star;
    int count;

    protected override void Init()
    {
        Loop("projector.loop", .5);
        Press(0, openBtn0, Clue("Dovra_33_GameInfo2"), Sound("kdb_33_touyintishi"), Play(mimaAnim, Enable(star)));
        On(push, Sound("switch"), Sound("kdb_33_touyintishi", .2), Sound("switch", 4.1), Replay(aniPush));      // the next slide, then back again
        star.delayCall = collect => Run(++count < Taps
            ? [Sound("cloth"), Replay(clickxingAnim)]
            : [Sound("whoosh"), Sound("appear", .7), Play(chuxianAnim, Call(collect))]);
    }
}

sealed class Dovra_33_5 : RoomPart          // the skate box
{
    ClickButton getMc0, getMc1; SceneObject chuanmao, luosipi, initpassword, winpassword; Anim xiangziAnim;

    protected override void Init()
    {
        Pick(0, getMc0, chuanmao, Badge);
        Solved(1, Goto[0], Hide(initpassword), Show(winpassword), Sound("kdb_33_xiangzi"), Play(xiangziAnim, Show(getMc1)));
        Pick(2, getMc1, luosipi, Screwdriver);
    }
}

sealed class Dovra_33_5_0 : RoomPart        // the four slides that lock the skate box
{
    static readonly int[] skateSlides = [3, 6, 2, 8];       // dots, zigzag, hearts and moon

    ClickButton[] clickPassword; Anim[] aniClicks;

    protected override void Init() => Win(Wheels(clickPassword, skateSlides, clue: "Dovra_33_GameInfo2", sound: "Click").Press(aniClicks).Quiet());
}

sealed class Dovra_33_6 : _Template_EmptyRoom;     // the mirror tiles; a fine seam runs around some of them
