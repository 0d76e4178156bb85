// Level 37: the mice dig for cheese, and a circle on their map reveals the four digits of the gate to their mine.

using System.Numerics;
using static Elmaq_37;

sealed class Elmaq_37 : RoomPart        // the cellar
{
    public const int Block = 0, Stick = 1, Charcoal = 2, HintPaper = 3, Compasses = 4, TornPiece = 5, Tub = 6, Key = 7, RubbedPaper = 8, Handle = 9;

    static readonly ToolItem[] Items = Table(Row(Block), Row(Stick), Row(Charcoal), Row(HintPaper, window: "tool_0"), Row(Compasses),
        Row(TornPiece), Row(Tub), Row(Key), Row(RubbedPaper, info: "item8Show"), Row(Handle));

    const double TrembleSeconds = 3, Pause = 60;    // a cheese rolls home every two minutes, and in between a mouse runs by
    const float Width = 2.4f, Shakes = 40;

    NextButton next; Anim kaimenAnim, laoshupaoAnim;

    protected override void Init()
    {
        Loop("kdb_37_huoyan", volume: .45);
        Solved(8, Goto[7], Sound("gate.open"), Meanwhile(Play(kaimenAnim, Show(next))));
        Unsaved(laoshupaoAnim);
        Routine.Start(this, Live);
    }

    async Task Live(Routine routine)
    {
        await routine.Seconds(2);
        while (true)
        {
            if (RoomManager.instance.CurrentRoomPart is not Elmaq_37_6_0) Tremble();
            await routine.Seconds(Pause);
            laoshupaoAnim.Play(from: 0);
            await routine.Seconds(Pause);
        }
    }

    void Tremble()
    {
        var rumble = PlayNewSound("kdb_37_bgm", true);
        Tween.Start(Panel, TrembleSeconds, () => t =>
        {
            float swell = MathF.Sin(t * MathF.PI);
            rumble.setVolume(swell);
            Panel.Offset = t < 1 ? Width * swell * new Vector2(MathF.Sin(t * Shakes * 2.3f), MathF.Sin(t * Shakes * 3.1f)) : Vector2.Zero;
        }).Then(rumble.Finish);
    }
}

sealed class Elmaq_37_0 : RoomPart      // the bench, with a stick across the lock of the tool box
{
    ClickButton GetMc0, GetMc1, GetMc2, OpenBtn0; SceneObject mugun, yuangui, bashou; Anim kaigaiAnim, aniCase;

    protected override void Init()
    {
        Pick(0, GetMc0, mugun, Stick, Show(OpenBtn0));
        Use(1, OpenBtn0, Key, Sound("key.turn", .3), Sound("box.open", .8), Play(kaigaiAnim, Show(GetMc1))).Else(Sound("iron.knock"), Replay(aniCase));
        Pick(2, GetMc1, yuangui, Compasses);
        Pick(3, GetMc2, bashou, Handle);
    }
}

sealed class Elmaq_37_1 : RoomPart      // the electric box, whose handle is missing
{
    ClickButton OpenBtn0; Anim dianxiangAim, aniRattle;

    protected override void Init() =>
        Use(0, OpenBtn0, Handle, Sound("lock.click", .3), Sound("iron.door", .9), Play(dianxiangAim, Show(Goto[0])))
            .Else(Sound("iron.knock"), Replay(aniRattle));
}

sealed class Elmaq_37_1_0 : RoomPart    // the box's four wheels: cheeses, lamps, dice, digits. The first wheel is missing, and lies among the pebbles
{
    static readonly int[] wheelAnswer = [4, 0, 4, 7];
    static readonly int[] initValue = [2, 2, 1, 0];

    ClickButton OpenBtn0, GetMc0; ClickButton[] clickPassword; SceneObject hollow, zhipian; Anim daojuAnim, angeAnim, aniJolt;

    public bool IsOpen => Did(1);

    protected override void Init()
    {
        Use(0, OpenBtn0, Block, Sound("wood.tap", .7), Play(daojuAnim, Hide(hollow))).Else(Sound("iron.knock"), Replay(aniJolt));
        Win(1, Wheels(clickPassword, wheelAnswer, initValue, clue: "Elmaq_37_GameInfo0", sound: "kdb_46_anniu").Quiet(),
            If(() => Other<Elmaq_37_tool_0>().IsRubbed, UseUp(RubbedPaper)), Disable(clickPassword),
            Sound("kdb_37_dianxiangkai"), Play(angeAnim, Show(GetMc0)));
        Pick(2, GetMc0, zhipian, TornPiece);
    }
}

sealed class Elmaq_37_2 : RoomPart      // the mice's map, with a hole for the compasses
{
    ClickButton OpenBtn0; Anim huayuanAnim;

