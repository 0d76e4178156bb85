// Level 32: a tin monkey gives up his secret for a drumstick, and a book and a horse give the player two apples.
// When the stone monkeys are in their places, an apple tree opens.

using static Elmaq_32;

sealed class Elmaq_32 : RoomPart
{
    public const int Drumstick = 0, Key = 1, RedApple = 2, BlueApple = 3, Phone = 4, Mother = 5, FoldedNote = 6, OpenNote = 7, GreenBadge = 8, RedBadge = 9;

    static readonly ToolItem[] Items = Table(
        Row(Drumstick), Row(Key), Row(RedApple), Row(BlueApple), Row(Phone, window: "tool_1"),
        Row(Mother), Row(FoldedNote, window: "tool_0"), Row(OpenNote, info: "item7Show"), Row(GreenBadge), Row(RedBadge));

    public const int TreeOpened = 11;

    NextButton Next0; Anim anim0_OpenWindow;

    protected override void Init() => Step(TreeOpened, Sound("pvr_32_dakaiChuanghu"), Play(anim0_OpenWindow), Show(Next0));
}

sealed class Elmaq_32_0 : RoomPart      // the bed, with a thick book under the pillow
{
    SceneObject mc0; ClickButton OpenBtn0, GetMc0; Anim anim0_MovePillow, anim1_OpenBook;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pvr_dakaiBijiben"), Play(anim1_OpenBook), Enable(GetMc0));
        Press(0, OpenBtn0, Sound("pvr_32_yidongZhentou"), Play(anim0_MovePillow), Enable(Goto[0]));
        Pick(2, GetMc0, mc0, BlueApple);
    }
}

sealed class Elmaq_32_0_0 : RoomPart    // the book's clasp, where the right fruit belongs under each mark
{
    static readonly int[] fruitDirs = [2, 5, 1, 4];

    ClickButton[] clickBtn;

    protected override void Init() =>
        Win(Dials(clickBtn, positions: 6, fruitDirs, clue: "Elmaq_32_GameInfo0", sound: "sarn_chilun0"),
            UseUp(OpenNote));
}

sealed class Elmaq_32_1 : RoomPart      // the left drawer, with the toy drum on top
{
    Anim anim0; ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Solved(3, Goto[0], Sound("pvr_32_dakaiChouti"), Play(anim0), Enable(GetMc1));
        Pick(0, GetMc0, Mc0, Drumstick);
        Pick(4, GetMc1, Mc1, RedBadge);
    }
}

sealed class Elmaq_32_1_0 : RoomPart    // the drawer's front: apples on branches
{
    // The points of the branches, the size of each apple, its point at first, and the point of its basket.
    static readonly int[] pointX = [0, 0, -137, -403, -403, -137, -270, -270, 0, 0, 137, 137, 270, 270, 403, 403];
    static readonly int[] pointY = [-76, -100, -100, -100, -310, -252, -252, -475, -252, -378, -378, -504, -252, -378, -378, -504];
    static readonly int[] appleSize = [31, 53, 45, 26, 38];
    static readonly int[] appleStart = [4, 5, 7, 11, 15];
    static readonly int[] appleHomes = [15, 1, 11, 7, 4];
    static readonly int[] appleWay = [0, 9, 4, 4, 0, 15, 1, 3, 2, 12, 3, 7, 1, 1, 2, 11];      // the largest goes last but one: its basket is at the crossing

    ClickButton openBtn0; SceneObject[] hollow; Anim[] aniHollow; SceneObject obj1, obj2; Elmaq_32_MoveAppleGame apples;

    protected override void Init()
    {
        apples = new(this, appleSize, appleStart, appleHomes, appleWay);
        var begins = If(() => Did(0, 1), Do(2));
        Use(0, openBtn0, RedApple, Show(obj1), Hide(hollow[0]), begins);
        Use(1, openBtn0, BlueApple, Show(obj2), Hide(hollow[1]), begins)
            .Else(Sound("wood.tap"), Replay(aniHollow[0]), Replay(aniHollow[1]));     // the empty places light up
        Step(2, Ready(apples));
        Host(3, apples);
    }
}

sealed class Elmaq_32_2 : RoomPart      // the tin monkey, who sits on a note
{
    SceneObject mc0; ClickButton OpenBtn0, GetMc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Drumstick, Sound("drum", .92, 1.32, 1.72), Play(anim0), Enable(GetMc0));
        Pick(1, GetMc0, mc0, FoldedNote);
    }
}

sealed class Elmaq_32_3() : _Template_PickupItem(RedApple);       // the rocking horse, with an apple in its mouth

sealed class Elmaq_32_4 : RoomPart      // the giraffe, with a key round her neck and half a picture on her saddle
{
    Anim anim0; ClickButton GetMc0;

