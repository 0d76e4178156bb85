// Level 50: a mouse trains for the big race and keeps running around a key. Only tuna makes her stop.
// In the end, two teams of medals swap sides and open the door.

using static Dovra_50;

sealed class Dovra_50 : RoomPart            // the running club's kitchen
{
    public const int Handle = 0, Key = 1, Strainer = 2, Tin = 3, OpenTin = 4, Opener = 5, Medals = 6, Knife = 7, Knob = 8, Slip = 11;
    public static readonly ItemPiece StarMedal = new(Medals, 2);

    static readonly ToolItem[] Items = Table(
        Row(Handle), Row(Key), Row(Strainer), Row(Tin, window: "tool_0"), Row(OpenTin), Row(Opener),
        Row(Medals, pieces: 2, info: "item10Info"), Row(Knife), Row(Knob),
        Row(Medals, pieces: 2, info: "item10Info"), Row(Slip));

    Anim kaimenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_50_mainBg1");
        Solved(9, Goto[8], Sound("openDoorSnd"), Sound("dog.bark", 1.2), Meanwhile(Play(kaimenAnim, Show(next))));
    }
}

sealed class Dovra_50_0 : RoomPart          // the stadium in a cake tin
{
    const float Sprint = 2.4f;

    ClickButton getMc0, openBtn0, getMc1, butKey; SceneObject bashou, yaoshi, zhezhao; Anim laoshupaoAnim, guantouAnim, puAnim, chirouAnim, aniPegs;

    protected override void Init()
    {
        var bgSnd = Loop("kdb_50_laoshupao1");
        var snd = Loop("kdb_50_laoshuchi", volume: 0);
        Pick(0, getMc0, bashou, Handle);
        // She runs faster until the end of her lap. Tuna tried on the key is meant for her.
        On(butKey, Needs(OpenTin, Refuse(), Sound("kdb_06_laoshu"), Call(yaoshi.Shake), Call(() => laoshupaoAnim.Play(speed: Sprint))), Do(1));
        // The mouse always finishes her lap first.
        Use(1, openBtn0, OpenTin,
            Disable(butKey), Hide(zhezhao), Sound("metal.drop", .5), Play(guantouAnim, Move(FinishLap, () => { },
                Hide(laoshupaoAnim), Volume(bgSnd, 0), Sound("kdb_06_laoshu"), Sound("cheer", .6), Meanwhile(Replay(aniPegs)),
                Play(puAnim, Hide(puAnim), Show(chirouAnim, getMc1), Volume(snd, 1)))));
        Pick(2, getMc1, yaoshi, Key, Sound("kdb_06_laoshu"));
    }

    Tween FinishLap() => Tween.Start(laoshupaoAnim, (1 - laoshupaoAnim.Time) * laoshupaoAnim.Seconds, () => _ => { });
}

sealed class Dovra_50_1 : RoomPart          // the fridge, which has no handle
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject guantou, loushao; Anim bingxiangAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Handle, Sound("screw", .5), Sound("cupboard.open", 1.3), Play(bingxiangAnim, Show(getMc0, getMc1)));
        Pick(1, getMc0, guantou, Tin);
        Pick(2, getMc1, loushao, Strainer);
    }
}

sealed class Dovra_50_Tool_0 : RoomPart     // the tin of tuna
{
    ClickButton openBtn0; SceneObject guantou; Anim guantouakaiAnim;

    protected override void Init() =>
        Use(0, openBtn0, Opener, UseUp(Tin), Sound("gear.tick", .5, .8, 1.1), Sound("can.open", 1.7), Play(guantouakaiAnim, Take(OpenTin, guantou), Close()));
}

sealed class Dovra_50_2 : RoomPart          // the medal box, with a tin opener beside it
{
    ClickButton getMc0, getMc1; SceneObject kaiguanqi, huizhang; Anim hezikaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, kaiguanqi, Opener);
        Solved(1, Goto[0], Sound("box.open"), Play(hezikaiAnim, Show(getMc1)));
        Pick(2, getMc1, huizhang, Medals);
    }
}

