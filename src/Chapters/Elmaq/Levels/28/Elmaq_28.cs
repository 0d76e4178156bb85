// Level 28: a small ghost has lost the picture of her duck. A violet lamp reveals secret writing that leads to it, and the ghost blows her foam off the door.

using static Elmaq_28;

sealed class Elmaq_28 : RoomPart
{
    public const int VioletLamp = 0, Duckling = 1, JamKnife = 2, Mop = 3, Phone = 5, DuckPhoto = 6,
        BookKey = 7, Notebook = 8, OpenNotebook = 9, FullNotebook = 10;
    public static readonly ItemPiece OtherDuckling = new(Duckling, 2);

    // The player takes the lamp back from each place where it shone.
    // The ghost gives the notebook back, locked or open, while the picture is missing.
    static readonly ToolItem[] Items = Table(
        Row(VioletLamp, given: 3), Row(Duckling, pieces: 2), Row(JamKnife), Row(Mop), Row(Duckling, pieces: 2),
        Row(Phone, window: "tool_1"), Row(DuckPhoto), Row(BookKey),
        Row(Notebook, window: "tool_0", given: 2), Row(OpenNotebook, window: "tool_2", given: 2), Row(FullNotebook));

    public const int FoamGone = 5;

    ClickButton getMc0, openBtn2; Anim saobaAnim, paomoAnim, kaimenAnim, kaimenAnim_2; NextButton next;

    protected override void Init()
    {
        Music("kdb_28_bgm");
        Loop("lamp.buzz", onlyHere: true);
        FirstSeen(7, Sound("whoosh", .5), Sound("wood.tap", 1.2, 1.5), Meanwhile(Play(saobaAnim, Enable(getMc0))));
        Pick(2, getMc0, saobaAnim, Mop);
        Press(6, openBtn2, Sound("kdb_28_dakaicesuomen"), Play(kaimenAnim_2, Enable(Goto[5])));
        Step(FoamGone,
            Sound("kdb_28_shanshuokai"), Sound("bubbles", .5, 1, 1.5), Play(paomoAnim, Sound("kdb_28_kaimenmain"), Meanwhile(Play(kaimenAnim, Show(next)))));
    }
}

sealed class Elmaq_28_0 : RoomPart      // a duckling in the washbasin
{
    ClickButton getMc0; SceneObject wanou_0;

    protected override void Init() => Pick(0, getMc0, wanou_0, Duckling);
}

sealed class Elmaq_28_1 : RoomPart      // the loose tile
{
    ClickButton openBtn0, getMc0; SceneObject ziguangdeng; Anim qiaokaiAnim;

    protected override void Init()
    {
        Use(0, openBtn0, JamKnife, Sound("iron.knock", .5, .9), Sound("stone.slide", 1.2), Sound("clay.put", 1.9), Play(qiaokaiAnim, Enable(getMc0)));
        Pick(1, getMc0, ziguangdeng, VioletLamp);
    }
}

/// <summary>A view with secret writing. The violet lamp shines there until the player leaves.</summary>
abstract class SecretWriting : RoomPart
{
    ClickButton openBtn0, deng; SceneObject guang;

    protected void Light(int k, params Effect[] read)
    {
        Step(k);
        On(openBtn0, [Needs(VioletLamp), Do(k), .. read, Hide(openBtn0), Show(deng), Sound("kdb_28_ziguangdeng"),
            UntilLeft(Take(VioletLamp, deng), Hide(deng, guang), Show(openBtn0)), Fade(null, guang, .6)]);
    }
}

sealed class Elmaq_28_2 : SecretWriting // the mirror, with a digit for each animal
{
    protected override void Init() => Light(0, Clue("Elmaq_28_GameInfo3"), If(() => CheckGameInfo("Elmaq_28_GameInfo2"), Clue("Elmaq_28_GameInfo0")));
}

sealed class Elmaq_28_3 : RoomPart      // the towel cupboard, whose door falls almost shut when the player leaves
{
    const float Ajar = .25f;

    ClickButton openBtn0, getMc0, getMc1; SceneObject rijiben, wanou_1; Anim guimenkaiAnim;

    protected override void Init()
    {
        Solved(0, Goto[0], Opens());
        On(openBtn0, Opens());
        Pick(1, getMc0, rijiben, Notebook);
        Pick(2, getMc1, wanou_1, OtherDuckling);
    }

    Effect[] Opens() => [Hide(openBtn0), Sound("kdb_28_guizikai"), Play(guimenkaiAnim, Enable(getMc0, getMc1)),
        UntilLeft(Disable(getMc0, getMc1), Set(() => guimenkaiAnim.Time = Ajar), Show(openBtn0))];
}

sealed class Elmaq_28_3_0 : RoomPart    // the cupboard's lock: a wheel in each of the frames that the phone shows
{
    static readonly int[] callers = [1, 0, 3, 2];   // the animal in each frame
    static readonly int[] endDir = [9, 4, 6, 3];    // the digit of that animal

    ClickButton[] clickBtn; SceneObject[] cubeObj; Anim kaisuoAnim;

    protected override void Init()
    {
        var wheels = Dials(clickBtn, positions: 10, endDir, clue: "Elmaq_28_GameInfo0", sound: "kdb_28_suolunzhuan").Across(2.6f).Turning(cubeObj).Quiet();
        Win(wheels, UseUp(Phone), Sound("lock.open"), Play(kaisuoAnim));
    }
}

sealed class Elmaq_28_4 : RoomPart      // the ghost in her tub
{
    ClickButton openBtn0; SceneObject bijiben; Anim liuxueAnim, aniGhost, endAnim; Anim[] tuihuiAnim;

