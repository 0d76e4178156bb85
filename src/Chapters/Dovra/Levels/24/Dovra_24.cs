// Level 24: no umbrella leaves the shop untested. The player completes a roof, lights it from inside and marches walkers through model rain.
// That leads to the key of the giant umbrella at the door.

using static Dovra_24;

sealed class Dovra_24 : RoomPart            // the shop; a closed umbrella, as tall as the door, hangs in front of it
{
    public const int Slip = 0, Books = 1, Key = 2, Walkers = 3, LastPanel = 4, Stick = 5, Roof = 8;
    public static readonly ItemPiece HatWalker = new(Walkers, 2), CoatWalker = new(Walkers, 3), OtherBook = new(Books, 2);
    public const string BothClues = "Dovra_24_GameInfo4";

    static readonly ToolItem[] Items = Table(
        Row(Slip, info: "GameInfo0"), Row(Books, pieces: 2), Row(Key), Row(Walkers, pieces: 3), Row(LastPanel), Row(Stick),
        Row(Walkers, pieces: 3), Row(Walkers, pieces: 3), Row(Roof), Row(Books, pieces: 2));

    Anim yaoshikaimenAnim; NextButton next;

    protected override void Init()
    {
        Music("music.autumn");
        Loop("rain.loop", volume: .45);     // it drums on the shop window
        Solved(9, Goto[7], Sound("whoosh", .3), Sound("brolly.open", 1.5), Sound("openDoorSnd", 2.3), Play(yaoshikaimenAnim, Show(next)));
    }
}

sealed class Dovra_24_0 : RoomPart          // the work table
{
    ClickButton GetMc0, GetMc1; SceneObject peifang, shuben;

    protected override void Init()
    {
        Pick(0, GetMc0, peifang, Slip, AtSight(Clue("Dovra_24_GameInfo0"), If(() => CheckGameInfo("Dovra_24_GameInfo1"), Clue(BothClues))));
        Pick(1, GetMc1, shuben, Books);
    }
}

sealed class Dovra_24_0_0 : RoomPart        // the rain board on the work table
{
    static readonly int[] winIndex = [2, 0, 1, 2, 0], qiziIndex = [0, 1, 2, 0, 2];      // 0 heavy drops and umbrella, 1 mud and coat, 2 wind and hat
    const int Coat = 1;

    ClickButton OpenBtn0, GetMc0; ClickButton[] clickShiBing; SceneObject yaoshi, prints, rain; Anim fangzhiAnim, aniTap; OnAttackCityGame game;

    protected override void Init()
    {
        game = new(this, winIndex, qiziIndex, Coat);
        Use(0, OpenBtn0, Walkers,
            Sound("piece.put", .5, .8, 1.1),
            Play(fangzhiAnim, Hide(fangzhiAnim, prints), Show(clickShiBing[0], clickShiBing[1], clickShiBing[2], rain), Ready(game)));
        Host(1, game, Hide(rain), Sound("wood.creak", .2), Sound("coin", 1.1), Play(aniTap, Show(GetMc0)));
        Pick(2, GetMc0, yaoshi, Key);
    }
}

sealed class Dovra_24_1 : RoomPart          // people in the rain, behind wet glass
{
    Anim aniDry;

    protected override void Init()
    {
        Shown(Clue("Dovra_24_GameInfo2"));
        Unveil(0, aniDry, "water.pour");
    }
}

sealed class Dovra_24_2 : RoomPart          // seven umbrellas with animal handles, and a drawer in the foot of their stand
{
    // The animals in the right order: 0 duck, 1 rabbit, 2 elephant, 3 cat, 4 frog, 5 lion, 6 parrot.
    static readonly int[] answerValue = [3, 6, 0, 5, 2, 4, 1];

    ClickButton GetMc0; ClickButton[] passwordObj; SceneObject qizi, suipian; Anim angekaiAnim;

    protected override void Init()
    {
        Win(0, Swap(passwordObj, [0, 1, 2, 3, 4, 5, 6], PlacesOf(answerValue), clue: "Dovra_24_GameInfo2", sound: "cloth", seconds: .8).Quiet(),
            Sound("drawer.open", .2), Play(angekaiAnim, Show(GetMc0)));
        Pick(1, GetMc0, qizi, Walkers, Take(LastPanel, suipian), Hide(suipian));
    }
}