sealed class Dovra_50_2_0 : RoomPart        // the lid of the box: a bar covers fifteen cubes, and the paper in the clip lifts it
{
    ClickButton openBtn0; Anim tishizhiAnim, lastAnim; ClickMoveCubeSortGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Slip, Sound("paper.put", .6), Sound("latch", 1), Play(tishizhiAnim, Ready(game)));
        Host(1, game, Sound("piece.put"), Play(lastAnim));      // the sixteenth cube appears by itself
    }
}

sealed class Dovra_50_3() : _Template_LookTips("Dovra_50_GameInfo0");     // the winners' wall

sealed class Dovra_50_4 : RoomPart          // the trainer's iron box, with the star behind his stopwatch
{
    ClickButton openBtn0, getMc0; SceneObject xiaodao; Anim kaiheziAnim, xingxingAnim; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("unlock", .7), Sound("iron.cover", 1.3), Play(kaiheziAnim, Show(getMc0)));
        Pick(1, getMc0, xiaodao, Knife);
        Star(star, Sound("clock.start"), xingxingAnim);
    }
}

sealed class Dovra_50_5 : RoomPart          // a taped parcel
{
    ClickButton openBtn0, getMc0; SceneObject xuanniu; Anim zhixiangkaiAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("tape.rip", .4), Sound("box.open", 1.4), Play(zhixiangkaiAnim, Show(getMc0)));
        Pick(1, getMc0, xuanniu, Knob);
    }
}

sealed class Dovra_50_6 : RoomPart          // the spaghetti for the night before the race, with a medal in it
{
    ClickButton openBtn0; SceneObject huizhang, glint; Anim loushaoAnim;

    protected override void Init() =>
        Use(0, openBtn0, Strainer,
            Hide(glint), Sound("water.splash", .6), Sound("water.drop", 1.5, 1.8), Play(loushaoAnim, Take(StarMedal, huizhang), Hide(loushaoAnim)));
}

sealed class Dovra_50_7 : RoomPart          // the television, which has no knob and shows only snow
{
    ClickButton openBtn0, getMc0; SceneObject tishizhi; Anim anniuAnim, qiehuanAnim, tuanAnim;

    protected override void Init()
    {
        var sndSound = Loop("kdb_50_dianshi", volume: .6);
        Use(0, openBtn0, Knob, Sound("wood.turn", .5), Play(anniuAnim, Volume(sndSound, 0), Sound("kdb_50_dianshiqiehuan"), Play(qiehuanAnim, Show(Goto[0]))));
        Solved(1, Goto[0], Sound("kdb_50_huatu"), Sound("printer", 1.8), Play(tuanAnim, Show(getMc0)));
        Pick(2, getMc0, tishizhi, Slip);
    }
}

sealed class Dovra_50_7_0 : RoomPart        // the screen of the television: the four runners and their numbers
{
    static readonly int[] answerValue = [2, 8, 1, 7];

    ClickButton[] clickPassword; Anim[] anxia; Anim xianshiAnim;

    protected override void Init() =>
        Win(0, Wheels(clickPassword, answerValue, clue: "Dovra_50_GameInfo0", sound: "kdb_03_anniu").Press(anxia).Quiet(),
            Sound("kdb_50_dianshiqiehuan"), Sound("hurray", .3), Play(xianshiAnim));
}

sealed class Dovra_50_8 : RoomPart          // the board on the door, where two teams swap sides
{
    ClickButton openBtn0; ClickButton[] huizhangObj; Anim anzhuangAnim; ClickHuiZhangGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Medals, Sound("piece.put", .7, 1.2), Play(anzhuangAnim, Hide(anzhuangAnim), Show(huizhangObj[0], huizhangObj[1]), Ready(game)));
        Host(game);
    }
}
