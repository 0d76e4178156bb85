// Level 07: a rock blocks the last hole of a pirate mini-golf.
// A flag lights up the plan of the course, the plan opens the treasure chest, and the silver in it becomes the key.

using static Dovra_07;
using static Dovra_07_3;

sealed class Dovra_07 : RoomPart            // the cave of painted plaster
{
    public const int Silver = 0, Water = 1, Pliers = 2, Magnet = 3, Screwdriver = 4, Skull = 5, HotSilver = 6,
        Key = 7, Mould = 8, Ribbon = 9, Flag = 10, MagnetOnRibbon = 11;

    static readonly ToolItem[] Items = Table(
        Row(Silver), Row(Water), Row(Pliers), Row(Magnet, window: "tool_0"), Row(Screwdriver), Row(Skull),
        Row(HotSilver), Row(Key), Row(Mould, window: "tool_1"),
        Row(Ribbon), Row(Flag), Row(MagnetOnRibbon));

    Anim menkai; NextButton next;

    protected override void Init() => Solved(7, Goto[6], Sound("stoneMoveFast", 0, .8, 1.6), Play(menkai, Show(next)));
}

sealed class Dovra_07_0 : RoomPart          // the sailor's cart: the flag and a melting pot
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject qizi, pot, yingdingye; Anim yingding;

    protected override void Init()
    {
        Pick(0, getMc0, qizi, Flag);
        Use(1, openBtn0, Silver, Sound("iron.knock", .4), Sound("kdb_07_gaowenronghua", .8), Play(yingding, Hide(pot, yingding), Show(yingdingye, getMc1)));
        Pick(2, getMc1, yingdingye, HotSilver);
    }
}

sealed class Dovra_07_1 : RoomPart          // the mast: the flag switches on its lantern, which lights up the plan
{
    ClickButton openBtn0; SceneObject sidaipiaodong; Anim useqizi, sidailuo;

    protected override void Init() =>
        Use(0, openBtn0, Flag,
            Clue("Dovra_07_GameInfo2"), If(() => CheckGameInfo("Dovra_07_GameInfo1"), Clue("Dovra_07_GameInfo0")), Do<Dovra_07_3>(RibbonDropped),
            Sound("rope", 0, .7), Sound("lamp.on", 1.7),
            Play(useqizi, After(4, Hide(sidaipiaodong), Sound("whoosh"), Play(sidailuo, Open<Dovra_07_3>()))));    // time to read the plan
}

sealed class Dovra_07_2 : RoomPart          // a cupboard with a wire front
{
    ClickButton openBtn0, getMc0; SceneObject tiepen, citie; Anim jianduansiwang;

    protected override void Init()
    {
        Use(0, openBtn0, Pliers, Sound("scissors", .3, .7, 1.1), Sound("spring", 1.3), Play(jianduansiwang, Show(getMc0)));
        Pick(1, getMc0, tiepen, Water, Take(Magnet, citie), Hide(citie));
    }
}

sealed class Dovra_07_3 : RoomPart          // the water hole: something with a red handle lies at the bottom
{
    public const int RibbonDropped = 2;

    ClickButton getMc0, openBtn0; SceneObject sidai, luosidaocitie; Anim xitie;

    protected override void Init()
    {
        Step(RibbonDropped, Show(getMc0, sidai));
        Pick(0, getMc0, sidai, Ribbon);
        Use(1, openBtn0, MagnetOnRibbon,
            Sound("water.drop", .5), Sound("kdb_07_citie", 1.2), Sound("water.splash", 1.9),
            Play(xitie, Take(Screwdriver, luosidaocitie), Hide(luosidaocitie, xitie)));
    }
}

sealed class Dovra_07_4 : RoomPart          // the treasure chest
{
    ClickButton openBtn0, getMc0; SceneObject yinkuai; Anim useluosidao, rightpassword;