    protected override void Init()
    {
        FirstSeen(4, Sound("glass.clink", .5), Sound("jam.run", 1.1), Meanwhile(Play(liuxueAnim, Enable(Goto[0]))));
        Solved(0, Goto[0], Show(openBtn0));
        // What happens with the locked notebook, and with the open one.
        Effect[] forLocked = [Needs(Notebook, Sound("bubbles"), Replay(aniGhost)), .. GivesBack(0, Notebook)];
        Effect[] forOpen = [Needs(OpenNotebook, forLocked), .. GivesBack(1, OpenNotebook)];
        On(openBtn0, Needs(FullNotebook, forOpen), Do(3));
        Step(3,
            Hide(openBtn0), Sound("page", .8), Sound("laugh.child", 1.6), Sound("kdb_28_bijibenright", 2.4), Play(endAnim, Close(), Do<Elmaq_28>(FoamGone)));
    }

    /// <summary>The ghost looks for her duck in the notebook, and points at the empty place.</summary>
    Effect[] GivesBack(int form, int notebook) =>
        [Set(() => tuihuiAnim[form].Pose(0)), Sound("kdb_28_tuihuibijibendiu", 2.4), Play(tuihuiAnim[form], Take(notebook, bijiben))];
}

sealed class Elmaq_28_4_0 : RoomPart    // raspberry jam on the floor, with a knife in it
{
    ClickButton openBtn0, getMc0; SceneObject xiaodao; Anim nadaoAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Mop, Sound("cloth", .2, .8, 1.4), Play(nadaoAnim, Enable(getMc0)));
        Pick(1, getMc0, xiaodao, JamKnife, Done(stays: true));
    }
}

sealed class Elmaq_28_5 : SecretWriting // the cubicle, with a secret line on its tiles, and a box
{
    ClickButton getMc0, getMc1; SceneObject shouji, zhaopian, yaoshi; Anim gaiziAnim;
    GetStarsButtonV2 star;              // visible only in the violet light

    protected override void Init()
    {
        Pick(0, getMc0, shouji, Phone);
        Light(4, Clue("Elmaq_28_GameInfo1"));
        Solved(2, Goto[0], Sound("kdb_28_kaimuhe"), Play(gaiziAnim, Enable(getMc1)));
        Pick(3, getMc1, zhaopian, DuckPhoto, Take(BookKey, yaoshi), Hide(yaoshi));
    }
}

sealed class Elmaq_28_5_0 : RoomPart    // two ponds on the lid of the box
{
    // 0 water, 1 reeds, 2 a drain, 3 a nest, 4 the bank between the ponds.
    static readonly int[] ponds =
    [
        0, 0, 2, 0, 0, 1, 1, 0,
        0, 0, 0, 0, 0, 1, 0, 0,
        1, 0, 0, 0, 2, 0, 0, 0,
        3, 0, 2, 0, 0, 0, 1, 0,
        4, 4, 4, 4, 4, 4, 4, 4,
        1, 0, 1, 0, 2, 0, 0, 0,
        1, 0, 0, 0, 0, 0, 1, 0,
        3, 0, 0, 2, 0, 2, 0, 0
    ];

    ClickButton openBtn0; Anim hudieAnim; WoodBoxMoveGame_28 game;

    protected override void Init()
    {
        game = new(this, ponds);
        Use(0, openBtn0, Duckling, Sound("duck.squeak", .5, .9), Sound("bubble", .6, 1), Play(hudieAnim, Hide(hudieAnim), Ready(game)));
        Host(game);
    }
}

sealed class Elmaq_28_tool_0 : RoomPart // the locked notebook
{
    ClickButton openBtn0; SceneObject book; Anim bijikaiAnim;

    protected override void Init() => Combine(openBtn0, bijikaiAnim, book, Notebook, with: BookKey, into: OpenNotebook);
}

sealed class Elmaq_28_tool_1 : RoomPart // the phone: a button, a bolt, and a line through seven of nine dots. If the player puts it away earlier, it goes dark
{
    static readonly int[] winIndex = [3, 0, 1, 4, 6, 7, 5];

    ClickButton openBtn0, openBtn1; ClickButton[] clickBtn; SceneObject suoping, tongxunjiemian; SceneObject[] xuanzhong, cuowu; Line line; Anim huadongAnim;

    protected override void Init()
    {
        Unsaved(openBtn0, openBtn1, suoping, huadongAnim);
        On(openBtn0, Finish(0), Sound("kdb_28_dianliang"), Hide(openBtn0), Show(suoping));
        On(openBtn1, Finish(1), Sound("latch", .5), Hide(openBtn1), Play(huadongAnim));
        Hidden(If(() => !Did(0), Hide(suoping), Set(() => huadongAnim.Time = 0), Show(openBtn0, openBtn1)));
        var dots = new PatternLock(this, clickBtn, xuanzhong, cuowu, line, winIndex, clue: "Elmaq_28_GameInfo1")
            .Reached(way => openBtn1.Visible ? way.Prepend(openBtn1) : way).Behind(openBtn0);
        Win(0, dots,
            Hide(openBtn0, suoping), Show(tongxunjiemian),
            Clue("Elmaq_28_GameInfo2"), If(() => CheckGameInfo("Elmaq_28_GameInfo3"), Clue("Elmaq_28_GameInfo0")));
    }
}

sealed class Elmaq_28_tool_2 : RoomPart // the open notebook, with an empty corner
{
    ClickButton openBtn0; SceneObject book; Anim tieshangAnim;

    protected override void Init() => Combine(openBtn0, tieshangAnim, book, OpenNotebook, with: DuckPhoto, into: FullNotebook);
}