    protected override void Init() => Use(0, OpenBtn0, Compasses, Clue("Elmaq_37_GameInfo1"), Sound("pen", .8, 1.6, 2.4), Play(huayuanAnim));
}

sealed class Elmaq_37_3 : RoomPart      // a cart full of pebbles
{
    ClickButton GetMc0; SceneObject fangkuai;
    GetStarsButtonV2 star;              // between the pebbles

    protected override void Init() => Pick(0, GetMc0, fangkuai, Block);
}

sealed class Elmaq_37_4 : RoomPart      // the fire, which turns a stick into charcoal
{
    ClickButton GetMc0, GetMc1, OpenBtn0; SceneObject tishizhi, tanbang; Anim shaohuoAnim, aniSpark;

    protected override void Init()
    {
        Loop("kdb_37_huoyan");
        Pick(0, GetMc0, tishizhi, HintPaper, Clue("Elmaq_37_GameInfo0"));
        Use(1, OpenBtn0, Stick, Sound("kdb_37_renmugun"), Play(shaohuoAnim, Show(GetMc1))).Else(Sound("match"), Replay(aniSpark));
        Pick(2, GetMc1, tanbang, Charcoal);
    }
}

sealed class Elmaq_37_5 : RoomPart      // the big book: once mended, it claps shut, then opens again at a folded page
{
    ClickButton GetMc0, OpenBtn1, OpenBtn2; SceneObject oldpage, newpage, zhiObj, daoju; Anim fankaiAnim, anzhuangAnim, zhiAnim, aniFall;

    protected override void Init()
    {
        Start(Set(() => fankaiAnim.Pose(1)));
        Use(0, OpenBtn1, TornPiece, Sound("paper.put", .8), Play(anzhuangAnim, Show(zhiObj), Hide(anzhuangAnim), Sound("kdb_37_heshangshuben", .5),
            Rewind(fankaiAnim, Hide(oldpage), Show(newpage), Sound("wood.tap", .4), Play(aniFall, Show(GetMc0)))));
        Pick(1, GetMc0, daoju, Tub, Sound("kdb_37_fanshu"), Play(fankaiAnim, Show(OpenBtn2)));
        Step(3, Toggle(zhiAnim));
        On(OpenBtn2, Sound("page"), Do(3));
    }
}

sealed class Elmaq_37_6 : RoomPart      // the iron box, with four shafts
{
    ClickButton GetMc0; SceneObject yaoshi; Anim kaigaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_37_tiexiangkai"), Play(kaigaiAnim, Show(GetMc0)));
        Pick(2, GetMc0, yaoshi, Key);
    }
}

sealed class Elmaq_37_6_0 : RoomPart    // the box's lock: four tubs on ropes that pull each other
{
    static readonly int[] winMap = [0, 2, 0, 3];            // how high each tub must hang, counted from the bottom; the folded page shows it
    static readonly int[] connectIndex = [2, 3, 0, 2, 3, 1, 0, 1]; // the two tubs that each one pulls along

    ClickButton OpenBtn0; SceneObject cubeitem; Anim useCubeAnim, aniHook; CubeMoveConnectGame game;

    protected override void Init()
    {
        game = new(this, winMap, connectIndex);
        Use(0, OpenBtn0, Tub, Sound("chain", .5), Play(useCubeAnim, Show(cubeitem), Hide(aniHook), Ready(game))).Else(Sound("chain"), Replay(aniHook));
        Host(game);
    }
}

sealed class Elmaq_37_7 : RoomPart      // the gate
{
    Anim kaisuoAnim;

    protected override void Init() => Solved(0, Goto[0], Sound("kdb_37_kaisuokaimen"), Play(kaisuoAnim));
}

sealed class Elmaq_37_7_0 : RoomPart    // the gate's dials, placed around the mouse's head like the four caves around the hole in the map
{
    static readonly int[] dialAnswer = [3, 8, 1, 6];        // above, right, below, left

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, dialAnswer, clue: "Elmaq_37_GameInfo1", sound: "kdb_37_yuanpandianji").Quiet());
}

sealed class Elmaq_37_tool_0 : RoomPart // a paper with the marks of what somebody wrote on the sheet above it. Charcoal reveals the upper half, and is used up
{
    const double LookSeconds = 2;       // until the player has seen what appeared

    ClickButton OpenBtn0; SceneObject sheet; Anim tanbangAnim;

    public bool IsRubbed => Did(0);

    // A player who has opened the box without the paper doesn't need the code any more.
    protected override void Init() =>
        Use(0, OpenBtn0, Charcoal,
            UseUp(HintPaper), Sound("pen", .4, 1.1, 1.8, 2.5),
            Play(tanbangAnim, After(LookSeconds, If(() => !Other<Elmaq_37_1_0>().IsOpen, Take(RubbedPaper, sheet)), Close())));
}