    protected override void Init()
    {
        Use(0, openBtn0, Screwdriver, Sound("kdb_07_dakai", .1, .6, 1.1, 1.6), Sound("iron.knock", 2.5), Play(useluosidao, Show(Goto[0])));
        Solved(1, Goto[0], Sound("kdb_07_dangban"), Sound("box.open", .5), Play(rightpassword, Show(getMc0)));
        Pick(2, getMc0, yinkuai, Silver);
    }
}

sealed class Dovra_07_4_0 : RoomPart        // the four wheels of the chest: the numbers of windmill, whale, bridge and volcano
{
    static readonly int[] m_answerValue = [7, 1, 6, 8], otherHoles = [2, 3, 4, 5, 9];    // the plan shows all nine holes

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, m_answerValue, clue: "Dovra_07_GameInfo0", sound: "kdb_14_anxia").Quiet());
}

sealed class Dovra_07_5 : RoomPart          // the parrot: a skull, the scorecard, three biscuits
{
    ClickButton getMc0, openBtn0; SceneObject kulou; SceneObject[] mianbao; Anim chimianbao, aniFoot; GetStarsButtonV2 star;
    int count;

    protected override void Init()
    {
        Shown(Clue("Dovra_07_GameInfo1"), If(() => CheckGameInfo("Dovra_07_GameInfo2"), Clue("Dovra_07_GameInfo0")));
        Pick(0, getMc0, kulou, Skull);
        Start(Disable(star));
        Unsaved([.. mianbao, chimianbao, aniFoot, openBtn0, star]);
        On(openBtn0, Call(Feed));
    }

    /// <summary>Each press gives the parrot a biscuit. Once the plate is empty, it looks for more and lifts its foot.</summary>
    void Feed()
    {
        if (count < mianbao.Length) Run([Hide(mianbao[count++]), Sound("crunch", .5, .8), Replay(chimianbao), If(HasNothingMore, Hide(openBtn0))]);
        else Run([Hide(openBtn0), Sound("parrot"), Play(aniFoot, Enable(star))]);

        bool HasNothingMore() => count == mianbao.Length && StarIsTaken();
    }
}

sealed class Dovra_07_6 : RoomPart          // the rock in the gate, and the pirate without a head
{
    ClickButton getMc0, openBtn0, getMc1, openBtn1; SceneObject qianzi, yaoshimuju; Anim kuloudaomo, yaoshi;

    protected override void Init()
    {
        Pick(0, getMc0, qianzi, Pliers);
        Use(1, openBtn0, Skull, Sound("clay.put", .7), Sound("wood.tap", 1.35, 2.2), Sound("clay.put", 2.4), Play(kuloudaomo, Show(getMc1)));
        Pick(2, getMc1, yaoshimuju, Mould, Show(openBtn1));
        Use(3, openBtn1, Key, Sound("unlock", 1), Play(yaoshi), Done());
    }
}

sealed class Dovra_07_Tool_0 : RoomPart     // the magnet needs something to hang on
{
    ClickButton openBtn0; SceneObject result; Anim zuhecitieAnim;

    protected override void Init() =>
        Use(0, openBtn0, Ribbon, UseUp(Magnet), Sound("kdb_07_bangsidai", .5), Play(zuhecitieAnim, Take(MagnetOnRibbon, result), Close()));
}

sealed class Dovra_07_Tool_1 : RoomPart     // the mould takes hot silver, then cold water
{
    ClickButton openBtn0, openBtn1, getMc0; SceneObject yaoshi; Anim zuhemoju, zuhemoju1;

    protected override void Init()
    {
        Use(0, openBtn0, HotSilver, Sound("water.pour", .5), Play(zuhemoju, Show(openBtn1)));
        Use(1, openBtn1, Water, Sound("water.pour", .4), Sound("steam", .8), Play(zuhemoju1, Show(getMc0)));
        Pick(2, getMc0, yaoshi, Key, UseUp(Mould), Close());
    }
}
