// Level 06: a cat made of tiles sleeps around a studio door.
// It lifts a paw when it gets its eye back, and lets go of the key when its thread of wool is joined again.

using static Dovra_06;

sealed class Dovra_06 : RoomPart            // the street: the artist's house with the cat
{
    public const int Sketch = 0, Trowel = 1, Rope = 2, Eye = 3, Key = 4, Ball = 5, Torch = 6, Hook = 7, RopedHook = 8, Cheese = 10;
    public static readonly ItemPiece OtherBall = new(Ball, 2);

    static readonly ToolItem[] Items = Table(
        Row(Sketch, info: "item0Show"), Row(Trowel), Row(Rope), Row(Eye), Row(Key), Row(Ball, pieces: 2), Row(Torch), Row(Hook, window: "tool_0"),
        Row(RopedHook, uses: 2), Row(Ball, pieces: 2), Row(Cheese));

    Anim kaimen; NextButton next;

    protected override void Init() => Solved(8, Goto[6], Sound("openDoorSnd"), Play(kaimen, Show(next)));
}

sealed class Dovra_06_0 : RoomPart          // the basket of the artist's bicycle
{
    ClickButton getMc0, getMc1; SceneObject xiansuozhi, tiechi;

    protected override void Init()
    {
        Pick(0, getMc0, xiansuozhi, Sketch, AtSight(Clue("Dovra_06_GameInfo0")));
        Pick(1, getMc1, tiechi, Trowel);
    }
}

sealed class Dovra_06_1 : RoomPart          // the young tree, with a rope on it and fresh earth below
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject shengzi, youhualingjian; Anim watu;

    protected override void Init()
    {
        Pick(0, getMc0, shengzi, Rope);
        Use(1, openBtn0, Trowel, Sound("dig", .3, .9, 1.5), Play(watu, Show(getMc1)));
        Pick(2, getMc1, youhualingjian, Eye);
    }
}

sealed class Dovra_06_2 : RoomPart          // the cat's head and paw, and the wool under it
{
    ClickButton openBtn0, openBtn1, getMc0; Anim youhualingjian, youxilingjian, angekai, aniPaw; SceneObject yaoshi;

    protected override void Init()
    {
        Use(1, openBtn0, Eye, Sound("piece.put", .7), Sound("cat.sweet", 1), Sound("stone.slide", 1.3), Play(youhualingjian, Show(openBtn1)))
            .Else(Sound("purr"), Replay(aniPaw));
        Use(2, openBtn1, Ball, Sound("piece.put", .6, .9), Play(youxilingjian, Show(Goto[0])));
        Solved(3, Goto[0], Sound("purr"), Sound("stone.slide", .2), Play(angekai, Show(getMc0)));
        Pick(4, getMc0, yaoshi, Key);
    }
}

sealed class Dovra_06_2_0 : RoomPart        // the four balls of wool
{
    static readonly int[] woolTurns = [5, 11, 6, 13];

    DragToRotateTheConnect game;

    protected override void Init()
    {
        game = new(this, woolTurns);
        Host(0, game, After(1.5));          // time to follow the thread from mouth to paw
    }
}

sealed class Dovra_06_3 : RoomPart          // the paint box on its hand cart
{
    ClickButton getMc0, getMc1; SceneObject youxilingjian, shoudiantong; Anim hezidakai;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(hezidakai, Show(getMc0, getMc1)));
        Pick(1, getMc0, youxilingjian, Ball);
        Pick(2, getMc1, shoudiantong, Torch);
    }
}

sealed class Dovra_06_3_0 : RoomPart        // the five wheels of the paint box
{
    static readonly int[] signCode = [4, 7, 0, 3, 6];       // leaf, shell, brush, fish and bucket
    static readonly int[] tangle = [3, 0, 4, 2, 1];         // for each window on the sketch, the place where its thread ends

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, signCode, clue: "Dovra_06_GameInfo0", sound: "Click").Quiet(), UseUp(Sketch));
}

sealed class Dovra_06_4 : RoomPart          // the low wall: a hook, and a mouse that dreams of cheese in front of the star
{
    ClickButton getMc0, openBtn0; SceneObject zhuagou; Anim chinailao, laoshuhuxi; GetStarsButtonV2 star;

    protected override void Init()
    {
        var snores = Loop("kdb_06_laoshu1", .5);
        Start(If(StarIsTaken, Volume(snores, 0), Hide(laoshuhuxi, openBtn0)));
        Pick(0, getMc0, zhuagou, Hook);
        Use(1, openBtn0, Cheese,
            Volume(snores, 0), Hide(laoshuhuxi), Show(chinailao), Sound("mouse", .2), Sound("chew", .8, 1.5), Sound("mouse", 2.4),
            Play(chinailao, Hide(chinailao), Enable(star)))
            .Else(Sound("mouse"));
    }
}

sealed class Dovra_06_5 : RoomPart          // the open manhole: only torchlight shows what lies down there
{
    ClickButton openBtn0, openBtn1, openBtn2; Anim openShoudian, lingjianAnim, nailaoAnim, aniClamp; SceneObject lingjian, nailao;

    protected override void Init()
    {
        Use(0, openBtn0, Torch, Sound("lock.click", .6), Sound("kdb_06_kaiguan", 1), Play(openShoudian, Show(openBtn1)))
            .Else(Sound("iron.knock"), Replay(aniClamp));
        Use(1, openBtn1, RopedHook, Sound("kdb_06_gouquwuping", .9), Play(lingjianAnim, Take(OtherBall, lingjian), Hide(lingjian), Show(openBtn2)));
        Use(2, openBtn2, RopedHook,
            Sound("kdb_06_gouquwuping", .9), Play(nailaoAnim, Take(Cheese, nailao), Hide(nailao), Sound("kdb_06_kaiguan"), Meanwhile(Rewind(openShoudian))));
    }
}

sealed class Dovra_06_6 : RoomPart          // the lock of the round door
{
    ClickButton openBtn0; Anim yaoshiAnim, aniStuck;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .8), Play(yaoshiAnim)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Dovra_06_tool_0 : RoomPart     // the hook, which needs the rope
{
    ClickButton openBtn0; SceneObject tranItem; Anim daojuAnim;

    protected override void Init() => Combine(openBtn0, daojuAnim, tranItem, Hook, with: Rope, into: RopedHook);
}
