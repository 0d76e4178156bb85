// Level 36: a child is missing from the torn photo of the Crow Club. When the photo is complete again, it reveals the key to the tree house.

using static Elmaq_36;

sealed class Elmaq_36 : RoomPart
{
    public const int DrawerKey = 0, DoorKey = 1, Hammer = 2, WindingKey = 3, Knife = 4, Badge = 5, PhotoPiece = 6, Doll = 7;

    static readonly ToolItem[] Items = Table(
        Row(DrawerKey), Row(DoorKey), Row(Hammer, uses: 2), Row(WindingKey), Row(Knife), Row(Badge), Row(PhotoPiece), Row(Doll, window: "tool_0"));

    Anim kaimenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_36_bgm");
        Loop("wind.loop", volume: .45);
        Solved(13, Goto[8], Sound("door.open"), Meanwhile(Play(kaimenAnim, Show(next))));
    }
}

sealed class Elmaq_36_0 : RoomPart      // the club photo: once complete, it slides up from a small door
{
    ClickButton openBtn0, getMc0; SceneObject yaoshi; Anim xiangkuangAnim, angeAnim;

    protected override void Init()
    {
        Use(0, openBtn0, PhotoPiece, Sound("paper.put", .8), Sound("wood.slide", 1.5), Play(xiangkuangAnim, Show(Goto[0])));
        Solved(1, Goto[0], Sound("sarn_openBoxSnd"), Play(angeAnim, Show(getMc0)));
        Pick(2, getMc0, yaoshi, DoorKey);
    }
}

sealed class Elmaq_36_0_0 : RoomPart    // the door's lock: the secret picture of each child
{
    static readonly int[] answerValue = [3, 6, 1, 2];       // in the order of the photo

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Elmaq_36_GameInfo0", sound: "kdb_36_anniu").Quiet());
}

sealed class Elmaq_36_1 : RoomPart      // a key on a twig
{
    ClickButton getMc0; SceneObject yaoshi; Anim yaoshiAnim;

    protected override void Init() => Press(0, getMc0, Sound("kdb_36_nayaoshi"), Play(yaoshiAnim, Take(DrawerKey, yaoshi), Hide(yaoshi)));
}

sealed class Elmaq_36_2 : RoomPart      // the desk
{
    ClickButton openBtn0, getMc0; SceneObject chuizi; Anim choutiAnim;

    protected override void Init()
    {
        Use(0, openBtn0, DrawerKey, Sound("key.turn", .1), Sound("kdb_36_chouti", .5), Play(choutiAnim, Show(getMc0)));
        Pick(1, getMc0, chuizi, Hammer);
    }
}

sealed class Elmaq_36_3 : RoomPart      // four tin cars in the town on the cupboard
{
    // The places of the four cars at first, followed by the free places; the cars' places in the end; and the positions of all eight places.
    static readonly int[] initIndex = [0, 2, 5, 7, 1, 3, 4, 6], answerIndex = [6, 1, 4, 3];
    static readonly int[] placeX = [-312, -106, 104, 308, -304, -102, 108, 312], placeY = [-68, -82, -60, -76, 88, 100, 84, 96];

    // The chalk town shows the houses in other places. This is the chalk place of each house.
    static readonly int[] chalkPlaces = [5, 3, 7, 1, 6, 0, 4, 2];

    ClickButton[] clickBtns; ClickButton getMc0; SceneObject fatiao; Anim[] xuanzhong; Anim angekaiAnim;

    protected override void Init()
    {
        Win(0, Swap(clickBtns, initIndex, answerIndex, clue: "Elmaq_36_GameInfo1", sound: "kdb_36_fangche", seconds: .6).Lift(xuanzhong).Quiet(),
            Hide(clickBtns), Sound("kdb_36_kaiguizi"), Play(angekaiAnim, Show(getMc0)));
        Pick(1, getMc0, fatiao, WindingKey);
    }
}

sealed class Elmaq_36_4 : RoomPart      // boards over a hollow, with the same town in chalk behind them
{
    ClickButton openBtn0; Anim chuiziAnim;
    GetStarsButtonV2 star;              // at the bottom of the hollow

    protected override void Init() =>
        Use(0, openBtn0, Hammer, Clue("Elmaq_36_GameInfo1"), Sound("wood.break", .5, 1.3, 2.1), Play(chuiziAnim, Enable(star)));
}

sealed class Elmaq_36_5 : RoomPart      // the hammock, with a knife and the club's book
{
    static readonly int[] bookOrder = [2, 3, 0, 1];         // the children, in the order of the book's pages

