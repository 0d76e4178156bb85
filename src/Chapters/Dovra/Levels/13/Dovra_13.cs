// Level 13: the iron knight of the clock tower has a bent sword. If the player forges it straight, he opens his visor, and the key is behind it.

using static Dovra_13;

sealed class Dovra_13 : RoomPart            // the smithy under the tram bridge
{
    public const int Plan = 0, Hammer = 1, Tongs = 2, Key = 3, HotBentSword = 4, HotIron = 5, HotButton = 6, HotSword = 7,
        Sword = 8, Button = 9, Slip = 10, BentSword = 11, Scissors = 12, Charcoal = 13;

    static readonly ToolItem[] Items = Table(
        Row(Plan, info: "item0Show"), Row(Hammer, uses: 2), Row(Tongs), Row(Key), Row(HotBentSword),
        Row(HotIron), Row(HotButton), Row(HotSword), Row(Sword), Row(Button),
        Row(Slip, info: "item10Show"), Row(BentSword), Row(Scissors), Row(Charcoal));

    Anim kaimenAnim; NextButton next;

    protected override void Init()
    {
        Loop("kdb_24_huo", volume: .45);
        Solved(20, Goto[6], Sound("openDoorSnd"), Meanwhile(Play(kaimenAnim, Show(next))));
    }
}

sealed class Dovra_13_0 : RoomPart          // the table: a plan that shows how to forge, and the tools
{
    ClickButton getMc0, getMc1; SceneObject tuzhi, huoqian, chuizi;

    protected override void Init()
    {
        Pick(0, getMc0, tuzhi, Plan, Take(Tongs, huoqian), Hide(huoqian));
        Pick(1, getMc1, chuizi, Hammer);
    }
}

sealed class Dovra_13_1 : RoomPart          // the knight, with an empty fist
{
    const int StarTaps = 3;                 // the first two taps only make the star wobble

    ClickButton openBtn0, getMc0; Anim toukuikaiAnim, xingxinghuangAnim, xingxingchuAnim, aniGear; SceneObject yaoshi; GetStarsButtonV2 star;
    int count;

    protected override void Init()
    {
        Use(0, openBtn0, Sword,
            UseUp(Plan), Sound("kdb_13_jianqiao", .3), Sound("armour", .8), Sound("clockwork", 1.5), Sound("clock.strike", 2.4), Sound("spring", 2.8),
            Play(toukuikaiAnim, Show(getMc0)))
            .Else(Sound("gear.tick"), Replay(aniGear));
        Pick(1, getMc0, yaoshi, Key);
        star.delayCall = collect => Run(++count < StarTaps
            ? [Sound("spring"), Replay(xingxinghuangAnim)]
            : [Sound("kdb_13_xingxingdiao"), Play(xingxingchuAnim, Call(collect))]);
    }
}

sealed class Dovra_13_2 : RoomPart          // the forge: a small fire that charcoal and bellows turn into a huge one
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, getMc0, puff; Anim anniuAnim, tanAnim, waijianAnim, huozheziAnim, aniPuff; SceneObject anniu, waijian;

    protected override void Init()
    {
        Loop("kdb_24_huo");
        var blaze = Loop("kdb_13_dahuo", volume: 0);
        Use(0, openBtn0, Tongs, Sound("kdb_13_tieqian", .7), Play(anniuAnim, Take(HotIron, anniu), Show(openBtn1))).Else(Sound("sizzle"), Replay(aniPuff));
        Use(1, openBtn1, Charcoal, Hide(openBtn1), Sound("stone.drop", .3), Sound("crackle", .7), Play(tanAnim, Show(openBtn2)))
            .Else(Sound("crackle"), Replay(aniPuff));
        Use(2, openBtn2, BentSword, Hide(openBtn2), Sound("iron.slide", .2), Play(waijianAnim, Show(openBtn3))).Else(Sound("crackle"), Replay(aniPuff));
        Press(3, openBtn3, Hide(openBtn3), Sound("kdb_13_gufeng", 0, .95, 1.9), Sound("fire.light", .7), Volume(blaze, 1, 3), Play(huozheziAnim, Show(getMc0)));
        Pick(4, getMc0, waijian, HotBentSword);
        On(puff, Sound("fan.blow"), Replay(aniPuff));       // with anything in hand
    }
}

