// Level 12: a robot feeds the pigeons and wants to fly with them. The player brings him his claw, his wings and his fist, and gets the key of the roof door.

using System.Numerics;
using static Dovra_12;

sealed class Dovra_12 : RoomPart            // the roof, with the robot in the middle
{
    public const int Fist = 0, Key = 1, Screwdriver = 2, Pliers = 3, Claw = 4, LeftWing = 5, RightWing = 6;

    static readonly ToolItem[] Items = Table(Row(Fist), Row(Key), Row(Screwdriver), Row(Pliers), Row(Claw), Row(LeftWing), Row(RightWing));

    const float EyeReach = 12, EyeSeconds = .25f;
    static readonly Vector2 eyes = new(0, -928);        // between the eyes, as seen from the origin of their drawing

    Anim jixiebiAnim, yuangaiAnim, damenAnim; NextButton next; SceneObject pupils;

    protected override void Init()
    {
        Music("kdb_12_mainBg");
        Loop("wind.loop", volume: .45);
        Solved(8, Goto[4],
            Sound("robot.move", .2, .8), Play(jixiebiAnim, Sound("robot.move"), Sound("kdb_12_zhuadaotiepian", 1.9), Play(yuangaiAnim, Show(Goto[5]))));
        Solved(9, Goto[7], Sound("kdb_12_kaimen"), Sound("wings", 1.3, 2.2, 3.1), Sound("birds.away", 1.4), Meanwhile(Play(damenAnim, Show(next))));
        Unsaved(pupils);
        Finger.instance.Pressed += LookAt;
        Hidden(Call(() => Finger.instance.Pressed -= LookAt));
    }

    /// <summary>The robot's eyes follow the finger.</summary>
    void LookAt(Vector2 place)
    {
        var way = pupils.PositionAt(place) - pupils.Home - eyes;
        var to = pupils.Home + way / MathF.Max(way.Length(), EyeReach) * EyeReach;
        Tween.Start(pupils, EyeSeconds, () =>
        {
            var from = pupils.Position;
            return t => pupils.Position = Vector2.Lerp(from, to, t);
        });
    }
}

sealed class Dovra_12_0 : RoomPart          // a perch: the robot's fist is screwed to it, and a pigeon sits on the fist
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject qianzi, jixieshou; Anim chailuosiAnim, aniPigeon;

    protected override void Init()
    {
        Pick(0, getMc0, qianzi, Pliers);
        Use(1, openBtn0, Screwdriver, Sound("wings"), Sound("screw", .5, 1.8), Sound("metal.drop", 1.7, 2.8), Play(chailuosiAnim, Show(getMc1)))
            .Else(Sound("pigeon.coo"), Replay(aniPigeon));
        Pick(2, getMc1, jixieshou, Fist);
    }
}

sealed class Dovra_12_1 : RoomPart          // the glass case of the champion pigeon, tied up with wire
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; Anim tiesiAnim, daxiaoguoAnim; SceneObject yumao; GetStarsButtonV2 star;

    protected override void Init()
    {
        Use(0, openBtn0, Pliers, Sound("wire.cut", .5, .9), Sound("glass.slide", 1.8), Play(tiesiAnim, Show(getMc0, openBtn1), Enable(star)));
        Pick(1, getMc0, yumao, LeftWing);

        // The champion's ring is too small to read. A press swings a lens in front of it, the next one swings it back.
        On(openBtn1, Hide(openBtn1), Clue("Dovra_12_GameInfo0"), Sound("whoosh"), Play(daxiaoguoAnim, Show(openBtn2)), Finish(2));
        On(openBtn2, Hide(openBtn2), PutBack(daxiaoguoAnim, Show(openBtn1)));
        Hidden(If(() => Did(0), Set(() => daxiaoguoAnim.Pose(0)), Hide(openBtn2), Show(openBtn1)));
        Unsaved(daxiaoguoAnim, openBtn1, openBtn2);
    }
}

sealed class Dovra_12_2 : RoomPart          // the robot's chest: both wings together open the hatch between them
{
    ClickButton openBtn0, openBtn1, getMc0; Anim putInLeftAnim, putInRightAnim, angekaiAnim; SceneObject luosidao;

    protected override void Init()
    {
        var opens = If(() => Did(0, 1), Sound("openBoxSnd"), Play(angekaiAnim, Show(getMc0)));
        Use(0, openBtn0, LeftWing, Sound("lock.click", .6), Sound("wings", .9), Play(putInLeftAnim, opens));
        Use(1, openBtn1, RightWing, Sound("lock.click", .6), Sound("wings", .9), Play(putInRightAnim, opens));
        Pick(2, getMc0, luosidao, Screwdriver);
    }
}

sealed class Dovra_12_3 : RoomPart          // the pigeon house: a ring holds up its ladder
{
    ClickButton getMc0; Anim loutiAnim; SceneObject jixiezhua;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_12_louti"), Play(loutiAnim, Show(getMc0)));
        Pick(1, getMc0, jixiezhua, Claw);
    }
}

sealed class Dovra_12_3_0 : RoomPart        // the ring of the pigeon house, a large copy of the champion's ring
{
    static readonly int[] answerValue = [2, 0, 5, 1, 7, 3];

    ClickButton[] clickPassword; SceneObject[] _sprShowAnswer;

    protected override void Init() =>
        Win(DigitWheels(clickPassword, _sprShowAnswer, height: 160, answerValue, clue: "Dovra_12_GameInfo0", sound: "kdb_03_anniu").Quiet());
}

sealed class Dovra_12_4 : RoomPart          // the hook on the robot's winch
{
    ClickButton openBtn0; Anim zhuagouAnim;

    protected override void Init() => Use(0, openBtn0, Claw, Sound("chain", .7), Play(zhuagouAnim));
}

sealed class Dovra_12_5 : RoomPart          // the old water tank: spiders, bees, flowers and the other wing
{
    SceneObject chibang; ClickGrabAraneidGame game;

    protected override void Init()
    {
        Loop("kdb_12_zhizhupa");
        MusicRests();
        game = new(this);
        Host(0, game, Take(RightWing, chibang), Hide(chibang));
        Shown(Call(game.Live));
        Unsaved(game.Wanderers);
    }
}

sealed class Dovra_12_6 : RoomPart          // the robot's bare wrist
{
    ClickButton openBtn0, getMc0; Anim shouAnim; SceneObject shouKey;

    protected override void Init()
    {
        Use(0, openBtn0, Fist, Sound("screw", .7), Sound("robot.move", 1.5), Sound("robot.happy", 2), Play(shouAnim, Show(getMc0)));
        Pick(1, getMc0, shouKey, Key);
    }
}

sealed class Dovra_12_7 : RoomPart          // the roof door
{
    ClickButton openBtn0; Anim kaimenAnim;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .8), Play(kaimenAnim));
}