sealed class Dovra_24_3 : RoomPart          // the sewing corner: the finished roof goes over the bare bulb, and each panel casts a picture
{
    ClickButton OpenBtn0; Anim fangzhidunpai;

    protected override void Init() =>
        Use(0, OpenBtn0, Roof, Clue("Dovra_24_GameInfo1"), If(() => CheckGameInfo("Dovra_24_GameInfo0"), Clue(BothClues)),
            Sound("lock.click", .9), Sound("appear", 1.3), Play(fangzhidunpai));
}

sealed class Dovra_24_4 : RoomPart          // six pattern books, two of them missing, with one long cloud across their spines
{
    static readonly int[] startValue = [5, 0, 4, 2, 1, 3];          // the book in each place at the start
    static readonly int[] answerBooks = [2, 1, 5, 3, 0, 4];         // the place of each book; books 0 and 3 are alike
    static readonly int[] alike = [0, 1, 2, 0, 4, 5];

    ClickButton OpenBtn0, GetMc0; ClickButton[] passwordObj; SceneObject baojian; Anim fangzhishuAnim, angekaiAnim; GetStarsButtonV2 star;

    protected override void Init()
    {
        Shown(Clue("Dovra_24_GameInfo3"));
        Use(0, OpenBtn0, Books, Sound("book.slide", .6, 1.1), Play(fangzhishuAnim, Hide(fangzhishuAnim), Show(passwordObj[1], passwordObj[5])));
        Win(1, Swap(passwordObj, PlacesOf(startValue), answerBooks, sound: "book.slide", seconds: .5).Kinds(alike).Quiet(),
            Sound("cupboard.open", .2), Play(angekaiAnim, Show(GetMc0), Enable(star)));
        Pick(2, GetMc0, baojian, Stick);
    }
}

sealed class Dovra_24_5 : RoomPart          // the cabinet: a ring that is out of reach, and a door with keys
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject qiziobj, qizi_1, shueben; Anim guimenzuoAnim, guimenyouAnim;

    protected override void Init()
    {
        Use(0, OpenBtn0, Stick, Sound("lock.click", .8), Sound("wood.creak", 1.1), Play(guimenzuoAnim, Show(GetMc0)));
        Pick(1, GetMc0, qiziobj, HatWalker);
        Solved(2, Goto[0], Sound("cupboard.open", .2), Play(guimenyouAnim, Show(GetMc1)));
        Pick(3, GetMc1, qizi_1, CoatWalker, Take(OtherBook, shueben), Hide(shueben));
    }
}

sealed class Dovra_24_5_0 : RoomPart        // the keys of the cabinet, one for each picture in the light
{
    static readonly int[] answerPassword = [2, 5, 0, 6];            // the dark panels on the order slip, counted from the strap

    ClickButton[] numberClickButton; SceneObject[] shows;

    protected override void Init() => Win(Keys(numberClickButton, shows, answerPassword, clue: BothClues, sound: "kdb_03_anniu").Sink(8), UseUp(Slip));
}

sealed class Dovra_24_6 : RoomPart          // the turntable with the unfinished roof
{
    static readonly int[] fitsAt = [5, 2, 6, 3, 6, 2, 3, 5];        // for each panel, how far the frame must be turned
    const int Missing = 2;

    ClickButton OpenBtn0, GetMc0; SceneObject dunpai; Anim shiyongdunpaiAnim; OnShieidGame game;

    protected override void Init()
    {
        game = new(this, fitsAt, Missing);
        Use(0, OpenBtn0, LastPanel, Sound("cloth", .7), Play(shiyongdunpaiAnim, Hide(shiyongdunpaiAnim), Ready(game)));
        Host(1, game, Show(GetMc0));
        Pick(2, GetMc0, dunpai, Roof);
    }
}

sealed class Dovra_24_7 : RoomPart          // the lock in the handle of the giant umbrella
{
    ClickButton OpenBtn0; Anim kaimenAnim;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .7), Play(kaimenAnim));
}