    protected override void Init()
    {
        Press(0, GetMc0, Sound("pvr_32_yaoshiNaxia"), Play(anim0, Take(Key, anim0), Hide(anim0)));
        Shown(Clue("Elmaq_32_Mask1"), If(() => CheckGameInfo("Elmaq_32_Mask0"), Clue("Elmaq_32_GameInfo1")));
    }
}

sealed class Elmaq_32_5 : RoomPart      // the middle drawer, with the other half of the picture
{
    SceneObject mc0; ClickButton GetMc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[1], Sound("drawer.open"), Play(anim0), Enable(GetMc0));
        Pick(1, GetMc0, mc0, Mother);
        Shown(Clue("Elmaq_32_Mask0"), If(() => CheckGameInfo("Elmaq_32_Mask1"), Clue("Elmaq_32_GameInfo1")));
    }
}

sealed class Elmaq_32_5_0 : _Template_EmptyRoom { GetStarsButtonV2 getStarsButtonV2; }      // the picture in close-up, with the star behind its torn edge

sealed class Elmaq_32_5_1 : RoomPart    // the keyhole
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("key.in", .7), Sound("key.turn", .95), Play(anim0));
}

sealed class Elmaq_32_6() : _Template_PickupItem(Phone);      // the doll's pram

sealed class Elmaq_32_7 : RoomPart      // the stump, with stone monkeys around their mother
{
    static readonly int[] monkeyOrder = [1, 3, 0, 2];     // the monkey in each place

    Anim anim0_OpenDrawer; ClickButton openBtn0UseSculpture, GetMc0; SceneObject useToolObj, mc0; ClickButton[] clickPassword; Anim[] hightLightObj;

    protected override void Init()
    {
        Use(0, openBtn0UseSculpture, Mother, Show(useToolObj), Enable(clickPassword));
        Win(1, Swap(clickPassword, start: [0, 1, 2, 3], PlacesOf(monkeyOrder), clue: "Elmaq_32_GameInfo2", sound: "click", seconds: .8).Lift(hightLightObj),
            UseUp(Phone), Sound("pvr_32_dakaiChouti"), Play(anim0_OpenDrawer), Disable(clickPassword), Enable(GetMc0));
        Pick(2, GetMc0, mc0, GreenBadge);
    }
}

sealed class Elmaq_32_8 : RoomPart      // the latch of the tree's crown
{
    Anim anim0_UseLeft, anim0_UseRight; ClickButton openBtn0;

    protected override void Init()
    {
        var opens = If(() => Did(0, 1), Close(), Do<Elmaq_32>(TreeOpened));
        Use(0, openBtn0, RedBadge, Sound("lock.click", .5), Play(anim0_UseLeft, opens));
        Use(1, openBtn0, GreenBadge, Sound("lock.click", .5), Play(anim0_UseRight, opens));
    }
}

sealed class Elmaq_32_tool_0 : RoomPart // the folded note
{
    ClickButton openBtn0; Anim anim0;

    protected override void Init() =>
        Press(0, openBtn0, Clue("Elmaq_32_GameInfo0"), UseUp(FoldedNote), Play(anim0, Take(OpenNote, openBtn0), Close()), Sound("pvr_32_dakaiTishizhi"));
}

sealed class Elmaq_32_tool_1 : RoomPart // the phone: a code of four, then its album
{
    static readonly int[] phoneCode = [8, 3, 6, 9];

    Anim anim0_BlackScene, anim0_TouchScene, anim1_ShowKeyboard, anim2_IntoPicture;
    ClickButton openBtn0_TouchScene, openBtn1_OpenPicture; ClickButton[] numberBtn; SceneObject sceneObj; SceneObject[] pointObj, numberLightObj;

    protected override void Init()
    {
        Press(0, openBtn0_TouchScene,
            Enable(numberBtn), Sound("pvr_chupingDakaiShouji"),
            Play(anim0_BlackScene, Show(anim0_TouchScene), Hide(sceneObj, anim0_BlackScene),
                Play(anim0_TouchScene, Sound("pvr_32_shoujiShanghua"), Hide(anim0_TouchScene), Show(anim1_ShowKeyboard), Play(anim1_ShowKeyboard))));
        Win(1, Keys(numberBtn, pointObj, phoneCode, sound: "Click").Lights(numberLightObj).Wrong("pvr_32_mimaCuowu"),
            Sound("pvr_32_mimaZhengque"), Hide(anim1_ShowKeyboard), Show(anim2_IntoPicture), Hide(numberBtn), Enable(openBtn1_OpenPicture));
        Press(2, openBtn1_OpenPicture, Sound("swish"), Clue("Elmaq_32_GameInfo2"), Play(anim2_IntoPicture));
    }
}
