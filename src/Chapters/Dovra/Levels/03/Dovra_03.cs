// Level 03: a bad test folded into a plane hangs before a locked glass door; two folding books, chalk and a film of the great race open it.

using static Dovra_03;

sealed class Dovra_03 : RoomPart            // the classroom with its runway
{
    public const int Remote = 0, Books = 1, Chalk = 3, Plan = 4;
    public const int OtherBook = 2;         // the row of the second piece

    static readonly ToolItem[] Items = Table(Row(Remote), Row(Books, pieces: 2), Row(Books, pieces: 2), Row(Chalk), Row(Plan, info: "item4Show"));

    Anim kaimenAnim; NextButton next;

    protected override void Init()
    {
        Music("kdb_03_fengshanbg");
        Loop("fan.loop", volume: .45);
        Solved(4, Goto[6], Sound("openDoorSnd"), Sound("whoosh", 1.1), Play(kaimenAnim, Show(next)));
    }
}

sealed class Dovra_03_0 : RoomPart          // the pencil box, a book beside it, and under that somebody's bad test
{
    ClickButton getMc0, openBtn0, getMc1; SceneObject shuben, fenbi; Anim zhitiaokaiAnim, hezikaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, shuben, Books, Show(openBtn0));
        Press(1, openBtn0, Sound("paper.put"), Play(zhitiaokaiAnim));
        Solved(2, Goto[0], Sound("openBoxSnd"), Play(hezikaiAnim, Show(getMc1)));
        Pick(3, getMc1, fenbi, Chalk);
    }
}

sealed class Dovra_03_0_0 : RoomPart        // three cubes in a groove lock its lid; the plan from the bookshelf says how they belong
{
    static readonly int[] cubesEnd = [0, 1, 2];         // the site of each cube: apple, house, tree

    ClickButton openBtn0; Anim zhiAnim; DoDragPassWordMate game;

    protected override void Init()
    {
        game = new(this, cubesEnd);
        Use(0, openBtn0, Plan, Sound("paper.put", .5), Play(zhiAnim, Ready(game)));
        Host(1, game);
    }
}

sealed class Dovra_03_1 : RoomPart          // the class picture: four friends hold up what they have folded
{
    GetStarsButtonV2 star; Anim xingxing;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo0"));
        Star(star, Sound("shine"), xingxing);
    }
}

sealed class Dovra_03_2 : RoomPart          // their desk
{
    ClickButton getMc0; SceneObject manbanshuben; Anim kaigai;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("kdb_03_kezhuodakai"), Play(kaigai, Show(getMc0)));
        Pick(1, getMc0, manbanshuben, OtherBook);
    }
}

sealed class Dovra_03_2_0 : RoomPart        // its wheels, one for each friend
{
    static readonly int[] thingsUp = [6, 1, 5, 3];      // 0 boat 1 hat 2 star 3 fish 4 box 5 frog 6 crane 7 heart
    static readonly int[] seats = [3, 1, 0, 2];         // where each of them sits in the class picture

    ClickButton[] clickPassword; Anim kaisuo;

    protected override void Init() =>
        Win(Wheels(clickPassword, thingsUp, clue: "Dovra_03_GameInfo0", sound: "wheel.tick").Quiet(), Sound("kdb_03_kaimenshou", .2), Play(kaisuo));
}

sealed class Dovra_03_3 : RoomPart          // the bookshelf: a flight is painted across seven backs
{
    static readonly int[] bookPlaces = [3, 2, 1, 4, 0], bookWidths = [130, 190, 110, 210, 160];

    ClickButton openBtn0, getMc0; ClickButton[] butMoveS; SceneObject tishizhi; Anim aniBooks, anmenkaiAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo1"));
        var flight = Swap(butMoveS, bookPlaces, [0, 1, 2, 3, 4], clue: "Dovra_03_GameInfo1", sound: "wood.slide").Widths(bookWidths).MayBeGuessed().When(() => Did(0)).Quiet();
        Use(0, openBtn0, Books, Sound("wisk_15_book", .5, 1), Play(aniBooks, Call(flight.Judge)));
        Win(1, flight, Sound("shine"), Sound("kdb_03_anmenkai", 1.4), Play(anmenkaiAnim, Show(getMc0)));
        Pick(2, getMc0, tishizhi, Plan);
    }
}

sealed class Dovra_03_4 : RoomPart          // the blackboard: which plane of each row is not like the others?
{
    static readonly int[] oddPlanes = [1, 7, 8, 14];    // four places in each row, counted on from row to row

    ClickButton openBtn0, getMc0; ClickButton[] clickBtns; SceneObject fenbi, yaokong; Anim[] huaquan; Anim yaokongdiaoAnim;

    protected override void Init()
    {
        Shown(Clue("Dovra_03_GameInfo3"));
        Use(0, openBtn0, Chalk, Sound("chalk"), Show(fenbi), Enable(clickBtns));
        Win(1, new ChalkRings(this, clickBtns, huaquan, fenbi, oddPlanes).Quiet(), Disable(clickBtns), Sound("kdb_03_yaokongdiao"), Play(yaokongdiaoAnim, Show(getMc0)));
        Pick(2, getMc0, yaokong, Remote);
    }
}

sealed class Dovra_03_5 : RoomPart          // the television: the film of the great race
{
    ClickButton openBtn0; SceneObject beijingAnim; Anim dianshiAnim;

    protected override void Init() =>
        Use(0, openBtn0, Remote, Clue("Dovra_03_GameInfo2"), Sound("switch", .5), Sound("power.up", .8), Play(dianshiAnim, Show(beijingAnim)));
}

sealed class Dovra_03_6 : RoomPart          // the lock of the glass door
{
    Anim kaisuoAnim;

    protected override void Init() => Solved(0, Goto[0], Sound("latch", .7), Play(kaisuoAnim));
}

sealed class Dovra_03_6_0 : RoomPart        // its keys, under a slide
{
    static readonly int[] landingOrder = [3, 6, 0, 4];  // 0 ring 1 plus 2 triangle 3 moon 4 lightning 5 square 6 spiral 7 diamond
    static readonly int[] fields = [1, 3, 2, 0];        // where on the roof the field of the first plane lies, of the second …

    ClickButton[] numberClickButton; SceneObject[] shows, light; Anim aniSlide;

    protected override void Init()
    {
        Unveil(1, aniSlide, "door.slide");
        Win(Keys(numberClickButton, shows, landingOrder, clue: "Dovra_03_GameInfo2", sound: "kdb_03_anniu").Lights(light).AtOnce().Wrong(null));
    }
}