    ClickButton getMc0, openBtn0, openBtn1; SceneObject xiaodao; Anim bijiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, xiaodao, Knife);
        On(openBtn0, Clue("Elmaq_36_GameInfo0"), Sound("kdb_36_binakai"), Play(bijiAnim, Hide(openBtn0), Show(openBtn1)));
        On(openBtn1, Sound("kdb_36_shubenhe"), PutBack(bijiAnim, Show(openBtn0), Hide(openBtn1)));
        Unsaved(bijiAnim, openBtn0, openBtn1);
    }
}

sealed class Elmaq_36_6 : RoomPart      // a parcel tied with string
{
    ClickButton openBtn0, getMc0; SceneObject wanou; Anim xiangziAnim;

    protected override void Init()
    {
        Use(0, openBtn0, Knife, Sound("string.cut", .2), Sound("box.open", 1.3), Sound("spring", 1.7), Play(xiangziAnim, Show(getMc0)));
        Pick(1, getMc0, wanou, Doll);
    }
}

sealed class Elmaq_36_7 : RoomPart      // loose boards in the floor
{
    ClickButton openBtn0; Anim mubanAnim;

    protected override void Init() => Use(0, openBtn0, Hammer, Sound("wood.break", .5, 1.3, 2.1), Play(mubanAnim, Show(Goto[0])));
}

sealed class Elmaq_36_7_0 : RoomPart    // under the boards, a map of the treetop with a bed for the badge
{
    // The game takes thirty-one flights in all. Wherever the crow is, the next egg is at most eleven flights away.
    // Repeating the same two, three or four keys never hatches all eggs.
    // The points of the map: column, row, direction and kind. Then the leaves of the keys, and the twigs.
    static readonly int[] pointX = [13, 19, 8, 10, 3, 19, 6, 3, 1, 10, 10, 6, 19, 15, 3, 1, 8, 8, 1, 3, 10, 6, 15, 19, 15, 19, 6];
    static readonly int[] pointY = [5, 5, 9, 2, 2, 11, 11, 0, 7, 0, 7, 7, 2, 9, 9, 5, 7, 11, 0, 5, 11, 9, 5, 0, 11, 7, 2];
    static readonly int[] pointsDir = [3, 1, 2, 0, 3, 1, 0, 2, 3, 1, 0, 2, 1, 0, 0, 3, 2, 0, 3, 0, 0, 0, 2, 1, 0, 1, 2];
    static readonly int[] typeIndex = [0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 0, 2, 1, 0, 2, 0, 1, 0, 1, 2, 1, 0, 0, 0, 2, 1];
    static readonly int[] number = [4, 5, 6, 9, 11], wheels = [9, 10, 13, 17, 19, 21, 26], nests = [12, 15, 20, 25];
    static readonly int[] twigFrom = [18, 4, 15, 0, 8, 21, 17, 7, 26, 16, 9, 22], twigTo = [23, 12, 19, 1, 25, 13, 5, 14, 6, 17, 20, 24];

    ClickButton openBtn0, getMc0; SceneObject huizhang, suipian, map, numberAnims; Anim useHuizhangAnim, mianbanAnim; BadgeMoveGameTest game;

    protected override void Init()
    {
        game = new(this, pointX, pointY, pointsDir, typeIndex, number, Loop("kdb_36_huadong1"));
        Use(0, openBtn0, Badge, Sound("coin", .7), Play(useHuizhangAnim, Hide(useHuizhangAnim), Show(huizhang), Ready(game)));
        Host(1, game, Hide(numberAnims), Sound("sarn_openBoxSnd"), Play(mianbanAnim, Hide(map), Show(getMc0)));
        Pick(2, getMc0, suipian, PhotoPiece);
    }
}

sealed class Elmaq_36_8 : RoomPart      // the crow on the door
{
    ClickButton openBtn0; Anim kaimenAnim;

    protected override void Init() => Use(0, openBtn0, DoorKey, Sound("key.turn", .4), Play(kaimenAnim));
}

sealed class Elmaq_36_Tool_0 : RoomPart // the doll, which must be wound up
{
    ClickButton openBtn0, getMc0; SceneObject daoju; Anim useFatiaoAnim;

    protected override void Init()
    {
        Use(0, openBtn0, WindingKey, Sound("clockwork", .3), Sound("cymbal", 1.5, 2, 2.4), Sound("box.open", 2.7), Play(useFatiaoAnim, Show(getMc0)));
        Pick(1, getMc0, daoju, Badge, UseUp(Doll), Close());
    }
}
