// Level 01: a dog can't get out of his house, because he has buried part of a lock. A mended trowel, three toys and his portrait lead to the key.

using static Dovra_01;

sealed class Dovra_01 : RoomPart            // the room: the dog sits at the door and waits
{
    public const int Blade = 0, Handle = 1, Trowel = 2, Nose = 3, Blocks = 4, Wheel = 6, Key = 7;
    public static readonly ItemPiece OtherBlock = new(Blocks, 2);

    static readonly ToolItem[] Items = Table(
        Row(Blade, window: "tool_0"), Row(Handle), Row(Trowel), Row(Nose), Row(Blocks, pieces: 2), Row(Blocks, pieces: 2), Row(Wheel), Row(Key));

    Anim kaimenAnim; NextButton next;
    ClickButton dog;

    public Dovra_01() => Guide = new(this);
    public Guide Guide { get; }

    protected override void Init()
    {
        Solved(0, Goto[6], Sound("openDoorSnd"), Hide(dog), Meanwhile(Play(kaimenAnim, Show(next))));
        Shown(Lead(Guide.InRoom));
    }
}

sealed class Dovra_01_0 : RoomPart          // the tub, where the dog has been digging
{
    ClickButton openBtn0, getMc0; Anim chanshaAnim; SceneObject gunlun;

    protected override void Init()
    {
        Use(0, openBtn0, Trowel, Sound("tnf_WaveShovel", .3, .9, 1.5), Play(chanshaAnim, Lead(Other<Dovra_01>().Guide.Dug)), Show(getMc0));
        Pick(1, getMc0, gunlun, Wheel);
    }

    protected override void OnEndShow() => Other<Dovra_01>().Guide.AtTub();
}

sealed class Dovra_01_1 : RoomPart          // the seat: blade and handle of the trowel
{
    ClickButton getMc0, getMc1; SceneObject chanmian, chanba;

    protected override void Init()
    {
        var guide = Lead(() => Other<Dovra_01>().Guide.AtSeat(isEmpty: Finished(0) && Finished(1)));
        Pick(0, getMc0, chanmian, Blade, guide);
        Pick(1, getMc1, chanba, Handle, guide);
        Shown(guide);
    }
}

sealed class Dovra_01_2 : RoomPart          // the dog's biscuit cupboard behind its blind
{
    ClickButton openBtn0, getMc0; Anim huashengqiAnim, openAnim; SceneObject gameItem;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("yek08_KaiMen"), Play(openAnim), Show(getMc0));
        Press(0, openBtn0, Sound("kdb_31_chuangliansheng"), Play(huashengqiAnim), Show(Goto[0]));
        Pick(2, getMc0, gameItem, OtherBlock);
    }
}

sealed class Dovra_01_2_0 : RoomPart        // the lock of the cupboard: the three toys of the photo, in any order
{
    static readonly int[] toyCode = [4, 2, 0];              // ring, duck, bone

    ClickButton openBtn0; ClickButton[] clickPassword; Anim anniuAnim; Anim[] aniClicks;

    protected override void Init()
    {
        Use(0, openBtn0, Wheel, Sound("kdb_33_chazuo", .6), Play(anniuAnim));
        Win(1, Wheels(clickPassword, toyCode, clue: "Dovra_01_GameInfo0", sound: "kdb_50_xuanniu").Press(aniClicks).AnyOrder().Quiet());
    }
}

sealed class Dovra_01_3 : RoomPart          // the dog's basket: half a photo, a block, the star
{
    ClickButton getMc0; SceneObject gameItem; GetStarsButtonV2 star;

    protected override void Init()
    {
        Shown(Clue("Dovra_01_GameInfo1"), If(() => CheckGameInfo("Dovra_01_GameInfo2"), Clue("Dovra_01_GameInfo0")));
        Pick(0, getMc0, gameItem, Blocks);
        On(star, Lead(Other<Dovra_01>().Guide.StarFound));
    }

    protected override void OnEndShow() => Other<Dovra_01>().Guide.AtStar();
}

sealed class Dovra_01_4 : RoomPart          // the shoe bench: the other half of the photo, and the nose of the dog's portrait
{
    ClickButton getMc0; SceneObject suipian;

    protected override void Init()
    {
        Shown(Clue("Dovra_01_GameInfo2"), If(() => CheckGameInfo("Dovra_01_GameInfo1"), Clue("Dovra_01_GameInfo0")));
        Pick(0, getMc0, suipian, Nose);
    }
}

sealed class Dovra_01_5 : RoomPart          // the dog's house: the portrait on its front opens first, then the treat board, then the player finds the key
{
    ClickButton openBtn0, getMc0; Anim zhuangHuaAnim, angekaiAnim; SceneObject yaoshi;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("kdb_01_tieguimen"), Play(angekaiAnim), Show(getMc0));
        Use(0, openBtn0, Nose, Sound("kdb_33_chazuo", .5), Sound("wood.tap", 2.1), Play(zhuangHuaAnim), Show(Goto[0]));
        Pick(2, getMc0, yaoshi, Key);
    }
}

sealed class Dovra_01_5_0 : RoomPart        // the treat board
{
    static readonly int[] blockCells = [2, 31, 14, 23, 47, 4, 38, 28, 35];
    static readonly int[] blockWay = [0, 0, 6, 42, 3, 1, 2, 6, 4, 38, 7, 45, 8, 48, 3, 21, 5, 27, 1, 3, 4, 24];

    ClickButton openBtn0; Anim useAnim; SceneObject[] block; BlockSortGame_1 game;

    protected override void Init()
    {
        game = new(this, blockCells, blockWay, Loop("block.slides", volume: 0)) { MovesBeforeReady = true };
        Use(0, openBtn0, Blocks,
            Sound("kdb_24_fangqizi", .4, .7), Play(useAnim, Hide(useAnim), Show(block[4], block[7]), Ready(game), Lead(Other<Dovra_01>().Guide.AtGame)));
        Host(1, game);
    }
}

sealed class Dovra_01_6 : RoomPart          // the lock of the front door
{
    ClickButton openBtn0; Anim kaisuoAnim;

    protected override void Init() => Use(0, openBtn0, Key, Sound("unlock", .5), Play(kaisuoAnim));
}

sealed class Dovra_01_tool_0 : RoomPart     // the blade, which needs its handle
{
    ClickButton openBtn0; SceneObject tranItem; Anim daojuAnim;

    protected override void Init()
    {
        Combine(openBtn0, daojuAnim, tranItem, Blade, with: Handle, into: Trowel);
        Grown(Lead(Other<Dovra_01>().Guide.AtBlade));
    }
}