sealed class Dovra_13_3 : RoomPart          // anvil and water: first for the button, then for the sword
{
    ClickButton openBtn0, openBtn1, openBtn2, openBtn3, getMc0, getMc1; Anim[] dazaoAnim; Anim aniRing, aniRipple;
    SceneObject anniuhong, waijianhong, aniu, baojian;

    protected override void Init()
    {
        Start(Show(openBtn0));
        Use(0, openBtn0, HotIron, Hide(openBtn0), Sound("clang", .7), Play(dazaoAnim[0], Show(openBtn1)));
        Use(1, openBtn0, HotBentSword, Hide(openBtn0), Sound("clang", .7), Play(dazaoAnim[3], Show(openBtn2))).Else(Sound("iron.knock"), Replay(aniRing));
        Use(2, openBtn1, Hammer, Strike(dazaoAnim[1], getMc0)).Else(Sound("sizzle"), Replay(aniRing));
        Pick(3, getMc0, anniuhong, HotButton, Show(openBtn0));
        Use(4, openBtn2, Hammer, Strike(dazaoAnim[4], getMc1)).Else(Sound("sizzle"), Replay(aniRing));
        Pick(5, getMc1, waijianhong, HotSword);
        Use(6, openBtn3, HotButton, Quench(dazaoAnim[2], Button, aniu));
        Use(7, openBtn3, HotSword, Quench(dazaoAnim[5], Sword, baojian)).Else(Sound("water.drop"), Replay(aniRipple));
    }

    static Effect[] Strike(Anim clip, ClickButton done) => [Sound("hammer", .67, 1.33, 2), Play(clip, Show(done))];
    static Effect[] Quench(Anim clip, int becomes, SceneObject from) => [Sound("steam", 1.1), Sound("bubbles", 1.2), Play(clip, Take(becomes, from))];
}

sealed class Dovra_13_4 : RoomPart          // a cupboard in the wall, with a game on its door
{
    ClickButton getMc0; Anim angeakaiAnim; SceneObject tishizhi;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("iron.door"), Play(angeakaiAnim, Show(getMc0)));
        Pick(2, getMc0, tishizhi, Slip, Clue("Dovra_13_GameInfo0"));
    }
}

sealed class Dovra_13_4_0 : RoomPart        // the tin guard must reach his tower; one of his arrow buttons is missing
{
    ClickButton openBtn0; Anim anzhuangAnim, aniHollow; OnAllowsMoveGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Button, Sound("lock.click", .8), Play(anzhuangAnim, Ready(game))).Else(Sound("ui.no"), Replay(aniHollow));
        Host(game);
    }
}

sealed class Dovra_13_5 : RoomPart          // an iron box, and a sack with the bent sword across it
{
    ClickButton openBtn0, getMc0, getMc1, getMc2; Anim tiexiangAnim, madaiAnim, aniSack; SceneObject waijian, jiandao, tanObj;

    protected override void Init()
    {
        Pick(0, getMc0, waijian, BentSword, Show(openBtn0));
        Solved(1, Goto[0], Sound("openBoxSnd"), Play(tiexiangAnim, Show(getMc1)));
        Pick(2, getMc1, jiandao, Scissors);
        Use(3, openBtn0, Scissors, Sound("scissors", .3, .6, .9), Sound("cloth", 1.2), Play(madaiAnim, Show(getMc2))).Else(Sound("cloth"), Replay(aniSack));
        Pick(4, getMc2, tanObj, Charcoal);
    }
}

sealed class Dovra_13_5_0 : RoomPart        // the four shields of the iron box
{
    static readonly int[] shieldCode = [3, 6, 1, 4];        // chequers, diamond, crossbar and ring

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, shieldCode, clue: "Dovra_13_GameInfo0", sound: "kdb_03_anniu").Quiet(), UseUp(Slip));
}

sealed class Dovra_13_6 : RoomPart          // the lock of the wide door
{
    ClickButton openBtn0; Anim kaimenAnim, aniStuck;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", 1), Play(kaimenAnim)).Else(Sound("door.stuck"), Replay(aniStuck));
}
